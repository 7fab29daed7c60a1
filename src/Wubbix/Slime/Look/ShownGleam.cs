using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What the surface reflected when that was drawn last: in a calm slime highlights drift by less than a pixel from frame to frame.</summary>
internal sealed class ShownGleam
{
    // In pixels of the glass ball.
    private const float HardlyMoved = 1;
    private const int HardlyFaded = 5;

    private SKPoint[] ballPlaces = [];
    private byte[] gleams = [];

    public void Keep(SKPoint[] newBallPlaces, byte[] newGleams)
    {
        if (gleams.Length != newGleams.Length) (ballPlaces, gleams) = (new SKPoint[newGleams.Length], new byte[newGleams.Length]);
        newBallPlaces.CopyTo(ballPlaces, 0);
        newGleams.CopyTo(gleams, 0);
    }

    public bool LooksLike(SKPoint[] newBallPlaces, byte[] newGleams)
    {
        if (gleams.Length != newGleams.Length) return false;
        for (int i = 0; i < gleams.Length; i++)
        {
            // The ball is black round each highlight, so nothing shows yet where one comes or goes.
            if (gleams[i] == 0 || newGleams[i] == 0) continue;
            if (Math.Abs(gleams[i] - newGleams[i]) > HardlyFaded) return false;
            var way = newBallPlaces[i] - ballPlaces[i];
            if (MathF.Abs(way.X) > HardlyMoved || MathF.Abs(way.Y) > HardlyMoved) return false;
        }
        return true;
    }
}
