using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The sky: sheets of paper with wavy edges, from a window's left edge to its right one. A second one covers the tower between two tries.</summary>
public sealed class PetjumpBackground : Component, IPrinted
{
    // From the middle of the drawing board, y down: as far as the widest and the highest window.
    private const float Left = -1440, Right = 1440, Top = -1300, Bottom = 1300;

    private const float Wave = 160, WaveHeight = 17;

    /// <summary>Neighbours lie on each other by so much, or the ground would shine through.</summary>
    private const float Overlap = 1;

    private static readonly float[] Edges = [-258, -180, 150, 230];

    private readonly SKPath[] sheets = BuildSheets();
    private readonly SKColor[] colours = new SKColor[5];
    private readonly Group group = new();
    private Routine? fading;

    private PetjumpBackground() { }

    public static PetjumpBackground Build(string name)
    {
        var sky = new PetjumpBackground();
        _ = new Node(name, Rect.Centre(0, 0)) { sky.group, sky };
        return sky;
    }

    public PetjumpColorTheme Theme { get; private set; } = new();

    public void SetTheme(PetjumpColorTheme theme)
    {
        Theme = theme;
        (colours[0], colours[2], colours[4]) = (theme.Top, theme.Mid, theme.Bottom);
        (colours[1], colours[3]) = (Middle(theme.Top, theme.Mid), Middle(theme.Mid, theme.Bottom));
    }

    private static SKColor Middle(SKColor one, SKColor other) => (SKColor)Easings.Blend(one, other, .5f);

    /// <param name="delay">In seconds, as all here.</param>
    public void ShowWithFade(float delay, float fadeIn)
    {
        if (Node.Active) return;
        Node.Active = true;
        group.Opacity = 0;
        fading = Run(FadeIn(delay, fadeIn));
    }

    /// <summary>Waits until there is something to see behind it.</summary>
    public void HideWithFade(float fadeOut)
    {
        if (!Node.Active) return;
        fading?.Stop();
        fading = Run(FadeOut(fadeOut));
    }

    /// <summary>There at once.</summary>
    public void Cover() => (Node.Active, group.Opacity) = (true, 1);

    /// <summary>Gone at once, whatever it was about to do.</summary>
    public void Hide() => Node.Active = false;

    public void Draw(Painter painter)
    {
        for (int i = 0; i < sheets.Length; i++) painter.Draw(sheets[i], colours[i]);
    }

    protected override void OnDestroy()
    {
        foreach (var sheet in sheets) sheet.Dispose();
    }

    private IEnumerator<Wait> FadeIn(float delay, float seconds)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (float t = 0; t < seconds; t += Clock.Delta)
        {
            group.Opacity = t / seconds;
            yield return Wait.Frame;
        }
        group.Opacity = 1;
    }

    private IEnumerator<Wait> FadeOut(float seconds)
    {
        while (PetjumpGame.Instance is not { Now: PetjumpGame.State.PLAY }) yield return Wait.Frame;
        float from = group.Opacity;
        for (float t = 0; t < seconds; t += Clock.Delta)
        {
            group.Opacity = from * (1 - t / seconds);
            yield return Wait.Frame;
        }
        Hide();
    }

    private static SKPath[] BuildSheets()
    {
        var sheets = new SKPath[Edges.Length + 1];
        for (int i = 0; i < sheets.Length; i++)
        {
            using var sheet = new SKPathBuilder();
            sheet.MoveTo(Left, i == 0 ? Top : Edges[i - 1]);
            if (i > 0) AddWaves(sheet, Edges[i - 1], i - 1, toRight: true);
            else sheet.LineTo(Right, Top);
            sheet.LineTo(Right, i == Edges.Length ? Bottom : Edges[i] + Overlap);
            if (i < Edges.Length) AddWaves(sheet, Edges[i] + Overlap, i, toRight: false);
            else sheet.LineTo(Left, Bottom);
            sheet.Close();
            sheets[i] = sheet.Detach();
        }
        return sheets;
    }

    /// <param name="shift">Every other edge begins with a trough.</param>
    private static void AddWaves(SKPathBuilder sheet, float y, int shift, bool toRight)
    {
        const int Count = (int)((Right - Left) / Wave);
        for (int i = 0; i < Count; i++)
        {
            int at = toRight ? i : Count - 1 - i;
            float from = Left + at * Wave, bend = (at + shift) % 2 == 0 ? 2 * WaveHeight : -2 * WaveHeight;
            sheet.QuadTo(from + Wave / 2, y + bend, toRight ? from + Wave : from, y);
        }
    }
}
