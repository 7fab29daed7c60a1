/*
 * Checks what happens to level data that can't be used. One test writes a file into a temporary
 * asset folder and reads it through DataFile.Read, whose check decides between the file and a
 * built-in round. The other parses rounds directly, calls Validate and listens to the log for the
 * complaint.
 */
using Wubbix.Minigames;

namespace Wubbix.Tests.Minigames;

public class LevelFileTests
{
    /// <summary>
    /// Speed 99 can only come from the file and 70 only from the fallback. The first row also shows
    /// that Round(5) still finds a round in a set of one.
    /// </summary>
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
        // Null stands for a file that doesn't exist, though its folder does.
        if (text is not null) File.WriteAllText(file, text);
        Assert.Equal(speed, DataFile.Read<ZazereLevelSet>("data/minigames/zazere.json", static set => set.IsPlayable).Round(5).Speed);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("""{ "typeCount": 1, "goals": [5] }""", "Invalid typeCount for puffer round 2")]
    [InlineData("""{ "typeCount": 99 }""", "Invalid typeCount for puffer round 2")]
    [InlineData("""{ "goals": [] }""", "Invalid goals for puffer round 2")]
    [InlineData("""{ "typeCount": 2, "goals": [5, 5, 5] }""", "More goals than types in round 2")]
    [InlineData("{}", null)]
    public void The_log_tells_which_round_of_puffers_is_wrong_and_how(string round, string? complaint)
    {
        List<string> told = [];
        void Listen(LogEntry entry) => told.Add(entry.Text);
        Log.Written += Listen;
        // The empty first round is sound, so the tested one is the second, and the log counts from
        // one.
        bool isSound = DataFile.Parse<PuffersLevelSet>($$"""{ "rounds": [ {}, {{round}} ] }""").Validate();
        Log.Written -= Listen;
        // SingleOrDefault throws on more than one entry, so a bad round must be reported exactly
        // once.
        Assert.Equal((complaint is null, complaint), (isSound, told.SingleOrDefault()));
    }
}
