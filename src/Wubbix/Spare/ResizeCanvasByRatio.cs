namespace Wubbix.Ui;

/// <summary>Shows the whole canvas beside it larger or smaller on screens of other shapes, as a named curve says.</summary>
public sealed class ResizeCanvasByRatio : ResizerBase
{
    private const float SmallestScale = 0.00001f;

    public string CurveName { get; init; } = "CanvasScaleCurve";

    public override void Fix()
    {
        float scale = Curves.Interpolate(GameUtils.ScreenRatio, CurveName, 1);
        if (Get<Canvas>() is not { } canvas) return;
        canvas.Zoom = scale == 0 ? SmallestScale : scale;
        canvas.Fit();
    }
}
