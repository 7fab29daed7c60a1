using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A decoration that floats in the slime.</summary>
public sealed class CreateElementDeco() : CreateElement(ElemType.deco)
{
    /// <summary>The pieces take the slime's colour.</summary>
    public bool ChildAutoColor { get; init; }

    /// <summary>The pieces rattle with a sound of their own.</summary>
    public bool ChildOverrideSound { get; init; }

    /// <summary>The pieces keep their colours.</summary>
    public bool ChildSingleColor { get; init; }

    /// <summary>Pictures of the pieces.</summary>
    public List<string> Pieces { get; init; } = [];

    /// <summary>What the pieces are dyed with when they keep their own colours; none for pictures that have colours already.</summary>
    public List<SKColor> PieceColors { get; init; } = [];
}
