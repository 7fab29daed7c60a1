/*
 * Moves one piece of food or a bomb down its lane, into the mouth or to the floor, and can be used
 * again afterwards. Fall starts it; Update then moves it by state, from FALL through COLLECT1 to
 * COLLECT2 when the basket catches it. SMASH, EXPLODE and FADE stand still and end when their clip
 * calls Sleep. SetState is the way into every state but OFF, and restarts the timer that both
 * flights into the mouth are measured by.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>Food or a bomb: falls, is eaten, or ends on the floor.</summary>
public sealed class MuncherFallingItem : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        FALL = 1,

        /// <summary>On its way to the mouth.</summary>
        COLLECT1 = 2,

        /// <summary>Into the mouth.</summary>
        COLLECT2 = 3,

        SMASH = 4,
        EXPLODE = 5,
        FADE = 6,
    }

    /// <summary>
    /// Speed is in units a second. Being eaten takes .15 + .15 = .3 seconds, in which the item
    /// shrinks to .8 and then to nothing.
    /// </summary>
    private const float Speed = 300, CollectTime1 = .15f, CollectTime2 = .15f, InMouthScale = .8f, Size = 104;

    private const string FALL = "Fall", EATEN = "Eaten", SMASH = "Smash", EXPLODE = "Explode", FADE = "FadeAway";

    /// <summary>
    /// The clips of SMASH, EXPLODE and FADE call Sleep by name, after 1, .36 and .25 seconds.
    /// Without these calls the item would stay active, since Update ends none of the three states.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(FALL, new Clip().Of("Icon").Turn(0, -9).Turn(.5f, 9).Turn(1, -9).Loop())
        .On(FALL)
        .On(EATEN, new Clip().Of("Trail").Hide())
        .On(SMASH, new Clip().Of("Icon").Hide().Of("Trail").Hide().Of("Splat").Show().ScaleY(0, .4f).ScaleX(0, .7f).ScaleY(.08f, 1.2f).ScaleX(.08f, 1.05f).ScaleY(.2f, 1).ScaleX(.2f, 1).Opacity(.6f, 1).Opacity(1, 0).ScaleY(1, .6f).Call(nameof(Sleep), 1))
        .On(EXPLODE, new Clip().Of("Icon").Hide().Of("Trail").Hide().Of("Bang").Show().Scale(0, .3f).Scale(.08f, 1.15f).Scale(.16f, 1).Turn(0, -20).Turn(.3f, 10).Opacity(.22f, 1).Opacity(.36f, 0).Call(nameof(Sleep), .36f))
        .On(FADE, new Clip().Of("Trail").Hide().Of("Icon").Opacity(0, 1).Opacity(.25f, 0).Scale(.25f, .6f).Call(nameof(Sleep), .25f));

    private readonly MuncherGame game;
    private readonly Animator animator = new(Moves);
    private readonly Image icon = new();
    private Vector3 posFrom, posTo;
    private float timer;

    private MuncherFallingItem(MuncherGame game) => this.game = game;

    public State Now { get; private set; }
    public bool IsBomb { get; private set; }

    public static MuncherFallingItem Build(MuncherGame game)
    {
        var item = new MuncherFallingItem(game);
        var trail = new Node("Trail", Rect.Centre(0, 0));
        // Gives the lower end and the length of each line, while Shift wants the middle: 76 and 50
        // give 76 + 25 = 101. As y grows upwards here, the trail lies above the icon.
        foreach (var (x, from, length) in ((float, float, float)[])[(-26, 70, 26), (0, 76, 50), (26, 70, 18)])
            trail.Add(new Node("Line", Rect.Centre(8, length).Shift(x, from + length / 2)) { new Paper(Streak) });
        _ = new Node("Item", Rect.Centre(Size, Size))
        {
            item, item.animator, trail,
            new Node("Icon", Rect.Fill()) { new Group(), item.icon },
            new Node("Splat", Rect.Centre(118, 118)) { new Group(), new Image("minigames/muncher/splat") }.Hidden(),
            new Node("Bang", Rect.Centre(160, 160)) { new Group(), new Image("minigames/muncher/bang") }.Hidden(),
        };
        return item;
    }

    private static PaperStyle Streak { get; } = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 4), SkiaSharp.SKColors.White.WithAlpha(204)));

    /// <param name="place">Under the awning, over its lane.</param>
    public void Fall(string picture, bool isBomb, Vector3 place)
    {
        (icon.Name, IsBomb) = (picture, isBomb);
        (Node.LocalPosition, Node.Scale) = (place, 1);
        SetState(State.FALL, FALL);
    }

    public void Fade()
    {
        // Passes over food that is going down the mouth and items that are ending, which reach
        // Sleep by themselves. A sleeping item must not be woken, as SetState would do.
        if (Now is State.FALL or State.COLLECT1) SetState(State.FADE, FADE);
    }

    /// <summary>Back to the others that wait to be used.</summary>
    public void Sleep()
    {
        Now = State.OFF;
        Node.Active = false;
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.FALL) FallOn();
        else if (Now == State.COLLECT1) FlyToMouth();
        else if (Now == State.COLLECT2) VanishInMouth();
    }

    private void FallOn()
    {
        // Scaled by the time of the frame, so that the speed doesn't hang on the frame rate: at 60
        // frames a second one step is 5 units.
        Node.LocalPosition -= new Vector3(0, Speed * Clock.Delta, 0);
        // Asked before the floor, so that an item which meets both tests in one frame is caught.
        if (game.Basket.CheckFallingItem(this))
        {
            // From here on positions count from the mouth, and the item travels along with the
            // head. That is why posFrom is read only after the move.
            Node.MoveTo(game.Basket.ItemDest);
            (posFrom, posTo) = (Node.LocalPosition, game.Basket.MidwayPos);
            SetState(State.COLLECT1, EATEN);
        }
        else if (Node.LocalPosition.Y < MuncherGame.GetFloorPos(IsBomb)) ReachedFloor();
    }

    private void FlyToMouth()
    {
        Node.LocalPosition = Easings.Apply(posFrom, posTo, timer, CollectTime1, EaseFunc.Linear);
        Node.Scale = Easings.Apply(1, InMouthScale, timer, CollectTime1, EaseFunc.Linear);
        if (timer < CollectTime1) return;
        // Turns off before Munch and ItemCollected, so that a bomb is never counted as food.
        if (IsBomb)
        {
            Explode();
            return;
        }
        posFrom = Node.LocalPosition;
        game.Basket.Munch();
        game.ItemCollected();
        AudioManager.Instance.Play("HappyButton", .2f);
        // Fires EATEN a second time, but what counts is the new state and the timer back at 0 for
        // the second flight.
        SetState(State.COLLECT2, EATEN);
    }

    private void VanishInMouth()
    {
        // The default vector is zero, which is the mouth itself, as the item hangs under ItemDest.
        // The flight leads there from 62 units above.
        Node.LocalPosition = Easings.Apply(posFrom, default, timer, CollectTime2, EaseFunc.SineEaseIn);
        Node.Scale = Easings.Apply(InMouthScale, 0, timer, CollectTime2, EaseFunc.SineEaseIn);
        if (timer >= CollectTime2) Sleep();
    }

    /// <summary>Bombs sink into the jelly and harm nobody.</summary>
    private void ReachedFloor()
    {
        if (IsBomb)
        {
            Sleep();
            return;
        }
        game.PutInFront(this);
        SetState(State.SMASH, SMASH);
        AudioManager.Instance.Play("splat", .1f);
        game.Basket.Miss("sad");
        // Called when the state is already SMASH, so that a Fade of the falling items would pass
        // this one over.
        game.Fail();
    }

    private void Explode()
    {
        // Undoes the shrinking to .8 on the way to the mouth, so that the bang shows at full size.
        Node.Scale = 1;
        SetState(State.EXPLODE, EXPLODE);
        AudioManager.Instance.Play("Explode");
        AudioManager.Instance.Play("HitGerm");
        game.Basket.Miss("surprised");
        game.Fail();
    }

    private void SetState(State state, string trigger)
    {
        (Now, timer) = (state, 0);
        Node.Active = true;
        // Drops older triggers that haven't been used yet, so that none of them can start its clip
        // after the new one.
        animator.UnfireAll();
        animator.Fire(trigger);
    }
}
