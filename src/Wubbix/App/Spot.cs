/*
 * Draws a green circle that follows the first active finger and stays at its last place when there
 * is none.
 */
using Engine;
using SkiaSharp;

namespace Wubbix.App;

/// <summary>Comes to wherever a finger is.</summary>
public sealed class Spot : Component, IUpdated, IDrawn
{
    private const float Radius = .8f;

    private readonly SKPaint paint = new() { Color = SKColors.MediumSeaGreen, IsAntialias = true };

    public void Update()
    {
        if (Stage.Fingers.Active is [var finger, ..])
            Node.Position = Camera.Main!.ToPlane(finger.Position);
    }

    public void Draw(Painter painter) => painter.Canvas.DrawCircle(0, 0, Radius, paint);

    /// <summary>
    /// The paint holds native memory, which is released together with the component.
    /// </summary>
    protected override void OnDestroy() => paint.Dispose();
}
