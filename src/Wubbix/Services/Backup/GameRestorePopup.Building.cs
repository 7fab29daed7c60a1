/*
 * Builds the nodes of the restore popup and switches between its sheets. Build makes the question
 * with its two choices; the constructor has by then made three further sheets, hidden, which lie
 * after the question in the tree. Open shows one of them in place of the hearts, and
 * OnCloseSubPopup returns to the bare question. Both also set the face, which the popup shares
 * with the question panel. Heights on the board are counted from Top, so that ribbons, papers and
 * buttons move together.
 */
using SkiaSharp;

namespace Wubbix.Services;

public sealed partial class GameRestorePopup
{
    /// <summary>The middle of the ribbon, on the drawing board.</summary>
    private const float Top = 500;

    private static readonly TextStyle Words = new(18) { Weight = 132, LineHeight = 1.75f };
    private static readonly (SKColor Tint, SKColor Rays) Gold = (new(0xFFFFE7A6), new(0xFFFFEFC4)), Lilac = (new(0xFFEBD5EA), new(0xFFF3E4F2)), Peach = (new(0xFFFFD0C4), new(0xFFFFDFD6));

    private static readonly PaperStyle Sheet = new(static sheet => sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 38), new Cut(Palette.Cream, Palette.Sand) { Edge = 9, Thickness = 8 }.Floating(12)));

    /// <summary>The ribbon turns over and has other words.</summary>
    private static readonly Clip Flip = new Clip().ScaleY(0, 0).ScaleY(.18f, 1, EaseFunc.BackEaseOut);

    private readonly PinnedFace face = new(276, .86f);
    /// <summary>
    /// Hearts around the question, kept in one node so that Open and OnCloseSubPopup can switch
    /// them together.
    /// </summary>
    private readonly Node joy = new("Joy", Rect.Fill()) { BuildHeart(70, 150, 52, 14), BuildHeart(112, 86, 34, -8), BuildHeart(528, 120, 60, -12), BuildHeart(488, 66, 32, 8) };
    /// <summary>
    /// Made in the constructor, not in field initializers, because their buttons call instance
    /// methods. Open compares against these references to choose the face.
    /// </summary>
    private readonly Node popupApprove, popupUpdate, popupError;

    private GameRestorePopup()
    {
        // The height is given again as the offset of the main button, which puts the button's
        // middle on the paper's lower edge: 500 + 452 = 952. Change both together.
        popupApprove = BuildSheet("PopupApprove", "Sure?", "services/old-photo", Peach, "Our old game will be\ngone forever.", height: 452,
            PaperButton.Primary("KeepButton", Rect.OnBoard(300, Top + 452, 250, 78), "Keep it!", OnCloseSubPopup),
            PaperButton.Secondary("ApproveButton", Rect.OnBoard(300, Top + 554, 200, 62), "Start new", OnApproveYes));
        popupUpdate = BuildSheet("PopupUpdate", "Almost!", "services/new-version", Gold, "Get the new version,\nthen we can play on.", height: 486,
            PaperButton.Primary("UpdateButton", Rect.OnBoard(300, Top + 486, 250, 80), "Get it", OnPressUpdate),
            PaperButton.Close(Rect.OnBoard(550, Top + 8, 62, 62), OnCloseSubPopup));
        // Both buttons lead to OnCloseError, so that each way out also starts a new attempt to
        // read the backup. The other two sheets close without one.
        popupError = BuildSheet("PopupError", "Oh no!", "services/cloud-old", Lilac, "The old game won't load.\nTry again or start new.", height: 486,
            PaperButton.Primary("OkButton", Rect.OnBoard(300, Top + 486, 210, 80), "OK", OnCloseError),
            PaperButton.Close(Rect.OnBoard(550, Top + 8, 62, 62), OnCloseError));
    }

    public static Node Build()
    {
        // One instance serves the whole tree: it is added as a component, its handlers go to the
        // buttons, and its face, hearts and sheets are placed here.
        var popup = new GameRestorePopup();
        return new("GameRestorePopup", Rect.Fill())
        {
            popup, new ModalPanel(), new TouchArea(), PinnedPanel.BuildJelly(),
            PinnedPanel.Build("Question", "I know you!", Top, 500, popup.face,
                new("Text", Rect.OnBoard(300, Top + 76, 460, 36)) { new Label("Shall we play on?", PinnedPanel.Question) },
                BuildChoice("Old", 182, Gold, "services/old-photo", "Our old game", PaperButton.Primary("LoadButton", Rect.Centre(178, 63).Shift(0, -106), "Play on", popup.OnLoadGame)),
                BuildChoice("New", 418, Lilac, "services/new-parcel", "A new game", PaperButton.Secondary("NewButton", Rect.Centre(178, 63).Shift(0, -106), "Start new", popup.OnNewGame)), popup.joy),
            popup.popupApprove, popup.popupUpdate, popup.popupError,
        };
    }

    private static Node BuildHeart(float x, float y, float size, float angle)
    {
        var heart = new Node("Heart", Rect.OnBoard(x, y, size, size)) { new Image("marks/heart") };
        heart.Angle = angle;
        return heart;
    }

    /// <summary>
    /// The x is the card's middle. With a width of 222, the cards at 182 and 418 reach from 71 to
    /// 293 and from 307 to 529, which leaves a gap of 14 around the board's middle at 300.
    /// </summary>
    private static Node BuildChoice(string name, float x, (SKColor Tint, SKColor Rays) colours, string picture, string text, Node button) => new(name, Rect.OnBoard(x, Top + 262, 222, 320))
    {
        new Paper(PaperStyle.Tile(colours.Tint, colours.Rays, 26, middle: -62)),
        new Node("Picture", Rect.Centre(150, 150).Shift(0, 62)) { new Image(picture) },
        new Node("Text", Rect.Centre(210, 32).Shift(0, -38)) { new Label(text, new TextStyle(17.5f) { Weight = 140 }) },
        button,
    };

    /// <summary>A second sheet on top of the first, a little askew. Its ribbon covers the other one.</summary>
    private static Node BuildSheet(string name, string title, string picture, (SKColor Tint, SKColor Rays) colours, string text, float height, params Node[] buttons)
    {
        // The middle lies half the height below Top, so the paper's upper edge runs through the
        // middle of the ribbon whatever the height is.
        var sheet = new Node("Sheet", Rect.OnBoard(300, Top + height / 2, 480, height))
        {
            new Paper(Sheet),
            new Node("Window", Rect.Top(412, 196).Shift(0, -66)) { new Paper(PaperStyle.Tile(colours.Tint, colours.Rays, 26, middle: 0)), new Node("Picture", Rect.Centre(150, 150)) { new Image(picture) } },
            new Node("Text", Rect.Top(440, 64).Shift(0, -284)) { new Label(text, Words) },
        };
        // Only the paper and its contents tilt. Ribbon and buttons are siblings of the sheet, not
        // children, and stay level.
        sheet.Angle = 1.2f;
        var ribbon = new Node("Ribbon", Rect.OnBoard(300, Top, 350, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label(title, TextStyle.Ribbon) } };
        var node = new Node(name, Rect.Fill()) { sheet, ribbon };
        foreach (var button in buttons) node.Add(button);
        return node.Hidden();
    }

    private void Open(Node sheet)
    {
        // Has to come first: it hides all three sheets, shows the hearts and resets the face, and
        // the lines below then override that for one sheet. Called last, it would hide the sheet
        // just opened.
        OnCloseSubPopup();
        joy.Active = false;
        sheet.Active = true;
        sheet.Find("Sheet")!.Play(Motions.Drop);
        sheet.Find("Ribbon")!.Play(Flip);
        face.React(sheet == popupApprove ? "begging" : sheet == popupUpdate ? "surprised" : "sad", float.PositiveInfinity);
    }

    /// <summary>
    /// Works with no sheet open, too. Ask calls it so that the popup starts with the question, even
    /// if it was hidden while a further sheet was showing.
    /// </summary>
    private void OnCloseSubPopup()
    {
        foreach (var sheet in (Node[])[popupApprove, popupUpdate, popupError]) sheet.Active = false;
        joy.Active = true;
        face.React("eager", 0);
    }
}
