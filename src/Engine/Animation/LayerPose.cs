namespace Engine;

/// <summary>Turns what a layer plays into numbers of nodes.</summary>
internal sealed class LayerPose
{
    // What the next clip leaves alone goes back to rest in this time.
    private const float SettleSeconds = .12f;

    private readonly bool isHolding;
    private readonly Mover[] values;

    /// <summary>For each state and value the track that moves it, if any.</summary>
    private readonly Track?[][] tracks;

    /// <summary>What the present run met, and whether this layer had put it there.</summary>
    private readonly (float Value, bool IsOwn)[] met;

    public LayerPose(ChoreographyLayer plan, Func<Track, Mover?> find)
    {
        isHolding = plan.IsHolding;
        var all = new List<Mover>();
        var found = new List<(int State, int Value, Track Track)>();
        for (int state = 0; state < plan.States.Count; state++)
        {
            foreach (var track in plan.States[state].Clip.Tracks)
            {
                if (find(track) is not { } value) continue;
                if (!all.Contains(value)) all.Add(value);
                found.Add((state, all.IndexOf(value), track));
            }
        }
        values = [.. all];
        tracks = [.. plan.States.Select(_ => new Track?[values.Length])];
        foreach (var (state, value, track) in found) tracks[state][value] = track;
        met = [.. values.Select(v => (v.Now, false))];
    }

    /// <param name="time">Seconds within the clip.</param>
    /// <param name="since">Seconds since the state began.</param>
    public void Want(int state, float time, float since, float weight)
    {
        if (weight <= 0) return;
        for (int i = 0; i < values.Length; i++)
        {
            if (tracks[state][i] is { } track) values[i].Want(track.At(time, met[i].Value), weight);
            else if (IsSettling(i, since)) values[i].Want(Settled(i, since), weight);
        }
    }

    public void Leave(int state, float since)
    {
        for (int i = 0; i < values.Length; i++)
            met[i] = (values[i].Now, tracks[state][i] is not null || IsSettling(i, since));
    }

    /// <summary>The next run starts from rest.</summary>
    public void Forget()
    {
        for (int i = 0; i < values.Length; i++) met[i] = (values[i].Neutral, false);
    }

    private bool IsSettling(int value, float since) => met[value].IsOwn && (isHolding || since < SettleSeconds);

    private float Settled(int value, float since)
    {
        float share = isHolding ? 0 : Ease.Soft.At(since / SettleSeconds);
        return met[value].Value + (values[value].Neutral - met[value].Value) * share;
    }
}
