/*
 * Builds the shared interface into an empty scene and checks that it starts out of the player's
 * way and that the quit popup works. CommonUIManager hands out its parts through static
 * properties, which the constructor fills by calling Build before any test reads them.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class CommonUIManagerTests : StageFixture
{
    private readonly Node canvas;

    public CommonUIManagerTests()
    {
        CommonUIManager.Build(Scene);
        canvas = Scene.Find("CommonUI")!;
        Step(2);
    }

    [Fact]
    public void Everything_is_there_and_keeps_out_of_the_way()
    {
        Assert.False(ModalPanel.IsAnyActive());
        // The open parts lie over the whole game, so a touch in the middle of the screen must hit
        // none of them.
        Assert.Null(Stage.Touches.At(new(300, 650)));
        string[] open = [.. canvas.Children.Where(child => child.Active).Select(child => child.Name)];
        Assert.Equal(["GamesUI", "DailyMissions", "IAPUI", "CoinsInFront", "FingerPanel"], open);
        // Reflection takes in public static properties added later too: one that Build leaves null
        // fails here.
        foreach (var shared in typeof(CommonUIManager).GetProperties().Where(p => p.GetMethod!.IsStatic)) Assert.NotNull(shared.GetValue(null));
        // Nothing is open at this point, and closing must cope with that.
        CommonUIManager.CloseGamePopups();
    }

    [Fact]
    public void The_player_can_stay_or_leave()
    {
        CommonUIManager.AppQuitPopup!.Show();
        Assert.True(ModalPanel.IsAnyActive());
        CommonUIManager.AppQuitPopup.Hide();
        Assert.False(ModalPanel.IsAnyActive() || Stage.IsQuitting);
        CommonUIManager.AppQuitPopup.Show();
        CommonUIManager.AppQuitPopup.OnConfirm();
        Assert.True(Stage.IsQuitting);
        Assert.Equal(1, AppManager.GetEventCount("QuitFromPopup"));
    }
}
