using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Against fever: pressed and let go, it gives the injection by itself.</summary>
public sealed class Syringe : HealingTool
{
    private const string INJECT = "Inject", DISAPPEAR = "Disappear";
    private const float FlightDuration = .3f, RefreshDelay = 4;

    // Its node flies to the middle of the pet; the picture hangs beside the node.
    private static readonly Vector3 animOrigSrc = new(-1.47f, -2.37f, 0);
    private static readonly Vector2 BesideNode = new(animOrigSrc.X / PetScene.Pixel, animOrigSrc.Y / PetScene.Pixel);

    // Pixels of the drawing boards: where it pricks, and how far it takes aim.
    private const float X = 323, Y = 116, Aim = 46;

    private static readonly Choreography Moves = NudgesAndLifts()
        .On(INJECT, new Clip().Of(HeldSticker.Body)
            .X(FlightDuration, X, EaseFunc.Linear).Y(FlightDuration, Y, EaseFunc.Linear).Scale(FlightDuration, 1.6f)
            .X(.75f, X + Aim, EaseFunc.SineEaseOut).Y(.75f, Y + Aim, EaseFunc.SineEaseOut).Turn(.45f, 0).Turn(.55f, 5).Turn(.65f, -4).Turn(.75f, 0)
            .X(.95f, X, EaseFunc.CubicEaseIn).Y(.95f, Y, EaseFunc.CubicEaseIn).Call(nameof(SlimeInjectEffect), .95f)
            .ScaleX(1, 1.6f).ScaleX(1.5f, 1.5f).ScaleY(1, 1.6f).ScaleY(1.5f, 1.5f)
            .X(1.75f, X).Y(1.75f, Y).Call(nameof(SlimeInjectEffectEnd), 1.75f)
            .X(1.95f, X + 2 * Aim, EaseFunc.CubicEaseOut).Y(1.95f, Y + 2 * Aim, EaseFunc.CubicEaseOut).Scale(1.95f, 1.6f)
            .Call(nameof(StartHealProcess), 2.4f).Lasting(3))
        .On(DISAPPEAR, new Clip().Of(HeldSticker.Body).X(0, X + 2 * Aim).Y(0, Y + 2 * Aim).Scale(0, 1.6f)
            .X(.35f, X + 420, EaseFunc.QuadraticEaseIn).Y(.35f, Y + 260, EaseFunc.QuadraticEaseIn).Turn(.35f, -60).Opacity(.35f, 1).Opacity(.36f, 0).Lasting(60));

    private readonly Node injectionSpot = new("InjectionSpot", Rect.Centre(0, 0).Shift(-.337f * Size, -.379f * Size));

    private Syringe() : base("tools/syringe", Moves, BesideNode) => sticker.Node.Find(HeldSticker.Body)!.Add(injectionSpot);

    /// <summary>None until the pet's scene is there.</summary>
    public static Syringe? Instance => Stage.Current.Scenes.Get<Syringe>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Syringe;

    protected override Vector3 RestPlace => base.RestPlace - animOrigSrc;
    protected override bool CanBeTaken => Now == State.IDLE;

    public static Node Build() => new Syringe().Assemble("Syringe");

    // ---- its clip calls these

    /// <summary>The needle goes in: the jelly gives way.</summary>
    public void SlimeInjectEffect()
    {
        Slimer.Instance?.SimulatePressPoint(injectionSpot.Position);
        AudioManager.Instance.Play("SyringeInject");
    }

    public void SlimeInjectEffectEnd() => Slimer.Instance?.SimulatePressPoint(null);

    public void StartHealProcess()
    {
        DirtManager.Instance!.Heal();
        animator.Fire(DISAPPEAR);
        WashRoom.Instance!.Refresh(RefreshDelay);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        SlimeInjectEffectEnd();
    }

    protected override void TellFace(PetFace face, bool isNear) { }

    /// <summary>It stays where it is until the finger lets go.</summary>
    protected override void Carry() { }

    protected override void OnLetGo()
    {
        PetFace.Instance!.UseSyringe();
        animator.Fire(INJECT);
        SetState(State.USE);
    }

    protected override void Use() => Node.Position = Easings.Apply(posFrom, default, timer, FlightDuration, EaseFunc.Linear);
}
