using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Shows a picture just taken of the pet, or a full page of stickers, to be kept.</summary>
public sealed partial class PhotoBoothPanel : Panel
{
    private const int AchievementPhotos = 5;

    /// <summary>What is shown and can be kept.</summary>
    public SKBitmap? Photo { get; private set; }

    /// <summary>The same, as large as the screen; none for a device without a wallpaper.</summary>
    public SKBitmap? WallpaperPhoto { get; private set; }

    public void Init() => Node.Active = false;

    public void StartNewPhoto()
    {
        Show();
        PetFace.Instance?.TakePhoto();
        AudioManager.Instance.Play("Flash");
        AppManager.AnalyticsEvent("PhotoTaken");
        if (++UserData.PhotoTakenCount == AchievementPhotos) GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.FIFTH_PHOTO);
    }

    public void ShowPhoto(SKBitmap photo, SKBitmap? wallpaper, bool isSharingSticker)
    {
        // Closed before the picture was there.
        if (!IsLive) return;
        shareImagePanel.SharingSticker = isSharingSticker;
        (Photo, WallpaperPhoto) = (photo, wallpaper);
        picture.Show(photo, isWhole: isSharingSticker);
        animator.Fire(SHOW);
        GameUtils.DelayedActionInvoke(this, () => background.Fire(isSharingSticker ? STICKER_LAYOUT : DEFAULT_LAYOUT), .1f);
    }

    /// <summary>A device without a wallpaper never gets the button.</summary>
    public void HandleWallpaperButton(bool isShown) => shareImagePanel.WallpaperButton.Active = isShown && Stage.Platform.Wallpaper.IsSupported;

    /// <summary>The close button.</summary>
    public void UserHide() => FlowManager.SimpleAdShow(AdFlow.ClosePhoto, Hide);
}
