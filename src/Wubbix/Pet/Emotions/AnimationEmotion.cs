namespace Wubbix.Pet;

/// <summary>An emotion that the pet can show for a day.</summary>
/// <param name="AnimationIndex">What the face knows it by.</param>
/// <param name="IsFree">Costs nothing where emotions have a price.</param>
public sealed record AnimationEmotion(string Icon, int AnimationIndex, bool IsFree, bool IsPositive)
{
    private string Key => "DailyEmotion." + AnimationIndex;

    public bool IsEmotionAnimationUnlocked => Stage.Current.Preferences.Has(Key);

    public void UnlockEmotionAnimation() => Stage.Current.Preferences.SetText(Key, "purchased");

    /// <summary>All that the face's acting knows.</summary>
    public static IReadOnlyList<AnimationEmotion> ReadAll() =>
    [
        .. Stage.Current.One<FaceScript>().Acting.Book.Clips.Values.Select(clip => clip.Emotion).OfType<FaceBook.EmotionText>()
            .Select(e => new AnimationEmotion(e.Icon, e.Index, e.Free, e.Positive)),
    ];
}
