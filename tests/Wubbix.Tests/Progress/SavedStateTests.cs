/*
 * Checks that a value set during a frame is on disk after that frame, without an orderly shutdown.
 */
namespace Wubbix.Tests.Progress;

public sealed class SavedStateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_a_frame_has_written_survives_a_killed_game()
    {
        string playing = Path.Combine(folder, "playing"), killed = Path.Combine(folder, "killed");
        using var stage = new Stage(new Screen(600, 1300)) { Preferences = new Preferences(playing) };
        _ = UserData.Instance;
        UserData.Coins = 70;
        stage.Step(.1f);

        // Copied while the stage still holds the files open, as a killed process would leave them.
        // The write-ahead log is needed because fresh writes may exist only there.
        foreach (string part in new[] { "", "-wal" }) File.Copy(playing + part, killed + part);
        using var afterwards = new Preferences(killed);
        Assert.Equal(70, afterwards.GetInt("UserCoins"));
    }
}
