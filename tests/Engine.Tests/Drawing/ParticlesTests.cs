/*
 * Plays particle emitters from small JSON recipes and counts what lives, lands or shows after a
 * known number of steps. `Add` parses a recipe and hangs the emitter on the shared node, which the
 * constructor puts into the scene 50 units right of the middle. A plain `Step` is .1 s, so delays,
 * lives and bursts can be reckoned in steps. The last test also draws, to check places in pixels
 * and memory per frame.
 */
using SkiaSharp;

namespace Engine.Tests;

public class ParticlesTests : StageFixture
{
    private readonly Node node = new("Emitter", 50, 0);

    public ParticlesTests() => Scene.Add(node);

    private Particles Add(string recipe) => node.With(new Particles(DataFile.Parse<ParticleRecipe>(recipe)));

    [Fact]
    public void Bursts_come_in_cycles_after_the_delay_and_live_their_life()
    {
        var bits = Add("""{ "delay": 0.15, "duration": 0.5, "bursts": [{ "count": 3, "cycles": 2, "interval": 0.2 }], "life": 0.45 }""");
        bits.Play();
        var counts = new List<int>();
        for (int i = 0; i < 9; i++)
        {
            Step();
            counts.Add(bits.Count);
        }
        // Bursts are due at .15 and .35 s and so show from the second and fourth step on. With a
        // life of .45 s, the first three are gone at .7 s and the others at .9 s.
        Assert.Equal([0, 3, 3, 6, 6, 6, 3, 3, 0], counts);
        Assert.False(bits.IsPlaying);
    }

    [Fact]
    public void Every_round_has_its_bursts_however_the_frames_fall()
    {
        var bits = Add("""{ "repeats": true, "duration": 0.5, "bursts": [{ "count": 3 }], "life": 10 }""");
        bits.Play();
        // 16 steps of .16 s make 2.56 s. Rounds begin at 0, .5, 1, 1.5, 2 and 2.5 s, none of them
        // on a frame after the first; a life of 10 s keeps all 18 countable.
        Step(16, .16f);
        Assert.Equal(6 * 3, bits.Count);
    }

    [Fact]
    public void Stopping_and_playing_mean_the_emitters_below_too()
    {
        var outer = Add("""{ "duration": 1, "rate": 0 }""");
        var inner = new Particles(DataFile.Parse<ParticleRecipe>("""{ "repeats": true, "rate": 20, "life": 0.35 }"""));
        node.Add(new Node("Inner") { inner });
        outer.Play();
        Step(20);
        // Its own second is long over, but an emitter counts as playing while one below it does.
        Assert.True(outer.IsPlaying);
        // 20 a second, each living .35 s, make about 7 at a time.
        Assert.InRange(inner.Count, 5, 8);
        outer.Stop();
        // Stopping ends the emitting, not the particles; the last die within the next .4 s.
        Assert.True(outer.IsPlaying);
        Step(4);
        Assert.False(outer.IsPlaying);
        outer.Play();
        Step(2);
        outer.Clear();
        // `Clear` takes away the living particles but lets the emitter go on.
        Assert.Equal((0, true), (inner.Count, inner.IsEmitting));
    }

    [Fact]
    public void Coins_land_one_after_the_other_each_told_once()
    {
        var coins = Add("""{ "duration": 0.1, "bursts": [{ "count": 4 }], "life": 0.2, "flight": { "seconds": 0.2, "apart": 0.1 } }""");
        int landed = 0;
        coins.Target = new Node("Counter");
        coins.Landed += () => landed++;
        coins.Play();
        Step(5);
        // .2 s of life, .2 s of flight and .1 s between coins put the landings at about .4 to .7
        // s, so after .5 s some have landed and some haven't.
        Assert.InRange(landed, 1, 2);
        Step(5);
        Assert.Equal((4, 0), (landed, coins.Count));
    }

    [Fact]
    public void They_are_seen_where_they_are_and_nothing_allocates()
    {
        Scene.Add(new Node("Camera", 0, 0, -10) { new Camera { IsMain = true, Background = SKColors.Black, Size = 650 } });
        var still = Add("""{ "art": "none", "repeats": true, "rate": 100, "life": 0.5, "speed": 0, "size": 40, "staysBehind": true }""");
        still.Play();
        using var bitmap = new SKBitmap(600, 1300);
        using var canvas = new SKCanvas(bitmap);
        Step(10);
        Stage.Renderer.Draw(canvas);
        // The camera shows 1300 units on 1300 pixels, so the node at 50 is at pixel 350. Pixel
        // 250, as far to the left, must stay black.
        Assert.NotEqual(SKColors.Black, bitmap.GetPixel(350, 650));
        Assert.Equal(SKColors.Black, bitmap.GetPixel(250, 650));
        // Thrown away: the first run also pays for what is set up once.
        AllocatedInFrames(canvas);
        long withParticles = AllocatedInFrames(canvas);
        still.Enabled = false;
        // The same frames without particles are taken off, leaving what the particles themselves
        // allocate in 20 frames.
        Assert.InRange(withParticles - AllocatedInFrames(canvas), 0, 1000);
        still.Enabled = true;
        still.Play();
        Step(5);
        node.Position = new(-50, 0, 0);
        // A step this short leaves the older particles alive. With `staysBehind` they must remain
        // at pixel 350 although the emitter is now at 250.
        Step(1, .01f);
        Stage.Renderer.Draw(canvas);
        Assert.NotEqual(SKColors.Black, bitmap.GetPixel(350, 650));
    }

    private long AllocatedInFrames(SKCanvas canvas) => Memory.AllocatedBy(() =>
    {
        for (int i = 0; i < 20; i++)
        {
            Stage.Step(.016f);
            Stage.Renderer.Draw(canvas);
        }
    });
}
