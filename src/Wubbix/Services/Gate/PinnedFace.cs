namespace Wubbix.Services;

/// <summary>The pet's face above a sheet that is pinned to its belly. It follows the finger.</summary>
internal sealed class PinnedFace : Component, IUpdated
{
    private const string Waiting = "eager";

    // The jelly below always has the colors of the first day.
    private readonly FacePortrait face = new() { Mood = Waiting, Jelly = Stage.Current.One<FaceScript>().Rig.Drawn("mid") };
    private float moodLeft;

    private readonly Node head;

    public PinnedFace(float y, float size)
    {
        head = new("Face", Rect.Centre(0, 0)) { face };
        _ = new Node("Pet", Rect.OnBoard(300, y, 0, 0)) { this, head };
        Node.Scale = size;
    }

    /// <param name="size">Of the picture, for a face of full size.</param>
    public void PutOn(string accessory, float size) => Node.Add(new Node("Worn", Rect.Centre(size, size).Shift(24, 276)) { new Image(accessory) });

    /// <summary>Takes the place of another face and moves to its own.</summary>
    public void ComeFrom(PinnedFace other)
    {
        float away = (other.Node.LocalPosition.Y - Node.LocalPosition.Y) / Node.Scale;
        head.Play(new Clip().Y(0, away).Y(.3f, 0, EaseFunc.CubicEaseOut).Scale(0, other.Node.Scale / Node.Scale).Scale(.3f, 1, EaseFunc.CubicEaseOut));
    }

    public void React(string mood, float seconds) => (face.Mood, moodLeft) = (mood, seconds);

    public void Update()
    {
        if (moodLeft > 0 && (moodLeft -= Clock.Delta) <= 0) face.Mood = Waiting;
        face.Watch(Node.GetInParents<Canvas>()?.View, new(0, .9f));
    }
}
