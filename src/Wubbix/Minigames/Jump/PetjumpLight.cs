using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Light rings that mark the friend, in the lightest tone of the sky.</summary>
internal sealed class PetjumpLight(PetjumpBackground sky) : Component, IPrinted
{
    private static readonly (float Radius, byte Opacity)[] Rings = [(190, 40), (130, 70)];

    public void Draw(Painter painter)
    {
        foreach (var (radius, opacity) in Rings) painter.DrawPill(new(-radius, -radius, radius, radius), sky.Theme.Bottom.WithAlpha(opacity));
    }
}
