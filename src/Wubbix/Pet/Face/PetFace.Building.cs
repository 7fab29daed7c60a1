/*
 * Puts the face together as a tree of nodes. Build creates the animator and the view from the
 * stage's FaceScript, and the constructor then hangs the eyes, mouth, nose and chin on the view.
 * The drawn parts are measured in pixels under a scaled node, while the face and the photo camera
 * stay in units of the world.
 */
using Wubbix.Slime;

namespace Wubbix.Pet;

public sealed partial class PetFace
{
    // Where the middle between the eyes rests, and the pixels of the drawing boards in a unit of the world.
    private const float RestHeight = .405f;
    public const float Pixels = 1300 / (2 * SlimeScene.CameraSize);

    // In pixels.
    private const float EyeRadius = 84, MouthReach = 95;

    private PetFace(FaceRig rig, FaceActing acting, FaceAnimator animator, FaceView view)
    {
        (this.rig, this.animator, this.view) = (rig, animator, view);
        settings = acting.Book.Settings;
        // The photo clip must state a frame rate, or building fails here; StrikePose multiplies it
        // by the layer's length to count the poses.
        photoFrameRate = acting.Book.Clips["PetPhoto"].FrameRate!.Value;
        (expressions, poke, blink) = (animator.Layer("Expressions")!, animator.Layer("Poke")!, animator.Layer("Blink")!);
        (emotions, photo, voice) = (animator.Layer("DailyEmotions")!, animator.Layer("Photo")!, animator.Layer("VoiceRepeat")!);
        (leftEye, rightEye) = (HangEye("L", "eye-left"), HangEye("R", "eye-right"));
        mouth = HangMouth();
        view.Hang("Nose", "anchor-nose", new("AnchorNose"));
        view.Hang("Chin", "anchor-chin", new("AnchorChin"));
    }

    public static Node Build()
    {
        var script = Stage.Current.One<FaceScript>();
        var (rig, acting) = (script.Rig, script.Acting);
        var animator = new FaceAnimator(acting);
        var view = new FaceView(rig, animator);
        var children = new Node("PetFaceChildren") { animator, view };
        children.Scale = 1 / Pixels;
        foreach (var rider in view.Riders.Values) children.Add(rider.Node);
        var face = new PetFace(rig, acting, animator, view);
        // The camera goes beside the children, not among them, so that their scale of 1 / Pixels
        // does not shrink it.
        return new Node("PetFace", 0, RestHeight) { face, children, face.BuildPhotoCamera() };
    }

    private PetEye HangEye(string side, string part)
    {
        var eye = new PetEye();
        // The circle shares the eye's node because PetEye fetches its Shape from there when
        // created, and tests fingers against it.
        view.Hang("Eye" + side, part, new("Eye" + side) { new CircleShape(EyeRadius), eye, new Node("AnchorEye" + side) });
        return eye;
    }

    private PetMouth HangMouth()
    {
        var swallowPoint = new Node("SwallowPos") { new CircleShape(MouthReach) };
        var thermometer = new Node("ThermometerTransform");
        // PetMouth only keeps hold of these two nodes; they are hung on the rig separately below.
        var petMouth = new PetMouth(swallowPoint, thermometer);
        view.Hang("Mouth", "mouth", new("Mouth") { petMouth, new Node("SpeakingParticles") { speakingParticles } });
        view.Hang("Mouth", "swallow-point", swallowPoint, around: "mouth");
        view.Hang("Mouth", "thermometer-place", thermometer);
        return petMouth;
    }
}
