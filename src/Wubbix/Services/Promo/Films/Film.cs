using System.Text.Json;

namespace Wubbix.Services;

/// <summary>A short film: a backdrop, the pieces in front of it, and how they move.</summary>
public sealed record Film(FilmPiece[] Pieces, JsonElement Moves)
{
    /// <summary>The state of the choreography that is the film.</summary>
    public const string State = "Film";

    /// <param name="video">The backdrop; the file beside it tells the rest.</param>
    public static Film Read(string video) => DataFile.Parse<Film>(Stage.Current.Assets.ReadText($"art/{video}.json"));
}
