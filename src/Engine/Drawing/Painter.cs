using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What components draw with: the canvas, placed at the node, and the opacity that applies there.</summary>
public sealed class Painter(Stage stage)
{
    /// <summary>A print that is shown much smaller than it is needs its own smaller versions, or it glitters.</summary>
    private const float MuchSmaller = .7f;

    /// <summary>Pixels beyond an edge that it may colour.</summary>
    private const float SmoothEdge = 1;

    /// <summary>What a frame may spend on new prints.</summary>
    private static readonly TimeSpan PrintingTime = TimeSpan.FromMilliseconds(10);

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Smaller = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly ColorFilters filters = new();
    private readonly PaperPrints papers = new(stage.Prints);
    private readonly SoftSheet softSheet = new();
    private readonly SKPaint shape = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    private readonly SKPaint picture = new() { IsAntialias = true };
    private readonly SKPaint text = new() { IsAntialias = true };
    private readonly SKPaint cloth = new();
    private readonly SKNoDrawCanvas nowhere = new(1, 1);
    private SKCanvas canvas = null!;
    private HashCode looks;
    private SKRect reach;
    private bool isStill, keepsSize, mustHurry, isLooking, isMoving;
    private Matrix4x4 view = Matrix4x4.Identity;
    private HashSet<(Prints, float Scale)>? rehearsed;
    private TimeSpan printed;

    /// <summary>For a picture away from the screen, which may be made on a worker thread.</summary>
    public static Painter On(SKCanvas canvas)
    {
        var painter = new Painter(Stage.Current);
        painter.Begin(canvas, Matrix4x4.Identity);
        return painter;
    }

    /// <summary>Whoever draws on it may look different in every frame; the painter's own operations tell when they don't.</summary>
    public SKCanvas Canvas
    {
        get
        {
            IsCanvasTaken = true;
            return canvas;
        }
    }

    /// <summary>0..1, already multiplied through all groups around the node.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Pixels of the target for one unit of the node that is being drawn.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>The rectangle of the node that is being drawn, y down; empty for nodes without one.</summary>
    public SKRect Area { get; private set; }

    /// <summary>The next frame is due soon.</summary>
    public bool IsHurried => mustHurry;

    /// <summary>A paint for shapes of one colour, good until the next call.</summary>
    public SKPaint Fill(SKColor color) => Shape(SKPaintStyle.Fill, color, 0);

    /// <summary>A paint for lines with round ends, good until the next call.</summary>
    public SKPaint Line(SKColor color, float width) => Shape(SKPaintStyle.Stroke, color, width);

    /// <summary>Fills a place with a picture. Stretches it if the shapes differ: see <see cref="Keep"/>.</summary>
    public void Draw(Picture drawn, SKRect place, PictureLook look)
    {
        var box = drawn.Box;
        float x = place.Width / box.Width, y = place.Height / box.Height;
        float scale = Math.Max(Math.Abs(x), Math.Abs(y)) * PixelScale;
        if (scale > 0)
            Draw(PrintFrom(drawn.PrintsOf(look.Style), scale), box, place, look.Tint, look.Grey);
    }

    public void Draw(SKRect shape, SKColor color)
    {
        Note(shape, shape);
        canvas.DrawRect(shape, Fill(color));
    }

    /// <param name="shape">It mustn't bend any more: whether it is the same one counts, not how it looks.</param>
    public void Draw(SKPath shape, SKColor color)
    {
        Note(shape.Bounds, shape.Handle);
        canvas.DrawPath(shape, Fill(color));
    }

    /// <summary>A strip with round ends, or a circle.</summary>
    public void DrawPill(SKRect shape, SKColor color)
    {
        Note(shape, shape);
        float radius = Math.Min(shape.Width, shape.Height) / 2;
        canvas.DrawRoundRect(shape, radius, radius, Fill(color));
    }

    /// <summary>Part of an oval, clockwise from the top.</summary>
    /// <param name="share">From 1 on it is whole.</param>
    public void DrawArc(SKRect oval, float share, SKPaint paint)
    {
        float margin = paint.StrokeWidth / 2;
        Note(SKRect.Inflate(oval, margin, margin), (oval, share));
        if (share >= 1) canvas.DrawOval(oval, paint);
        else canvas.DrawArc(oval, -90, 360 * share, false, paint);
    }

