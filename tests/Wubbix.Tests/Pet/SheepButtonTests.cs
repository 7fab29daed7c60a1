/*
 * Checks that the sheep visits a sleeping pet only after its delay. The game runs on settings
 * given for the test, and its using ends it before Dispose deletes the folder.
 */
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class SheepButtonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sheep").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_sheep_comes_to_a_sleeping_pet_after_its_delay()
    {
        using var game = StartedGame.WithOldFriend(folder, ("SheepDelayMinutes", "0.1"), ("SheepMode", "1"));
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Sleep);
        var sheep = SleepRoomMenu.Instance!.Node.GetBelow<SheepItem>()!;
        Assert.False(sheep.Node.ActiveInScene);
        SleepRoomMenu.Instance.OnLamp();
        // The delay of 0.1 minutes is six seconds from the lamp: five are too few, seven enough.
        game.StepSeconds(5);
        Assert.Equal((SheepItem.State.WAIT, false), (sheep.Now, sheep.Node.Find("Body")!.Active));
        game.StepSeconds(2);
        Assert.Equal((SheepItem.State.IDLE, true), (sheep.Now, sheep.Node.Find("Body")!.Active));
        Assert.Empty(game.Errors);
    }
}
