/*
 * Runs the pet card: opening and closing it, filling in its fields and keeping its photo up to
 * date. TogglePanel is the guarded way in and leads to OpenPanel or ClosePanel; closing and going
 * to the dress room both pass through OnQuit, which leaves the actual closing to the ad flow's
 * callback. The pet's name and the mark of a first visit live in the preferences, while the last
 * photographed outfit and the text of the registration date are kept only in fields.
 */
using System.Globalization;
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>The pet's identity card.</summary>
public sealed partial class PetIDHandler : Component
{
    public const string PET_NAME_KEY = "PetNameID";

    private const string OPENED_ID_KEY = "OPENED_ID_KEY", FirstName = "Pimbo";

    // Seconds in which a second press does nothing.
    private const float AfterOpening = .6f, AfterOthers = .1f;

    private static readonly DateTime FirstPets = new(2022, 2, 21, 0, 0, 0, DateTimeKind.Local);

    /// <summary>
    /// Only TogglePanel looks at it; the close and dress buttons work during a rest too.
    /// </summary>
    private bool _isPanelPressable = true;
    /// <summary>
    /// The outfit on the last photo, none before the first one.
    /// </summary>
    private Outfit? photographed;
    private string? _playerRegisterDate;

    /// <summary>None until the pet's scene is there.</summary>
    public static PetIDHandler? Instance => Stage.Current.Scenes.Get<PetIDHandler>();

    /// <summary>The player has reached the card.</summary>
    public static bool IsActive => Instance is not null && FirebaseHelper.GetInt("IDMode", 1) > 0 && UserData.CurrentLevel >= FirebaseHelper.GetInt("IDMinLevel", 4) - 1;

    /// <summary>The way to the card in the top bar.</summary>
    public Node? IconHolder => TopMenu.Instance?.IdHolder;

    public bool IsOpen => panel.ActiveInScene;

    // ---- opening and closing

    /// <summary>Opens and closes the card.</summary>
    public void TogglePanel()
    {
        if (!_isPanelPressable) return;
        if (IsOpen) ClosePanel();
        else OpenPanel();
    }

    public void ClosePanel() => OnQuit(WubbixManager.State.Play);
    public void GoToDressRoom() => OnQuit(WubbixManager.State.Dress);

    private void OpenPanel()
    {
        if (FirebaseHelper.GetInt("IDMode", 1) == 0) return;
        if (!BottomMenu.Instance!.IsPetFree())
        {
            RestBriefly(AfterOthers);
            return;
        }
        AppManager.AnalyticsEvent("IdOpened");
        SpeechBubblesController.Instance?.SpeechBubbleVisability(false);
        // Stored before ShowAttention, which reads the key and takes the attention mark away.
        if (!Stage.Preferences.Has(OPENED_ID_KEY)) Stage.Preferences.SetText(OPENED_ID_KEY, "TRUE");
        ShowAttention();
        UpdateID();
        FingerPanel.Instance?.Hide();
        DailyMissionsManager.MissionProgress(MissionType.CheckID);
        panel.Active = true;
        animator.Fire(SHOW_PANEL);
        AudioManager.Instance.Play("Flash");
        ShowRightBody();
        // The body is put right first, and the photo is renewed only when the outfit differs from
        // the one on it.
        if (photographed != Outfit.Current) UpdateProfilePhoto();
        RestBriefly(AfterOpening);
    }

    private void OnQuit(WubbixManager.State state)
    {
        RestBriefly(AfterOthers);
        FlowManager.SimpleAdShow(AdFlow.PetID, () =>
        {
            // The scene may have gone by the time this runs, so the card is touched only while its
            // node is active; the new app state is set either way.
            if (Node.ActiveInScene)
            {
                panel.Active = false;
                if (state != WubbixManager.State.Dress) ShowRightBody();
                SpeechBubblesController.Instance?.SpeechBubbleVisability(true);
            }
            WubbixManager.Instance?.SetAppState(state);
        });
    }

