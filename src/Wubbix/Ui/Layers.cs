using Engine;

namespace Wubbix.Ui;

/// <summary>What cameras of their own show, over the pet's world.</summary>
public static class Layers
{
    /// <summary>Popups, messages and the tutorial finger: over everything else.</summary>
    public static readonly Layer CommonUI = Layer.Named("CommonUI");

    /// <summary>The door and the parcel: over the pet that is still to come.</summary>
    public static readonly Layer Intro = Layer.Named("Intro");

    public static readonly Layer World = ~(CommonUI | Intro);
}
