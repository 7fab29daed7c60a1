/*
 * Searches the drawn scene backwards for the topmost touchable node at a point of the screen. Pick
 * goes through cameras, then roots, then children, each from last drawn to first, and stops at the
 * first hit. TryLocate turns the screen point into the node's own coordinates, which filters and
 * touchables judge.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds what a finger touches: what is drawn last under it, by the same rules that draw it.</summary>
internal sealed class Picker(Stage stage)
{
    public Node? Pick(Vector2 screen, out Camera? by)
    {
        var cameras = stage.Renderer.CamerasInOrder();
        var roots = stage.Renderer.RootsInOrder();
        for (int c = cameras.Count - 1; c >= 0; c--)
        {
            by = cameras[c];
            if (!by.Covers(screen)) continue;
            var view = by.OnScreen;
            for (int r = roots.Count - 1; r >= 0; r--)
                if (Pick(roots[r], screen, view, by, Layer.Default) is { } found) return found;
            // Such a camera ends the search even when nothing in it was hit, as what lies behind
            // isn't seen.
            if (by.HidesOthers) break;
        }
        by = null;
        return null;
    }

    private static Node? Pick(Node node, Vector2 screen, in Matrix4x4 view, Camera by, Layer inherited)
    {
        // Each of these rules out the whole branch, children included.
        if (!node.Active || node.IsGone || Canvas.IsForAnother(node, by) || !LetsThrough(node, screen, view)) return null;
        var layer = node.OwnLayer ?? inherited;
        var children = node.InDrawingOrder;
        for (int i = children.Count - 1; i >= 0; i--)
            if (Pick(children[i], screen, view, by, layer) is { } found) return found;
        // The layer is checked for the node alone, after its children: a child with a layer of its
        // own can be hit under a parent that this camera leaves out.
        return by.Layers.Includes(layer) && IsTouched(node, screen, view) ? node : null;
    }

    private static bool LetsThrough(Node node, Vector2 screen, in Matrix4x4 view)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ITouchFilter filter && components[i].IsLive
                && !(TryLocate(node, screen, view, out var point) && filter.LetsThrough(point))) return false;
        return true;
    }

    private static bool IsTouched(Node node, Vector2 screen, in Matrix4x4 view)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ITouchable touchable && components[i].IsLive
                && TryLocate(node, screen, view, out var point) && touchable.Covers(point)) return true;
        return false;
    }

    /// <summary>The point of the node's own plane that is seen at a point of the screen; none when the plane is seen edge-on.</summary>
    internal static bool TryLocate(Node node, Vector2 screen, in Matrix4x4 view, out Vector2 point)
    {
        var m = node.World * view;
        // Points of the plane have z = 0, so the third row plays no part. With scale 2 and offset
        // (100, 50), screen point (120, 70) becomes (10, 10). A scale of 0 can't be inverted, and
        // point is then meaningless.
        bool isVisible = Matrix3x2.Invert(new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42), out var back);
        point = Vector2.Transform(screen, back);
        return isVisible;
    }
}
