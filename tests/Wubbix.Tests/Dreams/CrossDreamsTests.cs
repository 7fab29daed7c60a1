/*
 * Checks which dreams the pet may have and how they end, with a CrossDreamsManager built on a
 * canvas of its own. Remote values set the pool from which GetValidCrossDream draws, so the tests
 * draw many times and look at what came up. A dream started by StartNewCrossDream ends by itself
 * or when the pet wakes, and has to leave the manager ready for another.
 */
using Engine.Tests;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Tests.Dreams;

public class CrossDreamsTests : StageFixture
{
    private readonly CrossDreamsManager manager;

    public CrossDreamsTests()
    {
        var node = CrossDreamsManager.Build();
        var canvas = Canvas.Build("Canvas");
        canvas.Add(node);
        Scene.Add(canvas);
        manager = node.Get<CrossDreamsManager>()!;
    }

    /// <summary>
    /// Mode 2 draws from five fixed names, 3 from the own games, and 4 from the listed items. Items
    /// are split at commas, trimmed and compared without regard to case, and Fruits is passed over.
    /// If no item is left, as with "Nothing", both pools are used.
    /// </summary>
    [Theory]
    [InlineData("2", "", "Sproingle Plonkit Quibbet Tessivo Zandrel")]
    [InlineData("3", "", "(own games)")]
    [InlineData("4", "Memory , Fruits, memory,Tiles", "Memory Tiles")]
    [InlineData("4", "Nothing", "(own games) Sproingle Plonkit Quibbet Tessivo Zandrel")]
    public void Remote_values_choose_the_dreams(string mode, string items, string expected)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["CrossDreamMode"] = mode, ["CrossDreamItems"] = items });
        // The draw is random, so 500 of them make it practically certain that each name in these
        // small pools turns up.
        var dreams = Enumerable.Range(0, 500).Select(_ => manager.GetValidCrossDream().GameAreaAction.ToString()).ToHashSet();
        string ownGames = string.Join(' ', MinigameTable.InMenu.Except([MinigameTable.HitTheMole]).Select(static game => game.Id));
        Assert.Equal(expected.Replace("(own games)", ownGames, StringComparison.Ordinal).Split(' ').Order(), dreams.Order());
    }

    [Fact]
    public void Games_that_are_still_to_come_stay_a_surprise()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["CrossDreamMode"] = "3" });
        foreach (var game in Enum.GetValues<GameAreaItem.GameAreaAction>()) MinigamesService.Instance.SetMinigameAvailable(game, game == GameAreaItem.GameAreaAction.Memory);
        for (int i = 0; i < 50; i++) Assert.Equal(GameAreaItem.GameAreaAction.Memory, manager.GetValidCrossDream().GameAreaAction);
    }

    [Fact]
    public void Only_a_dream_leaves_smoke()
    {
        var smoke = manager.Node.Find("WakeUpSmoke")!;
        manager.StopCrossDream();
        Assert.False(smoke.Active);

        manager.StartNewCrossDream();
        Step(10);
        // Waking the pet is what ends the dream here; nothing calls StopCrossDream.
        PetStatus.SetSleep(false);
        Assert.True(smoke.Active);
        Assert.False(manager.IsActive);
        Step(10);
        Assert.False(smoke.Active);
    }

    [Fact]
    public void Every_dream_ends_by_itself_and_another_can_follow()
    {
        for (int i = 0; i < 4; i++)
        {
            manager.StartNewCrossDream();
            // The dream still runs after 50 and is over after 100, so its length lies between the
            // two.
            Step(50);
            Assert.True(manager.IsActive);
            Step(50);
            Assert.False(manager.IsActive);
            Assert.DoesNotContain(manager.Node.GetAllBelow<Button>(), static button => button.Node.ActiveInScene);
        }
    }
}
