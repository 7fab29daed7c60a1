namespace Wubbix.Minigames;

/// <summary>The display of the jump game: besides what all games show, how far up the pet has come.</summary>
public sealed class PetjumpProgressPanel : MinigamePanelBase
{
    private static readonly Clip Appear = new Clip().Y(0, -120).Y(.15f, -120).Y(.5f, 0, EaseFunc.BackEaseOut), Disappear = new Clip().Y(.3f, -120, EaseFunc.SineEaseIn).ThenHide();

    private readonly PetjumpGameManager manager;
    private readonly InventoryProgressBar progressBar = new();
    private readonly Node progress;
    private int barCount;

    public PetjumpProgressPanel(PetjumpGameManager manager) : base("marks/heart")
    {
        this.manager = manager;
        progress = progressBar.Build("PetjumpProgressBar", Rect.OnBoard(300, 1262, 320, 36), "marks/heart");
    }

    /// <summary>The way home is the first thing that beginners learn here, so it is always there.</summary>
    protected override Node HiddenFromBeginners => PauseButton;

    public Node Build() => Build("PetjumpProgressPanel", Rect.Centre(210, 92), progress);

    /// <param name="showIndex">The round's number for the player.</param>
    public void Show(int showIndex)
    {
        ShowRound(showIndex);
        // Whoever plays on knows the way by then.
        if (showIndex != 2 || !manager.IsFirstVisit) FingerPanel.Instance?.Hide();
        else FingerPanel.Instance?.Point(QuitButton, .1f, FingerPanel.PointType.PointUp, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
    }

    public void ShowProgressBar(int barCount)
    {
        this.barCount = barCount;
        progressBar.SetNow(0, barCount);
        progress.Active = true;
        progress.Play(Appear);
    }

    public void SetProgress(int bars) => progressBar.Set(bars, barCount, anim: true, delay: 0);

    public void HideProgressBar() => progress.Play(Disappear);

    protected override void OnPressHome()
    {
        if (manager.IsFirstVisit && manager.HasWonRound) OnPressFirstQuit();
        else base.OnPressHome();
    }

    /// <summary>A beginner has found the way home, and is led on from there.</summary>
    private void OnPressFirstQuit()
    {
        FingerPanel.Instance?.Hide();
        UserData.SetTutorialDone(manager.GameID);
        manager.UserFirstQuit();
    }
}
