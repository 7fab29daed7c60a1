using System.Numerics;

namespace Engine;

/// <summary>A component that feels a mouse wheel that is turned over its node.</summary>
public interface IWheeled
{
    /// <param name="notches">Up and left count as positive. Touchpads send parts of a notch.</param>
    /// <returns>False leaves the turn to the next one above, such as the page around a list.</returns>
    bool OnWheel(Vector2 notches);
}
