using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Pet;

public sealed partial class PetFace
{
    private readonly FaceRig rig;

    // The slime may be lent to others meanwhile.
    private SKColor? bodyColor;

    /// <param name="effect">The player has just chosen it, and the pet looks at itself.</param>
    public void SetIrisColor(SKColor color, bool effect)
    {
        leftEye.SetIrisColor(color);
        rightEye.SetIrisColor(color);
        Dye();
        if (effect && !IsSick) animator.Fire("IrisChange");
    }

    public void SetEyelidColor(SKColor color)
    {
        leftEye.SetEyelidColor(color);
        rightEye.SetEyelidColor(color);
        Dye();
    }

    public void SetEyelidFromSlimeColor(SKColor color)
    {
        leftEye.SetEyelidFromSlimeColor(color);
        rightEye.SetEyelidFromSlimeColor(color);
        bodyColor = (SKColor?)Slimer.Instance?.AverageColor;
        Dye();
    }

    /// <summary>Whoever shows the pet or a part of it takes the same colours.</summary>
    private void Dye()
    {
        var tones = FaceTones.Of(rig, leftEye.IrisColor, leftEye.EyelidColor, bodyColor ?? leftEye.EyelidColor);
        Stage.One<PetDyes>().Tones = tones;
        view.Dye(tones);
    }
}
