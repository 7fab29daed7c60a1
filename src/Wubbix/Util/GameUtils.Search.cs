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

    public static Node? FindDeepChild(Node node, string name, bool mustExist) => DeepChild(node, name, mustExist);
    public static Node? FindDeepChild(Node node, string name) => name.Length > 0 ? node.Find(name) : null;

    /// <summary>Remembers every answer, misses too, and never looks again.</summary>
    public static Node? CachedDeepChild(Node node, string name, bool mustExist = false)
    {
        var cache = Stage.Current.One<SearchMemory>().DeepChildCache;
        if (!cache.TryGetValue((node, name), out var found)) cache[(node, name)] = found = DeepChild(node, name, mustExist);
        return found;
    }

    /// <summary>Looks among the direct children only.</summary>
    public static Node? FindChildByName(Node node, string name) => node.Children.FirstOrDefault(child => child.Name == name);

    public static List<Node> FindDeepChildren(Node node, string name) =>
        name.Length > 0 ? [.. node.SelfAndBelow.Where(n => n.Name == name)] : [];

    /// <summary>The first component of that kind of every node that has one.</summary>
    public static List<T> FindDeepChildren<T>(Node node) where T : class => [.. node.SelfAndBelow.Select(n => n.Get<T>()).OfType<T>()];
    public static List<T> DeepChildren<T>(Node node) where T : class => FindDeepChildren<T>(node);

    public static Node? FindDeepChildWithTag(Node node, string tag) =>
        tag.Length > 0 ? node.SelfAndBelow.FirstOrDefault(n => n.Tag == tag) : null;

    /// <param name="tag">"*" for every node.</param>
    public static List<Node> FindDeepChildrenWithTag(Node node, string tag) =>
        tag.Length > 0 ? [.. node.SelfAndBelow.Where(n => tag == "*" || n.Tag == tag)] : [];

    public static Node? FindParent(Node node, string name) => SelfAndAbove(node).FirstOrDefault(n => n.Name == name);

    public static T? FindParentComponent<T>(Node node, bool includeSelf = true) where T : class =>
        includeSelf ? node.GetInParents<T>() : node.Parent?.GetInParents<T>();

    public static Node? FindRootObject(string name) => SceneUtils.FindRootObject(name);
    public static IEnumerable<Node> FindRootObjects(string name) => SceneUtils.FindRootObjects(name);

    /// <summary>"A>B>node", without the root; a root gives its own name.</summary>
    public static string ObjectPath(Node node) => PathOf(SelfAndAbove(node).Where(n => n.Parent is not null || n == node));

    /// <summary>"Root>A>B>node".</summary>
    public static string GetTransformPathName(Node node) => PathOf(SelfAndAbove(node));

    /// <summary>"Bubble (Clone)" gives "Bubble".</summary>
    public static string CleanObjName(string name) => name.Split('(')[0].Trim();

    private static string PathOf(IEnumerable<Node> upward) => string.Join('>', upward.Reverse().Select(n => n.Name));

    private static IEnumerable<Node> SelfAndAbove(Node? node)
    {
        for (; node is not null; node = node.Parent) yield return node;
    }

    private static InvalidOperationException Missing(Node node, string name) => new($"Missing child '{name}' in '{node.Name}'");
}
