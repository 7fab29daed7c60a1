namespace Wubbix.Util;

public static partial class GameUtils
{
    // Marks a node that is destroyed at the end of the frame, so that it's no longer found by its name.
    private const string DESTROYED_NAME_SUFFIX = "!Old";

    public static void SafeDestroy(Node node)
    {
        node.Name += DESTROYED_NAME_SUFFIX;
        node.Destroy();
    }

    public static bool IsDestroyed(Node? node) =>
        node is null || node.IsGone || node.Name.EndsWith(DESTROYED_NAME_SUFFIX, StringComparison.Ordinal);

    public static void DestroyAllChildren(Node node) => node.DestroyChildren();
}
