/*
 * Builds tiles for the page of games and decides which of their changing parts are seen.
 * BuildFunTile lays the pieces of a picture on a common middle and hands them to FunTile.Build
 * with the action for a press. The constructor puts the tiles into rows through FillFunPage, once.
 * ShowWhatCanBePlayed runs later, when ChangeGroup opens this page in a visible gallery.
 */
using SkiaSharp;
using Wubbix.Challenges;
using Wubbix.Services;

namespace Wubbix.Gallery;

/// <summary>The ways to the games with the live slime.</summary>
public sealed partial class SlimeGallery
{
    /// <summary>
    /// Kept in a field because ShowWhatCanBePlayed switches it after the tile is built.
    /// </summary>
    private readonly Node guessFilm = new Node("Film", Rect.At(new(1, 1), 56, 56).PivotAt(.5f, .5f).Shift(-24, -20)) { new Image("marks/play-video") }.Hidden();

    private Node BuildGuessTile()
    {
        var tile = BuildFunTile("FunGuess", "Secret color", 0xFFF2E3F6, 0xFFF9F0FB, static () => GuessingGame.Instance?.Play(),
            Piece("kitchen/splash", -38, 6, 116, new SKColor(0xFFA78CF5)), Piece("kitchen/splash", 44, -18, 96, new SKColor(0xFFFFC83F)), Piece("icons/magnifier", 28, 30, 104));
        tile.Add(guessFilm);
        return tile;
    }

    private void ShowWhatCanBePlayed()
    {
        // Without a setting the value is 0 and the row stays away.
        quibbetRow.Active = FirebaseHelper.GetInt("QuibbetFunMode", 0) == 1;
        // With no game there the count is null, and null == 0 is false, so the mark stays hidden.
        guessFilm.Active = GuessingGame.Instance?.GetAvailableGuessCount() == 0;
    }

    /// <summary>
    /// The game is looked up at the press and not when the tile is built; if there is none, the
    /// press does nothing.
    /// </summary>
    private static Node BuildPaintTile() => BuildFunTile("FunColorize", "Paint the pet", 0xFFDDF5EC, 0xFFEEFBF5, static () => ColorizeSlime.Instance?.Init(),
        Piece("icons/swatch-rainbow", -36, 0, 106), Piece("icons/brush", 34, 6, 124));

    private static Node BuildPictureTile() => BuildFunTile("FunGreenscreen", "Wear a picture", 0xFFFFE3D6, 0xFFFFF0E8, static () => Greenscreen.Instance?.Init(),
        Piece("icons/photo", 0, 2, 146));

    /// <summary>
    /// The pupils sit 4 nearer the middle and 4 lower than the eyes, so the monster squints a
    /// little downwards.
    /// </summary>
    private static Node BuildMonsterTile() => BuildFunTile("FunMonster", "Slime monster", 0xFFE4DBFA, 0xFFF1ECFD, static () => MonsterSlime.Instance?.Init(),
        Piece("monster/eye", -42, 24, 84), Piece("monster/pupil", -38, 20, 44), Piece("monster/eye", 42, 24, 84), Piece("monster/pupil", 38, 20, 44), Piece("monster/mouth-open", 0, -34, 92));

    /// <summary>The way to another game of this house.</summary>
    private static Node BuildQuibbetTile() => FunTile.Build("FunButton_Quibbet", "Quibbet", FunTile.WideWidth, new(0xFFDDF0FB), new(0xFFEEF8FD),
        new("Art", Rect.Centre(0, 0).Shift(0, 26)) { Piece("other-games/quibbet", 0, 0, 150) },
        static () => CrossPromoCampaigns.Instance.OpenCrossLink(CrossCampaign.Quibbet, "gallery"));

    private static Node BuildFunTile(string name, string title, uint ground, uint rays, Action play, params Node[] pieces)
    {
        // Has no size of its own, so the offsets of the pieces count from a single point, 26 above
        // the middle of the tile.
        var art = new Node("Art", Rect.Centre(0, 0).Shift(0, 26));
        foreach (var piece in pieces) art.Add(piece);
        return FunTile.Build(name, title, FunTile.NarrowWidth, new(ground), new(rays), art, play);
    }

    private static Node Piece(string picture, float x, float y, float size, SKColor? dye = null) =>
        new("Piece", Rect.Centre(size, size).Shift(x, y)) { new Image(picture) { Dye = dye } };
}
