using SkiaSharp;

namespace Wubbix.Look;

/// <summary>The colours in which the pet's jelly is drawn, from its lights to its shadows.</summary>
public readonly record struct JellyTones(SKColor Hi, SKColor Top, SKColor Mid, SKColor Low, SKColor Deep)
{
    /// <summary>Those of the pet as it is now.</summary>
    public static JellyTones Now
    {
        get
        {
            var rig = Stage.Current.One<FaceScript>().Rig;
            var dyes = Stage.Current.One<PetDyes>().Tones;
            return new(Tone("hi"), Tone("top"), Tone("mid"), Tone("low"), Tone("deep"));

            SKColor Tone(string name) => dyes.GetValueOrDefault(rig.Drawn(name), rig.Drawn(name));
        }
    }
}
