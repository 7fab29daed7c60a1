using Engine;
using Wubbix.Util;

namespace Wubbix.Slime;

/// <summary>The slime on the screen: a soft body that fingers poke, its look, and the sounds that it makes.</summary>
public partial class Slimer : Component, IUpdated
{
    private const int PlayFrameRate = 30;
    private const int GuiFrameRate = 60;
    private const float SecondsPerRateReport = 10;

    private float avgFrameDuration;
    private double lastRateReport;

    private sealed class Live
    {
        public Slimer? Slimer;
    }

    /// <summary>The newest one that lives.</summary>
    public static Slimer? Instance => Stage.Current.One<Live>().Slimer is { IsGone: false } slimer ? slimer : null;

    protected override void OnCreate()
    {
        if (Instance != null) Log.Error("Muliple Slimer instances detected");
        Stage.One<Live>().Slimer = this;
        HangLights();
        HangDecorations();
    }

    protected override void OnStart()
    {
        SetFrameRate(isGUIMode: false);
        GameUtils.ReferenceFPS = PlayFrameRate;
        lastRateReport = Clock.Time;
        if (OrigPos.Length == 0) Init();
    }

    // A hidden slime isn't stepped, so nothing else would end the touch.
    protected override void OnDisable() => ForgetFingers();

    protected override void OnDestroy() => skin?.Dispose();

    public static void SetFrameRate(bool isGUIMode) =>
        Stage.Current.Clock.TargetFrameRate = isGUIMode ? GuiFrameRate : PlayFrameRate;

    /// <summary>Builds the body anew; nothing of the old one is kept.</summary>
    public void Init(SlimeInitOverrides overrides = default, bool keepDecos = false)
    {
        InitSounds();
        BuildBody();
        InitLook(overrides.TextureOverrideColor);
        ApplyInitialForces = overrides.ApplyInitialForces.Get(ApplyInitialForces, SlimeOverrideMode.Store);
        if (overrides.ApplyInitialForces.Get(ApplyInitialForces, SlimeOverrideMode.View)) MakeRandomForce(.2f);
        if (!keepDecos) CreateAllChildObjects();
    }

    public void Update()
    {
        WatchFrameRate();
        BeginSounds();
        ReleaseVertices();
        FeelFingers();
        CreateBubbleEffect();
        MoveBody();
        ApplySpecialEffects();
        UpdateChildSlimes();
        RecalcNormals();
        EndSounds();
        currentPhysicsSpeed = PhysicsSpeed + (currentPhysicsSpeed - PhysicsSpeed) * Math.Clamp(GameUtils.LerpTimeFactor(.8f), 0, 1);
    }

    private void WatchFrameRate()
    {
        avgFrameDuration = Clock.Delta + (avgFrameDuration - Clock.Delta) * .05f;
        if (Clock.Time - lastRateReport <= SecondsPerRateReport) return;
        lastRateReport = Clock.Time;
        Log.Message($"--- FPS: {1 / avgFrameDuration:##.00}");
    }
}
