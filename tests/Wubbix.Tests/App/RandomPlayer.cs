/*
 * Plays by random input for a test that calls Act again and again and then asks FindsHome whether
 * the pet can still be reached. Each act draws one kind of input, takes its targets from the nodes
 * that a touch would reach at that moment, and then lets game time pass. Counts of earlier touches
 * steer the choice, and a short log of steps feeds Story. Chance comes from the Random handed in,
 * so adding, dropping or reordering a draw changes what a seed plays.
 */
using System.Numerics;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Tests.App;

/// <summary>Taps, drags and goes back without any plan. What it has touched least is what it likes most.</summary>
internal sealed class RandomPlayer(StartedGame game, Random random)
{
    /// <summary>Enough to tell how one got to where there is no way home.</summary>
    private const int RememberedSteps = 300;

    /// <summary>What buttons are called that lead towards home.</summary>
    private static readonly string[] WaysOut = ["QuitButton", "HomeButton", "CloseButton"];

    private readonly Queue<string> steps = new();
    /// <summary>
    /// Keyed by "parent/name", so nodes alike in both share one count.
    /// </summary>
    private readonly Dictionary<string, int> touched = [];
    /// <summary>
    /// Shuffled once, when the player is made. A way is taken out as it is opened, so each is
    /// opened from here at most once.
    /// </summary>
    private readonly Queue<(string Name, Action Open)> unseen = new(WaysToPlay().OrderBy(_ => random.Next()));

    private Stage Stage => game.Stage;

    /// <summary>With the pet, and nothing over it.</summary>
    public static bool IsHome => WubbixManager.Instance is { HasMenus: true } && !WubbixManager.IsCovered;

    /// <summary>What it did last, to be read when something is found.</summary>
    public string Story => $"{string.Join('\n', steps)}\nOn the screen: {string.Join(", ", Shown)}";

    /// <summary>
    /// Evaluated anew whenever Story is read, so it tells what is active at that moment: the roots
    /// and their direct children, nothing deeper.
    /// </summary>
    private IEnumerable<string> Shown =>
        from scene in Stage.Scenes.All
        from root in scene.Roots
        where root.Active
        select $"{root.Name} ({string.Join(' ', root.Children.Where(static child => child.Active).Select(static child => child.Name))})";

    public void Act()
    {
        // The draw is 0 to 19, so 8 to 19 make a plain tap, 12 times in 20. A 7 also ends as a tap
        // when the pet is covered or no way is left.
        switch (random.Next(20))
        {
            case 0 or 1: GoBack(); break;
            case 2 or 3: Drag(SomethingToTouch(), SomethingToTouch()); break;
            case 4: Drag(Anywhere(), Anywhere()); break;
            case 5: TapWithTwoFingers(SomethingToTouch(), SomethingToTouch()); break;
            case 6: HideTheGame(); break;
            // IsHome is asked first, so that no way leaves the queue without being opened.
            case 7 when IsHome && unseen.TryDequeue(out var way): Open(way); break;
            default: Tap(SomethingToTouch()); break;
        }
        game.StepSeconds(random.NextSingle());
    }

    /// <returns>False when there seems to be no way.</returns>
    public bool FindsHome(float patience)
    {
        // Patience is in seconds of the game's clock, one passing after each try. A player who is
        // home already touches nothing.
        for (double end = Stage.Clock.RealTime + patience; !IsHome && Stage.Clock.RealTime < end; game.StepSeconds(1))
        {
            // Not by turns: one would close again what the other has opened.
            switch (random.Next(3))
            {
                case 0: GoBack(); break;
                // Names come as "parent/name", so the end is what counts: "Popup/CloseButton"
                // matches.
                case 1: Tap(SomethingToTouch(static name => Array.Exists(WaysOut, name.EndsWith))); break;
                default: Tap(SomethingToTouch()); break;
            }
        }
        return IsHome;
    }

