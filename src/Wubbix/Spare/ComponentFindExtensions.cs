/*
 * Finds nodes, or components on them, by name or tag below a component's node. The searches share
 * the lazy walk in Below: single results stop it at the first match, while the list versions run
 * it to the end and return a snapshot.
 */
namespace Wubbix.Util;

/// <summary>Searches below a component's node, parents before children.</summary>
public static class ComponentFindExtensions
{
    /// <summary>
    /// The names are alternatives, not a ranking: the first node in the tree's order wins,
    /// whichever name it has.
    /// </summary>
    public static Node? FindNamedTransform(this Component source, params string[] targetNames) => Named(source, targetNames).FirstOrDefault();
    public static IReadOnlyList<Node> FindNamedTransforms(this Component source, params string[] targetNames) => [.. Named(source, targetNames)];

    public static Node? FindTaggedTransform(this Component source, params string[] targetTags) => Tagged(source, targetTags).FirstOrDefault();
    public static IReadOnlyList<Node> FindTaggedTransforms(this Component source, params string[] targetTags) => [.. Tagged(source, targetTags)];

    /// <summary>
    /// Passes over nodes that have the right name but no T, so a later namesake can still be found.
    /// </summary>
    public static T? FindChild<T>(this Component source, params string[] targetNames) where T : class =>
        Named(source, targetNames).Select(node => node.Get<T>()).FirstOrDefault(found => found is not null);

    public static IReadOnlyList<T> FindChildren<T>(this Component source, params IEnumerable<string> targetNames) where T : class =>
        [.. Named(source, targetNames).Select(node => node.Get<T>()).OfType<T>()];

    /// <summary>
    /// Likewise skips namesakes without a Rect.
    /// </summary>
    public static Rect? FindRectTransform(this Component source, string targetName) =>
        Named(source, [targetName]).Select(node => node.Rect).FirstOrDefault(rect => rect is not null);

    public static bool Has<T>(this Component component) where T : class => component.Get<T>() is not null;

    private static IEnumerable<Node> Named(Component source, IEnumerable<string> names) => Below(source).Where(node => names.Contains(node.Name));
    private static IEnumerable<Node> Tagged(Component source, string[] tags) => Below(source).Where(node => tags.Contains(node.Tag));
    /// <summary>
    /// Skips the first entry, which is the component's own node.
    /// </summary>
    private static IEnumerable<Node> Below(Component source) => source.Node.SelfAndBelow.Skip(1);
}
