using Engine;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Screens;

/// <summary>The pet's face on the live slime.</summary>
[Exhibits]
static class Faces
{
    public static void Idle(Stand stand) => PutUp(stand, "PetFaceIdle");
    public static void Eager(Stand stand) => PutUp(stand, "PetFaceIdleFollowPlay");

    private static void PutUp(Stand stand, string clip)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime("lagoon"));
        var face = PetFace.Build();
        stand.Scene.Add(face);
        face.GetBelow<FaceAnimator>()!.Layer("Expressions")!.Play(clip);
    }
}
