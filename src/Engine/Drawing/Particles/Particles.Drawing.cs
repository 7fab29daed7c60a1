using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Particles
{
    private const float LargestOnSheet = 256;

    private readonly SKPaint paint = new();
    private ParticleSheet? sheet;
    private SKRect[] views = [];
    private SKRotationScaleMatrix[] places = [];
    private SKColor[] tints = [];

    public void Draw(Painter painter)
    {
        if (Count == 0) return;
        sheet ??= MakeSheet(painter);
        var goal = Target is { IsGone: false } target ? Node.FromWorld(target.Position) : default;
        for (int i = 0; i < Count; i++) Put(i, painter.Opacity, new(goal.X, goal.Y));
        // The arrays are drawn whole: what is left over has no size.
        Array.Clear(places, Count, places.Length - Count);
        painter.Canvas.DrawAtlas(sheet.Image, views, places, tints, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    private void Put(int i, float opacity, Vector2 goal)
    {
        ref var p = ref particles[i];
        float share = MathF.Min(1, p.Age / p.Life);
        var place = p.Age < p.Life ? p.Place + Swing(p) : Fly(p, goal);
        float scale = p.Size * Recipe.SizeOverLife.At(share) / sheet!.Length;
        var view = sheet.Views[View(p)];
        views[i] = view;
        places[i] = SKRotationScaleMatrix.Create(scale, -p.Turn * MathF.PI / 180, place.X, -place.Y, view.Width / 2, view.Height / 2);
        tints[i] = p.Colour.WithAlpha((byte)(p.Colour.Alpha * Math.Clamp(opacity * Recipe.OpacityOverLife.At(share), 0, 1)));
    }

    private static Vector2 Swing(in Particle p) => new(p.Sway * MathF.Min(1, p.Age) * MathF.Sin(2 * MathF.PI * (p.SwayStart + p.Age * p.SwayRate)), 0);

    private Vector2 Fly(in Particle p, Vector2 goal)
    {
        var flight = Recipe.Flight!;
        float share = Easings.QuadraticEaseIn(Easings.Progress(p.Age - p.Life, flight.Seconds));
        var way = goal - p.FlightStart;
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
