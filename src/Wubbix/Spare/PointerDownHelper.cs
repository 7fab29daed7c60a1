namespace Wubbix.Ui;

/// <summary>Acts as soon as a finger goes down on its node.</summary>
public sealed class PointerDownHelper(Action onDown) : Component, IPressed
{
    public void OnPress(Touch touch) => onDown();
}
