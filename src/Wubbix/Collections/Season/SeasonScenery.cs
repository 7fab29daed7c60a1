/*
 * Builds two separate node trees from a SeasonLook: Build stacks the background from the ground
 * colour up to the falling particles, and BuildThings makes one swaying picture for each sticker.
 * Both only assemble nodes and return them, so the caller decides where they go. The ruled lines,
 * the moon and the drift are left out when the look holds null for them.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>The ground of the season's card game, flat and quiet, and the loose stickers on it.</summary>
internal static class SeasonScenery
{
    private const float Middle = 520, Edge = 7;
    private const string Bank = "M-1200 -20C-900 -70 -600 -40 -310 -10C-240 -50 -170 -30 -110 -10H120C170 -38 240 -58 310 -20C600 -60 900 -30 1200 -10V300H-1200Z";

    public static Node Build(SeasonLook look)
    {
        var scenery = new Node("Scenery", Rect.Fill()) { new Colour(look.Ground) };
        if (look.Lines is { } lines) scenery.Add(new Node("Lines", Rect.Fill()) { new RuledPaper(lines) });
        scenery.Add(new Node("Rays", Rect.OnBoard(300, Middle, 0, 0)) { new Beams(look.Rays) });
        if (look.Moon is { } moon) scenery.Add(new Node("Moon", Rect.OnBoard(300, Middle, 640, 640)) { new Paper(Disc(moon)) });
        if (look.Drift is { } drift) scenery.Add(new Node("Drift", Rect.OnBoard(300, 910, 2400, 600)) { new Paper(new(sheet => sheet.Fill(Bank, drift))) });
        scenery.Add(new Node("Falling", Rect.Centre(0, 0)) { new Particles(look.Falls) { StartsWhenShown = true } });
        return scenery;
    }

    /// <summary>They sway a little, each in its own time.</summary>
    public static Node BuildThings(SeasonLook look)
    {
        var things = new Node("Things", Rect.Fill());
        for (int i = 0; i < look.Things.Length; i++)
        {
            var thing = look.Things[i];
            float swing = 1.5f + .3f * i;
            // Begins and ends at -4 degrees, so the loop has no jump. The third thing (i = 2) has
            // a swing of 2.1, reaches 4 degrees at 2.1 s and is back at 4.2 s.
            var sways = new Choreography().Start("Sways", new Clip().Turn(0, -4).Turn(swing, 4).Turn(2 * swing, -4).Loop());
            var place = new Node("Thing", Rect.OnBoard(thing.X, thing.Y, thing.Size, thing.Size))
            {
                new Node("Picture", Rect.Fill()) { new Animator(sways), new Image(thing.Picture) { Style = PictureStyle.WithEdge(Edge, thing.Size) } },
            };
            // Set on the outer node, because the clip turns the inner Picture: the sway goes
            // around this angle instead of replacing it.
            place.Angle = thing.Turn;
            things.Add(place);
        }
        return things;
    }

    private static PaperStyle Disc(SKColor color) => new(sheet =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color.WithAlpha(110) };
        sheet.Canvas.DrawCircle(0, 0, sheet.Width / 2, paint);
        // Both discs are half clear, so the middle, where they overlap, looks denser than the rim.
        // At a width of 640 the radii are 320 and about 262.
        sheet.Canvas.DrawCircle(0, 0, sheet.Width * .41f, paint);
    });

    private sealed class RuledPaper(SKColor color) : Component, IDrawn
    {
        private const float Apart = 62, Width = 5;

        public void Draw(Painter painter)
        {
            var area = painter.Area;
            // Starts one step down and stops short of the bottom edge: an area 186 high gets lines
            // at 62 and 124 only.
            for (float y = area.Top + Apart; y < area.Bottom; y += Apart) painter.Canvas.DrawLine(area.Left, y, area.Right, y, painter.Line(color, Width));
        }
    }
}
