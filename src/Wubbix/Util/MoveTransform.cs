using System.Numerics;

namespace Wubbix.Util;

/// <summary>Moves a node, and its camera's view, to a target pose over time. Its owner updates it once a frame while it is active.</summary>
public sealed class MoveTransform
{
    private readonly Node node;
    private readonly Camera? camera;
    private readonly Vector3 posFrom, posTo;
    private readonly Quaternion rotFrom, rotTo;
    private readonly float cameraSizeFrom, cameraSizeTo;
    private readonly float duration;
    private readonly EaseFunc easing;
    private readonly int startFrame;
    private double? startTime;

    /// <param name="posTarget">In the world.</param>
    /// <param name="rotTarget">As seen from the parent.</param>
    /// <param name="cameraSize">Counts only for a node that carries a camera.</param>
    public MoveTransform(Node node, Vector3? posTarget, Quaternion? rotTarget, float? cameraSize, float duration, int frameDelay, EaseFunc easing)
    {
        if (posTarget is null && rotTarget is null) throw new ArgumentNullException(null, "No targets defined");
        this.node = node;
        this.duration = duration;
        this.easing = easing;
        startFrame = Stage.Current.Clock.Frame + frameDelay;
        posFrom = node.Position;
        posTo = posTarget ?? posFrom;
        rotFrom = node.LocalRotation;
        rotTo = rotTarget ?? rotFrom;
        camera = cameraSize is null ? null : node.Get<Camera>();
        cameraSizeFrom = camera?.Size ?? 0;
        cameraSizeTo = cameraSize ?? 0;
    }

    public bool IsActive { get; private set; } = true;

    public void Update()
    {
        var clock = Stage.Current.Clock;
        if (!IsActive || clock.Frame < startFrame) return;
        startTime ??= clock.Time;
        float elapsed = (float)(clock.Time - startTime.Value);
        IsActive = elapsed < duration;
        if (IsActive) Place(Easings.Interpolate(elapsed / duration, easing));
        else Place(1);
    }

    private void Place(float share)
    {
        node.Position = posFrom + (posTo - posFrom) * share;
        node.LocalRotation = Quaternion.Slerp(rotFrom, rotTo, share);
        if (camera is not null) camera.Size = cameraSizeFrom + (cameraSizeTo - cameraSizeFrom) * share;
    }
}
