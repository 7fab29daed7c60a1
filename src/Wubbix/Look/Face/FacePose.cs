namespace Wubbix.Look;

/// <summary>A whole face in numbers.</summary>
public sealed class FacePose
{
    public static readonly int Count = Enum.GetValues<FaceNumber>().Length;

    private readonly float[] values = new float[Count];

    public float this[FaceNumber number]
    {
        get => values[(int)number];
        set => values[(int)number] = value;
    }

    /// <param name="left">the left one of a pair</param>
    /// <param name="side">0 left, 1 right</param>
    public float this[FaceNumber left, int side]
    {
        get => values[(int)left + side];
        set => values[(int)left + side] = value;
    }

    public void Take(FacePose other) => other.values.CopyTo(values, 0);
}
