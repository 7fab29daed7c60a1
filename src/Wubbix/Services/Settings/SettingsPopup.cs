/*
 * Lets the player switch music, sounds and vibration, and shows the version, the device id and the
 * grown-up settings. Build wires the tree once; each Show runs Init, which works only the first
 * time, and then refreshes what may have changed since. From Show to Hide, isOpen and lastRDP keep
 * what AdManager.IsAskedRDP said at the opening, so that Hide reports only a real change. Update
 * runs apart from this and matches headphones and notes to the music's volume.
 */
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Big switches for music, sounds and buzzing. While there is music, the pet listens to it.</summary>
public sealed partial class SettingsPopup : Panel, IUpdated
{
    /// <summary>On the drawing board; and the sheet above and below what is for grown-ups.</summary>
    private const float Top = 392, Above = 328, Below = 64;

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
    private GrownUpSettings grownUps = null!;
    private bool isOpen, lastRDP;
    private int tapCtr;
    private double tapTime;

    public static Node Build()
    {
        var popup = new SettingsPopup();
        bool canBuzz = VibrationManager.IsVibrationAvailable();
        float width = canBuzz ? 142 : 228;
        // Both layouts lie evenly about x = 300. Three cards of 142 stand 160 apart, which leaves
        // gaps of 18; two cards of 228 stand 244 apart, which leaves 16. Without vibration the
        // third card is still built, at 300 across the other two, and stays out of sight because
        // Init switches it off.
        float[] places = canBuzz ? [140, 300, 460] : [178, 422, 300];
        var look = new PopupLook("Settings", Top, Above + GrownUpSettings.Height + Below) { Width = 528, RibbonWidth = 340, WornByPet = popup.headphones };
        Node Card(int at, string name, string off, PaperStyle paper, string picture, string text, Action toggle) =>
            SwitchCard.Build(name, off, look.At(places[at], 176, width, 212), paper, picture, text, toggle);

        // The toggles don't exist yet. The lambdas read the field when pressed, by which time it
        // is filled.
        var music = Card(0, "MusicToggle", "MusicOff", SwitchCard.Gold, "icons/note-plum", "Music", () => popup.audioMusicToggles.OnToggleMusic());
        var sounds = Card(1, "SFXToggle", "SFXOff", SwitchCard.Peach, "icons/speaker", "Sounds", () => popup.audioMusicToggles.OnToggleSFX());
        popup.hapticToggle = Card(2, "HapticToggle", "ToggleOff", SwitchCard.Lilac, "icons/vibration", "Buzz", popup.OnHapticToggle);
        popup.hapticToggle.Add(new ButtonSound());
        // Needs the finished cards, since it works on their "off" nodes.
        popup.audioMusicToggles = new AudioMusicToggles(music.Find("MusicOff")!, sounds.Find("SFXOff")!);

        var node = PopupFrame.Build("SettingsPopup", look, popup,
            music, sounds, popup.hapticToggle,
            GrownUpSettings.Build(look.At(300, Above, 472, GrownUpSettings.Height).PivotAt(.5f, 1), new("Info", Rect.Centre(440, 66).Shift(0, -70))
            {
                new Node("VerNumText", Rect.Top(24)) { popup.verNumText }, popup.BuildDeviceId(Rect.Bottom(10, 40)),
            }),
            PaperButton.Close(look.At(556, 10, 66, 66), popup.Hide));
        node.Add(popup.audioMusicToggles);
        // GrownUpSettings.Build gives back a node, so the component is fetched from the finished
        // tree; Show needs it for the height.
        popup.grownUps = node.GetAllBelow<GrownUpSettings>().First();
        node.Add(new Node("Notes", Rect.OnBoard(70, 380, 0, 0)) { popup.notes, new Node("RightNotes", Rect.Centre(0, 0).Shift(460, 20)) { new Particles("notes") } });
        return node;
    }

    /// <summary>
    /// Fills in what stays the same for the whole run and switches the popup off. Later calls
    /// return at once, so an open popup isn't closed by them.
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
        // Must come before base.Show: on its first run it deactivates the node, which would undo
        // the opening.
        Init();
        base.Show();
        audioMusicToggles.Refresh();
        AppManager.AnalyticsEvent("ShowSettings");
        verNumText.Text = BuildVersionLine();
        (isOpen, lastRDP) = (true, AdManager.IsAskedRDP());
        // The grown-up block tells its present height, and the sheet follows: a block of 100 would
        // give 328 + 100 + 64 = 492.
        Get<PopupFrame>()!.Height = Above + grownUps.Refresh() + Below;
    }

    public override void Hide()
    {
        // Without isOpen, a Hide that no Show came before would compare with a stale lastRDP, and
        // a second Hide could report the same change again. Inside the branch the answer has
        // flipped, so the old value tells the new one: false before means 1 now.
        if (isOpen && AppManager.Ready && AdManager.IsAskedRDP() != lastRDP)
        {
            AppManager.AnalyticsEvent("ChangeRDP", new() { ["approved"] = lastRDP ? 0 : 1 });
            AdManager.UserSendRDP();
        }
        isOpen = false;
        base.Hide();
    }

    /// <summary>All that we want to know when somebody asks for help, in one line.</summary>
    private static string BuildVersionLine()
    {
        // The undetermined age is asked for first, so that "M" stands only for a known age that
        // isn't a child's.
        string age = !GateManager.IsAgeDetermined() ? "U" : GateManager.IsChild() ? "C" : "M";
        // Whole thousands, rounded down: a child without ads who has 2999 coins gives [C.NA.2K],
        // and 999 coins give 0K.
        return $"Version: {VersionManager.CURRENT_VERSION} [{age}.{(IAPManager.NoAds ? "NA" : "X")}.{UserData.Coins / 1000}K]-{ApplicationHelper.GetInitializedMediationLetter()}";
    }

    public void OnHapticToggle()
    {
        bool wasOn = VibrationManager.IsVibrationActive();
        hapticToggle.Find("ToggleOff")!.Active = wasOn;
        VibrationManager.SetVibrationActive(!wasOn);
        // Only after switching on, and after the setting is stored, so that the player feels at
        // once what was chosen.
        if (!wasOn) VibrationManager.PlayHaptic(HapticType.MediumImpact);
    }

    /// <summary>The third quick tap copies the device's name, for whoever asks us for help.</summary>
    public void TapID()
    {
        double now = Clock.RealTime;
        // The pause counts from the last tap, not from the first. Taps at 10.0, 10.3 and 10.6 copy
        // the id; with the third at 10.8 the gap is 0.5, and the count starts again at 1.
        if (now - tapTime >= TapPause) tapCtr = 0;
        tapTime = now;
        if (++tapCtr < 3) return;
        tapCtr = 0;
        Log.Message("copy id to clipboard");
        if (Stage.Platform.Clipboard.Copy(deviceId.Text)) copyIcon.Play(Motions.Hop);
    }

    public void Update()
    {
        bool hasMusic = MusicManager.Instance.Volume > 0.5f;
        // The node's own Active serves as the memory, so the motions and notes start on a change
        // and not in every frame.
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
        headphones.Appear();
        notes.Play();
    }

    private void TakeOffHeadphones()
    {
        Farewell.Hide(headphones, new Clip().Y(.3f, 120, EaseFunc.CubicEaseOut).Turn(.3f, 14).Opacity(.15f, 1).Opacity(.3f, 0));
        notes.Stop();
    }
}
