/*
 * Finds nodes by name or tag and writes their paths. Searches downwards use SelfAndBelow or
 * DeepChild, searches upwards use SelfAndAbove, and root objects are left to SceneUtils. Only
 * CachedDeepChild keeps anything between calls, in a dictionary held by the stage's SearchMemory.
 */
namespace Wubbix.Util;

public static partial class GameUtils
{
    public static Node? FindDeepChild(Node node, string name, bool mustExist) => DeepChild(node, name, mustExist);

    /// <summary>Remembers every answer, misses too, and never looks again.</summary>
    public static Node? CachedDeepChild(Node node, string name, bool mustExist = false)
    {
        var cache = Stage.Current.One<SearchMemory>().DeepChildCache;
        // The key is node and name only, so mustExist matters just for the first search of a pair.
        // Later calls get the stored answer, null included.
        if (!cache.TryGetValue((node, name), out var found)) cache[(node, name)] = found = DeepChild(node, name, mustExist);
        return found;
    }

    /// <summary>
    /// The node itself may be among the results. An empty name gives an empty list without a
    /// search.
    /// </summary>
    public static List<Node> FindDeepChildren(Node node, string name) =>
        name.Length > 0 ? [.. node.SelfAndBelow.Where(n => n.Name == name)] : [];

    /// <summary>
    /// An empty tag gives null without a search.
    /// </summary>
    public static Node? FindDeepChildWithTag(Node node, string tag) =>
        tag.Length > 0 ? node.SelfAndBelow.FirstOrDefault(n => n.Tag == tag) : null;

    /// <param name="tag">"*" for every node.</param>
    public static List<Node> FindDeepChildrenWithTag(Node node, string tag) =>
        tag.Length > 0 ? [.. node.SelfAndBelow.Where(n => tag == "*" || n.Tag == tag)] : [];

    /// <summary>
    /// The node itself is tested first, then its parents up to the root, so the answer can be the
    /// node passed in.
    /// </summary>
    public static Node? FindParent(Node node, string name) => SelfAndAbove(node).FirstOrDefault(n => n.Name == name);

    public static Node? FindRootObject(string name) => SceneUtils.FindRootObject(name);

    public static IEnumerable<Node> FindRootObjects(string name) => SceneUtils.FindRootObjects(name);

    /// <summary>"A>B>node", without the root; a root gives its own name.</summary>
    public static string ObjectPath(Node node) => PathOf(SelfAndAbove(node).Where(n => n.Parent is not null || n == node));

    /// <summary>"Root>A>B>node".</summary>
    public static string GetTransformPathName(Node node) => PathOf(SelfAndAbove(node));

    /// <summary>
    /// The walk runs from node to root, so it is reversed to put the root first.
    /// </summary>
    private static string PathOf(IEnumerable<Node> upward) => string.Join('>', upward.Reverse().Select(n => n.Name));

    private static IEnumerable<Node> SelfAndAbove(Node? node)
    {
        for (; node is not null; node = node.Parent) yield return node;
    }
}
