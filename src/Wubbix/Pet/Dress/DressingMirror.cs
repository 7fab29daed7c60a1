/*
 * Draws an arched mirror with lamps along its frame and moves it in and out of view. Build hangs
 * the component on a hidden node, which Show and Hide then animate. Celebrate sets sinceRound to
 * 0, Update lets it grow, and Draw turns it into a brightness for each lamp. Frame and PlaceLamps
 * work out the same arch separately, so a change of shape has to be made in both.
 */
using System.Numerics;
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Pet;

/// <summary>The mirror that the pet is dressed in front of. It stands behind the face, so that hats stick out over its frame, and its lamps celebrate whatever is put on.</summary>
public sealed class DressingMirror : Component, IUpdated, IDrawn
{
    private const float Width = 508, FrameWidth = 34, FromTop = 134, FromBelow = 350;
    private const float LampSize = 80, LampPitch = 120, Dimmed = .62f;

    // Seconds.
    private const float SwapEvery = .9f, RoundTime = .8f;

    private static readonly SKColor Glass = Palette.Paper.WithAlpha(20), Shine = Palette.Paper.WithAlpha(30);

    /// <summary>
    /// Coordinates start at the middle of the sheet, with y downwards. A sheet of 508 by 600 gives
    /// x 254, y 300, inner 220 and bend -46: the arch is a half circle round (0, -46), and the
    /// sides run straight down from there.
    /// </summary>
    private static readonly PaperStyle Frame = new(static sheet =>
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, inner = x - FrameWidth, bend = -y + x;
        string hole = Invariant($"M{-inner} {y}V{bend}A{inner} {inner} 0 0 1 {inner} {bend}V{y}Z");
        sheet.Fill(hole, Glass);
        using var glass = SKPath.ParseSvgPathData(hole);
        sheet.Canvas.Save();
        sheet.Canvas.ClipPath(glass, SKClipOperation.Intersect, true);
        sheet.Fill(Invariant($"M30 {-y}H140L{-x} {-y + 500}V{-y + 358}ZM170 {-y}H200L{-x} {-y + 578}V{-y + 540}Z"), Shine);
        sheet.Canvas.Restore();
        // The inner outline runs against the outer one, so the winding fill leaves the glass open.
        using var frame = SKPath.ParseSvgPathData(Invariant(
            $"M{-x} {y}V{bend}A{x} {x} 0 0 1 {x} {bend}V{y}ZM{inner} {y}V{bend}A{inner} {inner} 0 0 0 {-inner} {bend}V{y}Z"));
        sheet.Cut(frame, new Cut(Palette.DeepRose) { Edge = 6, Thickness = 0 }.Floating(8), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Palette.Rose };
            canvas.Translate(-7, -7);
            canvas.DrawPath(frame, paint);
            canvas.Translate(7, 7);
        });
    });

    private static readonly Clip Comes = new Clip().Y(0, -900).Y(.34f, 0, Ease.Appear), Goes = new Clip().Y(.2f, -1000, EaseFunc.QuadraticEaseIn);

    /// <summary>From the lower left over the arch to the lower right.</summary>
    private readonly List<Vector2> lamps = [];

    private Picture lamp = null!;
    /// <summary>
    /// Starting at RoundTime means that no round is running until Celebrate.
    /// </summary>
    private float fittedHeight, sinceRound = RoundTime;

    /// <summary>None until the pet's scene is there.</summary>
    public static DressingMirror? Instance => Stage.Current.Scenes.Get<DressingMirror>();

    /// <summary>On a canvas of its own, as the interface lies over the face.</summary>
    public static Node Build()
    {
        var canvas = Canvas.Build("DressingMirror");
        canvas.Add(new Node("Mirror", new Rect { AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 1), SizeDelta = new(Width, -FromTop - FromBelow), Position = new(0, (FromBelow - FromTop) / 2) })
        {
            new Paper(Frame), new DressingMirror(),
        }.Hidden());
        return canvas;
    }

    public void Show()
    {
        Node.Active = true;
        Node.Play(Comes);
    }

    public void Hide()
    {
        if (Node.ActiveInScene) Farewell.Hide(Node, Goes);
    }

    /// <summary>A light runs round once.</summary>
    public void Celebrate() => sinceRound = 0;

    public void Update() => sinceRound += Clock.Delta;

    public void Draw(Painter painter)
    {
        // The height follows the canvas, so the lamps are laid out anew when it changes;
        // fittedHeight starts at 0, which brings about the first layout.
        if (Node.Rect!.Height != fittedHeight) PlaceLamps();
        for (int i = 0; i < lamps.Count; i++)
            painter.Draw(lamp, SKRect.Create(lamps[i].X - LampSize / 2, lamps[i].Y - LampSize / 2, LampSize, LampSize),
                new PictureLook(PictureStyle.Plain) { Tint = SKColors.White.WithAlpha((byte)(255 * Brightness(i))) });
    }

    protected override void OnCreate() => lamp = Stage.Pictures["rooms/mirror-lamp"];

    /// <summary>At rest every second lamp is dimmed, and they take turns.</summary>
    private float Brightness(int place)
    {
        if (sinceRound < RoundTime)
        {
            // The head runs from 2 places before the first lamp to 2 places past the end. With 12
            // lamps it stands at 6 after .4 s: lamps 5 to 7 shine fully, lamp 8 at .7 and lamp 9
            // at .4.
            float head = sinceRound / RoundTime * (lamps.Count + 4) - 2;
            return Math.Clamp(1.3f - MathF.Abs(place - head) * .3f, .35f, 1);
        }
        // A turn lasts .9 s and fades during its first fifth: lamps of its parity rise from .62 to
        // 1 while the others sink. Each turn begins at the levels where the last one ended, so
        // nothing jumps.
        float turn = (float)(Clock.Time / SwapEvery % 2), share = Math.Clamp((turn - MathF.Floor(turn)) * 5, 0, 1);
        bool isBright = ((int)turn + place) % 2 == 0;
        return isBright ? Dimmed + (1 - Dimmed) * share : 1 - (1 - Dimmed) * share;
    }

    private void PlaceLamps()
    {
        // The middle of the frame: 237 lies halfway between its edges at 220 and 254.
        const float Radius = (Width - FrameWidth) / 2;
        fittedHeight = Node.Rect!.Height;
        float bend = -fittedHeight / 2 + Width / 2;
        lamps.Clear();
        // Inserting at the front puts the lowest lamp first, the order that lets the light run one
        // way. At height 600 a side gets lamps at -34, 86 and 206, so there are 12 with the arch.
        for (float y = bend + 12; y < fittedHeight / 2; y += LampPitch) lamps.Insert(0, new(-Radius, y));
        foreach (float angle in (float[])[206, 232, 257, 283, 308, 334])
            lamps.Add(new(Radius * MathF.Cos(angle * MathF.PI / 180), bend + Radius * MathF.Sin(angle * MathF.PI / 180)));
        for (float y = bend + 12; y < fittedHeight / 2; y += LampPitch) lamps.Add(new(Radius, y));
    }
}
