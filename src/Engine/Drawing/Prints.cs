namespace Engine;

/// <summary>
/// The pixels of one drawing, kept for the few scales at which it stands on the screen.
/// While a drawing grows or shrinks the nearest print serves; a scale that stays gets its own.
/// </summary>
/// <param name="size">Length of the longer side in the drawing's units.</param>
/// <param name="largestAtOnce">Longer sides in pixels are too much work between two frames: a coarse print stands in.</param>
internal sealed class Prints(Func<float, Print> make, float size, float largestAtOnce)
{
    /// <summary>Scales that differ by less look the same.</summary>
    public const float SameScale = 1.01f;

    private const int MostPrints = 6, StaysAfter = 3;

    private readonly List<Print> ready = [];
    private readonly Dictionary<int, int> wishes = [];
    private readonly Lock gate = new();
    private int uses;
    private bool isMaking;

    /// <param name="scale">Pixels for one unit of the drawing.</param>
    /// <param name="patient">Wait for the right print, however long it takes.</param>
    public Print At(float scale, bool patient)
    {
        lock (gate)
        {
            uses++;
            var print = Nearest(scale);
            if (print == null || !IsSame(print.Scale, scale) && (patient || Stays(scale)))
                print = Wish(scale, print, patient);
            print.LastUse = uses;
            return print;
        }
    }

    /// <summary>Makes the print if it is missing. Meant for worker threads.</summary>
    public void Prepare(float scale)
    {
        lock (gate)
            if (Nearest(scale) is { } print && IsSame(print.Scale, scale))
                return;
        var made = make(scale);
        lock (gate)
            Keep(made);
    }

    public void Clear()
    {
        lock (gate)
        {
            ready.Clear();
            wishes.Clear();
        }
    }

    private Print Wish(float scale, Print? nearest, bool patient)
    {
        bool isSmall = size * scale <= largestAtOnce;
        if (patient || isSmall)
            return Keep(make(scale));
        if (!isMaking)
        {
            isMaking = true;
            Task.Run(() => MakeLater(scale));
        }
        return nearest ?? Keep(make(largestAtOnce / size));
    }

    private void MakeLater(float scale)
    {
        try { Prepare(scale); }
        catch (Exception e) { Log.Exception(e, "A picture can't be drawn at its full size; a coarser one stays."); }
        finally
        {
            lock (gate)
                isMaking = false;
        }
    }

    private Print Keep(Print print)
    {
        if (ready.Count >= MostPrints)
            ready.Remove(ready.MinBy(old => old.LastUse)!);
        print.LastUse = uses;
        ready.Add(print);
        return print;
    }

    private Print? Nearest(float scale)
    {
        Print? nearest = null;
        float least = float.MaxValue;
        foreach (var print in ready)
        {
            float away = MathF.Abs(MathF.Log(print.Scale / scale));
            if (away < least)
                (nearest, least) = (print, away);
        }
        return nearest;
    }

    private bool Stays(float scale)
    {
        if (wishes.Count > 100)
            wishes.Clear();
        int step = (int)MathF.Round(MathF.Log(scale) / MathF.Log(SameScale));
        int times = wishes.GetValueOrDefault(step) + 1;
        wishes[step] = times < StaysAfter ? times : 0;
        return times >= StaysAfter;
    }

    private static bool IsSame(float a, float b) => a < b * SameScale && b < a * SameScale;
}
