namespace Engine;

/// <summary>
/// The pixels of one drawing, kept for the few scales at which it stands on the screen.
/// While a drawing grows or shrinks the nearest print serves; a scale that stays gets its own.
/// </summary>
/// <param name="size">Length of the longer side in the drawing's units.</param>
/// <param name="largestAtOnce">Longer sides in pixels are too much work between two frames: a coarse print stands in.</param>
internal sealed class Prints(PrintStock stock, Func<float, Print> make, float size, float largestAtOnce)
{
    /// <summary>Scales that differ by less look the same.</summary>
    public const float SameScale = 1.01f;

    private const int ManyPrints = 6;

    /// <summary>Seconds.</summary>
    private const double IdleAfter = 2;

    // Of the wanted scale: a sixteenth of the pixels.
    private const float StandInScale = .25f;

    private readonly List<Print> ready = [];
    private readonly Lock gate = new();
    private bool isMaking;

    /// <param name="scale">Pixels for one unit of the drawing.</param>
    /// <param name="mustFit">False while the scale changes from frame to frame: any print will do.</param>
    public Print At(float scale, bool mustFit, Haste haste)
    {
        lock (gate)
        {
            var print = Nearest(scale);
            if (print == null || (mustFit || IsCoarse(print, scale)) && !IsSame(print.Scale, scale))
                print = Make(scale, print, haste);
            print.LastUse = stock.Now;
            print.WasShown = true;
            return print;
        }
    }

    /// <summary>Makes the print if it is missing. Meant for worker threads.</summary>
    public Print Prepare(float scale)
    {
        lock (gate)
        {
            if (Nearest(scale) is { } print && IsSame(print.Scale, scale))
            {
                print.LastUse = stock.Now;
                return print;
            }
        }
        var made = make(scale);
        lock (gate)
            return Keep(made);
    }

    public void Release(Predicate<Print> which)
    {
        lock (gate)
            ready.RemoveAll(which);
    }

    /// <summary>Lists the prints that aren't waiting for their first moment.</summary>
    public void AddSeen(List<(double LastUse, long Bytes)> seen)
    {
        lock (gate)
        {
            foreach (var print in ready)
                if (print.WasShown) seen.Add((print.LastUse, print.Bytes));
        }
    }

    /// <summary>Lets go of what was seen last at this time or before; it must be so long ago that nobody draws with it any more.</summary>
    public void GiveBack(double before)
    {
        lock (gate)
        {
            for (int i = ready.Count - 1; i >= 0; i--)
            {
                if (!ready[i].WasShown || ready[i].LastUse > before) continue;
                ready[i].Dispose();
                ready.RemoveAt(i);
            }
        }
    }

    private Print Make(float scale, Print? nearest, Haste haste)
    {
        bool isSmall = size * scale <= largestAtOnce;
        if (haste == Haste.None || haste == Haste.Some && isSmall && !isMaking)
            return Keep(make(scale));
        if (!isMaking)
        {
            isMaking = true;
            Task.Run(() => MakeLater(scale));
        }
        return nearest ?? Keep(make(Math.Min(largestAtOnce / size, haste == Haste.Great ? StandInScale * scale : scale)));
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
        if (ready.Count >= ManyPrints)
            ready.RemoveAll(old => stock.Now - old.LastUse > IdleAfter);
        print.LastUse = stock.Now;
        ready.Add(print);
        if (ready.Count == 1)
            stock.Add(this);
        return print;
    }

    private Print? Nearest(float scale)
    {
        Print? nearest = null;
        float least = float.MaxValue;
        foreach (var print in ready)
        {
            if (LeavesEdgesBare(print, scale)) continue;
            float away = MathF.Abs(MathF.Log(print.Scale / scale));
            if (away < least)
                (nearest, least) = (print, away);
        }
        return nearest;
    }

    /// <summary>Scenery is printed as wide as the screen is at that scale.</summary>
    private static bool LeavesEdgesBare(Print print, float scale) => print.IsPart && print.Scale > Artwork.WidestScenery * scale;

    /// <summary>Drawn so much larger than printed that it looks blurred even in motion.</summary>
    private static bool IsCoarse(Print print, float scale) => scale > print.Scale * 1.5f;

    private static bool IsSame(float a, float b) => a < b * SameScale && b < a * SameScale;
}
