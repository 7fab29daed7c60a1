/*
 * Checks how a tint changes the pixels of the slime's texture. The constructor keeps the pixels
 * from before any tint in untinted, and each test dyes the live slime through Tint or
 * ChangeSlimeColor and compares what Texture then returns. Hue, saturation and value run from 0 to
 * 1 here, and .5 for the last two means no change.
 */
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

public sealed class TintTests : IDisposable
{
    private readonly QuietHost host = new();
    private readonly Slimer slimer;
    private readonly SKColor[] untinted;

    public TintTests()
    {
        var slime = SlimeScene.BuildSlime("lagoon");
        slimer = slime.Get<Slimer>()!;
        // Pixels returns a copy, so later tints leave this array as it is.
        untinted = slimer.Material!.MainTexture!.Pixels;
        host.Stage.Scenes.Lasting.Add(new Node("Camera") { new Camera { IsMain = true } });
        host.Stage.Scenes.Lasting.Add(slime);
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void AMiddlingColourTurnsOnlyTheHue()
    {
        Tint(.9f, .5f, .5f);
        Assert.Equal(.9f, Slimer.GetAverageHue(Texture), .02f);
        foreach (var (before, after) in untinted.Zip(Texture).Take(500))
        {
            Assert.Equal(GameUtils.GetColorHSV(before)[1], GameUtils.GetColorHSV(after)[1], .02f);
            Assert.Equal(GameUtils.GetColorHSV(before)[2], GameUtils.GetColorHSV(after)[2], .02f);
        }
    }

    [Fact]
    public void EveryTintStartsFromTheFirstColours()
    {
        Tint(0, 0, .5f);
        Assert.All(Texture, pixel => Assert.True(pixel.Red == pixel.Green && pixel.Green == pixel.Blue));
        Tint(0, 0, 1);
        Assert.All(Texture, pixel => Assert.Equal(SKColors.White, pixel));

        // The texture is pure white by now, so its own colours can return only if the tint starts
        // from kept originals. Rounding may shift a channel by up to 3 of 255.
        Tint(Slimer.GetAverageHue(untinted), .5f, .5f);
        Assert.All(untinted.Zip(Texture), pair => Assert.InRange(Math.Abs(pair.First.Red - pair.Second.Red), 0, 3));
    }

    [Fact]
    public void EveryBodyTakesTheColourOfItsBottle()
    {
        Slimer.RenderQuality = RenderQuality.Low; // small textures are dyed sooner
        foreach (var body in CreateData.Instance.Protos)
        {
            slimer.ChangeSlime(body.Name);
            // Read before any dyeing, as the choice of no colour must lead back to it, whichever
            // colour came before.
            var own = slimer.AverageColor;
            foreach (var colour in CreateData.Instance.ProtoColors)
            {
                slimer.ChangeSlimeColor(colour.IsNone ? slimer.OwnColor : colour.Color);
                var wanted = colour.IsNone ? own : colour.ButtonColor;
                Assert.True(Difference(slimer.AverageColor, wanted) < .1f, $"{body.ButtonLabel} in {colour.ButtonLabel} is {(SKColor)slimer.AverageColor} instead of {(SKColor)wanted}");
            }
        }
    }

    /// <summary>The most that a channel is off.</summary>
    private static float Difference(SKColorF a, SKColorF b) =>
        MathF.Max(MathF.Abs(a.Red - b.Red), MathF.Max(MathF.Abs(a.Green - b.Green), MathF.Abs(a.Blue - b.Blue)));

    /// <summary>
    /// Fetched anew each time, so a test sees the texture after its latest tint.
    /// </summary>
    private SKColor[] Texture => slimer.Material!.MainTexture!.Pixels;

    /// <summary>
    /// FromHsv expects degrees and percentages, so a hue of .9 becomes 324.
    /// </summary>
    private void Tint(float hue, float saturation, float value) =>
        slimer.ChangeSlimeColor(SKColorF.FromHsv(hue * 360, saturation * 100, value * 100));
}