    /// <summary>A pet that has become a slime of the gallery wears what the card lists only while the card is open.</summary>
    private static void ShowRightBody()
    {
        if (WubbixManager.CurrentSlime.Length > 0) AppManager.Try(() => WubbixManager.Instance?.LoadSavedSlime());
    }

    private void RestBriefly(float seconds)
    {
        // Ends a rest that still runs. Closing .3 second after opening thus allows the next press
        // at .4, and the old timer can't cut into a later rest.
        StopRoutines();
        _isPanelPressable = false;
        GameUtils.DelayedActionInvoke(this, () => _isPanelPressable = true, seconds);
    }

    /// <summary>A rest that was cut short would never end.</summary>
    protected override void OnEnable() => _isPanelPressable = true;

    protected override void OnStart() => ShowAttention();
    protected override void OnCreate() => SignalBus.Instance.AddListener<LevelReachedSignal>(ShowIconWhenReached);
    /// <summary>
    /// Must name the same method as OnCreate, or the bus would go on calling a destroyed card.
    /// </summary>
    protected override void OnDestroy() => SignalBus.Instance.RemoveListener<LevelReachedSignal>(ShowIconWhenReached);

    private void ShowIconWhenReached(LevelReachedSignal reached)
    {
        if (IsActive) IconHolder?.Active = true;
    }

    private void ShowAttention()
    {
        if (TopMenu.Instance is { } top) top.IdAttention.Enabled = !Stage.Preferences.Has(OPENED_ID_KEY);
    }

    // ---- what the card says

    /// <summary>The player has written a name.</summary>
    public void SetNewPetName()
    {
        AppManager.AnalyticsEvent("IdNameChanged");
        // A blank name is stored as it is; the next UpdateID shows Pimbo in its place.
        Stage.Preferences.SetText(PET_NAME_KEY, _nameInputField.Text);
    }

    public void UpdateProfilePhoto() => PetFace.Instance?.TakeProfilePhoto();

    public void SetProfilePhoto(SKBitmap photo)
    {
        _profilePhoto.Show(photo);
        // Looked at before it is set below, so the first photo comes without a flash.
        if (photographed is not null) photoFlash.Play(Flash);
        photographed = Outfit.Current;
    }

    public void UpdateID()
    {
        string name = Stage.Preferences.GetText(PET_NAME_KEY);
        _nameInputField.Text = string.IsNullOrWhiteSpace(name) ? FirstName : name;
        // The stored level counts from 0: a 3 reads as Little Slime (4).
        int level = UserData.CurrentLevel + 1;
        _rankItem.InfoText.Text = $"{SlimeAges.Of(level)} ({level})";
        var data = CreateData.Instance;
        Describe(_colorItem, data.AllProtoColors.GetValueOrDefault(WubbixManager.CurrentColor));
        Describe(_typeItem, data.AllProtos.GetValueOrDefault(WubbixManager.CurrentProto));
        Describe(_decoItem, data.AllDecos.GetValueOrDefault(WubbixManager.CurrentDeco));
        _registerDateText.Text = "Reg. " + (_playerRegisterDate ??= ReadRegisterDate());
    }

    private static void Describe(SlimeIdItem item, CreateElement? element)
    {
        // An unknown name gives no element, and the field keeps what it showed before.
        if (element is null) return;
        item.InfoText.Text = GameUtils.ReplaceNewlinesWithSpaces(element.ButtonLabel);
        item.InfoImage.Show(element);
    }

    private string ReadRegisterDate()
    {
        var date = GameUtils.GetPrefsDate("GateApproved", FirstPets, "The day of registration is damaged; the card shows the first day of all pets.");
        // Month names stay English whatever the language of the device.
        return Clock.ToLocal(date).ToString("MMMM dd, yyyy", CultureInfo.InvariantCulture);
    }
}
