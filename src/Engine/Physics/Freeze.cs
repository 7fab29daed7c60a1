namespace Engine;

/// <summary>What a free body can't do; combine with |.</summary>
[Flags]
public enum Freeze
{
    None = 0,
    X = 1,
    Y = 2,
    Turn = 4,
    All = X | Y | Turn,
}
