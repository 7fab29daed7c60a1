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

    /// <summary>Appears right above what the player tapped.</summary>
    public void ShowAbove(Node tapped)
    {
        var top = tapped.Rect?.InWorld(.5f, 1) ?? tapped.Position;
        if ((tapped.GetInParents<Canvas>()?.View ?? Camera.Main) is { } camera) ShowOnScreenPoint(camera.ToScreen(top));
    }

    public void ShowOnScreenPoint(Vector2 screenPos)
    {
        Node.Position = Node.GetInParents<Canvas>()!.FromScreen(screenPos);
        Bubble.PointDown(Node.Parent!.Rect!.Width);
        Node.Active = true;
        animator.Fire("Show");
    }
}
