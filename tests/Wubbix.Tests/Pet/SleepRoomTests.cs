/*
 * Checks the sleep room: cuddles that return with time, the reward for sleep, and the energy
 * drink. Cuddles and drink are tried on a bare stage, the reward in whole games that share one
 * folder.
 */
using Engine.Tests;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public class SleepRoomTests : StageFixture
{
    [Theory]
    // Cuddles left, minutes since the last one; then what is left, and the minutes that already count for the next.
    [InlineData(0, 59, 0, 59)]
    [InlineData(0, 75, 1, 15)]
    [InlineData(0, 500, 2, 20)]
    [InlineData(2, 75, 2, 75)]
    public void Cuddles_come_back_with_time(int before, int minutes, int after, int counted)
    {
        var now = Stage.Clock.Now;
        Stage.Preferences.SetInt("LoveUsesLeft", before);
        GameUtils.SetPrefsDate("LoveLastUseTime", now.AddMinutes(-minutes));
        // Building the room does the counting. An hour gives one cuddle, up to two: 500 minutes
        // are eight hours and 20 minutes, so 20 remain. With two left the date stays untouched.
        Scene.Add(SleepRoomMenu.Build());
        Assert.Equal(after, Stage.Preferences.GetInt("LoveUsesLeft"));
        Assert.Equal(counted, (now - GameUtils.GetPrefsDate("LoveLastUseTime", now)).TotalMinutes, .1);
    }

    [Fact]
    public void Sleep_is_paid_once_also_when_the_game_was_closed_meanwhile()
    {
        string folder = Directory.CreateTempSubdirectory("sleep").FullName;
        // The game closes at the end of the block, with the pet asleep and rested but not yet
        // paid.
        using (StartedGame.WithOldFriend(folder))
        {
            PetStatus.Wakefullness = .2f;
            PetStatus.SetSleep(true);
            PetStatus.AddWakefullness(.8f);
        }
        foreach (bool isPaid in (bool[])[true, false])
        {
            using var game = new StartedGame(folder, new(2026, 5, 2, 8, 0, 0, TimeSpan.Zero));
            game.WaitUntilReady();
            int coins = UserData.Coins;
            // The second run sends the pet to sleep again, but it gains no rest, so waking it pays
            // nothing.
            if (!isPaid) PetStatus.SetSleep(true);
            SleepRoomMenu.Instance!.OnLamp();
            game.StepSeconds(3);
            Assert.Equal(isPaid, UserData.Coins > coins);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_drink_ends_with_the_room_it_stands_in()
    {
        var drink = EnergyDrink.Build();
        drink.Active = true;
        Scene.Add(drink);
        PetStatus.SetSleep(true);
        drink.Get<EnergyDrink>()!.Fill();
        Assert.True(EnergyDrink.Filling);
        // Switching the node off must also release the busy mark, or the game would stay blocked.
        drink.Active = false;
        Assert.False(EnergyDrink.Filling);
        Assert.False(AppManager.IsBusy);
    }
}
