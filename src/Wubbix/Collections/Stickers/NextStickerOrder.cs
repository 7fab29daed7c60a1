namespace Wubbix.Collections;

/// <summary>Which of the missing stickers comes next.</summary>
public enum NextStickerOrder
{
    Random = 0,
    CompletePage = 1,
}
