/*
 * Shows the progress as a bar that listens to two static events of StickerProgressData from
 * OnCreate to OnDestroy. New progress runs through Fill as a tween, while a reset or a waiting
 * sticker goes through Jump, which sets the bar at once. Both read Goal anew.
 */
namespace Wubbix.Collections;

/// <summary>Fills towards the next sticker, and stays full while one waits and once the player has them all.</summary>
public sealed class StickersProgressBar : Component
{
    public const float Height = 20;

    /// <summary>
    /// A fill takes about 1.43 seconds however far it goes. Progress up to .01 counts as a fresh
    /// start, to which the bar jumps instead of running backwards.
    /// </summary>
    private const float FillSeconds = 1 / .7f, Nothing = .01f;

    private readonly Bar bar = new() { Color = Palette.Marigold };
    private bool isInAnimation;

    private static float Goal => StickerProgressData.PendingRecieveSticker || StickerProgressData.IsAlbumComplete() ? 1 : StickerProgressData.NextStickerProgress;

    public static Node Build()
    {
        var progress = new StickersProgressBar();
        return new("StickerProgress", Rect.Centre(86, Height)) { progress.bar, progress };
    }

    protected override void OnCreate()
    {
        bar.Value = Goal;
        StickerProgressData.OnScoreChange += OnScoreChange;
        StickerProgressData.OnPendingStickerRecieve += OnPending;
    }

    protected override void OnDestroy()
    {
        StickerProgressData.OnScoreChange -= OnScoreChange;
        StickerProgressData.OnPendingStickerRecieve -= OnPending;
    }

    private void OnScoreChange()
    {
        if (StickerProgressData.NextStickerProgress > Nothing && !StickerProgressData.PendingRecieveSticker) Fill();
        else Jump();
    }

    private void OnPending(bool _) => Jump();

    private void Jump()
    {
        Tween.CancelAll(Node);
        // A flag left true by the cancelled tween would stop every later Fill.
        isInAnimation = false;
        bar.Value = Goal;
    }

    /// <summary>What comes while it fills is added when it gets there.</summary>
    private void Fill()
    {
        if (isInAnimation || bar.Value == Goal) return;
        isInAnimation = true;
        Node.Play(Motions.Hop);
        Tween.Value(Node, bar.Value, Goal, FillSeconds, value => bar.Value = value, EaseFunc.Linear, completed: () =>
        {
            // If progress went from .4 to .5 during a tween towards .4, the next call fills the
            // rest; it ends once bar and Goal are equal.
            isInAnimation = false;
            Fill();
        });
    }
}
