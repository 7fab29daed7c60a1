using System.Numerics;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>
/// Foam on the jelly. Puffs run into one another, ride along when the jelly moves, and melt away after a while. On the
/// pet's head they pile up to a hairdo.
/// </summary>
public sealed class Foam : Component, IUpdated, ITelling
{
    // Seconds in the life of a puff.
    private const float PopUp = .16f, ShortestLife = 2.6f, LongestLife = 4.4f, Melting = 1.1f, HairLife = 4.5f, HairMelting = 3;

    // Pixels of the drawing boards.
    private const float SmallestPuff = 9, LargestPuff = 24, Apart = 22, Spread = 24;

    private const int LoosePuffs = 260, PuffsAtOnce = 4;

    private static readonly SKColor Face = new(0xFFFFF6F6), Shade = new(0xFFFFCBD3), Shadow = Palette.Ink.WithAlpha(16);

    // The hairdo comes after the loose ones.
    private readonly Puff[] puffs = new Puff[LoosePuffs + FoamHair.Puffs.Length];
    private readonly Particles burst = new("clean-spot");
    private Slimer? slimer;
    private int next, hairCount;
    private Vector2 lastRub;

    /// <param name="Place">on the jelly at rest, in pixels, y down</param>
    /// <param name="Vertex">of the jelly that carries it</param>
    private record struct Puff(Vector2 Place, int Vertex, float Radius, float Life, float Melting)
    {
        public float Age;

        /// <summary>Pops up, stays and melts.</summary>
        public readonly float RadiusNow => Age < PopUp
            ? Radius * Easings.Interpolate(Age / PopUp, EaseFunc.BackEaseOut)
            : Radius * Math.Clamp((Life - Age) / Melting, 0, 1);
    }

    /// <summary>None until the pet's scene is there.</summary>
    public static Foam? Instance => Stage.Current.Scenes.Get<Foam>();

    public static Node Build()
    {
        var foam = new Foam();
        var node = new Node("Foam") { foam, new Node("Burst") { foam.burst } };
        node.Scale = PetScene.Pixel;
        return node;
    }

    /// <summary>The sponge goes over a place of the world.</summary>
    public void Rub(Vector3 place)
    {
        var at = new Vector2(place.X, -place.Y) / PetScene.Pixel;
        if (Vector2.Distance(at, lastRub) < Apart) return;
        lastRub = at;
        var skin = at - Shift(VertexBelow(at));
        if (FoamHair.IsOnHead(skin)) GrowHair();
        var middle = skin + new Vector2(Draw(-Spread, Spread), Draw(-Spread, Spread));
        float life = Draw(ShortestLife, LongestLife);
        for (int i = 0; i < PuffsAtOnce; i++)
        {
            // A large one in the middle, smaller ones leaning on it.
            float radius = i == 0 ? LargestPuff : Draw(SmallestPuff, LargestPuff), turn = Draw(0, 2 * MathF.PI);
            var aside = i == 0 ? default : LargestPuff * new Vector2(MathF.Cos(turn), .6f * MathF.Sin(turn));
            Put(next, middle + aside, radius, life, Melting);
            next = (next + 1) % LoosePuffs;
        }
    }

    /// <summary>The last of a spot has gone.</summary>
    public void Burst(Vector3 place)
    {
        burst.Node.Position = place;
        burst.Stop();
        burst.Play();
    }

    public void Update()
    {
        foreach (ref var puff in puffs.AsSpan()) puff.Age += Clock.Delta;
        if (hairCount > 0 && puffs[LoosePuffs].RadiusNow <= 0) hairCount = 0;
    }

    public void Tell(Painter painter)
    {
        if (Array.Exists(puffs, static puff => puff.RadiusNow > 0)) painter.TellOfMovement();
    }

    public void Draw(Painter painter)
    {
        // Each tone of all puffs together, so that they run into one.
        DrawAll(painter.Canvas, painter.Fill(Shadow), 1.08f, new(0, .3f));
        DrawAll(painter.Canvas, painter.Fill(Shade), 1, default);
        DrawAll(painter.Canvas, painter.Fill(Face), .86f, new(-.06f, -.07f));
        DrawCurls(painter.Canvas, painter.Line(Shade, 3));
    }

    protected override void OnStart() => slimer = Slimer.Instance;

    /// <summary>One more puff; those that are there stay for longer.</summary>
    private void GrowHair()
    {
        for (int i = 0; i < hairCount; i++) puffs[LoosePuffs + i].Age = MathF.Min(puffs[LoosePuffs + i].Age, PopUp);
        if (hairCount == FoamHair.Puffs.Length) return;
        var (place, radius) = FoamHair.Puffs[hairCount];
        Put(LoosePuffs + hairCount++, place, radius, HairLife, HairMelting);
    }

    private void Put(int index, Vector2 place, float radius, float life, float melting) =>
        puffs[index] = new(place, VertexBelow(place), radius, life, melting);

    private static int VertexBelow(Vector2 place) => Slimer.VertexBelow(new Vector3(place.X, -place.Y, 0) * PetScene.Pixel);

    /// <param name="aside">in radii</param>
    private void DrawAll(SKCanvas canvas, SKPaint paint, float size, Vector2 aside)
    {
        foreach (ref readonly var puff in puffs.AsSpan())
        {
            float radius = puff.RadiusNow;
            if (radius <= 0) continue;
            var at = PlaceOf(puff) + aside * radius;
            canvas.DrawCircle(at.X, at.Y, radius * size, paint);
        }
    }

    private void DrawCurls(SKCanvas canvas, SKPaint paint)
    {
        const float Part = .52f, Start = 20, Sweep = 110;
        for (int i = 0; i < puffs.Length; i++)
        {
            if (puffs[i].Radius < LargestPuff) continue;
            var at = PlaceOf(puffs[i]);
            float radius = puffs[i].RadiusNow * Part;
            canvas.DrawArc(new SKRect(at.X - radius, at.Y - radius, at.X + radius, at.Y + radius), Start, Sweep, false, paint);
        }
    }

    private Vector2 PlaceOf(in Puff puff) => puff.Place + Shift(puff.Vertex);

    /// <summary>How far the jelly has moved there.</summary>
    private Vector2 Shift(int vertex)
    {
        if (slimer is not { OrigPos.Length: > 0 }) return default;
        var moved = (slimer.NewPos[vertex] - slimer.OrigPos[vertex]) / PetScene.Pixel;
        return new(moved.X, -moved.Y);
    }

    private float Draw(float from, float to) => from + (to - from) * Stage.Random.NextSingle();
}
