using System.Text.Json;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

/// <summary>A child's first hour with the values that ship, on a clock that skips what the child plays in between.</summary>
public sealed class FirstHourTests : IDisposable
{
    /// <summary>A child cares for a need once its gauge is so low.</summary>
    private const float Lack = .6f;

    // Minutes.
    private const float Lessons = 4, Care = .4f, Game = 2.5f, Cooking = 6;

    private static readonly DateTimeOffset Start = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("first-hour").FullName;
    private readonly StartedGame game;
    private readonly SkippingCalendar calendar;
    private readonly Dictionary<int, double> reachedAt = [];

    public FirstHourTests()
    {
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetText("FirstRunTime", GameUtils.DateToStr(Start.UtcDateTime));
            foreach (string counter in (string[])["CustomizePressCount", "GamesPressCount", "UserOpenedMP"]) stored.SetInt(counter, 1);
        }
        var values = ShippedValues();
        // A copy would be left behind beside the folder.
        values.Remove("RestoreSystemMode");
        game = new(folder, Start, new() { Published = values, Values = values });
        game.Stage.Clock.Calendar = calendar = new(game.Stage.Clock);
        game.WaitUntilReady();
        calendar.Skip(Lessons);
        SatisfyEveryNeed();
    }

    private double Minutes => (game.Stage.Clock.UtcNow - Start.UtcDateTime).TotalMinutes;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Something_new_comes_every_few_minutes_and_no_need_is_ever_empty()
    {
        float lowest = 1;
        while (Minutes < 60)
        {
            lowest = Math.Min(lowest, Needs().Min());
            if (!CareForTheMostPressing()) Play();
            game.StepSeconds(.5f);
            reachedAt.TryAdd(UserData.CurrentLevel, Minutes);
            if (MilestoneProgressionController.Instance is { IsOpened: true } road) road.HidePanel();
        }
        string walk = string.Join(", ", reachedAt.Select(static step => $"milestone {step.Key} after {step.Value:0} min")) + $", least {lowest:0.00}, {UserData.Coins} coins for care";
        Assert.True(lowest > .2f, walk);
        Assert.True(reachedAt.GetValueOrDefault(1) is > 8 and < 15 && UserData.CurrentLevel is 5 or 6, walk);
    }

    [Theory, InlineData(0), InlineData(2), InlineData(5)]
    public void A_pet_is_neither_starved_nor_muddy_after_a_slime_was_cooked(int level)
    {
        while (UserData.CurrentLevel < level) UserData.GoToNextMilestone();
        // As long after a meal as a need rests.
        calendar.Skip(PetStatus.FullFreezeMinutes);
        PetStatus.Refresh();
        calendar.Skip(Cooking);
        PetStatus.Refresh();
        Assert.All(Needs(), static need => Assert.True(need > .2f, $"{need}"));
        Assert.True(DirtManager.Instance!.DirtItems.Count(static spot => spot.IsActive) <= 5);
    }

    /// <summary>As the lessons leave the pet.</summary>
    private void SatisfyEveryNeed()
    {
        PetStatus.Refresh();
        DirtManager.Instance!.Clear();
        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = PetStatus.Wakefullness = 1;
        PetStatus.FreezeHappiness();
        PetStatus.FreezeFullness();
        PetStatus.FreezeCleanliness();
        PetStatus.FreezeWakefullness();
    }

    private static float[] Needs() => [PetStatus.Happiness, PetStatus.Fullness, PetStatus.Cleanliness, PetStatus.Wakefullness];

    private bool CareForTheMostPressing()
    {
        var needs = Needs();
        float least = needs.Min();
        if (least > Lack) return false;
        calendar.Skip(Care);
        switch (Array.IndexOf(needs, least))
        {
            case 0: PetStatus.AddHappiness(1); break;
            case 1: PetStatus.AddFullness(1); break;
            case 2: PetStatus.AddCleanliness(1); break;
            default: BottomMenu.Instance!.AddWakefulness(1); break;
        }
        return true;
    }

    private void Play()
    {
        calendar.Skip(Game);
        PetStatus.Refresh();
        PetStatus.AddHappiness(.5f);
    }

    private static Dictionary<string, string> ShippedValues()
    {
        string text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets/data/remote-config.json"));
        using var values = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        return values.RootElement.EnumerateObject().ToDictionary(static value => value.Name, static value => value.Value.ToString());
    }

    private sealed class SkippingCalendar(Clock clock) : TimeProvider
    {
        private TimeSpan skipped;

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => Start.AddSeconds(clock.Time) + skipped;
        public void Skip(float minutes) => skipped += TimeSpan.FromMinutes(minutes);
    }
}
