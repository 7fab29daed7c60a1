/*
 * Draws a scrolling bar chart of the microphone's loudness with four lines of figures.
 * AudioDetection calls Clear when the microphone has opened and, while the panel is visible, Add
 * for every event but None. Add shifts the bars by one and stores raw loudness; Draw turns that
 * into heights by dividing by maxAmplitude and applying the chosen scale. A change of scale or
 * maximum therefore alters old bars too.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>How loud it has just been, for whoever tunes when a recording begins and ends. Only on the developers' devices.</summary>
internal sealed class DebugAudioPanel : Component, IDrawn
{
    private const int DEBUG_MAX_METERS = 120, Scales = 4;

    /// <summary>On the drawing board.</summary>
    private const float Width = 420, Height = 100;

    private static readonly SKColor
        DEBUG_COLOR_ANALYZING = new(0xFF008000), DEBUG_COLOR_RECORDING = new(0xFF000080), DEBUG_COLOR_CHANGE = new(0xFFCC0000), DEBUG_COLOR_LOW = new(0xFF3399CC);

    private static readonly TextStyle Text = new(13) { Weight = 130, Color = Palette.Paper, Align = TextAlign.Left };

    private static readonly PaperStyle Ground = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 16), Palette.Plum);
        sheet.Fill(Sheet.Round(Width, Height, 8, 0, -26), Palette.Cream);
    });

    /// <summary>From the oldest to the newest.</summary>
    private readonly (float Loudness, SKColor Color)[] meters = new (float, SKColor)[DEBUG_MAX_METERS];

    private readonly Label average = new(Text), max = new(Text), start = new(Text), end = new(Text), textScale = new("1", Text with { Align = TextAlign.Centre });
    private float maxAmplitude;
    private int scale = 1;

    public Node Build()
    {
        return new Node("DebugAudioPanel", Rect.Top(Width + 24, Height + 76).Shift(0, -110))
        {
            new Paper(Ground), new Node("Meters", Rect.Top(Width, Height).Shift(0, -12)) { this },
            Line(average, 0, 0), Line(max, 0, 1), Line(start, 1, 0), Line(end, 1, 1),
            new Node("TextScale", Rect.At(new(1, 0), 60, 44).PivotAt(1, 0).Shift(-12, 10)) { new Paper(PaperStyle.Round(Palette.DeepPlum, Palette.Ink)), new Button(OnDebugScale), textScale },
        }.Hidden();

        // Column 1 starts at 18 + 164 = 182, and row 1 lies at 32 - 22 = 10.
        static Node Line(Label label, int column, int row) => new("Line", Rect.At(default, 160, 20).PivotAt(0, 0).Shift(18 + 164 * column, 32 - 22 * row)) { label };
    }

    /// <summary>The microphone has been switched on.</summary>
    public void Clear()
    {
        Array.Clear(meters);
        // A floor for the divisor in Draw, so that a quiet room doesn't fill the chart: .015 then
        // reaches half the height.
        maxAmplitude = .03f;
        (start.Text, end.Text) = ("Start: ----", "End: ----");
    }

    /// <param name="heard">What the last moment has changed.</param>
    public void Add(VoiceRecording recording, VoiceRecording.Event heard)
    {
        // Grows but never falls until Clear. The tenth on top keeps the loudest bar below the
        // edge: a Max of .2 gives .22.
        maxAmplitude = Math.Max(maxAmplitude, 1.1f * recording.Max);
        Array.Copy(meters, 1, meters, 0, DEBUG_MAX_METERS - 1);
        // The end is marked by a bar of full height.
        meters[^1] = (heard == VoiceRecording.Event.Ended ? maxAmplitude : recording.Loudness, ColorOf(recording, heard));
        (average.Text, max.Text) = ($"Avg: {recording.Average:F4}", $"Max: {recording.Max:F4}");
        if (heard == VoiceRecording.Event.Began) start.Text = $"Start: {recording.Loudness:F4}";
        if (heard == VoiceRecording.Event.Ended) end.Text = $"End: {recording.Loudness:F4}";
    }

    public void Draw(Painter painter)
    {
        const float Step = Width / DEBUG_MAX_METERS;
        for (int i = 0; i < DEBUG_MAX_METERS; i++)
        {
            float height = Height * Stretch(meters[i].Loudness / maxAmplitude);
            painter.Canvas.DrawRect(painter.Area.Left + (i + .1f) * Step, painter.Area.Bottom - height, .8f * Step, height, painter.Fill(meters[i].Color));
        }
    }

    /// <summary>The higher the scale, the more is seen of quiet sounds.</summary>
    private void OnDebugScale()
    {
        // Goes 1, 2, 3, 4 and back to 1.
        scale = scale % Scales + 1;
        textScale.Text = scale.ToString();
    }

    /// <summary>
    /// Keeps 0 at 0 and 1 at 1 but lifts what lies between: at scale 2 a share of .1 becomes .28,
    /// at scale 4 about .67. Scale 1 returns early, as a logarithm to base 1 has no value.
    /// </summary>
    private float Stretch(float share)
    {
        if (scale == 1) return share;
        float b = MathF.Pow(10, scale - 1);
        return MathF.Log((b - 1) * share + 1, b);
    }

    private static SKColor ColorOf(VoiceRecording recording, VoiceRecording.Event heard) =>
        heard != VoiceRecording.Event.Heard ? DEBUG_COLOR_CHANGE : !recording.IsRecording ? DEBUG_COLOR_ANALYZING : recording.IsLoud ? DEBUG_COLOR_RECORDING : DEBUG_COLOR_LOW;
}
