/*
 * Puts a player into the groups of up to six tests, tells those groups with analytics events, and
 * ends tests that remote configuration has changed. OnRemoteConfigUpdate drives it: it reports the
 * assigned groups, lets HandleFirstConfig enter tests once, then lets StopChangedTests remove
 * outdated ones. What was entered lives in the preferences. AddTestGroups reads only those stored
 * groups, so events tell what the player has entered and not what the configuration says now.
 */
namespace Wubbix.App;

/// <summary>Groups that try out variants of the game. A player enters them only while the very first run starts.</summary>
public sealed partial class AppManager
{
    private const int TestSlots = 6, CustomEventsPerSlot = 2;
    private const string NoGroup = "nothing";
    private const int LongestFirstPart = 16, LongestRest = 8;

    /// <summary>These always tell the player's groups.</summary>
    private static readonly HashSet<string> TestEvents =
    [
        "ABTestStart", "CreateDone", "QuestLevelDone", "AdShowInterstitial", "AdShowRewarded", "GachaBuy", "GachaOpen", "AppInit",
        "ShareGift", "custom_ad_impression", "IAP_Done", "Pause",
    ];

    /// <summary>
    /// Slots count from 1, so the first key is TEST_1_GROUP. The same text names the stored
    /// preference and the second remote value that GetTestGroupName looks up.
    /// </summary>
    public static IEnumerable<(int Slot, string Key)> TestGroupKeys() => Enumerable.Range(1, TestSlots).Select(slot => (slot, $"TEST_{slot}_GROUP"));

    public static IEnumerable<(int Custom, string Key)> TestGroupCustomKeys(int slot) =>
        Enumerable.Range(1, CustomEventsPerSlot).Select(custom => (custom, $"TEST_{slot}_CUSTOM_{custom}"));

    /// <summary>The group that remote configuration gives to a slot; empty for none.</summary>
    public static string GetTestGroupName(int slot)
    {
        string group = FirebaseHelper.GetString($"TestGroup{slot}", "");
        // TestGroup1 wins over TEST_1_GROUP, which is asked only if the first is empty or
        // "nothing". The comparison is exact here: "Nothing" is returned as it is, and EnterTest
        // sorts it out.
        if (group is "" or NoGroup) group = FirebaseHelper.GetString($"TEST_{slot}_GROUP", "");
        return group == NoGroup ? "" : group;
    }

    /// <summary>Letters, digits and one underscore, short enough for analytics.</summary>
    public static string NormalizeTestGroupName(string text)
    {
        // Split only at the first underscore: "A_b_c" gives "A" and "b_c", and the underscore left
        // in the rest is dropped below, which makes "A_bc".
        string[] parts = string.Concat(text.Where(c => char.IsLetterOrDigit(c) || c == '_')).Split('_', 2);
        string first = parts[0];
        // A first part of 16 characters stays. One of 17 keeps 14 and gets two characters from the
        // hash of the whole part, so that long names with the same beginning can still differ.
        // With the rest, a name has at most 16 + 1 + 8 = 25 characters.
        if (first.Length > LongestFirstPart)
            first = first[..(LongestFirstPart - 2)] + GameUtils.KnuthHash(first).ToString()[..2];
        if (parts.Length == 1) return first;
        string rest = parts[1].Replace("_", "");
        return $"{first}_{rest[..Math.Min(rest.Length, LongestRest)]}";
    }

