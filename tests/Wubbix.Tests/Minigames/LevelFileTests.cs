using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public class LevelFileTests
{
    [Theory]
    [InlineData("""{ "rounds": [ { "speed": 99, "goal": 3 } ] }""", 99)]
    [InlineData("""{ "rounds": [ { "speed": 99, "goal": 0 } ] }""", 70)]
    [InlineData("""{ "rounds": [ { "speed": 99, "goalNeedleTypes": [7] } ] }""", 70)]
    [InlineData("""{ "rounds": [] }""", 70)]
    [InlineData("""{ "rounds": null }""", 70)]
    [InlineData("""{ "rounds": [ null ] }""", 70)]
    [InlineData("not written yet", 70)]
    [InlineData(null, 70)]
    public void What_cant_be_played_gives_way_to_a_simple_round(string? text, float speed)
    {
        string folder = Directory.CreateTempSubdirectory("levels").FullName;
        using var stage = new Stage(new Screen(600, 1300)) { Assets = new AssetFolder(folder) };
        string file = stage.Assets.PathTo("data/minigames/zazere.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (text is not null) File.WriteAllText(file, text);
        Assert.Equal(speed, DataFile.Read<ZazereLevelSet>("data/minigames/zazere.json", static set => set.IsPlayable).Round(5).Speed);
        Directory.Delete(folder, recursive: true);
    }
}
