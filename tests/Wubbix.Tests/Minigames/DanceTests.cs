/*
 * Drives the dance minigame inside a started app and checks its coins, its interruption and its
 * exit. The constructor runs before every test case: it starts the app, opens the dance and steps
 * time until the first arrow is there. Tests then swipe through StepRight and step the clock by
 * hand, because the results appear only as game time passes.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public sealed class DanceTests : IDisposable
{
    /// <summary>Seconds within which every track's first arrow has come.</summary>
    private const float FirstArrow = 10;

    private readonly string folder = Directory.CreateTempSubdirectory("dance").FullName;
    private readonly StartedGame game;

    public DanceTests()
    {
        game = StartedGame.WithOldFriend(folder, ("DailyRewardMode", "0"), ("RhythmCoins", "1,2,4,8"));
        AdManager.Trouble = Trouble.NeverAnswers;
        Dance.StartGame();
        game.StepSeconds(FirstArrow);
    }

    private static RhythmGame Dance => RhythmGame.Instance!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// One right swipe is worth .05 of progress, so 4, 12 and 20 swipes reach .2, .6 and 1, and the
    /// payment climbs through the remote list 1,2,4,8.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 2)]
    [InlineData(12, 4)]
    [InlineData(20, 8)]
    public void Right_swipes_bring_stars_and_their_coins_are_paid_once(int swipes, int coins)
    {
        int before = UserData.Coins;
        for (int i = 0; i < swipes; i++) StepRight();
        game.StepSeconds(60);
        Assert.Equal(coins, UserData.Coins - before);
        // Tapping the leave button three times must not pay again, so the same coin difference is
        // checked before and after.
        for (int i = 0; i < 3; i++) game.Tap(Stage.Current.Scenes.Find("LevelDonePanel")!.Find("LeaveButton")!);
        game.StepSeconds(3);
        Assert.Equal((coins, WubbixManager.State.Play, false), (UserData.Coins - before, WubbixManager.Instance!.GetAppState(), Dance.Node.Active));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_dance_that_was_interrupted_goes_on_and_one_that_is_left_gives_the_pet_back()
    {
        Dance.OnHomeClicked();
        game.StepSeconds(30);
        CommonUIManager.GameQuitPopup!.Hide();
        game.StepSeconds(3);
        // Progress can only reach .05 here if the dance still takes swipes after the interruption.
        StepRight();
        Assert.Equal(.05f, Dance.Progress, .001f);
        Stage.Current.Keys.Press(Key.Back);
        game.StepSeconds(1);
        Assert.True(CommonUIManager.GameQuitPopup.Node.Active);
        CommonUIManager.GameQuitPopup.OnConfirm();
        game.StepSeconds(1);
        Assert.Equal((WubbixManager.State.Play, false), (WubbixManager.Instance!.GetAppState(), Dance.Node.Active));
        Assert.Empty(game.Errors);
    }

    /// <summary>Only one direction is right; the others cost nothing.</summary>
    private static void StepRight()
    {
        float before = Dance.Progress;
        // Tries directions from Right upwards and stops at the first that moves Progress.
        for (var direction = Direction.Right; direction < Direction.None && Dance.Progress == before; direction++) Dance.OnFingerSwipe(direction);
    }
}
