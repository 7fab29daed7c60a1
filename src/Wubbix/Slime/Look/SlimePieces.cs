/*
 * Scatters small shapes over the relief's points once, then draws them all in one atlas call per
 * frame. The constructor fixes each piece's shape, colour, size and angle and paints one white
 * sprite per shape. Draw asks the skin where each piece's point is now, how the surface leans
 * there and how bright it is, and refills the transforms and colours from that. Pieces, sprites,
 * transforms and colours are parallel arrays, so an index must mean the same piece in all four.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Bubbles, glitter and sprinkles that float just under the surface and move with it.</summary>
public sealed class SlimePieces : IDisposable
{
    private const int Cell = 64;
    /// <summary>
    /// A fixed seed gives the same recipes the same layout each time.
    /// </summary>
    private const int Seed = 7;

    // How far a piece seems to shift when the surface above it leans.
    private const float Refraction = .05f;

    /// <summary>
    /// Moves a sprite far to the left, so a hidden piece keeps its index in the arrays.
    /// </summary>
    private static readonly SKRotationScaleMatrix OutOfSight = SKRotationScaleMatrix.CreateTranslation(-1e4f, 0);

    private readonly Piece[] pieces;
    private readonly SKImage sheet;
    private readonly SKRect[] sprites;
    private readonly SKRotationScaleMatrix[] transforms;
    private readonly SKColor[] colours;
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <param name="Column">Column and row of the relief's point that it rides on.</param>
    /// <param name="Glint">For flakes, the way it faces: it flashes when the surface leans that way.</param>
    private readonly record struct Piece(PieceShape Shape, SKColor Colour, int Column, int Row, float Size, float Angle, Vector2 Glint);

    public SlimePieces(PieceRecipe[] recipes)
    {
        var random = new Random(Seed);
        pieces = [.. recipes.SelectMany(recipe => Enumerable.Range(0, recipe.Count).Select(i => Scatter(recipe, i, random)))];
        // The shape's enum value picks its cell, which works because the values run from 0 without
        // gaps.
        sprites = [.. pieces.Select(piece => SKRect.Create((int)piece.Shape * Cell, 0, Cell, Cell))];
        transforms = new SKRotationScaleMatrix[pieces.Length];
        colours = new SKColor[pieces.Length];
        sheet = PaintSheet();
    }

    public void Dispose()
    {
        sheet.Dispose();
        paint.Dispose();
    }

    /// <summary>
    /// Colours are dealt out in turn, so a recipe with a count above 0 needs at least one.
    /// Multiplying two random numbers favours small pieces: with sizes 1 to 3 the average is 1.5,
    /// not 2. Adding, dropping or reordering a random call changes the layout of what follows.
    /// </summary>
    private static Piece Scatter(PieceRecipe recipe, int index, Random random) => new(
        recipe.Shape,
        SKColor.Parse(recipe.Colours[index % recipe.Colours.Length]),
        random.Next(SlimeRelief.Columns),
        random.Next(SlimeRelief.Rows),
        recipe.Size[0] + (recipe.Size[1] - recipe.Size[0]) * random.NextSingle() * random.NextSingle(),
        recipe.Shape == PieceShape.Bubble ? 0 : random.NextSingle() * MathF.Tau,
        new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1));

    internal void Draw(SKCanvas canvas, SlimeSkin skin, double seconds)
    {
        for (int i = 0; i < pieces.Length; i++) Place(i, skin);
        // Modulate multiplies the white sprite by the piece's colour, so the sprite's own alpha
        // still shapes the result.
        canvas.DrawAtlas(sheet, sprites, transforms, colours, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    private void Place(int i, SlimeSkin skin)
    {
        ref readonly var piece = ref pieces[i];
        if (!skin.TryFind(piece.Column, piece.Row, out var place, out var lean, out float light))
        {
            transforms[i] = OutOfSight;
            return;
        }
        float scale = piece.Size / Cell;
        // The last two arguments make the sprite's middle the pivot, so the piece turns about its
        // own centre and that centre lands on the shifted place.
        transforms[i] = SKRotationScaleMatrix.Create(scale, piece.Angle, place.X - lean.X * Refraction, place.Y - lean.Y * Refraction, Cell / 2f, Cell / 2f);
        // A flake keeps its colour and changes only in opacity, from about 70 when it faces
        // elsewhere to 255 when the lean matches its glint.
        colours[i] = piece.Shape == PieceShape.Flake
            ? piece.Colour.WithAlpha((byte)(70 + 185 * Flash(lean, piece.Glint)))
            : Shaded(piece.Colour, .6f + .4f * light);
    }

    private static float Flash(Vector2 lean, Vector2 glint)
    {
        // Falls off quickly: a distance of 0 gives 1, .5 gives about .1, and 1 almost nothing.
        float miss = Vector2.DistanceSquared(lean, glint);
        return MathF.Exp(-9 * miss);
    }

    /// <summary>
    /// Blue falls by the square root, so shade turns bluish: at .64 red and green keep 64 %, blue
    /// 80 %.
    /// </summary>
    private static SKColor Shaded(SKColor colour, float light) =>
        new((byte)(colour.Red * light), (byte)(colour.Green * light), (byte)(colour.Blue * MathF.Sqrt(light)), colour.Alpha);

    /// <summary>All shapes in white, side by side, so that any colour can be laid on them.</summary>
    private static SKImage PaintSheet()
    {
        var shapes = Enum.GetValues<PieceShape>();
        using var surface = SKSurface.Create(new SKImageInfo(shapes.Length * Cell, Cell));
        var canvas = surface.Canvas;
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        foreach (var shape in shapes)
        {
            canvas.Save();
            canvas.Translate((int)shape * Cell + Cell / 2f, Cell / 2f);
            // Shapes are drawn in -1..1, which becomes 60 of the cell's 64 pixels. The 2 left on
            // each side keep smooth sampling from picking up a neighbour.
            canvas.Scale(Cell / 2f - 2);
            Paint(canvas, shape, fill);
            canvas.Restore();
        }
        return surface.Snapshot();
    }

    private static void Paint(SKCanvas canvas, PieceShape shape, SKPaint fill)
    {
        switch (shape)
        {
            case PieceShape.Bubble:
                PaintBubble(canvas);
                break;
            case PieceShape.Sprinkle:
                canvas.DrawRoundRect(-.95f, -.36f, 1.9f, .72f, .36f, .36f, fill);
                break;
            case PieceShape.Bead:
                canvas.DrawCircle(0, 0, .9f, fill);
                break;
            // Flakes come here too and get the diamond that Outline returns for a shape it doesn't
            // list.
            default:
                using (var path = SKPath.ParseSvgPathData(Outline(shape)))
                    canvas.DrawPath(path, fill);
                break;
        }
    }

    private static void PaintBubble(SKCanvas canvas)
    {
        // The faint body, bright spot and rim differ in alpha, since colour comes only from the
        // tint laid on later.
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(75) };
        canvas.DrawCircle(0, 0, .9f, paint);
        paint.Color = SKColors.White;
        canvas.DrawCircle(-.32f, -.35f, .2f, paint);
        paint.IsStroke = true;
        paint.StrokeWidth = .13f;
        paint.Color = SKColors.White.WithAlpha(210);
        canvas.DrawCircle(0, 0, .88f, paint);
    }

    private static string Outline(PieceShape shape) => shape switch
    {
        PieceShape.Heart => "M0 .85C-.5 .5 -.95 .1 -.95 -.3C-.95 -.85 -.25 -.95 0 -.45C.25 -.95 .95 -.85 .95 -.3C.95 .1 .5 .5 0 .85Z",
        PieceShape.Star => "M0 -.95L.28 -.38L.9 -.29L.45 .15L.56 .77L0 .48L-.56 .77L-.45 .15L-.9 -.29L-.28 -.38Z",
        _ => "M0 -.95L.55 0L0 .95L-.55 0Z",
    };
}
