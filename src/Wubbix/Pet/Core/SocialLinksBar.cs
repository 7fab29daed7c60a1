using Engine;

namespace Wubbix.Pet;

/// <summary>Ways to pictures and films about the game.</summary>
public sealed partial class SocialLinksBar : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static SocialLinksBar? Instance => Stage.Current.Scenes.Get<SocialLinksBar>();

    public void Refresh() { }
    public void HideSocialLinksHolder() { }
}
