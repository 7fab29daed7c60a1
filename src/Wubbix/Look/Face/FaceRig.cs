using System.Text.Json.Serialization;
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>What data/face/rig.json says about the face's numbers, colours and pieces.</summary>
public sealed class FaceRig
{
    private const float UsualWay = .3f;

    private readonly Book book = DataFile.Read<Book>("data/face/rig.json");

    /// <param name="Sides">There is one on the left and one on the right.</param>
    /// <param name="Lag">seconds that the part comes later than the others</param>
    /// <param name="Quick">seconds that the part takes at most on its way to a pose</param>
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    private sealed record Number(float Rest, bool Sides, float Lag, float? Quick);

    public sealed record Rider(float[] At, string[] Carries);

    /// <param name="Size">of the picture's 100-box</param>
    private sealed record Sticker(string Picture, float X, float Y, float Size);

    // Notes explain the words of the file.
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    private sealed record Book(
        Dictionary<string, Number> Numbers, Dictionary<string, SKColor> Colours, Dictionary<string, Rider> Riders,
        Dictionary<string, Sticker> Stickers, Dictionary<string, float[][]> Streams)
    {
        /// <summary>A plain face with open eyes that rides on the jelly in one piece.</summary>
        public Book() : this([], [], [], [], [])
        {
            foreach (string part in (string[])["eye", "iris", "pupil", "mouth", "wide", "smile"]) Numbers[part] = new(Rest: 1, Sides: false, Lag: 0, Quick: null);
            foreach (string place in (string[])["EyeL", "EyeR", "Mouth", "Nose", "Chin"]) Riders[place] = new([0, 0], []);
        }
    }

    public FaceRig()
    {
        foreach (var (name, number) in book.Numbers)
        {
            foreach (var part in Named(name))
            {
                Rest[part] = number.Rest;
                Lag[(int)part] = number.Lag;
                Quick[(int)part] = number.Quick ?? UsualWay;
            }
        }
    }

    public FacePose Rest { get; } = new();
    public float[] Lag { get; } = new float[FacePose.Count];
    public float[] Quick { get; } = new float[FacePose.Count];

    public IReadOnlyDictionary<string, Rider> Riders => book.Riders;
    public IReadOnlyDictionary<string, float[][]> Streams => book.Streams;

    /// <summary>The colour that stands for a tone in the drawing.</summary>
    public SKColor Drawn(string tone) => book.Colours.GetValueOrDefault(tone);

    /// <summary>What a name in the data means: a plain name of a pair means both.</summary>
    public FaceNumber[] Named(string name)
    {
        if (Enum.TryParse<FaceNumber>(name, ignoreCase: true, out var single)) return [single];
        if (Enum.TryParse<FaceNumber>(name + "L", ignoreCase: true, out var left)) return [left, left + 1];
        throw new FormatException($"The face has no number \"{name}\".");
    }

    public Puppet Draw()
    {
        var drawing = Puppet.Load("art/face/rig.svg");
        foreach (var (place, sticker) in book.Stickers)
            drawing[place].Sticker = (sticker.Picture, SKRect.Create(sticker.X - sticker.Size / 2, sticker.Y - sticker.Size / 2, sticker.Size, sticker.Size));
        return drawing;
    }
}
