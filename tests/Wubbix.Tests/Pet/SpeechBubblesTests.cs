/*
 * Checks when the pet's speech bubble appears, what it asks for and when it goes. The game starts
 * with full needs, so that nothing is asked until a test lowers one. A bubble comes about five
 * seconds after its reason, either through ShowIfNeeded or by itself, and the tests look before
 * and after that moment.
 */
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class SpeechBubblesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bubbles").FullName;
    private readonly StartedGame game;

    public SpeechBubblesTests()
    {
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetInt("user.level.index", 2);
            stored.SetInt("CustomizePressCount", 1);
            stored.SetInt("UserOpenedMP", 1);
            foreach (string need in (string[])["happiness", "fullness", "cleanliness", "wakefullness"]) stored.SetFloat("status." + need, 1);
        }
        // A need counts as lacking below .26, and sickness is switched off so that it cannot
        // interfere.
        var settings = new Dictionary<string, string> { ["SpeechBubbleMode"] = "1", ["SpeechBubbleLack"] = "0.26", ["SickMode"] = "0" };
        game = new(folder, new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero), new FakeRemoteConfig { Published = settings, Values = settings });
        game.WaitUntilReady();
        game.StepSeconds(4);
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static SpeechBubble Bubble => SpeechBubblesController.Instance!.Node.GetBelow<SpeechBubble>()!;

    [Fact]
    public void A_tired_and_hungry_pet_asks_for_its_bed_and_is_led_there()
    {
        Assert.False(Bubble.IsVisible);
        (PetStatus.Fullness, PetStatus.Wakefullness) = (.005f, .005f);
        SpeechBubblesController.ShowIfNeeded();
        // Silent at 4.5 seconds and visible at 5.5. Both needs are equally low, and the bed wins
        // over the food.
        game.StepSeconds(4.5f);
        Assert.False(Bubble.IsVisible);
        game.StepSeconds(1);
        Assert.Equal((true, SpeechBubbleType.Tired), (Bubble.IsVisible, Bubble.CurrentBubbleData!.Type));
        game.Tap(300, 312);
        Assert.Equal(WubbixManager.State.Sleep, WubbixManager.Instance!.GetAppState());
        Assert.Equal(1, game.Count("SpeechBubblePressed"));
    }

    [Fact]
    public void It_keeps_quiet_about_what_has_been_done_meanwhile()
    {
        PetStatus.Fullness = 0;
        SpeechBubblesController.ShowIfNeeded();
        game.StepSeconds(2);
        // The feeding falls into the wait, so the reason has to be checked again before the bubble
        // is shown.
        PetStatus.AddFullness(1);
        game.StepSeconds(5);
        Assert.Equal(0, game.Count("SpeechBubbleShow"));
    }

    [Fact]
    public void It_speaks_while_the_tab_shows_an_alarm()
    {
        // Nobody calls ShowIfNeeded here: .2 lies below the limit of .26 and is enough. Feeding
        // lifts it to .6, and the bubble goes.
        PetStatus.Fullness = .2f;
        game.StepSeconds(6);
        Assert.Equal((true, SpeechBubbleType.Hungry), (Bubble.IsVisible, Bubble.CurrentBubbleData?.Type));
        PetStatus.AddFullness(.4f);
        game.StepSeconds(1);
        Assert.False(Bubble.IsVisible);
    }

    [Fact]
    public void It_leaves_with_the_room()
    {
        PetStatus.Fullness = 0;
        SpeechBubblesController.ShowIfNeeded();
        game.StepSeconds(6);
        Assert.True(Bubble.IsVisible);
        // No step follows, so the bubble must be hidden by the change of room itself.
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Dress);
        Assert.False(Bubble.IsVisible);
    }
}
