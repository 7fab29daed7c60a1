/*
 * Builds the choreography in the constructor, layer by layer: first the states, then the book's
 * transitions, then what follows when a clip runs out, and last, for Expressions alone, changes
 * among the idle clips. As higher entries win, this order decides which one is taken. Add and
 * AddNext turn text into a Transition without a goal; Go fills in the goal and registers it.
 */
using System.Text.Json;

namespace Wubbix.Look;

/// <summary>Turns the transitions of the book into a choreography. The list is read from the top: what stands higher wins.</summary>
public sealed class FacePlan
{
    private const string Idle = "idle", Needs = "needs", Expressions = "Expressions";

    private readonly FaceBook book;
    private readonly string[] idles;

    // What higher transitions led to isn't cut off by a lower flag, and a flag that is up holds off all lower triggers.
    private readonly HashSet<string> reached = [];
    private readonly List<Condition> heldOff = [];

    public FacePlan(FaceBook book, IReadOnlyDictionary<string, FaceClip> clips)
    {
        this.book = book;
        idles = [.. book.Groups.Idle.Keys];
        Choreography = new Choreography(book.Layers[0].Name);
        foreach (var layer in book.Layers)
        {
            if (layer != book.Layers[0]) Choreography.Layer(layer.Name);
            Choreography.TopFirst().Start(layer.Start, clips[layer.Start].Frame);
            foreach (var (name, text) in book.Clips)
                if (text.Layer == layer.Name && name != layer.Start) Choreography.State(name, clips[name].Frame);
            AddTransitions(layer.Name);
        }
    }

    public Choreography Choreography { get; }

    private void AddTransitions(string layer)
    {
        reached.Clear();
        heldOff.Clear();
        foreach (var transition in book.Transitions)
            if ((transition.Layer ?? Expressions) == layer) Add(transition);
        foreach (var (name, text) in book.Clips)
            if (text.Layer == layer && text.Next is { } next) AddNext(name, text, next);
        // With neither trigger nor time, a resting clip gives way as soon as another's flags fit.
        // It comes last so that any other way out goes first.
        if (layer == Expressions) Go(Idle, new("") { From = idles });
    }

    private void Add(FaceBook.TransitionText text)
    {
        var conditions = (text.If ?? []).Select(flag => Flag(flag.Key, flag.Value));
        bool isTrigger = text.Is is null;
        if (text.Is is { } value) conditions = conditions.Prepend(Flag(text.On, value));
        string[] unless = Spell(text.Unless);
        bool cutsAll = !isTrigger && text.From is null;
        // Copies the claims of higher entries before Go adds this entry's own goals, so variants
        // of one list can still replace each other.
        var way = new Transition("")
        {
            Trigger = isTrigger ? text.On : null,
            From = Spell(text.From),
            Unless = cutsAll ? [.. unless, .. reached] : unless,
            When = [.. conditions, .. isTrigger ? heldOff : []],
        };
        if (text.To.ValueKind == JsonValueKind.String) Go(text.To.GetString()!, way);
        else
            foreach (var (i, to) in text.To.EnumerateArray().Index())
                Go(to.GetString()!, way with { When = [.. way.When, $"{text.By}={i}"] });
        // After an entry with On "Sleep" and Is true, lower triggers also need "!Sleep". The If
        // conditions don't count here.
        if (cutsAll) heldOff.Add(Flag(text.On, !text.Is!.Value));
    }

    /// <summary>To a clip, or to that clip of a group whose flags fit. It never leads to what plays already.</summary>
    private void Go(string to, Transition way)
    {
        if (to == Idle)
        {
            foreach (var (idle, flags) in book.Groups.Idle)
                Go(idle, way with { When = [.. way.When, .. flags.Select(flag => Flag(flag.Key, flag.Value))] });
            return;
        }
        reached.Add(to);
        // These come before the general way, which would otherwise win and start the clip without
        // the skip.
        foreach (var (after, seconds) in book.Clips[to].EnterAt ?? [])
            Choreography.Go(way with { To = to, From = [after], Skip = seconds });
        // Without its own goal in Unless, a flag that stays up would keep restarting the clip.
        Choreography.Go(way with { To = to, Unless = [.. way.Unless, to] });
    }

    private void AddNext(string name, FaceBook.ClipText text, JsonElement next)
    {
        // A clip with Length 2 and Lasts 6 goes on after 6 seconds, without Lasts after 2.
        var way = new Transition("") { From = [name], After = text.Lasts ?? text.Length };
        if (next.ValueKind == JsonValueKind.String) Go(next.GetString()!, way);
        else
        {
            foreach (var (effect, clip) in book.Groups.FoodEffects) Go(clip, way with { When = [$"FoodEffect={effect}"] });
            // Catches effects without an entry, so it must follow the conditional ones; a missing
            // key 0 throws.
            Go(book.Groups.FoodEffects[0], way);
        }
    }

    private string[] Spell(string[]? names) =>
        [.. (names ?? []).SelectMany(name => name switch { Idle => idles, Needs => book.Groups.Needs, _ => [name] })];

    private static Condition Flag(string name, bool value) => value ? name : "!" + name;
}
