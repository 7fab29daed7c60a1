/*
 * Plays one round at a time: InitRound rolls the number, lines up that many sheep and sets the
 * answers, then Update moves the timer and watches for the end. A press on an answer or an empty
 * clock leads to ShowResult, which marks the answers and starts GoOn. After a pause GoOn clears
 * the hills and leads to the next round, an offer of one more try, or GameEnd. Presses and the
 * clock count only while Now is PLAY. Until the tutorial is done, a finger points at the right
 * answer and no clock runs.
 */
namespace Wubbix.Minigames;

/// <summary>The rules of a round: sheep come up on the hills, and one of three pillows tells how many.</summary>
public sealed partial class SheepGame : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Waits for an answer.</summary>
        PLAY = 1,

        /// <summary>Shows what was right, and goes on by itself.</summary>
        RESULT = 2,
    }

    /// <summary>The sheep on the middle hills, which come first.</summary>
    private const int FirstInMiddle = 14, MiddleCount = 21;

    // Seconds.
    private const float BeforeClock = .4f, AlarmAt = .35f, RightPause = 1, WrongPause = 1.7f, NextPause = .5f, LostPause = .2f, EndDelay = .4f;

    /// <summary>The longer the night, the heavier the pet's lids.</summary>
    private static readonly string[] Moods = ["eager", "eager", "content", "drowsy", "drowsy", "sleepy", "sleepy", "tired"];

    private readonly List<SheepItem> allSheep = [];
    private readonly List<SheepAnswer> answers = [];
    /// <summary>
    /// In the order of their delays. WatchSheep looks only at the front one, so a late sheep queued
    /// too early would hold up those behind it.
    /// </summary>
    private readonly Queue<SheepItem> comingSheep = new();
    private SheepRound round = new(0, [], 0);
    private int rnd;

    /// <summary>Seconds since the clock runs; below 0 sheep are still coming.</summary>
    private float timer;

    public State Now { get; private set; }

    /// <summary>The right answer.</summary>
    public int Num => round.Count;

    public IReadOnlyList<SheepAnswer> Answers => answers;
    public IReadOnlyList<SheepItem> AllSheep => allSheep;

    private static SheepGameManager Manager => (SheepGameManager)AppManager.CurrentGame!;
    private static bool IsTutorialDone => UserData.GetTutorialDone(Manager.GameID);

    /// <param name="rnd">From 0.</param>
    public void InitRound(int rnd)
    {
        this.rnd = rnd;
        round = SheepRound.Roll(rnd, allSheep.Count, Stage.Random);
        feedback.Node.Active = false;
        instruction.Node.Active = rnd == 0;
        pet.Mood = Moods[Math.Min(rnd, Moods.Length - 1)];

        // More sheep come faster, from .15 s apart towards .01 s at 50: 4 take .139 * 4 = .56 s,
        // 25 take .08 * 25 = 2 s. The timer starts BeforeClock further below 0, at -2.4 for 25
        // sheep.
        float step = Easings.Apply(.15f, .01f, round.Count, 50, EaseFunc.Linear);
        ShowSheep(step);
        for (int i = 0; i < answers.Count; i++) answers[i].Set(round.Answers[i], step * round.Count + .09f * i);
        (Now, timer) = (State.PLAY, -(step * round.Count + BeforeClock));
    }

    public void PressAnswer(SheepAnswer answer)
    {
        bool isRight = answer.Val == round.Count;
        // A second press during the result does nothing. In the tutorial a wrong answer is ignored
        // too, and the round stays open until the right one is pressed.
        if (Now != State.PLAY || !isRight && !IsTutorialDone) return;
        pet.Node.Play(Dent);
        feedback.Node.Active = false;
        FingerPanel.Instance?.Hide();
        // One second is taken off the hesitation: a press at 3 s counts as 2. This also ends the
        // tutorial, so the check above has to come first.
        if (isRight) Manager.CountRight(timer - 1, round.Seconds);
        ShowResult(answer);
    }

    public void Clear()
    {
        // Stops a GoOn that is still waiting, which would otherwise begin a round or show the
        // popup after the game was cleared.
        StopRoutines();
        foreach (var answer in answers) answer.Hide();
        foreach (var sheep in allSheep) sheep.Hide();
        feedback.Node.Active = instruction.Node.Active = false;
        Now = State.OFF;
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (Now != State.PLAY) return;
        WatchSheep();
        if (IsTutorialDone) CountTime();
        else PointAtAnswer();
    }

    /// <summary>The pet counts along.</summary>
    private void WatchSheep()
    {
        while (comingSheep.TryPeek(out var next) && next.Now == SheepItem.State.IDLE) pet.LookAt(comingSheep.Dequeue().Node);
    }

    private void CountTime()
    {
        // While sheep are still coming the whole time is left. Of 10 s, a timer of 9.7 leaves .3
        // and raises the alarm; at 10 the round is lost.
        float left = round.Seconds - Math.Max(timer, 0);
        Manager.SheepProgressPanel.RoundTime.SetTimeLeft(left, round.Seconds);
        if (left <= AlarmAt) ShowAlarm();
        if (left <= 0) Fail();
    }

    /// <summary>Hardly any time is left.</summary>
    public void ShowAlarm() => feedback.Node.Active = true;

    /// <summary>The round is lost at once.</summary>
    public void Fail()
    {
        if (Now == State.PLAY) ShowResult(null);
    }

    /// <summary>The same sheep, with the whole time for an answer.</summary>
    public void Continue() => (Now, timer) = (State.PLAY, 0);

    private void PointAtAnswer()
    {
        if (ModalPanel.IsAnyActive() || FingerPanel.Instance is not { IsBusy: false } finger) return;
        var right = answers.Find(answer => answer.Val == round.Count)!;
        finger.Point(right.Node, 1.4f, FingerPanel.PointType.PointDown, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
    }

    /// <summary>New players find their first sheep in the middle; later they are everywhere.</summary>
    private void ShowSheep(float step)
    {
        var middle = allSheep.GetRange(FirstInMiddle, MiddleCount);
        GameUtils.Shuffle(middle);
        List<SheepItem> order = [.. middle, .. allSheep.Except(middle)];
        if (rnd > 0 && IsTutorialDone) GameUtils.Shuffle(order);
        foreach (var sheep in allSheep) sheep.Hide();
        comingSheep.Clear();
        for (int i = 0; i < round.Count; i++)
        {
            // The delays rise ever more slowly, so the sheep come closer and closer together: 4 of
            // them at 0, .21, .39 and .51 s. A round's count is below the number of sheep, so
            // order[i] exists.
            order[i].Show(step * Easings.Apply(0, round.Count, i, round.Count, EaseFunc.SineEaseOut), randomSize: true);
            comingSheep.Enqueue(order[i]);
        }
    }

    // ---- the end of a round

    /// <param name="pressed">None when the time has run out.</param>
    private void ShowResult(SheepAnswer? pressed)
    {
        Now = State.RESULT;
        // Null, from a clock that has run out, equals no count: the round is lost and no answer is
        // marked as wrong.
        bool win = pressed?.Val == round.Count;
        Manager.SheepProgressPanel.RoundTime.SetTimeAlert(false);
        foreach (var answer in answers)
        {
            if (answer == pressed && win) answer.ShowRight();
            else if (answer == pressed) answer.ShowWrong();
            else if (answer.Val == round.Count) answer.ShowRevealRight();
            else answer.ShowFaint();
        }
        if (win) Manager.AddRoundCoins(pressed!);
        AudioManager.Instance.Play(win ? "ChoiceCorrect" : "ChoiceMistake");
        if (win) pet.Cheer();
        else pet.Wince();
        Run(GoOn(win));
    }

    private IEnumerator<Wait> GoOn(bool win)
    {
        yield return Wait.Seconds(win ? RightPause : WrongPause);
        foreach (var answer in answers) answer.Hide();
        foreach (var sheep in allSheep) sheep.Disappear();
        if (instruction.Node.Active) instruction.Fire("Hide");
        feedback.Node.Active = false;
        yield return Wait.Seconds(win ? NextPause : LostPause);
        // A loss in round 0 ends the game without an offer. Later the popup calls either
        // PlayAgain, which rolls new sheep for the same rnd, or GameEnd.
        if (win) Manager.SetNextRound();
        else if (rnd == 0) GameEnd();
        else CommonUIManager.GameContinuePopup!.Show(Manager.GameID, Manager.PlayAgain, GameEnd);
    }

    private void GameEnd()
    {
        AudioManager.Instance.Play("PufferRoundEndBad", .1f);
        GameUtils.DelayedActionInvoke(this, () => Manager.RoundEnded(false), EndDelay);
    }
}
