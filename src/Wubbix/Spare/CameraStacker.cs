namespace Wubbix.Ui;

/// <summary>Tells whether a camera draws the ground or lies over all that do; within each kind its depth decides.</summary>
public sealed class CameraStacker : Component
{
    private const float AboveEveryBase = 1000;

    private float priority;

    public bool IsBase { get; init; } = true;

    public void ForceBaseCamera() => Camera.Depth = priority;

    protected override void OnCreate()
    {
        priority = Camera.Depth;
        if (!IsBase) Camera.Depth = priority + AboveEveryBase;
    }

    private Camera Camera => Get<Camera>() ?? throw new InvalidOperationException($"{this} needs a camera beside it.");
}
