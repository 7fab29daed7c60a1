using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>
/// The questions before the first play: the year of birth, and what may be done with the player's data. Nothing leaves the game before
/// they are answered.
/// </summary>
public sealed partial class GateManager : Component
{
    private const GateMode DefaultGateSetting = GateMode.AgeYear;

    private GateMode gateMode;
    private int selectedYear = -1;
    private Action? finalizationAction;

    /// <summary>For testers: the gate comes at every start, in this mode.</summary>
    public static GateMode DEBUG_GATE_PANEL => GetMode("TestGate", GateMode.None);

    private static GateManager? Instance => Stage.Current.Scenes.Get<GateManager>();

    /// <summary>Calls back once when the player has answered; at once when there is nothing to ask.</summary>
    public static void ShowIfNeeded(Action onComplete)
    {
        if (DEBUG_GATE_PANEL != GateMode.None) DebugPanel.ShowDevAlert(nameof(DEBUG_GATE_PANEL));
        if (!HasQuestions() || Instance is not { } gate) onComplete();
        else gate.Begin(GetGateMode(), onComplete);
    }

    public static bool IsAgeGateRequired(GateMode mode) => mode == GateMode.AgeYear;

    public static void Hide()
    {
        if (Instance is { } gate) gate.Show(null);
    }

    /// <summary>Ends when a consent that is missing, or has run out, has been given or refused.</summary>
    public static IEnumerator<Wait> WaitForGDPRReconsent()
    {
        if (!AdmobUMP.IsEnabled()) yield break;
        bool isAsking = true;
        ShowAdmobGDPRPanelIfRequired(() => isAsking = false);
        yield return Wait.Until(() => !isAsking);
    }

    public static void ShowAdmobGDPRPanelIfRequired(Action callback) => AdmobUMP.TryRequestGDPRConsent(IsChild(), (isRequired, wasShownNow, isApproved, isError) =>
    {
        if (isRequired && wasShownNow) Record(isApproved, isError);
        callback();
    });

    /// <summary>Shows the consent service's form once more.</summary>
    public static void ForceShowAdmobGDPRPanel(Action callback) => AdmobUMP.ForceRequestGDPRConsent((isRequired, _, isApproved, isError) =>
    {
        if (isRequired) Record(isApproved, isError);
        callback();
    });

    /// <summary>Shows the page that is set for it; without one, what the game has to say itself.</summary>
    /// <param name="linkID">1 what we promise about data, 2 the terms, others what rewards are.</param>
    public static void OpenPolicy(int linkID)
    {
        var (key, promises) = linkID switch { 1 => ("PrivacyPolicyLink", "privacy"), 2 => ("TermsLink", "terms"), _ => ("RewardsPolicyLink", "rewards") };
        string link = FirebaseHelper.GetString(key, "");
        if (link.Length == 0) PolicyPage.Open(Promises.Read(promises));
        else OpenPage(link);
    }

    private static void OpenPage(string link)
    {
        Log.Message("Opening link: " + link);
        if (!Stage.Current.Platform.Links.Open(link)) InAppMessage.Show("This page can't be opened here");
    }

    protected override void OnCreate()
    {
        if (Instance != this) Log.Error("Multiple GatePanel instances!: " + Node.Name);
    }

    private void Begin(GateMode mode, Action onComplete)
    {
        (gateMode, finalizationAction, selectedYear) = (mode, onComplete, -1);
        AppManager.AnalyticsEvent("GatePanelShow", new() { ["IsFirstRun"] = AppManager.IsFirstRun, ["Mode"] = mode.ToString() });
        if (IsAgeGateRequired(mode)) Show(ageGate);
        else HandleGDPR();
    }

    private bool IsOver => finalizationAction is null;

    // ---- what the player answers

