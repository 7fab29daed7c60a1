namespace Engine;

/// <summary>How long whoever wants a print can wait for it.</summary>
internal enum Haste
{
    /// <summary>However long it takes.</summary>
    None,

    /// <summary>Small ones are made at once; for large ones a coarse print stands in.</summary>
    Some,

    /// <summary>This frame has no time left: a coarse print stands in for each.</summary>
    Great,
}
