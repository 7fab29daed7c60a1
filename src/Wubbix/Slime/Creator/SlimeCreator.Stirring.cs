using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What the steps share in which the player stirs.</summary>
public sealed partial class SlimeCreator
{
    // A decoration takes at most this part of the slime's speed.
    private const float SlowestByDeco = .6f, SlowingByDeco = .4f;

    private readonly Dictionary<string, Pour> pours = [];
    private Stirring stirring = null!;

    /// <summary>All that can be poured into the bowl.</summary>
    internal IReadOnlyDictionary<string, Pour> Pours => pours;

    /// <summary>Share of the full time that steps take.</summary>
    public float StirDurationFactor { get; private set; } = .5f;

    /// <summary>The main texture of a material, and its colour without its opacity.</summary>
    public static (string? Texture, SKColorF Color) GetMaterialAttributes(SlimeMaterial? material) =>
        material is null ? (null, new SKColorF(0, 0, 0, 0)) : (DecoPiece.PictureOf(material.MainTx), material.Color.WithAlpha(1));

    /// <summary>The camera stays in the middle, whatever lies above and below the bowl.</summary>
    public static Vector3 GetTranslatedCameraPos(float marginTop, float marginBottom) => Vector3.Zero;

    /// <summary>Heavy pieces slow the slime down, but never make it faster.</summary>
    public static void ChangePhysicsSpeedByChild(Slimer slimer, SlimeData deco)
    {
        float speed = slimer.PhysicsSpeed;
        slimer.PhysicsSpeed = Math.Clamp(speed + SlowingByDeco * (deco.PhysicsSpeed - speed), SlowestByDeco * speed, speed);
    }

    private void HangPours()
    {
        var holder = new Node("IngParticles");
        foreach (var (name, recipe) in Stage.One<PourBook>().Recipes)
            holder.Add(new Node(name) { (pours[name] = new Pour(Slimer, recipe)) });
        Node.Add(holder);
        Slimer.Bowl.Find(nameof(Slimer.SlimeViewMode.CircleBowl))!.Add(new Node("Rim") { new BowlRim(Slimer) });
    }

    private void HidePours()
    {
        foreach (var pour in pours.Values)
        {
            pour.IsShown = false;
            pour.Clear();
        }
    }

    private static void ShowHowToStir(float delay, Vector2 place = default) => FingerPanel.Instance?.StirSample(delay, place);

    /// <summary>The new sound starts silently and swells under the finger.</summary>
    private void SetMoveSound(SoundClip? clip)
    {
        if (Slimer.AudioSlimeMove.Clip == clip) return;
        Slimer.AudioSlimeMove.Clip = clip;
        Slimer.AudioSlimeMove.Volume = 0;
    }
}
