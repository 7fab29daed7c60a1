/*
 * Plays the mole minigame with two hits to spend and checks how hits are used, refilled and
 * offered, and that coins are paid once. The remote values given to OpenGame keep the sums small:
 * two hits make ten coins. Tests start a game from PopupStart, let HitTwice use up the hammer and
 * then compare the manager's coins with what the player really gained.
 */
using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Tests.Minigames;

public sealed class MoleGameTests : IDisposable
{
    // Two hits, worth five coins each.
    private readonly OpenGame open = new(MinigameTable.HitTheMole, ("HitTheMoleHits", "2"), ("HitTheMoleMinLevel", "0"), ("WeightedRandomMoleTypes", "1"), ("HTMAllowRefillHitsForUnempty", "true"));

    private HitTheMoleManager Manager => (HitTheMoleManager)open.Manager;

    public void Dispose() => open.Dispose();

    [Fact]
    public void Hits_run_out_and_every_coin_is_paid_once_even_when_a_video_lets_the_game_go_on()
    {
        // A record of 1000 stays unbeaten, so no reward for a new one mixes with the ten coins.
        UserData.SetHighScore(Manager.GameID, 1000);
        open.Press("PopupStart", "ButtonPlay");
        HitTwice();
        open.Game.StepSeconds(4);
        Assert.Equal((10, 10, 0), (Manager.GetGameCoins(), open.Gain, UserData.PendingGameCoins));
        // Two new hits and a continued game take the total to 20. A gain of 30 would mean that the
        // first ten were paid again.
        MoleHammer.Instance.AddHits(2, watchedRV: true);
        Manager.PopupEnd.Hide();
        Manager.ContinueCurrentGame();
        Manager.OnCancel();
        Assert.True(CommonUIManager.GameQuitPopup!.Node.Active, "Nobody is promised coins once more that are paid already.");
        CommonUIManager.GameQuitPopup.Hide();
        HitTwice();
        open.Game.StepSeconds(4);
        Assert.Equal((20, 20), (Manager.GetGameCoins(), open.Gain));
        // Pressing twice must not pay twice.
        open.Press("PopupEnd", "ContinueButton", times: 2);
        open.Game.StepSeconds(3);
        Assert.Equal((20, false), (open.Gain, HitTheMoleManager.IsCurrentlyOpen));
        Assert.Empty(open.Game.Errors);
    }

    [Fact]
    public void Whoever_leaves_before_the_result_is_paid_all_the_same()
    {
        open.Press("PopupStart", "ButtonPlay");
        HitTwice();
        Manager.UserQuit();
        open.Game.StepSeconds(4);
        Assert.Equal(10, open.Gain);
    }

    [Fact]
    public void A_beaten_record_is_paid_before_the_player_hears_of_it()
    {
        // Ten coins beat a record of 5, which adds ten more and lifts happiness from .1 to .6.
        UserData.SetHighScore(Manager.GameID, 5);
        PetStatus.Happiness = .1f;
        Manager.StartGameFlow();
        open.Game.StepSeconds(2);
        open.Press("PopupStart", "ButtonPlay");
        HitTwice();
        // Steps of .02 seconds stop as soon as the popup shows, so anything paid later would be
        // missed.
        for (int i = 0; i < 200 && !Manager.PopupEnd.Node.Active; i++) open.Game.StepSeconds(.02f);
        Assert.Equal((20, .6f), (open.Gain, MathF.Round(PetStatus.Happiness, 2)));
    }

    [Fact]
    public void Hits_come_back_after_an_hour()
    {
        MoleHammer.Instance.Hit();
        Assert.False(MoleHammer.Instance.RefreshHits());
        // Moves the last refill 61 minutes back instead of stepping the clock for an hour.
        GameUtils.SetPrefsDate("LAST_GET_HITS_TIME", Stage.Current.Clock.Now.AddMinutes(-61));
        Assert.True(MoleHammer.Instance.RefreshHits());
        Assert.Equal(2, MoleHammer.Instance.HammerHitsLeft);
    }

    [Fact]
    public void Who_has_used_some_hits_is_offered_those_that_are_missing()
    {
        var offer = open.Game.Find("ButtonRefill");
        Assert.False(offer.Active);
        MoleHammer.Instance.Hit();
        // The popup is shown again because the offer follows the hits left: one of two is used, so
        // one is missing.
        Manager.PopupStart.Show();
        Assert.Equal((true, "+1 HITS"), (offer.Active, offer.Find("Text")!.Get<Label>()!.Text));
    }

    [Fact]
    public void The_way_home_is_open_before_the_game_begins()
    {
        open.Press("HitTheMoleUI", "QuitButton");
        Assert.True(CommonUIManager.GameQuitPopup!.Node.Active);
    }

    private void HitTwice()
    {
        // Looks for an active mole five times a second of game time, for at most 40 seconds, and
        // stops when the hammer has no hits left.
        for (int i = 0; i < 200 && MoleHammer.Instance.HammerHitsLeft > 0; i++)
        {
            open.Game.StepSeconds(.2f);
            if (Manager.Game.Holes.FirstOrDefault(static hole => hole.Mole.Now == Mole.State.Active) is { } hole) open.Game.Tap(hole.Mole.Node);
        }
    }
}
