/*
 * Fills the page of games once, from the constructor, with a sign and four rows of tiles.
 */
namespace Wubbix.Gallery;

/// <summary>The page of games.</summary>
public sealed partial class SlimeGallery
{
    private const float Gap = 20;

    /// <summary>
    /// Kept in a field because ShowWhatCanBePlayed switches the whole row.
    /// </summary>
    private readonly Node quibbetRow = BuildFunRow(BuildQuibbetTile());

    private void FillFunPage()
    {
        var list = pages[Group.Fun].List;
        list.AddStaticItem(GallerySign.Build("Fun", "icons/party"));
        list.AddStaticItem(BuildFunRow(BuildQuestTile()));
        list.AddStaticItem(BuildFunRow(BuildGuessTile(), BuildPaintTile()));
        list.AddStaticItem(BuildFunRow(BuildPictureTile(), BuildMonsterTile()));
        list.AddStaticItem(quibbetRow);
    }

    private static Node BuildFunRow(params Node[] tiles)
    {
        // The tiles stand at the top, so the extra Gap parts this row from the next.
        var row = new Node("FunRow", Rect.Top(FunTile.Height + Gap)) { new Row(Gap) { Align = new(.5f, 1) } };
        foreach (var tile in tiles) row.Add(tile);
        return row;
    }
}
