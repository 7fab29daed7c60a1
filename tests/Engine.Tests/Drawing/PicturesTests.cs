/*
 * Draws a small stage into a bitmap and checks single pixels of its pictures. The constructor
 * writes a blue disc as SVG to a temporary folder, opens a stage of 200 by 200 pixels on it and
 * starts collecting log messages in `faults`. Tests change the image or add files, call `Show` and
 * read colours; the lime background tells where nothing was drawn. Pictures are patient unless a
 * test clears `IsPatient`, so a frame then has them complete.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class PicturesTests : IDisposable
{
    private const string Disc = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="-50 -50 100 100"><circle r="30" fill="#0000FF"/></svg>""";

    private readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;
    private readonly Stage stage;
    private readonly Image image = new("food/disc");
    private readonly List<string> faults = [];

    public PicturesTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "art/food"));
        Write("disc", Disc);
        stage = new Stage(new Screen(200, 200)) { Assets = new AssetFolder(folder) };
        stage.Scenes.Lasting.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 50, Background = SKColors.Lime } });
        stage.Scenes.Lasting.Add(new Node("Picture", Rect.Centre(100, 100)) { image });
        Log.Written += Remember;
    }

    public void Dispose()
    {
        // The log outlives this test, so the listener is taken off first; the stage goes before
        // the folder it reads from.
        Log.Written -= Remember;
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AStickerHasAWhiteEdgeAndAShadowBelow()
    {
        using var seen = Show();
        // Two pixels a unit: the disc ends at 60 pixels from the middle, its edge at 69.
        Assert.Equal(SKColors.Blue, seen.GetPixel(157, 100));
        Assert.Equal(SKColors.White, seen.GetPixel(163, 100));
        // 46 across and 46 up is 65 pixels from the middle, inside the white ring also on the
        // diagonal.
        Assert.Equal(SKColors.White, seen.GetPixel(100 + 46, 100 - 46));
        Assert.Equal(SKColors.Lime, seen.GetPixel(100, 15));
        // 72 pixels below the middle is past the white edge. Lime has a green of 255, so a lower
        // value is the shadow; at 85 above there is none.
        Assert.InRange(seen.GetPixel(100, 172).Green, 100, 230);

        image.Style = PictureStyle.Plain;
        using var plain = Show();
        Assert.Equal(SKColors.Lime, plain.GetPixel(163, 100));
    }

    [Fact]
    public void GreyAndTintChangeOnlyTheColours()
    {
        image.Grey = 1;
        using var grey = Show();
        var middle = grey.GetPixel(100, 100);
        Assert.True(middle.Red is > 125 and < 140 && Math.Abs(middle.Green - middle.Blue) < 5, $"{middle}");

        (image.Grey, image.Tint) = (0, new SKColor(255, 255, 128));
        using var tinted = Show();
        // The tint multiplies: a blue of 255 with 128 gives 128, while the background keeps its
        // colour.
        Assert.Equal(128, tinted.GetPixel(100, 100).Blue);
        Assert.Equal(SKColors.Lime, tinted.GetPixel(2, 2));
    }

    /// <summary>
    /// Null means that no file is written. Two frames are drawn in each case, since a message for
    /// each frame would flood the log.
    /// </summary>
    [Theory]
    [InlineData("missing", null)]
    [InlineData("broken", "<svg viewBox='0 0 10 10'><path")]
    [InlineData("empty", "")]
    public void WhatCantBeReadShowsABoxAndIsSaidOnce(string name, string? content)
    {
        if (content != null) Write(name, content);
        image.Name = "food/" + name;
        Show().Dispose();
        using var seen = Show();
        Assert.Equal(Palette.DeepPlum, seen.GetPixel(100, 100));
        Assert.Single(faults, fault => fault.Contains($"food/{name}", StringComparison.Ordinal));
    }

    [Fact]
    public async Task AHurriedGameShowsALargePictureCoarselyAndSoonSharp()
    {
        stage.Pictures.IsPatient = false;
        // Ten pixels a unit now, so the disc reaches from the middle at 500 to 800.
        stage.Screen.Resize(1000, 1000);
        using var first = Show();
        Assert.Equal(SKColors.Blue, first.GetPixel(500, 500));
        // Each check draws a new frame, which can take up the sharp picture once it is ready.
        // After 200 rounds the assertion below decides.
        for (int i = 0; i < 200 && SoftPixels() > 8; i++) await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.InRange(SoftPixels(), 0, 8);
    }

    [Fact]
    public void SceneryFillsTheScreenFromTheFirstFrameOn()
    {
        Write("wall", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="-500 -50 1000 100"><rect x="-500" y="-50" width="1000" height="100" fill="#0000FF"/></svg>""");
        (image.Name, image.Style, image.Covers) = ("food/wall", PictureStyle.Plain, true);
        // The first, patient frame shows half as much of the wall as the second needs. Stretching
        // just that part would leave the sides bare, at pixels 4 and 195, while a sharper one is
        // being made.
        image.Node.Scale = 2;
        Show().Dispose();
        stage.Pictures.IsPatient = false;
        image.Node.Scale = 1;
        using var seen = Show();
        Assert.Equal((SKColors.Blue, SKColors.Blue), (seen.GetPixel(4, 100), seen.GetPixel(195, 100)));
    }

    [Fact]
    public void AStripThatWindsOverTheScreenIsPaperToItsEnds()
    {
        stage.Scenes.Lasting.Add(new Node("Strip", Rect.Centre(100, 100)) { new EndOfStrip() });
        using var seen = Show();
        Assert.Equal(SKColors.Red, seen.GetPixel(100, 100));
    }

    [Fact]
    public void StandingPicturesAndTextsAllocateNothing()
    {
        // The label needs this file, and the temporary folder has just the pictures.
        File.Copy(Path.Combine(AppContext.BaseDirectory, "assets/data/lettering.json"), Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "data")).FullName, "lettering.json"));
        stage.Scenes.Lasting.Add(new Node("More", Rect.Centre(100, 100))
        {
            new Paper(PaperStyle.ButtonPrimary), new Label("Play", TextStyle.Ribbon), new Gauge { Value = .4f }, new Bar { Value = .7f },
            new Image("food/disc") { Amount = .4f, Fill = ImageFill.Round, Grey = .5f },
        });
        using var surface = SKSurface.Create(new SKImageInfo(200, 200));
        // Lets pictures, texts and sheets be made and kept before measuring.
        for (int i = 0; i < 10; i++) stage.Renderer.Draw(surface.Canvas);

        // 100 bytes in 100 frames is less than a single small object in each, so even one
        // allocation a frame fails.
        Assert.InRange(Memory.AllocatedBy(() =>
        {
            for (int i = 0; i < 100; i++) stage.Renderer.Draw(surface.Canvas);
        }), 0, 100);
    }

    /// <summary>Pixels between the disc's blue and its white edge, along one line.</summary>
    private int SoftPixels()
    {
        using var seen = Show();
        // A blue of 255 with a middling red is a mix of blue and white; the mix of white and lime
        // at the outer edge loses blue and isn't counted. A coarse picture has many such pixels, a
        // sharp one few.
        return Enumerable.Range(500, 400).Count(x => seen.GetPixel(x, 500) is { Blue: 255, Red: > 5 and < 250 });
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose it.
    /// </summary>
    private SKBitmap Show()
    {
        var bitmap = new SKBitmap(stage.Screen.Width, stage.Screen.Height);
        using var canvas = new SKCanvas(bitmap);
        stage.Renderer.Draw(canvas);
        return bitmap;
    }

    private void Write(string name, string content) => File.WriteAllText(Path.Combine(folder, $"art/food/{name}.svg"), content);

    private void Remember(LogEntry entry) => faults.Add(entry.Text);

    /// <summary>The first bit of a strip that is much longer than the screen.</summary>
    private sealed class EndOfStrip : Component, IPrinted
    {
        private const float Length = 2000, Width = 40;

        private static readonly PaperStyle Red = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 0), SKColors.Red));

        public void Draw(Painter painter)
        {
            SKPoint[] places = [new(-20, -20), new(20, -20), new(-20, 20), new(20, 20)];
            // Places on the screen are paired with places on the sheet, whose middle is 0 and
            // whose start is -1000. Screen x from -20 to 20 thus takes the sheet from -995 to
            // -955, just inside its end.
            using var mesh = SKVertices.CreateCopy(SKVertexMode.TriangleStrip, places, [.. places.Select(static place => new SKPoint(place.X + 25 - Length / 2, place.Y))], null);
            painter.Draw(Red, new(Length, Width), mesh);
        }
    }
}
