/*
 * Blends the mouth of a spoken sound into a face that already has its numbers. The constructor
 * reads four extreme mouths from one clip's blend; Speak mixes them by width and loudness and
 * overwrites the pose in place.
 */
using static Wubbix.Look.FaceMath;

namespace Wubbix.Look;

/// <summary>The mouth that repeats a voice: loudness opens it, two widths give it vowels.</summary>
public sealed class FaceVoice
{
    private const string Clip = "PetFaceVoiceMouth";

    // Any louder and the voice has the mouth wholly to itself.
    private const float FullSay = .25f;

    private readonly Part[] parts;

    private readonly record struct Part(FaceNumber Number, float ClosedNarrow, float ClosedWide, float OpenNarrow, float OpenWide);

    public FaceVoice(FaceActing acting)
    {
        var blend = acting.Book.Clips[Clip].Blend!;
        var rest = acting.Pose("rest");
        parts = [.. blend.OpenNarrow.Keys.Select(name =>
        {
            var number = Enum.Parse<FaceNumber>(name, ignoreCase: true);
            // A number missing from one of the mouths takes its resting value there; the keys of
            // OpenNarrow alone decide which numbers take part.
            float Of(Dictionary<string, float> mouth) => mouth.GetValueOrDefault(name, rest[number]);
            return new Part(number, Of(blend.ClosedNarrow), Of(blend.ClosedWide), Of(blend.OpenNarrow), Of(blend.OpenWide));
        })];
    }

    public void Speak(FacePose face, float weight, float loudness, float closedWide, float openWide)
    {
        // Loudness counts twice: at .1 with weight 1 the mouth is a tenth open, and that shape
        // takes over .1 / .25 = .4 of the face.
        float say = weight * MathF.Min(1, loudness / FullSay);
        if (say <= 0) return;
        foreach (ref readonly var part in parts.AsSpan())
        {
            float closed = Mix(part.ClosedNarrow, part.ClosedWide, closedWide), open = Mix(part.OpenNarrow, part.OpenWide, openWide);
            face[part.Number] = Mix(face[part.Number], Mix(closed, open, Math.Clamp(loudness, 0, 1)), say);
        }
    }
}
