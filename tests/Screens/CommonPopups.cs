/*
 * Puts popups on a stand in two ways. Open adds a freshly built node to the stand's canvas.
 * OverThePet starts a room with onboarding done, runs an action and waits, for popups reached
 * through CommonUIManager and other static instances; these are read inside the action because the
 * room has to be open first. Taps and typed text come after that wait, when the popup has had time
 * to appear.
 */
using Wubbix.Services;

namespace Screens;

/// <summary>The popups that every room shares.</summary>
[Exhibits]
static class CommonPopups
{
    public static void QuitQuestion(Stand stand) => Open(stand, AppQuitPopup.Build());

    public static void QuitQuestionLeaves(Stand stand)
    {
        var popup = AppQuitPopup.Build();
        Open(stand, popup);
        // Hide is taken from the component now and called at .8 seconds.
        stand.Later(.8f, popup.Get<AppQuitPopup>()!.Hide);
    }

    public static void QuitQuestionAgain(Stand stand)
    {
        QuitQuestionLeaves(stand);
        // Comes .4 seconds after the hiding and switches the same node on again, so the popup must
        // still be on the canvas under this name.
        stand.Later(1.2f, () => stand.Canvas.Find("AppQuitPopup")!.Active = true);
    }

    public static void Settings(Stand stand)
    {
        var popup = SettingsPopup.Build();
        Open(stand, popup);
        popup.Get<SettingsPopup>()!.Show();
    }

    public static void SettingsQuiet(Stand stand)
    {
        // Both volumes are zero before Settings builds the popup, so it comes up with the sound
        // already down.
        MusicManager.Instance.SetVolume(0);
        AudioManager.Instance.SetVolume(0, false);
        Settings(stand);
    }

    public static void SettingsMusicOff(Stand stand)
    {
        Settings(stand);
        // A tap at a fixed place on the board: moving the music switch in the popup means changing
        // these numbers.
        stand.Later(1, () => stand.Tap(178, 700));
    }

    /// <summary>
    /// The popup is switched on directly, without a purchase.
    /// </summary>
    public static void BoughtNoAds(Stand stand) =>
        OverThePet(stand, static () => CommonUIManager.NoAdsPurchasedPopup!.Active = true);

    public static void Busy(Stand stand) => Open(stand, BusyOverlay.Build());

    private static void Open(Stand stand, Node popup) => stand.Canvas.Add(popup);

    public static void DebugMenu(Stand stand) => OverThePet(stand, static () =>
    {
        CommonUIManager.DebugMenuScreen!.Show();
        CommonUIManager.DebugMenuScreen.ShowInterstitial();
    });

    public static void SlimeColours(Stand stand) => OverThePet(stand, static () => CommonUIManager.ColorGraphPanel!.Show());

    public static void DebugOverlay(Stand stand)
    {
        // The file has to be in the data folder before OverThePet starts the game, so it is
        // written outside the action.
        File.WriteAllText(Path.Combine(Stage.Current.DataFolder, "Pangr.7719"), "");
        OverThePet(stand, static () =>
        {
            // The panel is opened first, then gets its text and alerts.
            DebugPanel.Instance!.Open();
            DebugPanel.ShowAdText("AdNotAllowed", new Dictionary<string, object> { ["flow"] = "GameDone", ["reason"] = "counter_GameDone" });
            DebugPanel.ShowDevAlert("DEBUG_REWARD");
            DebugPanel.ShowDevAlert("DEBUG_GATE_PANEL");
        });
    }

    public static void RemoteData(Stand stand) => OverThePet(stand, static () => CommonUIManager.DeleteRemoteData!.Show());
    public static void DeleteRemoteData(Stand stand) => OverThePet(stand, static () =>
    {
        CommonUIManager.DeleteRemoteData!.Show();
        CommonUIManager.DeleteRemoteData.SetPopup(1);
    });

    public static void NoAdsOffer(Stand stand) => OverThePet(stand, static () => CommonUIManager.NoAdsPopup!.Show());

    public static void TestShop(Stand stand) => OverThePet(stand, static () => IAPManager.Instance!.PurchaseProduct(IAPManager.PRODUCT_NO_ADS, "button"));

    public static void HavingFun(Stand stand) => OverThePet(stand, static () => CommonUIManager.RatePopup!.Show());

    public static void Stars(Stand stand) => OverThePet(stand, static () =>
    {
        // Set before HandleRating, which runs with it on.
        DebugPanel.SkipPressed = true;
        CommonUIManager.RatingManager!.HandleRating();
    });

    public static void FourStars(Stand stand) => GiveStars(stand, 4);

    public static void FewStars(Stand stand)
    {
        GiveStars(stand, 2);
        // Taps below the stars and waits a second, so that the feedback field is there when it is
        // looked up; a missing one ends in an exception.
        stand.Tap(300, 860);
        stand.Wait(1);
        CommonUIManager.RatingManager!.Node.Find("FeedbackInput")!.Get<InputField>()!.Text = "More hats, please! And a big garden, where the two of us can look for snails all day.";
    }

    public static void ThanksForStars(Stand stand)
    {
        GiveStars(stand, 4);
        stand.Tap(300, 860);
        stand.Wait(1);
    }

    private static void GiveStars(Stand stand, int stars)
    {
        Stars(stand);
        // The third star is at 300 and the stars are 98 apart: four stars tap at 398, two at 202.
        stand.Tap(300 + (stars - 3) * 98, 728);
        stand.Wait(.8f);
    }

    public static void Privacy(Stand stand) => OverThePet(stand, static () => GateManager.OpenPolicy(1));

    public static void RewardRules(Stand stand) => OverThePet(stand, static () => GateManager.OpenPolicy(3));

    public static void TrackingQuestion(Stand stand) => OverThePet(stand, DebugTrackingRequestPanel.Activate);

    public static void NoAdsButton(Stand stand) => OverThePet(stand, static () =>
    {
        // OverThePet has refreshed the buttons once already, so they are refreshed again after
        // this value changes.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["AdFreeMinutes"] = "0" });
        ServiceButtons.Instance!.Refresh();
    });

    public static void NoAdsButtonGoes(Stand stand)
    {
        NoAdsButton(stand);
        // The button is seen for a tenth of a second before the settings open over it.
        stand.Later(.1f, static () => CommonUIManager.SettingsPopup!.Show());
    }

    /// <summary>
    /// The order matters: the room creates the instances, the network is then forced to look
    /// reachable, and the buttons are refreshed with that before the popup opens.
    /// </summary>
    private static void OverThePet(Stand stand, Action open)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        OutsideServices.Current.ForcedReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        ServiceButtons.Instance!.Refresh();
        open();
        // Time for the popup to come in; callers that tap afterwards rely on it.
        stand.Wait(1.2f);
    }
}
