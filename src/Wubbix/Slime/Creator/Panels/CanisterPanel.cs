/*
 * Builds a drawer with one card for each of CreateData's canisters; a card holds a jar and a
 * button that hands that jar's holder to the creator. The constructor makes the cards once, and
 * Open fills each jar with the current slime and its own canister before the drawer slides in. A
 * tap only tells the creator, so closing is left to whoever calls Close.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Where the player chooses a jar.</summary>
internal sealed class CanisterPanel
{
    private const float CardWidth = 124, CardHeight = 224, Apart = 140;

    private static readonly PaperStyle Card = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 28), new Cut(Palette.CoinTint) { Edge = 5, Lift = 4 }));

    private readonly Drawer drawer;
    private readonly List<(CanisterHolder Holder, string Id)> jars = [];

    public CanisterPanel(SlimeCreator creator)
    {
        drawer = new("CreateCanisterPanel", "Choose Jar", 400, 290);
        var canisters = CreateData.Instance.Canisters;
        for (int i = 0; i < canisters.Count; i++)
        {
            var holder = new CanisterHolder();
            jars.Add((holder, canisters[i].Id));
            var jar = new Node("Holder", Rect.Centre(0, 0)) { holder };
            jar.Scale = .53f;
            // Centres the row whatever the count: three jars land at -140, 0 and 140, two at -70
            // and 70.
            drawer.Add(new Node("Jar-" + canisters[i].Name, Rect.Top(CardWidth, CardHeight).PivotAt(.5f, .5f).Shift((i - (canisters.Count - 1) / 2f) * Apart, -210))
            {
                new Paper(Card), new Button(() => creator.OnCanisterSelected(holder)), new ButtonSound("ElemSelect"), jar,
            });
        }
    }

    public Node Node => drawer.Node;

    public void Open(SKImage? slime)
    {
        foreach (var (holder, id) in jars) holder.Set(slime, "", id);
        drawer.Open();
    }

    public void Close() => drawer.Close();
}
