using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>How the material's mesh looked when it was drawn last: a calm slime needn't be drawn anew in every frame.</summary>
internal sealed class ShownMesh
{
    // Less than half a pixel, in units of the world and in pixels of the texture.
    private const float HardlyMoved = .004f, HardlyShifted = .3f;

    // From one of the shades to the next.
    private const int HardlyToned = 5;

    private SKPoint[] places = [], texturePlaces = [];
    private SKColor[] tones = [];

    public void Keep(SKPoint[] newPlaces, SKPoint[] newTexturePlaces, SKColor[] newTones)
    {
        if (places.Length != newPlaces.Length)
            (places, texturePlaces, tones) = (new SKPoint[newPlaces.Length], new SKPoint[newPlaces.Length], new SKColor[newPlaces.Length]);
        newPlaces.CopyTo(places, 0);
        newTexturePlaces.CopyTo(texturePlaces, 0);
        newTones.CopyTo(tones, 0);
    }

    /// <summary>The material itself has changed.</summary>
    public void Forget() => places = [];

    public bool LooksLike(SKPoint[] newPlaces, SKPoint[] newTexturePlaces, SKColor[] newTones)
    {
        if (places.Length != newPlaces.Length) return false;
        for (int i = 0; i < places.Length; i++)
            if (!AreNear(places[i], newPlaces[i], HardlyMoved) || !AreNear(texturePlaces[i], newTexturePlaces[i], HardlyShifted) || !AreAlike(tones[i], newTones[i])) return false;
        return true;
    }

    private static bool AreNear(SKPoint a, SKPoint b, float most) => MathF.Abs(a.X - b.X) <= most && MathF.Abs(a.Y - b.Y) <= most;

    private static bool AreAlike(SKColor a, SKColor b) =>
        Math.Abs(a.Red - b.Red) <= HardlyToned && Math.Abs(a.Green - b.Green) <= HardlyToned && Math.Abs(a.Blue - b.Blue) <= HardlyToned;
}
