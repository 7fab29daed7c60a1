using SkiaSharp;

namespace Wubbix.Look;

/// <summary>The colours in which the pet's jelly is drawn, from its lights to its shadows.</summary>
public readonly record struct JellyTones(SKColor Hi, SKColor Top, SKColor Mid, SKColor Low, SKColor Deep)
{
    /// <summary>Those of the pet as it is now.</summary>
    public static JellyTones Now => From(Stage.Current.One<PetDyes>().Tones);

    /// <summary>Those of another slime.</summary>
    public static JellyTones Of(SKColor jelly) => From(FaceTones.Of(Rig, Rig.Drawn("iris"), jelly));

    private static FaceRig Rig => Stage.Current.One<FaceScript>().Rig;

    private static JellyTones From(IReadOnlyDictionary<SKColor, SKColor> dyes)
    {
        var rig = Rig;
        return new(Tone("hi"), Tone("top"), Tone("mid"), Tone("low"), Tone("deep"));

        SKColor Tone(string name) => dyes.GetValueOrDefault(rig.Drawn(name), rig.Drawn(name));
    }
}
