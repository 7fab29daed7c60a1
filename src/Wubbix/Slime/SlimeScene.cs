using Engine;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Nothing but slime, as large as the screen.</summary>
public static class SlimeScene
{
    public const string Name = "Slime";

    /// <summary>Half the height of the view: the sheet's pinned border stays just outside.</summary>
    public const float CameraSize = 4.7f;

    public static void Build(Scene scene)
    {
        scene.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = CameraSize, Background = SKColors.Black } });
        scene.Add(BuildSlime("lagoon"));
    }

    public static Node BuildSlime(string material) => new("Slime")
    {
        new Slimer
        {
            Material = Stage.Current.One<SlimeLooks>().Material(material),
            RefractionLevel = .05f,
            ApplyInitialForces = true,
        },
    };
}
