namespace Wubbix.Util;

/// <summary>What look-ups by name keep for as long as the game runs.</summary>
internal sealed class SearchMemory
{
    public Dictionary<(Node, string), Node?> DeepChildCache { get; } = [];

    /// <summary>The game's own canvas.</summary>
    public Node? GameCanvas { get; set; }

    /// <summary>The canvas that <see cref="CanvasUtils"/> looks in.</summary>
    public Node? SharedCanvas { get; set; }
}
