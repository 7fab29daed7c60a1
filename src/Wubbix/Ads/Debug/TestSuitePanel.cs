/*
 * Shows a row with a light and a name for each kind of ad listed in Shown. Build lays out the rows
 * once, and Update asks AdManager in every update and swaps the style of the lights, so nothing
 * has to report a change.
 */
using SkiaSharp;

namespace Wubbix.Ads;

/// <summary>Tells the team which ads are loaded.</summary>
public sealed class TestSuitePanel : Component, IUpdated
{
    /// <summary>
    /// Its order is that of the rows and of the lights, which share the index.
    /// </summary>
    private static readonly AdType[] Shown = [AdType.Rewarded, AdType.Interstitial, AdType.Banner];

    private static readonly TextStyle Words = new(14) { Weight = 135, Color = Palette.Paper, Align = TextAlign.Left };
    private static readonly PaperStyle Ground = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(Palette.Plum, Palette.DeepPlum)));
    private static readonly PaperStyle Loaded = Light(Palette.Leaf), Missing = Light(Palette.Tomato);

    /// <summary>
    /// All start as missing until the first update has asked.
    /// </summary>
    private readonly Paper[] lights = [.. Shown.Select(static _ => new Paper(Missing))];

    public static Node Build(Action close)
    {
        var panel = new TestSuitePanel();
        var node = new Node("TestSuitePanel", Rect.Top(284, 138).Shift(0, -18))
        {
            panel, new Paper(Ground), new TouchArea(),
            Cinema.BuildTape("Test ads", Rect.Top(160, 44).Shift(0, 12)),
            new Node("CloseButton", Rect.At(new(1, 1), 52, 52).Shift(8, 8)) { new Paper(PaperStyle.Close), new Button(close), new ButtonSound("PopupClose") },
        };
        for (int i = 0; i < Shown.Length; i++)
        {
            // Rows 28 apart: 14, -14 and -42. A fourth would need a higher panel.
            float y = 14 - 28 * i;
            node.Add(new Node("Light", Rect.Centre(18, 18).Shift(-62, y)) { panel.lights[i] });
            node.Add(new Node("Kind", Rect.Centre(130, 24).Shift(24, y)) { new Label($"{Shown[i]}", Words) });
        }
        return node;
    }

    public void Update()
    {
        // AdManager also says no while an ad plays or before Init, so the lights turn red then
        // too.
        for (int i = 0; i < Shown.Length; i++) lights[i].Style = AdManager.IsStandardAdLoaded(Shown[i]) ? Loaded : Missing;
    }

    /// <summary>
    /// A corner radius of half the width makes a circle, as long as the node is square.
    /// </summary>
    private static PaperStyle Light(SKColor colour) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), colour));
}
