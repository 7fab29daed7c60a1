using System.Text.Json;

namespace Wubbix.Look;

/// <summary>The pet's acting, read from data/face: all poses, all clips, and what leads from one to the other.</summary>
public sealed class FaceActing
{
    // Keys of one moment may stand a little apart and still start from the same key before.
    private const float SameMoment = .04f;

    private readonly FaceRig rig;
    private Dictionary<string, FacePose> poses = [];
    private Dictionary<string, FaceClip> clips = [];

    public FaceActing(FaceRig rig)
    {
        this.rig = rig;
        DataFile.ReadOrNull<Dictionary<string, Dictionary<string, float>>>("data/face/poses.json", Learn);
        if (DataFile.ReadOrNull<FaceBook>("data/face/clips.json", Learn) is null) Learn(new FaceBook());
    }

    public FaceBook Book { get; private set; } = null!;
    public Choreography Plan { get; private set; } = null!;

    public FaceClip this[string clip] => clips[clip];

    public IReadOnlyDictionary<string, FacePose> Poses => poses;

    /// <summary>A whole face. Without the file of poses the pet rests.</summary>
    public FacePose Pose(string name) => poses.Count == 0 ? rig.Rest : poses[name];

    private bool Learn(Dictionary<string, Dictionary<string, float>> texts)
    {
        poses = texts.ToDictionary(p => p.Key, p => ReadPose(p.Value));
        return true;
    }

    private bool Learn(FaceBook book)
    {
        clips = book.Clips.ToDictionary(c => c.Key, c => ReadClip(c.Value));
        Plan = new FacePlan(book, clips).Choreography;
        Book = book;
        return true;
    }

    private FacePose ReadPose(Dictionary<string, float> values)
    {
        var pose = new FacePose();
        pose.Take(rig.Rest);
        foreach (var (number, value) in Spell(values)) pose[number] = value;
        return pose;
    }

    /// <summary>Plain names of pairs come first, so that a single side wins over them.</summary>
    private IEnumerable<(FaceNumber, float)> Spell(Dictionary<string, float>? values) =>
        (values ?? []).Select(v => (Numbers: rig.Named(v.Key), v.Value)).OrderByDescending(v => v.Numbers.Length)
            .SelectMany(v => v.Numbers.Select(number => (number, v.Value)));

    private FaceClip ReadClip(FaceBook.ClipText text)
    {
        var clip = new FaceClip
        {
            Frame = ReadFrame(text),
            Shakes = [.. (text.Shakes ?? []).Select(s => new FaceClip.Shake(rig.Named(s.Of), s.Size, s.Hz, s.From ?? 0, s.To ?? text.Length, s.Steady))],
            Lag = text.FrameRate is null ? rig.Lag : null,
        };
        var last = new float[FacePose.Count];
        foreach (var key in text.Keys ?? [])
        {
            float before = text.Keys!.Where(k => k.At < key.At - SameMoment).Select(k => k.At).DefaultIfEmpty(0).Max();
            foreach (var (number, value) in ValuesAt(key)) AddKey(clip, key, number, value, before, ref last[(int)number]);
        }
        return clip;
    }

    /// <summary>A key with a pose sets the whole face, one without only what it names.</summary>
    private Dictionary<FaceNumber, float> ValuesAt(FaceBook.KeyText key)
    {
        var values = new Dictionary<FaceNumber, float>();
        if (key.Pose is not null)
            foreach (var number in Enum.GetValues<FaceNumber>()) values[number] = Pose(key.Pose)[number];
        foreach (var (number, value) in Spell(key.Set)) values[number] = value;
        return values;
    }

    private void AddKey(FaceClip clip, FaceBook.KeyText key, FaceNumber number, float value, float before, ref float last)
    {
        bool isPosed = key.Pose is not null && number != FaceNumber.Run;
        float begin = isPosed ? MathF.Max(last, MathF.Max(key.In is null ? before : 0, key.At - (key.In ?? rig.Quick[(int)number]))) : last;
        clip.Add(number, new(key.At, value, number == FaceNumber.Run ? EaseFunc.Linear : ReadEase(key.Ease), key.At - begin));
        last = key.At;
    }

    private static Ease ReadEase(string? name) => name switch
    {
        null or "soft" => Ease.Soft,
        "line" => EaseFunc.Linear,
        "in" => EaseFunc.CubicEaseIn,
        "out" => EaseFunc.CubicEaseOut,
        "over" => EaseFunc.BackEaseOut,
        "hold" => Ease.Hold,
        _ => throw new FormatException($"The face knows no ease \"{name}\"."),
    };

    /// <summary>The clip's length, its calls, sounds and particles.</summary>
    private static Clip ReadFrame(FaceBook.ClipText text)
    {
        var frame = new Clip().Lasting(text.Length);
        if (text.LoopFrom is { } from) frame.Loop(from);
        foreach (var call in text.Events ?? [])
        {
            // States of the eyelids come as numbers. A blink that is due at a certain moment makes no sense later; everything else somebody waits for.
            if (call.With is { ValueKind: JsonValueKind.Number } state) frame.Cue(call.Call, call.At, state.GetInt32());
            else frame.Call(call.Call, call.At, call.With is { } with ? with.GetBoolean() : null);
        }
        foreach (var sound in text.Sounds ?? []) frame.Cue(nameof(IFaceActor.PlaySound), sound.At, sound.Play);
        foreach (var effect in text.Effects ?? [])
        {
            if (effect.Show is not null) frame.Cue(nameof(IFaceActor.ShowEffect), effect.At, effect.Show);
            if (effect.Jolt is { } force) frame.Cue(nameof(IFaceActor.JoltJelly), effect.At, force);
        }
        return frame;
    }
}
