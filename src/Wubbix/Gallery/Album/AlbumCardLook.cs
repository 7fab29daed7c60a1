/*
 * Draws the paper of album cards and holds the colours that go with it. The constructor is
 * private, so the static looks are the only ones, and cards share them. Each look makes one
 * PaperStyle per tier when it is built, and Draw does the work later, when a sheet is cut. Draw
 * lays down rays, head and name strip, then leaves the mark in the head to DrawStars or DrawCrown.
 */
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Gallery;

/// <summary>The paper of an album card: its kind gives the colours, its value the stars or the crown in its head.</summary>
internal sealed class AlbumCardLook
{
    public const float Width = 160, Height = 174, HeadHeight = 29, NameHeight = 36;

    /// <summary>One star for the cheapest cards, a crown for the dearest.</summary>
    public const int Tiers = 4;

    private const string Star = "M-1 -5.8Q0 -7.4 1 -5.8L2.4 -3.3L5.2 -2.7Q7 -2.3 5.9 -.9L3.9 1.2L4.2 4.1Q4.3 5.9 2.6 5.3L0 4L-2.6 5.3Q-4.3 5.9 -4.2 4.1L-3.9 1.2L-5.9 -.9Q-7 -2.3 -5.2 -2.7L-2.4 -3.3Z";
    private const string Crown = "M-10.3 -5.4Q-11.3 -8.1 -8.9 -7.6L-4.6 -3.2L-1.4 -9.7Q0 -11.9 1.4 -9.7L4.6 -3.2L8.9 -7.6Q11.3 -8.1 10.3 -5.4L8.1 6.5Q7.6 8.6 5.4 8.6H-5.4Q-7.6 8.6 -8.1 6.5Z";

    /// <summary>
    /// Must stay above the looks: static fields are set in the order of the text, and the looks
    /// read these colours while they are built.
    /// </summary>
    private static readonly SKColor Butter = new(0xFFFFE08A), Gem = new(0xFFF2608F), DeepGem = new(0xFFD93F78);

    public static readonly AlbumCardLook Slime = new("Slime", Palette.Apricot, Palette.DeepApricot, new(0xFFFFE3C2), new(0xFFFFEED9));
    public static readonly AlbumCardLook Decoration = new("Decoration", Palette.Rose, Palette.DeepRose, new(0xFFFFDDE5), new(0xFFFFEBF0));
    public static readonly AlbumCardLook Colour = new("Color", Palette.Plum, Palette.DeepPlum, new(0xFFEBD5EA), new(0xFFF5E8F4));
    public static readonly AlbumCardLook Gems = new("Gems", Gem, DeepGem, new(0xFFFFF4E4), new(0xFFFFE3EA));

    /// <summary>Not the player's yet.</summary>
    public static readonly AlbumCardLook Locked = new("", new(0xFFDDBE9C), new(0xFFC9A27C), new(0xFFF3DEC4), new(0xFFF7E6D1))
    {
        Strip = new(0xFFFAEBDA), Stars = new(0xFFF3DFC8), Silhouette = new(0xFFDDBE9C), Ink = Palette.PaleInk, ShadowOpacity = .16f,
    };

    /// <summary>Belongs to a stage that the player hasn't reached.</summary>
    public static readonly AlbumCardLook StageAhead = new("", new(0xFFA98BA2), new(0xFF8C6D86), new(0xFFD9C4D3), new(0xFFE2D1DD))
    {
        Strip = new(0xFFEBDDE6), Stars = new(0xFFF3DFC8), Silhouette = new(0xFFB79CB0), Ink = new(0xFF7F6179), ShadowOpacity = .16f,
    };

    private readonly SKColor face, shade, tint, rays;
    private readonly PaperStyle[] papers = new PaperStyle[Tiers];

