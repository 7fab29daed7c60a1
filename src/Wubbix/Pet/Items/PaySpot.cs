using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The price tag of what the pet is trying on: for coins or for a film.</summary>
public sealed class PaySpot : Component
{
    private const string Tag = "M-270 -14L-236 -50Q-230 -56 -222 -56H250Q270 -56 270 -36V36Q270 56 250 56H-222Q-230 56 -236 50L-270 14Q-282 0 -270 -14Z";

    private static readonly PaperStyle TagPaper = new(sheet =>
    {
        sheet.Line("M-236 0C-256 -14 -280 -16 -330 -10", Palette.Tomato, 5);
        sheet.Cut(Tag, new Cut(Palette.CoinTint, Palette.Marigold) { Edge = 7, Thickness = 7 }.Floating(8));
        sheet.Fill("M-247 0a11 11 0 0 1 22 0a11 11 0 0 1 -22 0Z", Palette.Paper);
        sheet.Line("M-236 0C-256 -14 -280 -16 -330 -10", Palette.Tomato, 5);
    });

    /// <summary>On its string.</summary>
    private static readonly Clip SwingsIn = new Clip()
        .X(0, -640).X(.2f, 0, EaseFunc.CubicEaseOut).Turn(.12f, 5).Turn(.24f, -2).Turn(.32f, 0).Opacity(0, 0).Opacity(.06f, 1);

    private static readonly Clip IsTornOff = new Clip().X(.22f, 680, Ease.Leave).Turn(.22f, -10, Ease.Leave).Opacity(.16f, 1).Opacity(.22f, 0);

    private readonly Label assetName = new(new TextStyle(21) { Weight = 145, Align = TextAlign.Left, SmallestSize = 13 });
    private readonly Label priceLabel = new(new TextStyle(26) { Weight = 150, Color = Palette.Paper, SmallestSize = 16 });
    private readonly Node coinsButton, adButton;
    private bool forceRV;

    private PaySpot()
    {
        coinsButton = BuildButton("CoinsButton", "marks/coin", priceLabel);
        adButton = BuildButton("AdButton", "marks/play-video", new Label("Watch", priceLabel.Style));
    }

    /// <summary>What is offered; none while the tag is away.</summary>
    public CustomizeElementButton? RelatedButton { get; private set; }

    public static Node Build()
    {
        var spot = new PaySpot();
        return new Node("PaySpot", Rect.OnBoard(304, 917, 540, 112).FromBelow())
        {
            spot, new Paper(TagPaper),
            new Node("AssetName", Rect.Fill(66, 0, 270, 4)) { spot.assetName }, spot.coinsButton, spot.adButton,
        }.Hidden();
    }

    public void Show(CustomizeElementButton button)
    {
        var element = button.Element!;
        RelatedButton = button;
        assetName.Text = GameUtils.ReplaceNewlinesWithSpaces(element.ButtonLabel);
        Node.Active = true;
        Node.Play(SwingsIn);
        if (IAPManager.NoAds && element.Cost < 0) element.Cost = PriceInsteadOfFilm(element);
        forceRV = !IAPManager.NoAds && FirebaseHelper.GetBool("DressRoomIfNoMoneyOfferRV", false) && UserData.Coins < element.Cost;
        adButton.Active = forceRV || element.Cost <= 0;
        coinsButton.Active = !adButton.Active;
        priceLabel.Show(element.Cost);
    }

    public void Hide()
    {
        RelatedButton = null;
        if (Node.Active) Farewell.Hide(Node, IsTornOff);
    }

    public void OnPress()
    {
        try
        {
            RelatedButton!.TryToBuy(forceRV);
        }
        catch (Exception e)
        {
            AppManager.LogException("Caught Exception in PaySpot.OnPress. Make sure 'relatedButton' is initialized", e);
        }
    }

    private static int PriceInsteadOfFilm(CreateElement element) =>
        GameUtils.GetClamped(FirebaseHelper.GetInts("FallbackPriceRV", "500,800,1000,1000,1000,1500,2000"), element.Level);

    private Node BuildButton(string name, string picture, Label label) => new(name, Rect.Right(212, 78).Shift(-24, 2))
    {
        new Paper(PaperStyle.ButtonPrimary), new Button(OnPress), new ButtonSound(),
        new Node("Picture", Rect.Left(46, 46).Shift(42, 4)) { new Image(picture) },
        new Node("PriceLabel", Rect.Fill(92, 0, 18, 10)) { label },
    };
}
