/*
 * Turns the frame's fingers into presses, taps, hovering, drags and wheel turns for components.
 * Update opens a Touch for each finger that is newly down, then follows or ends the active ones.
 * Begin settles who may feel the press and the tap, Follow tracks hovering and dragging, and End
 * closes what is still open. Update belongs between BeginFrame and EndFrame of Fingers: after
 * EndFrame a lifted finger is gone, and its touch would end as lost, without a tap.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Leads fingers to what they touch. An event goes to the topmost node under the finger or, if nothing there handles it,
/// to the nearest one above that does; there every component that handles it is told.
/// </summary>
public sealed class Touches
{
    /// <summary>How far a finger moves, in hundredths of an inch, before it drags.</summary>
    private const float DragThreshold = 8;

    private readonly Stage stage;
    private readonly Picker picker;
    private readonly QuickTaps quickTaps;
    private readonly List<Touch> active = [];
    private readonly Queue<(Vector2 At, Vector2 Notches)> turns = new();

    internal Touches(Stage stage)
    {
        this.stage = stage;
        picker = new(stage);
        quickTaps = new(stage);
    }

    public IReadOnlyList<Touch> Active => active;

    /// <summary>The topmost node that a finger would touch at a point of the screen.</summary>
    public Node? At(Vector2 screen) => picker.Pick(screen, out _);

    /// <summary>
    /// A Rect is what marks a node as interface here; a touchable node without one counts as world.
    /// </summary>
    public bool IsOverInterface(Vector2 screen) => At(screen) is { Rect: not null };

    /// <summary>For hosts: a mouse wheel turned over a point of the screen, up and left counting as positive.</summary>
    public void TurnWheel(Vector2 at, Vector2 notches) => turns.Enqueue((at, notches));

    internal void Update()
    {
        while (turns.TryDequeue(out var turn)) Scroll(turn.At, turn.Notches);
        quickTaps.Update();
        var fingers = stage.Fingers.Active;
        // Indexed loops, since whoever is told may add fingers of its own, which would break a
        // foreach.
        for (int i = 0; i < fingers.Count; i++)
            if (fingers[i].IsDown) Begin(new(fingers[i]));
        for (int i = 0; i < active.Count; i++)
        {
            var touch = active[i];
            if (!fingers.Contains(touch.Finger)) End(touch, isLost: true);
            else Follow(touch);
        }
        active.RemoveAll(static t => t.HasEnded);
    }

    /// <summary>
    /// Climbs from the node under the pointer until a component takes the turn; if none does, it is
    /// dropped.
    /// </summary>
    private void Scroll(Vector2 at, Vector2 notches)
    {
        for (var node = Handler<IWheeled>(At(at)); node is not null; node = Handler<IWheeled>(node.Parent))
            if (node.Components.OfType<IWheeled>().First().OnWheel(notches)) return;
    }

    private void Begin(Touch touch)
    {
        active.Add(touch);
        touch.Start = touch.Over = picker.Pick(touch.Position, out var camera);
        touch.Camera = camera;
        touch.Pressed = Handler<IPressed>(touch.Start);
        touch.Tapped = Handler<ITapped>(touch.Start);
        // Needs Tapped to be set, and must come before OnPress, because it may take both press and
        // tap away.
        quickTaps.Claim(touch);
        // Hears of the finger before the press is told, so that OnHold can still call
        // KeepForDragging. Draggable nodes further up are told too.
        for (var node = Handler<IDragged>(touch.Start); node is not null; node = Handler<IDragged>(node.Parent))
            Tell<IDragged>(node, touch, static (c, t) => c.OnHold(t));
        Hover(touch, touch.Start);
        Tell<IPressed>(touch.Pressed, touch, static (c, t) => c.OnPress(t));
    }

    private void Follow(Touch touch)
    {
        touch.Over = picker.Pick(touch.Position, out _);
        Hover(touch, touch.Over);
        if (!touch.IsDecided && HasMovedFar(touch)) BeginDrag(touch);
        if (touch.Movement != Vector2.Zero) Tell<IDragged>(touch.Dragged, touch, static (c, t) => c.OnDrag(t));
        // Comes last, so that the final movement is still dragged and Over is current when End
        // judges the tap.
        if (!touch.Finger.IsPresent) End(touch, isLost: false);
    }

    /// <summary>
    /// At 200 dpi the finger must go more than 8 * 200 / 100 = 16 pixels.
    /// </summary>
    private bool HasMovedFar(Touch touch) =>
        Vector2.Distance(touch.Position, touch.StartPosition) > DragThreshold * stage.Screen.Dpi / 100;

    private static void BeginDrag(Touch touch)
    {
        // Set even if nobody drags, so the choice is made once per touch. Press and tap then stay
        // as they were.
        touch.IsDecided = true;
        var nearest = Handler<IDragged>(touch.Start);
        var taker = nearest;
        while (taker is not null && !Wants(taker, touch)) taker = Handler<IDragged>(taker.Parent);
        // When all decline, the nearest one gets the drag anyway.
        touch.Dragged = taker ?? nearest;
        if (touch.Dragged is null) return;
        if (touch.Pressed != touch.Dragged) Release(touch);
        // A node that is itself dragged keeps its tap; any other loses it.
        if (touch.Tapped != touch.Dragged) touch.Tapped = null;
        Tell<IDragged>(touch.Dragged, touch, static (c, t) => c.OnDragBegin(t));
    }

    /// <summary>
    /// One live component that declines is enough to pass the node over.
    /// </summary>
    private static bool Wants(Node node, Touch touch)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IDragged dragged && components[i].IsLive && !dragged.Wants(touch)) return false;
        return true;
    }

    private void End(Touch touch, bool isLost)
    {
        touch.HasEnded = true;
        Release(touch);
        // The finger must be over the same handler as at the start, though not necessarily the
        // same child of it.
        if (!isLost && touch.Tapped is not null && Handler<ITapped>(touch.Over) == touch.Tapped)
        {
            // Done before OnTap, which may destroy the button that is to be remembered.
            quickTaps.Remember(touch);
            Tell<ITapped>(touch.Tapped, touch, static (c, t) => c.OnTap(t));
        }
        Tell<IDragged>(touch.Dragged, touch, static (c, t) => c.OnDragEnd(t));
        Hover(touch, null);
    }

    private static void Release(Touch touch)
    {
        var pressed = touch.Pressed;
        // Cleared before telling, so a press released by a drag isn't released again in End.
        touch.Pressed = null;
        Tell<IPressed>(pressed, touch, static (c, t) => c.OnRelease(t));
    }

    private static void Hover(Touch touch, Node? over)
    {
        var next = Handler<IHovered>(over);
        // Moving between children of one handler is neither an exit nor an entry.
        if (next == touch.Hovered) return;
        var last = touch.Hovered;
        touch.Hovered = next;
        Tell<IHovered>(last, touch, static (c, t) => c.OnExit(t));
        Tell<IHovered>(next, touch, static (c, t) => c.OnEnter(t));
    }

    private static Node? Handler<T>(Node? node)
    {
        for (; node is not null; node = node.Parent)
        {
            var components = node.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsLive) return node;
        }
        return null;
    }

    private static void Tell<T>(Node? node, Touch touch, Action<T, Touch> what)
    {
        if (node is null) return;
        // Whoever is told may hide, destroy or add components.
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].IsLive) continue;
            // Caught for each handler, so one failure keeps neither the other components nor the
            // rest of the touch from going on.
            try { what(handler, touch); }
            catch (Exception e) { Log.Exception(e, $"{handler} failed to answer a finger."); }
        }
    }
}
