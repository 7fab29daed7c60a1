/*
 * Builds the block of settings for grown-ups and fits it to the player. Build lays out all the
 * parts once; Refresh then shows or hides the ads switch and the rate button, moves the rest up
 * and returns the new height for whoever places the block. The switch itself keeps no state:
 * UpdatePersonalizedAds reads it anew from AdManager or GateManager, depending on which privacy
 * rule applies. A press changes the setting there first and then has the switch drawn again.
 */
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>The quiet part of the settings, which children pass over: ads, stars, purchases, our promises, and what we ask for when somebody needs help.</summary>
public sealed class GrownUpSettings : Component
{
    /// <summary>With everything, and without what only grown-ups have.</summary>
    public const float Height = 328, ChildHeight = 250;

    private const float ButtonsDown = 114, RestDown = 217, RestoreWidth = 258, RestoreBesideRate = 90;

    private static readonly PaperStyle Ground = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 30), new(0xFFEFE3F4)));
    private static readonly PaperStyle Patch = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 15), Palette.DeepPlum));

    private readonly Node adsToggle, adsBlock, rateButton, restoreButton, rest;

    private GrownUpSettings(Node info)
    {
        // The "off" look of the switch. It lies over the "on" look as the last child of the
        // toggle, so showing or hiding it is all that turning the switch takes.
        adsBlock = SwitchCard.BuildSwitch("Block", 174, 0, isOn: false);
        adsToggle = new("PersonalizedAdsToggle", Rect.Top(440, 62).Shift(0, -27))
        {
            new Button(OnPersonalizedAdsToggle), new ButtonSound(),
            new Node("Picture", Rect.Left(58, 58).Shift(2, 0)) { new Image("services/ads-for-me") },
            new Node("Text", Rect.Fill(74, 0, 100, 0)) { new Label("Ads picked for me", new TextStyle(17) { Weight = 138, Align = TextAlign.Left }) },
            SwitchCard.BuildSwitch("Switch", 174, 0, isOn: true), adsBlock,
        };
        rateButton = PaperButton.Offer("RateButton", Rect.Top(160, 58).Shift(-138, -ButtonsDown), "marks/star", new("Rate us", TextStyle.Button), OnRate);
        restoreButton = PaperButton.Quiet("RestorePurchasesButton", Rect.Top(RestoreWidth, 58).Shift(RestoreBesideRate, -ButtonsDown), "icons/shop", "Restore purchases", OnRestorePurchases);
        rest = new("Rest", Rect.Top(0, 0).Shift(0, -RestDown)) { Link("Privacy", -150, 1), Link("Terms", 0, 2), Link("Rewards", 150, 3), info };
    }

    public static Node Build(Rect place, Node info)
    {
        var settings = new GrownUpSettings(info);
        return new("ForGrownUps", place)
        {
            settings, new Paper(Ground),
            new Node("Name", Rect.Top(180, 34).PivotAt(.5f, .5f)) { new Paper(Patch), new Label("For grown-ups", new TextStyle(14) { Weight = 145, Color = Palette.Paper }) },
            settings.adsToggle, settings.rateButton, settings.restoreButton, settings.rest,
        };
    }

    /// <summary>Shows what there is for this player.</summary>
    /// <returns>How high it is now.</returns>
    public float Refresh()
    {
        // Two different questions: the switch needs a senior, while the rate button only needs
        // somebody who isn't a child.
        bool hasToggle = UpdatePersonalizedAds(sendAnalytics: false), isAdult = !GateManager.IsChild();
        rateButton.Active = isAdult;
        // Without the switch everything below moves up by 328 - 250 = 78, so the buttons sit at
        // -36 instead of -114 and the links at -139 instead of -217.
        float up = hasToggle ? 0 : Height - ChildHeight;
        // Beside the rate button it stands at 90, which leaves a gap of 19 between the two; alone
        // it goes to the middle.
        restoreButton.Rect!.Position = new(isAdult ? RestoreBesideRate : 0, up - ButtonsDown);
        rateButton.Rect!.Position = new(-138, up - ButtonsDown);
        rest.Rect!.Position = new(0, -RestDown + up);
        // The block shrinks by as much as its contents moved up, from 328 to 250, and the width
        // stays.
        Node.Rect!.SizeDelta = new(Node.Rect.SizeDelta.X, Height - up);
        return Height - up;
    }

    /// <returns>Whether this player has the switch.</returns>
    public bool UpdatePersonalizedAds(bool sendAnalytics)
    {
        // The two rules ask opposite things: under RDP the player is approved until they object,
        // otherwise approval is what GateManager has noted.
        bool isRDP = AdManager.RequireRDP(), isApproved = isRDP ? !AdManager.IsAskedRDP() : GateManager.IsGDPRPersonalizationApproved();
        // Sent only after a press and only outside RDP; Refresh passes false, so merely opening
        // the settings isn't counted.
        if (!isRDP && sendAnalytics) AppManager.AnalyticsEvent("GDPRAboutToggle", new() { ["approved"] = isApproved ? 1 : 0 });
        // A senior sees the switch if one of three holds: RDP applies, the EU status is anything
        // but No, or a consent form is required or was shown.
        bool isShown = GateManager.IsSenior() && (isRDP || AdManager.GetUserEUStatus() != AdManager.EUStat.No || AdmobUMP.IsConsentRequiredOrShown());
        adsToggle.Active = isShown;
        adsBlock.Active = !isApproved;
        return isShown;
    }

    public void OnPersonalizedAdsToggle()
    {
        // RDP goes first, as in UpdatePersonalizedAds, so that a press changes the same setting
        // that the switch shows.
        if (AdManager.RequireRDP()) AdManager.UserSetRDP(!AdManager.IsAskedRDP());
        else if (AdmobUMP.IsEnabled() && AdmobUMP.IsConsentRequiredOrShown())
        {
            AppManager.BusyPanelShow(isVisible: true);
            GateManager.ForceShowAdmobGDPRPanel(() =>
            {
                AppManager.BusyPanelHide();
                UpdatePersonalizedAds(sendAnalytics: true);
            });
            // The consent panel answers later, so the switch is redrawn in its callback; going on
            // from here would show and report the old choice.
            return;
        }
        else GateManager.SetGDPRPersonalizationApproved(!GateManager.IsGDPRPersonalizationApproved(), updateConsentManager: true, wasPanelShown: false);
        UpdatePersonalizedAds(sendAnalytics: true);
    }

    private static void OnRate()
    {
        AppManager.CrashlyticsLog("Rate from the settings");
        // Someone who pressed the button expects to see something, so this skips the device's own
        // question and opens the store's page.
        RatingHelper.AskForRating(inapp: false);
        AppManager.AnalyticsEvent("RatingTapInSettings");
    }

    /// <summary>The store gives back what was bought at every start; whoever presses is told so.</summary>
    private static void OnRestorePurchases()
    {
        IAPManager.RestorePurchases();
        // The message goes by NoAds alone, read right after the call above.
        InAppMessage.Show(IAPManager.NoAds ? "All purchases are here" : "There is nothing to restore");
    }

    /// <summary>
    /// The number is handed to GateManager.OpenPolicy on a press and picks the page: 1 for privacy,
    /// 2 for terms, 3 for rewards.
    /// </summary>
    private static Node Link(string text, float x, int link) => new(text + "Link", Rect.Centre(132, 42).Shift(x, 0))
    {
        new Paper(PaperStyle.Pill), new Button(() => GateManager.OpenPolicy(link)), new ButtonSound(), new Node("Text", Rect.Fill()) { new Label(text, new TextStyle(14) { Weight = 132, Color = Palette.Plum }) },
    };
}
