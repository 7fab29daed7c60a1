/*
 * Turns JSON text into calls of the Choreography and Clip builders. Read goes through layers and
 * states; for each state Add has ReadClip build the whole clip, then tells the choreography how
 * the state is reached and what follows it. Order matters, since the builders work on the layer
 * and state told last, and transitions are tried in the order they were added.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads a choreography from JSON: layer by layer the states, in the words of <see cref="Choreography"/> and <see cref="Clip"/>.
/// <code>
/// { "Base": {
///     "Popup": { "on": "Popup", "keys": { "y": [[0, -80], [0.3, 0, "BackEaseOut"]], "Shade/opacity": [[0.1, 1]] },
///                "calls": [[0.3, "Arrived"]], "cues": [[0, "PlaySound", "Plop"]], "then": "Idle" },
///     "Low":   { "while": "Low", "keys": { "turn": [[0.5, 4], [1, 0]] }, "loop": 0 } } }
/// </code>
/// </summary>
internal static class ChoreographyFile
{
    private sealed record StateText(
        bool Start, string? On, string? While, string[]? When, string? Then, float? After,
        Dictionary<string, JsonElement[][]>? Keys, JsonElement[][]? Calls, JsonElement[][]? Cues, float? Length, float? Loop);

    public static Choreography Read(string json)
    {
        var layers = DataFile.Parse<Dictionary<string, Dictionary<string, StateText>>>(json);
        Choreography? choreography = null;
        foreach (var (layer, states) in layers)
        {
            // The constructor already begins a layer, so the first name goes to it; Layer would
            // stack that one on an extra "Base".
            choreography = choreography?.Layer(layer) ?? new Choreography(layer);
            foreach (var (name, state) in states) Add(choreography, name, state);
        }
        return choreography ?? new Choreography();
    }

    private static void Add(Choreography choreography, string name, StateText state)
    {
        var clip = ReadClip(state);
        Condition[] when = [.. (state.When ?? []).Select(Condition.Parse)];
        // While ties its state to the layer's start state as named at that moment, so the start
        // state has to come before such states.
        if (state.Start) choreography.Start(name, clip);
        else if (state.While is { } condition) choreography.While(condition, clip, name);
        else if (state.On is { } trigger) choreography.On(trigger, clip, name, when);
        else choreography.State(name, clip);
        // Comes last because Then starts from the state just told and, without "after", waits for
        // the length of its finished clip.
        if (state.Then is { } next) choreography.Then(next, state.After);
    }

    private static Clip ReadClip(StateText state)
    {
        var clip = new Clip();
        foreach (var (path, keys) in state.Keys ?? [])
            foreach (var key in keys) AddKey(clip, path, key);
        foreach (var call in state.Calls ?? []) clip.Call(call[1].GetString()!, call[0].GetSingle(), Value(call));
        foreach (var cue in state.Cues ?? []) clip.Cue(cue[1].GetString()!, cue[0].GetSingle(), Value(cue));
        if (state.Length is { } length) clip.Lasting(length);
        if (state.Loop is { } from) clip.Loop(from);
        return clip;
    }

    private static void AddKey(Clip clip, string path, JsonElement[] key)
    {
        int slash = path.LastIndexOf('/');
        string what = path[(slash + 1)..];
        float at = key[0].GetSingle(), value = key[1].GetSingle();
        Ease? ease = key.Length > 2 ? Ease.Named(key[2].GetString()!) : null;
        // The clip remembers its node between keys, so each key sets it anew: "Shade/opacity"
        // gives "Shade" and "opacity", a bare "y" gives the animator's own node.
        clip.Of(slash < 0 ? "" : path[..slash]);
        if (what == "scale") clip.Scale(at, value, ease);
        else if (what.Contains('.')) clip.Key(Channel.Number, at, value, ease, what);
        else clip.Key(Enum.Parse<Channel>(what, ignoreCase: true), at, value, ease);
    }

    /// <summary>
    /// Numbers become float and ClipCaller converts them to the parameter's type; JSON null counts
    /// as no value, while an array or object throws.
    /// </summary>
    private static object? Value(JsonElement[] call) => call.Length < 3 ? null : call[2].ValueKind switch
    {
        JsonValueKind.Number => call[2].GetSingle(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => call[2].GetString(),
    };
}
