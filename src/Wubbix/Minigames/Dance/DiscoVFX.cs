/*
 * Builds the disco scenery on a canvas of its own and answers right steps with showers of
 * particles. Build returns the canvas with the scenery node hidden in it; Show and Hide switch
 * that node, and Show also lets the ball drop in. RhythmGame reaches SpawnVFX through Instance,
 * which may be null. SpawnVFX starts a shower only when none is playing, and last remembers which
 * one it took.
 */
namespace Wubbix.Minigames;

/// <summary>A mirror ball over the pet, and its light on the jelly. Right steps are answered by a shower of colours somewhere.</summary>
public sealed class DiscoVFX : Component
{
    /// <summary>
    /// Starts 420 above its place, falls 14 past it and settles at .7 seconds.
    /// </summary>
    private static readonly Clip Comes = new Clip().Y(0, 420).Y(.5f, -14, EaseFunc.QuadraticEaseOut).Y(.7f, 0);

    private static readonly PaperStyle Cord = new(static sheet =>
    {
        // The plum line on top of this wider one leaves a rim of (13 - 5) / 2 = 4 on either side.
        sheet.Line(FormattableString.Invariant($"M0 {-sheet.Height / 2}V{sheet.Height / 2}"), Palette.Paper, 13);
        sheet.Line(FormattableString.Invariant($"M0 {-sheet.Height / 2}V{sheet.Height / 2}"), Palette.Plum, 5);
    });

    /// <summary>
    /// The cord hangs in the ball's node, so it moves along when Comes is played.
    /// </summary>
    private readonly Node ball = new("DiscoBall", Rect.OnBoard(300, 178, 168, 168))
    {
        new Node("Cord", Rect.Top(20, 900).PivotAt(.5f, 0).Shift(0, -14)) { new Paper(Cord) }, new Image("minigames/dance/disco-ball"),
    };

    private readonly Particles[] items = [.. Enumerable.Range(0, 3).Select(static _ => new Particles("disco-shower"))];
    private Particles? last;

    public static DiscoVFX? Instance => Stage.Current.Scenes.Get<DiscoVFX>();

    /// <summary>On a canvas of its own, as the face lies over the light.</summary>
    public static Node Build()
    {
        var canvas = Canvas.Build("Disco");
        var disco = new DiscoVFX();
        // The pools take .94, 1.22 and 1.06 seconds for a full breath, so they drift out of step
        // with each other; the hops of the three notes differ likewise.
        var node = new Node("DiscoVFX", Rect.Fill())
        {
            disco,
            Pool("PinkLight", Rect.OnBoard(96, 470, 560, 640), Palette.Rose, .47f), Pool("BlueLight", Rect.OnBoard(540, 640, 520, 700), new(0xFF5CD6FF), .61f), Pool("RoseLight", Rect.OnBoard(470, 1080, 600, 460), new(0xFFFF7FC0), .53f),
            new Node("Beams", Rect.OnBoard(300, 178, 0, 0)) { new Beams(Palette.Paper.WithAlpha(60)) },
            new Node("Sparks", Rect.OnBoard(300, 178, 0, 0)) { new DiscoSparks() },
            disco.ball,
            Note("note", Rect.OnBoard(70, 836, 70, 70), -12, .5f), Note("note-small", Rect.OnBoard(530, 800, 62, 62), 12, .6f), Note("note-small", Rect.OnBoard(62, 408, 50, 50), -10, .55f),
        };
        foreach (var item in disco.items) node.Add(new Node("Shower", Rect.Centre(0, 0)) { item });
        canvas.Add(node.Hidden());
        return canvas;
    }

    public void Show()
    {
        Node.Active = true;
        ball.Play(Comes);
    }

    public void Hide() => Node.Active = false;

    /// <summary>Nothing happens while the last shower still falls.</summary>
    public void SpawnVFX()
    {
        if (Array.Exists(items, static item => item.IsPlaying)) return;
        // The first time last is null and all three are free; later two remain, so the same shower
        // never comes twice running.
        var free = Array.FindAll(items, item => item != last);
        last = free[Stage.Random.Next(free.Length)];
        // From 190 left to 190 right of the middle, and 120 to 380 above it.
        last.Node.Rect!.Position = new((Stage.Random.NextSingle() - .5f) * 380, 120 + Stage.Random.NextSingle() * 260);
        last.Play();
    }

    /// <param name="seconds">From one hop to the next.</param>
    private static Node Note(string picture, Rect place, float degrees, float seconds) => new("Note", place)
    {
        new Animator(new Choreography().Start("Hop", new Clip().Turn(0, degrees).Y(seconds / 2, 22, EaseFunc.QuadraticEaseOut).Turn(seconds / 2, -degrees).Y(seconds, 0, EaseFunc.QuadraticEaseIn).Turn(seconds, degrees).Loop())),
        new Image("minigames/dance/" + picture),
    };

    /// <summary>A pool of coloured light that breathes.</summary>
    private static Node Pool(string name, Rect place, SkiaSharp.SKColor colour, float seconds) => new(name, place)
    {
        new Animator(new Choreography().Start("Breathe", new Clip().Opacity(0, .55f).Opacity(seconds, .9f, EaseFunc.SineEaseInOut).Opacity(2 * seconds, .55f, EaseFunc.SineEaseInOut).Loop())),
        new Group(), new Paper(new PaperStyle(sheet => DrawLight(sheet, colour))),
    };

    private static void DrawLight(Sheet sheet, SkiaSharp.SKColor colour)
    {
        using var paint = new SkiaSharp.SKPaint
        {
            Shader = SkiaSharp.SKShader.CreateRadialGradient(default, 1, [colour.WithAlpha(190), colour.WithAlpha(90), colour.WithAlpha(0)], [0, .5f, 1], SkiaSharp.SKShaderTileMode.Clamp),
        };
        // Stretches the unit circle to the sheet: 560 by 640 gives radii of 280 and 320.
        sheet.Canvas.Scale(sheet.Width / 2, sheet.Height / 2);
        sheet.Canvas.DrawCircle(0, 0, 1, paint);
    }
}
