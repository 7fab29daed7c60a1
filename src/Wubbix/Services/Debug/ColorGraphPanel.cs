/*
 * Builds the popup around a ColorGraph: the balls, a line that tells of the tapped one, a field
 * for a colour code and the choice of space. The panel ties them together: Tune hands a typed
 * colour to the graph, the graph's Chosen writes into the told label. Update passes on the chosen
 * space each time, because ChoiceField doesn't report changes.
 */
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>The colours that a slime can have. Whoever thinks of another one writes it here and sees what it is close to.</summary>
public sealed class ColorGraphPanel : Panel, IUpdated
{
    private static readonly PaperStyle Ground = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 24), Palette.DeepPlum));

    private readonly ChoiceField<ColorGraph.Type> space = new(ColorGraph.Type.HSL);
    private readonly Label told = new("Tap a ball", DebugMenuScreen.Small), written = new(DebugMenuScreen.Small);
    private readonly ColorGraph graph;

    private ColorGraphPanel() => graph = new(GetColours()) { Chosen = text => told.Text = text, NewColor = Palette.Tomato };

    public static Node Build()
    {
        var panel = new ColorGraphPanel();
        var look = new PopupLook("Colors", Top: 170, Height: 820) { Width = 576, HasPet = false };
        // Seven characters hold "#" and six digits; a code with alpha needs eight digits and
        // doesn't fit.
        var input = new InputField(panel.written) { Limit = 7, Text = "#FF6B57", Changed = panel.Tune };
        return PopupFrame.Build("ColorGraphPanel", look, panel,
            new("Ground", look.At(300, 378, 536, 620)) { new Paper(Ground), new TouchArea(), panel.graph },
            new("Told", look.At(300, 712, 536, 30)) { panel.told },
            new("NewColor", look.At(366, 762, 212, 46)) { new Paper(DebugMenuScreen.Key), input, new Node("Text", Rect.Fill(14, 0, 14, 4)) { panel.written } },
            panel.space.Build("Space", look.At(142, 762, 220, 46), DebugMenuScreen.Key, DebugMenuScreen.Small),
            PaperButton.Close(look.At(556, 6, 62, 62), panel.Hide));
    }

    public void Update() => graph.ShownType = space.Value;

    private void Tune(string text)
    {
        // A text that is no colour leaves the last one in place. Half-typed codes can count:
        // "#FF6" is read as FFFF66.
        if (SKColor.TryParse(text, out var colour)) graph.NewColor = colour;
    }

    /// <summary>The catalogue is only read once they are shown.</summary>
    private static IEnumerable<KeyValuePair<string, SKColorF>> GetColours()
    {
        // An entry that stands for no colour would only add a misleading ball.
        foreach (var colour in CreateData.Instance.ProtoColors)
            if (!colour.IsNone) yield return new(colour.Name, colour.ButtonColor);
    }
}
