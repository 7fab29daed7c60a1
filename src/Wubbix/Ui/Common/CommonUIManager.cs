using Engine;
using Wubbix.Collections;

namespace Wubbix.Ui;

/// <summary>The popups and panels that every feature shares.</summary>
public sealed partial class CommonUIManager : Component
{
    /// <summary>None until the main scene is there.</summary>
    public static CommonUIManager? Instance => Stage.Current.Scenes.Get<CommonUIManager>();

    public static Node? BusyPanel => Instance?.Node.Find("BusyPanel");
    public static Node? NoAdsPurchasedPopup => Instance?.Node.Find("NoAdsPurchasedPopup");
    public static DailyRewardPanel? DailyRewardPanel => Instance?.Node.GetBelow<DailyRewardPanel>();

    public static void CloseGamePopups() { }
}
