namespace Engine;

/// <param name="At">Seconds from the clip's start.</param>
/// <param name="Ease">How the value arrives.</param>
/// <param name="Within">Seconds the way takes at most; before them the last value stays.</param>
public readonly record struct ClipKey(float At, float Value, Ease Ease, float Within = float.PositiveInfinity);
