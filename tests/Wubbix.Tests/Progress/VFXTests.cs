/*
 * Checks how VFXManager hands out, reuses and removes effects. A pool limited to three is added to
 * the scene before each test and reached through the static Instance. Tests ask for effects by
 * name and call Step to let time pass.
 */
using System.Numerics;
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class VFXTests : StageFixture
{
    private readonly Node pool = new("VFXManager") { new VFXManager { MaxEffects = 3 } };

    public VFXTests() => Scene.Add(pool);

    private static VFXManager Effects => VFXManager.Instance!;

    [Fact]
    public void An_effect_that_is_over_is_used_again()
    {
        var first = Effects.Show("PlaceVFX", Vector3.One);
        Assert.NotSame(first, Effects.Show("PlaceVFX"));
        Step(20);
        Assert.False(first.Node.Active);
        // The finished effect comes back as the same object, and the steps after it show that it
        // really plays again.
        Assert.Same(first, Effects.Show("PlaceVFX"));
        Step(2);
        Assert.True(first.Node.Active);
    }

    [Fact]
    public void Of_too_many_the_oldest_goes_even_while_it_plays()
    {
        var shown = Enumerable.Range(0, 4).Select(_ => Effects.Show("PlaceVFX")).ToArray();
        Step();
        // The limit is three, so the fourth request removes the first effect although no time has
        // passed for it to end.
        Assert.Equal([true, false, false, false], shown.Select(element => element.Node.IsGone));
    }

    [Fact]
    public void An_effect_waits_for_its_delay()
    {
        var effect = Effects.Show("ColorBombLightning");
        effect.SetDelay(2);
        Step(19);
        Assert.True(effect.Node.Active);
        // While the delay runs the node is active already, but no particles exist yet.
        Assert.DoesNotContain(effect.Node.GetAllBelow<Particles>(), particles => particles.Count > 0);
        Step(10);
        Assert.False(effect.Node.Active);
    }

    [Fact]
    public void Scaling_again_starts_from_the_size_it_was_made_in()
    {
        var effect = Effects.Show("HitVFX");
        effect.SetScaleFactor(2);
        effect.SetScaleFactor(3);
        // Each factor replaces the one before, so 2 and then 3 give 3 and not 6.
        Assert.Equal(3, effect.Node.Scale);
    }

    [Fact]
    public void Callers_may_adjust_an_effect_that_does_not_exist()
    {
        // An unknown name gives an object that can be adjusted, not null, and it switches itself
        // off.
        var effect = Effects.Show("NoSuchThing");
        effect.SetDelay(1);
        effect.SetStartColor(Palette.Rose, keepAlpha: true);
        Step(2);
        Assert.False(effect.Node.Active);
    }

    [Fact]
    public void Every_effect_that_ships_can_be_read()
    {
        var names = Stage.Assets.List("data/VFX").Select(Path.GetFileNameWithoutExtension).ToArray();
        Assert.Contains("NewHighScore", names);
        Assert.All(names, name => Assert.NotEmpty(Stage.One<ParticleBook>().Effect("VFX/" + name)));
    }
}
