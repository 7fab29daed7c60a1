/*
 * Lays out the debug menu. Build makes the menu and its frame, the constructor prepares the parts
 * that other methods need again, and BuildCommands fills the sheet with titled sections and rows
 * of keys that call the command methods. Heights are fixed numbers counted from the top, so a new
 * row means moving what is below it. Labels whose text changes are fields and get no text here;
 * the others are made on the spot by Text.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Services;

public sealed partial class DebugMenuScreen
{
    /// <summary>
    /// Left and Wide belong together: 32 + 536 / 2 is 300, the middle at which rules and the
    /// message line are placed.
    /// </summary>
    private const float Top = 66, Height = 1156, Left = 32, Wide = 536, Gap = 8, ButtonHeight = 46;

    internal static readonly TextStyle Small = new(14) { Weight = 130, SmallestSize = 10 };

    /// <summary>
    /// The lighter sheet is 4 lower than the dark one and shifted by 2, which leaves a dark strip
    /// along one edge. The texts on keys keep the same 4 free.
    /// </summary>
    internal static readonly PaperStyle Key = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 12), Palette.DeepSand);
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height - 4, 12, 0, -2), Palette.Paper);
    });

    private static readonly PaperStyle Rule = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 2), Palette.DeepSand));

    /// <summary>Interrupts the rule.</summary>
    private static readonly PaperStyle TitlePaper = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 0), Palette.Cream));

    private static readonly PaperStyle MessagePaper = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 14), Palette.Sand));

    private readonly Label PlusDaysText = new(Small), PlusLevelText = new(Small), stickersText = new(Small), internetText = new(Small), noAdsText = new(Small);
    private readonly Label errorText = new(Small);
    private readonly Node messageLine, dirtOff = SwitchCard.BuildSwitch("Off", 0, 0, isOn: false);
    private readonly InputField htmHitsInput;
    private readonly ChoiceField<HapticType> hapticDropdown = new(default);
    private readonly PopupLook look = new("", Top, Height) { Width = 576, HasPet = false };

    private DebugMenuScreen()
    {
        var hits = new Label(Small);
        // Three characters fit, so more than 99 can be typed; SetHTMHits limits it.
        htmHitsInput = new InputField(hits) { Limit = 3 };
        // The node isn't kept here because BuildCommands gets it back through htmHitsInput.Node.
        _ = new Node("HTMHits", At(2, 4, 570)) { new Paper(Key), htmHitsInput, new Node("Text", Rect.Fill(14, 0, 14, 4)) { hits } };
        // Places are middles: 72 high around 1064 reaches from 1028 to 1100, below the last row,
        // which ends at 1012.
        messageLine = new Node("Message", look.At(300, 1064, Wide, 72)) { new Paper(MessagePaper), new Node("Text", Rect.Fill(18, 8, 18, 8)) { errorText } }.Hidden();
    }

    public static Node Build()
    {
        var menu = new DebugMenuScreen();
        return PopupFrame.Build("DebugMenuScreen", menu.look, menu,
            new Node("Tape", menu.look.At(300, 0, 420, 48)) { new Paper(Cinema.Tape), new Node("Patch", Rect.Centre(190, 36)) { new Paper(Cinema.TapePatch), new Label("Debug menu", TextStyle.Button with { Size = 18 }) } },
            menu.BuildCommands(), menu.messageLine, PaperButton.Close(menu.look.At(556, 6, 62, 62), menu.UserHide));
    }

    private Node BuildCommands()
    {
        var commands = new Node("Commands", Rect.Fill());
        Section("Clock and level", 50);
        // The number of keys in a row sets their width. Rows of one section start 54 apart, which
        // is the key height of 46 and the gap of 8.
        Row(68, (PlusDaysText, AddDay), (Text("+10 min"), Add10m), (Text("+1 min"), Add1m));
        Row(122, (PlusLevelText, AddLevel), (Text("Last level"), LastLevel), (Text("Last but one"), ReachLast), (Text("Lessons done"), SetOnboardingDone));
        Section("Coins and things", 200);
        Row(218, (Text("+10,000"), MoreMoney), (Text("-10,000"), LessMoney), (Text("Unlock all"), UnlockAll), (Text("No gems"), GachaBuyPanel.OnDebugReset));
        Row(272, (Text("Sticker +0.9"), StickerIncreaseScore), (stickersText, StickersSwitchDebugMode), (Text("Free capsule"), SkipCapsuleTimer));
        Section("Pet", 350);
        Row(368, (Text("Fill all meters"), FillAllMeters), (Text("Fall in love"), ForceFallInLove), (Text("Flying chest"), FlyingChest), (Text("Flying wheel"), FlyingWheel));
        Row(422, (Text("Crying"), ForceCrying), (Text("Dirty teeth"), ForceDirtyTooth), (Text("Sickness"), ForceSickness), (Text("Poop"), ForcePoop));
        commands.Add(Name("Dirt and sickness", 497));
        // The switch shown as off comes after the one shown as on, so that it covers it when
        // visible. The state is read at each press, not when the menu is built.
        var dirtSwitch = new Node("DirtAndSickToggle", look.At(534, 498, 92, 50)) { new Button(() => SetDirtAndSickEnabled(!DirtManager.IsDirtAndSickEnabled)), new ButtonSound(), SwitchCard.BuildSwitch("Switch", 0, 0, isOn: true), dirtOff };
        dirtSwitch.Scale = .7f;
        commands.Add(dirtSwitch);
        Section("Minigames", 552);
        commands.Add(Name("Mole hits (0-99)", 593));
        commands.Add(htmHitsInput.Node);
        commands.Add(BuildKey(Text("Set"), SetHTMHits, At(3, 4, 570)));
        Row(624, (Text("Next round"), NextRound), (Text("Puffer bomb"), PufferBomb), (Text("Drop fruit"), DropFruit));
        Section("Feel and sound", 702);
        commands.Add(BuildKey(Text("Play haptic"), PlayHaptic, At(1, 3, 720)));
        // Columns 4 and 5 of six fill exactly the third of three columns: both start at about
        // 394.7. So this row holds the drop-down, one wide key and two narrow ones.
        commands.Add(BuildKey(Text("Record"), RecordSound, At(4, 6, 720)));
        commands.Add(BuildKey(Text("Replay"), PlayRecording, At(5, 6, 720)));
        Section("Tools", 798);
        Row(816, (Text("Changers"), ToggleDebugChangers), (Text("Overlay"), ToggleDebugVisibility), (Text("Reminder"), ForceNotification), (Text("Stars"), AskForStars), (Text("Colors"), ShowColours));
        Section("Ads", 894);
        Row(912, (Text("Show interstitial"), ShowInterstitial), (Text("Show rewarded"), ShowRV), (internetText, ToggleInternet));
        Row(966, (noAdsText, ToggleNoAds), (Text("Nothing bought"), ForgetPurchases));
        // Added last although it stands higher up: its open list hangs over the rows below, and
        // keys added later would cover it.
        commands.Add(hapticDropdown.Build("HapticDropdown", At(0, 3, 720), Key, Small));
        return commands;

        void Section(string title, float down)
        {
            var label = new Label(title, Small with { Color = Palette.Plum, Align = TextAlign.Left });
            commands.Add(new Node("Rule", look.At(300, down, Wide, 3)) { new Paper(Rule) });
            // The patch comes after the rule to cover it. It starts at the left edge, and FitText
            // fits its width of 10 to the title.
            commands.Add(new Node("Title", look.At(Left, down, 10, 20).PivotAt(0, .5f)) { new Paper(TitlePaper), label, new FitText(label) { Margin = 14 } });
        }

        void Row(float down, params (Label Text, Action Press)[] keys)
        {
            for (int i = 0; i < keys.Length; i++) commands.Add(BuildKey(keys[i].Text, keys[i].Press, At(i, keys.Length, down)));
        }
    }

    private static Label Text(string text) => new(text, Small);

    /// <summary>
    /// The middle is 130 right of Left and the width 260, so the text starts at Left.
    /// </summary>
    private Node Name(string text, float down) => new("Name", look.At(Left + 130, down, 260, 30)) { new Label(text, Small with { Align = TextAlign.Left }) };

    private static Node BuildKey(Label text, Action press, Rect rect) => new("Key", rect)
    {
        new Paper(Key), new Button(press), new ButtonSound(), new Node("Text", Rect.Fill(8, 0, 8, 4)) { text },
    };

    /// <summary>One of several columns.</summary>
    private Rect At(int column, int columns, float down)
    {
        // Four columns: (536 - 3 * 8) / 4 is 128, and column 2 has its middle at 32 + 64 + 2 * 136
        // = 368. Columns count from 0.
        float width = (Wide - Gap * (columns - 1)) / columns;
        return look.At(Left + width / 2 + column * (width + Gap), down + ButtonHeight / 2, width, ButtonHeight);
    }
}
