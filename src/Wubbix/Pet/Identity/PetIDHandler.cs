using Engine;
using Wubbix.App;
using Wubbix.Progress;

namespace Wubbix.Pet;

/// <summary>The pet's identity card.</summary>
public sealed partial class PetIDHandler : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static PetIDHandler? Instance => Stage.Current.Scenes.Get<PetIDHandler>();

    public static new bool IsActive => FirebaseHelper.GetInt("IDMode", 1) > 0 && UserData.CurrentLevel >= FirebaseHelper.GetInt("IDMinLevel", 4) - 1;

    /// <summary>The way to the card in the top bar.</summary>
    public Node? IconHolder { get; private set; }
}
