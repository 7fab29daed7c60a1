namespace Wubbix.Look;

/// <summary>What one clip does with the numbers of the face.</summary>
public sealed class FaceClip
{
    private const float ShakeComes = .12f, ShakeGoes = .2f;

    private readonly Track?[] tracks = new Track?[FacePose.Count];

    public required Clip Frame { get; init; }
    public required IReadOnlyList<Shake> Shakes { get; init; }

    /// <summary>Parts come a little earlier or later than the others, which keeps the face soft; none for pictures without motion.</summary>
    public required float[]? Lag { get; init; }

    /// <summary>A wave on top of what the keys say.</summary>
    /// <param name="IsSteady">It neither swells nor fades.</param>
    public readonly record struct Shake(FaceNumber[] Of, float Size, float Hz, float From, float To, bool IsSteady);

    public bool Moves(FaceNumber number) => tracks[(int)number] is not null;

    public void Add(FaceNumber number, ClipKey key) =>
        (tracks[(int)number] ??= new Track("", Channel.Number, number.ToString())).Add(key);

    /// <summary>Writes the face as it is after so many seconds of the clip; numbers that it doesn't move stay.</summary>
    /// <param name="met">the face that it began with</param>
    public void Show(FacePose face, FacePose met, double time)
    {
        for (int i = 0; i < tracks.Length; i++)
        {
            if (tracks[i] is not { } track) continue;
            var number = (FaceNumber)i;
            face[number] = track.At(Frame.Within(Math.Max(0, time - (Lag?[i] ?? 0))), met[number]);
        }
        for (int i = 0; i < Shakes.Count; i++) Add(face, Shakes[i], Frame.Within(time));
    }

    private static void Add(FacePose face, in Shake shake, float time)
    {
        if (time < shake.From || time > shake.To) return;
        float strength = shake.IsSteady ? 1 : MathF.Min(1, MathF.Min((time - shake.From) / ShakeComes, (shake.To - time) / ShakeGoes));
        float push = shake.Size * strength * MathF.Sin(MathF.Tau * shake.Hz * (time - shake.From));
        foreach (var number in shake.Of) face[number] += push;
    }
}
