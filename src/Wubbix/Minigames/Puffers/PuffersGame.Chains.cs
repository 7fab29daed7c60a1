/*
 * Follows one finger from press to release and turns its path into a chain. OnPress starts with
 * the ball under the finger, CheckFingerMove walks the path and offers each ball it meets to
 * TryConnect, and OnRelease either pops the chain or lets it go. The list of connected puffers is
 * also what the chain's drawing reads, so it must change together with the links. Places are in
 * world units.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A finger links puffers of one colour.</summary>
public sealed partial class PuffersGame : IPressed
{
    public const int CONNECT_MIN = 3;

    /// <summary>The widest gap, in units, over which two balls still hold each other.</summary>
    private const float DistanceThreshold = .1f;

    /// <summary>Seconds for each ball of a chain.</summary>
    private const float PopInterval = .07f;

    private const float SelectPitchOffset = .1f;

    /// <summary>A quick finger is followed in steps of so many units, so that it misses no puffer.</summary>
    private const float FingerStep = .2f;

    /// <summary>The newest first.</summary>
    private readonly List<PufferBall> connectedPuffers = new(MaxPuffers);

    private Touch? connectFinger;
    private Vector2 fingerPlace;

    /// <summary>The chain's colour; none for a bomb.</summary>
    private int? connectType;

    public void OnPress(Touch touch)
    {
        if (Now != State.PLAY_IDLE || GetPuffer(PlaceOf(touch)) is not { IsTouchable: true } ball) return;
        HideTip();
        StartConnect(ball, touch);
    }

    private void StartConnect(PufferBall ball, Touch touch)
    {
        connectFinger = touch;
        fingerPlace = PlaceOf(touch);
        connectType = ball.IsBomb ? null : ball.Type;
        ball.SetSelected(true, 0);
        connectedPuffers.Add(ball);
        pet.LookAt(ball.Node);
        SetState(State.PLAY_CONNECT);
    }

    public void OnRelease(Touch touch)
    {
        // Other fingers are ignored. The path is followed once more before counting, so that balls
        // crossed just before the release still join.
        if (Now != State.PLAY_CONNECT || touch != connectFinger) return;
        CheckFingerMove();
        if (connectedPuffers.Count >= CONNECT_MIN) PopChain();
        else LetGo();
    }

    private void CheckFingerMove()
    {
        var (from, to) = (fingerPlace, PlaceOf(connectFinger!));
        // A move of .5 gives 3 steps. A finger at rest still gets one, because a ball may have
        // rolled under it.
        int steps = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, to) / FingerStep));
        for (int i = 1; i <= steps; i++)
            if (GetPuffer(Vector2.Lerp(from, to, (float)i / steps)) is { } ball) TryConnect(ball);
        fingerPlace = to;
    }

    private void TryConnect(PufferBall ball)
    {
        // After a bomb connectType is null, which no ball's type equals, so a bomb's chain stays
        // at one and ends in LetGo.
        if (ball.IsBomb || !ball.IsTouchable || ball.Type != connectType || ball == connectedPuffers[0]) return;
        // A ball already in the chain only moves to the front, keeping its links. The search below
        // starts at the front, so new balls prefer to hold on to it.
        if (connectedPuffers.Remove(ball))
        {
            connectedPuffers.Insert(0, ball);
            return;
        }
        if (connectedPuffers.Find(member => PufferBall.CheckConnect(ball, member, DistanceThreshold)) is not { } neighbour) return;
        // The count is taken before the insertion: the second ball is raised by .1, the third by
        // .2. SelectPrev likewise reaches only the older members.
        ball.SetSelected(true, SelectPitchOffset * connectedPuffers.Count);
        foreach (var member in connectedPuffers) member.SelectPrev();
        connectedPuffers.Insert(0, ball);
        chain.Link(neighbour, ball);
        pet.LookAt(ball.Node);
    }

    /// <summary>Too few to pop. A bomb goes off all the same.</summary>
    private void LetGo()
    {
        bool isBang = false;
        foreach (var ball in connectedPuffers) isBang |= ApplyBomb(ball);
        ClearChain();
        SetState(State.PLAY_IDLE);
        if (isBang) EndMove();
    }

    private void PopChain()
    {
        // Taken before the popping, which may unlock balls, and before ClearChain empties the
        // list. Locked balls do not count towards a bomb.
        var (unlocked, newest) = (connectedPuffers.Count(static ball => !ball.Locked), connectedPuffers.Find(static ball => !ball.Locked));
        int count = connectedPuffers.Count;
        for (int i = 0; i < count; i++)
            PopPuffer(connectedPuffers[i], Easings.Apply(0, PopInterval * count, i, count, EaseFunc.SineEaseOut), sfx: true, tryUnlock: true);
        ClearChain();
        UnsetOnboarding();
        SetState(State.PLAY_IDLE);
        EndMove();
        // EndMove may leave the idle state, and then no bomb is made. If all were locked, newest
        // is null.
        if (Now == State.PLAY_IDLE && newest is not null) CheckSpawnBomb(unlocked, newest.Node.Position);
    }

    private void EndMove()
    {
        lastFoundSolution = null;
        manager.MadeMove();
        PreCheckChallenge();
    }

    private void ClearChain()
    {
        // The balls are deselected while the list still holds them.
        foreach (var ball in connectedPuffers) ball.SetSelected(false, 0);
        connectedPuffers.Clear();
        chain.Clear();
        connectFinger = null;
    }

    /// <summary>
    /// Null for a body that is no ball, such as the jar's glass, and for a ball no longer in play.
    /// </summary>
    private PufferBall? GetPuffer(Vector2 place) => Node.Scene!.Physics.BodyAt(place)?.Get<PufferBall>() is { } ball && gamePuffers.Contains(ball) ? ball : null;

    /// <summary>In the world.</summary>
    private Vector2 PlaceOf(Touch touch)
    {
        var place = Node.ToWorld(new(touch.On(Node), 0));
        return new(place.X, place.Y);
    }
}
