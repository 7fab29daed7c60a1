using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One part of a <see cref="Puppet"/>: a shape, a group of parts, or both.</summary>
public sealed class PuppetPart
{
    private readonly List<PuppetPart> children = [];
    private readonly PuppetPrint print;
    private bool isWatched;

    public PuppetPart() => print = new(this);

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

    /// <summary>Cuts hard, which is quickest. Drawings hide the cut under a line.</summary>
    internal PuppetOutline? Clip { get; set; }

    /// <summary>Everything that may be drawn, seen from the part.</summary>
    public SKRect Bounds
    {
        get
        {
            var bounds = Outline is null ? SKRect.Empty : SKRect.Inflate(Outline.Path.Bounds, Margin, Margin);
            foreach (var child in children)
            {
                if (!child.IsSeen || child.Bounds is not { IsEmpty: false } inner) continue;
                inner = child.Place.MapRect(inner);
                bounds = bounds.IsEmpty ? inner : SKRect.Union(bounds, inner);
            }
            return bounds;
        }
    }

    /// <summary>Something in it is blurred.</summary>
    internal bool IsSoft
    {
        get
        {
            if (Fill is { IsSoft: true } || Line is { IsSoft: true }) return true;
            foreach (var child in children)
                if (child.IsSeen && child.IsSoft) return true;
            return false;
        }
    }

    /// <summary>One picture of it would be mostly empty.</summary>
    internal bool IsScattered
    {
        get
        {
            if (Outline is not null || Clip is not null) return false;
            var whole = Bounds;
            float filled = 0;
            foreach (var child in children)
            {
                if (!child.IsSeen) continue;
                var inner = child.Place.MapRect(child.Bounds);
                filled += inner.Width * inner.Height;
            }
            return filled <= whole.Width * whole.Height;
        }
    }

    /// <summary>Stickers have prints of their own, which only the thread of the frames may make.</summary>
    internal bool HoldsSticker
    {
        get
        {
            if (Sticker is not null) return true;
            foreach (var child in children)
                if (child.HoldsSticker) return true;
            return false;
        }
    }

    private bool IsSeen => !IsHidden && Opacity > 0;

    private float Margin => 1 + MathF.Max(Fill?.Margin ?? 0, Line?.Margin ?? 0);

    internal void Add(PuppetPart child) => children.Add(child);

    /// <summary>
    /// Has other threads begin with the next frame, if the part was drawn in the last one. It and all in it stay as they are until it is
    /// drawn or <see cref="Release"/>d, and no part that is drawn by itself may share its outlines.
    /// </summary>
    public void Prepare()
    {
        if (!IsSeen) return;
        Watch();
        isWatched = true;
        print.Prepare();
    }

    /// <summary>From here on the part may change again.</summary>
    public void Release()
    {
        isWatched = false;
        print.Release();
    }

    public void Draw(Painter painter)
    {
        if (!IsSeen) return;
        if (painter.IsHurried && !isWatched) Watch();
        Release();
        Show(painter, isInner: false);
    }

    /// <summary>The part without its own place, for its print.</summary>
    internal void DrawPrint(Painter painter)
    {
        float opacity = painter.Opacity;
        painter.Opacity = 1;
        DrawWithin(painter, isInner: true);
        painter.Opacity = opacity;
    }

    private void Show(Painter painter, bool isInner)
    {
        if (!IsSeen) return;
        var canvas = painter.Canvas;
        float opacity = painter.Opacity;
        painter.Opacity *= Opacity;
        canvas.Save();
        canvas.Concat(Place);
        if (!print.TryDraw(painter, isInner)) DrawWithin(painter, isInner);
        canvas.Restore();
        painter.Opacity = opacity;
    }

    private void DrawWithin(Painter painter, bool isInner)
    {
        if (Clip is not null) painter.Canvas.ClipPath(Clip.Path);
        if (Outline is not null)
        {
            Fill?.Draw(painter, Outline);
            Line?.Draw(painter, Outline);
        }
        if (Sticker is var (name, place)) painter.Draw(name, place);
        for (int i = 0; i < children.Count; i++) children[i].Show(painter, isInner);
    }

    /// <summary>Finds out which parts look different in themselves.</summary>
    /// <returns>Another number when the part looks different.</returns>
    private ulong Watch()
    {
        ulong look = Mix(Mix(Outline?.Bends ?? 0, Clip?.Bends ?? 0), Mix(Fill?.Changes ?? 0, Line?.Changes ?? 0));
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            look = Mix(look, child.IsSeen ? Mix(child.Watch(), child.PlaceNumber) : 0);
        }
        print.Watch(look);
        return look;
    }

    private ulong PlaceNumber => Mix(Mix(Bits(Place.ScaleX, Place.SkewY), Bits(Place.SkewX, Place.ScaleY)), Mix(Bits(Place.TransX, Place.TransY), Bits(Opacity, 0)));

    private static ulong Bits(float a, float b) => (ulong)BitConverter.SingleToUInt32Bits(a) << 32 | BitConverter.SingleToUInt32Bits(b);

    private static ulong Mix(ulong a, ulong b) => (BitOperations.RotateLeft(a, 23) ^ b) * 0x9E3779B97F4A7C15 + 1;
}
