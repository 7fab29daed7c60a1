using Engine;
using SkiaSharp;
using Wubbix.App;
using Wubbix.Progress;

namespace Wubbix.Pet;

/// <summary>The pet's identity card.</summary>
public sealed partial class PetIDHandler : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static PetIDHandler? Instance => Stage.Current.Scenes.Get<PetIDHandler>();

    /// <summary>The player has reached the card.</summary>
    public static new bool IsActive => Instance is not null && FirebaseHelper.GetInt("IDMode", 1) > 0 && UserData.CurrentLevel >= FirebaseHelper.GetInt("IDMinLevel", 4) - 1;

    public void SetProfilePhoto(SKBitmap photo) { }

    /// <summary>Opens and closes the card.</summary>
    public void TogglePanel() { }

    /// <summary>The way to the card in the top bar.</summary>
    public Node? IconHolder => TopMenu.Instance?.IdHolder;
}
