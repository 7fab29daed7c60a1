/*
 * Builds one node that holds an emitter for each picture in the theme's Rain. A theme without
 * pictures gets an empty node.
 */
namespace Wubbix.Progress;

/// <summary>Stickers of a theme rain down when the player moves on to it.</summary>
public static class StickerRain
{
    private static readonly ParticleRecipe Drops = new()
    {
        IsSticker = true, Duration = 1.1f, Rate = 7, Width = Canvas.BoardWidth, Height = 60, Life = 2.4f,
        Speed = new(420, 640), Direction = new(262, 278), Gravity = 420, Size = new(62, 100), Turn = new(-35, 35), Spin = new(-70, 70),
        OpacityOverLife = Curve.Linear((0, 1), (1, 1)),
    };

    public static Node Build(ThemeData theme)
    {
        var rain = new Node("TransitionAnimation", Rect.Top(0, 0).Shift(0, 90));
        // `with` copies the shared recipe and changes only its picture, so three pictures mean
        // three emitters, each at Rate 7.
        foreach (string picture in theme.Rain) rain.Add(new Node(picture, Rect.Centre(0, 0)) { new Particles(Drops with { Art = picture }) { StartsWhenShown = true } });
        return rain;
    }
}
