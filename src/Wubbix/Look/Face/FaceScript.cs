namespace Wubbix.Look;

/// <summary>The face's drawing rules and its acting, read once a run: <c>Stage.Current.One&lt;FaceScript&gt;()</c>.</summary>
public sealed class FaceScript
{
    public FaceScript() => Acting = new(Rig);

    public FaceRig Rig { get; } = new();
    public FaceActing Acting { get; }
}
