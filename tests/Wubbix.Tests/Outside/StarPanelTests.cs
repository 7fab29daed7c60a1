/*
 * Checks the panel that asks for stars: where a rating leads, who is asked and which feedback is
 * sent. Open brings the panel up, then the tests tap a star and the done button and look at the
 * next panel, the stored rating and the counted events.
 */
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class StarPanelTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("stars").FullName;
    private readonly StartedGame game;

    public StarPanelTests() => game = StartedGame.WithOldFriend(folder);

    private static RatingManager Panel => CommonUIManager.RatingManager!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(2, "RateFeedbackPanel")]
    [InlineData(3, "RateThanksPanel")]
    [InlineData(5, "RateThanksPanel")]
    public void Few_stars_lead_to_a_question_and_many_to_thanks(int stars, string next)
    {
        Open();
        // Two stars still lead to the feedback question, three are the first to earn thanks.
        game.Tap(Panel.Node.Find("Star" + stars)!);
        game.Tap(game.Find("RateDoneButton"));
        game.StepSeconds(3);
        Assert.True(Panel.Node.Find(next)!.ActiveInScene);
        Assert.Equal((stars, 1), (game.Stage.Preferences.GetInt("Rating"), game.Count("Rate")));
    }

    [Fact]
    public void Nobody_is_asked_who_has_hardly_played()
    {
        Panel.HandleRating();
        Assert.False(Panel.Node.Active);
    }

    [Fact]
    public void Only_words_are_sent()
    {
        Open();
        game.Tap(Panel.Node.Find("Star1")!);
        game.Tap(game.Find("RateDoneButton"));
        game.StepSeconds(1);
        // With an empty input nothing is sent, and the panel stays usable for the second try with
        // words.
        Panel.OnRateFeedback();
        Assert.Equal(0, game.Count("Feedback"));
        game.Find("FeedbackInput").Get<InputField>()!.Text = "More hats!";
        Panel.OnRateFeedback();
        Assert.Equal(1, game.Count("Feedback"));
    }

    private void Open()
    {
        // HandleRating leaves the panel closed for someone who has hardly played, so SkipPressed
        // is set before it is called.
        DebugPanel.SkipPressed = true;
        Panel.HandleRating();
        game.StepSeconds(1);
    }
}
