/*
 * Builds the nodes of a reward card and switches them between two faces, a picture with an
 * optional name and coins with their amount. SetElement, SetThing and SetCoins each reach a method
 * here that fills its own face and then ends in Show, which sets paper, name and visible face
 * together. The constructor's hasName stays fixed and decides both the measures and the variant of
 * paper.
 */
namespace Wubbix.Progress;

/// <summary>What the card looks like.</summary>
public partial class NewItemCard
{
    private const float LargeMargin = 30, SmallMargin = 10, SmallLabelHeight = 28;

    private static readonly TextStyle Name = new(25) { Weight = 145, SmallestSize = 12 }, SmallNumber = new(13) { Weight = 145 };

    private readonly bool hasName;
    private readonly Paper paper;
    private readonly Image icon = new();
    private readonly Label coinsLabel, nameLabel = new(Name);
    private readonly Node iconHolder, coinIcon;

    /// <param name="hasName">It has a strip below the picture that says what it is.</param>
    protected NewItemCard(bool hasName)
    {
        this.hasName = hasName;
        paper = new(PaperOf(CardPaper.Coins));
        coinsLabel = new(hasName ? Name : SmallNumber);
        // With a name the margin is 30 and the strip 70, so the picture's last inset is 100.
        // Without one the margin is 10, the strip 0, and the coins keep 28 free for their number.
        float margin = hasName ? LargeMargin : SmallMargin, strip = hasName ? CardPaper.NameHeight : 0, labelHeight = hasName ? strip : SmallLabelHeight;
        iconHolder = new("Icon", Rect.Fill(margin, margin, margin, margin + strip)) { icon };
        coinIcon = new("CoinIcon", Rect.Fill())
        {
            new Node("Coins", Rect.Fill(margin, margin, margin, hasName ? margin + strip : labelHeight)) { new Image("marks/coins") },
            new Node("CoinsLabel", Rect.Bottom(labelHeight)) { coinsLabel },
        };
    }

    public static NewItemCard Build(Rect rect, bool hasName = false)
    {
        var card = new NewItemCard(hasName);
        // The card must sit on the root node, because hiding and flying act on its Node.
        card.BuildLook(rect).Add(card);
        return card;
    }

    protected Node BuildLook(Rect rect) =>
        new("NewItemCard", rect) { paper, iconHolder, coinIcon, new Node("Name", Rect.Bottom(CardPaper.NameHeight)) { nameLabel } };

    private void ShowElement(CreateElement element)
    {
        icon.Show(element);
        // The name label exists in both layouts, so a card without a strip gets an empty text.
        Show(CardPaper.Of(element.Type), hasName ? NameOf(element) : "", hasCoins: false);
    }

    /// <summary>
    /// The icon is reused, so its dye is cleared along with the change of picture.
    /// </summary>
    private void ShowThing(string picture, string name, CardPaper kind)
    {
        (icon.Name, icon.Dye) = (picture, null);
        Show(kind, name, hasCoins: false);
    }

    private void ShowCoins(int amount)
    {
        coinsLabel.Show(amount);
        Show(CardPaper.Coins, "", hasCoins: true);
    }

    private void Show(CardPaper kind, string name, bool hasCoins)
    {
        paper.Style = PaperOf(kind);
        nameLabel.Text = name;
        (iconHolder.Active, coinIcon.Active) = (!hasCoins, hasCoins);
    }

    /// <summary>
    /// The strip's name goes on one line: "Sea\nBlue" becomes "Sea Blue".
    /// </summary>
    protected static string NameOf(CreateElement element) => element.ButtonLabel.Replace('\n', ' ');

    private PaperStyle PaperOf(CardPaper kind) => hasName ? kind.Named : kind.Plain;
}
