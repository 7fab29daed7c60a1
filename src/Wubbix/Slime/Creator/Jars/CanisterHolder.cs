using SkiaSharp;
using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>The place of one jar on a screen. A slime that is kept in another kind of jar gets a new one.</summary>
public sealed class CanisterHolder : Component
{
    private Canister? canister;

    public string CanisterID => canister?.CanisterID ?? CreateElementCanister.DEFAULT_CANISTER;

    public string Label
    {
        set
        {
            if (canister is not null) canister.Label = value;
        }
    }

    /// <param name="canisterID">Empty for the usual jar.</param>
    public Canister Set(SKImage? picture, string label, string? canisterID)
    {
        string id = string.IsNullOrEmpty(canisterID) ? CreateElementCanister.DEFAULT_CANISTER : canisterID;
        if (canister?.CanisterID != id)
        {
            canister?.Node.Destroy();
            canister = Canister.CreateCanister(id, Node);
        }
        (canister.Texture, canister.Label) = (picture, label);
        return canister;
    }

    /// <summary>Names that players wrote are shown to others only where that is allowed.</summary>
    public Canister Set(Slimer slimer) =>
        Set(slimer.GetSlimeIconTexture(), FirebaseHelper.GetBool("ShareLabelEnabled", false) ? slimer.DisplayLabel : "", slimer.CanisterID);

    public Canister Set(SlimeUIElement element) => Set(element.Texture, element.Label, element.CanisterID);

    public void SetTrigger(string trigger) => canister?.Play(trigger);
    public void Play(Canister.AnimType type) => canister?.Play(type);
}
