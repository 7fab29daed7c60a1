/*
 * Plays the intro with taps and time and follows UserData.OnboardingState from Start over the
 * knock and the box to the pet. The constructor sets this state before it builds the shared
 * interface and the intro, and then runs one frame. Taps change nothing until StartIntro is
 * called.
 */
using Engine.Tests;

namespace Wubbix.Tests.App;

public class IntroTests : StageFixture
{
    public IntroTests()
    {
        UserData.OnboardingState = PetOnboardingState.Start;
        CommonUIManager.Build(Scene);
        IntroManager.Build(Scene);
        Step(1, .05f);
    }

    private void Tap()
    {
        // Press and lift come without a frame between them; the three steps afterwards give the
        // intro time to act on the tap.
        Stage.Fingers.Press(0, new(300, 600));
        Stage.Fingers.Lift(0, new(300, 600));
        Step(3, .05f);
    }

    private void Pass(float seconds) => Step((int)(seconds / .05f), .05f);

    [Theory]
    // Whoever waits for the hand, and whoever taps like mad, both meet the pet.
    [InlineData(5f)]
    [InlineData(0f)]
    public void Two_taps_lead_to_the_pet(float patience)
    {
        Tap();
        Assert.Equal(PetOnboardingState.Start, UserData.OnboardingState);
        IntroManager.Instance!.StartIntro();
        Pass(patience);
        // Without patience no frame passes, so the next tap already falls into IntroStart, before
        // the hand is there, and must still lead to IntroWaitBox.
        Assert.Equal(patience > 0 ? PetOnboardingState.IntroWaitKnock : PetOnboardingState.IntroStart, UserData.OnboardingState);
        Assert.Equal(patience > 0, FingerPanel.Instance!.IsActive(false));
        Tap();
        Assert.Equal(PetOnboardingState.IntroWaitBox, UserData.OnboardingState);
        Pass(patience);
        Assert.Equal(patience > 0, FingerPanel.Instance.IsActive(false));
        Tap();
        Assert.Equal(PetOnboardingState.IntroSlimeAppear, UserData.OnboardingState);
        // Further taps while the pet appears must neither skip a state nor stop the way to
        // TouchForEyes.
        for (int i = 0; i < 4; i++) Tap();
        Pass(3);
        Assert.Equal(PetOnboardingState.TouchForEyes, UserData.OnboardingState);
        Assert.Null(IntroManager.Instance);
        // Nothing may be left at this place that takes the touches meant for the pet.
        Assert.Null(Stage.Touches.At(new(300, 600)));
    }

    [Fact]
    public void The_question_about_an_old_game_comes_first()
    {
        IntroManager.Instance!.StartIntro();
        var question = Scene.Find("GameRestorePopup")!;
        question.Active = true;
        Tap();
        Assert.Equal(PetOnboardingState.IntroWaitKnock, UserData.OnboardingState);
        UserData.OnboardingState = PetOnboardingState.Done;
        // Finishing the intro must not set a player whose state is already Done back to an earlier
        // one.
        IntroManager.Instance.FinishIntro();
        Assert.Equal(PetOnboardingState.Done, UserData.OnboardingState);
    }

    [Fact]
    public void Behind_a_question_the_door_stays_shut_and_the_hand_comes_back_after_it()
    {
        IntroManager.Instance!.StartIntro();
        Pass(1);
        CommonUIManager.AppQuitPopup!.Show();
        Pass(1);
        Tap();
        Assert.Equal(PetOnboardingState.IntroWaitKnock, UserData.OnboardingState);
        CommonUIManager.AppQuitPopup.Hide();
        Pass(5);
        Assert.True(FingerPanel.Instance!.IsActive(false));
    }
}
