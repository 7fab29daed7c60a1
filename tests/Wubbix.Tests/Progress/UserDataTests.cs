/*
 * Checks the rules UserData applies to stored player values: ranges, defaults by first version,
 * coin payments and onboarding steps. Values go in through the static properties or
 * Stage.Preferences and are read back through UserData, so a preference must be written before the
 * value that depends on it is read. The button in the scene serves as the argument OnStatusFill
 * needs.
 */
using Engine.Tests;
using Wubbix.Pet;

namespace Wubbix.Tests.Progress;

public class UserDataTests : StageFixture
{
    private readonly BottomMenuButton button = BottomMenuButton.Build("Play", "icons/ball", default, hasGauge: true, () => { });

    public UserDataTests() => Scene.Add(button.Node);

    [Fact]
    public void Stored_values_stay_in_their_range()
    {
        UserData.Coins = 20;
        UserData.Instance.AddCoins(-30);
        Assert.Equal(0, UserData.Coins);
        UserData.CurrentLevel = -3;
        Assert.Equal(0, UserData.CurrentLevel);
        // A value just above .98 snaps to full, so .981 reads back as 1 while .98 stays. 1.7 and
        // -.2 are clamped to 1 and 0.
        Assert.Equal([1, .98f, 1, 0], new[] { .981f, .98f, 1.7f, -.2f }.Select(value =>
        {
            UserData.ProgressInLevel = value;
            return UserData.ProgressInLevel;
        }));
        foreach (int value in new[] { 2, 1, 3 }) UserData.UserOpenedMP = value;
        // Once 2 is stored, neither the lower 1 nor the higher 3 replaces it.
        Assert.Equal(2, UserData.UserOpenedMP);
    }

    [Theory]
    [InlineData("3.0", 0, 0)]
    [InlineData("1.20", 0, 1)]
    [InlineData("1.10", 1, 1)]
    public void Old_players_keep_the_defaults_they_began_with(string firstVersion, int gamesPressed, int photosTaken)
    {
        Stage.Preferences.SetText("FirstAppVersion", firstVersion);
        Assert.Equal((gamesPressed, photosTaken), (UserData.GamesPressCount, UserData.PhotoTakenCount));
    }

    [Fact]
    public void New_players_get_coins_and_others_what_a_left_game_owes_them()
    {
        UserData.PendingGameCoins = 40;
        UserData.Instance.InitCoins();
        // The first call pays the 100 starting coins and leaves the 40 pending. The second adds
        // them, giving 140, and empties the debt.
        Assert.Equal((100, 40), (UserData.Coins, UserData.PendingGameCoins));
        UserData.Instance.InitCoins();
        Assert.Equal((140, 0), (UserData.Coins, UserData.PendingGameCoins));
    }

    [Fact]
    public void The_second_round_of_a_game_calls_for_an_advert()
    {
        // The third round of Memory still asks for an advert; changing to Tiles starts the count
        // again.
        Assert.Equal([false, true, true, false], new[] { "Memory", "Memory", "Memory", "Tiles" }.Select(UserData.Instance.GameRoundEnded));
    }

    [Fact]
    public void The_first_four_gauges_teach_the_pet_and_pay_the_same()
    {
        UserData.Instance.InitCoins();
        UserData.OnboardingState = PetOnboardingState.FirstPlay;
        // Select is lazy, so the gauges are filled while the state comparison below enumerates
        // steps. The coin check must stay after it.
        var steps = new[] { 1f, .4f, .01f, .7f }.Select(change =>
        {
            Assert.True(UserData.OnStatusFill(button, change));
            return UserData.OnboardingState;
        });
        Assert.Equal([PetOnboardingState.FirstFeed, PetOnboardingState.FirstWash, PetOnboardingState.FirstSleep, PetOnboardingState.Done], steps);
        // 100 starting coins and four payments of 50 make 300, whatever the size of each change.
        Assert.Equal((300, 0f, true), (UserData.Coins, UserData.ProgressInLevel, UserData.OnBoardingDone));
    }

    [Theory]
    [InlineData(0, 1f, 50)]
    [InlineData(4, .27f, 20)]
    [InlineData(20, 1f, 200)]
    [InlineData(0, .25f, 10)]
    [InlineData(0, .05f, 0)]
    [InlineData(0, .00001f, 0)]
    [InlineData(0, float.NaN, 0)]
    public void A_gauge_pays_by_its_rise_in_whole_tens(int level, float change, int coins)
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.CurrentLevel = level;
        // The result tells whether anything was paid. At level 0 a full gauge is worth 50, so .25
        // comes to 12.5 and pays 10, while .05 comes to 2.5 and pays nothing. NaN pays nothing
        // either.
        Assert.Equal(coins > 0, UserData.OnStatusFill(button, change));
        Assert.Equal(coins, UserData.Coins);
    }

    [Theory]
    [InlineData(130, PetOnboardingState.Start)]
    [InlineData(300, PetOnboardingState.TouchForEyes)]
    [InlineData(1200, PetOnboardingState.FirstFeed)]
    [InlineData(1800, PetOnboardingState.Done)]
    public void An_interrupted_step_begins_again_at_the_next_start(int stored, PetOnboardingState expected)
    {
        Stage.Preferences.SetInt("onboarding.state", stored);
        UserData.Instance.LateInit();
        Assert.Equal(expected, UserData.OnboardingState);
        Assert.Equal(1, AppManager.GetEventCount("Onboarding" + expected));
    }
}
