/*
 * Plays the reaction to a chosen sticker: SelectButton calls ShowPuttingOn, which stirs the mirror
 * and the face, then throws an accessory's picture at the pet or, for other things, jolts the
 * slime.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>How it looks when the pet puts something on.</summary>
public sealed partial class DressRoomMenu
{
    private const float FlightTime = .2f, FlightHeight = 160, FlyingSize = 100;

    /// <summary>Enough to see the new body wobble.</summary>
    private const float Jolt = .35f;

    /// <summary>
    /// Waits as long as the flight lasts, so the worn accessory is slapped on just as the flying
    /// copy arrives.
    /// </summary>
    private static readonly Clip SlappedOnLater = Motions.SlapOnAfter(FlightTime);

    private void ShowPuttingOn(CustomizeElementButton button)
    {
        if (button.Element is null) return;
        DressingMirror.Instance?.Celebrate();
        PetFace.Instance?.PutOn();
        if (button.Element is CreateElementAccessory { ButtonImage: { } art }) Throw(art, button.Node);
        else Slimer.Instance?.MakeRandomForce(Jolt);
    }

    /// <summary>The sticker hops from its slot to the pet, in an arc.</summary>
    private void Throw(string art, Node from)
    {
        if (WubbixManager.Instance?.ActiveAccessory?.GetBelow<Image>()?.Node is not { } worn) return;
        worn.Play(SlappedOnLater);
        var flying = new Node("Flying", Rect.Centre(FlyingSize, FlyingSize)) { new Image(art) };
        Node.Add(flying);
        // Both ends are converted to this node's space, as the flying picture is its child.
        var (start, goal) = (Node.FromWorld(from.Position), Node.FromWorld(Node.GetInParents<Canvas>()!.Over(worn)));
        Tween.Run(flying, FlightTime, share =>
        {
            // The arc adds 0 at both ends and the full 160 at share .5, where 4 * .5 * .5 is 1.
            flying.LocalPosition = Vector3.Lerp(start, goal, share) + new Vector3(0, 4 * share * (1 - share) * FlightHeight, 0);
            flying.Scale = 1 + share;
        }, EaseFunc.SineEaseIn, completed: flying.Destroy);
    }
}