    public void Draw(string name, SKRect place) => Draw(stage.Pictures[name], place, new PictureLook(PictureStyle.Sticker));

    public void Draw(PaperStyle paper, SKRect place, bool isFlat = false) => Draw(paper, place, isFlat, SKColors.White);

    public void Draw(PaperStyle paper, SKRect place, bool isFlat, SKColor tint)
    {
        if (place.IsEmpty || PixelScale <= 0)
            return;
        var (prints, box) = papers.Of(paper, place.Size, isFlat);
        Draw(PrintFrom(prints, PixelScale), box, place, tint, grey: 0);
    }

    /// <summary>Lays a sheet of paper over a mesh whose texture places are points of the sheet, counted from its middle.</summary>
    public void Draw(PaperStyle paper, SKSize size, SKVertices mesh)
    {
        var (prints, _) = papers.Of(paper, size, isFlat: false, isBent: true);
        cloth.Shader = PrintFrom(prints, PixelScale).Shader;
        cloth.Color = SKColors.White.WithAlpha(Alpha(255));
        Canvas.DrawVertices(mesh, SKBlendMode.Modulate, cloth);
    }

    public void Draw(TextLayout layout)
    {
        Note(layout.Reach, (layout, layout.Changes));
        if (isLooking) return;
        bool overlaps = Opacity < 1 && layout.HasOutline;
        text.Color = SKColors.White.WithAlpha(Alpha(255));
        if (overlaps)
        {
            // The outline must not shine through fading letters.
            canvas.SaveLayer(text);
            text.Color = SKColors.White;
        }
        layout.Draw(canvas, text);
        if (overlaps)
            canvas.Restore();
    }

    /// <summary>Whatever comes next is only seen in some places, until <see cref="Unclip"/>.</summary>
    public void Clip(SKRoundRect shape, SKClipOperation operation = SKClipOperation.Intersect)
    {
        canvas.Save();
        canvas.ClipRoundRect(shape, operation, antialias: true);
        NoteClip((operation, canvas.TotalMatrix, shape.Rect, shape.GetRadii(SKRoundRectCorner.UpperLeft)));
    }

    public void Clip(SKRect shape)
    {
        canvas.Save();
        canvas.ClipRect(shape, SKClipOperation.Intersect, antialias: true);
        NoteClip((canvas.TotalMatrix, shape));
    }

    /// <param name="shape">It mustn't bend any more.</param>
    public void Clip(SKPath shape, SKClipOperation operation = SKClipOperation.Intersect)
    {
        canvas.Save();
        canvas.ClipPath(shape, operation, antialias: true);
        NoteClip((operation, canvas.TotalMatrix, shape.Handle, shape.Bounds));
    }

    public void Unclip() => canvas.Restore();

    /// <summary>For what fills the screen, or the canvas' clip, and has no sharp edges.</summary>
    /// <param name="isUnchanged">It looks as it did when a sheet of it was drawn last.</param>
    /// <returns>Whether it was drawn on a new sheet, which may serve the next frames too.</returns>
    public bool DrawSoft(Action<SKCanvas> draw, bool isUnchanged = false)
    {
        if (mustHurry) return softSheet.Draw(Canvas, draw, isUnchanged);
        draw(Canvas);
        return false;
    }

