using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Collections;

/// <summary>The pages of the sticker book and the order in which its stickers come.</summary>
public sealed record StickersBookSO(StickerBookPage[] Pages, NextStickerOrder OpenStickersOrder)
{
    private const string File = "data/sticker-book.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new JsonStringEnumConverter() },
    };

    public static StickersBookSO Load() => JsonSerializer.Deserialize<StickersBookSO>(Stage.Current.Assets.ReadText(File), Format)!;
}
