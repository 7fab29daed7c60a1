namespace Wubbix.Slime;

/// <summary>How much drawing a slime may cost.</summary>
public enum RenderQuality
{
    /// <summary>Small textures, and a third of the pieces of a decoration.</summary>
    Low = 10,

    High = 100,
}
