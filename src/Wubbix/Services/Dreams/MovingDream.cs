/*
 * Builds the dream's cloud and moves it through one of four prepared drifts. A start sets the
 * number of the drift and fires the trigger; the animator picks the matching clip, which calls
 * EnableDream at its beginning and DisableDream at its end. Both go through SetEnabled, which
 * tells the manager whether a dream is on. The clips find their nodes by name, so the names given
 * in Build must match those used in the moves and in Drift.
 */
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>The dream itself: a cloud of paper that drifts over the pet's head.</summary>
public sealed class MovingDream(CrossDreamsManager manager) : Component
{
    /// <summary>
    /// The highest number, not the count: it must keep step with the MovingType moves below, which
    /// run from 0 to 3.
    /// </summary>
    private const int MAX_ANIM_INDEX = 3;
    private const string StartingPos = "StartingPos", StartMoving = "StartMoving", MovingType = "MovingType";

    private const string Outline = "M-104 80C-150 82 -172 42 -146 12C-172 -26 -136 -70 -90 -58C-70 -112 64 -114 84 -60C132 -72 174 -28 146 12C170 44 146 84 104 80C80 102 34 104 10 86C-16 106 -72 106 -104 80Z";

    private static readonly SKColor Cloud = new(0xFFF7EAF8), CloudShade = new(0xFFD8BFE4);

    private static readonly PaperStyle CloudPaper = new(static sheet => sheet.Cut(Outline, new Cut(Cloud, CloudShade) { Thickness = 8 }.Floating(8)));
    private static readonly PaperStyle PuffPaper = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Width), new Cut(Cloud, CloudShade) { Edge = 4, Thickness = 3 }));

    /// <summary>From the head up.</summary>
    private static readonly (string Name, float X, float Y, float Size)[] Puffs = [("Puff1", -100, -170, 12), ("Puff2", -94, -148, 20), ("Puff3", -78, -122, 30)];

    /// <summary>The cloud keeps between the buttons at both sides.</summary>
    private static readonly Choreography Moves = new Choreography()
        .On(StartingPos, new Clip().Of("Shape").Hide())
        .On(StartMoving, Drift((0, 0), (20, 10), (-30, -6), (8, 4)), "Drift0", $"{MovingType}=0")
        .On(StartMoving, Drift((-32, -8), (-10, 14), (22, -2), (10, 10)), "Drift1", $"{MovingType}=1")
        .On(StartMoving, Drift((16, 6), (0, -10), (-24, 8), (-34, -4)), "Drift2", $"{MovingType}=2")
        .On(StartMoving, Drift((0, -12), (-32, 4), (0, 16), (22, 0)), "Drift3", $"{MovingType}=3");

    private readonly Animator _animator = new(Moves);

    /// <summary>The dream leads out of the game.</summary>
    public Node AdIcon { get; } = new("AdIcon", Rect.Centre(54, 54).Shift(126, 66)) { new Image("marks/way-out") };

    public Node Build(Image picture, Image front, Label title)
    {
        var window = new Node("Window", Rect.Fill()) { new Mask { Outline = Outline }, new Node("Picture", Rect.Centre(356, 216)) { picture }, new Node("Front", Rect.Centre(356, 216)) { front } };
        // Mask and cloud share one outline, so the smaller window leaves a rim of cloud visible
        // around the picture.
        window.Scale = .86f;
        var shape = new Node("Shape", Rect.Fill()) { new Button(manager.OnCrossDreamPressed), new ButtonSound() };
        foreach (var (name, x, y, size) in Puffs) shape.Add(new Node(name, Rect.Centre(size, size).Shift(x, y)) { new Paper(PuffPaper) });
        shape.Add(new Node("Cloud", Rect.Fill())
        {
            new Node("Paper", Rect.Fill()) { new Paper(CloudPaper) },
            window,
            new Node("Title", Rect.Centre(10, 40).Shift(0, -88)) { new Paper(PaperStyle.Toast), title, new FitText(title) { Margin = 44 } },
            AdIcon,
        });
        return new("MovingDream", Rect.Centre(320, 200)) { this, _animator, shape };
    }

    public void SetEnabled(bool isActive)
    {
        manager.IsActive = isActive;
        // Only the end fires a trigger; at the start the drift is already running when its cue
        // comes here.
        if (!isActive) _animator.Fire(StartingPos);
    }

    public void EnableDream() => SetEnabled(true);
    public void DisableDream() => SetEnabled(false);

    public void StartSpecificMovingAnimation(int index)
    {
        // The number comes before the trigger, which chooses the move by it; the other way round
        // the previous dream's drift would be chosen.
        _animator.Set(MovingType, index);
        _animator.Fire(StartMoving);
    }

    /// <summary>
    /// Next leaves out its upper bound, so + 1 lets 3 come up.
    /// </summary>
    public void StartRandomMovingAnimation() => StartSpecificMovingAnimation(Stage.Random.Next(MAX_ANIM_INDEX + 1));

    /// <summary>Puffs rise from the head, the cloud grows out of them, drifts about and dissolves.</summary>
    private static Clip Drift(params (float X, float Y)[] way)
    {
        const float Leg = 2.8f, PuffsApart = .08f, Gone = .3f;
        var clip = new Clip().Cue(nameof(EnableDream));
        // Four points make three legs: end is 2.8 * 3 = 8.4 seconds, and the cloud waits 3 * .08 =
        // .24 for the puffs.
        float end = Leg * (way.Length - 1), cloud = Puffs.Length * PuffsApart;
        for (int i = 0; i < way.Length; i++)
        {
            clip.X(Leg * i, way[i].X, EaseFunc.SineEaseInOut).Turn(Leg * i, i % 2 == 0 ? -2 : 2, EaseFunc.SineEaseInOut);
            clip.Y(Leg * i, way[i].Y, EaseFunc.SineEaseInOut);
        }
        // The second key at scale 0 holds a puff back until its turn: Puff2 starts at .08 and is
        // full at .28. The puffs shrink together from 8.4 to 8.7.
        for (int i = 0; i < Puffs.Length; i++)
            clip.Of(Puffs[i].Name).Scale(0, 0).Scale(i * PuffsApart, 0).Scale(i * PuffsApart + .2f, 1, EaseFunc.BackEaseOut).Scale(end, 1).Scale(end + Gone, 0, EaseFunc.CubicEaseIn);
        clip.Of("Cloud").Scale(0, 0).Scale(cloud, 0).Scale(cloud + .35f, 1, EaseFunc.BackEaseOut).Scale(end, 1).Scale(end + Gone, 0, EaseFunc.CubicEaseIn);
        // Clears IsActive, without which StartNewCrossDream would refuse the next dream.
        return clip.Call(nameof(DisableDream));
    }
}
