using System.Numerics;
using SkiaSharp;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>The pet's face away from its slime, as large as on the drawing boards: it is in a mood, glances about and blinks.</summary>
public sealed class FacePortrait : Component, IUpdated, ITelling
{
    private const float MoodSeconds = .25f, BlinkSeconds = .2f;

    // A finger so far away turns the eyes all the way.
    private const float FarAway = 300;

    private static readonly FaceNumber[] Numbers = Enum.GetValues<FaceNumber>();

    private readonly FacePose from = new(), shown = new();
    private readonly FaceGaze gaze = new();
    private FaceSketch sketch = null!;
    private FacePose goal = null!;
    private IReadOnlyDictionary<SKColor, SKColor>? tones;
    private string mood = "rest";
    private bool isDyed;
    private float moodTime = MoodSeconds, untilBlink = 2;

    /// <summary>Name of a whole face in data/face/poses.json.</summary>
    public string Mood
    {
        get => mood;
        set
        {
            if (mood == value) return;
            mood = value;
            if (sketch is not null) Change();
        }
    }

    /// <summary>Takes on a mood at once, for a photo.</summary>
    public void Strike(string pose)
    {
        Mood = pose;
        moodTime = MoodSeconds;
        Update();
    }

    /// <summary>-1..1 to the right and down.</summary>
    public Vector2 Glance { get; set; }

    /// <summary>Whatever hides the lower half of the face needn't be drawn.</summary>
    public bool HasMouth { get; set; } = true;

    /// <summary>Looks at the finger, as long as there is one.</summary>
    /// <param name="view">Through which the player sees the face.</param>
    /// <param name="otherwise">-1..1 to the right and down.</param>
    public void Watch(Camera? view, Vector2 otherwise)
    {
        Glance = otherwise;
        if (view is null || Stage.Fingers.Active is not [var finger, ..]) return;
        LookTowards(view.ToNode(finger.Position, Node));
    }

    /// <summary>Looks at something on the same canvas.</summary>
    public void Watch(Node thing)
    {
        var place = Node.FromWorld(thing.Position);
        LookTowards(new(place.X, place.Y));
    }

    /// <summary>Of another slime, whose face it is; none is the pet's own, in the colours that it has just now.</summary>
    public SKColor? Jelly { get; init; }

    /// <summary>Takes on other colors than the pet's own, for good.</summary>
    public void Dye(SKColorF iris, SKColorF jelly)
    {
        isDyed = true;
        sketch.Dye(iris, jelly);
    }

    public void Update()
    {
        Dye();
        moodTime += Clock.RealDelta;
        float share = Ease.Soft.At(moodTime / MoodSeconds);
        foreach (var number in Numbers) shown[number] = from[number] + (goal[number] - from[number]) * share;
        shown[Breath] += .5f + .5f * (float)Math.Sin(Clock.RealTime * 2.1);
        shown[FaceNumber.Run] = (float)(Clock.RealTime % 1);
        if (!HasMouth) shown[Mouth] = shown[Blush] = 0;
        var iris = FaceGaze.FarthestIris * new Vector2(Glance.X, -Glance.Y);
        gaze.Turn(iris, iris);
        gaze.Lead(shown, follows: true, Clock.RealDelta);
        Blink();
        sketch.Show(shown);
    }

    public void Tell(Painter painter) => sketch.Tell(painter);
    public void Draw(Painter painter) => sketch.Draw(painter);

    protected override void OnCreate()
    {
        var script = Stage.One<FaceScript>();
        sketch = new(script);
        if (Jelly is { } jelly) Dye(script.Rig.Drawn("iris"), jelly);
        Change();
        moodTime = MoodSeconds;
        Update();
    }

    protected override void OnEnable() => Dye();

    private void LookTowards(Vector2 place) => Glance = Vector2.Clamp(new Vector2(place.X, -place.Y) / FarAway, -Vector2.One, Vector2.One);

    /// <summary>The pet may have changed its colours meanwhile.</summary>
    private void Dye()
    {
        var now = Stage.One<PetDyes>().Tones;
        if (now == tones || isDyed) return;
        tones = now;
        sketch.Dye(now);
    }

    private void Change()
    {
        from.Take(shown);
        goal = sketch.Pose(mood);
        moodTime = 0;
    }

    private void Blink()
    {
        untilBlink -= Clock.RealDelta;
        if (untilBlink > 0) return;
        float shut = MathF.Sin(MathF.PI * Math.Clamp(-untilBlink / BlinkSeconds, 0, 1));
        for (int side = 0; side < 2; side++) shown[LidL, side] += (1 - shown[LidL, side]) * shut;
        if (-untilBlink >= BlinkSeconds) untilBlink = 3 + 3 * Stage.Random.NextSingle();
    }
}
