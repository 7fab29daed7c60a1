namespace Engine;

/// <summary>
/// A component that feels fingers go down on its node or on anything below it that doesn't feel them itself.
/// The finger that went down also brings the release, wherever it is by then.
/// </summary>
public interface IPressed
{
    void OnPress(Touch touch);
    void OnRelease(Touch touch) { }
}
