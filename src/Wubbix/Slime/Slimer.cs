/*
 * Ties the slime to its component's life. OnCreate hangs the lights, decorations and bowls,
 * OnStart finds the camera and builds a body unless there is one, and Update runs one frame's
 * steps in a fixed order between BeginSounds and EndSounds. Init can be called again to replace
 * the body.
 */
namespace Wubbix.Slime;

/// <summary>The slime on the screen: a soft body that fingers poke, its look, and the sounds that it makes.</summary>
public partial class Slimer : Component, IUpdated
{
    /// <summary>The newest one that lives.</summary>
    public static Slimer? Instance => Stage.Current.Scenes.Get<Slimer>();

    protected override void OnCreate()
    {
        // A second instance is only logged; setting up goes on.
        if (Instance != this) Log.Error("Muliple Slimer instances detected");
        Stage.Scenes.Prefer(this);
        HangLights();
        HangDecorations();
        HangBowls();
    }

    protected override void OnStart()
    {
        lowPassValue = Stage.Platform.Accelerometer.Acceleration;
        FindCamera();
        SetFrameRate(isGUIMode: false);
        GameUtils.ReferenceFPS = PlayFrameRate;
        lastRateReport = Clock.Time;
        // Init may have run before the start, and its body must not be replaced.
        if (OrigPos.Length == 0) Init();
    }

    protected override void OnDisable() => FallSilent();

    protected override void OnDestroy() => skin?.Dispose();

    /// <summary>Builds the body anew; nothing of the old one is kept.</summary>
    public void Init(SlimeInitOverrides overrides = default, bool keepDecos = false)
    {
        InitSounds();
        BuildBody();
        InitLook(overrides.TextureOverrideColor);
        // Stored first, because the next call is passed the new value.
        ApplyInitialForces = overrides.ApplyInitialForces.Get(ApplyInitialForces, SlimeOverrideMode.Store);
        if (overrides.ApplyInitialForces.Get(ApplyInitialForces, SlimeOverrideMode.View)) MakeRandomForce(.2f);
        if (!keepDecos) CreateAllChildObjects();
    }

    public void Update()
    {
        // Without an AppManager the slime runs at once; with one it waits until that is ready.
        if (!isShown || AppManager.Instance is not null && !AppManager.Ready) return;
        WatchFrameRate();
        BeginSounds();
        FeelShaking();
        ReleaseVertices();
        FeelFingers();
        CreateBubbleEffect();
        MoveBody();
        sides.Step(untouched > IsCalmAfter);
        SettleDents();
        ApplySpecialEffects();
        ReportFirstFrames();
        UpdateChildSlimes();
        RecalcNormals();
        EndSounds();
        // Eases the speed towards PhysicsSpeed: from 3 to a target of 1, a factor of .8 gives 2.6.
        // The clamp prevents overshooting.
        currentPhysicsSpeed = PhysicsSpeed + (currentPhysicsSpeed - PhysicsSpeed) * Math.Clamp(GameUtils.LerpTimeFactor(.8f), 0, 1);
    }
}
