using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>Long chains earn bombs, and bombs set off bombs.</summary>
public sealed partial class PuffersGame
{
    /// <summary>Chains of this length are too common to earn anything.</summary>
    private const int NoBomb = 3;

    private const float AreaReach = .05f, TorpedoReach = .7f;

    private const float FlashWidth = 1.6f;

    private static readonly BombType[] Bombs = [BombType.AREA, BombType.COLOR, BombType.TORPEDO, BombType.NUKE];

    // ---- earning one

    /// <param name="popped">How many of the chain really pop.</param>
    /// <param name="place">Of the newest of them.</param>
    private void CheckSpawnBomb(int popped, Vector3 place)
    {
        if (ChooseBomb(round.Data, popped) is not { } kind) return;
        SpawnBomb(kind).AppearPlay(place, PopInterval * popped);
        pet.Cheer();
    }

    private PufferBall SpawnBomb(BombType kind) => SpawnOne(kind == BombType.COLOR ? GetTypeForColorBomb() : -1, kind);

    /// <summary>Makes a bomb of any puffer, for whoever builds or tunes the game.</summary>
    public void DebugRandomBomb()
    {
        if (GameUtils.RandomItem(gamePuffers.FindAll(static ball => !ball.IsBomb && ball.IsPlaying)) is not { } ball) return;
        gamePuffers.Remove(ball);
        ball.Remove();
        SpawnBomb(GameUtils.RandomItem(Bombs)).AppearPlay(ball.Node.Position, 0);
    }

    /// <summary>The one that is hardest to earn; of equals any.</summary>
    internal static BombType? ChooseBomb(PufferRoundData data, int popped)
    {
        var earned = Array.FindAll(Bombs, kind => data.CountFor(kind) > NoBomb && data.CountFor(kind) <= popped);
        if (earned.Length == 0) return null;
        int most = earned.Max(data.CountFor);
        return GameUtils.RandomItem(Array.FindAll(earned, kind => data.CountFor(kind) == most));
    }

    /// <summary>A colour that is wanted and there, and has no such bomb yet.</summary>
    private int GetTypeForColorBomb()
    {
        Span<int> counts = stackalloc int[PufferKind.All.Count];
        foreach (var ball in gamePuffers)
        {
            if (ball.IsBomb || HasColorBomb(ball.Type)) continue;
            if (++counts[ball.Type] == 2 && round.Left(ball.Type) > CountPopping(ball.Type)) return ball.Type;
        }
        int most = 0;
        foreach (int count in counts) most = Math.Max(most, count);
        if (most == 0) return round.Goals[0].Type;
        var best = new List<int>();
        for (int type = 0; type < counts.Length; type++)
            if (counts[type] == most) best.Add(type);
        return GameUtils.RandomItem(best);
    }

    private bool HasColorBomb(int type) => gamePuffers.Exists(ball => ball.BombType == BombType.COLOR && ball.Type == type);

    // ---- setting it off

    /// <returns>False for a plain puffer, which is left alone.</returns>
    private bool ApplyBomb(PufferBall ball)
    {
        if (!ball.IsBomb) return false;
        workPuffers.Clear();
        workPuffers.AddRange(gamePuffers);
        ApplyBombHandler(ball, 0);
        pet.React("surprised", .8f);
        return true;
    }

    /// <summary>Takes its targets from the scratch list, so that no two bombs of a cascade pop the same ball.</summary>
    private void ApplyBombHandler(PufferBall bomb, float delay)
    {
        var targets = workPuffers.FindAll(ball => ball != bomb && ball.IsPlaying && IsTarget(bomb, ball));
        workPuffers.RemoveAll(targets.Contains);
        targets.Sort((one, other) => PufferBall.Distance(bomb, one).CompareTo(PufferBall.Distance(bomb, other)));

        var (first, step) = Timing(bomb.BombType);
        bool isColor = bomb.BombType == BombType.COLOR;
        if (isColor) bomb.Action();
        PopPuffer(bomb, isColor ? delay + first + step * targets.Count : delay, sfx: true, tryUnlock: false);
        for (int i = 0; i < targets.Count; i++)
        {
            var (target, time) = (targets[i], delay + first + step * i);
            if (target.IsBomb && bomb.BombType != BombType.NUKE)
            {
                ApplyBombHandler(target, time);
                continue;
            }
            PopPuffer(target, time, sfx: bomb.BombType is BombType.AREA or BombType.TORPEDO, tryUnlock: true);
            if (isColor) PlayZetz("ColorBombLightning", bomb.Node.Position, target.Node.Position, time);
        }
    }

    private static bool IsTarget(PufferBall bomb, PufferBall ball) => bomb.BombType switch
    {
        BombType.AREA => PufferBall.CheckConnect(bomb, ball, AreaReach),
        BombType.COLOR => !ball.IsBomb && ball.Type == bomb.Type,
        BombType.TORPEDO => DistanceFromLine(bomb, ball.Node.Position) < TorpedoReach,
        _ => true,
    };

    /// <summary>The line runs both ways from the torpedo. Depth counts: bombs lie nearer to the viewer than puffers.</summary>
    private static float DistanceFromLine(PufferBall torpedo, Vector3 place)
    {
        var (sin, cos) = MathF.SinCos(torpedo.TorpedoAngle * MathF.PI / 180);
        return Vector3.Cross(place - torpedo.Node.Position, new(-sin, cos, 0)).Length();
    }

    /// <summary>Seconds until the first target pops, and from one to the next.</summary>
    private static (float First, float Step) Timing(BombType bomb) => bomb switch
    {
        BombType.COLOR => (.3f, .05f),
        BombType.TORPEDO => (.12f, .02f),
        BombType.NUKE => (.12f, .03f),
        _ => (.12f, .05f),
    };

    /// <summary>A flash from one place to another.</summary>
    private static void PlayZetz(string name, Vector3 from, Vector3 to, float delay)
    {
        var way = to - from;
        if (VFXManager.Instance?.Show(name, from) is { } flash)
        {
            flash.Unit = GameBoard.Pixel;
            flash.Node.LocalScale = new(new Vector2(way.X, way.Y).Length(), FlashWidth, 1);
            flash.Node.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            flash.SetDelay(delay);
        }
        AudioManager.Instance.Play("PuffersZetz", delay);
    }
}