    private static void AddTestGroups(string name, Dictionary<string, object> eventData, List<string> added)
    {
        var preferences = Stage.Current.Preferences;
        foreach (var (slot, groupKey) in TestGroupKeys())
        {
            string group = preferences.GetText(groupKey), tag = $"TEST_GROUP_{slot}";
            if (group.Length == 0) continue;
            // A value that the event already carries under this tag is kept, and the slot adds
            // nothing.
            if (eventData.ContainsKey(tag))
            {
                Log.Error("Test key already exists: " + tag);
                continue;
            }
            var customEvents = TestGroupCustomKeys(slot).Select(custom => (custom.Custom, Event: preferences.GetText(custom.Key))).ToList();
            if (name == "ABTestStart" && customEvents.Exists(custom => custom.Event.Length > 0))
                AddTo(eventData, added, "CUSTOM_EVENTS_" + tag, string.Join(",", customEvents.Select(custom => custom.Event).Where(text => text.Length > 0)));
            if (TestEvents.Contains(name))
                AddTo(eventData, added, tag, group);
            else if (customEvents.Find(custom => custom.Event == name) is { Custom: > 0 } match)
                AddTo(eventData, added, tag, $"{group}_c{match.Custom}");
        }
    }

    private void OnRemoteConfigUpdate()
    {
        Log.Message($"CURRENT_VERSION: {VersionManager.CURRENT_VERSION}  /   UPDATE_BELOW_VERSION: {FirebaseHelper.GetString("UPDATE_BELOW_VERSION", "0.0")}");
        AnalyticsEvent("FirebaseTestGroups", TestGroupKeys().ToDictionary(slot => slot.Key, slot => (object)GetTestGroupName(slot.Slot)));
        // Groups entered here pass the check that follows, since both steps normalize the same
        // assigned name.
        HandleFirstConfig();
        StopChangedTests();
    }

    private void HandleFirstConfig()
    {
        const string key = "FirebaseFirstConfig";
        if (Stage.Preferences.GetInt(key) != 0) return;
        int seconds = (int)(Clock.UtcNow - firstRunTime).TotalSeconds;
        AnalyticsEvent(key, new() { ["secondsFromInit"] = seconds, ["IsFirstRun"] = isFirstRun ? 1 : 0, ["IsLate"] = Ready ? 1 : 0 });
        // Set before the next check on purpose of order: a first configuration that comes after
        // the start is over, or in a later run, uses up the only chance to enter a test.
        Stage.Preferences.SetInt(key, 1);
        if (!isFirstRun || Ready) return;
        foreach (var (slot, groupKey) in TestGroupKeys()) EnterTest(slot, groupKey);
        // Comes after the loop, because AddTestGroups finds groups and custom events only once
        // they are stored.
        AnalyticsEvent("ABTestStart", new() { ["secondsFromInit"] = seconds });
    }

    private void EnterTest(int slot, string groupKey)
    {
        string group = GetTestGroupName(slot);
        group = group.Equals(NoGroup, StringComparison.OrdinalIgnoreCase) ? "" : NormalizeTestGroupName(group);
        if (group.Length == 0) return;
        // Stored in normalized form; StopChangedTests relies on this when it compares.
        Stage.Preferences.SetText(groupKey, group);
        foreach (var (_, customKey) in TestGroupCustomKeys(slot))
            if (FirebaseHelper.GetString(customKey, "") is { Length: > 0 } customEvent) Stage.Preferences.SetText(customKey, customEvent);
    }

    /// <summary>A test ends when its slot names another group or none; a slot that isn't mentioned changes nothing.</summary>
    private void StopChangedTests()
    {
        foreach (var (slot, groupKey) in TestGroupKeys())
        {
            string stored = Stage.Preferences.GetText(groupKey), assigned = GetTestGroupName(slot);
            // "nothing" is a mention, too: the assigned name then comes out empty, differs from
            // the stored one and ends the test. Only when both remote values are empty does the
            // player keep the group.
            bool isMentioned = FirebaseHelper.GetString($"TestGroup{slot}", FirebaseHelper.GetString(groupKey, "")).Length > 0;
            if (stored.Length == 0 || !isMentioned || NormalizeTestGroupName(assigned) == stored) continue;
            Log.Message("Test group changed. Stopping it: " + stored);
            Stage.Preferences.Delete(groupKey);
            foreach (var (_, customKey) in TestGroupCustomKeys(slot)) Stage.Preferences.Delete(customKey);
        }
    }
}
