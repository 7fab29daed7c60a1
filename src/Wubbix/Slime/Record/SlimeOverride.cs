namespace Wubbix.Slime;

/// <summary>Something that a slime is shown with instead of its own.</summary>
public readonly record struct SlimeOverride<T>(SlimeOverrideMode ApplyMode, T Value)
{
    public T Get(T fallback, SlimeOverrideMode mode) => mode == ApplyMode ? Value : fallback;
}
