namespace Wubbix.Collections;

/// <summary>The player's capsules.</summary>
public sealed partial class GachaManager : Component
{
    /// <summary>How many capsules the player has opened.</summary>
    public static int OpenedGachas => Stage.Current.Preferences.GetInt("openedGachas");
}
