using System.Globalization;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>The days on which moles live in the pet.</summary>
public sealed partial class HitTheMoleManager
{
    private const string LAST_POPUP_OPEN = "LAST_POPUP_OPEN";

    /// <summary>0 no moles; 2 and 4 invite by themselves; 3 and 4 have a button in the play room.</summary>
    public static int HitTheMoleMode => FirebaseHelper.GetInt("HitTheMoleMode", 0);
    public static int HitTheMoleMinLevel => FirebaseHelper.GetInt("HitTheMoleMinLevel", 3);
    public static int ForcedPopupMinLevel => Math.Max(FirebaseHelper.GetInt("HTMForcedPopupMinLevel", 3), HitTheMoleMinLevel);

    /// <summary>The moles have the pet right now.</summary>
    public static bool IsCurrentlyOpen => AppManager.CurrentGame is HitTheMoleManager { Now: not State.OFF };

    public static bool IsActive
    {
        get
        {
            if (HitTheMoleMode == 0 || UserData.CurrentLevel + 1 < HitTheMoleMinLevel) return false;
            var today = Stage.Current.Clock.UtcNow.Date;
            return DateStart is { } start && DateEnd is { } end && start <= today && today <= end;
        }
    }

    public static bool IsForcedPopupEnabled => HitTheMoleMode is 2 or 4 && IsActive;

    /// <summary>The play room has a way to it.</summary>
    public static bool IsMainIconEnabled => HitTheMoleMode > 2 && IsActive;

    public static int DaysLeftToEventStart => DateStart is { } start ? (start - Stage.Current.Clock.Now.Date).Days : 0;

    private static DateTime? DateStart => ReadDate("HitTheMoleDateStart", "20250101");
    internal static DateTime? DateEnd => ReadDate("HitTheMoleDateEnd", "20250201");

    /// <summary>What the player's hammer still has in it.</summary>
    public static int GetHitsLeft() => MoleHammer.Instance.HammerHitsLeft;

    /// <summary>In a full hammer.</summary>
    public static int GetMaxAvailableHits() => MoleHammer.MaxHits;

    /// <summary>The way to the moles, as long as there are any.</summary>
    public static void OpenGame()
    {
        if (IsActive) MinigameTable.HitTheMole.Open();
        else Log.Warning("Trying to play HitTheMole while is not active.");
    }

    /// <summary>Invites players who have overlooked the moles.</summary>
    public static bool ShowIfNeeded()
    {
        if (!IsForcedPopupEnabled || UserData.CurrentLevel + 1 < ForcedPopupMinLevel || GetHitsLeft() < 1) return false;
        var pause = TimeSpan.FromHours(FirebaseHelper.GetInt("HTMForcedPopupInterval", 1));
        if (GameUtils.GetPastDate(LAST_POPUP_OPEN, default) + pause >= Stage.Current.Clock.UtcNow || !Limelight.TryTake()) return false;
        OpenGame();
        return true;
    }

    private static DateTime? ReadDate(string key, string otherwise)
    {
        string text = FirebaseHelper.GetString(key, otherwise);
        if (DateTime.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        Log.Error($"{key} is \"{text}\", not a date such as 20270131: no moles come.");
        return null;
    }
}
