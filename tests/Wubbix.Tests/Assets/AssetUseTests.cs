/*
 * Compares the files in assets with what the code and data say between quotes, in both directions:
 * what is named must exist, and what exists must be used. SaidTexts collects the names, SoundBook
 * the sounds and scores, and AssertNone fails with a list of the names left over.
 */
using System.Text.Json;

namespace Wubbix.Tests.Assets;

public class AssetUseTests
{
    private static readonly AssetFolder Assets = new(Path.Combine(SaidTexts.Root, "assets"));
    private static readonly SoundBook Book = SoundBook.Read(Assets);
    private static readonly SaidTexts Said = new();

    /// <summary>
    /// Names are relative to art and have no extension: art/signs/stop.svg becomes signs/stop, the
    /// way the code would say it.
    /// </summary>
    private static readonly string[] Pictures =
        [.. Assets.List("art").Select(file => Path.ChangeExtension(file["art/".Length..], null))];

    [Fact]
    public void EveryPictureAndSoundThatTheGameNamesIsThere()
    {
        // A said text that is no picture still passes if it names a folder with something in it.
        AssertNone(Said.Pictures.Except(Pictures).Where(name => !Assets.List(name).Any()), "are named but not drawn");
        AssertNone(Said.Sounds.Except(Book.Sounds.Select(sound => sound.Name)), "are played but not written");
    }

    [Fact]
    public void EveryPictureAndSoundIsUsed() => AssertNone(Unused(), "are never shown or played: use or delete them");

    /// <summary>A misspelt one would leave its default in force.</summary>
    [Fact]
    public void EveryRemoteValueIsKnownToTheCode()
    {
        using var settings = JsonDocument.Parse(Assets.ReadText("data/remote-config.json"), new() { CommentHandling = JsonCommentHandling.Skip });
        AssertNone(settings.RootElement.EnumerateObject().Select(setting => setting.Name).Where(key => !Said.HasSetting(key)), "are set but never read");
    }

    private static void AssertNone(IEnumerable<string> names, string fault) => Assert.False(names.Any(), $"{string.Join(' ', names)} {fault}");

    private static IEnumerable<string> Unused()
    {
        // A sound counts as used if it is played, if another recipe is modelled on it, or if it is
        // an option for another sound. The score with the empty id is left out.
        var played = Said.Sounds.ToHashSet();
        var models = Book.Sounds.Select(sound => sound.Recipe.Like).ToHashSet();
        return Pictures.Where(name => !Said.HasPicture(name))
            .Concat(Book.Sounds.Where(sound => sound.Recipe.OptionFor is null && !played.Contains(sound.Name) && !models.Contains(sound.Name)).Select(sound => sound.Name))
            .Concat(Book.Scores.Keys.Where(id => id != "" && !Said.Has(id)));
    }
}
