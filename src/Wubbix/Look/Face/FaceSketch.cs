using SkiaSharp;

namespace Wubbix.Look;

/// <summary>The pet's face alone, as large as on the drawing boards and round the origin. It can be drawn on any thread, by one at a time.</summary>
public sealed class FaceSketch
{
    private readonly FaceScript script;
    private readonly Puppet drawing;
    private readonly FaceShape shape;

    public FaceSketch(FaceScript script)
    {
        this.script = script;
        drawing = script.Rig.Draw();
        shape = new(drawing, script.Rig);
    }

    /// <param name="mood">Name of a whole face in data/face/poses.json.</param>
    public FacePose Pose(string mood) => script.Acting.Pose(mood);

    public void Show(FacePose face) => shape.Show(face);

    public void Dye(IReadOnlyDictionary<SKColor, SKColor> tones) => drawing.Dye(tones);

    /// <summary>As if the face grew from that jelly.</summary>
    public void Dye(SKColorF iris, SKColorF jelly) => Dye(FaceTones.Of(script.Rig, iris, jelly));

    /// <summary>It is never quite still.</summary>
    public void Tell(Painter painter) => painter.Tell(shape.Place.MapRect(drawing["face"].Bounds), null);

    public void Draw(Painter painter)
    {
        painter.Canvas.Save();
        painter.Canvas.Concat(shape.Place);
        var parts = drawing["face"].Children;
        for (int i = 0; i < parts.Count; i++) parts[i].Draw(painter);
        painter.Canvas.Restore();
    }
}
