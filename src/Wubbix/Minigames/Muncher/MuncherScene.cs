/*
 * Paints the wall's stripes and the awning, and puts them on a board together with the game and
 * its display. Both painters count stripes of LaneWidth from the middle of the sheet, beginning at
 * FirstLane, so each wall stripe lies under an apricot scallop.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A stall with a striped awning; each stripe is a lane.</summary>
public static class MuncherScene
{
    private static readonly SKColor Wall = new(0xFFFFE2BE), Stripe = new(0xFFFFD8AE), CreamShade = new(0xFFF3D5B4);

    private static readonly PaperStyle Lanes = new(static sheet =>
    {
        for (int i = FirstLane(sheet); i <= -FirstLane(sheet); i += 2)
            sheet.Fill(Sheet.Round(MuncherGame.LaneWidth, sheet.Height, 0, i * MuncherGame.LaneWidth), Stripe);
    });

    internal static readonly PaperStyle Awning = new(static sheet =>
    {
        float width = MuncherGame.LaneWidth, top = -sheet.Height / 2;
        // FirstLane is even: a sheet 600 wide gives -4, so this runs from -5 to 5, one scallop
        // past the wall's stripes on either side.
        for (int i = FirstLane(sheet) - 1; i <= -FirstLane(sheet) + 1; i++)
        {
            float left = i * width - width / 2;
            bool isCream = (i & 1) != 0;
            // Invariant, as a decimal comma would spoil the path. The arc's 54 is half of
            // LaneWidth.
            sheet.Cut(FormattableString.Invariant($"M{left} {top - 60}h{width}V{top + 178}a54 40 0 0 1 {-width} 0Z"),
                new Cut(isCream ? Palette.Cream : Palette.Apricot, isCream ? CreamShade : Palette.DeepApricot) { Edge = 0, Thickness = 9 }.Floating(10));
        }
    });

    public static void Build(Scene scene)
    {
        var manager = new MuncherGameManager();
        scene.Add(GameBoard.Build("MuncherGame", manager, Wall, new Node("Lanes", Rect.Fill()) { new Paper(Lanes) }, manager.Game.Build(), manager.MuncherProgressPanel.Build()));
    }

    /// <summary>The leftmost one with the colour of the middle one, counted from there.</summary>
    private static int FirstLane(Sheet sheet) => -2 * (int)MathF.Ceiling(sheet.Width / 4 / MuncherGame.LaneWidth);
}
