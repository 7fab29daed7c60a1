using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Look;

/// <summary>What data/face/clips.json holds, word for word. Notes explain the words there.</summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
public sealed record FaceBook(
    FaceBook.LayerText[] Layers, FaceSettings Settings, FaceBook.GroupText Groups,
    FaceBook.TransitionText[] Transitions, Dictionary<string, FaceBook.ClipText> Clips)
{
    // What other parts of the face ask for by name.
    private const string VoiceMouth = "PetFaceVoiceMouth", Photo = "PetPhoto";

    /// <summary>A face that only rests.</summary>
    public FaceBook() : this(
        [new("Base", "Breathe"), new("Expressions", "Rest"), new("Poke", "Poke"), new("VoiceRepeat", VoiceMouth), new("DailyEmotions", "Emotion"), new("Blink", "Blink"), new("Photo", Photo)],
        new(2, 5, .09f, .04f, .12f, 2, 5, .5f, 2), new([], [], []), [], [])
    {
        foreach (var layer in Layers) Clips[layer.Start] = new(layer.Name, Length: 1, [new(0, "rest")], LoopFrom: 0);
        Clips[VoiceMouth] = Clips[VoiceMouth] with { Blend = new([], [], [], []) };
        Clips[Photo] = Clips[Photo] with { FrameRate = 1 };
    }

    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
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
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    public sealed record ClipText(
        string Layer, float Length, KeyText[]? Keys = null, float? LoopFrom = null, float? Lasts = null, JsonElement? Next = null, Dictionary<string, float>? EnterAt = null,
        EventText[]? Events = null, SoundText[]? Sounds = null, EffectText[]? Effects = null, ShakeText[]? Shakes = null, float? FrameRate = null, EmotionText? Emotion = null, BlendText? Blend = null);

    /// <param name="In">Seconds that the way to a pose takes at most.</param>
    public sealed record KeyText(float At, string? Pose, Dictionary<string, float>? Set = null, float? In = null, string? Ease = null);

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
