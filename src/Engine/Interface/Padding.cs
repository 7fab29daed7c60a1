namespace Engine;

/// <summary>Room between a frame and what it holds.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }
    public Padding(float sides, float ends) : this(sides, ends, sides, ends) { }

    public static implicit operator Padding(float all) => new(all);
}
