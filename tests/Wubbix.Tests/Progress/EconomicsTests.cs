/*
 * Covers energy and credits: refilling over time, the cost of quests, the capsule price, the
 * reporting of awards and the starting credits. The constructor installs a calendar that moves
 * only when a test moves it, so the time away is exact. Remote values are activated first in a
 * test, because energy and price rules depend on them.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class EconomicsTests : StageFixture
{
    private sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now = new(2024, 3, 1, 12, 0, 0, TimeSpan.Zero);
        public override DateTimeOffset GetUtcNow() => Now;
    }

    private readonly Calendar calendar = new();

    public EconomicsTests() => Stage.Clock.Calendar = calendar;

    private static Economics Economics => Economics.Instance;

    [Fact]
    public void Energy_comes_back_for_all_the_time_away()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["EnergyActive"] = "1" });
        Economics.AddEnergy(-50);
        // 40 minutes hold two refills of 15 minutes, and 10 minutes of the third have gone, so 5
        // remain until full. The timer shows one second more than is left.
        Economics.LastRefillTime = calendar.Now.UtcDateTime.AddMinutes(-40);
        Step();
        Assert.Equal((90, "05:01", TimeSpan.FromMinutes(5)), (Economics.Energy, Economics.GetEnergyTimerValue(), Economics.TimeToFullEnergy));

        calendar.Now += TimeSpan.FromMinutes(60);
        Step(5);
        Assert.True(Economics.EnergyFull);
        // Time spent at full energy is not saved up: after spending, a whole interval of 15
        // minutes starts.
        Economics.AddEnergy(-20);
        Assert.Equal("15:01", Economics.GetEnergyTimerValue());
    }

    [Theory]
    [InlineData(0, 50, 0, true)]
    [InlineData(1, 50, 10, true)]
    [InlineData(1, 5, 10, false)]
    public void A_quest_costs_energy_only_where_energy_counts(int energyActive, int energy, int cost, bool isPaid)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["EnergyActive"] = energyActive.ToString() });
        // Energy begins at MAX_ENERGY, so adding the difference lands exactly on the wanted
        // amount.
        Economics.AddEnergy(energy - Economics.MAX_ENERGY);
        Assert.Equal((cost, isPaid), (Economics.GetQuestEnergyCost(), Economics.EnergyBuyQuest()));
        // A refused quest takes nothing: with 5 energy and a cost of 10, 5 are left.
        Assert.Equal(isPaid ? energy - cost : energy, Economics.Energy);
    }

    /// <summary>
    /// The price holds at 500 for the first capsules, has grown to 600 at 7 and stands at 3000 for
    /// both 38 and 1000.
    /// </summary>
    [Theory]
    [InlineData(0, 500)]
    [InlineData(3, 500)]
    [InlineData(7, 600)]
    [InlineData(38, 3000)]
    [InlineData(1000, 3000)]
    public void A_growing_capsule_price_stays_in_hundreds(int openedCapsules, int price)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["GachaPriceMode"] = "1" });
        Stage.Preferences.SetInt("openedGachas", openedCapsules);
        Assert.Equal(price, Economics.GetGachaPrice());
    }

    [Fact]
    public void Many_small_awards_are_reported_as_one()
    {
        // Thirty awards, 300 credits in all, pass without a report; the next one brings the sum to
        // 310 and sends a single event.
        for (int i = 0; i < 30; i++) Economics.AddCredits(10, "move", showAnimation: false);
        Assert.Equal(0, AppManager.GetEventCount("Credits"));
        Economics.AddCredits(10, "move", showAnimation: false);
        Assert.Equal((1, 310), (AppManager.GetEventCount("Credits"), Economics.Credits));
        // 26 awards of 20 make 520 credits and bring just one more event, with fewer awards than
        // the 30 that passed silently before.
        for (int i = 0; i < 26; i++) Economics.AddCredits(20, "move", showAnimation: false);
        Assert.Equal(2, AppManager.GetEventCount("Credits"));
    }

    [Fact]
    public void The_first_credits_come_once()
    {
        // Only the first call pays, so a repeated start can't add another 800.
        for (int i = 0; i < 2; i++) Economics.InitUserCoins();
        Assert.Equal(800, Economics.Credits);
    }
}
