using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>Something that the pet's rooms or the games menu gain on the way.</summary>
public sealed class PimboFeature : IEquatable<PimboFeature>
{
    private bool isUnlocked;

    /// <param name="name">Only for minigames: which one.</param>
    public PimboFeature(PimboFeatureType type, string? name = null)
    {
        Type = type;
        Name = string.IsNullOrWhiteSpace(name) ? type.ToString() : name;
        Id = $"feature_{Type}_{Name}";
    }

    public PimboFeatureType Type { get; }
    public string Name { get; }

    /// <summary>Stored once the feature is unlocked.</summary>
    public string Id { get; }

    public bool IsUnlocked => isUnlocked = isUnlocked || Stage.Current.Preferences.Has(Id);

    /// <returns>False when it was unlocked already.</returns>
    public bool TryUnlock()
    {
        if (IsUnlocked) return false;
        Stage.Current.Preferences.SetInt(Id, 1);
        isUnlocked = true;
        SignalBus.Instance.Fire(new FeatureUnlockedSignal(this));
        return true;
    }

    /// <summary>Takes the player to where the feature is used.</summary>
    public void GoTo()
    {
        Limelight.Follow();
        switch (Type)
        {
            case PimboFeatureType.Pacifier or PimboFeatureType.SoapClean or PimboFeatureType.Toothbrush or PimboFeatureType.Syringe or PimboFeatureType.Pill:
                BottomMenu.Instance?.OnPressToggle(WubbixManager.State.Wash);
                break;
            case PimboFeatureType.RhythmDance:
                PlayRoomMenu.Instance?.OnRhythmPress();
                break;
            case PimboFeatureType.Microphone:
                PlayRoomMenu.Instance?.OnVoiceRecordPressed();
                break;
            case PimboFeatureType.Blender:
                BottomMenu.Instance?.OnPressToggle(WubbixManager.State.Eat);
                BlenderEngine.Instance?.RefreshBlenderButton();
                break;
            case PimboFeatureType.Minigame or PimboFeatureType.MinigameSkin:
                MinigamesService.Instance.OpenMinigame(Name);
                break;
            case PimboFeatureType.PimboInLove:
                BottomMenu.Instance?.OnPressToggle(WubbixManager.State.Sleep);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(Type), Type, "This feature is used nowhere.");
        }
    }

    public bool Equals(PimboFeature? other) => other is not null && Id == other.Id;
    public override bool Equals(object? obj) => Equals(obj as PimboFeature);
    public override int GetHashCode() => Id.GetHashCode();
}
