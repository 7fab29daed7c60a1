namespace Wubbix.Collections;

/// <summary>The pages of the sticker book and the order in which its stickers come.</summary>
public sealed record StickersBookSO(StickerBookPage[] Pages, NextStickerOrder OpenStickersOrder)
{
    public StickersBookSO() : this([], NextStickerOrder.Random) { }

    public static StickersBookSO Load() => DataFile.Read<StickersBookSO>("data/sticker-book.json", static book => book.Pages.Length > 0);
}
