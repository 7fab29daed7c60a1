namespace Engine;

/// <param name="Name">What the player reads, "Pictures".</param>
/// <param name="Endings">Without dots, "png".</param>
public sealed record FileType(string Name, params string[] Endings);
