namespace Wubbix.Gallery;

/// <summary>Says that a stage of the album isn't open yet.</summary>
public sealed partial class StageLockedPanel : Component
{
    public static void Show(int stage) { }
}