    private AlbumCardLook(string title, SKColor face, SKColor shade, SKColor tint, SKColor rays)
    {
        Title = title;
        (this.face, this.shade, this.tint, this.rays) = (face, shade, tint, rays);
        for (int i = 0; i < Tiers; i++)
        {
            // A copy for each round. The delegate runs later, and would otherwise find i at 4,
            // past the last tier.
            int tier = i;
            // Drawing has to wait until the constructor is done, because Locked and StageAhead get
            // their Strip, Stars and Silhouette only afterwards, from the initialiser.
            papers[i] = new(sheet => Draw(sheet, tier));
        }
    }

    public string Title { get; }

    /// <summary>The edge of the letters in the head.</summary>
    public SKColor Shade => shade;

    /// <summary>Of the name.</summary>
    public SKColor Ink { get; private init; } = Palette.Ink;

    /// <summary>Hides what the card shows; none for cards that may be seen.</summary>
    public SKColor? Silhouette { get; private init; }

    private SKColor Strip { get; init; } = Palette.Cream;
    private SKColor Stars { get; init; } = Butter;
    private float ShadowOpacity { get; init; } = .34f;

    public static AlbumCardLook Of(CreateElement.ElemType type) => type switch
    {
        CreateElement.ElemType.proto => Slime,
        CreateElement.ElemType.deco => Decoration,
        _ => Colour,
    };

    /// <summary>
    /// AlbumCard gives a tier of 3 to what costs more than its three limits, so Tiers must stay one
    /// above their number.
    /// </summary>
    public PaperStyle Paper(int tier) => papers[tier];

    private void Draw(Sheet sheet, int tier)
    {
        // The origin is the middle of the sheet: at 160 by 174 the edges lie at 80 and 87 on
        // either side.
        float x = sheet.Width / 2, y = sheet.Height / 2;
        var paper = new Cut(tint) { Edge = 5, Lift = Silhouette is null ? 5 : 1.5f, ShadowOpacity = ShadowOpacity };
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 20), paper, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = rays };
            // Ten rays of 18 degrees with gaps just as wide. The radius of 200 reaches past the
            // corners, which are about 118 from the middle.
            for (int angle = 0; angle < 360; angle += 36) canvas.DrawArc(new SKRect(-200, -200, 200, 200), angle, 18, true, paint);
            // The shade reaches 4 lower than the face drawn over it, which leaves a dark edge
            // under the head. Invariant keeps the decimal point, as a decimal comma would break
            // the path.
            sheet.Fill(Invariant($"M{-x} {-y}H{x}V{-y + HeadHeight + 4}H{-x}Z"), shade);
            sheet.Fill(Invariant($"M{-x} {-y}H{x}V{-y + HeadHeight}H{-x}Z"), face);
            sheet.Fill(Invariant($"M{-x} {y - NameHeight}H{x}V{y}H{-x}Z"), Strip);
            // From here, 7 inside the right edge and halfway down the head, the marks are set
            // towards the left.
            canvas.Translate(x - 7, -y + HeadHeight / 2);
            if (tier == Tiers - 1) DrawCrown(sheet);
            else DrawStars(sheet, tier + 1);
        });
    }

    private void DrawStars(Sheet sheet, int count)
    {
        // Three stars need 8 + 14 * 3 = 50, and the plate is moved left by half of that so that it
        // ends at the origin.
        float width = 8 + 14 * count;
        sheet.Fill(Sheet.Round(width, 22, 11, -width / 2), shade);
        for (int i = 0; i < count; i++)
        {
            // The moves add up: the stars stand at -11, -25 and -39.
            sheet.Canvas.Translate(i == 0 ? -11 : -14, 0);
            sheet.Fill(Star, Stars);
        }
    }

    private void DrawCrown(Sheet sheet)
    {
        sheet.Fill(Sheet.Round(40, 22, 11, -18), shade);
        // The same -18 as the plate's middle, so the crown sits in its centre.
        sheet.Canvas.Translate(-18, 0);
        sheet.Fill(Crown, Silhouette is null ? Palette.Marigold : Stars);
        sheet.Fill(Sheet.Round(3.8f, 3.8f, 1.9f, 0, 2.2f), Silhouette is null ? Palette.DeepTomato : shade);
    }
}
