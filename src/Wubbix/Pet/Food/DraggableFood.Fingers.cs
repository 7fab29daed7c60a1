using System.Numerics;
using Engine;
using Wubbix.App;
using Wubbix.Progress;
using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>Picked up, carried and let go.</summary>
public sealed partial class DraggableFood : IPressed
{
    // A flick is what the finger does in its last moment. Lengths in hundredths of an inch.
    private const float FlickSeconds = .2f, ShortestFlick = 50;

    /// <summary>A flick feeds the pet when it goes anywhere near its mouth. In degrees.</summary>
    private const float WidestAim = 120;

    private const float ThrowDistance = 3;

    private const float Full = .995f, DigestingSeconds = 60;

    private Finger? holder;

    /// <summary>The finger carries the food, so nothing else feels it.</summary>
    public bool IsTouchingFinger(Finger finger) => state == State.DRAG && finger.Index == holder?.Index;

    void IPressed.OnPress(Touch touch)
    {
        if (state is not (State.WAIT or State.RETURN) || ModalPanel.IsAnyActive() || FoodStore.Instance is { IsActive: true }) return;
        holder = touch.Finger;
        posTo = Node.Position;
        CanEat = PetStatus.Fullness < Full || Clock.RealTime - Stage.One<LastMeal>().Time >= DigestingSeconds;
        PetFace.Instance?.DragFood(true);
        if (PetFace.Instance is { IsSick: true }) BottomMenu.Instance?.WashCTA();
        if (UserData.OnboardingState == PetOnboardingState.FirstFeed) FingerPanel.Instance?.Hide();
        SetState(State.DRAG);
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (!IsTouchingFinger(touch.Finger)) return;
        var flick = touch.Finger.MovementWithin(FlickSeconds) * 100 / Stage.Screen.Dpi;
        if (BlenderEngine.Instance is { IsActive: true } ? TryBlend(touch.Finger) : TryFeed(flick)) return;
        var direction = flick.Length() > 1e-5f ? Vector2.Normalize(flick) : default;
        SetState(State.THROW);
        posTo = posFrom + new Vector3(direction * ThrowDistance, 0);
    }

    private void FollowFinger()
    {
        if (Camera.Main is { } camera && holder is { } finger)
            posTo = posFrom + camera.ToPlane(finger.Position) - camera.ToPlane(finger.StartPosition);
    }

    private bool TryFeed(Vector2 flick)
    {
        if (PetMouth.Instance is not { } mouth || !(mouth.CheckFood(Node) || IsAimedAt(mouth, flick))) return false;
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

    private bool IsAimedAt(PetMouth mouth, Vector2 flick)
    {
        if (flick.Length() < ShortestFlick) return false;
        var way = mouth.GetSwallowPos() - Node.Position;
        var wanted = new Vector2(way.X, way.Y);
        float lengths = flick.Length() * wanted.Length();
        return lengths < 1e-15f || MathF.Acos(Math.Clamp(Vector2.Dot(flick, wanted) / lengths, -1, 1)) * 180 / MathF.PI < WidestAim;
    }
}
