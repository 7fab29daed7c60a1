namespace Wubbix.Gallery;

/// <summary>The player's slimes on their shelves.</summary>
public sealed partial class SlimeGallery : Component
{
    /// <summary>The tabs. Their names are part of stored keys.</summary>
    public enum Group
    {
        Fun = 0,
        User = 1,
        Album = 2,
        Quest = 3,
        Premade = 4,
        Store = 5,
    }

    /// <summary>None until the gallery is there.</summary>
    public static SlimeGallery? Instance => Stage.Current.Scenes.Get<SlimeGallery>();

    /// <summary>The album counts down to its next offers.</summary>
    public static bool UseNewSpecialOfferTimer => FirebaseHelper.GetInt("AlbumSpecialOfferTimerMode", 1) == 1;

    public Group ActiveGroup { get; private set; } = Group.User;

    public static bool IsGalleryActive() => Instance is { Node.ActiveInScene: true };

    public void ChangeGroup(Group group) => ActiveGroup = group;

    /// <summary>Builds the album anew when its offers have changed.</summary>
    public void UpdateAlbumIfChanged() { }

    /// <summary>What all slimes for sale cost together, in credits.</summary>
    public static int GetTotalGalleryCost() => 0;

    /// <summary>The pictures of a colour's bottle: the glass, and what is dyed in it.</summary>
    public static (string Container, string Fill) GetColorSprite(ProtoColorType type) => type switch
    {
        ProtoColorType.Normal => ("colours/bottle", "colours/bottle-dye"),
        ProtoColorType.EyeShadow => ("colours/powder", "colours/powder-dye"),
        _ => throw new ArgumentException($"Undefined proto color type: {type}"),
    };
}
