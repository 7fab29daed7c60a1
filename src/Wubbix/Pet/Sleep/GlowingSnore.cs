namespace Wubbix.Pet;

/// <summary>The pet's breath and its snores shine through the night that lies over the face.</summary>
public sealed class GlowingSnore : Component, IUpdated, IDrawn
{
    private FaceView? face;

    public void Update()
    {
        face ??= PetFace.Instance?.Node.Find("PetFaceChildren")?.Get<FaceView>();
        if (face is not null) Node.Position = face.Node.Position;
    }

    public void Draw(Painter painter)
    {
        face?.DrawAgain(painter, "bubble");
        face?.DrawAgain(painter, "zeds");
    }
}
