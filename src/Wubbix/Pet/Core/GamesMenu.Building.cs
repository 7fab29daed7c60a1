/*
 * Builds the games popup and fits its sheet to the tiles on show. Build creates the menu first,
 * because the frame takes the menu itself, its close handler and its links bar; only then can it
 * look up the two nodes that FitSheet resizes. Show calls FitSheet once it has settled which tiles
 * are active, since both the row count and the links bar decide the height. When the menu is
 * enabled, the tiles slap on one after another and a routine starts that lets them hop in turn.
 */
using System.Numerics;
using Wubbix.Minigames;

namespace Wubbix.Pet;

public sealed partial class GamesMenu
{
    /// <summary>Seconds from one hopping picture to the next.</summary>
    private const float HopEvery = 1.6f;

    /// <summary>What the links take of the sheet, from its lower edge.</summary>
    private const float LinksHeight = 98;

    /// <summary>How far a small sheet comes down, as a share of what it lacks, so that the pet's head is whole.</summary>
    private const float Lowering = .35f;

    /// <summary>
    /// AboveTiles and Gap feed both the grid's layout and the sum in FitSheet, so the sheet's
    /// height follows when they change.
    /// </summary>
    private const float AboveTiles = 72, BelowTiles = 44, Gap = 22;

    private static readonly PopupLook Look = new("Games", 268, 1000) { Width = 568, RibbonWidth = 330, PetRise = 24, HasMouth = false, IsModal = false };

    /// <summary>
    /// SetGamesOrder moves the nodes within the grid but leaves this list as built, so its order
    /// isn't the one on screen.
    /// </summary>
    private readonly List<GameAreaItem> gameButtons =
    [
        .. MinigameTable.InMenu.Select(GameAreaItem.Build),
        GameAreaItem.Build(GameAreaItem.GameAreaAction.Sproingle, "other-games/sproingle", "Sproingle"),
        GameAreaItem.Build(GameAreaItem.GameAreaAction.Plonkit, "other-games/plonkit", "Plonkit"),
        GameAreaItem.Build(GameAreaItem.GameAreaAction.Quibbet, "other-games/quibbet", "Quibbet"),
        GameAreaItem.Build(GameAreaItem.GameAreaAction.Tessivo, "other-games/tessivo", "Tessivo"),
        GameAreaItem.Build(GameAreaItem.GameAreaAction.Zandrel, "other-games/zandrel", "Zandrel"),
    ];

    private readonly Node gamesGrid = new("GamesGrid", Rect.Top(0))
    {
        new Grid(GameAreaItem.Width, GameAreaItem.Height) { Columns = 2, Spacing = new Vector2(18, Gap), Padding = new(0, AboveTiles, 0, 24), FitsHeight = true, Align = new(.5f, 1) },
    };

    /// <summary>
    /// Null until Build has found them in the finished frame, so the constructor must not touch
    /// them.
    /// </summary>
    private Node popup = null!, sheet = null!;
    private readonly ScrollView gamesMenuItems;
    private readonly SocialLinksBar socialLinksBar = SocialLinksBar.Build(PlaceLinks(Look.Height));

    private GamesMenu()
    {
        gamesMenuItems = new(gamesGrid);
        foreach (var button in gameButtons) gamesGrid.Add(button.Node);
    }

    public static Node Build()
    {
        var menu = new GamesMenu();
        var node = PopupFrame.Build("GamesMenu", Look, menu, PaperButton.Close(Look.At(556, -6, 66, 66), menu.UserHide), menu.socialLinksBar.Node);
        // Under the ribbon, so that the tiles go away behind it.
        menu.popup = node.Find("Sheet")!;
        menu.sheet = node.Find("Panel")!;
        menu.sheet.Get<Paper>()!.Style = PaperStyle.ListPanel;
        // With the pivot on the upper edge, a change of height in FitSheet moves only the lower
        // edge.
        menu.sheet.Rect!.PivotAt(.5f, 1).Shift(0, Look.Height / 2);
        menu.sheet.Add(new Node("GamesMenuItems", Rect.Fill(-4, 4, -4, 0)) { new Mask { Radius = 34 }, menu.gamesMenuItems, menu.gamesGrid });
        return node;
    }

    private static Rect PlaceLinks(float sheetHeight) => Look.At(300, sheetHeight - 54, 440, 76);

    /// <summary>A new player's few games lie on a small sheet, nearer to the window's middle.</summary>
    private void FitSheet()
    {
        // Rounds up for the grid's two columns: 5 active tiles give (5 + 1) / 2 = 3 rows. A change
        // of Columns has to be made here too.
        int rows = (gameButtons.Count(static button => button.Node.Active) + 1) / 2;
        float needed = AboveTiles + rows * (GameAreaItem.Height + Gap) - Gap + BelowTiles + (socialLinksBar.IsActive ? LinksHeight : 0);
        // Rows beyond the full height don't stretch the sheet; they are reached by scrolling.
        float height = Math.Min(needed, Look.Height);
        sheet.Rect!.SizeDelta = sheet.Rect.SizeDelta with { Y = height };
        // A sheet 600 high lacks 400 and comes down by 140; a full one stays at 0.
        popup.Rect!.Position = new(0, (height - Look.Height) * Lowering);
        socialLinksBar.Node.Rect!.Position = PlaceLinks(height).Position;
    }

    protected override void OnEnable()
    {
        // Counts active tiles only, so hidden ones leave no pause: the delays run .12, .16, .2
        // seconds.
        int place = 0;
        foreach (var tile in gamesGrid.Children)
            if (tile.Active) tile.Play(Motions.SlapOnAfter(.12f + .04f * place++));
        Run(HopByTurns());
    }

    private IEnumerator<Wait> HopByTurns()
    {
        for (int i = 0; ; i++)
        {
            yield return Wait.Seconds(HopEvery);
            // Gathered anew each turn, because tiles come and go; the remainder keeps the index
            // within the current count, so with 3 shown, turn 4 picks index 1.
            var shown = gameButtons.FindAll(static button => button.Node.Active);
            if (shown.Count > 0) shown[i % shown.Count].Hop();
        }
    }
}
