namespace Wubbix.Ui;

/// <summary>Keeps its node where another one is, on the chosen axes of the world.</summary>
public sealed class CopyPosition(Node source) : Component, ILateUpdated
{
    public bool CopyX { get; init; } = true;
    public bool CopyY { get; init; } = true;
    public bool CopyZ { get; init; } = true;

    public void LateUpdate()
    {
        var (own, other) = (Node.Position, source.Position);
        Node.Position = new(CopyX ? other.X : own.X, CopyY ? other.Y : own.Y, CopyZ ? other.Z : own.Z);
    }

    protected override void OnStart() => LateUpdate();
}
