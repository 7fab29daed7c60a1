/*
 * Checks what AppManager.AnalyticsEvent sends by reading the log: lines that start with Mark are
 * kept without it, in the order they were written. A fresh QuietHost for each test supplies the
 * preferences in which a test sets up its groups. Group name shortening is tested here too,
 * including that a shortened name stays the same when shortened again.
 */
namespace Wubbix.Tests.App;

public sealed class AnalyticsEventTests : IDisposable
{
    private const string Mark = "Sent an Analytics Event: ";

    private readonly QuietHost host = new();
    private readonly List<string> sent = [];

    public AnalyticsEventTests() => Log.Written += Listen;

    public void Dispose()
    {
        Log.Written -= Listen;
        host.Dispose();
    }

    [Fact]
    public void Copies_that_count_go_out_before_their_event()
    {
        for (int i = 0; i < 5; i++) AppManager.AnalyticsEvent("Poke", sendCountEvent: true);
        // Five calls give seven events, because the first and the fifth are each preceded by a
        // copy with the count in its name.
        Assert.Equal(["Poke1", "Poke", "Poke", "Poke", "Poke", "Poke5", "Poke"], sent.Select(e => e.Split(' ')[0]));
        Assert.Equal("Poke - EventTotal: 5", sent[^1]);
    }

    [Fact]
    public void The_sender_s_data_come_back_as_they_were()
    {
        host.Stage.Preferences.SetText("TEST_2_GROUP", "A_1");
        // Makes LevelUp5 a custom event of test 2. That event's group gets "_c1" added, the other
        // events carry plain A_1, and ABTestStart also lists the custom event.
        host.Stage.Preferences.SetText("TEST_2_CUSTOM_1", "LevelUp5");
        var data = new Dictionary<string, object> { ["level"] = 5 };

        AppManager.AnalyticsEvent("LevelUp5", data);
        // Takes the same dictionary again, which works only because the EventTotal added for the
        // previous event was removed from it.
        AppManager.AnalyticsEvent("AppInit", data);
        AppManager.AnalyticsEvent("ABTestStart", data);

        Assert.Equal(
        [
            "LevelUp5 - level: 5, EventTotal: 1, TEST_GROUP_2: A_1_c1",
            "AppInit - level: 5, EventTotal: 1, TEST_GROUP_2: A_1",
            "ABTestStart - level: 5, EventTotal: 1, CUSTOM_EVENTS_TEST_GROUP_2: LevelUp5, TEST_GROUP_2: A_1",
        ], sent);
        data["EventTotal"] = 1;
        // EventTotal now clashes with the key the method adds itself. Even when it throws, the
        // sender's two entries must remain, and no others.
        Assert.Throws<ArgumentException>(() => AppManager.AnalyticsEvent("AppInit", data));
        Assert.Equal(["level", "EventTotal"], data.Keys);
    }

    [Fact]
    public void A_value_of_another_kind_is_refused_and_not_counted()
    {
        Assert.Throws<FormatException>(() => AppManager.AnalyticsEvent("Poke", new() { ["since"] = DateTime.UnixEpoch }));
        Assert.Equal(0, AppManager.GetEventCount("Poke"));
    }

    /// <summary>
    /// In the first row the hyphen and the second underscore go, the first underscore stays, and
    /// "parts" is cut off.
    /// </summary>
    [Theory]
    [InlineData("Group-Name_with_more_parts", "GroupName_withmore")]
    [InlineData("plain", "plain")]
    [InlineData("", "")]
    public void Group_names_become_short_and_plain(string text, string expected)
    {
        Assert.Equal(expected, AppManager.NormalizeTestGroupName(text));
        Assert.Equal(expected, AppManager.NormalizeTestGroupName(expected));
    }

    [Fact]
    public void A_long_group_name_stays_recognisable()
    {
        string name = AppManager.NormalizeTestGroupName("abcdefghijklmnopqrst");
        // The 20 letters become their first 14 and two digits, 16 characters in all, which a
        // second pass leaves alone.
        Assert.Matches("^abcdefghijklmn[0-9]{2}$", name);
        Assert.Equal(name, AppManager.NormalizeTestGroupName(name));
    }

    private void Listen(LogEntry entry)
    {
        if (entry.Text.StartsWith(Mark, StringComparison.Ordinal)) sent.Add(entry.Text[Mark.Length..]);
    }
}
