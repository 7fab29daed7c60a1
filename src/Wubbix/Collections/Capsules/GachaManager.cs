namespace Wubbix.Collections;

/// <summary>The player's capsules.</summary>
public sealed partial class GachaManager : Component
{
    private const string COUNT_KEY = "gachaCount", BOUGHT_KEY = "boughtGachas";

    /// <summary>How many capsules the player has opened.</summary>
    public static int OpenedGachas => Stage.Current.Preferences.GetInt("openedGachas");

    /// <summary>How many wait to be opened.</summary>
    public static int GachaCount => Stage.Current.Preferences.GetInt(COUNT_KEY);

    /// <summary>One capsule more, bought or won.</summary>
    public static void AddGacha()
    {
        var stored = Stage.Current.Preferences;
        stored.SetInt(COUNT_KEY, GachaCount + 1);
        stored.SetInt(BOUGHT_KEY, stored.GetInt(BOUGHT_KEY, AppManager.GetEventCount("GachaBuy")) + 1);
        stored.Flush();
    }

    /// <param name="level">The recipe that was worth it, counted from 0.</param>
    public static void QuestAwardGacha(int level)
    {
        AddGacha();
        AppManager.AnalyticsEvent("GachaQuest", new() { ["level"] = level });
    }
}
