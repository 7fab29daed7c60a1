/*
 * Tests the offer to continue a lost game by watching a video. Offer shows the popup with two
 * callbacks that write "on" or "stop" into heard, so the list tells which answer was given and how
 * often. OnRetry comes before an offer that is meant to appear, since the first game gets none,
 * and TestAds decides how a video ends.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public sealed class ContinueTests : IDisposable
{
    private readonly OpenGame open = new(MinigameTable.Zazere);
    private readonly List<string> heard = [];

    public ContinueTests()
    {
        // The game is already running here, as field initialisers come before the constructor.
        AdManager.Trouble = Trouble.None;
        TestAds.Begin();
    }

    public void Dispose() => open.Dispose();

    private static Node Popup => CommonUIManager.GameContinuePopup!.Node;

    private void Offer() => CommonUIManager.GameContinuePopup!.Show("Zazere", () => heard.Add("on"), () => heard.Add("stop"));

    [Fact]
    public void The_first_game_ever_ends_without_an_offer_and_later_ones_have_one()
    {
        Offer();
        Assert.Equal((false, "stop"), (Popup.Active, string.Join(' ', heard)));
        open.Manager.OnRetry();
        Offer();
        Assert.True(Popup.Active);
        // The popup is still open after 5.3 seconds and gone after 5.8, when time running out
        // counts as a stop. The single entry is from the refused first offer.
        open.Game.StepSeconds(5.3f);
        Assert.Single(heard);
        open.Game.StepSeconds(.5f);
        Assert.Equal((false, "stop stop"), (Popup.Active, string.Join(' ', heard)));
        // A second offer in the same game is refused at once.
        Offer();
        Assert.Equal((false, "stop stop stop"), (Popup.Active, string.Join(' ', heard)));
    }

    [Fact]
    public void Taps_meant_for_the_game_answer_nothing()
    {
        open.Manager.OnRetry();
        Offer();
        for (int i = 0; i < 4; i++)
        {
            // Presses at .13, .26, .39 and .52 seconds are ignored; the one after 1.02 seconds
            // counts.
            open.Game.StepSeconds(.13f);
            open.Press("GameContinuePopup", i % 2 == 0 ? "StopButton" : "WatchButton");
        }
        Assert.Equal((true, 0, 0), (Popup.Active, heard.Count, open.Game.Count("GameContinueWatchRV")));
        open.Game.StepSeconds(.5f);
        open.Press("GameContinuePopup", "StopButton");
        Assert.Equal((false, "stop"), (Popup.Active, string.Join(' ', heard)));
    }

    [Fact]
    public void A_skipped_video_gives_the_time_back_and_a_watched_one_the_game()
    {
        open.Manager.OnRetry();
        Offer();
        open.Game.StepSeconds(4);
        open.Press("GameContinuePopup", "WatchButton", times: 2);
        TestAds.Skip();
        // With the 4 seconds from before, this is beyond the limit, so the popup is open just
        // because the skipped video started the time anew.
        open.Game.StepSeconds(5);
        Assert.True(Popup.Active);
        open.Press("GameContinuePopup", "WatchButton");
        // Longer than the offer lasts, yet the time must not run out while the video plays.
        open.Game.StepSeconds(6);
        TestAds.WatchToTheEnd();
        open.Game.StepSeconds(6);
        Assert.Equal((false, "on"), (Popup.Active, string.Join(' ', heard)));
        // One for each video; the double press on the first counted once.
        Assert.Equal(2, open.Game.Count("GameContinueWatchRV"));
    }
}
