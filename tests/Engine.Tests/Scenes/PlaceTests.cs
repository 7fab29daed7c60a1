/*
 * Checks where nodes end up: inside a parent's rectangle, in the world after a change of parent,
 * and on the screen. The last test draws a real picture through Draw and compares its pixels with
 * what camera and canvas calculate. Pixels count y from the top and screen points from the bottom,
 * so board y 200 is pixel row 200 but screen y 1100.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public class PlaceTests : StageFixture
{
    private sealed class Nothing : Component;

    private sealed class Dot(SKColor colour) : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            using var paint = new SKPaint { Color = colour };
            // Draws around the node's origin, which fits a rectangle whose pivot is its middle, as
            // with the dots below.
            var size = Node.Rect!.Size;
            painter.Canvas.DrawRect(-size.X / 2, -size.Y / 2, size.X, size.Y, paint);
        }
    }

    [Fact]
    public void Anchors_tie_a_rectangle_to_its_parent()
    {
        var inner = new Node("Inner", Rect.Top(50));
        var outer = new Node("Outer", Rect.Centre(200, 100)) { inner };
        Scene.Add(outer);
        Assert.Equal(new Vector2(200, 50), inner.Rect!.Size);
        // Hangs from the parent's top edge, 50 above the middle; with a height of 200 that edge
        // moves to 100.
        Assert.Equal(new Vector3(0, 50, 0), inner.Position);
        outer.Rect!.SizeDelta = new(300, 200);
        Assert.Equal(new Vector3(0, 100, 0), inner.Position);
        inner.Position = new(10, 20, 0);
        Assert.Equal(new Vector3(10, 20, 0), inner.Position);
        // Counted from the anchor: 20 in the parent is 80 below the top edge at 100.
        Assert.Equal(new Vector2(10, -80), inner.Rect.Position);
    }

    [Fact]
    public void A_node_keeps_its_place_in_the_world_when_it_changes_hands()
    {
        var child = new Node("Child", 1, 2) { new Nothing() };
        Scene.Add(new Node("From", 5, 5) { child });
        var to = new Node("To", -3, 1);
        (to.Scale, to.Angle) = (2, 90);
        Scene.Add(to);
        child.MoveTo(to);
        // 5 + 1 and 5 + 2, as before the move, although the new parent is turned and twice as
        // large.
        Assert.Equal(6, child.Position.X, 4);
        Assert.Equal(7, child.Position.Y, 4);
        Assert.Same(to, child.Parent);
    }

    [Fact]
    public void A_board_place_is_drawn_where_the_board_shows_it()
    {
        var camera = new Camera { IsMain = true, Background = SKColors.White };
        Scene.Add(new Node("Camera", 0, 0, -10) { camera });
        var canvas = Canvas.Build("Canvas");
        canvas.Add(new Node("Dot", Rect.OnBoard(100, 200, 20, 20)) { new Dot(SKColors.Red) });
        canvas.Add(new Node("Over", Rect.OnBoard(100, 200, 10, 10)) { new Dot(SKColors.Blue) });
        Scene.Add(canvas);
        Step();
        using var picture = Draw(600, 1300);
        Assert.Equal(SKColors.Blue, picture.GetPixel(100, 200));
        // Eight from the middle both ways: outside the blue dot, which reaches 5, and inside the
        // red one, which reaches 10.
        Assert.Equal(SKColors.Red, picture.GetPixel(92, 192));
        Assert.Equal(SKColors.White, picture.GetPixel(100, 1100));
        var dot = canvas.Find("Dot")!;
        Assert.Equal(100, camera.ToScreen(dot.Position).X, 2);
        Assert.Equal(1100, camera.ToScreen(dot.Position).Y, 2);
        Assert.Equal(dot.Position.X, camera.ToPlane(new(100, 1100)).X, 4);
        Assert.Equal(dot.Rect!.InWorld(.5f, .5f), dot.Position);
        var corner = canvas.Get<Canvas>()!.ToScreen(dot.Rect.InWorld(1, 0));
        // InWorld takes shares from the lower left, so 1, 0 is the lower right corner: 10 to the
        // right and 10 down.
        Assert.Equal((110, 1090), (MathF.Round(corner.X), MathF.Round(corner.Y)));
        Assert.True(Vector3.Distance(dot.Position, canvas.Get<Canvas>()!.FromScreen(new(100, 1100))) < .001f);
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose of it; the canvas ends here.
    /// </summary>
    private SKBitmap Draw(int width, int height)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        Stage.Renderer.Draw(canvas);
        return bitmap;
    }
}
