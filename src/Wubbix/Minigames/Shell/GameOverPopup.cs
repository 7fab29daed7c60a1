namespace Wubbix.Minigames;

/// <summary>The game is over and paid: once more, or home?</summary>
public sealed class GameOverPopup : Panel
{
    private const float Top = 800, Height = 146;

    public static Node Build()
    {
        var popup = new GameOverPopup();
        var look = new PopupLook("Once more?", Top, Height) { RibbonWidth = 370, PetMood = "eager", PetRise = 116 };
        var home = PaperButton.Secondary("QuitButton", look.At(300, Height + 108, 220, 68), "Go home", popup.OnQuit);
        home.Add(new AndroidBackHandler());
        return PopupFrame.Build("GameOverPopup", look, popup, PaperButton.Primary("RetryButton", look.At(300, Height, 290, 86), "Again!", popup.OnRetry), home);
    }

    public void OnRetry()
    {
        Hide();
        AppManager.CurrentGame?.OnRetry();
    }

    public void OnQuit() => AppManager.CurrentGame?.UserQuit();
}
