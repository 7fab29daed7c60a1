/*
 * Leads a tapped reminder to its place in the game, in two steps. When the player returns,
 * ComeBack takes the note's data, has it read and keeps it in a field; Update acts on it in a
 * later frame, when nothing stands in the way. Only one tap is kept, so a newer one replaces one
 * still waiting.
 */
using System.Text.Json;
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>What a tapped reminder leads to.</summary>
public sealed partial class NotifHelper
{
    /// <summary>Waits until the game is ready, and the pet has shown how it feels.</summary>
    private Payload? clicked;

    public void Update()
    {
        if (clicked is not { } click || !AppManager.Ready || WubbixManager.Instance?.GetAppState() == WubbixManager.State.NonInterruptibleAnim) return;
        // Emptied before the handlers run, so one that fails isn't called again in the next frame,
        // and IsPendingAction is already false for them.
        clicked = null;
        ContinueHandlingClicks(id: click.list[0], type: click.list[1], param: click.list[2]);
    }

    /// <summary>A tapped reminder is about to open something.</summary>
    public bool IsPendingAction => clicked?.list[1] is "energy" or "gacha";

    /// <summary>
    /// The ids are loaded first because the tapped one is compared with them. The tap is taken
    /// before the reminders are cancelled, since notes lead nowhere after that.
    /// </summary>
    private void ComeBack()
    {
        AppManager.CrashlyticsLog("NotifHelper - resume");
        LoadNotificationsIDs();
        HandleNotifications();
        CancelNotifications();
    }

    private void HandleNotifications()
    {
        if (OutsideCall.Try("The tapped reminder", null, static () => Client.TakeOpening()) is { } data) HandleClickedNotification(data);
    }

    private static void CancelNotifications() => OutsideCall.Try("The reminders", static () => Client.CancelAll());

    /// <summary>Also one that this installation hasn't sent, or no longer knows, leads where it says.</summary>
    private void HandleClickedNotification(string data)
    {
        AppManager.CrashlyticsLog("NotifHelper - HandleClickedNotification()");
        if (Read(data) is not { } click)
        {
            AppManager.CrashlyticsLog("Can't read notification data - " + data);
            Log.Warning("Can't read notification data.");
            return;
        }
        // Text that isn't a number leaves id at 0, which the warning then shows. The tap is kept
        // all the same.
        if (!int.TryParse(click.list[0], out int id) || !notificationIds.Contains(id)) Log.Warning($"Received Notification with unknown id: {id}");
        clicked = click;
    }

    private static Payload? Read(string data)
    {
        try
        {
            // Update reads the first three entries, so a shorter or absent list counts as
            // unreadable; further entries are ignored.
            return JsonSerializer.Deserialize<Payload>(data) is { list.Length: >= 3 } click ? click : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void ContinueHandlingClicks(string id, string type, string param)
    {
        AppManager.CrashlyticsLog("NotifHelper - ContinueHandlingClicks()");
        Log.Message("(<: User CLICKED Notification:" + id);
        AppManager.AnalyticsEvent("LocalNotifClick", new() { ["id"] = id, ["type"] = type, ["param"] = param });
        // The types "pet", "daily" and the sticker's empty one match no case: the tap is reported,
        // and the game has merely been brought back.
        switch (type)
        {
            case "energy": QuestManager.Instance?.OnPlayFromNotification(); break;
            case "gacha": GachaManager.Instance?.FromNotification(isGacha: true); break;
            case "coins": GachaManager.Instance?.FromNotification(isGacha: false); break;
        }
    }
}
