using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Look;

/// <summary>What data/face/clips.json holds, word for word.</summary>
public sealed record FaceBook(
    FaceBook.LayerText[] Layers, FaceSettings Settings, FaceBook.GroupText Groups,
    FaceBook.TransitionText[] Transitions, Dictionary<string, FaceBook.ClipText> Clips)
{
    public sealed record LayerText(string Name, string Start);

    /// <param name="Idle">The clips of resting, each with the flags that it needs.</param>
    public sealed record GroupText(Dictionary<string, Dictionary<string, bool>> Idle, string[] Needs, Dictionary<int, string> FoodEffects);

    /// <param name="On">A trigger, or with <paramref name="Is"/> a flag.</param>
    /// <param name="By">The number that chooses among several clips.</param>
    /// <param name="To">One clip or group, or a list of variants.</param>
    public sealed record TransitionText(
        string On, JsonElement To, string? By, string? Layer, bool? Is, Dictionary<string, bool>? If, string[]? From, string[]? Unless);

    /// <param name="Lasts">Seconds after which a clip that repeats gives way to the next.</param>
    /// <param name="Next">A clip, the group "idle", or what the food's effect says.</param>
    /// <param name="EnterAt">Seconds to skip when it follows a certain clip.</param>
    /// <param name="FrameRate">Told for pictures without motion between them.</param>
    public sealed record ClipText(
        string Layer, float Length, KeyText[]? Keys, float? LoopFrom, float? Lasts, JsonElement? Next, Dictionary<string, float>? EnterAt,
        EventText[]? Events, SoundText[]? Sounds, EffectText[]? Effects, ShakeText[]? Shakes, float? FrameRate, EmotionText? Emotion, BlendText? Blend);

    /// <param name="In">Seconds that the way to a pose takes at most.</param>
    public sealed record KeyText(float At, string? Pose, Dictionary<string, float>? Set, float? In, string? Ease);

    public sealed record EventText(float At, string Call, JsonElement? With);

    public sealed record SoundText(float At, string Play);

    /// <param name="Show">Particles of data/particles that come out of the mouth.</param>
    /// <param name="Jolt">How hard the jelly below is shaken.</param>
    public sealed record EffectText(float At, string? Show, float? Jolt);

    public sealed record ShakeText(string Of, float Size, float Hz, float? From, float? To, bool Steady);

    public sealed record EmotionText([property: JsonPropertyName("EmotionIndex")] int Index, string Icon, bool Positive, bool Free);

    /// <summary>Four mouths to mix while the pet repeats a voice.</summary>
    public sealed record BlendText(
        Dictionary<string, float> ClosedNarrow, Dictionary<string, float> ClosedWide, Dictionary<string, float> OpenNarrow, Dictionary<string, float> OpenWide);
}
