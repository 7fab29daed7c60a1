using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A large card on the page of games.</summary>
public static class FunTile
{
    public const float Height = 222, NarrowWidth = 244, WideWidth = 508;

    private const float NameHeight = 50;

    /// <param name="art">What lies on the card.</param>
    public static Node Build(string name, string title, float width, SKColor ground, SKColor rays, Node art, Action press) => new(name, Rect.Centre(width, Height))
    {
        new Paper(PaperStyle.Card(ground, rays, NameHeight)), new Button(press), new ButtonSound(),
        art,
        new Node("Name", Rect.Bottom(width - 20, NameHeight)) { new Label(title, new TextStyle(17) { Weight = 145 }) },
    };
}
