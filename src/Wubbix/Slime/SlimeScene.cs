using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Nothing but slime, as large as the screen.</summary>
public static class SlimeScene
{
    public const string Name = "slime";

    /// <summary>Half the height of the view: the sheet's pinned border stays just outside.</summary>
    public const float CameraSize = 4.7f;

    public static void Build(Scene scene)
    {
        scene.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = CameraSize, Background = SKColors.Black } });
        scene.Add(BuildSlime("lagoon"));
    }

    /// <param name="material">None for a slime that is given its look later.</param>
    public static Node BuildSlime(string? material = null) => new("Slime")
    {
        new Slimer
        {
            Material = material is null ? null : Stage.Current.One<SlimeLooks>().Material(material),
            RefractionLevel = .05f,
            ApplyInitialForces = true,
        },
    };
}
