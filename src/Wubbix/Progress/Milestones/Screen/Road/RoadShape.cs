using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The way that a road takes over its sheet, and what it is made of. Places count from the middle of the sheet's upper edge.</summary>
public sealed class RoadShape
{
    /// <summary>Room for the road with its edges and its shadow.</summary>
    public const float Thickness = 110;

    private const float BedWidth = 58, EdgeWidth = 7, JellyWidth = 62, DotDistance = 36;

    // The road ends with a round cap, which needs some room.
    private const float EndMargin = BedWidth / 2 + EdgeWidth + 6;

    private static readonly Vector2 Below = new(0, -1);

    private static readonly MilestonePathKnot[] Knots =
    [
        new(new(140, -885, 0), default, new(0, 124, 0)),
        new(new(-192, -691, 0), new(0, -138, 0), new(0, 146, 0)),
        new(new(192, -505, 0), new(0, -146, 0), new(0, 146, 0)),
        new(new(-192, -319, 0), new(0, -146, 0), new(0, 132, 0)),
        new(new(170, -12, 0), new(0, -220, 0)),
    ];

    private RoadShape(float side)
    {
        Spline = new(Knots.Select(knot => knot.OnSide(side)));
        Bed = new(sheet => PaintBed(new(sheet.Canvas, Spline)));
    }

    /// <summary>Begins on the right, below the milestone's icon of a mirrored sheet.</summary>
    public static RoadShape Left { get; } = new(1);

    public static RoadShape Right { get; } = new(-1);

    public Spline Spline { get; }

    /// <summary>The share of the spline at which the road ends; what is left is its round cap.</summary>
    public float Tip => 1 - EndMargin / Spline.Length;

    public PaperStyle Bed { get; }

    /// <summary>What fills the road.</summary>
    public PaperStyle Jelly(JellyTones tones) => new(sheet => PaintJelly(new(sheet.Canvas, Spline), tones));

    private static void PaintBed(RoadStrip road)
    {
        float end = road.Length - EndMargin;
        road.Line(0, end, BedWidth + 2 * EdgeWidth, Palette.Ink.WithAlpha(76), at => road.Across(at, Below * 6), blur: 3.2f);
        road.Line(0, end, BedWidth + 2 * EdgeWidth, Palette.Paper);
        road.Line(0, end, BedWidth, Palette.DeepSand);
        road.Line(0, end, BedWidth - 7, Palette.Sand, at => road.Across(at, new(1, -3)));
        for (float at = DotDistance / 2; at < end; at += DotDistance) road.Dot(at, 0, 5.5f, Palette.Cream);
    }

    private static void PaintJelly(RoadStrip road, JellyTones tones)
    {
        float end = road.Length - EndMargin;
        road.Line(0, end, JellyWidth, Palette.Ink.WithAlpha(51), at => road.Across(at, Below * 5), blur: 3.2f);
        road.Line(0, end, JellyWidth, tones.Low);
        road.Line(0, end, JellyWidth - 9, tones.Mid, at => road.Across(at, new(-1, 3)), blur: 1.3f);
        road.Line(0, end, JellyWidth * .3f, tones.Top, at => 9 * road.LightAt(at), blur: 4);
        var random = new Random(4);
        PaintBubbles(road, end, tones.Hi, random);
        PaintSprinkles(road, end, random);
        PaintGlints(road, end, random);
    }

    private static void PaintBubbles(RoadStrip road, float end, SKColor color, Random random)
    {
        for (float at = 30; at < end; at += 30 + 60 * random.NextSingle())
        {
            float aside = road.Across(at, Below * 14 * random.NextSingle()), radius = 2.6f + 2.4f * random.NextSingle();
            road.Dot(at, aside, radius, color.WithAlpha(100));
            road.Dot(at, aside, radius, color.WithAlpha(204), ring: 1.2f);
        }
    }

    private static void PaintSprinkles(RoadStrip road, float end, Random random)
    {
        SKColor[] colours = [Palette.Rose, Palette.Marigold, Palette.Tomato];
        for (float at = 60; at < end; at += 60 + 70 * random.NextSingle())
            road.Sprinkle(at, road.Across(at, Below * (14 * random.NextSingle() - 4)), MathF.PI * random.NextSingle(), colours[random.Next(3)]);
    }

    /// <summary>Only where the road runs level does it catch the light.</summary>
    private static void PaintGlints(RoadStrip road, float end, Random random)
    {
        const float LeastLight = .42f;
        for (float at = 34; at < end - 40;)
        {
            float to = Math.Min(at + 34 + 50 * random.NextSingle(), end - 24), light = road.LightAt((at + to) / 2);
            if (Math.Abs(light) > LeastLight)
            {
                float width = 5.5f + 2 * Math.Abs(light);
                road.Line(at, to, width, SKColors.White, Aside, blur: .7f);
                if (to + 16 < end) road.Line(to + 11, to + 13, 5, SKColors.White, Aside, blur: .7f);
            }
            at = to + 50 + 60 * random.NextSingle();
        }

        float Aside(float at) => 15 * Math.Sign(road.LightAt(at));
    }
}
