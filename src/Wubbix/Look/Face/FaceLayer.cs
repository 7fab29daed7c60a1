namespace Wubbix.Look;

/// <summary>The face that one layer of the animator wants.</summary>
public sealed class FaceLayer(AnimatorLayer layer, FaceActing acting)
{
    private readonly FacePose met = new();
    private int run = -1;
    private FaceClip? clip;

    public AnimatorLayer Layer => layer;
    public FacePose Face { get; } = new();

    public void Act()
    {
        if (run != layer.Run)
        {
            run = layer.Run;
            clip = acting[layer.State];
            met.Take(Face);
        }
        clip!.Show(Face, met, layer.Time);
    }

    /// <summary>Draws the numbers that the present clip moves towards it, as far as the layer's weight says.</summary>
    public void Pull(FacePose face)
    {
        if (layer.Weight <= 0) return;
        for (int i = 0; i < FacePose.Count; i++)
        {
            var number = (FaceNumber)i;
            if (clip!.Moves(number)) face[number] = FaceMath.Mix(face[number], Face[number], layer.Weight);
        }
    }

    /// <summary>Replaces the whole face. While it has no say it follows what it sees, so as to start from there.</summary>
    public void Replace(FacePose face)
    {
        if (layer.Weight > 0) face.Take(Face);
        else Face.Take(face);
    }
}
