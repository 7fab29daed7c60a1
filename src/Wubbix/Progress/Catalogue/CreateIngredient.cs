namespace Wubbix.Progress;

/// <summary>What slimes are mixed from.</summary>
public sealed class CreateIngredient
{
    private readonly string actionText = "";

    public required string Name { get; init; }

    /// <summary>Tells the player what to do with it.</summary>
    public string ActionText
    {
        get => Translations.Translate("IngAction " + Name, actionText);
        init => actionText = value;
    }

    /// <summary>A picture of the art folder.</summary>
    public string Icon { get; init; } = "";

    /// <summary>What pours out of it: a name in data/pours.json.</summary>
    public string Particles { get; init; } = "";

    /// <summary>A built-in material that covers the slime until it is stirred in; empty for none.</summary>
    public string OverlayMaterial { get; init; } = "";

    /// <summary>How it sounds under the finger; empty for the sound of the slime.</summary>
    public string Audio { get; init; } = "";

    /// <summary>It leaves streaks while it is stirred in.</summary>
    public bool OverlaySmearEffect { get; init; }

    /// <summary>A stored slime that the mixing starts from; empty for none.</summary>
    public string StartSlimeName { get; init; } = "";
}
