using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The display of the fruit game: besides what all games show, the fruit that comes next.</summary>
public sealed class FruitProgressPanel : MinigamePanelBase
{
    private const float BadgeScale = .5f, PreviewSize = 48;

    /// <summary>How far from the middle the badge has room.</summary>
    private const float Aside = 200;

    private static readonly PaperStyle Card = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 28), new Cut(Palette.Cream, Palette.Sand) { Edge = 5, Thickness = 6 }.Floating(6)));

    private static readonly Clip Change = new Clip().Scale(0, .4f).Scale(.16f, 1.15f, EaseFunc.QuadraticEaseOut).Scale(.28f, 1);

    private readonly Image fruitPreview = new() { Style = PictureStyle.WithEdge(3, PreviewSize) };

    public Node Build() => Build("FruitProgressPanel", Rect.Centre(236, 104),
        new Node("Next", Rect.At(Vector2.One, 88, 98).PivotAt(.5f, .5f).Shift(-78, -177))
        {
            new Paper(Card), new Node("Word", Rect.Top(80, 24).Shift(0, -6)) { new Label("Next", new TextStyle(12.5f) { Weight = 135, Color = Palette.Plum }) },
            new Node("FruitPreview", Rect.Centre(PreviewSize, PreviewSize).Shift(0, -12)) { fruitPreview },
        });

    public override void Show() => ShowRound(0);

    public void UpdatePreview(FruitKind fruit)
    {
        fruitPreview.Name = fruit.Face;
        fruitPreview.Node.Play(Change);
    }

    /// <summary>The next coins appear there: where two fruits have merged, but inside the crate.</summary>
    public void PlaceCoins(Vector3 place)
    {
        RoundCoins.Scale = BadgeScale;
        RoundCoins.Position = place;
        RoundCoins.LocalPosition = RoundCoins.LocalPosition with { X = Math.Clamp(RoundCoins.LocalPosition.X, -Aside, Aside) };
    }
}
