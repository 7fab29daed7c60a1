/*
 * Shows the top bar with credits, energy and level, and lets the numbers change. Show builds the
 * panel, sets 2480 credits and has Economics choose the visible parts through the given action;
 * the screens then change values through Economics, not in the panel.
 */
namespace Screens;

/// <summary>The player's credits, energy and album level in the top bar.</summary>
[Exhibits]
static class Credits
{
    public static void Counter(Stand stand) => Show(stand, economics => economics.InfoPanelShow(true, false, true, true, false));

    public static void Everything(Stand stand)
    {
        var panel = Show(stand, economics => economics.InfoPanelShow(true, true, true, true, true));
        // Switched on by hand, in addition to what InfoPanelShow was asked for.
        foreach (var piece in new[] { panel.Energy, panel.Level.Node, panel.MissionsIcon, panel.AboutButton }) piece.Active = true;
        panel.Level.PromoteLevel(3);
        panel.Level.SetFraction(5, 12);
        Economics.Instance.AddEnergy(-40);
    }

    /// <summary>Credits come in, then energy is spent and comes back.</summary>
    public static void Counting(Stand stand)
    {
        var panel = Show(stand, economics => economics.InfoPanelShow(true, true, true, true, false));
        panel.Energy.Active = true;
        stand.Later(.1f, () => Economics.Instance.AddCredits(500, "create", true));
        // The two energy steps cancel out, so the bar ends where it began.
        stand.Later(.8f, () => Economics.Instance.AddEnergy(-20));
        stand.Later(1.4f, () => Economics.Instance.AddEnergy(20));
    }

    /// <summary>Something on the screen has earned credits.</summary>
    public static void Earned(Stand stand)
    {
        Show(stand, economics => economics.InfoPanelShow(true, false, true, true, false));
        var collector = CoinCollector.Build();
        stand.Canvas.Add(collector);
        // The collector is on the canvas and initialised before anything flies.
        collector.Get<CoinCollector>()!.Init();
        var gems = new Node("Gems", Rect.OnBoard(300, 800, 120, 120)) { new Image("marks/credits") };
        stand.Canvas.Add(gems);
        stand.Later(.1f, () => Economics.Instance.AddCredits(800, "test", false));
        // Queued for the same moment as the credits, and with the same 800, so that the flight
        // matches the gain.
        stand.Later(.1f, () => collector.Get<CoinCollector>()!.Fly(gems, 800));
    }

    private static CreditsPanel Show(Stand stand, Action<Economics> ask)
    {
        var panel = CreditsPanel.Build();
        stand.Canvas.Add(panel.Node);
        Economics.Instance.Credits = 2480;
        // One step with the panel on the canvas before Economics is asked to show its parts; the
        // wait after that lets them settle.
        stand.Step();
        ask(Economics.Instance);
        stand.Wait(.3f);
        return panel;
    }
}
