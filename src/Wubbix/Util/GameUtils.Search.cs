namespace Wubbix.Util;

/// <summary>Looks up nodes by name: exact, inactive ones included, parents before children, the start node first.</summary>
public static partial class GameUtils
{
    /// <summary>Finds the node; a miss gives none or, when the screen can't do without it, fails loudly.</summary>
    public static Node? DeepChild(Node node, string name, bool mustExist = false)
    {
        // A node without a name is only meant when the search starts there.
        var found = name.Length > 0 || node.Name.Length == 0 ? node.Find(name) : null;
        return found is null && mustExist ? throw Missing(node, name) : found;
    }

    public static T? DeepChild<T>(Node node, string name, bool mustExist = false) where T : class
    {
        var found = DeepChild(node, name, mustExist)?.Get<T>();
        return found is null && mustExist ? throw Missing(node, name) : found;
    }

    public static Node? FindDeepChild(Node node, string name) => name.Length > 0 ? node.Find(name) : null;

    /// <summary>Looks among the direct children only.</summary>
    public static Node? FindChildByName(Node node, string name) => node.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>The first component of that kind of every node that has one.</summary>
    public static List<T> FindDeepChildren<T>(Node node) where T : class => [.. node.SelfAndBelow.Select(n => n.Get<T>()).OfType<T>()];
    public static List<T> DeepChildren<T>(Node node) where T : class => FindDeepChildren<T>(node);

    public static T? FindParentComponent<T>(Node node, bool includeSelf = true) where T : class =>
        includeSelf ? node.GetInParents<T>() : node.Parent?.GetInParents<T>();

    /// <summary>"Bubble (Clone)" gives "Bubble".</summary>
    public static string CleanObjName(string name) => name.Split('(')[0].Trim();

    private static InvalidOperationException Missing(Node node, string name) => new($"Missing child '{name}' in '{node.Name}'");
}
