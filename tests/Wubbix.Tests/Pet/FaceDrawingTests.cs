using SkiaSharp;

namespace Wubbix.Tests.Pet;

public sealed class FaceDrawingTests
{
    // Of 255, on average over the picture: edges may fall a part of a pixel aside.
    private const double HardlySeen = 1;

    /// <summary>In a window the parts are shown as prints, which have to follow whatever the face does.</summary>
    [Fact]
    public void AnActingFaceLooksTheSameInAWindowAsInAPhoto()
    {
        using var host = new QuietHost(300, 300);
        var acting = new FaceActing(new FaceRig());
        var animator = new FaceAnimator(acting) { Speed = 0 };
        var view = new FaceView(new FaceRig(), animator);
        var face = new Node("Face") { animator, view };
        foreach (var rider in view.Riders.Values) face.Add(rider.Node);
        host.Stage.Scenes.Lasting.Add(new Node("Camera") { new Camera { Size = 300, Background = SKColors.Teal } });
        host.Stage.Scenes.Lasting.Add(face);
        foreach (var (name, pose) in acting.Poses)
        {
            animator.Shown.Take(pose);
            view.LateUpdate();
            host.Stage.Pictures.IsPatient = false; // as in a window
            using var shown = SKBitmap.FromImage(host.TakePicture());
            host.Stage.Pictures.IsPatient = true;
            using var exact = SKBitmap.FromImage(host.TakePicture());
            Assert.True(Difference(shown, exact) < HardlySeen, $"{name} differs by {Difference(shown, exact):0.00}.");
        }
    }

    private static double Difference(SKBitmap a, SKBitmap b) =>
        a.GetPixelSpan().ToArray().Zip(b.GetPixelSpan().ToArray(), static (x, y) => Math.Abs(x - y)).Average();
}
