using Engine;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Nothing but slime, as large as the screen.</summary>
public static class SlimeScene
{
    public const string Name = "Slime";

    // The sheet's pinned border stays just outside the view.
    private const float CameraSize = 4.7f;

    public static void Build(Scene scene) => Build(scene, "lagoon");

    public static Slimer Build(Scene scene, string material)
    {
        var slimer = new Slimer
        {
            Material = Stage.Current.One<SlimeLooks>().Material(material),
            RefractionLevel = .05f,
            ApplyInitialForces = true,
        };
        scene.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = CameraSize, Background = SKColors.Black } });
        scene.Add(new Node("Slime") { slimer });
        return slimer;
    }
}
