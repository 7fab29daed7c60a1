/*
 * Draws three plain rounded rectangles where a screen has its top bar, pet and tabs.
 */
using Engine;
using SkiaSharp;

namespace Screens;

/// <summary>The empty board with its margins, as a start for new screens.</summary>
[Exhibits]
static class Boards
{
    private sealed class Plain(uint colour) : Component, IDrawn
    {
        private readonly SKPaint paint = new() { Color = new SKColor(colour), IsAntialias = true };

        public void Draw(Painter painter)
        {
            var (min, max) = (Node.Rect!.Min, Node.Rect.Max);
            // The canvas counts y downwards and the node upwards, so the top is -max.Y: from -50
            // to 150 gives top -150, height 200.
            painter.Canvas.DrawRoundRect(min.X, -max.Y, max.X - min.X, max.Y - min.Y, 24, 24, paint);
        }
    }

    public static void Empty(Stand stand)
    {
        stand.Canvas.Add(new Node("TopBar", Rect.OnBoard(300, 66, 568, 100)) { new Plain(0xFFFFF4E4) });
        // The leading 33 is the alpha, 51 of 255, so this area is one fifth opaque.
        stand.Canvas.Add(new Node("Pet", Rect.OnBoard(300, 775, 380, 750)) { new Plain(0x33FFFFFF) });
        stand.Canvas.Add(new Node("Tabs", Rect.OnBoard(300, 1231, 568, 98)) { new Plain(0xFFFFF4E4) });
    }
}
