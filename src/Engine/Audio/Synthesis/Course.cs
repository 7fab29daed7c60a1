/*
 * Holds the path of a value as pairs of sample and value, read from text or from a JSON number.
 * Parse splits the text at spaces and Point makes a pair of each piece. Line and Glide each start
 * a new CourseWalk over the same points, so one course can be followed many times.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>A value that moves: "880 440@60 300@200" is 440 after 60 ms, 300 after 200 ms. Notes are values too: "C5 E5@90".</summary>
[JsonConverter(typeof(Reader))]
public sealed class Course((int Sample, double Value)[] points)
{
    public static Course Parse(string text) => new([.. text.Split(' ').Select(Point)]);

    /// <summary>Moves by even steps, as loudness does.</summary>
    internal CourseWalk Line() => new(points, 1, byInterval: false);

    /// <summary>Moves by even intervals, as pitch does.</summary>
    internal CourseWalk Glide(double factor) => new(points, factor, byInterval: true);

    private static (int, double) Point(string text)
    {
        string[] parts = text.Split('@');
        // A capital letter marks a note, so "A4@90" goes through Note and "440@90" through Number.
        double value = char.IsAsciiLetterUpper(text[0]) ? Note.Hertz(Note.Parse(parts[0])) : Number(parts[0]);
        // Times count from the start of the course, not from the point before; a piece without @
        // lies at sample 0.
        return (parts.Length > 1 ? Synth.Samples(Number(parts[1])) : 0, value);
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private sealed class Reader : JsonConverter<Course>
    {
        public override Course Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number) return new Course([(0, reader.GetDouble())]);
            string text = reader.GetString() ?? "";
            try
            {
                return Parse(text);
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                // Empty text ends here too, since Point reads its first character.
                throw new JsonException($"\"{text}\" should be numbers or notes such as \"C5 E5@60\".", e);
            }
        }

        public override void Write(Utf8JsonWriter writer, Course value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
