using SkiaSharp;

namespace Engine;

/// <summary>What runs a stage. The game can't tell whether there is a window.</summary>
public abstract class Host : IDisposable
{
    protected Host(Screen screen, string? dataFolder, Platform platform)
    {
        if (dataFolder != null)
            Log.WriteTo(Path.Combine(dataFolder, "log.txt"));
        Stage = new Stage(screen)
        {
            Platform = platform,
            Preferences = dataFolder == null ? new() : new(Path.Combine(dataFolder, "preferences.db")),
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
