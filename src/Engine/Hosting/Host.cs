using SkiaSharp;

namespace Engine;

/// <summary>What runs a stage. The game can't tell whether there is a window.</summary>
public abstract class Host : IDisposable
{
    public const string LogFile = "log.txt", PreferencesFile = "preferences.db";

    protected Host(Screen screen, GameFiles files, Platform platform, Func<SoundLibrary, Sounds> openSounds)
    {
        Stage = new Stage(screen)
        {
            Sounds = openSounds(files.Sounds),
            Platform = platform,
            DataFolder = files.DataFolder,
            Preferences = files.Preferences,
        };
    }

    public Stage Stage { get; }

    /// <summary>The last frame, as it is on the screen.</summary>
    public abstract SKImage TakePicture();

    public virtual void Dispose()
    {
        Stage.Dispose();
        Log.WriteTo(null);
        GC.SuppressFinalize(this);
    }
}
