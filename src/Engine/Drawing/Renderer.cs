using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws all scenes as the cameras see them.</summary>
public sealed class Renderer : IDisposable
{
    /// <summary>What the first frame may spend on pictures that are still hidden.</summary>
    private static readonly TimeSpan WarmingTime = TimeSpan.FromMilliseconds(12);

    /// <summary>Where drawing them takes longer even when all are printed, no frame would ever get through in the same time.</summary>
    private const double MoreTimeEachFrame = 1.1;

    private readonly Stage stage;
    private readonly Painter painter;
    private readonly List<Camera> cameras = [];
    private readonly List<Node> roots = [], sortedRoots = [];
    private readonly RestingGround ground = new();
    private readonly Action<Painter> drawGround;
    private Camera? lowest;

    // Of the pieces that a camera sees, counted from the back, only those from the first to before the end are drawn.
    private int first, end = int.MaxValue, next;
    private bool isOnlyLooking;
    private TimeSpan warmingTime = WarmingTime;
    private long restAt = long.MaxValue;
    private bool isCutShort;

    public Renderer(Stage stage)
    {
        this.stage = stage;
        painter = new(stage);
        Ahead = new(painter);
        drawGround = DrawGround;
        // Scenery is printed as wide as the screen was.
        stage.Screen.Resized += () => stage.Prints.Release(static print => print.IsPart);
    }

    internal PrintsAhead Ahead { get; }

    /// <summary>Photos are drawn where the screen is drawn, which is fastest. Without a window they are drawn in memory.</summary>
    internal IWindowSurface? Darkroom { get; set; }

    public void Draw(SKCanvas canvas)
    {
        painter.BeginFrame();
        var inOrder = CamerasInOrder();
        int cover = Math.Max(0, inOrder.FindLastIndex(static camera => camera.HidesOthers));
        lowest = inOrder.Count > 0 ? inOrder[cover] : null;
        if (lowest is { Viewport.Width: < 1 }) canvas.Clear(Palette.DeepPlum);
        if (lowest is { WarmsOthers: true }) WarmBelow(cover, canvas);
        for (int i = cover; i < inOrder.Count; i++) DrawOnScreen(inOrder[i], canvas);
        Ahead.HandOverNext(canvas);
    }

    public void Dispose() => painter.End();

    /// <summary>The cameras that draw on the screen, lowest first; good until the next call.</summary>
    internal List<Camera> CamerasInOrder()
    {
        cameras.Clear();
        foreach (var camera in stage.Cameras)
        {
            if (camera.IsPictureOnly) continue;
            int at = cameras.Count;
            while (at > 0 && cameras[at - 1].Depth > camera.Depth) at--;
            cameras.Insert(at, camera);
        }
        return cameras;
    }

    /// <summary>The roots of all scenes from the back to the front; good until the next call.</summary>
    internal List<Node> RootsInOrder()
    {
        roots.Clear();
        var scenes = stage.Scenes.All;
        for (int i = 0; i < scenes.Count; i++) roots.AddRange(scenes[i].RootList);
        return Node.Sorted(roots, sortedRoots);
    }

    /// <summary>One picture of what a camera sees, on layers of the caller's choice; the camera stays as it is.</summary>
    public SKImage Photograph(Camera camera, int width, int height, Layer? layers = null, SKColor? background = null)
    {
        using var photo = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        Photograph(camera, photo, layers, background);
        return SKImage.FromBitmap(photo);
    }

    /// <summary>The same into a picture of the caller's own.</summary>
    public void Photograph(Camera camera, SKBitmap photo, Layer? layers = null, SKColor? background = null)
    {
        using var surface = Darkroom?.CreateAside(photo.Info) ?? SKSurface.Create(photo.Info);
        surface.Canvas.Clear(background ?? SKColors.Transparent);
        painter.Begin(surface.Canvas, camera.ViewTo(new(photo.Width, photo.Height)));
        DrawScenes(camera, layers ?? camera.Layers);
        surface.ReadPixels(photo.Info, photo.GetPixels(), photo.RowBytes, 0, 0);
        photo.NotifyPixelsChanged();
    }

    /// <summary>Keeps how a node looks on the screen now, to be drawn again when it is hidden; none when no camera shows it.</summary>
    internal Keepsake? Keep(Node node)
    {
        if (!node.ActiveInScene || CamerasInOrder().FindLast(c => c.Layers.Includes(node.Layer)) is not { } camera) return null;
        using var recorder = new SKPictureRecorder();
        painter.Begin(recorder.BeginRecording(SKRect.Create(stage.Screen.Width, stage.Screen.Height)), camera.ViewTo(camera.PixelSize));
        painter.PlaceAt(node);
        var place = painter.Canvas.TotalMatrix;
        Draw(node, camera, camera.Layers, node.Layer);
        return new(recorder.EndRecording(), place);
    }

