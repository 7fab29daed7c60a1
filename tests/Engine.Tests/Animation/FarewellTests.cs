/*
 * Checks that something leaving the screen is still drawn in its old place after its panel is
 * switched off, even with another canvas above. It compares a column of pixels from before and
 * after `Farewell.Leave`.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class FarewellTests : StageFixture
{
    [Fact]
    public void What_leaves_starts_where_it_stood_also_below_another_canvas()
    {
        var sheet = new Node("Sheet", Rect.Fill(100, 100, 100, 100).Shift(0, 80)) { new Colour(SKColors.Red) };
        var panel = new Node("Panel", Rect.Fill()) { sheet };
        var canvas = Canvas.BuildApart("Popup", depth: 1);
        canvas.Add(panel);
        Scene.Add(canvas.Parent!);
        Scene.Add(Canvas.BuildApart("Above", depth: 2, hidesOthers: false).Parent!);
        Step();
        var before = Look();
        // Without red in the first picture, two empty screens would pass as equal.
        Assert.Contains(SKColors.Red, before);

        // The clip has no movement in it, so a shift could come only from the handover itself.
        Farewell.Leave(sheet, panel, new Clip().Lasting(1));
        panel.Active = false;
        Step();
        Assert.Equal(before, Look());
    }

    /// <summary>From the top to the bottom of the screen's middle.</summary>
    private SKColor[] Look()
    {
        using var picture = new SKBitmap(Stage.Screen.Width, Stage.Screen.Height);
        using var canvas = new SKCanvas(picture);
        Stage.Renderer.Draw(canvas);
        return [.. Enumerable.Range(0, picture.Height).Select(y => picture.GetPixel(picture.Width / 2, y))];
    }
}
