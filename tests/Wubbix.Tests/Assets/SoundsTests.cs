/*
 * Checks the recipes in the sound book and renders each sound to measure its peak, its loudness
 * and the seam of its loop.
 */
namespace Wubbix.Tests.Assets;

public class SoundsTests
{
    private readonly SoundBook book = SoundBook.Read(AssetFolder.Beside(AppContext.BaseDirectory));

    [Fact]
    public void EverySoundHasOneNameAndKnownRelatives()
    {
        string[] names = [.. book.Sounds.Select(sound => sound.Name)];
        // An empty book would pass the checks below.
        Assert.NotEmpty(names);
        Assert.Equal([], names.CountBy(name => name).Where(count => count.Value > 1));
        Assert.Equal([], book.Sounds.Where(sound => sound.Recipe.OptionFor is { } other && !names.Contains(other)));
        Assert.Equal([], book.Sounds.Where(sound => sound.Recipe.Layers.Length == 0));
    }

    [Fact]
    public void EverySoundIsHeardAndNoneTooLoud() => Parallel.ForEach(book.Sounds, sound =>
    {
        float[] samples = sound.Render();
        Assert.True(samples.Max(Math.Abs) < 0.85, $"{sound.Name} is too loud");
        // Silence has no loudness to compare, so it leaves after the check of its peak.
        if (sound.Name == "silence") return;
        double wanted = sound.Family.Loudness + sound.Recipe.Louder;
        // With a family at -20 and a recipe 3 louder, anything between -18.5 and -15.5 passes.
        Assert.True(Math.Abs(Mastering.Loudness(samples) - wanted) < 1.5, $"{sound.Name} misses the loudness of its family");
        if (sound.Recipe.Loop == 0) return;
        float largestStep = samples.Zip(samples.Skip(1), (a, b) => Math.Abs(a - b)).Max();
        // The jump from the last sample back to the first may be no larger than the largest step
        // inside the sound.
        Assert.True(Math.Abs(samples[0] - samples[^1]) <= largestStep, $"{sound.Name} clicks where it begins again");
    });
}
