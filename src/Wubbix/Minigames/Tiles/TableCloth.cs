/*
 * Paints a square of ground colour, then upright stripes, then level ones over them. Both stripe
 * paths are built once for each cloth, used again at every Draw and disposed in OnDestroy; only
 * the colours depend on Pattern.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A checked cloth that covers the whole table, however wide the window is.</summary>
internal sealed class TableCloth : Component, IPrinted
{
    public const float Reach = 1500;
    private const float Stripe = 50;

    /// <summary>
    /// The colours for rows have an alpha of 0x80, so the columns shine through where stripes
    /// cross.
    /// </summary>
    private static readonly Dictionary<string, (SKColor Ground, SKColor Columns, SKColor Rows)> Colours = new()
    {
        ["lilac"] = (new(0xFFA57FC9), new(0xFFB08CD1), new(0x80C6A8E0)),
        ["honey"] = (new(0xFFFFBE4D), new(0xFFFFC963), new(0x80FFDB8F)),
        ["rose"] = (new(0xFFF7819B), new(0xFFFA93A9), new(0x80FFAFBF)),
    };

    private readonly SKPath columns = BuildStripes(upright: true), rows = BuildStripes(upright: false);

    public string Pattern { get; set; } = "lilac";

    public static bool IsKnown(string pattern) => Colours.ContainsKey(pattern);

    public void Draw(Painter painter)
    {
        // An unknown Pattern throws here, which is why the settings check their cloth names with
        // IsKnown.
        var colours = Colours[Pattern];
        painter.Draw(SKRect.Create(-Reach, -Reach, 2 * Reach, 2 * Reach), colours.Ground);
        painter.Draw(columns, colours.Columns);
        painter.Draw(rows, colours.Rows);
    }

    protected override void OnDestroy()
    {
        columns.Dispose();
        rows.Dispose();
    }

    private static SKPath BuildStripes(bool upright)
    {
        using var path = new SKPathBuilder();
        // Stripe and gap are 50 wide each: stripes start at -1500, -1400 and so on up to 1400, 30
        // in all.
        for (float at = -Reach; at < Reach; at += 2 * Stripe)
            path.AddRect(upright ? SKRect.Create(at, -Reach, Stripe, 2 * Reach) : SKRect.Create(-Reach, at, 2 * Reach, Stripe));
        return path.Detach();
    }
}
