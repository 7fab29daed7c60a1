/*
 * Keeps copies of the places and strengths last handed to Keep, and LooksLike compares a new set
 * with them index by index, so small changes add up from call to call until Keep runs again.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What the surface reflected when it was drawn last.</summary>
internal sealed class ShownGloss
{
    // In pixels of the glass ball.
    private static readonly float HardlyMoved = float.Parse(Environment.GetEnvironmentVariable("HM") ?? "1", System.Globalization.CultureInfo.InvariantCulture);
    private const int HardlyFaded = 5;

    private SKPoint[] places = [];
    private byte[] gleams = [];

    public void Keep(SKPoint[] newPlaces, byte[] newGleams)
    {
        if (places.Length != newPlaces.Length) (places, gleams) = (new SKPoint[newPlaces.Length], new byte[newPlaces.Length]);
        newPlaces.CopyTo(places, 0);
        newGleams.CopyTo(gleams, 0);
    }

    public bool LooksLike(SKPoint[] newPlaces, byte[] newGleams)
    {
        if (places.Length != newPlaces.Length) return false;
        for (int i = 0; i < places.Length; i++)
        {
            // A spot with strength 0 on either side passes whatever its other values: 0 against
            // 200 counts as alike, 100 against 106 does not.
            if (Math.Min(gleams[i], newGleams[i]) == 0) continue;
            if (Math.Abs(gleams[i] - newGleams[i]) > HardlyFaded) return false;
            if (MathF.Abs(places[i].X - newPlaces[i].X) > HardlyMoved || MathF.Abs(places[i].Y - newPlaces[i].Y) > HardlyMoved) return false;
        }
        return true;
    }
}
