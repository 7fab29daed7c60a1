using System.Numerics;

namespace Engine;

/// <summary>What the game draws on, in pixels.</summary>
public sealed class Screen(int width, int height)
{
    /// <summary>Raised after the size has changed.</summary>
    public event Action? Resized;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public Vector2 Size => new(Width, Height);

    /// <summary>Pixels an inch.</summary>
    public float Dpi { get; set; } = 96;

    /// <summary>The part that nothing covers, x and y from the lower left; the whole screen unless set.</summary>
    public (float X, float Y, float Width, float Height) SafeArea
    {
        get => safeArea ?? (0, 0, Width, Height);
        set => safeArea = value;
    }

    private (float, float, float, float)? safeArea;

    public void Resize(int newWidth, int newHeight)
    {
        if (newWidth == Width && newHeight == Height) return;
        (Width, Height) = (newWidth, newHeight);
        Resized?.Invoke();
    }
}
