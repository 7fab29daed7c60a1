namespace Engine;

/// <summary>Keeps all but one of the toggles below it off.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the toggle must stay on because no other is.</summary>
    internal bool Needs(Toggle toggle)
    {
        foreach (var other in toggles)
            if (other != toggle && other.IsOn) return false;
        return true;
    }

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) TurnOthersOff(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void TurnOthersOff(Toggle chosen)
    {
        // Listeners may hide toggles, which then leave.
        for (int i = toggles.Count - 1; i >= 0; i--)
            if (i < toggles.Count && toggles[i] != chosen) toggles[i].IsOn = false;
    }
}
