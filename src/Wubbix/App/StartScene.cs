using Engine;
using SkiaSharp;

namespace Wubbix.App;

/// <summary>Stands until the game's own scenes are there.</summary>
public static class StartScene
{
    public const string Name = "Start";

    public static void Build(Scene scene)
    {
        scene.Add(new Node("Camera") { new Camera { IsMain = true, Background = SKColors.Linen } });
        scene.Add(new Node("Spot") { new Spot() });
    }
}
