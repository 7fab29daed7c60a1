namespace Wubbix.Progress;

/// <summary>A jar that a slime is kept in.</summary>
public sealed class CreateElementCanister() : CreateElement(ElemType.canister)
{
    public const string DEFAULT_CANISTER = "dc";

    /// <summary>By which stored slimes name their jar.</summary>
    public string Id { get; init; } = "";
}
