using System.Numerics;

namespace Wubbix.Services;

/// <summary>Shows in a film where to tap or swipe.</summary>
public sealed class FingerTweener : Component
{
    private const float FadeIn = .25f;

    private readonly Node finger = FingerHand.BuildTapping("Finger");

    /// <summary>None while no film is shown.</summary>
    public static FingerTweener? Instance => Stage.Current.Scenes.Get<FingerTweener>();

    public static Node Build()
    {
        var tweener = new FingerTweener();
        return new Node("FingerTweener", Rect.Centre(0, 0)) { tweener, tweener.finger }.Hidden();
    }

    public void Tap(Vector2 pos, bool loop)
    {
        const float Held = .2f, Apart = .4f, End = FadeIn + Held + Apart;
        var clip = Begin(pos).Of("Press").Show(FadeIn).Hide(FadeIn + Held).Of("Up").Hide(FadeIn).Show(FadeIn + Held);
        FingerMoves.Spread(clip.Of("Ring"), FadeIn, .75f, .35f);
        clip.Lasting(End);
        // From the second time on the hand is there already; it only waits as long as it took to appear.
        if (loop) clip.Lasting(End + FadeIn).Loop(FadeIn);
        Node.Play(clip);
    }

    public void Swipe(Vector2 from, Vector2 to, bool loop)
    {
        const float Way = .7f, Arrived = FadeIn + Way, Gone = Arrived + .25f;
        var clip = Begin(from).Of("Press").Show(FadeIn).Hide(Arrived).Of("Up").Hide(FadeIn).Show(Arrived)
            .Of("Finger").Move(FadeIn, Vector2.Zero).Move(Arrived, to - from, EaseFunc.CubicEaseInOut).Opacity(Arrived, 1).Opacity(Gone, 0);
        Node.Play(loop ? clip.Loop() : clip);
    }

    public void Hide() => Node.Active = false;

    private Clip Begin(Vector2 pos)
    {
        Hide();
        Node.Rect!.Position = pos;
        Node.Active = true;
        return new Clip().Of("Up").Show().Of("Finger").Opacity(0, 0).Opacity(FadeIn, 1);
    }
}
