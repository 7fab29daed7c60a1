/*
 * Plans a fresh set of reminders when the game is left. Leave empties the list of ids,
 * SetPetNotifications picks days, hours and words, and Schedule hands each reminder to the client
 * and notes its id. The ids are then stored as text, so that ComeBack can tell known reminders
 * even after a restart. Leave withdraws nothing itself: it relies on ComeBack having cancelled the
 * set before.
 */
using System.Text.Json;
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>What the reminders say, and when they come.</summary>
public sealed partial class NotifHelper
{
    private const int GACHA_NOTIFICATION_START = 500_000, STICKER_NOTIFICATION_START = 600_000;
    /// <summary>
    /// Daily reminders count up from 500100 by their place in the list of days; the two for testers
    /// take 500098 and 500099, just below. This keeps them apart from each other and from the
    /// sticker's 600000.
    /// </summary>
    private const int FirstDayId = GACHA_NOTIFICATION_START + 100, TestId = GACHA_NOTIFICATION_START + 98;

    /// <summary>From tomorrow on.</summary>
    private const string DEFAULT_DAYS = "0,1,2,3,4,5,6,7,8,10,12,15,17,20,22,24,26,30,32,35,40,45,50,60,67,80,101";

    /// <summary>
    /// Held by the stage instead of a static field, so the wish belongs to the current stage.
    /// </summary>
    private sealed class Wish
    {
        public bool ForceNow;
    }

    /// <summary>For testers: two reminders come a few seconds after the game has been minimised.</summary>
    public static bool ForceNotificationNow { get => Stage.Current.One<Wish>().ForceNow; set => Stage.Current.One<Wish>().ForceNow = value; }

    private void Leave()
    {
        AppManager.CrashlyticsLog("NotifHelper - pause");
        notificationIds.Clear();
        // Planning and reporting are tried one by one, so trouble in either need not keep the ids
        // from being saved.
        AppManager.Try(SetPetNotifications);
        AppManager.Try(ReportPause);
        SaveNotificationsIDs();
    }

    private void SaveNotificationsIDs()
    {
        Stage.Preferences.SetText(NOTIFICATIONS_IDS_KEY, string.Join(',', notificationIds));
        // Written out now, because the game may be ended while it is minimised.
        Stage.Preferences.Flush();
    }

    private void LoadNotificationsIDs()
    {
        notificationIds.Clear();
        notificationIds.AddRange(GameUtils.SplitToInts(Stage.Preferences.GetText(NOTIFICATIONS_IDS_KEY)));
    }

    private void SetPetNotifications()
    {
        if (ForceNotificationNow) RemindAtOnce();
        var days = GameUtils.SplitToInts(FirebaseHelper.GetString("GachaNotificationsDays", DEFAULT_DAYS));
        // The id follows the index, the date the value: in the default list index 9 holds 10, so
        // 500109 comes eleven days from today. The first two keep the set hour, 17.1 or 17:06 by
        // default; later ones have an even chance of a random time from 7:30 to 20:30.
        for (int i = 0; i < days.Count; i++) Schedule(FirstDayId + i, TimeOn(days[i], isAnyHour: i >= 2 && Stage.Random.NextSingle() > .5f), RandomPetNotification());
        if (UserData.CurrentLevel >= 3 && StickersCreateData.Instance.HasStickersToComplete()) AnnounceSticker();
    }

    private void RemindAtOnce()
    {
        Log.Message("Forcing random notification now...");
        // Taken back before scheduling, so the wish holds for one leave only.
        ForceNotificationNow = false;
        Schedule(TestId, Clock.Now.AddSeconds(5), RandomPetNotification());
        Schedule(TestId + 1, Clock.Now.AddSeconds(8), RandomPetNotification());
    }

    /// <param name="day">From tomorrow on.</param>
    /// <param name="isAnyHour">Between breakfast and bedtime.</param>
    private DateTime TimeOn(int day, bool isAnyHour) =>
        Clock.Now.Date.AddDays(day + 1).AddHours(isAnyHour ? 7.5 + Stage.Random.NextDouble() * 13 : FirebaseHelper.GetFloat("GachaNotificationHour", 17.1f));

