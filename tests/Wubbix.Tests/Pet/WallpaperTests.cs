/*
 * Checks the wallpaper button of the photo booth with a platform that refuses the first picture.
 * The booth is shown with a small and a large photo, the button is tapped three times, and the
 * fake platform keeps what it was asked for.
 */
using SkiaSharp;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class WallpaperTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("wallpaper").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_refused_wallpaper_can_be_tried_again_and_one_that_is_set_is_done()
    {
        var wallpaper = new MoodyWallpaper();
        using var game = new StartedGame(folder, new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero), platform: new() { Wallpaper = wallpaper });
        game.WaitUntilReady();
        var booth = CommonUIManager.PhotoBoothPanel!;
        using SKBitmap photo = new(8, 8), large = new(8, 16);
        booth.Show();
        booth.HandleWallpaperButton(true);
        booth.ShowPhoto(photo, large, isSharingSticker: false);
        game.StepSeconds(1);
        var button = booth.Node.Find("WallpaperButton")!;
        // The first tap is refused and reported as an error, the second succeeds, and the third
        // must ask no more. The large picture is used both times.
        for (int i = 0; i < 3; i++)
        {
            game.Tap(button);
            game.StepSeconds(.5f);
        }
        Assert.Equal([large, large], wallpaper.Asked);
        Assert.Equal(1, game.Count("Error"));
    }

    /// <summary>Refuses the first time.</summary>
    private sealed class MoodyWallpaper : IWallpaper
    {
        public List<SKBitmap> Asked { get; } = [];
        public bool IsSupported => true;

        public bool Set(SKBitmap picture)
        {
            Asked.Add(picture);
            // The picture is already in the list, so the count is 1 at the first request and 2 at
            // the second.
            return Asked.Count > 1;
        }
    }
}