    public void OnAgeApproved()
    {
        if (IsOver || !ageSelector.IsValidResult()) return;
        selectedYear = ageSelector.GetSelectedValue();
        Stored.SetInt(BIRTH_YEAR_KEY, selectedYear);
        SignalBus.Instance.Fire<PrivacyAnsweredSignal>();
        AppManager.AnalyticsEvent("GatePanelYear", Details());
        HandleGDPR();
    }

    /// <param name="status">Ads may be picked for the player.</param>
    public void SetGDPRStatus(bool status)
    {
        if (IsOver) return;
        SetGDPRPersonalizationApproved(status, updateConsentManager: true, wasPanelShown: true);
        FinalizeGate();
    }

    public void OnPrivacyPanelApproved()
    {
        if (!IsOver && (gateMode != GateMode.PrivacyCheckbox || isPrivacyToggleChecked)) FinalizeGate();
    }

    public static void OnRestorePurchases() => IAPManager.RestorePurchases();

    // ---- which question comes next

    private void HandleGDPR()
    {
        if (!AdmobUMP.IsEnabled())
        {
            HandlePostUMP(AdManager.GetUserEUStatus() != AdManager.EUStat.No || FirebaseHelper.GetBool("GDPRAsEU", true));
            return;
        }
        AppManager.BusyPanelShow(isVisible: true);
        AdmobUMP.TryRequestGDPRConsent(IsChild(), (isRequired, _, isApproved, isError) =>
        {
            AppManager.BusyPanelHide();
            if (!isRequired)
            {
                HandlePostUMP(AdManager.IsNonEuPrivacyConsentRequired());
                return;
            }
            Record(isApproved, isError);
            FinalizeGate();
        });
    }

    /// <summary>Children aren't asked: where consent is needed, it is refused for them.</summary>
    private void HandlePostUMP(bool isLocalGDPRConsentRequired)
    {
        if (isLocalGDPRConsentRequired && IsSenior())
        {
            Show(gdprGate);
            return;
        }
        SetGDPRPersonalizationApproved(!isLocalGDPRConsentRequired, updateConsentManager: !isLocalGDPRConsentRequired, wasPanelShown: isLocalGDPRConsentRequired);
        if (IsSenior() && gateMode is GateMode.PrivacyButton or GateMode.PrivacyCheckbox) ShowPrivacyGate();
        else FinalizeGate();
    }

    private void FinalizeGate()
    {
        if (IsOver) return;
        AppManager.Try(static () => FirebaseAnalyticsHelper.StartAnalytics(IsSenior()));
        AppManager.AnalyticsEvent("GatePanelApprove", Details());
        if (IsSenior()) AppManager.AnalyticsEvent("IsSenior", new() { ["BirthYear"] = selectedYear });
        GameUtils.SetPrefsDate(APPROVED_KEY, Clock.UtcNow);
        Stored.SetText(PARAMS_KEY, gateMode + ":");
        var then = finalizationAction!;
        finalizationAction = null;
        then();
    }

    private static GateMode GetGateMode() => DEBUG_GATE_PANEL != GateMode.None ? DEBUG_GATE_PANEL : GetMode("ShowGatePanelSetting", DefaultGateSetting);

    private static GateMode GetMode(string key, GateMode otherwise) =>
        FirebaseHelper.GetInt(key, (int)otherwise) is var value && Enum.IsDefined((GateMode)value) ? (GateMode)value : otherwise;

    /// <summary>What the consent service says after a failure isn't the player's answer, unless it is a yes from before.</summary>
    private static void Record(bool isApproved, bool isError)
    {
        if (!isError || isApproved) SetGDPRPersonalizationApproved(isApproved, updateConsentManager: false, wasPanelShown: true);
    }

    private Dictionary<string, object> Details() => new()
    {
        ["IsFirstRun"] = AppManager.IsFirstRun, ["BirthYear"] = selectedYear, ["mode"] = gateMode.ToString(), ["IsSenior"] = IsSenior() ? 1 : 0, ["SeniorAge"] = GetSeniorAge(),
    };
}
