/*
 * Turns presses and releases into the food's states. A press on waiting or returning food starts
 * DRAG; the release of that same finger sends the food to the blender if it is open, otherwise to
 * the mouth, and throws it if it isn't taken. The handlers set the state and the goal, and Update
 * does the moving.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Picked up, carried and let go.</summary>
public sealed partial class DraggableFood : IPressed
{
    private const float ThrowDistance = 3;

    private const float Full = .995f, DigestingSeconds = 60;

    /// <summary>The finger carries the food, so nothing else feels it.</summary>
    public bool IsTouchingFinger(Finger finger) => state == State.DRAG && grip.IsOf(finger);

    void IPressed.OnPress(Touch touch)
    {
        if (state is not (State.WAIT or State.RETURN) || ModalPanel.IsAnyActive() || FoodStore.Instance is { IsActive: true }) return;
        grip.Take(touch.Finger);
        // A full pet eats again 60 seconds after its last meal; LastMeal starts at -999, so the
        // first one needs no wait.
        CanEat = PetStatus.Fullness < Full || Clock.RealTime - Stage.One<LastMeal>().Time >= DigestingSeconds;
        PetFace.Instance?.DragFood(true);
        if (PetFace.Instance is { IsSick: true }) BottomMenu.Instance?.WashCTA();
        if (UserData.OnboardingState == PetOnboardingState.FirstFeed) FingerPanel.Instance?.Hide();
        SetState(State.DRAG);
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (!IsTouchingFinger(touch.Finger)) return;
        grip.Follow();
        if (BlenderEngine.Instance is { IsActive: true } ? TryBlend(touch.Finger) : TryFeed()) return;
        var flick = grip.Flick;
        var direction = flick.Length() > 1e-5f ? Vector2.Normalize(flick) : default;
        SetState(State.THROW);
        // Comes after SetState, which sets posFrom. A flick of (0, 2) gives 3 units upwards; no
        // flick leaves the food where it is.
        posTo = posFrom + new Vector3(direction * ThrowDistance, 0);
    }

    private bool TryFeed()
    {
        if (PetMouth.Instance is not { } mouth || !(mouth.CheckFood(Node) || grip.IsFlickedTo(mouth.GetSwallowPos()))) return false;
        // A full or sick pet still leads to true, so the food glides back instead of being thrown.
        SetState(CanEat && PetFace.Instance is { IsSick: false } ? State.SWALLOW : State.RETURN);
        return true;
    }

    private bool TryBlend(Finger finger)
    {
        if (!BlenderEngine.Instance!.BlenderContent.CanAddToBlender(finger.Position, out var place)) return false;
        SetState(State.GO_TO_BLENDER);
        posTo = place;
        return true;
    }
}