    /// <summary>
    /// For what consists of many outlines. In a picture away from the frames the card would first have to learn each kind of them,
    /// which takes far longer than drawing them without it.
    /// </summary>
    /// <param name="reach">Where they lie.</param>
    public void DrawOutlines(SKRect reach, Action<Painter> draw)
    {
        if (mustHurry || Canvas.Context is null)
        {
            draw(this);
            return;
        }
        var area = SKRectI.Ceiling(canvas.TotalMatrix.MapRect(reach), outwards: true);
        if (!area.IntersectsWith(canvas.DeviceClipBounds)) return;
        area.Intersect(canvas.DeviceClipBounds);
        using var sheet = SKSurface.Create(new SKImageInfo(area.Width, area.Height));
        sheet.Canvas.SetMatrix(canvas.TotalMatrix.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
        DrawOn(sheet.Canvas, draw);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawSurface(sheet, area.Left, area.Top);
        canvas.Restore();
    }

    /// <summary>Interrupts the drawing for a picture that lies elsewhere.</summary>
    internal void DrawOn(SKCanvas other, Action<Painter> draw)
    {
        var interrupted = canvas;
        canvas = other;
        try { draw(this); }
        finally { canvas = interrupted; }
    }

    /// <summary>The largest rectangle of a shape in the middle of a place.</summary>
    public static SKRect Keep(SKSize shape, SKRect place) => place.AspectFit(shape);

    internal void Draw(Print print, SKRect box, SKRect place, SKColor tint, float grey)
    {
        float x = place.Width / box.Width, y = place.Height / box.Height;
        var area = new SKRect(place.Left + (print.Area.Left - box.Left) * x, place.Top + (print.Area.Top - box.Top) * y,
            place.Left + (print.Area.Right - box.Left) * x, place.Top + (print.Area.Bottom - box.Top) * y);
        float shrinking = Math.Max(Math.Abs(x), Math.Abs(y)) * PixelScale / print.Scale;
        Draw(shrinking < MuchSmaller ? print.Shrinkable : print.Image, area, shrinking, tint, grey);
    }

    /// <summary>Shows a picture that somebody has made for this place, sharp as soon as it stands still.</summary>
    public void Draw(SKImage image, SKRect place) => Draw(image, place, place.Width * PixelScale / image.Width, SKColors.White, 0);

    private void Draw(SKImage image, SKRect area, float shrinking, SKColor tint, float grey)
    {
        Note(area, (image.UniqueId, area, tint, grey, isStill));
        picture.Color = SKColors.White.WithAlpha(Alpha(tint.Alpha));
        picture.ColorFilter = filters.For(tint, grey);
        if (isStill && shrinking is > 1 / Prints.SameScale and < Prints.SameScale && IsUpright)
            DrawOnWholePixels(image, area);
        else
            canvas.DrawImage(image, area, shrinking < MuchSmaller ? Smaller : Smooth, picture);
    }

    /// <summary>Finds out which prints pieces are going to need, and at which scales.</summary>
    internal IReadOnlyCollection<(Prints Prints, float Scale)> Rehearse(IEnumerable<IPrinted> pieces, Matrix4x4 cameraView)
    {
        var found = rehearsed = [];
        Begin(nowhere, cameraView);
        try
        {
            foreach (var piece in pieces)
            {
                if (piece is not Component { IsGone: false } component) continue;
                PlaceAt(component.Node);
                piece.Draw(this);
            }
            return found;
        }
        finally
        {
            rehearsed = null;
        }
    }

    /// <summary>Another number when the clips around a piece are others.</summary>
    internal int ClipLook { get; set; }

    /// <summary>Somebody has asked for the canvas since this was set to false.</summary>
    internal bool IsCanvasTaken { get; set; }

    /// <summary>How a piece is going to look. Nothing is drawn.</summary>
    internal PieceLook LookOf(IDrawn piece)
    {
        var (target, unknown, opacity) = (canvas, Unknown, Opacity);
        (looks, reach, isMoving) = (new HashCode(), SKRect.Empty, false);
        looks.Add((target.TotalMatrix, Area, Opacity, ClipLook));
        (isLooking, IsCanvasTaken) = (true, false);
        try { if (!TryTell(piece)) return unknown; }
        // When it is really drawn, the log will hear of it.
        catch (Exception) { return unknown; }
        finally { (canvas, isLooking, Opacity) = (target, false, opacity); }
        if (!reach.IsEmpty) reach.Inflate(SmoothEdge, SmoothEdge);
        reach.Intersect(unknown.Reach);
        return new(isMoving ? null : looks.ToHashCode(), reach);
    }

    /// <summary>How a piece looks of which nothing is known.</summary>
    internal PieceLook Unknown => new(null, canvas.DeviceClipBounds);

    /// <summary>For pieces that tell how they will look.</summary>
    /// <param name="area">What the piece may cover, in units of its node.</param>
    /// <param name="look">Another number when it looks different; none when it does so in every frame.</param>
    public void Tell(SKRect area, int? look)
    {
        Note(area, look);
        isMoving |= look is null;
    }

    /// <summary>The same for those that move over the whole view.</summary>
    public void TellOfMovement() => Tell(canvas.LocalClipBounds, null);

    /// <returns>False for pieces that the painter can't follow.</returns>
    private bool TryTell(IDrawn piece)
    {
        if (piece is ITelling telling)
        {
            // Others may use the same numbers.
            looks.Add(telling);
            telling.Tell(this);
            return true;
        }
        if (piece is not IPrinted) return false;
        // Pieces that failed may have left clips.
        nowhere.RestoreToCount(1);
        nowhere.SetMatrix(canvas.TotalMatrix);
        canvas = nowhere;
        piece.Draw(this);
        return !IsCanvasTaken;
    }

    private void NoteClip<T>(T look)
    {
        if (isLooking) looks.Add(look);
        else ClipLook = HashCode.Combine(ClipLook, look);
    }

    private void Note<T>(SKRect area, T look)
    {
        if (!isLooking) return;
        looks.Add(look);
        var covered = canvas.TotalMatrix.MapRect(area);
        reach = reach.IsEmpty ? covered : SKRect.Union(reach, covered);
    }

    private Print PrintFrom(Prints prints, float scale)
    {
        if (rehearsed is not null)
        {
            rehearsed.Add((prints, scale));
            return Print.Blank;
        }
        long start = Stopwatch.GetTimestamp();
        var print = prints.At(scale, keepsSize, HasteNow);
        HasPrintedSince(start);
        return print;
    }

    private Haste HasteNow => stage.Pictures.IsPatient ? Haste.None : HasTimeToPrint ? Haste.Some : Haste.Great;

    /// <summary>False once this frame has made as many prints as it can afford.</summary>
    internal bool HasTimeToPrint => !mustHurry || printed <= PrintingTime;

    /// <param name="start">A time stamp.</param>
    internal void HasPrintedSince(long start) => printed += Stopwatch.GetElapsedTime(start);

    /// <summary>The stage has ended.</summary>
    internal void End()
    {
        softSheet.Dispose();
        papers.Clear();
    }

    /// <summary>To be called once a frame, before its first camera.</summary>
    internal void BeginFrame() => printed = TimeSpan.Zero;

    /// <summary>Keeps edges sharp that would otherwise fall between two pixels.</summary>
    private void DrawOnWholePixels(SKImage image, SKRect area)
    {
        var corner = canvas.TotalMatrix.MapPoint(area.Left, area.Top);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(image, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, picture);
        canvas.Restore();
    }

    private bool IsUpright
    {
        get
        {
            var m = canvas.TotalMatrix;
            return m is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 } && MathF.Abs(m.ScaleX - m.ScaleY) < .001f * m.ScaleY;
        }
    }

