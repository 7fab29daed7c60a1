/*
 * Keeps a full jar playable. While the game idles with a full jar, CheckSolutions runs from
 * Update; it keeps the last chain or bomb if ValidateSolution still accepts it, or has
 * FindSolution look for another. The result stays in lastFoundSolution, from which the tips draw
 * too. If nothing is found, StartReshuffle enters RESHUFFLE, and ShuffleStep swaps pairs frame by
 * frame until the game idles again. Search and reshuffle share workPuffers, so nothing else may
 * refill that list before the last swap.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A full jar always holds something to pop: what there is is looked for, and where there is nothing the balls change places.</summary>
public sealed partial class PuffersGame
{
    /// <summary>Real seconds between two searches.</summary>
    private const float SolutionInterval = 1;

    /// <summary>Units a second: what rolls faster isn't at rest yet.</summary>
    private const float RestSpeed = .4f;

    private const float ShuffleDuration = 1;

    /// <summary>
    /// Null when nothing was found or a new round has begun. Its balls can move or pop after the
    /// search, so validate it before use.
    /// </summary>
    private List<PufferBall>? lastFoundSolution;
    private double lastSolutionCheckTime;
    /// <summary>
    /// Place in workPuffers of the next pair to swap; it advances by two.
    /// </summary>
    private int shuffleIndex;

    /// <summary>
    /// Read afresh at each use, so it turns false as soon as UnsetOnboarding stores that the lesson
    /// is done.
    /// </summary>
    private bool IsTutorial => !UserData.GetTutorialDone(manager.GameID);

    private void CheckSolutions()
    {
        // One ball that still rolls or isn't in play puts the search off without restarting the
        // interval, so the search comes in the first calm frame.
        if (Clock.RealTime - lastSolutionCheckTime < SolutionInterval || gamePuffers.Exists(static ball => !ball.IsPlaying || ball.IsMoving(RestSpeed))) return;
        lastSolutionCheckTime = Clock.RealTime;
        if (!ValidateSolution(lastFoundSolution)) lastFoundSolution = FindSolution();
        if (lastFoundSolution is not null) SetOnboarding(lastFoundSolution);
        else StartReshuffle();
    }

    private bool ValidateSolution(List<PufferBall>? solution)
    {
        // One ball that can't be touched any more voids the whole solution.
        if (solution is null || solution.Exists(static ball => !ball.IsTouchable)) return false;
        if (solution.Count == 1) return solution[0].IsBomb;
        // With three balls, a partner for each is enough to make one connected chain. The full
        // threshold applies in the lesson too, so a chain found at half of it may drift a little
        // and still hold.
        return solution.TrueForAll(ball => !ball.IsBomb
            && solution.Exists(other => other != ball && other.Type == ball.Type && PufferBall.CheckConnect(ball, other, DistanceThreshold)));
    }

    /// <summary>A bomb, or three puffers in the order in which a finger best links them.</summary>
    private List<PufferBall>? FindSolution()
    {
        // Whoever learns the game is shown puffers that clearly touch, in the middle of the jar.
        float gap = IsTutorial ? DistanceThreshold / 2 : DistanceThreshold;
        FillCandidates();
        // Each turn grows a group from the first candidate. A group that stays too small is
        // removed whole, since none of its members can reach a further ball: two that touch only
        // each other go together. The list thus shrinks each turn and the loop ends.
        while (workPuffers.Count >= CONNECT_MIN)
        {
            List<PufferBall> found = [workPuffers[0]];
            if (found[0].IsBomb) return found;
            while (found.Count < CONNECT_MIN && FindConnect(found, gap) is { } next) found.Add(next);
            if (found.Count == CONNECT_MIN) return OptimizePath(found);
            workPuffers.RemoveAll(found.Contains);
        }
        return null;
    }

    private void FillCandidates()
    {
        workPuffers.Clear();
        if (IsTutorial)
        {
            // In the lesson only colours with an open goal count, so a jar without a close chain
            // of them is reshuffled.
            workPuffers.AddRange(gamePuffers.Where(ball => !ball.IsBomb && round.IsGoal(ball.Type)).OrderBy(DistanceFromMiddle));
            return;
        }
        workPuffers.AddRange(gamePuffers);
        workPuffers.Sort(CompareForSolution);
    }

    /// <summary>What helps most is found first.</summary>
    private int CompareForSolution(PufferBall one, PufferBall other) => Rank(other).CompareTo(Rank(one));

    /// <summary>
    /// Sorted downwards, this gives 6, 5, 1, 0: bombs come before puffers, and a colour whose goal
    /// is reached falls back to 0.
    /// </summary>
    private int Rank(PufferBall ball) => ball.BombType switch
    {
        BombType.NONE => round.IsGoal(ball.Type) ? 1 : 0,
        BombType.COLOR => 5,
        _ => 6,
    };

    private float DistanceFromMiddle(PufferBall ball)
    {
        var way = ball.Node.Position - jarMid.Position;
        return new Vector2(way.X, way.Y).Length();
    }

    private PufferBall? FindConnect(List<PufferBall> found, float gap)
    {
        // Any member may supply the link, so the third ball may touch the first and not the
        // second; OptimizePath then puts the order right.
        foreach (var member in found)
            if (workPuffers.Find(ball => !ball.IsBomb && ball.Type == member.Type && !found.Contains(ball) && PufferBall.CheckConnect(ball, member, gap)) is { } next) return next;
        return null;
    }

    /// <summary>The two that are farthest apart become the ends.</summary>
    private static List<PufferBall> OptimizePath(List<PufferBall> path)
    {
        var (a, b, c) = (path[0], path[1], path[2]);
        var (ab, ac, bc) = (PufferBall.Distance(a, b), PufferBall.Distance(a, c), PufferBall.Distance(b, c));
        // With ab = 1, ac = 1 and bc = 2 the ends are b and c, and a goes between them. If ac is
        // the longest, or the longest two are equal, the order stays as found.
        if (bc > ab && bc > ac) return [b, a, c];
        return ab > ac && ab > bc ? [a, c, b] : path;
    }

    // ---- nothing to pop

    private void StartReshuffle()
    {
        Log.Message("There is no chain in the jar: the puffers change places.");
        workPuffers.Clear();
        workPuffers.AddRange(gamePuffers);
        GameUtils.Shuffle(workPuffers);
        shuffleIndex = 0;
        pet.React("surprised", ShuffleDuration);
        SetState(State.RESHUFFLE);
    }

    private void ShuffleStep()
    {
        int count = workPuffers.Count;
        // The due times rise steeply at first and then flatten, so the swaps follow each other
        // ever faster. The loop catches up on several swaps after a long frame.
        while (timer > Easings.Apply(0, ShuffleDuration, shuffleIndex, count, EaseFunc.SineEaseOut))
        {
            // Ends when no pair is left: 30 balls give 15 swaps, and with an odd count the last
            // ball stays put. Back in PLAY_IDLE, the jar is searched again.
            if (shuffleIndex + 1 >= count)
            {
                SetState(State.PLAY_IDLE);
                return;
            }
            var (one, other) = (workPuffers[shuffleIndex], workPuffers[shuffleIndex + 1]);
            // Both places are noted before either ball is moved, or the second would be sent to a
            // place already changed.
            var (place, otherPlace) = (one.Node.Position, other.Node.Position);
            one.Remove();
            other.Remove();
            one.AppearPlay(otherPlace, 0);
            other.AppearPlay(place, 0);
            shuffleIndex += 2;
        }
    }
}
