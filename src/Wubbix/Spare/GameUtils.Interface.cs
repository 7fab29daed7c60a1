/*
 * Helpers that act on interface nodes: they show or fade groups, fill localised labels, imitate
 * touches and measure a node with its descendants. The touch methods all go through Tell, which
 * calls the handlers of one interface on the node itself, not on its parents or children.
 * GetPrefabBounds calls itself for the children and merges their rectangles into one.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Util;

public static partial class GameUtils
{
    /// <summary>Shown and alive, or hidden and out of the way.</summary>
    public static void Enable(Group group, bool on) => group.IsShown = on;

    /// <summary>
    /// Changes only the opacity and leaves IsShown as it was, unlike Enable.
    /// </summary>
    public static void EnableAlpha(Group group, bool on) => group.Opacity = on ? 1 : 0;

    /// <summary>
    /// Follows whether the source blocks touches, not whether it is shown.
    /// </summary>
    public static void EnableBy(Group group, Group source) => Enable(group, source.BlocksTouches);

    public static void ResetAllTriggers(Animator animator) => animator.UnfireAll();

    /// <summary>Points a localised label at a phrase.</summary>
    public static void SetTranslatedText(Label label, string key, string? fallback = null, string? suffix = null, string? prefix = null)
    {
        // Checked first, so that a label without localised text fails before anything is changed.
        var text = label.Get<LocalizedText>() ?? throw new MissingMemberException($"{label} has no localised text beside it.");
        Translations.AssignText(text, key, fallback);
        // Prefix and suffix are replaced as a pair: giving only the suffix "!" empties the prefix.
        // When both are null, the earlier ones stay.
        if (text is LocalizedPartialText partial && (prefix ?? suffix) is not null)
            (partial.Prefix, partial.Suffix) = (prefix ?? "", suffix ?? "");
        // Comes last, when phrase and affixes are both in place.
        text.UpdateText();
    }

    /// <summary>Lets a node feel a finger that isn't there.</summary>
    public static void TriggerPointerEnterDownUpEvents(Node node)
    {
        // Enter, press and release run within this one call, and the handlers of one step finish
        // before the next step starts.
        Tell<IHovered>(node, static (handler, touch) => handler.OnEnter(touch));
        TriggerPointerDownEvent(node);
        TriggerPointerUpEvent(node);
    }

    public static void TriggerPointerDownEvent(Node node) => Tell<IPressed>(node, static (handler, touch) => handler.OnPress(touch));

    public static void TriggerPointerUpEvent(Node node) => Tell<IPressed>(node, static (handler, touch) => handler.OnRelease(touch));

    /// <summary>The part of the world that a node covers with all that is shown below it; its own place lies inside.</summary>
    public static SKRect GetPrefabBounds(Node node, string[]? ignoredPrefixes = null, Type[]? ignoredTypes = null)
    {
        // A node without a rect or without anything drawn counts as a point: at (3, 5) it starts
        // as the empty rectangle 3, 5, 3, 5.
        var place = node.Position;
        var bounds = node.Rect is { } rect && node.Get<IDrawn>() is not null
            ? TransformRect(node, new SKRect(rect.Min.X, rect.Min.Y, rect.Max.X, rect.Max.Y))
            : new SKRect(place.X, place.Y, place.X, place.Y);
        // A child that is inactive or ignored is left out with all that is below it. The starting
        // node itself is not tested.
        foreach (var child in node.Children)
            if (child.ActiveInScene && !IsIgnored(child))
                bounds = Union(bounds, GetPrefabBounds(child, ignoredPrefixes, ignoredTypes));
        return bounds;

        // One match of either kind is enough. A type also matches components derived from it or
        // implementing it.
        bool IsIgnored(Node child) =>
            ignoredPrefixes?.Any(prefix => child.Name.StartsWith(prefix, StringComparison.Ordinal)) == true
            || ignoredTypes?.Any(type => child.Components.Any(type.IsInstanceOfType)) == true;
    }

    private static void Tell<T>(Node node, Action<T, Touch> what)
    {
        // Goes through a copy, so that a handler may add or remove components of the node while it
        // is called.
        foreach (var handler in node.Components.OfType<T>().ToArray()) what(handler, Stage.Current.One<PretendedFinger>().Touch);
    }

    private sealed class PretendedFinger
    {
        public readonly Touch Touch = new(new Finger(-1, Vector2.Zero));
    }
}
