namespace Engine;

/// <param name="Path">None when the player chose nothing.</param>
/// <param name="IsSupported">False when this device has no way to ask.</param>
public readonly record struct FileChoice(string? Path, bool IsSupported = true)
{
    public static readonly FileChoice Cancelled = new(null);
    public static readonly FileChoice Unsupported = new(null, false);
}
