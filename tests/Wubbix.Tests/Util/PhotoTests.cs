/*
 * Tests rendering a camera into a bitmap and the cropping, scaling and turning of bitmaps. The
 * scene has a blue background and two discs at the same spot, red for Pet and green for Room, so
 * the colour at the centre tells which layers were drawn and the corner tells the background.
 */
using Engine.Tests;
using SkiaSharp;

namespace Wubbix.Tests.Util;

public class PhotoTests : StageFixture
{
    private sealed class Ball(SKColor colour) : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            using var paint = new SKPaint { Color = colour };
            painter.Canvas.DrawCircle(0, 0, 1, paint);
        }
    }

    private readonly Camera camera = new() { Size = 2, Background = SKColors.Blue };

    public PhotoTests()
    {
        Scene.Add(new Node("Camera") { camera });
        Scene.Add(new Node("Pet") { new Ball(SKColors.Red) });
        Scene.Add(new Node("Room") { new Ball(SKColors.Green) });
        // Pet is the last but one root, because Room was added after it.
        Scene.Roots[^2].Layer = Layer.Named("Pet");
    }

    [Fact]
    public void A_photo_shows_the_chosen_layers_and_leaves_the_camera_alone()
    {
        using var photo = GameUtils.RenderToTexture(camera, 64, 64, ["Pet"], transparent: true);
        Assert.Equal((SKColors.Red, SKColor.Empty), (photo.GetPixel(32, 32), photo.GetPixel(1, 1)));
        Assert.Equal(Layer.All, camera.Layers);
        // Without a list of layers both discs are drawn, green over red, and the background is
        // blue again. The given bitmap is reused and returned, which requires that its size
        // matches: 32 by 32 into this one of 64 throws.
        Assert.Same(photo, GameUtils.RenderToTexture(camera, 64, 64, resTx: photo));
        Assert.Equal((SKColors.Green, SKColors.Blue), (photo.GetPixel(32, 32), photo.GetPixel(1, 1)));
        Assert.Throws<InvalidOperationException>(() => GameUtils.RenderToTexture(camera, 32, 32, resTx: photo));
    }

    [Fact]
    public void A_picture_is_cropped_from_its_middle_and_not_distorted()
    {
        using var wide = new SKBitmap(1000, 500);
        wide.Erase(SKColors.Red);
        // The green square spans x 250 to 749, just the middle 500 by 500 that a square crop
        // keeps. Squeezing the whole width instead would leave red at the left and right edges.
        wide.Erase(SKColors.Green, SKRectI.Create(250, 0, 500, 500));
        using var cropped = TextureScaler.CropAndScale(wide, 256, 256);
        Assert.Equal((256, 256), (cropped.Width, cropped.Height));
        Assert.All([(1, 128), (254, 128), (128, 1), (128, 254)], at => Assert.Equal(SKColors.Green, cropped.GetPixel(at.Item1, at.Item2)));

        // Scale changes the bitmap it is given. At a fifth of the size the border between red and
        // green moves from x 250 to 50, hence the probes at 40 and 60.
        TextureScaler.Scale(wide, 200, 100, false, false, SKSamplingOptions.Default);
        Assert.Equal((200, 100, SKColors.Red, SKColors.Green), (wide.Width, wide.Height, wide.GetPixel(40, 50), wide.GetPixel(60, 50)));
    }

    [Fact]
    public void A_quarter_turn_brings_the_upper_left_to_the_upper_right()
    {
        using var picture = new SKBitmap(3, 2);
        picture.Erase(SKColors.White);
        picture.SetPixel(0, 0, SKColors.Red);
        using var turned = TextureScaler.RotateCW(picture);
        // Width and height swap, and the pixel at (0, 0) lands in the last column of the top row,
        // x 1.
        Assert.Equal((2, 3, SKColors.Red), (turned.Width, turned.Height, turned.GetPixel(1, 0)));
    }
}
