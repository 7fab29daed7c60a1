using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Shows the picture on its node in another colour while it is locked.</summary>
/// <param name="lockedColor">The picture's own opacity stays.</param>
public sealed class UILockColorController(SKColor lockedColor) : Component
{
    private SKColor? unlockedColor;

    private Image Graphics => field ??= Get<Image>()!;

    public void SetLocked(bool locked)
    {
        var own = unlockedColor ??= Graphics.Tint;
        Graphics.Tint = locked ? lockedColor.WithAlpha(own.Alpha) : own;
    }
}
