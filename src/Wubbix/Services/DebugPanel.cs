namespace Wubbix.Services;

public sealed partial class DebugPanel : Component
{
    private sealed class Switches
    {
        public bool Skip;
    }

    /// <summary>The panel's skip button is held: long animations are cut short.</summary>
    public static bool SkipPressed
    {
        get => Stage.Current.One<Switches>().Skip;
        set => Stage.Current.One<Switches>().Skip = value;
    }
}
