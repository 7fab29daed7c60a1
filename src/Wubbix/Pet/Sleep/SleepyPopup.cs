/*
 * Puts a question between a tired pet and an action. ShowIfNeeded runs the action at once or has
 * Ask keep it in callback and open the popup. The watch button hands WakeUp to the ad flow; WakeUp
 * fills wakefulness, runs the kept action and hides the popup. The close button only hides it, so
 * the action is dropped.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The pet is too tired for minigames. A video wakes it up.</summary>
public sealed class SleepyPopup : Panel
{
    /// <summary>So tired that it can't play.</summary>
    private const float Exhausted = .05f;

    private static readonly PopupLook Look = new("So sleepy!", 520, 412) { PetMood = "tired" };

    private Action? callback;

    public static Node Build()
    {
        var popup = new SleepyPopup();
        return PopupFrame.Build("SleepyPopup", Look, popup,
            new("Text", Look.At(300, 82, 420, 30)) { new Label("Too tired to play", new TextStyle(18) { Weight = 135 }) },
            Sticker("Moon", 110, "icons/moon", 88), Arrow(168), Arrow(432),
            new("Drink", Look.At(300, 222, 220, 216))
            {
                new Paper(PaperStyle.Card(Palette.CoinTint, new(0xFFFFEFC4), nameHeight: 0)), new Node("Can", Rect.Centre(184, 184)) { new Image("tools/energy-drink") },
            },
            Sticker("Ball", 490, "icons/ball", 88),
            PaperButton.Video("WatchButton", Look.At(300, 412, 330, 86), "Wake up!", popup.OnWatchAd),
            PaperButton.Close(Look.At(548, 10, 66, 66), popup.Hide));
    }

    /// <summary>Asks a tired pet first; else the game begins at once.</summary>
    public static void ShowIfNeeded(Action action)
    {
        // Where no popup exists, the action runs however tired the pet is.
        if (CommonUIManager.SleepyPopup is { } popup && IsTooTired()) popup.Ask(action);
        else action();
    }

    public void OnWatchAd() => FlowManager.SimpleRVShow(AdFlow.EnergyDrink, WakeUp, null, AppManager.ShowNoRVMessage);

    private void Ask(Action action)
    {
        // Replaces what an earlier, closed popup left behind, so only the latest action can run.
        callback = action;
        AppManager.AnalyticsEvent("SleepyPopupShow");
        Show();
    }

    private void WakeUp()
    {
        AppManager.AnalyticsEvent("SleepyPopupWatch");
        // Set before the callback, so the action meets a rested pet and would pass ShowIfNeeded if
        // it asked again.
        PetStatus.Wakefullness = 1;
        PetStatus.FreezeWakefullness();
        callback?.Invoke();
        Hide();
    }

    private static bool IsTooTired()
    {
        int mode = FirebaseHelper.GetInt("TooSleepyMode", 1);
        // The level setting counts from 1: 5 is met from CurrentLevel 4. Mode 1 asks whether or
        // not a video is available, mode 2 only if one is, and any other mode never.
        return !IAPManager.NoAds && UserData.OnBoardingDone && !AppManager.IsFirstSession && PetStatus.Wakefullness <= Exhausted
            && UserData.CurrentLevel >= FirebaseHelper.GetInt("TooSleepyMinLevel", 5) - 1
            && (mode == 1 || (mode == 2 && AdManager.IsAvailable(AdFlow.EnergyDrink)));
    }

    private static Node Arrow(float x) => new("Arrow", Look.At(x, 222, 34, 34)) { new Image("signs/next") { Style = PictureStyle.Plain, Tint = Palette.Apricot } };

    private static Node Sticker(string name, float x, string art, float size) => new(name, Look.At(x, 222, size, size)) { new Image(art) };
}
