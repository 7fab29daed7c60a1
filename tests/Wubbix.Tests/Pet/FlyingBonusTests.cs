/*
 * Follows the flying bonus through its appearances in a game whose waiting times are cut to
 * seconds. The constructor prepares a player past the onboarding, waits for the film and only then
 * activates the short times; the tests step the clock and watch IsShown.
 */
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class FlyingBonusTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bonus").FullName;
    private readonly StartedGame game;

    public FlyingBonusTests()
    {
        // Closed again before the game starts, because the game opens the same file.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
        game = new(folder, new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
        game.WaitUntilReady();
        // Its film takes a while to load.
        game.StepSeconds(25);
        Assert.True(AdManager.IsAvailable(AdFlow.FlyingChest));
        // No first wait, then .2 minutes = 12 seconds in the air and .002 hours = 7.2 seconds
        // until the next flight. The steps in the tests are chosen around these.
        FirebaseHelper.Activate(new Dictionary<string, string>
        {
            ["FlyingChestFirstInitHours"] = "0", ["FlyingChestInitMinutes"] = "0", ["FlyingChestDurationMinutes"] = "0.2", ["FlyingChestIntervalHours"] = "0.002",
        });
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static bool IsShown => FloatingOffersPanel.Instance!.IsBonusShown;

    [Fact]
    public void ItFliesForAWhileStaysOutOfTheDressRoomAndComesAgain()
    {
        Assert.False(IsShown);
        game.StepSeconds(3);
        Assert.True(IsShown);

        WubbixManager.Instance!.SetAppState(WubbixManager.State.Dress);
        Assert.False(IsShown);
        WubbixManager.Instance.SetAppState(WubbixManager.State.Wash);
        Assert.True(IsShown);

        // Longer than the 12 seconds of a flight; the 9 seconds below are longer than the 7.2 of
        // the pause.
        game.StepSeconds(14);
        Assert.False(IsShown);
        game.StepSeconds(9);
        Assert.True(IsShown);
    }

    [Fact]
    public void WithoutAFilmItLeavesAndTheMakersHearWhy()
    {
        game.StepSeconds(3);
        OutsideServices.Current.ForcedReachability = NetworkReachability.NotReachable;
        // Only about 5 of the 12 seconds are over, so the bonus has left for want of a connection
        // and not because its time was up.
        game.StepSeconds(2);
        Assert.Equal((false, true), (IsShown, game.Events.Contains("AdNotAllowed")));
    }
}
