/*
 * Holds a pair of shared paper styles, plain and with a name strip, for each kind of reward, made
 * once from a ground and a ray colour.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>Every kind of reward lies on cards of its own colour.</summary>
public sealed class CardPaper
{
    public const float NameHeight = 70;

    public static readonly CardPaper Coins = new(0xFFFFE7A6, 0xFFFFEFC4);
    public static readonly CardPaper Food = new(0xFFFFD0C4, 0xFFFFDFD6);
    public static readonly CardPaper Colour = new(0xFFEBD5EA, 0xFFF3E4F2);
    public static readonly CardPaper Body = new(0xFFE2D8FA, 0xFFEEE7FD);
    public static readonly CardPaper Accessory = new(0xFFFFDDE5, 0xFFFFEAEF);
    public static readonly CardPaper Feature = new(0xFFFFE0BF, 0xFFFFECD6);

    private CardPaper(uint ground, uint rays)
    {
        Plain = PaperStyle.Tile(new SKColor(ground), new SKColor(rays), radius: 20, middle: 0);
        Named = PaperStyle.Card(new SKColor(ground), new SKColor(rays), NameHeight);
    }

    public PaperStyle Plain { get; }

    /// <summary>With a strip for a name.</summary>
    public PaperStyle Named { get; }

    /// <summary>
    /// Decorations share the paper of coins. Colours, eye colours and any kind not listed end at
    /// Colour, so every element gets a paper. Feature is never the answer here; a caller has to
    /// name it.
    /// </summary>
    public static CardPaper Of(CreateElement.ElemType type) => type switch
    {
        CreateElement.ElemType.food => Food,
        CreateElement.ElemType.proto => Body,
        CreateElement.ElemType.accessory => Accessory,
        CreateElement.ElemType.deco => Coins,
        _ => Colour,
    };
}
