using SkiaSharp;

namespace Engine;

/// <summary>
/// Much of what lies at the very back rests. The first pieces of a frame that have looked the same for a while are kept as the window's
/// backdrop, until one of them changes.
/// </summary>
internal sealed class RestingGround
{
    private const int FramesOfRest = 8;

    private readonly List<int> looks = [];
    private SKColor background;
    private int same, fewest = int.MaxValue, frames;

    /// <summary>So many pieces are kept; 0 while nothing rests.</summary>
    public int Pieces { get; private set; }

    /// <summary>They aren't on the backdrop yet.</summary>
    public bool IsNew { get; private set; }

    /// <summary>Whatever comes next can't be kept.</summary>
    public bool IsOver { get; private set; }

    /// <param name="colour">Of what lies even further back.</param>
    public void Begin(SKColor colour)
    {
        if (colour != background) looks.Clear();
        (background, same, IsOver) = (colour, 0, false);
    }

    /// <param name="look">Another number when the next piece looks different; none when it may do so in any frame.</param>
    public void See(int? look)
    {
        if (same < looks.Count && looks[same] == look)
        {
            same++;
            return;
        }
        looks.RemoveRange(same, looks.Count - same);
        if (look is { } known) looks.Add(known);
        IsOver = true;
    }

    public void End()
    {
        IsNew = false;
        if (same < Pieces) Pieces = 0;
        fewest = Math.Min(fewest, same);
        if (++frames < FramesOfRest) return;
        if (fewest > Pieces) (Pieces, IsNew) = (fewest, true);
        (frames, fewest) = (0, int.MaxValue);
    }
}
