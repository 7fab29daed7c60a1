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
    public void GoTo() => Guide.To(this);

    public bool Equals(PimboFeature? other) => other is not null && Id == other.Id;
    public override bool Equals(object? obj) => Equals(obj as PimboFeature);
    public override int GetHashCode() => Id.GetHashCode();
}
