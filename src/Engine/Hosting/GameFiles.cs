using SkiaSharp;

namespace Engine;

/// <summary>What a host reads before the game can start. Reading begins at once, while the window still opens.</summary>
public sealed class GameFiles
{
    private readonly Task<SoundLibrary> sounds;
    private readonly Task<Preferences> preferences;

    /// <param name="dataFolder">None keeps nothing beyond this run.</param>
    public GameFiles(string? dataFolder)
    {
        DataFolder = dataFolder;
        if (dataFolder != null)
            Log.WriteTo(Path.Combine(dataFolder, Host.LogFile));
        sounds = Task.Run(() => SoundLibrary.Open(AssetFolder.Beside(AppContext.BaseDirectory), InData("cache/sounds")));
        // The first paint of all has the drawing library look through the system's fonts.
        Task.Run(static () => new SKPaint().Dispose());
        preferences = Task.Run(() => InData(Host.PreferencesFile) is { } path ? new Preferences(path) : new Preferences());
    }

    public string? DataFolder { get; }
    public SoundLibrary Sounds => sounds.GetAwaiter().GetResult();
    public Preferences Preferences => preferences.GetAwaiter().GetResult();

    private string? InData(string name) => DataFolder == null ? null : Path.Combine(DataFolder, name);
}
