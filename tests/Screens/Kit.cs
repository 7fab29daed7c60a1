/*
 * Lays out the pieces of the interface on three sheets. Letters and Papers work on the node from
 * Board, in a space of 1200 by 2600 measured from the upper left; At converts those places, and
 * Head, Piece and Round build on it. Popup and its cards go straight onto the canvas through Put,
 * in screen units. In both ways the order of calls matters, because letters and pictures are added
 * after the paper they lie on.
 */
using SkiaSharp;

namespace Screens;

/// <summary>The pieces that the interface is made of.</summary>
[Exhibits]
static class Kit
{
    private static readonly TextStyle Heading = new(24) { Weight = 150, Align = TextAlign.Left };
    private static readonly SKColor Mint = new(0xFF4FD6BC);
    /// <summary>
    /// The position of a row counts: Papers draws the first one smaller than the rest. Eight
    /// pictures fill a row, with centres from 118.75 to 1081.25 and so with equal margins on a
    /// board 1200 wide.
    /// </summary>
    private static readonly string[][] Pictures =
    [
        ["marks/coin", "marks/coins", "marks/star", "marks/heart", "marks/heart-empty", "marks/lock", "marks/play-video", "marks/check"],
        ["food/apple", "food/banana", "food/carrot", "food/cookie-bitten", "food/milk", "food/pizza", "food/ice-cream", "food/chilli"],
        ["tools/sponge", "tools/lamp", "tools/pill", "tools/syringe", "tools/toothbrush", "tools/pacifier", "accessories/bow", "colours/drop"],
        ["icons/sticker-book", "icons/missions", "icons/games", "icons/wheel", "icons/shop", "icons/gear", "icons/ball", "icons/moon"],
    ];

    public static void Letters(Stand stand)
    {
        var board = Board(stand);
        string[] lines =
        [
            "The quick brown fox jumps over the lazy dog. 0123456789 !?&@#%",
            "À Á Â Ã Ä Å Æ Ç È É Ê Ë Ì Í Î Ï Ñ Ò Ó Ô Õ Ö Ø Ù Ú Û Ü Ý Ą Č Ę Ğ Ł Ő Œ Š Ș Ž",
            "à á â ã ä å æ ç è é ê ë ì í î ï ñ ò ó ô õ ö ø ù ú û ü ý ÿ ą č ę ğ ı ł ő œ š ș ß ž",
            "¡Señor Fußgänger, où est le garçon? Żółw, Ďábel, Île, Ålesund ¿Qué?",
        ];
        // The board is shown at half scale, so letters of size 26 appear as 13. The 1120 of width
        // leaves 40 free on either side.
        for (int i = 0; i < lines.Length; i++)
            At(board, 600, 100 + 90 * i, 1120, 80, new Label(lines[i], new TextStyle(26) { Weight = 125 }));
    }

    public static void Papers(Stand stand)
    {
        var board = Board(stand);
        Head(board, "Buttons", 60);
        Piece(board, PaperStyle.ButtonPrimary, 190, 150, 250, 84, "Play", TextStyle.Button);
        Piece(board, PaperStyle.ButtonSecondary, 480, 150, 250, 84, "Later", TextStyle.Button with { Color = Palette.Ink });
        Piece(board, PaperStyle.ButtonDisabled, 770, 150, 250, 84, "Locked", TextStyle.Button with { Color = Palette.PaleInk });
        Piece(board, PaperStyle.RoundButton, 970, 150, 72, 72);
        Piece(board, PaperStyle.Close, 1090, 150, 67.2f, 67.2f);

        Head(board, "Paper", 290);
        Piece(board, PaperStyle.Panel, 190, 460, 260, 220);
        Piece(board, PaperStyle.Ribbon, 520, 390, 230, 66, "Hooray!", TextStyle.Ribbon with { Size = 26 }, 4);
        Piece(board, PaperStyle.Speech, 520, 516, 210, 56, "I am hungry", TextStyle.Speech with { Size = 17 });
        // An up of -73 lowers the name to 529, just above the card's lower edge at 554, and leaves
        // the middle to the picture.
        Piece(board, PaperStyle.FoodCard, 790, 456, 142, 196, "Cookie", new TextStyle(18) { Weight = 145 }, -73);
        At(board, 790, 434, 96, 96, new Image("food/cookie-bitten"));
        // The letters move 16 to the right to make room for the star, which is centred at 937
        // while the toast begins at 907.
        Piece(board, PaperStyle.Toast, 1024, 380, 234, 52, "Mission done", new TextStyle(16) { Weight = 135, Color = Palette.Paper }, 2, 16);
        At(board, 937, 378, 46, 46, new Image("marks/star"));
        At(board, 1024, 474, 210, 26, new Bar { Value = .29f });
        At(board, 1024, 524, 210, 26, new Bar { Value = .9f });

        Head(board, "Tabs and gauges", 660);
        Piece(board, PaperStyle.TabBar, 295, 794, 470, 104);
        At(board, 400, 794, 83, 83, new Gauge(9) { Value = .62f, Middle = new SKColor(0xFFFFE0D6) });
        At(board, 400, 794, 50, 50, new Image("food/apple"));
        // Disc, gauge and picture share one centre and shrink from 102 to 97 to 66, so that each
        // leaves the rim of the one behind it visible.
        Piece(board, PaperStyle.Disc, 190, 754, 102, 102);
        At(board, 190, 754, 97, 97, new Gauge { Value = .86f });
        At(board, 190, 754, 66, 66, new Image("icons/ball"));
        At(board, 190, 826, 100, 20, new Label("Play", new TextStyle(14.5f) { Weight = 140 }));
        Round(board, 660, 116, 108, 14, .29f, "30%");
        Round(board, 850, 116, 108, 14, .9f, "90%");
        Piece(board, PaperStyle.Disc, 1040, 780, 104, 104);
        At(board, 1040, 780, 98, 98, new Gauge(12) { Value = .7f, Color = Palette.DeepRose });
        At(board, 1040, 780, 68, 68, new Image("marks/star"));
        At(board, 1040, 783, 68, 68, new Label("12", new TextStyle(17) { Weight = 160 }));

        // The rows are centred from 1048 down to 1744, 232 apart. Only the drop gets a dye; the
        // others keep their own colours.
        for (int row = 0; row < Pictures.Length; row++)
            for (int i = 0; i < Pictures[row].Length; i++)
                At(board, 118.75f + i * 137.5f, 1048 + row * 232, row == 0 ? 104 : 116, row == 0 ? 104 : 116, new Image(Pictures[row][i]) { Dye = Pictures[row][i] == "colours/drop" ? Mint : null });
    }

