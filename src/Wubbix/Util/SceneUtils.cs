namespace Wubbix.Util;

/// <summary>Looks through the loaded scenes, one match at a time.</summary>
public static class SceneUtils
{
    // The lasting nodes come first in the list; the scene that the game began with is the active one.
    internal static Scene ActiveScene => Stage.Current.Scenes.All is { Count: > 1 } scenes ? scenes[1] : Stage.Current.Scenes.Lasting;

    public static Node? FindRootObject(string targetName) => FindRootObjects(targetName).FirstOrDefault();

    public static IEnumerable<Node> FindRootObjects(string targetName) => ActiveScene.Roots.Where(root => root.Name == targetName);

    public static IEnumerable<Node> FindRootObjectsAllScenes(string targetName) => AllRoots.Where(root => root.Name == targetName);

    public static IEnumerable<T> FindByTypeAllScenes<T>(bool includeInactive) where T : class => AllRoots
        .SelectMany(root => root.SelfAndBelow)
        .Where(node => includeInactive || node.ActiveInScene)
        .SelectMany(node => node.Components.OfType<T>());

    private static IEnumerable<Node> AllRoots => Stage.Current.Scenes.All.SelectMany(scene => scene.Roots);
}
