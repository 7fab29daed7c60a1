using SkiaSharp;

namespace Engine;

/// <summary>One part of a <see cref="Puppet"/>: a shape, a group of parts, or both.</summary>
public sealed class PuppetPart
{
    private readonly List<PuppetPart> children = [];

    public IReadOnlyList<PuppetPart> Children => children;

    /// <summary>From this part to the one around it, y down.</summary>
    public SKMatrix Place = SKMatrix.Identity;

    public bool IsHidden;
    public float Opacity = 1;

    /// <summary>Bend it to change the part, and all others that use the same outline.</summary>
    public PuppetOutline? Outline { get; internal set; }

    /// <summary>Width of the line round the outline.</summary>
    public float LineWidth
    {
        get => Line?.Width ?? 0;
        set
        {
            if (Line is not null) Line.Width = value;
        }
    }

    /// <summary>How far the dashes have run along the line.</summary>
    public float DashOffset { set => Line?.RunDashes(value); }

    /// <summary>A picture of the art folder that the part holds.</summary>
    public (string Name, SKRect Place)? Sticker { get; set; }

    internal PuppetInk? Fill { get; set; }
    internal PuppetInk? Line { get; set; }

    /// <summary>Cuts hard: a soft edge would have the graphics card wait in every frame. Drawings hide the cut under a line.</summary>
    internal PuppetOutline? Clip { get; set; }

    internal void Add(PuppetPart child) => children.Add(child);

    public void Draw(Painter painter)
    {
        if (IsHidden || Opacity <= 0) return;
        var canvas = painter.Canvas;
        float opacity = painter.Opacity;
        painter.Opacity *= Opacity;
        canvas.Save();
        canvas.Concat(Place);
        if (Clip is not null) canvas.ClipPath(Clip.Path);
        if (Outline is not null)
        {
            Fill?.Draw(painter, Outline);
            Line?.Draw(painter, Outline);
        }
        if (Sticker is var (name, place)) painter.Draw(name, place);
        for (int i = 0; i < children.Count; i++) children[i].Draw(painter);
        canvas.Restore();
        painter.Opacity = opacity;
    }
}
