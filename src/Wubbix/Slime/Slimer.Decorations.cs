using System.Numerics;

namespace Wubbix.Slime;

/// <summary>What rides on the body: the pieces of its decorations, and what others hang on it.</summary>
public partial class Slimer
{
    public List<DecoElement> DecoData = [];

    /// <summary>The one that is being made or changed.</summary>
    public int CurrentDecoIndex;

    private readonly List<List<ChildSlime>?> children = [];
    private readonly List<ChildSlime> externalChildren = [];
    private DecoLayer decoLayer = null!;

    /// <summary>Decorations lie where the screen shows them; else at its sides too, for square pictures.</summary>
    public bool FitDecoToScreen = true;

    /// <summary>Whatever belongs to the decorations is drawn here.</summary>
    public Node SlimeChildren { get; } = new("SlimeChildren");

    /// <summary>How many decorations have been scattered.</summary>
    public int DecoCount => children.Count;

    /// <summary>The pieces of the current decoration.</summary>
    public List<ChildSlime>? CurChildren
    {
        get => children[CurrentDecoIndex];
        set => children[CurrentDecoIndex] = value;
    }

    /// <summary>Of all decorations.</summary>
    internal IEnumerable<ChildSlime> Pieces => children.SelectMany(static pieces => pieces ?? []);

    public DecoElement? CurDeco => DecoData.ElementAtOrDefault(CurrentDecoIndex);

    /// <summary>How many pieces the current decoration gets.</summary>
    public int ChildObjectCount => (CurDeco?.ChildCount ?? 0) / (RenderQuality == RenderQuality.High ? 1 : 3);

    /// <param name="alsoExternal">Lets go of what others have hung on the body, too. It stays theirs.</param>
    public void ClearChildren(bool alsoExternal)
    {
        children.Clear();
        decoLayer.Clear();
        if (alsoExternal) externalChildren.Clear();
    }

    /// <summary>The vertex to sit on for whatever lies at a place of the world while the body is at rest.</summary>
    public static int VertexBelow(Vector3 place) => Vi(
        Math.Clamp((int)((place.X + XSize / 2) / XSize * XMax), 0, XMax - 2),
        Math.Clamp((int)((place.Y + YSize / 2) / YSize * YMax), 0, YMax - 2));

    /// <param name="startDelta">Leaves the rider where it is; from now on it moves with the body.</param>
    public void AddExternalChild(ChildSlime rider, bool startDelta)
    {
        var place = rider.Position;
        externalChildren.Add(rider);
        rider.Follow(NewPos);
        if (startDelta) rider.SetStartDelta(new Vector2(rider.Position.X - place.X, rider.Position.Y - place.Y));
    }

    public void RemoveExternalChild(ChildSlime rider) => externalChildren.Remove(rider);

    private void HangDecorations()
    {
        SlimeChildren.Add(decoLayer = new DecoLayer(this));
        Node.Add(SlimeChildren);
    }

    private void UpdateChildSlimes()
    {
        var positions = PositionsOn(0);
        FollowSheet(positions);
        foreach (var rider in externalChildren) rider.Follow(positions);
    }

    private void FollowSheet(Vector3[] positions)
    {
        foreach (var pieces in children)
            for (int i = 0; i < pieces?.Count; i++) pieces[i].Follow(positions);
    }
}
