namespace Wubbix.App;

/// <summary>Keeps fingers away while the game is busy. Every request to show needs its own to hide.</summary>
public sealed partial class AppManager
{
    private int busyCounter;

    public static bool IsBusy => Instance is { busyCounter: > 0 };
    public static bool IsBusyPanelOn => BusyPanel is { Active: true };

    private static Node? BusyPanel => CommonUIManager.BusyPanel;

    /// <param name="isVisible">Otherwise it only catches fingers. The last request decides.</param>
    public static void BusyPanelShow(bool isVisible)
    {
        if (Instance is not { } app || BusyPanel is not { } panel) return;
        app.busyCounter++;
        panel.Get<Group>()!.Opacity = isVisible ? 1 : 0;
        panel.Active = true;
    }

    public static void BusyPanelHide()
    {
        if (Instance is not { } app || BusyPanel is not { } panel) return;
        if (app.busyCounter <= 1) panel.Active = false;
        app.busyCounter = Math.Max(app.busyCounter - 1, 0);
    }

    /// <summary>What a tap on the overlay does, for whoever can end what the game waits for.</summary>
    public static Button? GetBusyPanelButton() => BusyPanel?.Get<Button>();
}
