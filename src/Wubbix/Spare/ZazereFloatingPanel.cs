/*
 * Shows lives as hearts and placed candles as a count, moved by choreographies that the methods
 * fire by name. Build makes the panel on a hidden node, and Show then hands it the round, whose
 * goal each later count is written against. Hiding goes through the animator, whose clips put the
 * node away at their end.
 */
namespace Wubbix.Minigames;

/// <summary>The essentials of the cake game on one slip of paper, for a place without room for the whole display: lives and candles.</summary>
public sealed class ZazereFloatingPanel : Component
{
    private const string SHOW = "Show", CHANGE = "Change", DISAPPEAR = "Disappear", HIDE = "Hide", RESET = "Reset", DIE = "Die";
    private const float HeartSize = 34;

    private static readonly Choreography Moves = new Choreography()
        .On(SHOW, new Clip().Opacity(0, 0).Scale(0, .6f).Opacity(.08f, 1).Scale(.16f, 1.06f, EaseFunc.QuadraticEaseOut).Scale(.26f, 1))
        .On(DISAPPEAR, new Clip().Scale(.06f, 1.05f).Scale(.2f, .6f, EaseFunc.QuadraticEaseIn).Opacity(.1f, 1).Opacity(.2f, 0).ThenHide())
        .On(HIDE, new Clip().ThenHide())
        .Layer("Counter").On(CHANGE, new Clip().Of("NeedleCounterText").Scale(.08f, 1.25f, EaseFunc.QuadraticEaseOut).Scale(.24f, 1));

    /// <summary>
    /// Hearts begin in RESET, which has no clip; DIE swells a heart, then shrinks it to nothing
    /// while it turns.
    /// </summary>
    private static readonly Choreography HeartMoves = new Choreography()
        .Start(RESET).On(RESET)
        .On(DIE, new Clip().Scale(.08f, 1.3f, EaseFunc.QuadraticEaseOut).Turn(.08f, 12).Scale(.28f, 0, EaseFunc.QuadraticEaseIn).Turn(.28f, -20));

    private readonly Animator animator = new(Moves);
    private readonly Animator[] lifeHearts;
    private readonly Label needleCounterText = new("", TextStyle.Number with { Size = 22 });
    private ZazereRoundData round = new();

    /// <summary>
    /// One animator for each heart; Build puts them on the nodes in the same order, so index 0 is
    /// the leftmost heart.
    /// </summary>
    private ZazereFloatingPanel(int lives) => lifeHearts = [.. Enumerable.Range(0, lives).Select(static _ => new Animator(HeartMoves))];

    /// <param name="lives">Hearts that there is room for.</param>
    public static ZazereFloatingPanel Build(Rect place, int lives)
    {
        var panel = new ZazereFloatingPanel(lives);
        var hearts = new Node("LifeHolder", Rect.Left(lives * HeartSize, HeartSize).Shift(18, 1));
        // Centres lie half a heart further than i whole ones: 17, 51 and 85 for the first three.
        // The pivot in the middle lets a heart scale and turn on the spot.
        for (int i = 0; i < lives; i++) hearts.Add(new Node("Heart", Rect.Left(HeartSize, HeartSize).PivotAt(.5f, .5f).Shift((i + .5f) * HeartSize, 0)) { panel.lifeHearts[i], new Image("marks/heart") });
        // The panel holds on to this node by sitting on it; the caller has yet to give it a
        // parent.
        _ = new Node("ZazereFloatingPanel", place)
        {
            panel, panel.animator, new Group(), new Paper(PaperStyle.Pill), hearts, new Node("NeedleCounterText", Rect.Right(84, HeartSize).PivotAt(.5f, .5f).Shift(-54, 0)) { panel.needleCounterText },
        }.Hidden();
        return panel;
    }

    public void Show(ZazereRoundData round)
    {
        this.round = round;
        Node.Active = true;
        // Comes after the round is stored, because the text reads its goal: 0/5 for a goal of 5.
        SetNeedleCounterText(0, change: false);
        animator.Fire(SHOW);
    }

    /// <param name="now">Without a movement.</param>
    public void Hide(bool now) => animator.Fire(now ? HIDE : DISAPPEAR);

    /// <param name="placed">Candles in the cake.</param>
    /// <param name="change">Nods, because one has just been added.</param>
    public void SetNeedleCounterText(int placed, bool change)
    {
        needleCounterText.Text = $"{placed}/{round.Goal}";
        if (change) animator.Fire(CHANGE);
    }

    public void SetLives(int lives)
    {
        // With 2 lives and 3 hearts, the first two get RESET and the last DIE. More lives than
        // hearts leave all of them whole.
        for (int i = 0; i < lifeHearts.Length; i++)
        {
            lifeHearts[i].UnfireAll();
            lifeHearts[i].Fire(i < lives ? RESET : DIE);
        }
    }
}