    /// <param name="isFrame">The next one is due soon; a single picture may take its time.</param>
    internal void Begin(SKCanvas target, Matrix4x4 cameraView, bool isFrame = false)
    {
        mustHurry = isFrame && !stage.Pictures.IsPatient;
        canvas = target;
        view = cameraView;
        Opacity = 1;
    }

    /// <param name="isSeen">False for a node that this camera passes by on its way to others.</param>
    internal void PlaceAt(Node node, bool isSeen = true)
    {
        var m = node.World * view;
        // The node's y goes up, the drawing's goes down.
        canvas.SetMatrix(new SKMatrix(m.M11, -m.M21, m.M41, m.M12, -m.M22, m.M42, 0, 0, 1));
        PixelScale = MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22);
        var at = new Vector3(m.M41, m.M42, PixelScale);
        // What has just come is often on the move already: while there is time for but one frame, any print of it will do.
        var before = node.DrawnAt ?? (at, !mustHurry);
        isStill = before.Place == at;
        bool isSameSize = before.Place.Z == at.Z;
        // A movement that only pauses for a frame isn't worth a print.
        keepsSize = isSameSize && before.KeptSize;
        if (isSeen) node.DrawnAt = (at, isSameSize);
        Area = node.Rect?.Drawn ?? SKRect.Empty;
    }

    private SKPaint Shape(SKPaintStyle style, SKColor color, float width)
    {
        if (isLooking) looks.Add((style, color, width));
        shape.Style = style;
        shape.Color = color.WithAlpha(Alpha(color.Alpha));
        shape.StrokeWidth = width;
        return shape;
    }

    private byte Alpha(byte alpha) => (byte)MathF.Round(alpha * Math.Clamp(Opacity, 0, 1));
}
