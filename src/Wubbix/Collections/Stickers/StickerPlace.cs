namespace Wubbix.Collections;

/// <summary>The place of a sticker in the book, rows from the top.</summary>
public readonly record struct StickerPlace(StickerBookPage Page, int Row, int Col)
{
    public PieceStatus Status => StickerProgressData.GetPiece(Page.Name, Row, Col);
}
