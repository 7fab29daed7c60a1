namespace Engine;

/// <summary>Plays single clips on a node that needs no choreography. <see cref="Motions.Play"/> brings it along.</summary>
public sealed class ClipPlayer() : Animator(new Choreography().State("A", new()).State("B", new()))
{
    private int now = 1;

    public Wait Play(Clip clip)
    {
        // What begins while the node is just being shown is seen from the start.
        if (!IsListening) return Wait.Frame;
        var states = Choreography.Layers[0].StateList;
        if (states[now].Clip != clip)
        {
            // The clip that is being cut off stays known until the new one has taken over.
            now = 3 - now;
            states[now] = (states[now].Name, clip);
            Bind();
        }
        Base.Play(states[now].Name);
        Refresh();
        return End(Base);
    }
}
