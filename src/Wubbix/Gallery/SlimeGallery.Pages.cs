namespace Wubbix.Gallery;

/// <summary>The pages without shelves: games and the gem shop.</summary>
public sealed partial class SlimeGallery
{
    private const float Gap = 20;

    private readonly Node productList = new("ProductList", Rect.Top(0)) { new Column(26) { FitsHeight = true, Align = new(.5f, 1), Padding = new(0, 12) } };

    private void FillFunPage()
    {
        var list = pages[Group.Fun].List;
        list.AddStaticItem(GallerySign.Build("Fun", "icons/party"));
        list.AddStaticItem(BuildFunRow(BuildQuestTile()));
        list.AddStaticItem(BuildFunRow(BuildGuessTile(), BuildPaintTile()));
        list.AddStaticItem(BuildFunRow(BuildPictureTile(), BuildMonsterTile()));
    }

    private static Node BuildFunRow(params Node[] tiles)
    {
        var row = new Node("FunRow", Rect.Top(FunTile.Height + Gap)) { new Row(Gap) { Align = new(.5f, 1) } };
        foreach (var tile in tiles) row.Add(tile);
        return row;
    }

    private void FillStorePage()
    {
        var list = pages[Group.Store].List;
        productList.Add(StorePanel.BuildRewardedRow());
        list.AddStaticItem(GallerySign.Build("Gem shop", "icons/shop"));
        list.AddStaticItem(productList);
    }

    private void RefreshStore(string? productId = null) => StorePanel.Instance?.Refresh(productList);
}
