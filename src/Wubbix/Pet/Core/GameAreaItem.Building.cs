/*
 * Builds the card of a minigame, or of the way to another game, as a tree of nodes. Both public
 * Build methods end in the private one, which makes the item first, because the tree takes in the
 * animator, the level label and the front picture that the item holds. The animator finds the
 * marks by the names of their nodes, so a name changed in the tree has to be changed in Looks and
 * Shown too.
 */
using Wubbix.Minigames;

namespace Wubbix.Pet;

public sealed partial class GameAreaItem
{
    public const float Width = 250, Height = 200;

    /// <summary>
    /// The strip below the picture, which is left 200 - 48 = 152 high. The tracing sheet is 6
    /// higher, 158, and reaches a little into the strip.
    /// </summary>
    private const float NameHeight = 48;

    private static readonly PaperStyle Tile = new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 26), new Cut(Palette.Cream) { Edge = 6 }.Floating(7)));
    /// <summary>
    /// Square corners will do, since BuildTracing puts the sheet under a rounded mask. An alpha of
    /// 189 out of 255 lets about a quarter of the picture through.
    /// </summary>
    private static readonly PaperStyle Tracing = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 0), Palette.Sand.WithAlpha(189)));

    private static readonly Choreography Looks = new Choreography()
        .Start(NORMAL, Shown())
        .On(NORMAL).On(NEW, Shown("New")).On(LOCKED, Shown("Tracing", "Lock")).On(CROSS, Shown("WayOut"));

    private readonly Animator animator = new(Looks) { KeepsState = true };
    private readonly Label minLevelLabel = new(new TextStyle(13) { Weight = 145, Color = Palette.Paper, Align = TextAlign.Left });
    private readonly Node front;

    private GameAreaItem(GameAreaAction action, Minigame? game, string art)
    {
        (this.action, this.game) = (action, game);
        // Made even without a game, so that Hop and the tree can use it; it is then empty.
        front = new Node("Front", Rect.Top(Width, Height - NameHeight));
        if (game is not null) front.Add(new Image(art + "-front") { Style = PictureStyle.Plain });
    }

    public static GameAreaItem Build(Minigame game) => Build(game.Tile!.Action, game, game.Tile.Name, game.Tile.Picture, game.Tile.Title);

    /// <summary>The way to another game of this house.</summary>
    public static GameAreaItem Build(GameAreaAction action, string art, string title) => Build(action, game: null, action.ToString(), art, title);

    private static GameAreaItem Build(GameAreaAction action, Minigame? game, string name, string art, string title)
    {
        var item = new GameAreaItem(action, game, art);
        // The item is part of the node and leads back to it, so no variable is needed. The front
        // stands beside the window, not in it, else the mask would cut off what sticks out.
        _ = new Node(name, Rect.Centre(Width, Height))
        {
            item, new Button(item.OnPress), new ButtonSound(),
            new Node("IconHolder", Rect.Fill()) { item.animator, new Paper(Tile), item.BuildWindow(art), BuildTitle(title), item.front, BuildTracing(), item.BuildLock(), BuildMark("New", "marks/new", -103, 80, 84), BuildMark("WayOut", "marks/way-out", 96, 76, 50) },
        };
        return item;
    }

    /// <summary>What sticks out of the picture hops a little.</summary>
    public void Hop() => front.Play(Hopping);

    /// <summary>
    /// Ends at 0, so that the picture is back in its place however often it hops.
    /// </summary>
    private static readonly Clip Hopping = new Clip().Y(.14f, 6, EaseFunc.QuadraticEaseOut).Y(.28f, 0, EaseFunc.QuadraticEaseIn).Y(.36f, 2).Y(.44f, 0);

    private Node BuildWindow(string art) => new("Window", Rect.Fill())
    {
        new Mask { Radius = 26 },
        new Node("Picture", Rect.Top(Width, Height - NameHeight)) { new Image(art) { Style = PictureStyle.Plain } },
    };

    /// <summary>A sheet of paper through which a locked game can be guessed.</summary>
    private static Node BuildTracing() => new("Tracing", Rect.Fill())
    {
        new Mask { Radius = 26 },
        new Node("Sheet", Rect.Top(Width, Height - NameHeight + 6)) { new Paper(Tracing) },
    };

    private static Node BuildTitle(string title) => new("Title", Rect.Bottom(NameHeight)) { new Label(title, new TextStyle(19) { Weight = 145 }) };

    private Node BuildLock()
    {
        var word = new Label("Level", minLevelLabel.Style);
        return new Node("Lock", Rect.Fill())
        {
            new Node("Picture", Rect.Centre(88, 88).Shift(0, 28)) { new Image("marks/lock") },
            new Node("Level", Rect.Centre(100, 28).Shift(0, -32))
            {
                new Paper(PaperStyle.Toast), new Row(6) { FitsWidth = true, Padding = new(13, 0), Align = new(.5f, .5f) },
                new Node("Word", Rect.Centre(10, 28)) { word, new FitText(word) },
                new Node("MinLevelLabel", Rect.Centre(10, 28)) { minLevelLabel, new FitText(minLevelLabel) },
            },
        };
    }

    /// <summary>
    /// The shift counts from the middle of the card: New, 84 wide at -103, reaches to -145, 20
    /// beyond the left edge at -125.
    /// </summary>
    private static Node BuildMark(string name, string art, float x, float y, float size) => new(name, Rect.Centre(size, size).Shift(x, y)) { new Image(art) };

    private static Clip Shown(params string[] marks)
    {
        // Marks that are not named are hidden, not skipped, so nothing is left over from the look
        // before. A locked card shows Tracing and Lock, hides New and WayOut, and has its title at
        // half strength.
        var clip = new Clip();
        foreach (string mark in (string[])["New", "Tracing", "Lock", "WayOut"])
            if (marks.Contains(mark)) clip.Of(mark).Show();
            else clip.Of(mark).Hide();
        return clip.Of("Title").Opacity(0, marks.Contains("Lock") ? .5f : 1);
    }
}
