using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Look;

/// <summary>A hollow in the jelly in which something heavy stands: whatever hangs in it is cut off along the front rim.</summary>
public sealed class Hollow : Component, IDrawScope
{
    private const float Everywhere = 3000;

    /// <summary>On smaller ones the light would be as large as the hollow.</summary>
    private const float NarrowestWithLight = 100;

    private readonly SKPath seen;

    private Hollow(float width, float height) => seen = SKPath.ParseSvgPathData(
        Invariant($"M{-Everywhere} {-Everywhere}H{Everywhere}V0H{width / 2}A{width / 2} {height / 2} 0 0 1 {-width / 2} 0H{-Everywhere}Z"));

    /// <param name="rect">Its middle is that of the hollow, its size how wide it is open.</param>
    public static Node Build(Rect rect, params Node[] standing)
    {
        var (width, height) = (rect.SizeDelta.X, rect.SizeDelta.Y);
        var inside = new Node("Standing", Rect.Fill()) { new Hollow(width, height) };
        foreach (var thing in standing) inside.Add(thing);
        var hollow = new Node("Hollow", rect) { new Node("Hole", Rect.Fill()) { new JellyPaper(new Hole()) }, inside };
        if (width >= NarrowestWithLight) hollow.Add(new Node("Rim", Rect.Fill()) { new Paper(Rim) });
        return hollow;
    }

    void IDrawScope.Begin(Painter painter) => painter.Clip(seen);
    void IDrawScope.End(Painter painter) => painter.Unclip();

    protected override void OnDestroy() => seen.Dispose();

    /// <summary>Light on the wet front rim.</summary>
    private static readonly PaperStyle Rim = new(static sheet =>
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, down = 4;
        sheet.Line(Invariant($"M{-x * .86f} {y * .51f + down}A{x} {y} 0 0 0 {x * .55f} {y * .835f + down}M{x * .72f} {y * .694f + down}l{x * .06f} {-y * .07f}"), SKColors.White, 8);
    });

    private sealed record Hole : JellyShape
    {
        public override void Draw(Sheet sheet, JellyTones tones)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = tones.Deep };
            sheet.Canvas.DrawOval(0, 0, sheet.Width / 2, sheet.Height / 2, paint);
        }
    }
}
