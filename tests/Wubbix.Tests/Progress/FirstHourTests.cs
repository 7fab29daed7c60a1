/*
 * Simulates an hour of play with the shipped remote values, to see whether milestones come at a
 * good pace and needs stay bearable. The constructor writes preferences for a player past the
 * lessons, starts the game on that folder and fills the needs. The main test then alternates
 * between caring and playing by skipping the clock, while short real steps let the game react.
 * Thresholds in the assertions depend on the shipped values, so a change of balance can fail them.
 */
using System.Text.Json;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

/// <summary>A child's first hour with the values that ship, on a clock that skips what the child plays in between.</summary>
public sealed class FirstHourTests : IDisposable
{
    // Minutes.
    private const float Lessons = 4, Care = .4f, Game = 2.5f, WayHome = .25f, Cooking = 6;

    private static readonly DateTimeOffset Start = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("first-hour").FullName;
    private readonly StartedGame game;
    /// <summary>
    /// The minute at which each milestone was first seen, by level.
    /// </summary>
    private readonly Dictionary<int, double> reachedAt = [];
    private int games;

    public FirstHourTests()
    {
        // The preferences must be written and closed before the game starts, since it reads them
        // from the same folder.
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
        game.WaitUntilReady();
        // The lessons are marked as done, so their time is only skipped. It still counts towards
        // the hour.
        game.Skip(Lessons);
        SatisfyEveryNeed();
    }

    private double Minutes => (game.Stage.Clock.UtcNow - Start.UtcDateTime).TotalMinutes;

    public void Dispose()
    {
        // The game goes first, as it works in the folder that is deleted next.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <param name="lack">The child cares for a need once its gauge is so low.</param>
    /// <param name="care">How far it fills the gauge then.</param>
    /// <param name="gamesInARow">After so many, the child strokes the pet for a while.</param>
    [Theory]
    [InlineData(.6f, 1, 1)]
    [InlineData(.5f, .5f, 4)]
    public void Something_new_comes_every_few_minutes_and_no_need_is_ever_empty(float lack, float care, int gamesInARow)
    {
        float lowest = 1;
        while (Minutes < 60)
        {
            // Measured before any care, so the lowest point of the gauges is not hidden by the
            // refill.
            lowest = Math.Min(lowest, Needs().Min());
            if (!CareForTheMostPressing(lack, care)) Play(gamesInARow);
            game.StepSeconds(.5f);
            // TryAdd keeps the first minute of a milestone and ignores later passes.
            reachedAt.TryAdd(UserData.CurrentLevel, Minutes);
            if (MilestoneProgressionController.Instance is { IsOpened: true } road) road.HidePanel();
        }
        string walk = string.Join(", ", reachedAt.Select(static step => $"milestone {step.Key} after {step.Value:0} min")) + $", least {lowest:0.00}, {UserData.Coins} coins for care";
        Assert.True(lowest > .2f, walk);
        // A milestone not reached reads as 0 and so fails the lower bound.
        Assert.True(reachedAt.GetValueOrDefault(2) is > 18 and < 30 && reachedAt.GetValueOrDefault(4) is > 38 and < 50, walk);
        // Each has its own moment.
        Assert.True(UserData.CurrentLevel is 5 or 6 && reachedAt.Count == UserData.CurrentLevel + 1, walk);
    }

    [Theory, InlineData(0), InlineData(2), InlineData(5)]
    public void A_pet_is_neither_starved_nor_muddy_after_a_slime_was_cooked(int level)
    {
        while (UserData.CurrentLevel < level) UserData.GoToNextMilestone();
        // As long after a meal as a need rests.
        game.Skip(PetStatus.FullFreezeMinutes);
        // Refreshing here settles the resting time by itself, so that the next refresh accounts
        // for the cooking alone.
        PetStatus.Refresh();
        game.Skip(Cooking);
        PetStatus.Refresh();
        Assert.All(Needs(), static need => Assert.True(need > .2f, $"{need}"));
        Assert.True(DirtManager.Instance!.DirtItems.Count(static spot => spot.IsActive) <= 5);
    }

    /// <summary>As the lessons leave the pet.</summary>
    private void SatisfyEveryNeed()
    {
        // The minutes skipped so far are settled before the gauges are set to 1, and the freezes
        // come last so that they hold the full gauges.
        PetStatus.Refresh();
        DirtManager.Instance!.Clear();
        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = PetStatus.Wakefullness = 1;
        PetStatus.FreezeHappiness();
        PetStatus.FreezeFullness();
        PetStatus.FreezeCleanliness();
        PetStatus.FreezeWakefullness();
    }

    /// <summary>
    /// The order must match the cases in CareForTheMostPressing, which picks the need by its index.
    /// </summary>
    private static float[] Needs() => [PetStatus.Happiness, PetStatus.Fullness, PetStatus.Cleanliness, PetStatus.Wakefullness];

    private bool CareForTheMostPressing(float lack, float care)
    {
        var needs = Needs();
        float least = needs.Min();
        // A gauge exactly at the limit is already cared for. False tells the caller to play
        // instead.
        if (least > lack) return false;
        game.Skip(Care);
        // The choice rests on the gauges as they were before the skip. IndexOf takes the first of
        // equal values, so happiness wins a tie.
        switch (Array.IndexOf(needs, least))
        {
            case 0: PetStatus.AddHappiness(care); break;
            case 1: PetStatus.AddFullness(care); break;
            case 2: PetStatus.AddCleanliness(care); break;
            // Sleep fills by 1 whatever the child's care is, and goes through the menu instead of
            // PetStatus.
            default: BottomMenu.Instance!.AddWakefulness(1); break;
        }
        return true;
    }

    private void Play(int gamesInARow)
    {
        game.Skip(Game);
        // The time played is charged before the game's joy is added, and the way home is charged
        // separately after it.
        PetStatus.Refresh();
        PetStatus.AddHappiness(.5f);
        game.Skip(WayHome);
        PetStatus.Refresh();
        // With 4 in a row the extra joy comes after games 4, 8 and so on; with 1 it comes after
        // each.
        if (++games % gamesInARow == 0) PetStatus.AddHappiness(1);
    }

    private static Dictionary<string, string> ShippedValues()
    {
        string text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets/data/remote-config.json"));
        // The shipped file may hold comments and trailing commas, which the parser rejects by
        // default.
        using var values = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        // Every value becomes text, as remote values are strings: a number 5 turns into "5". The
        // dictionary is complete before the document is disposed.
        return values.RootElement.EnumerateObject().ToDictionary(static value => value.Name, static value => value.Value.ToString());
    }
}
