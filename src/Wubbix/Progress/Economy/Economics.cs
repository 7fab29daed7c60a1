/*
 * Ties the economy to the scene's life and to the credits panel. OnCreate refuses a second
 * instance, stores a refill time, subscribes to remote configuration and reads the prices;
 * OnDestroy unsubscribes. Update drives the energy refills while energy is active. Screens call
 * InfoPanelShow to choose what the panel shows, and the other methods reach that panel through
 * InfoPanel, which may be null.
 */
using System.Globalization;
using Wubbix.Collections;

namespace Wubbix.Progress;

/// <summary>Credits, the energy for quests, and what both cost and pay.</summary>
public sealed partial class Economics : Component, IUpdated
{
    /// <summary>How coins and prices work; later ones include what the earlier ones show.</summary>
    public enum Mode
    {
        Inactive = 0,
        Legacy = 10,
        Gacha = 15,
        Active = 20,
    }

    /// <summary>
    /// Cached between calls; InfoPanel looks it up again once this one is gone, as after a change
    /// of screen.
    /// </summary>
    private CreditsPanel? infoPanel;

    /// <summary>Made when first needed, unless a scene has one.</summary>
    public static Economics Instance => Stage.Current.Scenes.GetOrAdd<Economics>(static () => new Node("Economics") { new Economics() });

    public static Mode EconomicsMode => Mode.Gacha;
    public static bool IsCurrencyActive => EconomicsMode != Mode.Inactive;

    /// <summary>None as long as no screen has the panel.</summary>
    private CreditsPanel? InfoPanel => infoPanel is { IsGone: false } ? infoPanel : infoPanel = Stage.Scenes.Get<CreditsPanel>();

    private static Preferences Stored => Stage.Current.Preferences;

    /// <summary>
    /// The invariant culture gives the same grouping on any device: 12500 becomes "12,500".
    /// </summary>
    public static string FormatCredit(int credits) => credits.ToString("N0", CultureInfo.InvariantCulture);

    public void Update()
    {
        if (EnergyMode == Mode.Active) RefillEnergy();
    }

    public void InfoPanelShow(bool isActive, bool showEnergy = false, bool showGetCoinsBtn = false, bool showBg = false, bool showAboutAndMissions = false)
    {
        if (InfoPanel is not { } panel) return;
        panel.Node.Active = isActive && IsCurrencyActive;
        panel.Background.Active = showBg;
        panel.Energy.Active = showEnergy && EnergyMode == Mode.Active;
        panel.GetCoinsButton.Active = showGetCoinsBtn;
        panel.AboutButton.Active = showAboutAndMissions;
        panel.MissionsIcon.Active = showAboutAndMissions && DailyMissionsManager.IsActive;
        panel.Level.Node.Active = showAboutAndMissions && LevelPanel.GetLevelMode() > 0;
        // Opening the panel is no gain or loss, so both numbers jump to their present values
        // without counting up.
        ShowBalance(skipAnimation: true);
        ShowEnergy(skipAnimation: true);
    }

    public void ResetInfoPanelAnim()
    {
        if (IsCurrencyActive) InfoPanel?.Animator.Set(CreditsPanel.IS_ACTIVE, false);
    }

    protected override void OnCreate()
    {
        // Comes before the subscription, so a rejected duplicate leaves no handler behind.
        if (Instance != this) throw new InvalidOperationException("Duplicate Economics Instances found");
        // Writes back the time just read, so that the fallback of now becomes a stored starting
        // point for refills.
        LastRefillTime = GameUtils.GetPastDate(ENERGY_LAST_REFILL_KEY, Clock.UtcNow);
        FirebaseHelper.RemoteConfigUpdateAction += RemoteConfigUpdated;
        // The event tells of later updates; this call applies the values that are available
        // already.
        RemoteConfigUpdated();
    }

    /// <summary>By then the road has given everything its price.</summary>
    protected override void OnStart() => AppManager.CallWhenReady(StoreTotalCost);

    /// <summary>
    /// The event would otherwise keep the destroyed component alive and go on calling it.
    /// </summary>
    protected override void OnDestroy() => FirebaseHelper.RemoteConfigUpdateAction -= RemoteConfigUpdated;

    private static void StoreTotalCost()
    {
        const string key = "totalCost";
        int total = CreateData.Instance.GetTotalCost() + Gallery.SlimeGallery.GetTotalGalleryCost();
        // Skips the write and the flush when the total hasn't changed since it was last stored.
        if (Stored.GetInt(key) == total) return;
        Stored.SetInt(key, total);
        Stored.Flush();
    }
}
