using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Throws out small pictures by a recipe. Starting, stopping and clearing mean the emitters below its node too.</summary>
public sealed partial class Particles : Component, IAnimated, ITelling
{
    private readonly string? recipeName;
    private ParticleRecipe? recipe;
    private Particle[] particles = [];
    private float time, owed;
    private float? startDelay;
    private double nextDeparture;
    private Vector3 lastPosition;

    /// <param name="recipe">Name of a file in data/particles.</param>
    public Particles(string recipe) => recipeName = recipe;
    public Particles(ParticleRecipe recipe) => this.recipe = recipe;

    /// <summary>Change it for one emitter with <c>Recipe = Recipe with { ... }</c>.</summary>
    public ParticleRecipe Recipe
    {
        get => recipe ??= Stage.One<ParticleBook>()[recipeName!];
        set => (recipe, sheet) = (value, null);
    }

    /// <summary>Takes the place of the recipe's colours for those that come from now on.</summary>
    public SKColor? StartColour { get; set; }

    /// <summary>Seconds before the first, in place of the recipe's. It also holds back what has just been started.</summary>
    public float StartDelay
    {
        get => startDelay ?? Recipe.Delay;
        set
        {
            startDelay = value;
            if (IsEmitting && time <= 0) time = -value;
        }
    }

    /// <summary>Where flying ones land.</summary>
    public Node? Target { get; set; }

    /// <summary>Raised for each that has landed.</summary>
    public event Action? Landed;

    public bool StartsWhenShown { get; set; }

    public int Count { get; private set; }

    /// <summary>New ones are coming, or will after the delay.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>Something is still to come or to be seen, here or below.</summary>
    public bool IsPlaying => Any(Node, static p => p.IsEmitting || p.Count > 0);

    /// <summary>Starts unless it is emitting already.</summary>
    public void Play() => Each(Node, static p => p.Begin());

    /// <summary>No new ones; those that are out finish their life.</summary>
    public void Stop() => Each(Node, static p => p.IsEmitting = false);

    public void Clear() => Each(Node, static p => p.Count = 0);

    protected override void OnEnable()
    {
        lastPosition = Node.Position;
        if (StartsWhenShown) Begin();
    }

    protected override void OnDisable() => (IsEmitting, Count) = (false, 0);

    protected override void OnDestroy() => paint.Dispose();

    private void Begin()
    {
        if (IsEmitting || !IsLive) return;
        (IsEmitting, time, owed) = (true, -StartDelay, 0);
        if (particles.Length < Recipe.Most) Grow(Recipe.Most);
    }

    // ---- every frame

    public void Animate()
    {
        if (!IsEmitting && Count == 0) return;
        float seconds = Clock.Delta;
        if (Recipe.StaysBehind) StayBehind();
        Move(seconds);
        if (IsEmitting) Emit(seconds);
    }

    private void StayBehind()
    {
        var position = Node.Position;
        if (position == lastPosition) return;
        var local = Node.FromWorld(lastPosition);
        var shift = new Vector2(local.X, local.Y);
        for (int i = 0; i < Count; i++) particles[i].Place += shift;
        lastPosition = position;
    }

    private void Emit(float seconds)
    {
        float before = time;
        time += seconds;
        if (time < 0) return;
        Burst(before, time);
        owed += Recipe.Rate * MathF.Min(time - MathF.Max(before, 0), seconds);
        Add((int)owed);
        owed -= (int)owed;
        if (time < Recipe.Duration) return;
        if (Recipe.Repeats) BeginAgain(seconds);
        else IsEmitting = false;
    }

    /// <summary>The frame that ends a round reaches into the next.</summary>
    private void BeginAgain(float seconds)
    {
        time -= MathF.Max(Recipe.Duration, seconds);
        Burst(0, time);
    }

    /// <param name="to">Seconds after the start; what comes just then belongs to the next frame.</param>
    private void Burst(float from, float to)
    {
        for (int i = 0; i < Recipe.Bursts.Count; i++)
        {
            var burst = Recipe.Bursts[i];
            for (int cycle = 0; cycle < burst.Cycles; cycle++)
            {
                float at = burst.At + cycle * burst.Interval;
                if (at >= from && at < to) Add((int)MathF.Round(burst.Count.Pick(Stage.Random)));
            }
        }
    }

    private void Add(int count)
    {
        if (Count + count > particles.Length) Grow(Count + count);
        for (int i = 0; i < count; i++) particles[Count++] = Hatch();
    }

    private Particle Hatch()
    {
        var random = Stage.Random;
        var recipe = Recipe;
        var colour = StartColour ?? (recipe.Colours.Count > 0 ? recipe.Colours[random.Next(recipe.Colours.Count)] : SKColors.White);
        var (sin, cos) = MathF.SinCos(recipe.Direction.Pick(random) * MathF.PI / 180);
        float life = recipe.Life.Pick(random);
        return new()
        {
            Place = new(recipe.X + (random.NextSingle() - .5f) * recipe.Width, recipe.Y + (random.NextSingle() - .5f) * recipe.Height),
            Speed = new Vector2(cos, sin) * recipe.Speed.Pick(random),
            Life = recipe.Flight is { } flight ? Departure(life, flight) : life,
            Size = recipe.Size.Pick(random), Turn = recipe.Turn.Pick(random), Spin = recipe.Spin.Pick(random),
            Sway = recipe.Sway.Pick(random), SwayRate = recipe.SwayRate.Pick(random), SwayStart = random.NextSingle(),
            Colour = colour,
        };
    }

    /// <summary>Those that fly to a target leave one after the other.</summary>
    private float Departure(float life, ParticleFlight flight)
    {
        nextDeparture = Math.Max(nextDeparture, Clock.Time + life);
        float wait = (float)(nextDeparture - Clock.Time);
        nextDeparture += flight.Apart;
        return wait;
    }

    private void Move(float seconds)
    {
        var recipe = Recipe;
        float slowing = MathF.Exp(-recipe.Drag * seconds), flying = recipe.Flight is null || Target is null ? 0 : recipe.Flight.Seconds;
        int kept = 0, landed = 0;
        for (int i = 0; i < Count; i++)
        {
            var p = particles[i];
            bool wasOut = p.Age < p.Life;
            p.Age += seconds;
            if (p.Age >= p.Life + flying)
            {
                if (flying > 0) landed++;
                continue;
            }
            p.Turn += p.Spin * seconds;
            if (p.Age < p.Life)
            {
                p.Speed = (p.Speed - new Vector2(0, recipe.Gravity * seconds)) * slowing;
                p.Place += p.Speed * seconds;
            }
            else if (wasOut) p.FlightStart = p.Place;
            particles[kept++] = p;
        }
        Count = kept;
        for (; landed > 0; landed--) Landed?.Invoke();
    }

    private void Grow(int count)
    {
        Array.Resize(ref particles, count);
        Array.Resize(ref views, count);
        Array.Resize(ref places, count);
        Array.Resize(ref tints, count);
    }

    private static void Each(Node node, Action<Particles> act)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Particles p) act(p);
        for (int i = 0; i < node.Children.Count; i++) Each(node.Children[i], act);
    }

    private static bool Any(Node node, Func<Particles, bool> fits)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Particles p && fits(p)) return true;
        for (int i = 0; i < node.Children.Count; i++)
            if (Any(node.Children[i], fits)) return true;
        return false;
    }
}
