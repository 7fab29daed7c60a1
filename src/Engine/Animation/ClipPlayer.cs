namespace Engine;

/// <summary>Plays single clips on a node that needs no choreography. <see cref="Motions.Play"/> brings it along.</summary>
public sealed class ClipPlayer() : Animator(new Choreography())
{
    private readonly List<Clip> known = [];

    public Wait Play(Clip clip)
    {
        int at = known.IndexOf(clip);
        if (at < 0) at = Learn(clip);
        Base.Play(Name(at));
        Refresh();
        return End(Base);
    }

    private int Learn(Clip clip)
    {
        known.Add(clip);
        Choreography.State(Name(known.Count - 1), clip);
        Bind();
        return known.Count - 1;
    }

    private static string Name(int clip) => $"Clip {clip}";
}
