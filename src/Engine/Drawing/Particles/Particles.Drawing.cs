/*
 * Draws the particles that the other half of the class moves, all in one atlas call. Views, places
 * and tints run parallel to the particle array and grow with it, so index i means the same
 * particle in each. Places are reckoned with y upwards and turned over only on the way to the
 * painter.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Particles
{
    private const float LargestOnSheet = 256;

    /// <summary>Of its length from the middle: a sticker with its shadow, however it turns.</summary>
    private const float Reach = 1.3f;

    private readonly SKPaint paint = new();
    /// <summary>
    /// Made at the first draw and kept; setting Recipe drops it, since art, size or style may
    /// differ.
    /// </summary>
    private ParticleSheet? sheet;
    private SKRect[] views = [];
    private SKRotationScaleMatrix[] places = [];
    private SKColor[] tints = [];

    public void Tell(Painter painter)
    {
        var goal = Goal;
        for (int i = 0; i < Count; i++)
        {
            ref readonly var p = ref particles[i];
            var place = PlaceOf(p, goal);
            float reach = Reach * SizeOf(p);
            painter.Tell(new(place.X - reach, -place.Y - reach, place.X + reach, -place.Y + reach), null);
        }
    }

    public void Draw(Painter painter)
    {
        if (Count == 0) return;
        sheet ??= MakeSheet(painter);
        var goal = Goal;
        for (int i = 0; i < Count; i++) Put(i, painter.Opacity, goal);
        // The arrays are drawn whole: what is left over has no size.
        Array.Clear(places, Count, places.Length - Count);
        // Modulate multiplies picture and tint, so white keeps the picture's own colours and the
        // tint's alpha fades it.
        painter.Canvas.DrawAtlas(sheet.Image, views, places, tints, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    private void Put(int i, float opacity, Vector2 goal)
    {
        ref var p = ref particles[i];
        var place = PlaceOf(p, goal);
        float scale = SizeOf(p) / sheet!.Length;
        var view = sheet.Views[View(p)];
        views[i] = view;
        // The turn is negated because the canvas's y runs down; half the view's size makes the
        // particle turn about its middle.
        places[i] = SKRotationScaleMatrix.Create(scale, -p.Turn * MathF.PI / 180, place.X, -place.Y, view.Width / 2, view.Height / 2);
        // The clamp keeps the product within a byte: alpha 255 at opacity .5 and curve .5 gives
        // 63.
        tints[i] = p.Colour.WithAlpha((byte)(p.Colour.Alpha * Math.Clamp(opacity * Recipe.OpacityOverLife.At(ShareOf(p)), 0, 1)));
    }

    private Vector2 Goal
    {
        get
        {
            var goal = Target is { IsGone: false } target ? Node.FromWorld(target.Position) : default;
            return new(goal.X, goal.Y);
        }
    }

    private Vector2 PlaceOf(in Particle p, Vector2 goal) => p.Age < p.Life ? p.Place + Swing(p) : Fly(p, goal);

    /// <summary>Length of its longer side.</summary>
    private float SizeOf(in Particle p) => p.Size * Recipe.SizeOverLife.At(ShareOf(p));

    /// <summary>
    /// Stays at 1 during the flight, which keeps the curves' last size and opacity.
    /// </summary>
    private static float ShareOf(in Particle p) => MathF.Min(1, p.Age / p.Life);

    /// <summary>
    /// The swing widens over the first second, so a particle starts exactly at its Place.
    /// </summary>
    private static Vector2 Swing(in Particle p) => new(p.Sway * MathF.Min(1, p.Age) * MathF.Sin(2 * MathF.PI * (p.SwayStart + p.Age * p.SwayRate)), 0);

    private Vector2 Fly(in Particle p, Vector2 goal)
    {
        var flight = Recipe.Flight!;
        float share = Easings.QuadraticEaseIn(Easings.Progress(p.Age - p.Life, flight.Seconds));
        var way = goal - p.FlightStart;
        // The factor 4 * share * (1 - share) peaks at 1 halfway: Arc .25 on a way of 200 bends out
        // 50. The sign flip makes ways to the left bend upwards too.
        var aside = new Vector2(-way.Y, way.X) * (flight.Arc * 4 * share * (1 - share)) * (way.X < 0 ? -1 : 1);
        return p.FlightStart + way * share + aside;
    }

    /// <summary>Paper turns over as it swings.</summary>
    private int View(in Particle p) => (int)((p.SwayStart + p.Age * (.7f + p.SwayRate)) * sheet!.Views.Length) % sheet.Views.Length;

    private ParticleSheet MakeSheet(Painter painter)
    {
        float pixels = Math.Clamp(Recipe.Size.To * painter.PixelScale, 8, LargestOnSheet);
        return ParticleSheet.Of(Stage.Pictures[Recipe.Art], Recipe.IsSticker ? PictureStyle.Sticker : PictureStyle.Plain, Recipe.Flutters, pixels);
    }
}
