namespace Wubbix.Collections;

/// <summary>The player's stickers.</summary>
public sealed partial class StickersBook : Component
{
    /// <summary>The level from which on there are stickers.</summary>
    public static bool IsLevelReached => UserData.CurrentLevel >= FirebaseHelper.GetInt("StickersUnlockLevel", 3) - 1;

    /// <summary>The player could get a sticker now.</summary>
    public static bool IsAvailable() => IsLevelReached && StickerProgressData.StartedStickersFlow() && StickersCreateData.Instance.HasStickersToComplete();

    /// <summary>Opens the book over the pet.</summary>
    public static void OpenStickers() { }
}
