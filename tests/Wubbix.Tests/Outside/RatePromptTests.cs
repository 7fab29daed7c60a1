/*
 * Checks when the rating prompt appears and that a rating is taken once. Start launches a game
 * with a given RatePopupMinutesToFirst, and the tests then call ShowIfNeeded, whose result says
 * whether the player is asked. The date of the last question lies in the preferences under
 * RATING_LAST_KEY, where the tests plant values of their own.
 */
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class RatePromptTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("rate").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <param name="lastDaysAgo">None has never been asked.</param>
    [Theory]
    [InlineData("10", null, true)]
    [InlineData("-0.5", null, false)]
    [InlineData("10", 1.9, false)]
    [InlineData("10", 2.1, true)]
    public void Grown_ups_are_asked_now_and_then(string minutesToFirst, double? lastDaysAgo, bool isAsked)
    {
        using var game = Start(minutesToFirst);
        // 1.9 days since the last question are too few and 2.1 are enough, so the limit lies
        // between them. Null leaves the key unset.
        if (lastDaysAgo is { } days) GameUtils.SetPrefsDate("RATING_LAST_KEY", game.Stage.Clock.UtcNow.AddDays(-days));
        Assert.Equal(isAsked, CommonUIManager.RatePopup!.ShowIfNeeded());
    }

    [Fact]
    public void A_damaged_date_begins_anew()
    {
        using var game = Start("10");
        game.Stage.Preferences.SetText("RATING_LAST_KEY", "yesterday");
        Assert.False(CommonUIManager.RatePopup!.ShowIfNeeded());
        // The second call adds no error, so the first has to replace the unreadable text with a
        // usable date.
        Assert.False(CommonUIManager.RatePopup.ShowIfNeeded());
        Assert.Equal(1, game.Count("Error"));
    }

    [Fact]
    public void Who_has_rated_goes_on_playing_and_is_never_asked_again()
    {
        using var game = Start("10");
        int closed = 0;
        CommonUIManager.RatePopup!.ShowIfNeeded(() => closed++);
        game.StepSeconds(1);
        // The second press must change nothing: one closing and one RatingTap are expected.
        for (int i = 0; i < 2; i++) CommonUIManager.RatePopup.OnRate();
        game.StepSeconds(3);
        Assert.Equal((1, 1, false, false), (closed, game.Count("RatingTap"), AppManager.IsBusy, CommonUIManager.RatePopup.ShowIfNeeded()));
    }

    private StartedGame Start(string minutesToFirst)
    {
        var game = StartedGame.WithOldFriend(folder, ("RatePopupMinutesToFirst", minutesToFirst));
        OutsideServices.Current.ForcedReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        return game;
    }
}