    public static void Popup(Stand stand)
    {
        stand.Background = new SKColor(0xFF6A3E68);
        var canvas = stand.Canvas;
        Put(canvas, 300, 723, 508, 406, new Paper(PaperStyle.Panel));
        Put(canvas, 300, 520, 350, 74, new Paper(PaperStyle.Ribbon));
        // Put does not lift letters as Piece does, so the lift is in the numbers: 4 above the
        // ribbon's centre here, and 5 above the button's centre further down.
        Put(canvas, 300, 516, 350, 74, new Label("Level 12!", TextStyle.Ribbon));
        Put(canvas, 300, 600, 400, 40, new Label("Look what you won", new TextStyle(17)));
        Card(canvas, 140, PaperStyle.CoinCard, "250", new Image("marks/coins"));
        Card(canvas, 300, PaperStyle.FoodCard, "Pizza", new Image("food/pizza"));
        Card(canvas, 460, PaperStyle.ColorCard, "Mint", new Image("colours/drop") { Dye = Mint });
        Put(canvas, 300, 928, 290, 86, new Paper(PaperStyle.ButtonPrimary));
        Put(canvas, 300, 923, 290, 86, new Label("Take all!", TextStyle.Button));
        Put(canvas, 548, 530, 55.4f, 55.4f, new Paper(PaperStyle.Close));
    }

    /// <summary>
    /// Only x differs between cards. The paper reaches from 634 to 850, the picture sits 22 above
    /// its middle, and the name is centred 25 above its lower edge.
    /// </summary>
    private static void Card(Node canvas, float x, PaperStyle paper, string name, Image prize)
    {
        Put(canvas, x, 742, 142, 216, new Paper(paper));
        Put(canvas, x, 720, 112, 112, prize);
        Put(canvas, x, 825, 130, 40, new Label(name, new TextStyle(18) { Weight = 145 }));
    }

    /// <summary>
    /// The place is the centre of the piece. The node is named after the component's type, so many
    /// siblings share a name and cannot be told apart by it.
    /// </summary>
    private static void Put(Node canvas, float x, float y, float width, float height, Component piece) =>
        canvas.Add(new Node(piece.GetType().Name, Rect.OnBoard(x, y, width, height)) { piece });

    /// <summary>
    /// The ring is a little narrower than the disc (108 in 116) and is added last, around the text
    /// that Piece has already written.
    /// </summary>
    private static void Round(Node board, float x, float disc, float ring, float thickness, float value, string text)
    {
        Piece(board, PaperStyle.Disc, x, 780, disc, disc, text, new TextStyle(17) { Weight = 145 });
        At(board, x, 780, ring, ring, new Gauge(thickness) { Value = value });
    }

    /// <summary>
    /// A width of 600 centred at 345 makes the left-aligned heading start at 45.
    /// </summary>
    private static void Head(Node board, string text, float y) => At(board, 345, y, 600, 30, new Label(text, Heading));

    /// <summary>
    /// Without a letter style only the paper is drawn, and the text is ignored.
    /// </summary>
    private static void Piece(Node board, PaperStyle style, float x, float y, float width, float height, string text = "", TextStyle? letters = null, float up = 0, float right = 0)
    {
        At(board, x, y, width, height, new Paper(style));
        // Letters on a piece 84 high are lifted by 5 unless up says otherwise: "Play" on the
        // button at 150 is written at 145. Since 0 counts as unset, passing 0 at that height still
        // lifts them.
        if (letters != null)
            At(board, x + right, y - (up == 0 && height == 84 ? 5 : up), width, height, new Label(text, letters));
    }

    /// <summary>
    /// Turns a place measured from the upper left into a shift from the board's centre, with y
    /// pointing up: 600, 1300 becomes 0, 0 and 190, 150 becomes -410, 1150. The two constants are
    /// half the size given in Board and must change with it.
    /// </summary>
    private static void At(Node board, float x, float y, float width, float height, Component piece) =>
        board.Add(new Node(piece.GetType().Name, Rect.Centre(width, height).Shift(x - 600, 1300 - y)) { piece });

    /// <summary>The drawing board of the kit is twice as large as the screen.</summary>
    private static Node Board(Stand stand)
    {
        stand.Background = new SKColor(0xFFCDC6C4);
        var board = new Node("Kit", Rect.Centre(1200, 2600)) { LocalScale = new(.5f) };
        stand.Canvas.Add(board);
        return board;
    }
}
