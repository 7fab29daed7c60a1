/*
 * Drops 26 balls between two fixed walls onto a fixed floor. Falling builds the scene once and the
 * bodies do the rest; Plain draws each node from the shape that sits beside it.
 */
using SkiaSharp;

namespace Screens;

/// <summary>Balls under their own weight.</summary>
[Exhibits]
static class Jars
{
    private sealed class Plain(SKColor colour) : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            var (min, max) = Get<Shape>()!.Bounds;
            if (Get<CircleShape>() is { } circle) painter.Canvas.DrawCircle(0, 0, circle.Radius!.Value, painter.Fill(colour));
            else painter.Canvas.DrawRect(-(max.X - min.X) / 2, -(max.Y - min.Y) / 2, max.X - min.X, max.Y - min.Y, painter.Fill(colour));
            // The dot lies off centre, so that a ball's turning can be seen. It reaches .25 from
            // the middle and stays inside the smallest ball, of radius .3.
            painter.Canvas.DrawCircle(0, -.18f, .07f, painter.Fill(Palette.Paper));
        }
    }

    public static void Falling(Stand stand)
    {
        SKColor[] colours = [Palette.Tomato, Palette.Marigold, Palette.Rose, Palette.Plum];
        stand.Scene.Add(Wall(0, -4.2f, 4.6f, .4f));
        stand.Scene.Add(Wall(-2.1f, -1, .4f, 6.8f));
        stand.Scene.Add(Wall(2.1f, -1, .4f, 6.8f));
        for (int i = 0; i < 26; i++)
        {
            float radius = .3f + i % 4 * .08f;
            // Four balls to a row: ball 5 starts at x -.45 and y .9. The growing .01 keeps the
            // balls of a column from standing exactly above each other.
            stand.Scene.Add(new Node("Ball", i % 4 - 1.5f + i * .01f, i / 4 * .9f) { new CircleShape(radius), new Body(), new Plain(colours[i % 4]) });
        }
    }

    private static Node Wall(float x, float y, float width, float height) =>
        new("Wall", x, y) { new BoxShape(width, height), new Body(BodyKind.Fixed), new Plain(Palette.Cream) };
}
