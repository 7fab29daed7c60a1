/*
 * Projects a palette as shaded balls inside a turning wire frame. Update advances the angle and
 * refills the list of balls when the colour space changes; Draw centres, turns and projects them
 * with its own perspective, then paints from far to near. Spread is the common scale for balls,
 * frame and centre, so a change there moves them together. Colours are read when the list is
 * filled, while NewColor is placed afresh at every draw.
 */
using System.Numerics;
using SkiaSharp;

namespace Screens;

/// <summary>Shows colours as balls in the space of their three numbers, so that gaps and clusters in a palette can be seen.</summary>
sealed class ColorGraph : Component, IDrawn, IUpdated
{
    public enum Type
    {
        RGB = 0,
        HSV = 1,
        HSL = 2,
    }

    /// <summary>
    /// Size and Distance are in units of the space, and Radius too; focal turns them into pixels.
    /// </summary>
    private const float Size = 10, Distance = 40, Radius = .55f, SecondsARound = 10;

    private static readonly SKColor Frame = Palette.Cream.WithAlpha(50);

    /// <summary>
    /// Places as computed for the space in _type, before turning.
    /// </summary>
    private readonly List<(Vector3 Place, SKColorF Colour)> balls = [];
    private Type _type;
    private float turned;

    public required IReadOnlyList<SKColorF> Colours { get; init; }

    public Type ShownType { get; set; } = Type.HSL;

    /// <summary>The one that is being tuned; its ball has a ring.</summary>
    public SKColorF NewColor { get; set; }

    public bool Rotate { get; set; } = true;

    /// <summary>Degrees that the view is high.</summary>
    public float Fov { get; set; } = 60;

    /// <summary>
    /// Spread gives the first axis 10 units and the others 13. Stretching red by 1.3 makes the RGB
    /// frame a cube of 13; hue keeps 10.
    /// </summary>
    private float Widest => ShownType == Type.RGB ? 1.3f : 1;

    public Vector3 GetPosByColor(SKColorF colour) => Spread(ShownType switch
    {
        Type.RGB => new Vector3(colour.Red * Widest, colour.Green, colour.Blue),
        Type.HSV => GameUtils.GetVector3ColorHSV(colour).AsVector3(),
        Type.HSL => AsHSL(colour),
        _ => throw new ArgumentException($"Strange indeed: {ShownType}"),
    });

    public void Update()
    {
        // One turn in ten seconds: at 2.5 seconds it is a quarter of Tau. With Rotate off the last
        // angle stays.
        if (Rotate) turned = (float)(Clock.Time % SecondsARound / SecondsARound) * MathF.Tau;
        // An empty list also counts as not built, which covers the first update whatever _type
        // holds.
        if (ShownType != _type || balls.Count == 0) Build();
    }

    public void Draw(Painter painter)
    {
        // The centre of the frame, (1.5, 1.5, 1.5) for RGB and (0, 1.5, 1.5) otherwise. It must
        // move to the origin before the rotation, or the space would swing round a point off its
        // middle.
        var middle = Spread(new Vector3(Widest, 1, 1) / 2);
        var turn = Matrix4x4.CreateTranslation(-middle) * Matrix4x4.CreateRotationY(turned);
        // Pixels per unit at depth one: a height of 1000 and 60 degrees give about 866, so a ball
        // at the centre has a radius of .55 * 866 / 40, about 12.
        float focal = painter.Area.Height / 2 / MathF.Tan(Fov / 2 * MathF.PI / 180);
        DrawFrame(painter, turn, focal);
        var seen = balls.Append((Place: GetPosByColor(NewColor), Colour: NewColor)).Select(ball => (Place: Vector3.Transform(ball.Place, turn), ball.Colour));
        // Greater Z is farther away, so near balls are painted last and cover the far ones.
        foreach (var (place, colour) in seen.OrderByDescending(static ball => ball.Place.Z))
            DrawBall(painter, Project(place, focal), Radius * focal / (Distance + place.Z), colour);
    }

    private static Vector3 Spread(Vector3 shares) => shares * new Vector3(Size, Size * 1.3f, Size * 1.3f) - new Vector3(Size / 2);

    /// <summary>
    /// Y is negated because the canvas counts downwards.
    /// </summary>
    private static SKPoint Project(Vector3 place, float focal) => new(place.X * focal / (Distance + place.Z), -place.Y * focal / (Distance + place.Z));

    /// <summary>The edges of the space: without them nobody sees how near a ball is.</summary>
    private void DrawFrame(Painter painter, Matrix4x4 turn, float focal)
    {
        // The three bits of a corner are its x, y and z. Going only from a clear bit to a set one
        // draws each of the twelve edges once, such as 5 to 7 along y.
        for (int corner = 0; corner < 8; corner++)
            for (int axis = 1; axis < 8; axis *= 2)
                if ((corner & axis) == 0) painter.Canvas.DrawLine(At(corner), At(corner | axis), painter.Line(Frame, 2));

        SKPoint At(int corner) => Project(Vector3.Transform(Spread(new((corner & 1) * Widest, corner >> 1 & 1, corner >> 2)), turn), focal);
    }

    private void Build()
    {
        _type = ShownType;
        balls.Clear();
        foreach (var colour in Colours) balls.Add((GetPosByColor(colour), colour));
    }

    private void DrawBall(Painter painter, SKPoint at, float radius, SKColorF colour)
    {
        var face = (SKColor)colour;
        painter.Canvas.DrawCircle(at, radius, painter.Fill((SKColor)Easings.Blend(face, SKColors.Black, .25f)));
        painter.Canvas.DrawCircle(at.X - radius * .12f, at.Y - radius * .14f, radius * .84f, painter.Fill(face));
        painter.Canvas.DrawCircle(at.X - radius * .34f, at.Y - radius * .4f, radius * .2f, painter.Fill(SKColors.White.WithAlpha(160)));
        // Compared by colour, so a palette ball equal to NewColor gets the ring too.
        if (colour == NewColor) painter.Canvas.DrawCircle(at, radius * 1.35f, painter.Line(SKColors.White, radius * .16f));
    }

    private static Vector3 AsHSL(SKColorF colour)
    {
        GameUtils.RGBToHSL(colour, out float hue, out float saturation, out float lightness);
        return new(hue, saturation, lightness);
    }
}
