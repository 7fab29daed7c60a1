/*
 * Puts the book's screen together on a canvas of its own. Build runs the constructor, which makes
 * the carousel, the flying sticker, the buy buttons and the pet and connects them, and then adds
 * the hidden result to the scene.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>The book lies on wrapping paper, and the pet looks over its edge.</summary>
public sealed partial class StickersBook
{
    // Over the pet's rooms, under the panels that all screens share.
    private const float Depth = 5;

    private const float CoverTop = 256;

    private static readonly SKColor Ground = new(0xFFFFC08E), Pattern = new(0xFFFFCDA3);

    private readonly StickersCarousel carousel;
    private readonly SingleStickerMoveController newSticker;
    private readonly StickerBuyButton[] buyStickerButtons;
    private readonly Node buyStickersText = new("ButtonsTitle", Rect.OnBoard(300, 1104, 400, 30)) { new Label("One more sticker?", new TextStyle(17) { Weight = 135 }) };
    private readonly Node coins = new("Coins", Rect.Fill()) { new CoinsInFront() };
    private readonly PeekingPet pet;
    /// <summary>
    /// While true, the chest ignores taps, no hint is started and the buy buttons are refreshed
    /// with false.
    /// </summary>
    private bool isHeld;

    private StickersBook()
    {
        carousel = StickersCarousel.Build(ShareSticker, TryCollectPageChestReward);
        // Needs the finished carousel, and the pet below needs this one's flying piece to follow,
        // so the order is fixed.
        newSticker = SingleStickerMoveController.Build(this, carousel);
        // Both lie 134 from x = 300, the middle of the line of text above them.
        buyStickerButtons = [StickerBuyButtonCoins.Build(166), StickerBuyButtonRV.Build(434)];
        var hill = PeekingPet.Build(CoverTop, new() { PetSize = .69f, HasMouth = false });
        pet = hill.Get<PeekingPet>()!;
        pet.Interest = newSticker.FlyingPiece;
        Screen = new("StickersBook", Rect.Fill())
        {
            new TouchArea(), new Colour(Ground), coins,
            new Node("WrappingPaper", Rect.Fill()) { new Image("stickers/wrapping-paper") { Style = PictureStyle.Plain, Tint = Pattern, TileScale = 1 } },
            hill, carousel.Node, buyStickersText, buyStickerButtons[0].Node, buyStickerButtons[1].Node,
            PaperButton.Close(Rect.At(new(1, 1), 66, 66).PivotAt(.5f, .5f).Shift(-52, -66), CloseBook),
        };
    }

    public string PetMood { set => pet.Mood = value; }

    private Node Screen { get; }

    public static void Build(Scene scene)
    {
        var canvas = Canvas.BuildApart("StickersCanvas", Depth);
        var book = new StickersBook();
        canvas.Add(book.Screen);
        // Added after the screen, so that a flying sticker passes over the book.
        canvas.Add(book.newSticker.Node);
        // The book sits on the canvas's parent, the node that is hidden, and so goes on and off
        // together with all it shows.
        canvas.Parent!.Add(book);
        scene.Add(canvas.Parent.Hidden());
    }

    private void RefreshBuyButtons()
    {
        // The buttons come first, since the title shows only if one of them is still active
        // afterwards.
        foreach (var button in buyStickerButtons) button.Refresh(!isHeld);
        buyStickersText.Active = buyStickerButtons.Any(button => button.Node.Active);
    }
}
