namespace Engine;

/// <summary>Records what the player says into a clip that goes round and round.</summary>
public interface IMicrophone : IDisposable
{
    /// <summary>The first one is the player's choice in the system.</summary>
    IReadOnlyList<string> Devices { get; }

    /// <summary>Where the next sample will be written, in frames of the clip; 0 while nothing is recorded.</summary>
    int Position { get; }

    /// <summary>Asks the player, where the platform wants that, and answers whether recording is allowed.</summary>
    Task<bool> AskPermission();

    /// <summary>Begins a mono recording; no clip comes back when the device gives no sound.</summary>
    Task<SoundClip?> Start(string device, int seconds, int rate);

    void End();
}
