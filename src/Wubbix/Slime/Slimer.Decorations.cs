namespace Wubbix.Slime;

/// <summary>What rides on the body.</summary>
public partial class Slimer
{
    public List<DecoElement> DecoData = [];

    /// <summary>The one that is being made or changed.</summary>
    public int CurrentDecoIndex;

    private readonly List<ChildSlime> externalChildren = [];

    /// <param name="startDelta">Leaves the rider where it is; from now on it moves with the body.</param>
    public void AddExternalChild(ChildSlime rider, bool startDelta)
    {
        var place = rider.Place;
        externalChildren.Add(rider);
        rider.Follow(NewPos);
        if (startDelta) rider.SetStartDelta(rider.Place - place);
    }

    private void UpdateChildSlimes()
    {
        foreach (var rider in externalChildren) rider.Follow(NewPos);
    }
}
