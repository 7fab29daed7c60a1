namespace Wubbix.Minigames;

/// <summary>The game is over and paid: once more, or home?</summary>
public sealed class GameOverPopup : Panel
{
    private const float Top = 800, Height = 146;

    public static Node Build()
    {
        var popup = new GameOverPopup();
        var look = new PopupLook("Once more?", Top, Height) { RibbonWidth = 370, PetMood = "eager", PetRise = 116, ComesByItself = true };
        var node = PopupFrame.Build("GameOverPopup", look, popup,
            PaperButton.Primary("RetryButton", look.At(300, Height, 290, 86), "Again!", popup.OnRetry),
            PaperButton.Secondary("QuitButton", look.At(300, Height + 108, 220, 68), "Go home", popup.OnQuit));
        node.Add(new Node("Back", Rect.Centre(0, 0)) { new Button(popup.OnCancel), new AndroidBackHandler() });
        return node;
    }

    public void OnRetry()
    {
        Hide();
        AppManager.CurrentGame?.OnRetry();
    }

    /// <summary>The back key may be pressed by mistake: the game asks first.</summary>
    public void OnCancel() => AppManager.CurrentGame?.OnCancel();

    public void OnQuit() => AppManager.CurrentGame?.UserQuit();
}
