namespace Wubbix.Progress;

/// <summary>One step of mixing a slime.</summary>
public sealed class IngredientAction
{
    /// <summary>The name of a <see cref="CreateIngredient"/>.</summary>
    public required string Ingredient { get; init; }

    /// <summary>How long it takes to stir in, in seconds.</summary>
    public float Time { get; init; } = 1;

    /// <summary>With this step the mix becomes slime.</summary>
    public bool Trigger { get; init; }
}
