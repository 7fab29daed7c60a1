namespace Wubbix.Slime;

/// <summary>A scene that only leads on: to nothing but slime, in place of all that is open.</summary>
public sealed class SceneSwap : Component
{
    public const string Name = "SceneSwap";

    // Whatever else begins with the scene has begun by then.
    private const int FramesBefore = 2;

    public static void Build(Scene scene) => scene.Add(new Node(Name) { new SceneSwap() });

    protected override void OnStart() => GameUtils.DelayedFrameActionInvoke(this, Swap, FramesBefore);

    private static void Swap()
    {
        var scenes = Stage.Current.Scenes;
        foreach (var open in scenes.All.Where(scene => scene != scenes.Lasting).ToList()) scenes.Unload(open.Name);
        scenes.Load(SlimeScene.Name);
    }
}
