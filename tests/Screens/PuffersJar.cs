/*
 * Shows the puffers minigame while it fills, while a chain is drawn, and when balls or bombs
 * burst. Open skips the tutorial, empties the jar and starts a round with chosen data; Link then
 * draws a chain with the finger, and Explode turns balls into bombs. Both find their balls in the
 * running game and use Place to turn ball positions into places on the board. FirstChain alone
 * opens the game without these preparations.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>Puffers in their jar.</summary>
[Exhibits]
static class PuffersJar
{
    public static void FirstChain(Stand stand)
    {
        Minigames.Open(stand, MinigameTable.Puffers);
        stand.Wait(6);
    }

    public static void Filling(Stand stand) => Open(stand, new(), wait: .3f);

    public static void Linking(Stand stand) => Link(stand, Open(stand, Rich));

    public static void Popping(Stand stand)
    {
        var last = Link(stand, Open(stand, Rich));
        // Link leaves the finger down. Lifting it a little later lets the picture catch the
        // popping.
        stand.Later(.05f, () => stand.Lift(last.X, last.Y));
    }

    public static void ColourBomb(Stand stand) => Explode(stand, BombType.COLOR);
    public static void Torpedo(Stand stand) => Explode(stand, BombType.TORPEDO);
    public static void BombsOnBombs(Stand stand) => Explode(stand, BombType.AREA, BombType.AREA, BombType.NUKE);

    public static void Won(Stand stand)
    {
        // Two types and a goal of 3 make a long enough chain likely, so that one lift can win the
        // round.
        var last = Link(stand, Open(stand, new() { TypeCount = 2, Goals = [3] }));
        stand.Lift(last.X, last.Y);
        stand.Wait(1);
    }

    private static PufferRoundData Rich => new() { TypeCount = 5, Goals = [20, 5, 12], Moves = 11, LockProb = .2f };

    /// <summary>
    /// The wait of 4 seconds lets the balls fall and settle before they are touched; Filling
    /// shortens it to see them fall.
    /// </summary>
    private static PuffersGame Open(Stand stand, PufferRoundData data, float wait = 4)
    {
        // Marked before opening, so that the tutorial doesn't take the place of the round.
        UserData.SetTutorialDone("Puffers");
        var manager = (PuffersManager)Minigames.Open(stand, MinigameTable.Puffers);
        // Removes the balls of the round that opening began, before the new data brings its own.
        manager.Game.ClearAll();
        manager.StartRound(data);
        stand.Wait(wait);
        return manager.Game;
    }

    /// <summary>Draws the longest chain of the first goal's colour.</summary>
    /// <returns>Where the finger is, on the drawing board.</returns>
    private static (float X, float Y) Link(Stand stand, PuffersGame game)
    {
        // Tries every ball of the goal's colour as a start and keeps the longest chain. With no
        // such ball MaxBy gives null, and the next line fails.
        var chain = game.Puffers.Where(static ball => ball.Type == ((PuffersManager)AppManager.CurrentGame!).CurrentRound.Goals[0].Type).Select(start => Follow(game, start)).MaxBy(static chain => chain.Count)!;
        var at = Place(chain[0]);
        stand.Press(at.X, at.Y);
        stand.Wait(.1f);
        // Begins with the ball already pressed, then moves from ball to ball with a pause, so that
        // the game sees the finger on each one.
        foreach (var ball in chain)
        {
            at = Place(ball);
            stand.Move(at.X, at.Y);
            stand.Wait(.1f);
        }
        return at;
    }

    private static List<PufferBall> Follow(PuffersGame game, PufferBall start)
    {
        // Adds the first free ball of the same type that touches the end of the chain, and never
        // turns back. The chain is therefore not sure to be the longest from this start. Leaving
        // out balls already in it makes the loop end.
        List<PufferBall> chain = [start];
        while (game.Puffers.FirstOrDefault(ball => !ball.IsBomb && ball.Type == start.Type && !chain.Contains(ball) && PufferBall.CheckConnect(chain[^1], ball, .1f)) is { } next) chain.Add(next);
        return chain;
    }

    private static void Explode(Stand stand, params BombType[] bombs)
    {
        var game = Open(stand, Rich);
        // The balls nearest to the middle of the jar, one for each bomb, nearest first. Only that
        // first one is tapped.
        var middle = game.Puffers.OrderBy(ball => ball.Node.Position.Length()).Take(bombs.Length).ToList();
        for (int i = 0; i < bombs.Length; i++)
        {
            // Unlocked first, because the round locks some balls by chance.
            middle[i].SetLocked(false);
            middle[i].SetType(middle[i].Type, bombs[i]);
        }
        stand.Wait(.5f);
        var at = Place(middle[0]);
        stand.Later(.05f, () => stand.Tap(at.X, at.Y));
    }

    /// <summary>
    /// Ball positions count from the board's middle with y upwards, the stand's from the top left
    /// with y downwards. A ball at zero is at (300, 650), and a positive y lands above that.
    /// </summary>
    private static (float X, float Y) Place(PufferBall ball) => (300 + ball.Node.Position.X / GameBoard.Pixel, 650 - ball.Node.Position.Y / GameBoard.Pixel);
}
