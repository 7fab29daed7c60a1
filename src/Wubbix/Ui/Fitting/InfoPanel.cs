namespace Wubbix.Ui;

/// <summary>Marks the panel with the player's credits; others make room for it.</summary>
public sealed class InfoPanel : Component
{
    private sealed class Measure
    {
        public float Height;
    }

    /// <summary>0 until there is a panel.</summary>
    public static float Height => Stage.Current.One<Measure>().Height;

    protected override void OnCreate() => Stage.One<Measure>().Height = Node.Rect!.OffsetMax.Y - Node.Rect.OffsetMin.Y;
}
