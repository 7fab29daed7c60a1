using Wubbix.Ads;

namespace Wubbix.Pet;

/// <summary>The room where the pet is dressed.</summary>
public sealed partial class DressRoomMenu : RoomMenu
{
    private Outfit before;
    private WubbixManager.State prevState = WubbixManager.State.Sleep;

    /// <summary>None until its scene is there.</summary>
    public static DressRoomMenu? Instance => Stage.Current.Scenes.Get<DressRoomMenu>();

    /// <summary>1 lets the pet wear things on its face.</summary>
    public static int PetAccessoryMode => FirebaseHelper.GetInt("PetAccessoryMode", 1);

    public static int PhotoMode => FirebaseHelper.GetInt("PhotoMode", 1);
    public static int CustomizationLockedSlotsMode => FirebaseHelper.GetInt("CustomizationLockedSlotsMode", 0);

    /// <summary>What the player can't have yet isn't shown.</summary>
    public static bool HideLockedSlotsModeOn => CustomizationLockedSlotsMode == 1;

    /// <summary>The room that the player goes back to.</summary>
    public void SetPrevState(WubbixManager.State state)
    {
        if (state != WubbixManager.State.Dress) prevState = state;
    }

    /// <summary>Takes off what isn't paid for, or leaves the room.</summary>
    public void OnBack()
    {
        if (paySpotOn)
        {
            ResetChanges();
            HidePaySpot();
            return;
        }
        FingerPanel.Instance?.Hide();
        var worn = before;
        FlowManager.SimpleAdShow(AdFlow.CloseRoom, () =>
        {
            WubbixManager.Instance?.SetAppState(prevState);
            Limelight.WhenFree(static () => CommonUIManager.DailyRewardPanel?.ShowIfNeeded());
        });
        ReportChanges(worn);
    }

    protected override void OnInit() => SignalBus.Instance.AddListener<DressRoomCloseButtonCTASignal>(OnDressRoomCloseButtonCTASignal);
    protected override void OnDestroy() => SignalBus.Instance.RemoveListener<DressRoomCloseButtonCTASignal>(OnDressRoomCloseButtonCTASignal);

    protected override void OnShow()
    {
        Populate();
        scrolledLists.Clear();
        SetCategory("color");
        AppManager.AnalyticsEvent("OpenCustomization");
        before = Outfit.Current;
        assetHeader.Active = false;
        shelves[^1].Tab.Node.Active = PetAccessoryMode == 1;
        DressingMirror.Instance?.Show();
        sheet.Play(SheetRises);
    }

    protected override void OnHide()
    {
        DressingMirror.Instance?.Hide();
        // Whoever leaves by another way than the back button hasn't paid either.
        if (paySpotOn) ResetChanges();
        paySpot.Hide();
        paySpotOn = false;
        BottomMenu.Instance?.SetCountNewBadge();
    }

    private static void ReportChanges(Outfit before)
    {
        var changes = Outfit.Current.ChangesSince(before).ToList();
        foreach (string part in changes) AppManager.AnalyticsEvent("DressChange" + part);
        if (changes.Count > 0) AppManager.AnalyticsEvent("DressChange", new() { ["types"] = changes.Count });
    }

    /// <summary>The player has dressed the pet for the first time: there is the way out.</summary>
    private void OnDressRoomCloseButtonCTASignal(DressRoomCloseButtonCTASignal signal) =>
        FingerPanel.Instance?.Point(backButtonCTAPointer, .2f, FingerPanel.PointType.PointUp, mirrored: true);
}
