using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Lets pictures fly over the display. Whoever hides it ends all flights, and nothing comes of them.</summary>
public sealed class FlyingImageEngine : Component
{
    private readonly Node spritesRoot = new("FlyingImages", Rect.Fill());
    private readonly Pool<FlyingImage> flyingImages;

    public FlyingImageEngine() => flyingImages = new(spritesRoot, FlyingImage.Build);

    public Node Build()
    {
        spritesRoot.Add(this);
        return spritesRoot;
    }

    /// <param name="worth">What is written beside the picture.</param>
    /// <param name="seconds">Of the flight; before it the picture shows itself for a moment.</param>
    public void MoveWithAnimation(string picture, string worth, SKColor color, Node from, Node to, float seconds, Action onFinish)
    {
        var image = flyingImages.Take();
        image.Fly(picture, worth, color, from, to, seconds, () =>
        {
            flyingImages.PutBack(image);
            onFinish();
        });
    }

    protected override void OnDisable() => flyingImages.PutBackAll();
}
