using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A game with the live slime: the pet lends its body for as long as it lasts.</summary>
public abstract class FunMode : Component
{
    protected Slimer Slimer => field ??= Get<Slimer>()!;

    public bool IsActive { get; private set; }

    /// <summary>Everything that lies over the slime; it belongs on the game's canvas.</summary>
    public abstract Node MainPanel { get; }

    /// <summary>How analytics call it.</summary>
    protected abstract string ScreenName { get; }

    public void Init()
    {
        if (IsActive) return;
        if (WubbixManager.Instance is { } pet) pet.LendBody(ScreenName, Open);
        else Open();
    }

    /// <summary>Shows the mode's own slime and its panel, which is still hidden.</summary>
    protected abstract void Begin();

    /// <summary>Takes away what the mode has put onto the slime, when the pet gets its body back.</summary>
    protected virtual void GiveBack() { }

    /// <summary>Ends whatever runs; routines give back what they have bent. The slime stays as it is, to be looked at.</summary>
    protected void Stop()
    {
        IsActive = false;
        FingerPanel.Instance?.Hide();
        StopRoutines();
        Slimer.DisableFingers();
        MainPanel.Active = false;
    }

    /// <summary>Back to where the player came from.</summary>
    protected void Leave()
    {
        Stop();
        GoHome();
    }

    /// <summary>For a mode that has been stopped.</summary>
    protected void GoHome()
    {
        AppManager.Try(GiveBack);
        WubbixManager.Instance?.TakeBodyBack();
    }

    protected override void OnDisable() => IsActive = false;

    private void Open()
    {
        IsActive = true;
        try
        {
            Image.PrepareBelow(MainPanel);
            Economics.Instance.InfoPanelShow(isActive: false);
            Slimer.EnableSlimeGraphics();
            Slimer.SetViewMode(Slimer.SlimeViewMode.FullScreen);
            Slimer.SetFrameRate(isGUIMode: false);
            Begin();
            MainPanel.Active = true;
            AppManager.SetAnalyticsScreen(ScreenName, "Fun");
        }
        catch
        {
            Stop();
            GiveBack();
            throw;
        }
    }
}
