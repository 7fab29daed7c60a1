/*
 * Draws a palette as shaded balls in a turning box whose axes are the numbers of RGB, HSV or HSL.
 * Update sets the angle and rebuilds the balls when another space is chosen. Draw and OnTap both
 * take the turned places from Look and bring them to the screen with Project, so a tap finds a
 * ball where it is seen. The tuned colour is not in the list but is added by Look each time.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>Shows colours as balls in the space of their three numbers, so that gaps and clusters in a palette can be seen.</summary>
public sealed class ColorGraph(IEnumerable<KeyValuePair<string, SKColorF>> colours) : Component, IDrawn, IUpdated, ITapped
{
    public enum Type
    {
        RGB = 0,
        HSV = 1,
        HSL = 2,
    }

    private readonly record struct Ball(string Name, SKColorF Colour, Vector3 Place);

    /// <summary>
    /// Distance is from the viewer to the middle of the box. It must stay larger than half the
    /// box's depth, or the divisions by Distance + Z fail.
    /// </summary>
    private const float Size = 10, Distance = 40, Radius = .55f, SecondsARound = 10;

    private static readonly SKColor Frame = Palette.Cream.WithAlpha(50);

    private readonly List<Ball> balls = [];
    /// <summary>
    /// The space that the balls were placed for; Update compares it with ShownType.
    /// </summary>
    private Type _type;
    private float turned;

    public Type ShownType { get; set; } = Type.HSL;

    /// <summary>The one that is being tuned; its ball has a ring.</summary>
    public SKColorF NewColor { get; set; }

    public bool Rotate { get; set; } = true;

    /// <summary>Degrees that the view is high.</summary>
    public float Fov { get; set; } = 34;

    /// <summary>Told the name and numbers of a ball that is tapped.</summary>
    public Action<string>? Chosen { get; init; }

    /// <summary>
    /// Spread makes the box 10 wide and 13 high and deep. The factor 1.3 widens it to 13 for RGB,
    /// which gives a cube.
    /// </summary>
    private float Widest => ShownType == Type.RGB ? 1.3f : 1;
    /// <summary>
    /// Half the height divided by the tangent of half the angle: a node 620 high at 34 degrees
    /// gives about 1014.
    /// </summary>
    private float Focal => Node.Rect!.Height / 2 / MathF.Tan(Fov / 2 * MathF.PI / 180);
    /// <summary>
    /// The middle of the box is moved to the origin first; turned before that, the box would swing
    /// around a point beside its middle.
    /// </summary>
    private Matrix4x4 Turn => Matrix4x4.CreateTranslation(-Spread(new Vector3(Widest, 1, 1) / 2)) * Matrix4x4.CreateRotationY(turned);

    public Vector3 GetPosByColor(SKColorF colour) => Spread(ShownType switch
    {
        Type.RGB => new Vector3(colour.Red * Widest, colour.Green, colour.Blue),
        Type.HSV => GameUtils.GetVector3ColorHSV(colour).AsVector3(),
        Type.HSL => AsHSL(colour),
        _ => throw new ArgumentException($"Strange indeed: {ShownType}"),
    });

    public void Update()
    {
        // Taken from the clock, not summed up: 2.5 seconds into a round is a quarter turn. After a
        // pause the view jumps to the clock's angle.
        if (Rotate) turned = (float)(Clock.Time % SecondsARound / SecondsARound) * MathF.Tau;
        // While the source gives no colours, it is asked again at each update.
        if (ShownType != _type || balls.Count == 0) Build();
    }

    public void Draw(Painter painter)
    {
        DrawFrame(painter);
        // A larger Z is further away, so far balls are drawn first and near ones cover them.
        foreach (var (ball, place) in Look().OrderByDescending(static seen => seen.Place.Z))
            DrawBall(painter, Project(place), Radius * Focal / (Distance + place.Z), ball.Colour);
    }

    void ITapped.OnTap(Touch touch)
    {
        var finger = touch.On(Node);
        // The nearest ball is taken however far the finger is. The tuned colour is always among
        // them, so there is always one to find. The finger's Y runs opposite to the canvas, hence
        // the minus.
        var (name, colour, _) = Look().MinBy(seen => SKPoint.Distance(Project(seen.Place), new(finger.X, -finger.Y))).Ball;
        Chosen?.Invoke(string.Create(CultureInfo.InvariantCulture, $"Color-{name}-RGBA({colour.Red:0.000}, {colour.Green:0.000}, {colour.Blue:0.000}, {colour.Alpha:0.000})"));
    }

    /// <summary>
    /// Shares from 0 to 1 become places in the box: 0 is -5 on each axis, 1 is 5 across and 8 on
    /// the other two.
    /// </summary>
    private static Vector3 Spread(Vector3 shares) => shares * new Vector3(Size, Size * 1.3f, Size * 1.3f) - new Vector3(Size / 2);

    /// <summary>All balls as they lie before the viewer now.</summary>
    private IEnumerable<(Ball Ball, Vector3 Place)> Look()
    {
        var turn = Turn;
        return balls.Append(new("New", NewColor, GetPosByColor(NewColor))).Select(ball => (ball, Vector3.Transform(ball.Place, turn)));
    }

    private SKPoint Project(Vector3 place) => new(place.X * Focal / (Distance + place.Z), -place.Y * Focal / (Distance + place.Z));

    private void Build()
    {
        _type = ShownType;
        balls.Clear();
        foreach (var (name, colour) in colours) balls.Add(new(name, colour, GetPosByColor(colour)));
    }

    /// <summary>The edges of the space: without them nobody sees how near a ball is.</summary>
    private void DrawFrame(Painter painter)
    {
        var turn = Turn;
        // The three bits of a corner are its ends on X, Y and Z. An edge is drawn only from the
        // corner whose bit is 0, so each of the twelve comes once: corner 5 goes only to 7.
        for (int corner = 0; corner < 8; corner++)
            for (int axis = 1; axis < 8; axis *= 2)
                if ((corner & axis) == 0) painter.Canvas.DrawLine(At(corner), At(corner | axis), painter.Line(Frame, 2));

        SKPoint At(int corner) => Project(Vector3.Transform(Spread(new((corner & 1) * Widest, corner >> 1 & 1, corner >> 2)), turn));
    }

    private void DrawBall(Painter painter, SKPoint at, float radius, SKColorF colour)
    {
        var face = (SKColor)colour;
        painter.Canvas.DrawCircle(at, radius, painter.Fill((SKColor)Easings.Blend(face, SKColors.Black, .25f)));
        painter.Canvas.DrawCircle(at.X - radius * .12f, at.Y - radius * .14f, radius * .84f, painter.Fill(face));
        painter.Canvas.DrawCircle(at.X - radius * .34f, at.Y - radius * .4f, radius * .2f, painter.Fill(SKColors.White.WithAlpha(160)));
        // A palette ball of exactly the tuned colour gets the ring as well.
        if (colour == NewColor) painter.Canvas.DrawCircle(at, radius * 1.35f, painter.Line(SKColors.White, radius * .16f));
    }

    private static Vector3 AsHSL(SKColorF colour)
    {
        GameUtils.RGBToHSL(colour, out float hue, out float saturation, out float lightness);
        return new(hue, saturation, lightness);
    }
}
