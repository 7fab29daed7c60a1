namespace Engine;

/// <summary>Two bodies have begun to touch. Both are told, with the same number.</summary>
/// <param name="Number">The same in both reports of one touch.</param>
/// <param name="Speed">How fast they met, in units a second.</param>
public readonly record struct Contact(int Number, Shape Own, Shape Other, float Speed);
