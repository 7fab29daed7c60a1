namespace Wubbix.Collections;

/// <summary>The spins of the lucky wheel.</summary>
public sealed partial class LuckyWheelManager
{
    public static LuckyWheelManager Instance => Stage.Current.One<LuckyWheelManager>();

    public static bool IsAvailable => false;

    public static bool IsEnabled => IsAvailable;

    /// <summary>Of a hundred flying bonuses, so many are wheels.</summary>
    public static int FlyingChestProbability => FirebaseHelper.GetInt("FlyingChestLuckyWheelProbability", 50);

    public static void OpenLuckyWheel() => FlowManager.ShowLuckyWheel(needCloseAll: false);

    public void Init() { }

    public void AddSpin() { }
}
