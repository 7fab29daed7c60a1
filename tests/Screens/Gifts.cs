/*
 * Follows a gift from wrapping to sending and from arriving to unpacking. Each picture calls the
 * one before it and adds a tap or a wait, so a changed position or pause shifts those that follow.
 * Wrapping starts from the gallery's saved slimes, while arriving builds a link of its own in
 * Receive and hands it to the game.
 */
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Screens;

/// <summary>Wrapping a slime for a friend, and opening one that a friend has sent.</summary>
[Exhibits]
static class Gifts
{
    /// <summary>
    /// Looked up anew at each use, because the list is filled only once the gallery's slimes have
    /// been saved.
    /// </summary>
    private static SlimeUIElement Sprinkle => SlimeGalleryBasic.Instance.SlimeListElems.Find(static slime => slime.Label == "Sprinkle");

    public static void Packing(Stand stand) => Wrap(stand);

    public static void Box(Stand stand)
    {
        Wrap(stand);
        stand.Wait(1);
        stand.Tap(196, 1034);
        stand.Wait(1);
    }

    public static void Closing(Stand stand)
    {
        Box(stand);
        // Ends on the tap, so the closing lid can be seen; Ribbon waits 1.2 seconds for it before
        // going on.
        stand.Tap(300, 1224);
    }

    public static void Ribbon(Stand stand)
    {
        Closing(stand);
        stand.Wait(1.2f);
        stand.Tap(300, 1034);
        stand.Wait(1.2f);
    }

    public static void Wrapped(Stand stand)
    {
        Ribbon(stand);
        stand.Tap(300, 1224);
        stand.Wait(1.4f);
    }

    public static void Sent(Stand stand)
    {
        Wrapped(stand);
        stand.Tap(300, 1108);
    }

    public static void PictureKept(Stand stand)
    {
        Wrapped(stand);
        // The share image is rendered first, because the picture is then read back from its file.
        SlimeLegacySocial.Instance!.RenderShareImage(Sprinkle);
        var photo = new Photo(0);
        using var picture = SkiaSharp.SKBitmap.Decode(AppManager.GetShareImagePath());
        photo.Show(picture);
        CommonUIManager.Instance!.Node.Add(new Node("Picture", Rect.Centre(500, 500)) { photo });
    }

    public static void Arriving(Stand stand)
    {
        EatRoom.Begin(stand);
        Receive();
    }

    public static void Arrived(Stand stand)
    {
        Arriving(stand);
        stand.Wait(2);
    }

    public static void Unwrapping(Stand stand)
    {
        Arrived(stand);
        stand.Tap(300, 1206);
    }

    public static void Unwrapped(Stand stand)
    {
        Unwrapping(stand);
        stand.Wait(2.4f);
    }

    public static void Emptied(Stand stand)
    {
        Unwrapped(stand);
        stand.Tap(300, 480);
        stand.Wait(.5f);
    }

    public static void Tip(Stand stand)
    {
        Gallery.MySlimes(stand);
        // The gallery is hidden so that the tip stands over the pet, but its list can still supply
        // the slime.
        SlimeGallery.Instance!.Hide();
        GiftTipPanel.Instance!.Show(Sprinkle);
        stand.Wait(1);
    }

    public static void LevelReached(Stand stand)
    {
        Gallery.MySlimes(stand);
        // The promotion runs over time on the gallery, and the wait lets it reach the new level.
        SlimeGallery.Instance!.Run(SlimeGallery.Instance.PromoteLevel(3));
        stand.Wait(1.5f);
    }

    private static void Wrap(Stand stand)
    {
        Gallery.MySlimes(stand);
        GiftCreator.Instance!.Init(Sprinkle);
    }

    /// <summary>
    /// Makes a friend's link without a friend: a built-in slime is saved, its data packed into the
    /// link, and the copy deleted again.
    /// </summary>
    private static void Receive()
    {
        var slimer = Slimer.Instance!;
        slimer.ChangeSlime("goldfish_pond");
        slimer.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");
        var slime = SlimeGalleryBasic.Instance.GetSlimeUIFromUuid(slimer.SlimeUUID);
        // The link must be made before the slime is deleted, as it takes the saved data by the
        // slime's name.
        string link = new GiftLink("Bubbles", Palette.Plum, Palette.Rose, SlimeStorage.GetBase64CompressedSlimeData(slime.Name)).ToString();
        slimer.DeleteSlime(slime);
        // The pet gets its own slime back before the gift arrives, since the slimer still holds
        // the one that was packed.
        WubbixManager.Instance!.LoadSavedSlime();
        GiftReceiver.Instance!.Init(link);
    }
}
