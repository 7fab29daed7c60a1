/*
 * Turns the slime into a monster with two eyes and a mouth that ride on it as external child
 * slimes. Begin changes the slime, puts the features on and starts a loop that looks at the
 * fingers each frame. The loop picks a cry for a tap, a far pull or boredom, and each cry that
 * starts also opens the mouth. GiveBack takes the features off again.
 */
using System.Numerics;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The slime is a monster, which can't bear to be pulled or left alone.</summary>
public sealed class MonsterSlime : FunMode
{
    // Of the screen's width, from where the finger went down.
    private const float FarStretch = .2f;
    /// <summary>
    /// A tap must meet both limits: lifted within a quarter of a second and no more than 12 pixels
    /// from where it went down.
    /// </summary>
    private const float TapSeconds = .25f, TapPixels = 12;
    private const double BoredSeconds = 5;
    private const float LowestPitch = 1.4f, HighestPitch = 1.8f;

    // On the sheet, from its middle and its lower edge.
    private const int EyeDistance = Slimer.XMax / 10, EyeHeight = Slimer.YMax / 3, MouthHeight = Slimer.YMax / 4;

    private readonly Node children = new("MonsterChildren");
    private readonly List<ChildSlime> features = [];
    private AudioSource audioStretch = null!, audioYawn = null!, audioOuch = null!;
    private Animator mouth = null!;

    public MonsterSlime()
    {
        var close = PaperButton.Round("CloseButton", Rect.At(new(0, 1), 64, 64).PivotAt(.5f, .5f).Shift(52, -66), PaperStyle.RoundQuiet, "signs/close", OnClose);
        close.Add(new AndroidBackHandler());
        MainPanel = new Node("MonsterPanel", Rect.Fill()) { new ResizeBySafeAreaBottom { ResizeBottom = true }, close }.Hidden();
    }

    /// <summary>None before the main scene is there.</summary>
    public static MonsterSlime? Instance => Stage.Current.Scenes.Get<MonsterSlime>();

    public override Node MainPanel { get; }
    protected override string ScreenName => "FunMonster";

    public void OnClose() => Leave();

    protected override void OnCreate()
    {
        Slimer.Node.Add(children);
        (audioStretch, audioYawn, audioOuch) = (Source("MonsterStretch"), Source("MonsterYawn"), Source("MonsterOuch"));
    }

    protected override void Begin()
    {
        // The slime is changed and its own children are cleared before the features go on.
        // External children are left out of that clearing.
        Slimer.ChangeSlime("__monster");
        Slimer.ClearChildren(alsoExternal: false);
        Put(MonsterEye.Build("Eye1", blinkAfter: 2.2f), Slimer.XMid + EyeDistance, EyeHeight, -.7f);
        Put(MonsterEye.Build("Eye2", blinkAfter: 2.3f), Slimer.XMid - EyeDistance, EyeHeight, -.8f);
        // The animator handed out here is the one that Cry fires, so the mouth must be built
        // before the loop runs.
        Put(MonsterMouth.Build(out mouth), Slimer.XMid, MouthHeight, -.52f);
        Run(Live());
    }

    protected override void GiveBack()
    {
        // The features were added from here, so they are also removed and destroyed from here. The
        // emptied list keeps a later Begin from carrying old riders along.
        foreach (var feature in features)
        {
            Slimer.RemoveExternalChild(feature);
            feature.Destroy();
        }
        features.Clear();
    }

    /// <summary>
    /// The place is a vertex of the sheet, given by column and row. The rider is also kept in the
    /// list, which is how GiveBack finds it.
    /// </summary>
    private void Put(Node feature, int x, int y, float zDelta)
    {
        children.Add(feature);
        feature.Scale = 1 / PetFace.Pixels;
        var rider = new ChildSlime(feature, Slimer.Vi(x, y), scale: 1, allow3dRotation: false, zDelta, zRotation: 0, noStretch: false);
        Slimer.AddExternalChild(rider, startDelta: false);
        features.Add(rider);
    }

    private IEnumerator<Wait> Live()
    {
        // The clock for boredom starts with the loop, so an untouched slime yawns after five
        // seconds.
        for (double lastTouch = Clock.Time; ; )
        {
            yield return Wait.Frame;
            bool isTapped = false, isStretched = false;
            foreach (var finger in Stage.Fingers.Active)
            {
                // Fingers off the slime count neither as a touch nor as a tap or a pull, so they
                // don't put off the yawn.
                if (!Slimer.IsTouchingSlime(finger)) continue;
                lastTouch = Clock.Time;
                float way = Vector2.Distance(finger.Position, finger.StartPosition);
                isTapped |= finger.IsUp && finger.Age <= TapSeconds && way <= TapPixels;
                // On a screen 1000 pixels wide the finger must be more than 200 from its start.
                // The flags gather over the fingers, so two of them can bring a tap and a pull in
                // the same frame.
                isStretched |= way > FarStretch * Stage.Screen.Width;
            }
            if (isStretched) Cry(audioStretch);
            if (isTapped) Cry(audioOuch);
            if (Clock.Time - lastTouch <= BoredSeconds) continue;
            // Starting the count again spaces the yawns about five seconds apart instead of one in
            // each frame.
            lastTouch = Clock.Time;
            Cry(audioYawn);
        }
    }

    /// <summary>One cry at a time of each kind.</summary>
    private void Cry(AudioSource source)
    {
        // A held pull asks for its cry in each frame. This turns it down until the sound has
        // ended, and the mouth stays in step because it fires only with a new sound.
        if (source.IsPlaying) return;
        source.Pitch = float.Lerp(LowestPitch, HighestPitch, Stage.Random.NextSingle());
        source.Play();
        mouth.Fire(MonsterMouth.OPEN);
    }

    private AudioSource Source(string clip)
    {
        var source = Stage.Sounds.NewSource(Stage.Sounds.Effects);
        source.Clip = Stage.Sounds.Clip(clip);
        return source;
    }
}
