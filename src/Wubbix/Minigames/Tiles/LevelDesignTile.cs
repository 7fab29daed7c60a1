namespace Wubbix.Minigames;

/// <summary>A place for a tile in an arrangement.</summary>
/// <param name="Level">Of its layer, from 0 for the lowest.</param>
/// <param name="X">To the right, in units of the drawing board.</param>
/// <param name="Y">Up, in units of the drawing board.</param>
public readonly record struct LevelDesignTile(int Level, float X, float Y)
{
    public const float Width = 74, Height = 78;

    /// <summary>Lies on the other one. Only the very next layer counts, and tiles that merely touch are free.</summary>
    public bool Covers(LevelDesignTile other) => Level == other.Level + 1 && MathF.Abs(X - other.X) < Width && MathF.Abs(Y - other.Y) < Height;
}
