/*
 * Checks how care raises the pet's needs and how time lowers them. The clock of the stage reads a
 * calendar that moves only by Pass, and Refresh turns the time gone by into a loss. Load reads the
 * stored values and dates again, which stands for a new start of the game.
 */
using Engine.Tests;
using Wubbix.Pet;

namespace Wubbix.Tests.Pet;

public class PetStatusTests : StageFixture
{
    private readonly MovableCalendar calendar = new();

    public PetStatusTests()
    {
        Stage.Clock.Calendar = calendar;
        // Beginners are spared the loss that most of these tests measure, so the pet starts as one
        // past onboarding.
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.CurrentLevel = 5;
    }

    /// <summary>
    /// Only what really arrives is counted: a full need gains 0 from .4, and a loss of .5 from .2
    /// stops at 0 and counts nothing. Reading with reset empties the counter.
    /// </summary>
    [Theory]
    [InlineData(.7f, .3f, 1, .3f)]
    [InlineData(.7f, .28f, .98f, .28f)]
    [InlineData(.2f, -.5f, 0, 0)]
    [InlineData(1, .4f, 1, 0)]
    public void Care_fills_a_need_and_counts_what_it_added(float before, float change, float after, float counted)
    {
        PetStatus.Fullness = before;
        PetStatus.AddFullness(change);
        Assert.Equal(after, PetStatus.Fullness, 1e-5f);
        Assert.Equal(counted, PetStatus.GetFullnessChange(reset: true), 1e-5f);
        Assert.Equal(0, PetStatus.GetFullnessChange(reset: false));
    }

    [Fact]
    public void Time_uses_needs_up_also_while_the_game_is_closed()
    {
        PetStatus.AddHappiness(1);
        PetStatus.AddFullness(1);
        // Frozen fullness outlasts both Load and three minutes, while happiness loses half. After
        // the small feeding the same three minutes cost fullness its half too.
        PetStatus.FreezeFullness();
        calendar.Pass(minutes: 3);
        PetStatus.Load();
        PetStatus.Refresh();
        Assert.Equal((.5f, 1f), (MathF.Round(PetStatus.Happiness, 3), PetStatus.Fullness));
        PetStatus.AddFullness(.1f);
        calendar.Pass(minutes: 3);
        PetStatus.Refresh();
        Assert.Equal((0, .5f), (MathF.Round(PetStatus.Happiness, 3), MathF.Round(PetStatus.Fullness, 3)));
    }

    [Fact]
    public void What_time_did_is_found_again_by_the_next_run()
    {
        PetStatus.AddHappiness(1);
        // Thirty small steps make three minutes. Loading with no time gone by must give the same
        // value, so a loss may neither be forgotten nor taken twice.
        for (int i = 0; i < 30; i++)
        {
            calendar.Pass(minutes: .1);
            PetStatus.Refresh();
        }
        float before = PetStatus.Happiness;
        PetStatus.Load();
        PetStatus.Refresh();
        Assert.Equal(before, PetStatus.Happiness, 1e-4f);
    }

    [Fact]
    public void Beginners_only_have_to_wait_for_a_sleeping_pet()
    {
        UserData.OnboardingState = PetOnboardingState.FirstSleep;
        calendar.Pass(minutes: 60);
        PetStatus.Refresh();
        Assert.Equal((.25f, .25f), (PetStatus.Happiness, PetStatus.Wakefullness));
        PetStatus.SetSleep(true);
        // One second of sleep lifts wakefullness from .25 to .75.
        calendar.Pass(minutes: 1 / 60.0);
        PetStatus.Refresh();
        Assert.Equal(.75f, PetStatus.Wakefullness, 1e-4f);
        Assert.Equal(1, PetStatus.GetWakefullnessChange(reset: true));
    }

    [Fact]
    public void A_damaged_date_counts_from_now_on()
    {
        // The text is no date, so no time counts as gone by and the value stays exactly .6.
        Stage.Preferences.SetText("update.happiness", "yesterday");
        Stage.Preferences.SetFloat("status.happiness", .6f);
        PetStatus.Load();
        PetStatus.Refresh();
        Assert.Equal(.6f, PetStatus.Happiness);
    }

    [Fact]
    public void A_clock_that_was_ahead_holds_no_need_for_years()
    {
        // The need is stored with a date more than five years ahead. Once the clock is back, six
        // minutes take half, as much as three do otherwise.
        calendar.Pass(minutes: 3_000_000);
        PetStatus.AddHappiness(1);
        calendar.Pass(minutes: -3_000_000);
        PetStatus.Load();
        PetStatus.Refresh();
        calendar.Pass(minutes: 6);
        PetStatus.Refresh();
        Assert.Equal(.5f, PetStatus.Happiness, .01f);
    }

    [Fact]
    public void Only_needs_below_the_threshold_are_named()
    {
        (PetStatus.Happiness, PetStatus.Fullness, PetStatus.Cleanliness, PetStatus.Wakefullness) = (.2f, .5f, .1f, .3f);
        // A need of exactly .3 is not below .3 and stays unnamed. A comma follows each name, also
        // the last.
        Assert.Equal("Bored,Dirty,", PetStatus.CurrentPetStatus(.3f));
    }

    private sealed class MovableCalendar : TimeProvider
    {
        private DateTimeOffset now = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

        /// <summary>
        /// Negative minutes turn the clock back.
        /// </summary>
        public void Pass(double minutes) => now = now.AddMinutes(minutes);
        public override DateTimeOffset GetUtcNow() => now;
    }
}
