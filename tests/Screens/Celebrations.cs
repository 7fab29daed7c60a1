/*
 * Puts particle effects on a stand's canvas and starts them playing. The methods share Add, which
 * uses one name for both the effect and its node, on a node of no size, so x and y alone say where
 * it sits.
 */
namespace Screens;

/// <summary>What flies about.</summary>
[Exhibits]
static class Celebrations
{
    public static void PaperBits(Stand stand) => Add(stand, "celebration", 300, 950);
    public static void Soap(Stand stand) => Add(stand, "soap", 300, 800);
    public static void Hearts(Stand stand) => Add(stand, "hearts", 300, 700);
    public static void Sparkles(Stand stand) => Add(stand, "sparkles", 300, 650);

    public static void Coins(Stand stand)
    {
        var counter = new Node("Counter", Rect.OnBoard(470, 66, 70, 70)) { new Image("marks/coin") };
        stand.Canvas.Add(counter);
        var coins = Add(stand, "coins", 300, 800);
        // Add has already called Play, so the target and the hop at landing are attached to
        // running particles.
        coins.Target = counter;
        coins.Landed += () => counter.Play(Motions.Hop);
    }

    private static Particles Add(Stand stand, string name, float x, float y)
    {
        var particles = new Particles(name);
        stand.Canvas.Add(new Node(name, Rect.OnBoard(x, y, 0, 0)) { particles });
        particles.Play();
        return particles;
    }
}
