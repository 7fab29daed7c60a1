using Engine;
using Wubbix.App;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet's face: turns what happens to the pet into acting, and lives its own small life meanwhile.</summary>
public sealed partial class PetFace : Component
{
    public enum BlinkState { Open, Closing, Closed, Opening }

    public void SetBlinkState(BlinkState state) { }

    public void PlaySound(string name) => AudioManager.Instance.Play(name);

    // Where the middle between the eyes rests, and the pixels of the drawing boards in a unit of the world.
    private const float RestHeight = .405f, Pixels = 1300 / (2 * SlimeScene.CameraSize);

    public static Node Build()
    {
        var rig = new FaceRig();
        var animator = new FaceAnimator(new FaceActing(rig));
        var view = new FaceView(rig, animator);
        var children = new Node("PetFaceChildren") { animator, view };
        children.Scale = 1 / Pixels;
        foreach (var rider in view.Riders.Values) children.Add(rider.Node);
        return new Node("PetFace", 0, RestHeight) { new PetFace(), children };
    }
}
