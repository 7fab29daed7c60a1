/*
 * Plays one round of guessing the hidden color. Begin draws two colors, hides one in the slime and
 * opens the panel; OnGuessMade charges the guess and starts the stirring, which calls
 * OnGuessDiscovered once the bar is full. The done button then leads through an ad, if the mode
 * has one, to FinalizeAfterAd, while giving up leaves directly. Both ways meet in OnGuessFinalize,
 * which lets a round end only while it is active.
 */
using System.Numerics;
using Wubbix.Ads;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A color hides in the slime. The player guesses which of two it is, and stirs to find out.</summary>
public sealed partial class GuessingGame : FunMode
{
    private const string Neutral = "riddle";

    private readonly GuessPanel panel;
    private RiddleMarks marks = null!;
    private CreateElementColor[] palette = [];
    /// <summary>
    /// Stays false until the stirring is over, whereas guessStatus knows the result as soon as a
    /// color is picked.
    /// </summary>
    private bool correct;
    private string guessStatus = "init";

    public GuessingGame() => panel = new(this);

    /// <summary>None before the main scene is there.</summary>
    public static GuessingGame? Instance => Stage.Current.Scenes.Get<GuessingGame>();

    public override Node MainPanel => panel.Node;
    protected override string ScreenName => "FunGuess";

    private Kitchen Kitchen => field ??= Stage.Scenes.Get<Kitchen>()!;

    /// <summary>The player has seen enough.</summary>
    public void OnGuessDone()
    {
        if (!IsActive) return;
        // Rewarded shows no ad here; there, Play offers one to a player who has no guess left.
        bool hasAd = GuessMode switch
        {
            GuessMode.Interstitial => true,
            GuessMode.InterstitialOnFail => !correct,
            GuessMode.InterstitialOnSuccess => correct,
            _ => false,
        };
        // Shown, failed or skipped, the ad leads to the same end, so the player can't get stuck.
        // When no ad comes up, the end is called directly.
        if (!hasAd || !AdManager.ShowIfAvailable(AdFlow.GuessInter, FinalizeAfterAd, FinalizeAfterAd, FinalizeAfterAd)) FinalizeAfterAd();
    }

    /// <summary>The cross. Whoever has made a guess is asked.</summary>
    public void GuessCancelRequest()
    {
        FingerPanel.Instance?.Hide();
        if (guessStatus == "init") OnGuessCancel();
        else panel.CancelPanel.Active = true;
    }

    public void OnGuessCancel()
    {
        // A status of "init" in this event means that the player left before choosing.
        if (OnGuessFinalize()) AppManager.AnalyticsEvent("GuessCancel", new() { ["guessStatus"] = guessStatus });
    }

    /// <returns>Whether a guess was played.</returns>
    public bool OnGuessFinalize()
    {
        if (!IsActive) return false;
        Leave();
        return true;
    }

    /// <summary>Two options that nobody can mix up: neighbors on the palette never meet.</summary>
    /// <param name="count">Of colors on the palette, at least four.</param>
    internal static (int Correct, int Wrong) PickOptions(int count, Random random)
    {
        // The second color lies 2 to count - 2 steps further round the palette. With 6 colors that
        // is 2, 3 or 4: from 5, two steps lead to 1. With 3 colors the only step, 2, would hit a
        // neighbor, hence the least of four.
        int right = random.Next(count);
        return (right, (right + 2 + random.Next(count - 3)) % count);
    }

    protected override void OnCreate()
    {
        marks = new(Slimer);
        palette = [.. FunColors.Read().Guess.Select(static name => CreateData.Instance.AllProtoColors[name])];
    }

    protected override void Begin()
    {
        (correct, guessStatus) = (false, "init");
        var (right, other) = PickOptions(palette.Length, Stage.Random);
        CreateElementColor answer = palette[right], wrong = palette[other];
        Slimer.ChangeSlime("__guess");
        secret = new(Slimer, answer.Color);
        painting = new(Slimer, Stage.One<SlimeLooks>().Texture(Neutral)!);
        ShowBowl();
        // A toss decides which side the answer is on, so its place gives nothing away.
        panel.Open(Stage.Random.Next(2) == 0 ? [answer, wrong] : [wrong, answer], guess => OnGuessMade(answer, guess));
        // Read before ChargeGuess moves the time, so it still tells of an earlier guess.
        AppManager.AnalyticsEvent("GuessStart", new() { ["MinutesSinceLast"] = (Clock.UtcNow - LastGuessTime).TotalMinutes });
    }

    protected override void GiveBack()
    {
        marks.Node.Active = false;
        Slimer.Bowl.Active = false;
        Kitchen.Close();
    }

    /// <summary>
    /// The guess is charged here, not at the end: leaving before the choice is free, but giving up
    /// while stirring costs it.
    /// </summary>
    private void OnGuessMade(CreateElementColor answer, CreateElementColor guess)
    {
        guessStatus = guess == answer ? "correct" : "wrong";
        ChargeGuess();
        panel.ShowStirring(guess);
        Kitchen.PutLensDown();
        marks.Sink();
        Run(GuessSlimeAnimation(answer, guess));
    }

    /// <summary>
    /// Called by the animation before its closing spiral, so the answer is already up while the
    /// rest of the color appears. The credits are awarded here and don't depend on the done button.
    /// </summary>
    private void OnGuessDiscovered(CreateElementColor answer, bool isRight)
    {
        FingerPanel.Instance?.Hide();
        correct = isRight;
        if (isRight) Economics.Instance.GuessCreditAward();
        panel.ShowAnswer(answer, isRight, Economics.Instance.CreditsGuess);
        Kitchen.PetMood = isRight ? "joy" : "surprised";
        if (isRight) Kitchen.Cheer();
        AudioManager.Instance.Play(isRight ? "LevelWin" : "LevelMild");
    }

    private void FinalizeAfterAd()
    {
        // Leaves the round first and stops if it was already over, so coins and event can't come
        // from a round that has been given up.
        if (!OnGuessFinalize()) return;
        // Runs on the slime, because this mode has just been left.
        if (correct) Slimer.Run(ThrowCoins());
        AppManager.AnalyticsEvent("GuessDone", new() { ["guessStatus"] = guessStatus }, sendCountEvent: true);
    }

    private IEnumerator<Wait> ThrowCoins()
    {
        yield return Wait.Frame;
        CoinCollector.Instance?.Fly(panel.Reward, Economics.Instance.CreditsGuess);
    }

    private void ShowBowl()
    {
        Slimer.Bowl.Active = true;
        Kitchen.Open(Kitchen.Place.Riddle);
        Slimer.SetViewMode(Slimer.SlimeViewMode.CircleBowl);
        // A bowl size of 5 gives a camera size of 5.3, and the camera then moves down by .07 of
        // that, about .37, which lifts the bowl in the picture.
        float size = Slimer.InitialCameraSizeBowl * View;
        Slimer.MainCamera!.Size = size;
        Slimer.MainCamera.Node.Position = Slimer.InitialCameraPos - new Vector3(0, Rise * size, 0);
        marks.Node.Active = true;
    }
}
