/*
 * Builds the node of the open mouth and draws it as a jelly shape. PlaceOf alone decides where the
 * places are: the hollows are drawn there and SortingGameFlow sends the tiles there, so the two
 * stay in line. Take and Chew play short clips on the same node, when a tile lands and when a
 * triple is eaten.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet's mouth, wide open: there are seven places on its tongue.</summary>
internal sealed class TilesMouth : Component
{
    private const string Outline = "M-248 -58C-120 -70 120 -70 248 -58C282 -55 290 -22 286 4C280 56 220 74 0 76C-220 74 -280 56 -286 4C-290 -22 -282 -55 -248 -58Z";
    /// <summary>
    /// Tongue lacks a starting point, so Draw has to put a move command before it.
    /// </summary>
    private const string Tongue = "C-240 -34 -100 -40 0 -30C100 -40 240 -34 310 16V120H-310Z", Tooth = "M98 -80H134V-46Q134 -37 125 -37H107Q98 -37 98 -46Z";
    /// <summary>
    /// With seven places, PlaceOf runs from -225 to 225, and index 3 lies at 0.
    /// </summary>
    private const float Slot = 75;

    private static readonly SKColor Throat = new(0xFF7A2344), TongueTop = new(0xFFE8557A), TongueColour = new(0xFFFF8BA0), Hollow = new(0x8CD9436C);

    private static readonly Clip
        Dent = new Clip().Y(.05f, -5).Y(.16f, 0),
        Bite = new Clip().ScaleY(.1f, .88f, EaseFunc.QuadraticEaseOut).ScaleY(.24f, 1);

    /// <summary>Below the top of the jelly.</summary>
    public static TilesMouth Build()
    {
        var mouth = new TilesMouth();
        _ = new Node("Magazines", Rect.Top(572, 152).PivotAt(.5f, .5f).Shift(0, -262)) { mouth, new JellyPaper(new Lips()) };
        return mouth;
    }

    /// <summary>In the mouth, counted from the left; what is too much waits on the last place.</summary>
    public static Vector2 PlaceOf(int index) => new((Math.Min(index, Magazine.Size - 1) - Magazine.Size / 2) * Slot, 1);

    public void Take() => Node.Play(Dent);
    public void Chew() => Node.Play(Bite);

    private sealed record Lips : JellyShape
    {
        public override void Draw(Sheet sheet, JellyTones tones)
        {
            var canvas = sheet.Canvas;
            using var mouth = SKPath.ParseSvgPathData(Outline);
            sheet.Blur(Outline, 9, .3f, 0, 8);
            sheet.Line(Outline, tones.Top, 24);
            // Until Restore all drawing is cut to the outline; the tongue is wider than the mouth
            // and would spill out otherwise.
            canvas.Save();
            canvas.ClipPath(mouth, antialias: true);
            sheet.Fill(Outline, Throat);
            sheet.Fill("M-310 16" + Tongue, TongueTop);
            // The second tongue is moved by 7 and leaves a rim of TongueTop. The move must be
            // undone before the hollows are drawn, or they would miss the tiles' places.
            canvas.Translate(0, 7);
            sheet.Fill("M-310 16" + Tongue, TongueColour);
            canvas.Translate(0, -7);
            for (int i = 0; i < Magazine.Size; i++) sheet.Fill(Sheet.Round(64, 68, 15, PlaceOf(i).X, 1), Hollow);
            sheet.Fill(Tooth, Palette.Paper);
            canvas.Restore();
            // Drawn after Restore, because the clip would cut off the outer half of the line.
            sheet.Line(Outline, Palette.Ink, 8);
        }
    }
}