    private void AnnounceSticker()
    {
        // A whole sticker takes ten hours: at a progress of .35 there are 6.5 left, rounded up to
        // 7. Rounding to three digits first keeps a tiny calculation error, such as 3.0000002,
        // from costing another hour.
        double hours = Math.Ceiling(Math.Round((1 - StickerProgressData.NextStickerProgress) * 10, 3));
        Schedule(STICKER_NOTIFICATION_START, Clock.Now.AddHours(hours), new("", "Sticker Surprise!",
            "Attention, sticker enthusiast! You've just unlocked a brand new sticker for your Wubbix! Tap here to celebrate and explore your growing collection!",
            "icons/sticker-book"));
    }

    private Message RandomPetNotification()
    {
        // With daily rewards switched on, about one reminder in four is about them.
        if (FirebaseHelper.GetInt("DailyRewardMode", 1) > 0 && Stage.Random.NextSingle() > .75f)
            return new("daily", "Something is waiting...", "Come collect your daily reward !!!" + Emoji("💰"), "prizes/gift");
        // The numbers 0 to 2 have arms of their own, so only 3 reaches the last two, where the
        // lamp decides. The words fit the pet's state at planning, not at the time the reminder
        // comes.
        return Stage.Random.Next(4) switch
        {
            0 => new("pet", "I'm so Hungry!!!", "Please come and feed me." + Emoji("🍐"), "food/apple"),
            1 => new("pet", "I'm getting dirty!!!", "Please come wash me." + Emoji("🛀"), "tools/sponge"),
            2 => new("pet", "It's so boring here!!!", "Come and play with me." + Emoji("🎮"), "icons/ball"),
            _ when PetStatus.Sleeping => new("pet", "I've been sleeping for so long!!!", "Somebody please turn on the light." + Emoji("💡"), "tools/lamp-off"),
            _ => new("pet", "I haven't slept for ages!!!", "Somebody please turn off the light." + Emoji("😴"), "tools/lamp"),
        };
    }

    /// <summary>Where no font has it, players would see an empty box.</summary>
    private static string Emoji(string emoji)
    {
        // Most emojis, like those used here, take two chars, which are joined into one code point
        // for the search. Only the first code point is looked up.
        using var font = SKFontManager.Default.MatchCharacter(char.ConvertToUtf32(emoji, 0));
        return font is null ? "" : " " + emoji;
    }

    private void Schedule(int id, DateTime when, Message message)
    {
        // For example {"list":["500100","pet",""]}, which Read takes apart after a tap.
        string data = JsonSerializer.Serialize(new Payload([$"{id}", message.Type, ""]));
        OutsideCall.Try("The reminder", () =>
        {
            Client.Schedule(new(id, CHANNEL_ID, when, message.Title, message.Text, message.Picture, data));
            // Reached only when the client has accepted the reminder; a refused one is neither
            // counted nor stored.
            notificationIds.Add(id);
        });
    }

    /// <summary>
    /// Has to run after the planning, since the list of ids is empty until then.
    /// </summary>
    private void ReportPause() => AppManager.AnalyticsEvent("Pause", new()
    {
        ["Notifications"] = notificationIds.Count, ["appState"] = WubbixManager.Instance?.GetAppState().ToString() ?? "", ["coins"] = UserData.Coins,
        ["notificationsEnabled"] = Client.IsEnabled(CHANNEL_ID), ["IsPlayingAd"] = AdManager.IsPlayingAd, ["value"] = UserEngagement.GetEngagementInterval(),
    });

    /// <param name="Type">What a tap leads to.</param>
    private sealed record Message(string Type, string Title, string Text, string Picture);

    /// <summary>Id, type and parameter; the form is known outside.</summary>
    private sealed record Payload(string[] list);
}
