/*
 * Keeps the pieces in drawing order and draws them as one textured mesh, four corners and two
 * triangles for each. Adding a piece sorts it in and gives it texture corners in a sheet that
 * holds one cell per distinct sprite. A new sprite only drops the sheet; the next drawing paints
 * it again, then lays out corners and tones afresh from where the pieces are now. The arrays run
 * parallel to the list of pieces, so a piece's index times four finds its corners in each of them.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Draws all pieces of all decorations in one go.</summary>
internal sealed class DecoLayer(Slimer slimer) : Component, ITelling
{
    private const int Cell = 128; // pixels
    private const int Columns = 8;

    /// <summary>
    /// Clockwise from the upper left, y up. The triangles 0-1-2 and 2-3-0 rely on this order.
    /// </summary>
    private static readonly Vector2[] Corners = [new(-.5f, .5f), new(.5f, .5f), new(.5f, -.5f), new(-.5f, -.5f)];

    private readonly List<ChildSlime> pieces = [];
    private readonly List<DecoSprite> sprites = [];
    private readonly SKPaint paint = new();
    private SKImage? sheet;
    private Action<SKCanvas>? draw;
    private float opacity = 1;
    private SKPoint[] places = [];
    private SKPoint[] texturePlaces = [];
    private SKColor[] tones = [];
    private ushort[] triangles = [];

    public void Add(ChildSlime piece)
    {
        // Sprites are records and compare by value, so pieces that look alike share a cell.
        if (!sprites.Contains(piece.Sprite!))
        {
            sprites.Add(piece.Sprite!);
            DropSheet();
        }
        // Goes behind pieces of the same queue: a 2 added to 1, 2, 3 lands at index 2, before the
        // 3.
        int at = pieces.Count;
        while (at > 0 && pieces[at - 1].Sprite!.Queue > piece.Sprite!.Queue) at--;
        pieces.Insert(at, piece);
        if (4 * pieces.Count > places.Length) Grow(Math.Max(16, 2 * pieces.Count));
        // Insertion has moved the later pieces up by one, so their texture corners must be cut
        // again.
        for (int i = at; i < pieces.Count; i++) Cut(i);
    }

    public void Clear()
    {
        pieces.Clear();
        sprites.Clear();
        // The mesh takes whole arrays, so old corners would still be drawn; emptying them also
        // makes the next Add grow them anew.
        places = [];
        DropSheet();
    }

    public void Tell(Painter painter)
    {
        if (pieces.Count > 0) painter.TellOfMovement();
    }

    public void Draw(Painter painter)
    {
        painter.Canvas.Save();
        slimer.ClipToBowl(painter.Canvas);
        opacity = painter.Opacity;
        slimer.DrawEndless(painter.Canvas, draw ??= canvas => Draw(canvas, opacity));
        painter.Canvas.Restore();
    }

    public void Draw(SKCanvas canvas, float opacity)
    {
        if (pieces.Count == 0) return;
        if (sheet is null) PaintSheet();
        slimer.LeadPieces();
        for (int i = 0; i < pieces.Count; i++) Lay(i, pieces[i], opacity);
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texturePlaces, tones, triangles);
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    protected override void OnDestroy()
    {
        DropSheet();
        paint.Dispose();
    }

    private void Lay(int index, ChildSlime piece, float opacity)
    {
        // The picture fills only .8 of its cell, so a piece of scale .8 needs a square of side 1.
        var side = piece.Scale / DecoSprite.Share;
        var right = Vector3.Transform(Vector3.UnitX, piece.Rotation) * side.X;
        var up = Vector3.Transform(Vector3.UnitY, piece.Rotation) * side.Y;
        // Pieces that are pressed in lie in the shade.
        float shine = Math.Clamp(slimer.ChildLight.Intensity * (1 - .12f * piece.Position.Z), .45f, 1);
        // The root keeps more blue in the shade: at .45, blue stays near .67.
        var tone = (SKColor)new SKColorF(shine, shine, MathF.Sqrt(shine), opacity);
        for (int i = 0; i < Corners.Length; i++)
        {
            var place = piece.Position + Corners[i].X * right + Corners[i].Y * up;
            places[4 * index + i] = new SKPoint(place.X, -place.Y);
            tones[4 * index + i] = tone;
        }
    }

    /// <summary>Gives a piece its part of the sheet.</summary>
    private void Cut(int index)
    {
        var cell = CellOf(sprites.IndexOf(pieces[index].Sprite!));
        for (int i = 0; i < Corners.Length; i++)
            texturePlaces[4 * index + i] = new SKPoint(cell.MidX + Corners[i].X * Cell, cell.MidY - Corners[i].Y * Cell);
    }

    /// <summary>Places that no piece needs yet have no size.</summary>
    private void Grow(int count)
    {
        Array.Resize(ref places, 4 * count);
        Array.Resize(ref texturePlaces, 4 * count);
        Array.Resize(ref tones, 4 * count);
        triangles = [.. Enumerable.Range(0, count).SelectMany(static i => (ushort[])[(ushort)(4 * i), (ushort)(4 * i + 1), (ushort)(4 * i + 2), (ushort)(4 * i + 2), (ushort)(4 * i + 3), (ushort)(4 * i)])];
    }

    private static SKRect CellOf(int sprite) => SKRect.Create(sprite % Columns * Cell, sprite / Columns * Cell, Cell, Cell);

    private void PaintSheet()
    {
        // Rows are rounded up: nine sprites need two, so 256 pixels.
        using var surface = SKSurface.Create(new SKImageInfo(Columns * Cell, (sprites.Count + Columns - 1) / Columns * Cell));
        for (int i = 0; i < sprites.Count; i++) sprites[i].Paint(surface.Canvas, CellOf(i));
        sheet = surface.Snapshot();
        using var shader = sheet.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        paint.Shader = shader;
    }

    private void DropSheet()
    {
        paint.Shader = null;
        sheet?.Dispose();
        sheet = null;
    }
}
