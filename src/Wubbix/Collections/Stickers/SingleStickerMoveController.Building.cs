/*
 * Assembles the node tree for a new sticker and holds the nodes that the class's routines then
 * move. Build runs the private constructor, which fills the scene with the backdrop and the card,
 * and then hangs the flying piece, the landing rays and the finale beside that scene. They lie
 * outside it because the scene is switched off before the flight begins. The clips find their
 * targets by name, so "Backdrop", "StickerCard" and "Back" must stay the same here and there.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>The card on the pet.</summary>
public sealed partial class SingleStickerMoveController
{
    // On the board.
    private const float CardX = 298, CardY = 500, HillTop = 946;

    private const float CardPieceScale = 1.87f;

    private static readonly SKColor Sun = new(0xFFFFD062), Ray = new(0xFFFFE9A0), Stitches = new(0xFFFFC0CC);
    private static readonly PaperStyle CardPaper = new(static sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 40), new Cut(Palette.Rose, Palette.DeepRose) { Edge = 9, Thickness = 11 }.Floating(20, .45f));
        sheet.Dots(Sheet.Round(sheet.Width - 36, sheet.Height - 46, 26, 0, -5), Stitches, 5, 13);
    });

    private static readonly PaperStyle Glow = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), new(0xFFFFE08F));
        sheet.Fill(Sheet.Round(sheet.Width - 80, sheet.Height - 80, sheet.Width / 2), new(0xFFFFECB9));
    });

    private static readonly PaperStyle Flower = new(static sheet =>
    {
        const int Petals = 16;
        float radius = sheet.Width / 2;
        sheet.Fill(Sheet.Round(2 * radius, 2 * radius, radius), new(0xFFFFB3C1));
        for (int i = 0; i < Petals; i++)
        {
            // The 16 petals stand 22.5 degrees apart on the rim. With a radius of 128, petal 0
            // lies at (0, 128) and petal 4 at (128, 0).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Petals);
            // A stroke .1 long and 54 wide leaves a blob, not a visible line. The invariant format
            // matters: a decimal comma would be read as a separator and spoil the path.
            sheet.Line(FormattableString.Invariant($"M{radius * sin} {radius * cos}v.1"), new(0xFFFFB3C1), 54);
        }
    });

    private readonly Node scene = new("CardScene", Rect.Fill()), card = new("StickerCard", Rect.OnBoard(CardX, CardY, 380, 500)), cardBack;
    private readonly Label pageTitle = new(new TextStyle(23) { Weight = 150, Color = Palette.Paper, Outline = Palette.DeepRose, OutlineWidth = 50, SmallestSize = 13 });
    /// <summary>
    /// Two pieces for one sticker: the first is part of the card, the second flies to the page.
    /// Prepare gives both the same place, so the change from one to the other goes unnoticed.
    /// </summary>
    private readonly StickerPiece cardPiece = new(), piece = new() { IsLifted = true };
    private readonly Particles paperBits = new("celebration"), finale = new("celebration");
    private readonly Particles trail = new("token-trail");
    /// <summary>
    /// Stays hidden during the flight. Fly moves it to the goal and shows it as the piece lands,
    /// and Clear hides it again.
    /// </summary>
    private readonly Node landing = new("Landing", Rect.Centre(125, 125)) { new Rays() };
    private readonly JellyHill pet;

    private SingleStickerMoveController(StickersBook book, StickersCarousel carousel)
    {
        (this.book, this.carousel) = (book, carousel);
        pet = JellyHill.Build(HillTop, faceDown: 146, faceSize: .74f, "eager").Get<JellyHill>()!;
        pet.Interest = card;
        cardBack = new("Back", Rect.Fill())
        {
            new Paper(CardPaper), new Node("Flower", Rect.Centre(256, 256).Shift(0, 8)) { new Paper(Flower) }, new Node("Star", Rect.Centre(220, 220).Shift(0, 8)) { new Image("marks/star") },
        };
        // Can be tapped from the start, but AfterPressedStartAnimation ignores a tap unless the
        // state is STICKER_3D_WAIT_PRESS, so tapping while the card still lands does nothing.
        card.Add(new Button(AfterPressedStartAnimation) { GivesWay = false });
        card.Add(new Paper(CardPaper));
        card.Add(new Node("Piece", PieceSize.Shift(0, 14)) { cardPiece });
        // Enlarges the piece for the card alone; PieceSize stays the same for both pieces.
        cardPiece.Node.Scale = CardPieceScale;
        card.Add(new Node("Title", Rect.Centre(260, 44).Shift(0, -196)) { pageTitle });
        card.Add(Star(-160, 12));
        card.Add(Star(160, -12));
        // Added last so that it covers the face. TurnsRound shows it at .175 s, just when the card
        // is squeezed to no width, so the swap can't be seen.
        card.Add(cardBack);
        card.Add(new Node("FingerPos", Rect.Centre(0, 0).Shift(116, -205)));
        scene.Add(BuildBackdrop());
        scene.Add(card);
    }

    public static SingleStickerMoveController Build(StickersBook book, StickersCarousel carousel)
    {
        var controller = new SingleStickerMoveController(book, carousel);
        // The scene is added last so that it covers its neighbours while the card is offered.
        _ = new Node("NewSticker", Rect.Fill())
        {
            controller, new Node("FlyingPiece", PieceSize) { controller.piece, new Node("Trail", Rect.Centre(0, 0)) { controller.trail } }, controller.landing,
            new Node("Finale", Rect.OnBoard(300, 1000, 0, 0)) { controller.finale }, controller.scene,
        };
        return controller;
    }

    /// <summary>
    /// Taken from the puzzle panel, so that the flying piece, once its scale is back near 1,
    /// matches the window it lands in.
    /// </summary>
    private static Rect PieceSize => Rect.Centre(StickerPuzzlePanel.PieceWidth, StickerPuzzlePanel.PieceHeight);

    private static Node Star(float x, float turn)
    {
        var star = new Node("Star", Rect.Centre(44, 44).Shift(x, -206)) { new Image("marks/star") };
        star.Angle = turn;
        return star;
    }

    /// <summary>
    /// Needs pet to be built already, since pet.Node is hung in here. Everything but the card sits
    /// under this one node, which lets Leaves drop it all with a single move.
    /// </summary>
    private Node BuildBackdrop() => new("Backdrop", Rect.Fill())
    {
        new Mask(),
        new Node("Ground", Rect.Fill()) { new TouchArea(), new Colour(Sun) },
        new Node("Beams", Rect.OnBoard(300, CardY, 0, 0)) { new Beams(Ray) },
        new Node("Glow", Rect.OnBoard(300, CardY + 5, 660, 660)) { new Paper(Glow) },
        new Node("PaperBits", Rect.OnBoard(300, HillTop, 0, 0)) { paperBits },
        pet.Node,
        new Node("Ribbon", Rect.OnBoard(300, 156, 380, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label("New sticker!", TextStyle.Ribbon) } },
    };
}
