/*
 * Plays the onboarding from the first touch to the first sleep, and checks that a lesson
 * interrupted at its end still finishes. Until drives both tests: it repeats an action and steps
 * the clock until the stored onboarding state is the wanted one. Each lesson relies on the state
 * that the one before has left, so the order in the long test can't be changed.
 */
using System.Numerics;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

/// <summary>A new player's first minutes, from an empty data folder, with nothing but a finger.</summary>
public sealed class GettingToKnowTests : IDisposable
{
    /// <summary>
    /// In seconds of the game's own clock, for each step of the onboarding.
    /// </summary>
    private const float Patience = 60;

    private readonly string folder = Directory.CreateTempSubdirectory("newcomer").FullName;
    private StartedGame game = null!;

    public void Dispose()
    {
        // The game is still missing if a test fails before or during Start.
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Player_and_pet_get_to_know_each_other()
    {
        Start();
        Until(PetOnboardingState.TouchForEyes, () => game.Tap(300, 700));
        Until(PetOnboardingState.TouchForMouth, () => game.Tap(300, 620));
        Until(PetOnboardingState.FirstPlay, () => game.Tap(300, 720));
        // Noted before the lessons pay anything; at the end they must have brought 200 together.
        int coins = UserData.Coins;
        Assert.Equal((.25f, .25f, .8f, .25f), (PetStatus.Happiness, PetStatus.Fullness, PetStatus.Cleanliness, PetStatus.Wakefullness));

        Until(PetOnboardingState.FirstFeed, () => game.Stroke(150, 900, 450, 1000, 30));
        var tabs = BottomMenu.Instance!;
        game.Tap(tabs.MenuButtonSleep.Node);
        Assert.True(WubbixManager.Instance!.InPlayMode(), "A tab that isn't there yet leads to its room.");
        game.Tap(tabs.MenuButtonEat.ButtonHolder);
        // The hand shows what to carry, so the test moves whatever the game points at instead of
        // looking for the food itself.
        var hand = game.WaitForHand();
        var tip = FingerPanel.Instance!.PointOnScreen;
        // Small fingers come down beside it.
        Assert.All<Vector2>([new(-30, 0), new(30, 0), new(0, -30), new(0, 30)], beside => Assert.Equal("FoodImage", game.Stage.Touches.At(tip + beside)?.Name));
        game.Carry(hand, PetMouth.Instance!.SwallowTarget);
        // The food has been carried already, so this only waits for the lesson to end.
        Until(PetOnboardingState.FirstWash, () => { });

        game.Tap(tabs.MenuButtonWash.ButtonHolder);
        game.StepSeconds(1);
        Assert.Equal(4, DirtManager.Instance!.DirtItems.Count(spot => spot.IsActive));
        // The spot is looked up anew at each try, so the sponge goes on to the next one as soon as
        // one is clean.
        Until(PetOnboardingState.FirstSleep, () => Scrub(DirtManager.Instance.DirtItems.First(spot => spot.IsActive).Node));
        Assert.Equal(1, PetStatus.Cleanliness);

        game.Tap(tabs.MenuButtonSleep.ButtonHolder);
        game.StepSeconds(1);
        game.Tap(SleepRoomMenu.Instance!.LampButton);
        Assert.True(PetStatus.Sleeping);
        game.StepSeconds(3);
        Assert.Equal(1, PetStatus.Wakefullness);
        // The same lamp that sent the pet to sleep wakes it, and only that ends the onboarding.
        Until(PetOnboardingState.Done, () => game.Tap(SleepRoomMenu.Instance.LampButton));
        Assert.False(PetStatus.Sleeping);
        Assert.Equal(coins + 200, UserData.Coins);
        Assert.Empty(game.Errors);
    }

    /// <summary>The game was closed when the pet had what it needed, just before the coins flew.</summary>
    [Theory]
    [InlineData(PetOnboardingState.FirstPlay, "happiness", PetOnboardingState.FirstFeed)]
    [InlineData(PetOnboardingState.FirstFeed, "fullness", PetOnboardingState.FirstWash)]
    [InlineData(PetOnboardingState.FirstWash, "cleanliness", PetOnboardingState.FirstSleep)]
    public void A_lesson_ends_even_if_the_game_was_closed_before(PetOnboardingState lesson, string need, PetOnboardingState next)
    {
        // The block closes the file before Start opens it. With the need already at 1 and no
        // action below, the lesson must notice by itself that it is done.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)lesson);
            stored.SetFloat("status." + need, 1);
        }
        Start();
        Until(next, () => { });
    }

    /// <summary>
    /// Not done in the constructor, because a test may have to write preferences before the game
    /// reads them.
    /// </summary>
    private void Start()
    {
        game = new(folder, new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
        game.WaitUntilReady();
    }

    /// <summary>Rubs a spot for as long as a person would.</summary>
    private void Scrub(Node spot) => game.Scrub(Sponge.Instance!.Node, spot);

    /// <summary>
    /// Looks at the state before it acts, so nothing is done if the step is reached already. Once
    /// Patience has run out it fails and names the state it is stuck in. The last second is always
    /// waited, so that the new step can settle before the next touch.
    /// </summary>
    private void Until(PetOnboardingState step, Action act)
    {
        double start = game.Stage.Clock.Time;
        while (UserData.OnboardingState != step)
        {
            Assert.True(game.Stage.Clock.Time - start < Patience, $"Nothing leads from {UserData.OnboardingState} to {step}.");
            act();
            game.StepSeconds(.5f);
        }
        game.StepSeconds(1);
    }
}
