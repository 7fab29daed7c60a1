/*
 * Gives clips simple calls by index or name to run handlers, play sounds and switch their node
 * off, where an index out of range does nothing.
 */
namespace Wubbix.App;

/// <summary>What the clips of an animated node may call.</summary>
public sealed class AnimationUtils : Component
{
    public IReadOnlyList<AudioSource?> AudioSources { get; init; } = [];
    public IReadOnlyList<Action> EventHandlers { get; init; } = [];
    public Action? DisableAction { get; set; }

    public void RunEventHandler(int index)
    {
        if (index >= 0 && index < EventHandlers.Count) EventHandlers[index]();
    }

    public void Disable()
    {
        // Switched off first, so DisableAction already finds the node inactive.
        Node.Active = false;
        DisableAction?.Invoke();
    }

    public void PlayAudio(int id)
    {
        // A source that is missing or still playing is left alone, so repeated calls do not
        // restart it.
        if (id >= 0 && id < AudioSources.Count && AudioSources[id] is { IsPlaying: false } source) source.Play();
    }

    public void PlayAudioFromManager(string name) => AudioManager.Instance.Play(name);
}
