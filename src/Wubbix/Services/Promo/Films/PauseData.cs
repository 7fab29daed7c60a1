using System.Numerics;

namespace Wubbix.Services;

/// <summary>Where a film waits for the player.</summary>
/// <param name="Points">One to tap, or two to swipe from and to.</param>
public sealed record PauseData(int Frame, PlayableAction Action, PauseData.Point[] Points)
{
    /// <summary>Shares of the film's page, from its upper left corner.</summary>
    public readonly record struct Point(float X, float Y)
    {
        public Vector2 On(Vector2 page) => new((X - .5f) * page.X, (.5f - Y) * page.Y);
    }
}
