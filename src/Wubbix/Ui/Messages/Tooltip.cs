using System.Numerics;

namespace Wubbix.Ui;

/// <summary>A message that hops up over what the player tapped and points at it.</summary>
public abstract class Tooltip : Component
{
    private static readonly Choreography Moves = new Choreography().On("Show", new Clip()
        .Scale(0, .3f).Scale(.13f, 1.08f, EaseFunc.CubicEaseOut).Scale(.22f, 1)
        .Opacity(0, 1).Opacity(2.5f, 1).Opacity(2.7f, 0)
        .ThenHide());

    private readonly Animator animator = new(Moves);

    protected MessageBubble Bubble { get; } = MessageBubble.Build(isSlim: true);

    protected static Node Build(string name, Tooltip tooltip)
    {
        var node = new Node(name, Rect.Centre(0, 0)) { tooltip, tooltip.animator, tooltip.Bubble.Node };
        node.Active = false;
        return node;
    }

    public void Hide() => Node.Active = false;

    /// <summary>Appears right above what the player tapped, or below it where the message would cover a neighbour.</summary>
    /// <param name="foot">Share of the tapped thing's height on which the message may lie when it is below.</param>
    public void ShowBeside(Node tapped, float foot = .1f)
    {
        bool isAbove = !HasNeighbourAbove(tapped);
        var spot = tapped.Rect?.InWorld(.5f, isAbove ? 1 : foot) ?? tapped.Position;
        if ((tapped.GetInParents<Canvas>()?.View ?? Camera.Main) is { } camera) ShowOnScreenPoint(camera.ToScreen(spot), isAbove);
    }

    public void ShowOnScreenPoint(Vector2 screenPos, bool isAbove = true)
    {
        Node.Position = Node.GetInParents<Canvas>()!.FromScreen(screenPos);
        Bubble.Point(isDown: isAbove, Node.Parent!.Rect!.Size);
        Node.Active = true;
        animator.Fire("Show");
    }

    private static bool HasNeighbourAbove(Node tapped)
    {
        if (tapped.Rect is not { } rect || tapped.Parent is not { } group) return false;
        foreach (var other in group.Children)
        {
            var way = other.LocalPosition - tapped.LocalPosition;
            if (other.Active && way.Y > rect.Height / 2 && way.Y < 2 * rect.Height && MathF.Abs(way.X) < rect.Width / 2) return true;
        }
        return false;
    }
}