    /// <summary>Where a player gets by a tap or two.</summary>
    private static (string, Action)[] WaysToPlay() =>
    [
        .. MinigameTable.All.Select(static game => (game.Id, (Action)game.Open)),
        ("the gallery", static () => SlimeGallery.Instance!.Show()),
        ("the missions", static () => DailyMissionsManager.Instance!.ShowPopup()),
        ("the dress room", static () => WubbixManager.Instance!.SetAppState(WubbixManager.State.Dress)),
        ("the kitchen", static () => WubbixManager.Instance!.OpenCreator()),
        ("the wheel", LuckyWheelManager.OpenLuckyWheel),
    ];

    private void Open((string Name, Action Open) way)
    {
        // Noted before it happens, here and in the other acts, so the story holds the step even if
        // it throws.
        Remember("opens " + way.Name);
        way.Open();
    }

    private void GoBack()
    {
        Remember("goes back");
        Stage.Keys.Press(Key.Back);
    }

    private void Tap(Vector2 at)
    {
        // The name is looked up before the press, which may take the node away.
        Remember($"taps {Stage.Touches.At(at)?.Name} at {at}");
        Stage.Fingers.Press(0, at);
        Stage.Fingers.Lift(0, at);
    }

    private void TapWithTwoFingers(Vector2 one, Vector2 other)
    {
        Remember($"taps {Stage.Touches.At(one)?.Name} and {Stage.Touches.At(other)?.Name} at {one}, {other}");
        // Both fingers are down before either lifts, which makes it one touch of two and not two
        // taps.
        Stage.Fingers.Press(0, one);
        Stage.Fingers.Press(1, other);
        Stage.Fingers.Lift(0, one);
        Stage.Fingers.Lift(1, other);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        const int Frames = 20;
        Remember($"drags {Stage.Touches.At(from)?.Name} from {from} to {to}");
        Stage.Fingers.Press(0, from);
        // Both ends count, so there are 21 moves, the first at the start and the last exactly at
        // the goal, over 21/60 = 0.35 seconds.
        for (int i = 0; i <= Frames; i++)
        {
            Stage.Fingers.Move(0, Vector2.Lerp(from, to, (float)i / Frames));
            game.StepSeconds(1 / 60f);
        }
        Stage.Fingers.Lift(0, to);
    }

    private void HideTheGame()
    {
        Remember("hides the game");
        Stage.Pause(true);
        Stage.Pause(false);
    }

    private Vector2 Anywhere() => new(random.Next(Stage.Screen.Width), random.Next(Stage.Screen.Height));

    /// <param name="isWanted">Told the name of each thing; if there is none such, anything will do.</param>
    private Vector2 SomethingToTouch(Func<string, bool>? isWanted = null)
    {
        // Wanted things sort first, yet the others stay behind them as a fallback; without a wish
        // all tie. The fraction below 1 shuffles equal counts only: 0 + .9 still comes before 1 +
        // 0. Anywhere is worked out even when something is found, so its two draws are always
        // spent.
        var (name, at) = Touchables().OrderByDescending(thing => isWanted?.Invoke(thing.Name))
            .ThenBy(thing => touched.GetValueOrDefault(thing.Name) + random.NextSingle()).FirstOrDefault(("", Anywhere()));
        touched[name] = touched.GetValueOrDefault(name) + 1;
        return at;
    }

    /// <summary>
    /// A node counts only if a touch at its middle finds that very node, which leaves out what is
    /// covered there. The middle goes through the view of the node's canvas, or else the main
    /// camera; with neither, the point is (0, 0).
    /// </summary>
    private IEnumerable<(string Name, Vector2 At)> Touchables() =>
        from scene in Stage.Scenes.All
        from root in scene.Roots
        from node in root.SelfAndBelow
        where node.Get<ITouchable>() is Component { IsLive: true }
        let middle = node.Rect?.InWorld(.5f, .5f) ?? node.Position
        let at = (node.GetInParents<Canvas>()?.View ?? Camera.Main)?.ToScreen(middle) ?? default
        where Stage.Touches.At(at) == node
        select ($"{node.Parent?.Name}/{node.Name}", at);

    private void Remember(string step)
    {
        steps.Enqueue($"{Stage.Clock.RealTime:0.0}: {step}");
        // Checked after every step added, so dropping one is enough to keep the limit.
        if (steps.Count > RememberedSteps) steps.Dequeue();
    }
}
