/*
 * Lets the player switch music, sounds and vibration, and shows the version and the device id
 * beneath. Build makes the cards and joins them to their toggles; Show prepares the popup on first
 * use and brings the switches and the version line up to date. Update compares the music's volume
 * with the headphones in every call and puts them on or takes them off, while quick taps on the
 * device id are counted in tapCtr and tapTime.
 */
namespace Wubbix.Services;

/// <summary>Big switches for music, sounds and buzzing. While there is music, the pet listens to it.</summary>
public sealed partial class SettingsPopup : Panel, IUpdated
{

    /// <summary>Real seconds between two taps that still belong together.</summary>
    private const float TapPause = 0.4f;

    private static readonly TextStyle Quiet = new(12.5f) { Weight = 130, Color = Palette.Plum };

    private readonly Label verNumText = new(Quiet), deviceId = new(Quiet);
    private readonly Node copyIcon = new("CopyIcon", Rect.Right(27, 27).PivotAt(0, .5f).Shift(8, 0)) { new Image("icons/copy") };
    private readonly Node headphones = new Node("Headphones", Rect.Centre(452, 452).Shift(0, 64))
    {
        new Image("accessories/headphones") { Style = PictureStyle.WithEdge(6, 452) },
    }.Hidden();
    private readonly Particles notes = new("notes");
    private AudioMusicToggles audioMusicToggles = null!;
    private Node hapticToggle = null!;
    private bool isReady;
    private int tapCtr;
    private double tapTime;

    public static Node Build()
    {
        var popup = new SettingsPopup();
        bool canBuzz = VibrationManager.IsVibrationAvailable();
        float width = canBuzz ? 142 : 228;
        // The places belong to the widths above: 160 from card to card with a width of 142, or 244
        // with a width of 228, so neighbours never touch. The last 300 is for the vibration card
        // of a device that can't vibrate; it would cover the other two, but Init hides it.
        float[] places = canBuzz ? [140, 300, 460] : [178, 422, 300];
        var look = new PopupLook("Settings", 470, 400) { Width = 528, RibbonWidth = 340, WornByPet = popup.headphones };
        Node Card(int at, string name, string off, PaperStyle paper, string picture, string text, Action toggle) =>
            SwitchCard.Build(name, off, look.At(places[at], 176, width, 212), paper, picture, text, toggle);

        var music = Card(0, "MusicToggle", "MusicOff", SwitchCard.Gold, "icons/note-plum", "Music", () => popup.audioMusicToggles.OnToggleMusic());
        var sounds = Card(1, "SFXToggle", "SFXOff", SwitchCard.Peach, "icons/speaker", "Sounds", () => popup.audioMusicToggles.OnToggleSFX());
        popup.hapticToggle = Card(2, "HapticToggle", "ToggleOff", SwitchCard.Lilac, "icons/vibration", "Buzz", popup.OnHapticToggle);
        popup.hapticToggle.Add(new ButtonSound());
        // Made after the cards because it takes their "off" nodes, and before anybody can press,
        // because the two lambdas above go through this field.
        popup.audioMusicToggles = new AudioMusicToggles(music.Find("MusicOff")!, sounds.Find("SFXOff")!);

        var node = PopupFrame.Build("SettingsPopup", look, popup,
            music, sounds, popup.hapticToggle,
            new Node("VerNumText", look.At(300, 318, 440, 24)) { popup.verNumText },
            popup.BuildDeviceId(look.At(290, 350, 10, 40)),
            PaperButton.Close(look.At(556, 10, 66, 66), popup.Hide));
        node.Add(popup.audioMusicToggles);
        node.Add(new Node("Notes", Rect.OnBoard(70, 380, 0, 0)) { popup.notes, new Node("RightNotes", Rect.Centre(0, 0).Shift(460, 20)) { new Particles("notes") } });
        return node;
    }

    /// <summary>
    /// Runs its body once. The device id and the presence of the vibration card are settled here
    /// for good; the card's "off" mark is set here and from then on only by OnHapticToggle.
    /// </summary>
    public void Init()
    {
        if (isReady) return;
        deviceId.Text = AppManager.DeviceId;
        hapticToggle.Active = VibrationManager.IsVibrationAvailable();
        hapticToggle.Find("ToggleOff")!.Active = !VibrationManager.IsVibrationActive();
        Node.Active = false;
        isReady = true;
    }

    public override void Show()
    {
        // First of all, because the first Init leaves the node inactive. After base.Show it would
        // take the popup away again.
        Init();
        base.Show();
        audioMusicToggles.Refresh();
        AppManager.AnalyticsEvent("ShowSettings");
        verNumText.Text = $"Version: {VersionManager.CURRENT_VERSION}";
    }

    public void OnHapticToggle()
    {
        bool wasOn = VibrationManager.IsVibrationActive();
        // The mark means "off", so it takes the old value: what was on is now off, and the mark
        // appears.
        hapticToggle.Find("ToggleOff")!.Active = wasOn;
        VibrationManager.SetVibrationActive(!wasOn);
        if (!wasOn) VibrationManager.PlayHaptic(HapticType.MediumImpact);
    }

    /// <summary>The third quick tap copies the device's name, for whoever asks us for help.</summary>
    public void TapID()
    {
        double now = Clock.RealTime;
        // A gap of exactly TapPause already breaks the row. Three taps 0.2 apart reach 3 and copy;
        // the count then returns to 0, so a fourth tap begins a new row instead of copying again.
        if (now - tapTime >= TapPause) tapCtr = 0;
        tapTime = now;
        if (++tapCtr < 3) return;
        tapCtr = 0;
        Log.Message("copy id to clipboard");
        // The icon hops only if the clipboard took the text, so it is the player's sign of
        // success.
        if (Stage.Platform.Clipboard.Copy(deviceId.Text)) copyIcon.Play(Motions.Hop);
    }

    public void Update()
    {
        bool hasMusic = MusicManager.Instance.Volume > 0.5f;
        // Nothing to do while the headphones already match the music; otherwise the motion would
        // start afresh in each frame.
        if (hasMusic == headphones.Active) return;
        if (hasMusic) PutOnHeadphones();
        else TakeOffHeadphones();
    }

    /// <summary>They are put on again when the popup opens.</summary>
    protected override void OnDisable() => headphones.Active = false;

    private Node BuildDeviceId(Rect rect) => new("DeviceId", rect)
    {
        deviceId, new FitText(deviceId), new Button(TapID) { Margin = 10 }, new ButtonSound(), copyIcon,
    };

    private void PutOnHeadphones()
    {
        // Switched on before the motion is played, and this is also what Update reads next time as
        // "already on".
        headphones.Active = true;
        headphones.Play(Motions.SlapOn);
        notes.Play();
    }

    /// <summary>
    /// The headphones drop, tilt and fade by way of a farewell, while OnDisable takes them off at
    /// once.
    /// </summary>
    private void TakeOffHeadphones()
    {
        Farewell.Hide(headphones, new Clip().Y(.3f, 120, EaseFunc.CubicEaseOut).Turn(.3f, 14).Opacity(.15f, 1).Opacity(.3f, 0));
        notes.Stop();
    }
}
