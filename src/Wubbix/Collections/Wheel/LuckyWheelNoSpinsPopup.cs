/*
 * Shows when new spins are due and offers either a video for one more spin or a farewell button.
 * Build makes the popup and its nodes together, so the countdown and the buttons can call back
 * into it. Show chooses the button and the words each time the popup opens. An accepted video goes
 * from OpenLuckyWheel to TakeSpin, which closes the popup, adds the spin and opens the wheel.
 */
using Wubbix.Ads;

namespace Wubbix.Collections;

/// <summary>Tells when the wheel may be spun again, and offers a spin for a video.</summary>
public sealed class LuckyWheelNoSpinsPopup : Panel
{
    private const float FingerDelay = 2;

    private static readonly TextStyle Words = new(17) { Weight = 130 };

    private readonly Node watchButton, goodbyeButton;
    private readonly Label offerText = new(Words);
    private readonly Label timerText = new(TextStyle.Number with { Size = 27, Steady = true });

    private LuckyWheelNoSpinsPopup(PopupLook look)
    {
        // Both buttons take the same place, which works because Show leaves just one of them
        // active.
        watchButton = PaperButton.Video("WatchButton", look.At(300, 354, 300, 88), "One more!", OpenLuckyWheel);
        goodbyeButton = PaperButton.Primary("GoodbyeButton", look.At(300, 354, 350, 88), "See you soon!", Hide);
    }

    public static Node Build()
    {
        var look = new PopupLook("No spins left", 572, 360) { PetMood = "sad" };
        var popup = new LuckyWheelNoSpinsPopup(look);
        return PopupFrame.Build("LuckyWheelNoSpinsPopup", look, popup,
            new("NewSpins", look.At(300, 80, 420, 30)) { new Label("New spins in", Words) },
            new("Countdown", look.At(300, 164, 280, 84))
            {
                new Paper(PaperStyle.Track), new Countdown(popup.timerText, LuckyWheelManager.UntilNewSpins, popup.Hide),
                new Node("Clock", Rect.Left(92, 92).PivotAt(.5f, .5f).Shift(44, 0)) { new Image("marks/clock") },
                new Node("TimerText", Rect.Fill(82, 0, 10, 0)) { popup.timerText },
            },
            new("Offer", look.At(300, 252, 420, 30)) { popup.offerText },
            popup.watchButton, popup.goodbyeButton,
            PaperButton.Close(look.At(548, 10, 66, 66), popup.Hide));
    }

    public override void Show()
    {
        // Read once, so that the buttons, the words and the finger can't disagree within one
        // opening.
        bool hasFilms = LuckyWheelManager.HasFilms;
        (watchButton.Active, goodbyeButton.Active) = (hasFilms, !hasFilms);
        offerText.Text = hasFilms ? "Want one now?" : "What shall we play till then?";
        base.Show();
        if (hasFilms) FingerPanel.Instance?.Point(watchButton, FingerDelay, FingerPanel.PointType.PointUp, allowInPopup: true, hideAfterAnyTouch: true);
    }

    public override void Hide()
    {
        // The finger points at a button of this popup, so it has to go when the popup does.
        FingerPanel.Instance?.Hide();
        base.Hide();
    }

    public void OpenLuckyWheel() => FlowManager.SimpleRVShow(AdFlow.LuckyWheelSpin, TakeSpin, onUnavailable: AppManager.ShowNoRVMessage);

    private void TakeSpin()
    {
        // The spin is added before the wheel opens, so that the wheel finds it there.
        Hide();
        LuckyWheelManager.Instance.AddSpin();
        LuckyWheelManager.OpenLuckyWheel();
    }
}
