/*
 * Turns pouring time into single pictures, each of which runs through one timeline by its age. Lay
 * adds bits at the recipe's rate, Melt ages them and removes those past their life, and Draw
 * derives place, size and opacity from the age without changing it. Each bit is tied to a vertex
 * of the slime, so it moves along with the mesh.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Powder, beads or drops: they fall, lie on the slime for a while and sink in.</summary>
internal sealed class PouredBits(Slimer slimer, PourRecipe recipe) : Residue(slimer)
{
    private const float FallSeconds = .2f, Life = 1.9f;

    private readonly List<Bit> bits = [];
    /// <summary>
    /// The part of a bit carried over to the next call. At 40 bits a second and 1/60 s a frame, the
    /// first call reaches .67 and drops none; the second reaches 1.33, drops one and keeps .33.
    /// </summary>
    private float owed;

    private record struct Bit(SheetPlace Place, Vector2 From, float Age, float Size, float Turn, SKColor Colour, Picture Picture);

    public override bool IsGone => bits.Count == 0;

    public override void Lay(Vector2 at, Vector2 from, SKColor? colour, float seconds)
    {
        for (owed += recipe.Rate * seconds; owed >= 1; owed--) bits.Add(Drop(at, from, colour));
    }

    public override void Melt(float seconds)
    {
        for (int i = 0; i < bits.Count; i++) bits[i] = bits[i] with { Age = bits[i].Age + seconds };
        bits.RemoveAll(static bit => bit.Age >= Life);
    }

    public override void Draw(Painter painter)
    {
        foreach (var bit in bits)
        {
            // Below 0 while the bit falls, rest is 0 on landing and 1 at the end of Life; the size
            // goes from 1.35 to .55 of the bit's own in that time.
            float fall = MathF.Min(1, bit.Age / FallSeconds), rest = (bit.Age - FallSeconds) / (Life - FallSeconds);
            var at = Vector2.Lerp(bit.From, bit.Place.Now(Slimer.NewPos), fall * fall);
            // It hops a little as it lands, and gets smaller as it sinks.
            float size = bit.Size * (rest < 0 ? .8f : 1 + .35f * MathF.Exp(-14 * rest) - .45f * rest * rest);
            painter.Canvas.Save();
            painter.Canvas.Translate(at.X, -at.Y);
            painter.Canvas.RotateDegrees(bit.Turn + 200 * fall);
            // Opaque until rest is .75, then fading evenly to 0, so the bit is invisible by the
            // time Melt removes it.
            byte alpha = (byte)(255 * Math.Clamp(4 * (1 - MathF.Max(rest, 0)), 0, 1));
            painter.Draw(bit.Picture, SKRect.Create(-size / 2, -size / 2, size, size), new PictureLook(PictureStyle.Plain) { Tint = bit.Colour.WithAlpha(alpha) });
            painter.Canvas.Restore();
        }
    }

    public override void Clear() => bits.Clear();

    private Bit Drop(Vector2 at, Vector2 from, SKColor? colour)
    {
        var random = Stage.Current.Random;
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        // The square root spreads the bits evenly over the disc; without it they would crowd in
        // the middle.
        var place = at + recipe.Spread * MathF.Sqrt(random.NextSingle()) * new Vector2(cos, sin);
        var dye = colour ?? (recipe.Colours.Count > 0 ? recipe.Colours[random.Next(recipe.Colours.Count)] : SKColors.White);
        return new(SheetPlace.At(place, Slimer.NewPos), from, 0, recipe.Size.Pick(random), 360 * random.NextSingle(), dye,
            Stage.Current.Pictures[recipe.Bits[random.Next(recipe.Bits.Count)]]);
    }
}
