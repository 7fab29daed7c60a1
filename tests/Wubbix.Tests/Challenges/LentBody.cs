/*
 * Joins the slime's looks, physics, sound, place and camera size into one string, so that a test
 * can take it before and after a game and a failure shows which value differs.
 */
using Wubbix.Slime;

namespace Wubbix.Tests.Challenges;

/// <summary>What the pet lends, and wants back as it was.</summary>
internal static class LentBody
{
    private static Slimer Slimer => Slimer.Instance!;

    public static string Describe() => string.Join(' ',
        Slimer.SlimeName, (SkiaSharp.SKColor)Slimer.TextureOverrideColor, Slimer.Materials.Length, string.Join(',', Slimer.DecoData.Select(deco => deco.DecoName)),
        Slimer.PhysicsSpeed, Slimer.RelativeMovementConstraint, Slimer.FingerPressStrength, Slimer.RefractionLevel, Slimer.BubbleFrequency,
        Slimer.Material!.NormalScale, Slimer.AudioSlimeMove.Pitch, Slimer.Node.Position, Slimer.MainCamera!.Size, Slimer.Bowl.Active);
}
