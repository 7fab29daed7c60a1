/*
 * Puts a yes-or-no question to the player and passes the answer on. The plain Show leaves both
 * callbacks null, so that Go home quits the running game; the other Show takes a callback for
 * either answer. They last for one opening, as Close clears them.
 */
namespace Wubbix.Minigames;

/// <summary>Asks whether the player really wants to leave a game.</summary>
public sealed class GameQuitPopup : Panel
{
    private const float Top = 620, Height = 180;

    private Action? onConfirm, onCancel;

    public static Node Build()
    {
        var popup = new GameQuitPopup();
        var look = new PopupLook("Go home?", Top, Height) { Width = 480, RibbonWidth = 370, PetMood = "surprised" };
        var playOn = PaperButton.Primary("PlayOnButton", look.At(300, Height, 290, 86), "Play on", popup.Hide);
        playOn.Add(new AndroidBackHandler());
        var node = PopupFrame.Build("GameQuitPopup", look, popup,
            new("Text", look.At(300, 82, 420, 40)) { new Label("This game will end", new TextStyle(18) { Weight = 130 }) },
            playOn, PaperButton.Secondary("QuitButton", look.At(300, Height + 108, 220, 68), "Go home", popup.OnConfirm));
        node.Add(new HoldsGame());
        return node;
    }

    public override void Show() => Show(null, null);

    /// <param name="onConfirm">Instead of leaving the running minigame.</param>
    public void Show(Action? onConfirm, Action? onCancel)
    {
        (this.onConfirm, this.onCancel) = (onConfirm, onCancel);
        base.Show();
    }

    public override void Hide()
    {
        // Copied because Close clears the field. The callback runs after closing, so it may open
        // this popup again without having it shut at once.
        var cancelled = onCancel;
        Close();
        cancelled?.Invoke();
    }

    public void OnConfirm()
    {
        if (onConfirm is not { } confirmed)
        {
            AppManager.CurrentGame?.UserQuit();
            return;
        }
        // Close and not Hide, which would also call onCancel.
        Close();
        confirmed();
    }

    private void Close()
    {
        onConfirm = onCancel = null;
        base.Hide();
    }
}
