using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>How a movement gets from its start (0) to its goal (1): one of the numbered curves, or a cubic one of the designer's own.</summary>
[JsonConverter(typeof(EaseConverter))]
public readonly record struct Ease
{
    /// <summary>Slow away, slow in: what moves when nothing else is said.</summary>
    public static readonly Ease Soft = EaseFunc.SineEaseInOut;

    /// <summary>How stickers come: past the goal, then softly back.</summary>
    public static readonly Ease Appear = Cubic(.2f, .9f, .3f, 1.3f);

    /// <summary>How stickers go.</summary>
    public static readonly Ease Leave = Cubic(.6f, 0, .9f, .4f);

    /// <summary>Stays, and jumps at the very end.</summary>
    public static readonly Ease Hold = new(Kind.Hold);

    private enum Kind : byte { Function, Cubic, Hold }

    private readonly Kind kind;
    private readonly EaseFunc function;
    private readonly float x1, y1, x2, y2;

    private Ease(Kind kind) => this.kind = kind;
    private Ease(EaseFunc function) => this.function = function;

    private Ease(float x1, float y1, float x2, float y2)
    {
        kind = Kind.Cubic;
        (this.x1, this.y1, this.x2, this.y2) = (Math.Clamp(x1, 0, 1), y1, Math.Clamp(x2, 0, 1), y2);
    }

    /// <summary>The curve from (0, 0) to (1, 1) with these two handles.</summary>
    public static Ease Cubic(float x1, float y1, float x2, float y2) => new(x1, y1, x2, y2);

    public static implicit operator Ease(EaseFunc function) => new(function);

    public float At(float progress) => kind switch
    {
        _ when progress <= 0 => 0,
        _ when progress >= 1 => 1,
        Kind.Hold => 0,
        Kind.Cubic => Bezier.Value(0, y1, y2, 1, CubicShare(progress)),
        _ => Easings.Interpolate(progress, function),
    };

    /// <summary>"Soft", "Appear", "Leave", "Hold", or the name of a numbered curve.</summary>
    public static Ease Named(string name) => name switch
    {
        nameof(Soft) => Soft,
        nameof(Appear) => Appear,
        nameof(Leave) => Leave,
        nameof(Hold) => Hold,
        _ => Enum.TryParse<EaseFunc>(name, out var function) ? function : throw new FormatException($"There is no ease {name}."),
    };

    // The curve's x rises steadily, so halving finds the share at which it passes the progress.
    private float CubicShare(float progress)
    {
        float low = 0, high = 1;
        for (int i = 0; i < 16; i++)
        {
            float middle = (low + high) / 2;
            if (Bezier.Value(0, x1, x2, 1, middle) < progress) low = middle;
            else high = middle;
        }
        return (low + high) / 2;
    }

    private sealed class EaseConverter : JsonConverter<Ease>
    {
        public override Ease Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) 
        {
            try { return Named(reader.GetString() ?? ""); }
            catch (FormatException e) { throw new JsonException(e.Message); }
        }

        public override void Write(Utf8JsonWriter writer, Ease value, JsonSerializerOptions options) => throw new NotSupportedException("Eases are only read.");
    }
}
