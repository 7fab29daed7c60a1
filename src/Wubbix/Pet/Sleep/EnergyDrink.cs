using Engine;

namespace Wubbix.Pet;

/// <summary>Lets a tired pet sleep much faster.</summary>
public sealed partial class EnergyDrink : Component
{
    private sealed class State
    {
        public bool IsFilling;
    }

    /// <summary>It is at work right now.</summary>
    public static bool Filling
    {
        get => Stage.Current.One<State>().IsFilling;
        set => Stage.Current.One<State>().IsFilling = value;
    }
}
