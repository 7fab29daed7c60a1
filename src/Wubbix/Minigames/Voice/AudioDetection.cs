namespace Wubbix.Minigames;

/// <summary>The pet repeats what it hears.</summary>
public sealed partial class AudioDetection : Component
{
    /// <summary>None as long as the pet can't listen.</summary>
    public static AudioDetection? Instance => Stage.Current.Scenes.Get<AudioDetection>();

    public void Init() { }
    public void StartMinigame() { }

    /// <summary>Of what the pet repeats right now, 0..1.</summary>
    public float CurrentLoudness => 0;

    public void TryAnimateMouth() { }
}
