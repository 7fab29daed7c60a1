/*
 * Checks remote settings at two levels: FirebaseHelper on top of a fake service, and
 * LocalRemoteConfig with its settings file and its seasons. Each test has its own data folder and
 * host, and moves things on by stepping that host. The season test also swaps the calendar, so the
 * result doesn't hang on the day it is run.
 */
using Wubbix.Services;

namespace Wubbix.Tests.App;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("remote").FullName;
    private readonly QuietHost host;
    /// <summary>
    /// Raised by the listener that Start adds.
    /// </summary>
    private int updates;

    public RemoteConfigTests() => host = new QuietHost(dataFolder: folder);

    public void Dispose()
    {
        // The host was given the folder for its data, so it ends before the folder goes.
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Every_fetch_ends_in_one_update_even_when_it_fails()
    {
        var config = new FakeRemoteConfig { Published = { ["Snails"] = "3" } };
        // The first fetch comes from Initialize in here; the test itself asks for none before the
        // first count.
        Start(config);
        // A listener that fails, and one that tries to fetch from inside.
        FirebaseHelper.RemoteConfigUpdateAction += () => throw new InvalidOperationException();
        FirebaseHelper.RemoteConfigUpdateAction += () => Assert.False(FirebaseHelper.StartRemoteConfigFetch());
        host.Step(5);
        Assert.Equal((1, 3), (updates, FirebaseHelper.GetInt("Snails", 0)));
        Assert.True(FirebaseHelper.WasFetchedOnce());

        config.FetchFailure = new IOException("No way out.");
        // The second request is refused while the first is under way, so the count rises by one
        // only. The failed fetch leaves Snails at 3 instead of the default 0.
        Assert.True(FirebaseHelper.StartRemoteConfigFetch());
        Assert.False(FirebaseHelper.StartRemoteConfigFetch());
        host.Step(5);
        Assert.Equal((2, 3), (updates, FirebaseHelper.GetInt("Snails", 0)));
    }

    [Fact]
    public void A_file_of_the_player_wins_over_the_shipped_one_and_lasts()
    {
        File.WriteAllText(Path.Combine(folder, "remote-config.json"), """{ "Snails": 7, "Song": "a,b", /* mine */ "Rain": true }""");
        var service = new LocalRemoteConfig(host.Stage.Assets, folder, host.Stage.Clock);
        Assert.Equal("7", service.Values["Snails"]);
        Fetch(service);
        // All kinds arrive as text: the number as "7", the boolean as "true". The comma in the
        // song survives, and so does the file with a comment in it.
        Assert.Equal(("7", "a,b", "true"), (service.Values["Snails"], service.Values["Song"], service.Values["Rain"]));

        File.WriteAllText(Path.Combine(folder, "remote-config.json"), "{ oh");
        var next = new LocalRemoteConfig(host.Stage.Assets, folder, host.Stage.Clock);
        // The file is broken by now, so this 7 is what the earlier service left behind. Only the
        // fetch below drops it, and that fetch still has to succeed.
        Assert.Equal("7", next.Values["Snails"]);
        Fetch(next);
        Assert.DoesNotContain("Snails", next.Values);
    }

    [Fact]
    public void Every_year_has_its_four_seasons_and_nothing_between_them()
    {
        var newYear = new DateTime(2027, 1, 1);
        string before = SeasonOn(newYear);
        List<string> changes = [before];
        // Only the days on which the season differs from the day before are noted.
        for (var day = newYear; day.Year < 2030; day = day.AddDays(1))
        {
            string season = SeasonOn(day);
            if (season != before) changes.Add($"{day:MMdd} {season}");
            before = season;
        }
        // Each entry is the first day of a new state: spring runs from 20 March to 30 April.
        // Winter runs over New Year until 31 January, so the list opens with a bare "winter" and 1
        // January is no change.
        string[] year = ["0201 none", "0320 spring", "0501 none", "0820 school", "0921 none", "1015 halloween", "1101 none", "1215 winter"];
        Assert.Equal(["winter", .. year, .. year, .. year], changes);
    }

    private string SeasonOn(DateTime day)
    {
        host.Stage.Clock.Calendar = new Noon(day);
        // Made anew for each day, after the calendar is set, because the season values depend on
        // it.
        var values = new LocalRemoteConfig(host.Stage.Assets, folder, host.Stage.Clock).Values;
        string today = $"{day:yyyyMMdd}";
        // Dates written as yyyyMMdd sort as text in the order of time, even over New Year:
        // "20271231" comes before "20280101". Both ends belong to the season.
        bool runs = string.CompareOrdinal(values["SeasonRewardFrom"], today) <= 0 && string.CompareOrdinal(today, values["SeasonRewardTo"]) <= 0;
        return runs ? values["SeasonRewardType"] : "none";
    }

    /// <summary>
    /// Stands still at noon, with UTC as the local zone, so the date is the same on every machine.
    /// </summary>
    private sealed class Noon(DateTime day) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => new(day.AddHours(12), TimeSpan.Zero);
    }

    private void Fetch(LocalRemoteConfig service)
    {
        StepUntil(service.FetchAsync(TimeSpan.FromMinutes(1)));
        StepUntil(service.ActivateAsync());
    }

    private void StepUntil(Task done)
    {
        while (!done.IsCompleted) host.Step();
        // A failed or cancelled task ends the loop too; this turns it into a failed test.
        Assert.True(done.IsCompletedSuccessfully);
    }

    private void Start(FakeRemoteConfig config)
    {
        OutsideServices.Current.RemoteConfig = config;
        // Added before Initialize, so that no update can go uncounted.
        FirebaseHelper.RemoteConfigUpdateAction += () => updates++;
        FirebaseHelper.Initialize(null);
    }
}
