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

    /// <summary>What leaves may sink a little: so much is kept of what sticks out above the screen, in screen heights.</summary>
    private const float KeptAbove = .08f;

    private readonly Stage stage;
    private readonly Painter painter;
    private readonly List<Camera> cameras = [];
    private readonly List<Node> roots = [], sortedRoots = [];
    private readonly RestingPieces resting = new();
    private OpenGlSheet? restingOn;

    // Counts the pieces of a frame from the back.
    private int next;
    private Part part;
    private bool isVeiled;
    private TimeSpan warmingTime = WarmingTime;
    private long restAt = long.MaxValue;
    private bool isCutShort;

    /// <summary>Of the pieces that the cameras see.</summary>
    private enum Part { All, Resting, Moving, OnlyLook }

    public Renderer(Stage stage)
    {
        this.stage = stage;
        painter = new(stage);
        Ahead = new(painter);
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
        if (inOrder.Count > 0 && inOrder[cover].WarmsOthers) WarmBelow(cover, canvas);
        if (KeepResting(cover, canvas) is { } backdrop)
        {
            canvas.Discard();
            backdrop.Show();
            DrawFrom(cover, canvas, Part.Moving);
        }
        else DrawFrom(cover, canvas, Part.All);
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
        using var aside = new Aside(Darkroom, photo.Info.Size);
        aside.Canvas.Clear(background ?? SKColors.Transparent);
        painter.Begin(aside.Canvas, camera.ViewTo(new(photo.Width, photo.Height)));
        DrawScenes(camera, layers ?? camera.Layers);
        aside.Read(photo);
    }

    /// <summary>Keeps how a node looks on the screen now, to be drawn again when it is hidden; none when no camera shows it.</summary>
    /// <param name="from">Whoever draws it stands where this one stands now.</param>
    internal Keepsake? Keep(Node node, Node from)
    {
        if (!node.ActiveInScene || CameraOf(node) is not { } camera) return null;
        int above = (int)(stage.Screen.Height * KeptAbove);
        var aside = new Aside(Darkroom, new(stage.Screen.Width, stage.Screen.Height + above));
        aside.Canvas.Clear(SKColors.Transparent);
        // All of it has just been on the screen: what was printed for that serves here too.
        painter.Begin(aside.Canvas, camera.ViewTo(camera.PixelSize) * Matrix4x4.CreateTranslation(0, above, 0), isFrame: true);
        painter.PlaceAt(from, isSeen: false);
        var place = painter.Canvas.TotalMatrix;
        Draw(node, camera, camera.Layers, node.Layer);
        return new(aside, place);
    }

    /// <summary>Canvases that lie apart share a layer, but each has a camera of its own.</summary>
    private Camera? CameraOf(Node node) =>
        node.GetInParents<Canvas>()?.Camera ?? CamerasInOrder().FindLast(camera => camera.Layers.Includes(node.Layer));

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

    /// <returns>Where the pieces lie that needn't be drawn; none when there are none.</returns>
    private OpenGlSheet? KeepResting(int cover, SKCanvas canvas)
    {
        bool isCovered = cameras.Count > 0 && cameras[cover] is { HidesOthers: true } or { Background.Alpha: 255 };
        if (!isCovered || stage.Pictures.IsPatient || Darkroom?.Backdrop is not { } backdrop) return null;
        resting.Begin(canvas.DeviceClipBounds.Size);
        DrawFrom(cover, canvas, Part.OnlyLook);
        resting.End();
        if (!resting.IsAnyKept) return null;
        if (resting.IsNew || restingOn != backdrop) DrawFrom(cover, backdrop.Surface.Canvas, Part.Resting);
        return restingOn = backdrop;
    }

    private void DrawFrom(int lowest, SKCanvas canvas, Part wanted)
    {
        (part, next) = (wanted, 0);
        if (wanted is Part.All or Part.Resting && lowest < cameras.Count && cameras[lowest].Viewport.Width < 1) canvas.Clear(Palette.DeepPlum);
        for (int i = lowest; i < cameras.Count; i++) DrawOnScreen(cameras[i], canvas);
        part = Part.All;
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
        if (camera.Background is { } colour) Clear(canvas, colour);
        DrawScenes(camera, camera.Layers);
        canvas.Restore();
    }

    private void Clear(SKCanvas canvas, SKColor colour)
    {
        if (part == Part.OnlyLook) resting.See(new(colour.GetHashCode(), canvas.DeviceClipBounds));
        else if (IsNextWanted()) canvas.Clear(colour);
    }

    private void DrawScenes(Camera camera, Layer layers)
    {
        painter.Opacity = 1;
        foreach (var root in RootsInOrder()) Draw(root, camera, layers, Layer.Default);
    }

    private void Draw(Node node, Camera camera, Layer wanted, Layer inherited)
    {
        if (!node.Active || node.IsGone || Canvas.IsForAnother(node, camera)) return;
        var layer = node.OwnLayer ?? inherited;
        (float opacity, int clipLook, bool wasVeiled) = (painter.Opacity, painter.ClipLook, isVeiled);
        bool isWanted = wanted.Includes(layer);
        var components = node.Components;
        painter.PlaceAt(node, isWanted && part is Part.All or Part.Moving);
        painter.IsCanvasTaken = false;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDrawScope scope && components[i].IsLive) scope.Begin(painter);
        isVeiled |= painter.IsCanvasTaken;
        if (isWanted && painter.Opacity > 0) DrawOwn(node);
        if (painter.Opacity > 0)
        {
            var children = node.InDrawingOrder;
            for (int i = 0; i < children.Count; i++) Draw(children[i], camera, wanted, layer);
        }
        for (int i = components.Count - 1; i >= 0; i--)
            if (components[i] is IDrawScope scope && components[i].IsLive) scope.End(painter);
        (painter.Opacity, painter.ClipLook, isVeiled) = (opacity, clipLook, wasVeiled);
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
            if (components[i] is not IDrawn drawn || !components[i].IsLive) continue;
            if (part == Part.OnlyLook) resting.See(isVeiled ? painter.Unknown : painter.LookOf(drawn));
            else if (IsNextWanted()) Draw(drawn);
        }
    }

    private void Draw(IDrawn drawn)
    {
        (int saves, float opacity, int clipLook) = (painter.Canvas.SaveCount, painter.Opacity, painter.ClipLook);
        try { drawn.Draw(painter); }
        catch (Exception e)
        {
            Log.Exception(e, $"Mend {drawn}: it can't be drawn. The rest is.");
            // What it has cut off or faded for itself would be missing from all that comes after it.
            painter.Canvas.RestoreToCount(saves);
            (painter.Opacity, painter.ClipLook) = (opacity, clipLook);
        }
    }

    private bool IsNextWanted() => part == Part.All || resting.IsKept(next++) == (part == Part.Resting);
}
