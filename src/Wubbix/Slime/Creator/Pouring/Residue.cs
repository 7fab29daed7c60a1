using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What has been poured onto the slime and isn't stirred in yet.</summary>
internal abstract class Residue(Slimer slimer)
{
    protected Slimer Slimer => slimer;

    public static Residue Of(Slimer slimer, PourRecipe recipe) =>
        recipe.Width > 0 ? new PouredThread(slimer, recipe) : new PouredBits(slimer, recipe);

    /// <summary>All of it has melted in.</summary>
    public abstract bool IsGone { get; }

    /// <summary>Lets more of it fall for so many seconds.</summary>
    public abstract void Lay(Vector2 at, Vector2 from, SKColor? colour, float seconds);
    public abstract void Melt(float seconds);
    public abstract void Draw(Painter painter);
    public abstract void Clear();
}
