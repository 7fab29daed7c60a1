namespace Wubbix.Services;

/// <summary>The pet's face above a sheet that is pinned to its belly. It follows the finger.</summary>
internal sealed class PinnedFace : Component, IUpdated
{
    private const string Waiting = "eager";

    // The jelly below always has the colors of the first day.
    private readonly FacePortrait face = new() { Mood = Waiting, Jelly = Stage.Current.One<FaceScript>().Rig.Drawn("mid") };
    private float moodLeft;

    public PinnedFace(float y, float size)
    {
        _ = new Node("Pet", Rect.OnBoard(300, y, 0, 0)) { this, new Node("Face", Rect.Centre(0, 0)) { face } };
        Node.Scale = size;
    }

    /// <param name="size">Of the picture, for a face of full size.</param>
    public void PutOn(string accessory, float size) => Node.Add(new Node("Worn", Rect.Centre(size, size).Shift(24, 276)) { new Image(accessory) });

    public void React(string mood, float seconds) => (face.Mood, moodLeft) = (mood, seconds);

    public void Update()
    {
        if (moodLeft > 0 && (moodLeft -= Clock.Delta) <= 0) face.Mood = Waiting;
        face.Watch(Node.GetInParents<Canvas>()?.View, new(0, .9f));
    }
}
