/*
 * Starts the game with the shipped data and then with one data file broken at a time, and looks at
 * the errors the game has collected. WithBroken builds a second assets folder in which one file is
 * damaged and the rest are links. Files the start doesn't touch are read afterwards through
 * ReadLater, which needs a running game because its readers use Stage.Current.
 */
using Wubbix.Collections;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Assets;

/// <summary>Whatever is wrong with a file of assets/data, the game opens and says which file it is, and no crowd of other errors buries it.</summary>
public sealed class BrokenDataTests : IDisposable
{
    private static readonly AssetFolder Shipped = AssetFolder.Beside(AppContext.BaseDirectory);

    /// <summary>What the start doesn't read.</summary>
    private static readonly Dictionary<string, Func<object>> ReadLater = new()
    {
        ["data/promises.json"] = static () => Promises.Read("terms"),
        ["data/season-looks.json"] = static () => SeasonLook.Load("winter"),
        ["data/lucky-wheel.json"] = LuckWheelSO.Load,
        ["data/remote-config.json"] = static () => new LocalRemoteConfig(Stage.Current.Assets, Stage.Current.DataFolder, Stage.Current.Clock).Values,
        ["data/milestone-animations.json"] = static () => MPAnimationsConfigs.Instance,
    };

    /// <summary>
    /// Holds both the player's data and the altered assets, in subfolders of their own.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("broken").FullName;

    /// <summary>Particles and minigames are many of a kind, and the slimes' table is only for a tool.</summary>
    public static TheoryData<string> Files =>
    [
        .. Shipped.List("data").Where(static file => Path.GetDirectoryName(file) is "data" or "data/face" or "data/TestData" && file != "data/slimes.json"), "data/particles/hearts.json",
    ];

    [Fact]
    public void What_ships_is_sound()
    {
        using var game = new StartedGame(folder, new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero));
        game.WaitUntilReady();
        // Without these reads, a fault in a file that the start skips would go unnoticed.
        foreach (var read in ReadLater.Values) read();
        foreach (string effect in Shipped.List("data/VFX")) game.Stage.One<ParticleBook>().Effect("VFX/" + Path.GetFileNameWithoutExtension(effect));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void The_game_opens_without(string file)
    {
        // The array and the object are never closed, so parsing must fail, while the comment in
        // the first line shows that the message still finds its place.
        var assets = WithBroken(file, "{ // Half of it is missing\n  \"\": [\n");
        using var game = StartedGame.WithOldFriend(Directory.CreateDirectory(Path.Combine(folder, "player")).FullName, () => Stage.Current.Assets = assets);
        // Does nothing for a file that isn't in ReadLater, since the start has read it by then.
        ReadLater.GetValueOrDefault(file)?.Invoke();
        // The first error must name the broken file; with no error at all this fails too.
        Assert.StartsWith($"Mend assets/{file}, line ", game.Errors.FirstOrDefault(), StringComparison.Ordinal);
        // Some files are read twice.
        Assert.InRange(game.Errors.Count, 1, 2);
    }

    /// <summary>
    /// Deleting removes the links and leaves the shipped files they point to.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    private AssetFolder WithBroken(string broken, string text)
    {
        string assets = Path.Combine(folder, "assets");
        foreach (string file in Shipped.List("data"))
        {
            string copy = Path.Combine(assets, file);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // The broken file is a new one and not a link, because writing through a link would
            // damage the shipped file.
            if (file == broken) File.WriteAllText(copy, text);
            else File.CreateSymbolicLink(copy, Shipped.PathTo(file));
        }
        foreach (string other in (string[])["art", "sounds", "Slimes", "Icons", "SlimeList.txt"]) File.CreateSymbolicLink(Path.Combine(assets, other), Shipped.PathTo(other));
        return new(assets);
    }
}
