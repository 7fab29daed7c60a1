using System.Text.Json;
using Wubbix.Challenges;
using Wubbix.Collections;

namespace Wubbix.Services;

/// <summary>What a tapped reminder leads to.</summary>
public sealed partial class NotifHelper
{
    /// <summary>Waits until the game is ready.</summary>
    private Payload? clicked;

    public void Update()
    {
        if (clicked is not { } click || !AppManager.Ready) return;
        clicked = null;
        ContinueHandlingClicks(id: click.list[0], type: click.list[1], param: click.list[2]);
    }

    private void ComeBack()
    {
        if (OutsideCall.Try("The tapped reminder", null, static () => Client.TakeOpening()) is { } data) HandleClickedNotification(data);
        OutsideCall.Try("The reminders", static () => Client.CancelAll());
    }

    private void HandleClickedNotification(string data)
    {
        try
        {
            if (JsonSerializer.Deserialize<Payload>(data) is { list.Length: >= 3 } click) clicked = click;
            else Log.Warning("Can't read notification data.");
        }
        catch (JsonException)
        {
            Log.Warning("Can't read notification data.");
        }
    }

    private static void ContinueHandlingClicks(string id, string type, string param)
    {
        AppManager.AnalyticsEvent("LocalNotifClick", new() { ["id"] = id, ["type"] = type, ["param"] = param });
        switch (type)
        {
            case "energy": QuestManager.Instance?.OnPlayFromNotification(); break;
            case "gacha": GachaManager.Instance?.FromNotification(isGacha: true); break;
            case "coins": GachaManager.Instance?.FromNotification(isGacha: false); break;
        }
    }
}
