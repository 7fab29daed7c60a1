using SkiaSharp;

namespace Engine;

/// <summary>What runs a stage. The game can't tell whether there is a window.</summary>
public abstract class Host : IDisposable
{
    public const string LogFile = "log.txt", PreferencesFile = "preferences.db";

    protected Host(Screen screen, string? dataFolder, Platform platform, Sounds sounds)
    {
        if (dataFolder != null)
            Log.WriteTo(Path.Combine(dataFolder, LogFile));
        Stage = new Stage(screen)
        {
            Sounds = sounds,
            Platform = platform,
            DataFolder = dataFolder,
            Preferences = dataFolder == null ? new() : new(Path.Combine(dataFolder, PreferencesFile)),
        };
    }

    public Stage Stage { get; }

    protected static SoundLibrary OpenSounds(string? dataFolder) => SoundLibrary.Open(
        AssetFolder.Beside(AppContext.BaseDirectory),
        dataFolder == null ? null : Path.Combine(dataFolder, "cache", "sounds"));

    /// <summary>The last frame, as it is on the screen.</summary>
    public abstract SKImage TakePicture();

    public virtual void Dispose()
    {
        Stage.Dispose();
        Log.WriteTo(null);
        GC.SuppressFinalize(this);
    }
}
