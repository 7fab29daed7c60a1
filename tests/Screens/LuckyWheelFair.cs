/*
 * Shows the lucky wheel and its popup for lack of spins in different states of the stored spins.
 * Open puts the wheel straight onto the canvas, while GoHome starts in the pet's home, from where
 * LuckyWheelManager opens it. Either way the preferences are written first, because the manager
 * and the game start from them.
 */
using Wubbix.Collections;
using Wubbix.Services;

namespace Screens;

/// <summary>The lucky wheel.</summary>
[Exhibits]
static class LuckyWheelFair
{
    public static void Waiting(Stand stand) => Open(stand);

    public static void Spinning(Stand stand)
    {
        Open(stand);
        stand.Later(.6f, () => stand.Tap(300, 1196));
    }

    public static void LastSpin(Stand stand)
    {
        stand.Stage.Preferences.SetInt("LuckyWheelSpins", 1);
        // With the last update set to now, no time has passed that could earn further spins, and
        // the count of 1 stands.
        GameUtils.SetPrefsDate("LuckyWheelSpinsUpdatedTime", stand.Stage.Clock.UtcNow);
        Spinning(stand);
    }

    public static void NoSpins(Stand stand)
    {
        stand.Stage.Preferences.SetInt("LuckyWheelSpins", 0);
        GameUtils.SetPrefsDate("LuckyWheelSpinsUpdatedTime", stand.Stage.Clock.UtcNow);
        Open(stand);
    }

    public static void Leaving(Stand stand)
    {
        Open(stand);
        // Gives the wheel time to come up before it is closed.
        stand.Wait(1);
        LuckyWheelController.LuckyWheel!.CloseWithAd();
    }

    public static void NoSpinsLeft(Stand stand)
    {
        // Places the last update an hour and a half back, so that part of the waiting time is
        // already over.
        GameUtils.SetPrefsDate("LuckyWheelSpinsUpdatedTime", stand.Stage.Clock.UtcNow.AddHours(-1.5));
        LuckyWheelManager.Instance.Init();
        var popup = LuckyWheelNoSpinsPopup.Build();
        stand.Canvas.Add(popup);
        popup.Get<LuckyWheelNoSpinsPopup>()!.Show();
    }

    /// <summary>Whoever has bought the game without ads is offered no video.</summary>
    public static void NoSpinsAndNoAds(Stand stand)
    {
        // Must be stored before NoSpinsLeft builds the popup.
        stand.Stage.Preferences.SetInt("IAP-" + IAPManager.PRODUCT_NO_ADS, 1);
        NoSpinsLeft(stand);
    }

    /// <summary>The way there counts the spins, or the time.</summary>
    public static void InTheRoom(Stand stand) => GoHome(stand, spins: 3);
    public static void RestingInTheRoom(Stand stand) => GoHome(stand, spins: 0);

    public static void FromTheRoom(Stand stand)
    {
        GoHome(stand, spins: 2);
        // Both delays count from the same moment, so the wheel has 1.4 to open before the tap at
        // 1.5.
        stand.Later(.1f, LuckyWheelManager.OpenLuckyWheel);
        stand.Later(1.5f, () => stand.Tap(300, 1196));
    }

    /// <summary>The hand shows where to press.</summary>
    public static void Inviting(Stand stand)
    {
        GoHome(stand, spins: 3);
        // Waits instead of scheduling, and never taps, so that the hand has time to appear over
        // the idle wheel.
        stand.Wait(4);
        LuckyWheelManager.OpenLuckyWheel();
        stand.Wait(5);
    }

    private static void GoHome(Stand stand, int spins)
    {
        GameUtils.SetPrefsDate("LuckyWheelSpinsUpdatedTime", stand.Stage.Clock.UtcNow.AddHours(-1.5));
        stand.Stage.Preferences.SetInt("LuckyWheelSpins", spins);
        UserData.GamesPressCount = 1;
        WholeGame.AtHome(stand);
    }

    private static void Open(Stand stand)
    {
        MPService.Instance.Initialize();
        LuckyWheelManager.Instance.Init();
        var wheel = LuckyWheel.Build();
        stand.Canvas.Add(wheel);
        wheel.Get<LuckyWheel>()!.Show(static () => { });
    }
}
