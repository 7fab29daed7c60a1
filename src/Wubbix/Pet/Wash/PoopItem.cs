/*
 * One mess on the floor, which pops up, fidgets by itself and goes when a sheet of paper touches
 * it. Build makes it hidden, and Add fires the clip that brings it in. From then on Update draws
 * small moves for the picture, on an animator of its own, apart from the one for coming and going.
 * CheckToiletPaper ends it when the paper meets its circle, while a finger on the same circle only
 * points the player to the wash room or to the paper.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>What the pet has left on the floor. It has a life of its own until it is wiped up.</summary>
public sealed class PoopItem : Cleanable, IUpdated
{
    private const string APPEAR = "Appear", WIPE = "Wipe", ACTION = "Action";
    /// <summary>
    /// Has to match the conditions 1 to 3 in Actions, since Update draws its numbers up to this
    /// one.
    /// </summary>
    private const int ActionCount = 3;

    /// <summary>It has something in mind about once in 25 frames.</summary>
    private const float StaysStillUpTo = .96f;

    private static readonly Choreography Moves = new Choreography()
        .On(APPEAR, new Clip().Scale(0, .2f).Y(0, 0).Scale(.14f, 1.2f, EaseFunc.CubicEaseOut).Y(.16f, 34, EaseFunc.SineEaseOut)
            .Y(.34f, 0, EaseFunc.SineEaseIn).ScaleX(.34f, 1).ScaleY(.34f, 1).ScaleX(.42f, 1.16f).ScaleY(.42f, .8f).Scale(.6f, 1))
        // Rolled into the paper.
        .On(WIPE, new Clip().Turn(0, 0).Turn(.3f, -200, EaseFunc.SineEaseIn).Scale(0, 1).Scale(.08f, 1.12f).Scale(.3f, .1f, EaseFunc.SineEaseIn)
            .Y(0, 0).Y(.3f, 40).Opacity(.22f, 1).Opacity(.3f, 0).ThenHide());

    /// <summary>
    /// Each state outlasts what is seen of it: Blink shuts the eyes until .16 and again from .3 to
    /// .42, yet lasts 1.6, which leaves a pause before Idle can start another move.
    /// </summary>
    private static readonly Choreography Actions = new Choreography()
        .State("Blink", new Clip().Of("Blinking").Show().Hide(.16f).Show(.3f).Hide(.42f).Lasting(1.6f))
        .Go(new("Blink") { From = ["Idle"], When = [ACTION + "=1"] }).Then("Idle")
        .State("Yawn", new Clip().ScaleX(.5f, .93f).ScaleY(.5f, 1.1f).ScaleX(1.2f, .93f).ScaleY(1.2f, 1.12f).Scale(1.6f, 1)
            .Of("Yawning").Show(.2f).Hide(1.3f).Lasting(3))
        .Go(new("Yawn") { From = ["Idle"], When = [ACTION + "=2"] }).Then("Idle")
        .State("Hop", new Clip().ScaleX(.12f, 1.14f).ScaleY(.12f, .82f).ScaleX(.24f, .94f).ScaleY(.24f, 1.1f).Y(.12f, 0).Y(.32f, 26, EaseFunc.SineEaseOut)
            .Y(.5f, 0, EaseFunc.SineEaseIn).Scale(.5f, 1).ScaleX(.58f, 1.12f).ScaleY(.58f, .86f).Scale(.76f, 1).Lasting(2.4f))
        .Go(new("Hop") { From = ["Idle"], When = [ACTION + "=3"] }).Then("Idle");

    private readonly Animator animator = new(Moves), poop = new(Actions);
    private readonly CircleShape col;

    private PoopItem(float size) => col = new(size * .42f);

    public static Node Build(float x, float y, float size)
    {
        var item = new PoopItem(size);
        var figure = new Node("Poop", Rect.Centre(size, size).PivotAt(.5f, .2f).Shift(0, -.3f * size))
        {
            item.poop, new Image("rooms/poop"),
            new Node("Blinking", Rect.Fill()) { new Image("rooms/poop-blinks") { Style = PictureStyle.Plain } }.Hidden(),
            new Node("Yawning", Rect.Fill()) { new Image("rooms/poop-yawns") { Style = PictureStyle.Plain } }.Hidden(),
        };
        var node = new Node("PoopItem", x, y) { item, item.animator, item.col, figure };
        node.Scale = PetScene.Pixel;
        return node.Hidden();
    }

    public override int GetValue() => 5;

    public override void Add()
    {
        base.Add();
        animator.Fire(APPEAR);
    }

    /// <summary>
    /// Next(4) gives 0 to 3, and 0 starts nothing, so only three in four of the draws above .96 ask
    /// for a move, about 3 frames in 100. A number drawn during a move is lost, because each
    /// transition starts from Idle and the next frame sets the value anew.
    /// </summary>
    public void Update() =>
        poop.Set(ACTION, Stage.Random.NextSingle() > StaysStillUpTo ? Stage.Random.Next(ActionCount + 1) : 0);

    /// <summary>True when the paper has got it.</summary>
    public bool CheckToiletPaper(Shape paper)
    {
        if (!paper.Touches(col)) return false;
        // IsActive drops at once, while the WIPE clip still has .3 to run and hides the picture
        // itself at its end.
        IsActive = false;
        animator.Fire(WIPE);
        return true;
    }

    /// <param name="point">in the world</param>
    public bool CheckTouch(Vector2 point) => col.Contains(point);

    protected override void OnEnable() => Stage.Fingers.Down += OnFingerDown;
    protected override void OnDisable() => Stage.Fingers.Down -= OnFingerDown;

    /// <summary>Shows how to get rid of it.</summary>
    private void OnFingerDown(Finger finger)
    {
        // Judged by where the finger first came down, turned from the screen into a place of the
        // world, as CheckTouch expects.
        if (ModalPanel.IsAnyActive() || finger.StartedOverInterface || PetStatus.Sleeping || !CheckTouch(Camera.Main!.ToPlane(finger.StartPosition).AsVector2())) return;
        switch (WubbixManager.Instance?.GetAppState())
        {
            case WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Sleep: BottomMenu.Instance?.WashCTA(); break;
            case WubbixManager.State.Wash: ToiletPaper.Instance?.ShowCTA(); break;
        }
    }
}
