/*
 * Shows food after it has left the plate, in two ways that run side by side. Munch dresses the
 * Rest picture and fires a clip that shrinks it in three bites, cueing Crumble for the crumbs;
 * Fall takes over the place and tilt of another picture and gives it a speed. Update then keeps
 * the bites at the pet's mouth and moves the falling picture until it is below the screen.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>What has left the plate for good: a food that the pet nibbles away bite by bite, and one that falls out of the picture.</summary>
public sealed class FoodLeftovers : Component, IUpdated
{
    // The pet snaps, chews twice and swallows.
    private const float FirstBite = .36f, SecondBite = .8f, LastBite = 1.16f;

    /// <summary>
    /// A falling food first hops: 420 up against 4200 of gravity turns round after .1 second, about
    /// 21 units higher.
    /// </summary>
    private const float Gravity = 4200, HopSpeed = 420, DegreesPerSecond = 260, BelowScreen = 200;

    /// <summary>
    /// The doubled sizes, .7 up to .74 and .42 up to 1.06, hold the food still until the next bite;
    /// without them it would shrink steadily in between.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .On("Munch", new Clip().Of("Rest")
            .Hide(0).Show(FirstBite).Hide(LastBite)
            .Scale(FirstBite, .78f, Ease.Hold).Scale(FirstBite + .1f, .7f, EaseFunc.BackEaseOut)
            .Scale(SecondBite - .06f, .7f).Scale(SecondBite, .5f).Scale(SecondBite + .1f, .42f, EaseFunc.BackEaseOut)
            .Scale(LastBite - .1f, .42f).Scale(LastBite, .12f, EaseFunc.QuadraticEaseIn)
            .Turn(FirstBite, -6, Ease.Hold).Turn(.56f, 8).Turn(SecondBite, -8).Turn(.98f, 10).Turn(LastBite, 30)
            .Cue(nameof(Crumble), FirstBite).Cue(nameof(Crumble), SecondBite).Cue(nameof(Crumble), LastBite));

    private readonly Animator animator = new(Moves);
    private readonly Image rest = new(), falling = new();
    private readonly Particles crumbs = new("food-crumbs");
    private readonly Node mouthful = new("Mouthful", Rect.Centre(0, 0)), fallen;
    private Vector2 fall;

    private FoodLeftovers() => fallen = new Node("Fallen", Rect.Centre(DraggableFood.Size, DraggableFood.Size)) { falling }.Hidden();

    public static FoodLeftovers Build()
    {
        var leftovers = new FoodLeftovers();
        leftovers.mouthful.Add(new Node("Rest", Rect.Centre(DraggableFood.Size, DraggableFood.Size)) { leftovers.rest }.Hidden());
        leftovers.mouthful.Add(new Node("Crumbs", Rect.Centre(0, 0)) { leftovers.crumbs });
        _ = new Node("FoodLeftovers", Rect.Fill()) { leftovers, leftovers.animator, leftovers.mouthful, leftovers.fallen };
        return leftovers;
    }

    public void Munch(CreateElementFood food)
    {
        rest.Name = food.BittenImage ?? food.ButtonImage;
        crumbs.StartColour = food.BlenderColor;
        animator.Fire("Munch");
    }

    /// <param name="from">The picture that it takes the place of.</param>
    public void Fall(CreateElementFood food, Node from)
    {
        falling.Name = food.ButtonImage;
        fallen.Position = from.Rect!.InWorld(.5f, .5f);
        fallen.Angle = from.Angle;
        fallen.Active = true;
        // A tilt of 10 drifts left at 60, and KeepFalling then adds to the angle, so the food goes
        // on turning the way it leaned.
        fall = new(from.Angle >= 0 ? -60 : 60, HopSpeed);
    }

    /// <summary>Clips call it at every bite.</summary>
    public void Crumble() => crumbs.Play();

    public void Update()
    {
        if (PetMouth.Instance is { } mouth) mouthful.Position = mouth.GetSwallowPos();
        if (fallen.Active) KeepFalling(Clock.Delta);
    }

    private void KeepFalling(float seconds)
    {
        fall.Y -= Gravity * seconds;
        fallen.Rect!.Position += fall * seconds;
        fallen.Angle -= MathF.Sign(fall.X) * DegreesPerSecond * seconds;
        // On a node 1280 high the food is switched off under -840, which also ends the falling
        // work in Update.
        if (fallen.Rect.Position.Y < -Node.Rect!.Height / 2 - BelowScreen) fallen.Active = false;
    }
}
