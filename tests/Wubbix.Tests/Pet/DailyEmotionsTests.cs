/*
 * Checks the daily panel in which the player chooses the pet's mood and looks in four steps. The
 * constructor sets up a small scene with camera, user data and canvas, and sets the player's
 * progress before the panel is built. A test then calls ShowIfNeeded, presses a card in one step
 * after another through StepAt, and ends with FinishedAllSteps, after which the choices are found
 * on the pet.
 */
using Wubbix.Pet;

namespace Wubbix.Tests.Pet;

public sealed class DailyEmotionsTests : IDisposable
{
    private readonly QuietHost host = new() { TimeStep = 1 / 30f };
    private readonly DailyEmotionsManager panel;

    public DailyEmotionsTests()
    {
        // A fixed seed makes the random choices the same in each run.
        host.Stage.Random = new Random(1);
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.GamesPressCount = 1;
        UserData.CurrentLevel = 5;
        host.Stage.Scenes.Lasting.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 5, IsMain = true } });
        host.Stage.Scenes.Lasting.Add(new Node("UserData") { new UserData() });
        var canvas = Canvas.Build("Canvas");
        canvas.Add(DailyEmotionsManager.Build().Hidden());
        host.Stage.Scenes.Lasting.Add(canvas);
        host.Step(2);
        panel = canvas.GetBelow<DailyEmotionsManager>()!;
        panel.Init();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Cards are found by their ItemIndex, not by their order in the scene; a missing one throws.
    /// </summary>
    private static EmotionItem Card(DailyEmotionStep step, int index) => step.Node.GetAllBelow<EmotionItem>().First(card => card.ItemIndex == index);

    [Fact]
    public void FourChoicesMakeThePetsDayAndItAsksAgainTomorrow()
    {
        Assert.True(panel.ShowIfNeeded());
        for (int i = 0; i < 4; i++)
        {
            host.StepSeconds(.5f);
            var step = panel.StepAt(i);
            step.OnItemPressed(Card(step, i));
            host.StepSeconds(2.5f);
        }
        // Steps count from 0, so 1 is the colour and 3 the accessory. Both names are noted before
        // the panel finishes.
        string colour = panel.StepAt(1).ChosenElement!.Name, accessory = panel.StepAt(3).ChosenElement!.Name;
        panel.FinishedAllSteps();
        host.StepSeconds(8);

        Assert.False(panel.Node.Active);
        Assert.Equal((colour, accessory), (WubbixManager.CurrentColor, WubbixManager.CurrentPetAccessory));
        Assert.False(panel.ShowIfNeeded());
        // A date of yesterday isn't enough by itself: the panel still declines until the stage has
        // also moved on by 300.
        GameUtils.SetPrefsDate("LAST_DAILY_EMOTIONS_KEY", host.Stage.Clock.Now.AddDays(-1));
        Assert.False(panel.ShowIfNeeded());
        host.Stage.Step(300);
        Assert.True(panel.ShowIfNeeded());
    }

    [Fact]
    public void WhoCannotPayMayChooseSomethingElseOrLeave()
    {
        // Two free items per step and no coins put the card with index 3 out of reach, while the
        // one with index 0 in the first step can still be taken.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyEmotionsMode"] = "1", ["DailyEmotionFreeItems"] = "2,2,2,2" });
        UserData.Coins = 0;
        foreach (var element in CreateData.Instance.ProtoColors) element.Level = 0;
        panel.ShowIfNeeded();
        panel.StepAt(0).OnItemPressed(Card(panel.StepAt(0), 0));
        host.StepSeconds(3);

        var colours = panel.StepAt(1);
        colours.OnItemPressed(Card(colours, 3));
        // The refused card must not count as chosen. The cards stay usable and the close button
        // appears, so the player isn't stuck.
        Assert.Null(colours.ChosenItem);
        Assert.True(panel.Node.Find("CloseButton")!.Active);
        Assert.All(colours.Node.GetAllBelow<EmotionItem>(), card => Assert.True(card.Get<Button>()!.Interactable));
    }
}
