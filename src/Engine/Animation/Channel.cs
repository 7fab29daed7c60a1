namespace Engine;

/// <summary>What a track moves. Places and turns are told from where the node rests, scales as a factor, so a clip fits wherever its node stands.</summary>
public enum Channel
{
    X, Y, Z,
    ScaleX, ScaleY,

    /// <summary>Degrees against the clock.</summary>
    Turn,
    Opacity,

    /// <summary>Shown from .5 on.</summary>
    Active,

    /// <summary>A number of a component, as it is.</summary>
    Number,
}
