using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A drop of colour on the live slime: it falls, spreads over the old colour, and gives way to the new one.</summary>
internal sealed class ColourSpot
{
    private const float Opacity = .6f, FullOpacity = .95f;

    // How often the spot would fit across the slime: while it falls, when it has landed, when it covers everything.
    private const float Far = 20, Landed = 4, Spread = .6f;

    private readonly SlimeMaterial material = Stage.Current.One<SlimeLooks>().Material("Spot")!;

    /// <param name="feel">Of the slime before it is stirred.</param>
    public ColourSpot(Slimer slimer, SlimeFeel feel, SKColor colour)
    {
        (material.Color, material.AlphaFactor) = (colour, Opacity);
        Place(Far);
        slimer.Materials = [slimer.Material, material];
        feel.Loosen(SlimeFeel.LoosestWhileMixing);
        slimer.VecData[Slimer.Vi(Slimer.XMid, Slimer.YMid)].Velocity.Z += .2f;
        slimer.AudioDrip.Play();
    }

    public void Fall(float share) => Place(Far - (Far - Landed) * Math.Clamp(MathF.Pow(share, .04f), 0, 1));

    public void Grow(float share)
    {
        Place(Landed - (Landed - Spread) * Math.Clamp(GameUtils.EaseSigmoid(share, 3, -1), 0, 1));
        material.AlphaFactor = float.Lerp(Opacity, FullOpacity, Math.Clamp((share - .75f) / .25f, 0, 1));
    }

    public void Vanish(float share) => material.AlphaFactor = FullOpacity * (1 - Math.Clamp(GameUtils.EaseSigmoid(share, 8, .3f), 0, 1));

    private void Place(float repeats) => (material.TxScale, material.TxOffset) = (new Vector2(repeats), new Vector2((1 - repeats) / 2));
}
