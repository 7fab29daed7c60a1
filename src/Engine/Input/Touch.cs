using System.Numerics;

namespace Engine;

/// <summary>What one finger does to the nodes beneath it, from going down to being lifted.</summary>
public sealed class Touch
{
    public Touch(Finger finger) => Finger = finger;

    internal Node? Start, Pressed, Tapped, Hovered, Dragged;
    internal bool IsDecided, HasEnded;

    public Finger Finger { get; }

    /// <summary>In pixels of the screen, from the lower left.</summary>
    public Vector2 Position => Finger.Position;
    public Vector2 StartPosition => Finger.StartPosition;
    public Vector2 Movement => Finger.Movement;

    /// <summary>The camera that sees what was touched.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>What lies under the finger now, on top of everything else.</summary>
    public Node? Over { get; internal set; }

    /// <summary>The finger has moved more to the side than up or down.</summary>
    public bool IsSideways => MathF.Abs(Position.X - StartPosition.X) > MathF.Abs(Position.Y - StartPosition.Y);

    /// <summary>From <see cref="IDragged.OnHold"/>: nothing feels this finger as a press or a tap.</summary>
    public void KeepForDragging() => Pressed = Tapped = null;

    /// <summary>The finger's place as the node sees it.</summary>
    public Vector2 On(Node node) => Camera is { } camera ? camera.ToNode(Position, node) : default;

    /// <summary>The finger's place in the last frame.</summary>
    public Vector2 LastOn(Node node) => Camera is { } camera ? camera.ToNode(Finger.LastPosition, node) : default;
}
