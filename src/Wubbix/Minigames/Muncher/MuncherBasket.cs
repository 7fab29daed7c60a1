using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The pet's head, a wave in the jelly that runs from lane to lane with an open mouth.</summary>
public sealed class MuncherBasket : Component, IUpdated
{
    public enum State
    {
        IDLE = 1,
        MOVE = 2,
    }

    /// <summary>Seconds for each board unit.</summary>
    private const float StepDuration = .0012f;

    /// <summary>Where food is caught: above the floor, and how far beside the mouth. A moving head catches only at both ends of its way.</summary>
    private const float Reach = 268, HalfWidth = 62, EndWidth = 10;

    /// <summary>From the floor up to the mouth, and how much higher food begins to go in.</summary>
    private const float MouthHeight = 74, Midway = 62;

    /// <summary>How far the face runs ahead of the wave.</summary>
    private const float Lead = 16, Tilt = 8;

    /// <summary>From the edge of the drawing board: there the face would be cut off.</summary>
    private const float FaceRoom = 100;

    private static readonly Clip Gulp = new Clip().ScaleY(.06f, .93f).ScaleX(.06f, 1.05f).ScaleY(.16f, 1.03f).ScaleX(.16f, .98f).ScaleY(.26f, 1).ScaleX(.26f, 1);
    private static readonly Clip Shock = new Clip().ScaleY(.05f, .86f).ScaleX(.05f, 1.06f).X(.1f, -8).X(.17f, 8).X(.24f, -4).X(.3f, 0).ScaleY(.3f, 1).ScaleX(.3f, 1);

    private readonly FacePortrait face = new() { Mood = Waiting };
    private readonly Node wave, faceHolder;
    private readonly Particles crumbs = new("food-crumbs");
    private Vector3 posFrom, posTo;
    private float timer, duration, moodLeft, lean;

    private const string Waiting = "eager";

    private MuncherBasket()
    {
        faceHolder = new("FaceHolder", Rect.Centre(0, 0).Shift(0, 122)) { new Node("Face", Rect.Centre(0, 0)) { face } };
        face.Node.Scale = .5f;
        wave = new("Wave", Rect.Centre(0, 0)) { MuncherHead.Build(), faceHolder };
    }

    public State Now { get; private set; } = State.IDLE;
    public int CurrentSpot { get; private set; }

    /// <summary>In the mouth.</summary>
    public Node ItemDest { get; } = new("ItemDest", Rect.Centre(0, 0).Shift(0, MouthHeight));

    /// <summary>Over the mouth, as seen from there.</summary>
    public Vector3 MidwayPos => new(0, Midway, 0);

    /// <summary>It looks up as long as something may fall.</summary>
    public Node? Interest { get; set; }

    public static MuncherBasket Build()
    {
        var basket = new MuncherBasket();
        _ = new Node("Basket", Rect.Centre(0, 0)) { basket, new Node("Away", Rect.Centre(0, 0)) { new AwayDuringPopups(), basket.wave }, basket.ItemDest, new Node("Crumbs", Rect.Centre(0, 0).Shift(0, MouthHeight)) { basket.crumbs } };
        return basket;
    }

    /// <summary>Stands on the middle lane.</summary>
    public void Reset()
    {
        CurrentSpot = MuncherGame.Lanes.Length / 2;
        Node.LocalPosition = PlaceOf(CurrentSpot);
        Now = State.IDLE;
        ResetAnims();
    }

    /// <summary>Forgets what it has just eaten or missed.</summary>
    public void ResetAnims()
    {
        crumbs.Clear();
        Feel(Waiting, 0);
    }

    public void GoLeft() => GoTo(Math.Max(0, CurrentSpot - 1));
    public void GoRight() => GoTo(Math.Min(MuncherGame.Lanes.Length - 1, CurrentSpot + 1));

    /// <param name="x">On the drawing board.</param>
    /// <returns>False when it is there, or on its way there, already.</returns>
    public bool GoTo(float x)
    {
        int nearest = 0;
        for (int i = 1; i < MuncherGame.Lanes.Length; i++)
            if (Math.Abs(MuncherGame.Lanes[i] - x) < Math.Abs(MuncherGame.Lanes[nearest] - x)) nearest = i;
        if (nearest == CurrentSpot) return false;
        GoTo(nearest);
        return true;
    }

    public void GoTo(int lane)
    {
        CurrentSpot = lane;
        (posFrom, posTo) = (Node.LocalPosition, PlaceOf(lane));
        float way = Math.Abs(posTo.X - posFrom.X);
        if (way < .1f) return;
        (duration, timer, Now) = (way * StepDuration, 0, State.MOVE);
        AudioManager.Instance.Play("Whip");
        FingerPanel.Instance?.Hide();
    }

    /// <summary>Whether it gets what falls there. On the run it gets no bombs, and food only where the run begins and ends.</summary>
    public bool CheckFallingItem(MuncherFallingItem item)
    {
        var at = item.Node.LocalPosition;
        if (at.Y > MuncherGame.Floor + Reach || at.Y < MuncherGame.Floor || Math.Abs(at.X - Node.LocalPosition.X) > HalfWidth) return false;
        return Now != State.MOVE || (!item.IsBomb && (Math.Abs(at.X - posFrom.X) < EndWidth || Math.Abs(at.X - posTo.X) < EndWidth));
    }

    public void Munch()
    {
        AudioManager.Instance.Play($"Munch_Sound_{1 + Stage.Random.Next(3)}");
        crumbs.Play();
        wave.Play(Gulp);
        Feel("joy", .35f);
    }

    /// <param name="mood">A face of data/face/poses.json.</param>
    public void Miss(string mood, float seconds = .8f)
    {
        wave.Play(Shock);
        Feel(mood, seconds);
    }

    /// <summary>The mouth opens for what is about to fall in.</summary>
    public void Expect()
    {
        if (moodLeft <= 0) Feel("ah", .25f);
    }

    public void Update()
    {
        if (moodLeft > 0 && (moodLeft -= Clock.Delta) <= 0) face.Mood = Waiting;
        if (Interest is { IsGone: false, ActiveInScene: true } thing) face.Watch(thing);
        else face.Glance = new(0, -.5f);
        if (Now == State.MOVE) Run();
        float way = Now == State.MOVE ? Math.Sign(posTo.X - posFrom.X) : 0;
        lean += (way - lean) * Math.Min(1, Clock.Delta * 16);
        float x = Node.LocalPosition.X;
        faceHolder.LocalPosition = faceHolder.LocalPosition with { X = Math.Clamp(x + lean * Lead, FaceRoom, Canvas.BoardWidth - FaceRoom) - x };
        faceHolder.Angle = -lean * Tilt;
    }

    private void Run()
    {
        timer += Clock.Delta;
        Node.LocalPosition = Easings.Apply(posFrom, posTo, timer, duration, EaseFunc.BackEaseOut, .2f);
        if (timer >= duration) Now = State.IDLE;
    }

    private void Feel(string mood, float seconds) => (face.Mood, moodLeft) = (mood, seconds);

    private static Vector3 PlaceOf(int lane) => new(MuncherGame.Lanes[lane], MuncherGame.Floor, 0);
}
