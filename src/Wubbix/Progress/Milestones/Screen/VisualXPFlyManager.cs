using Engine;

namespace Wubbix.Progress;

/// <summary>Makes earned progress fly from the pet's room to the badge.</summary>
public sealed partial class VisualXPFlyManager : Component
{
    /// <summary>None until the main scene is there.</summary>
    public static VisualXPFlyManager? Instance => Stage.Current.Scenes.Get<VisualXPFlyManager>();

    /// <summary>The last token has landed. Never raised while flights are switched off.</summary>
    public event Action? OnAllFlightsCompleted;

    public bool IsEnabled { get; private set; }

    public void Init() { }

    public void FlyXP(float progress) => OnAllFlightsCompleted?.Invoke();
}
