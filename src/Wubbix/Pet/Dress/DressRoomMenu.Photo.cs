namespace Wubbix.Pet;

public sealed partial class DressRoomMenu
{
    /// <summary>Takes a picture of the pet as it is dressed now.</summary>
    public void OnPhoto()
    {
        CommonUIManager.PhotoBoothPanel?.StartNewPhoto();
        ShowPhotoButton();
        if (FirebaseHelper.GetString("DebugDevices", "").Contains(AppManager.DeviceId, StringComparison.Ordinal)) CopyLook();
    }

    /// <summary>For those who make up new outfits.</summary>
    private void CopyLook()
    {
        var look = Outfit.Current;
        string ids = $"color/{look.Color}\naccessory/{look.Accessory}\ndeco/{look.Deco}\niriscolor/{look.Iris}\nproto/{look.Slime}\n";
        Stage.Platform.Clipboard.Copy(ids);
        Log.Message("# copy IDs to clipboard:\n" + ids);
    }
}
