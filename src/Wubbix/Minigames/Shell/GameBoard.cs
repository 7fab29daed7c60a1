using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>
/// Where a game is played: a canvas with a camera of its own, over the pet. 100 units of the drawing board are one unit of the world, so
/// that physics feel right. All of the game hangs below the board's parent and is hidden as one.
/// </summary>
public sealed class GameBoard : Component, IUpdated
{
    /// <summary>Units of the world for one of the drawing board.</summary>
    public const float Pixel = .01f;

    /// <summary>Over the pet, under the popups.</summary>
    private const float Depth = 5;

    private static readonly Layer Layer = Layer.Named("Minigame");

    private readonly Camera camera;
    private readonly Node canvas;

    private GameBoard(SKColor? background)
    {
        camera = new() { Depth = Depth, Layers = Layer | VFXManager.Layer, Background = background, HidesOthers = background is not null, IsMain = background is not null };
        canvas = Canvas.Build("Board", camera);
        canvas.Layer = Layer;
    }

    public Camera Camera => camera;

    /// <summary>The whole game, hidden until it is opened.</summary>
    /// <param name="background">None for games that are played on the pet itself.</param>
    /// <param name="pieces">On the canvas, from the back to the front.</param>
    public static Node Build(string name, GameManagerBase manager, SKColor? background, params ReadOnlySpan<Node> pieces)
    {
        var board = new GameBoard(background);
        foreach (var piece in pieces) board.canvas.Add(piece);
        return new Node(name) { manager, board, new Node("Camera", 0, 0, -10) { board.camera }, board.canvas }.Hidden();
    }

    public void Update() => Fit();

    protected override void OnEnable() => Fit();

    /// <summary>What the game and its popups show later is drawn beside the frames of the first round.</summary>
    protected override void OnStart()
    {
        Image.PrepareBelow(Node);
        if (CommonUIManager.GameSuccessPopup?.Node.Parent is { } popups) Image.PrepareBelow(popups);
    }

    /// <summary>A narrow window shows more above and below; the board's units stay as large as they are.</summary>
    private void Fit()
    {
        var pixels = camera.PixelSize;
        float unit = Math.Min(pixels.X / Canvas.BoardWidth, pixels.Y / Canvas.BoardHeight);
        if (unit > 0) camera.Size = pixels.Y / unit * Pixel / 2;
    }
}