    /// <summary>Nobody sees what is missing; the next frame gets further.</summary>
    private void WarmBelow(int cover, SKCanvas canvas)
    {
        restAt = Stopwatch.GetTimestamp() + (long)(warmingTime.TotalSeconds * Stopwatch.Frequency);
        isCutShort = false;
        for (int i = 0; i < cover; i++) DrawOnScreen(cameras[i], canvas);
        cameras[cover].AreOthersCold = isCutShort;
        warmingTime = isCutShort ? warmingTime * MoreTimeEachFrame : WarmingTime;
        restAt = long.MaxValue;
    }

    private void DrawOnScreen(Camera camera, SKCanvas canvas)
    {
        var size = camera.PixelSize;
        float left = camera.Viewport.X * stage.Screen.Width;
        float top = (1 - camera.Viewport.Y - camera.Viewport.Height) * stage.Screen.Height;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(SKRect.Create(left, top, size.X, size.Y));
        painter.Begin(canvas, camera.ViewTo(size) * Matrix4x4.CreateTranslation(left, top, 0), isFrame: true);
        int kept = camera == lowest ? LookAtGround(camera) : 0;
        if (kept > 0) painter.DrawBackdrop(drawGround, isUnchanged: !ground.IsNew);
        else if (camera.Background is { } colour) canvas.Clear(colour);
        DrawScenes(camera, camera.Layers, from: kept);
        canvas.Restore();
    }

    /// <returns>How many pieces rest behind all others.</returns>
    private int LookAtGround(Camera camera)
    {
        if (!painter.IsHurried || camera.Background is not { Alpha: 255 } colour) return 0;
        ground.Begin(colour);
        (isOnlyLooking, painter.IsCanvasTaken) = (true, false);
        DrawScenes(camera, camera.Layers);
        isOnlyLooking = false;
        ground.End();
        return ground.Pieces;
    }

    private void DrawGround(Painter onBackdrop)
    {
        onBackdrop.Canvas.Clear(lowest!.Background!.Value);
        DrawScenes(lowest, lowest.Layers, to: ground.Pieces);
    }

    private void DrawScenes(Camera camera, Layer layers, int from = 0, int to = int.MaxValue)
    {
        (first, end, next) = (from, to, 0);
        painter.Opacity = 1;
        foreach (var root in RootsInOrder()) Draw(root, camera, layers, Layer.Default);
        (first, end) = (0, int.MaxValue);
    }

    private void Draw(Node node, Camera camera, Layer wanted, Layer inherited)
    {
        if (!node.Active || node.IsGone || HasSeenEnough || Canvas.IsForAnother(node, camera)) return;
        var layer = node.OwnLayer ?? inherited;
        float opacity = painter.Opacity;
        bool isWanted = wanted.Includes(layer);
        var components = node.Components;
        painter.PlaceAt(node, isWanted && !isOnlyLooking);
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDrawScope scope && components[i].IsLive) scope.Begin(painter);
        if (isOnlyLooking && painter.IsCanvasTaken) ground.See(null);
        if (isWanted && painter.Opacity > 0) DrawOwn(node);
        if (painter.Opacity > 0)
        {
            var children = node.InDrawingOrder;
            for (int i = 0; i < children.Count; i++) Draw(children[i], camera, wanted, layer);
        }
        for (int i = components.Count - 1; i >= 0; i--)
            if (components[i] is IDrawScope scope && components[i].IsLive) scope.End(painter);
        painter.Opacity = opacity;
    }

    private void DrawOwn(Node node)
    {
        if (restAt < long.MaxValue && Stopwatch.GetTimestamp() > restAt)
        {
            isCutShort = true;
            return;
        }
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not IDrawn drawn || !components[i].IsLive || HasSeenEnough) continue;
            if (isOnlyLooking) ground.See(drawn is IPrinted piece ? painter.LookOf(piece) : null);
            else if (next++ >= first) Draw(drawn);
        }
    }

    private void Draw(IDrawn drawn)
    {
        try { drawn.Draw(painter); }
        catch (Exception e) { Log.Exception(e, $"{drawn} can't be drawn."); }
    }

    private bool HasSeenEnough => isOnlyLooking ? ground.IsOver : next >= end;
}
