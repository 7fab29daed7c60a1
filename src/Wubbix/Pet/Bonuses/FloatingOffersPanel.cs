using Engine;

namespace Wubbix.Pet;

/// <summary>Chests and wheels that fly by.</summary>
public sealed partial class FloatingOffersPanel : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static FloatingOffersPanel? Instance => Stage.Current.Scenes.Get<FloatingOffersPanel>();

    /// <summary>One of them is on the screen.</summary>
    public bool IsBonusShown => false;

    /// <summary>Decides anew whether one may come.</summary>
    public void RefreshOffers() { }
}
