namespace Wubbix.App;

/// <summary>The drawn hand: five pictures, held by the tip of the finger, and the ring that a tap leaves.</summary>
internal sealed class FingerHand
{
    private const float Size = 200;

    public FingerHand()
    {
        Animator = new(FingerMoves.All);
        Pointer.Active = false;
        Target = new("FingerTarget", Rect.Centre(0, 0))
        {
            new Node("FingerAnimator", Rect.Centre(0, 0))
            {
                Animator,
                new Node("Hand", Rect.Centre(0, 0))
                {
                    Ring("WideRing"), Ring("Ring"),
                    Up(), Press(),
                    Drawing("UpFromLeft", "tutorial/hand-up-from-left", 21.2f, -41.8f),
                    Drawing("Down", "tutorial/hand-down", 4, 46.7f),
                    Drawing("DownFromLeft", "tutorial/hand-down-from-left", 30.7f, 35.4f),
                    Pointer, PathPointer,
                },
            },
        };
    }

    /// <summary>Moves about the canvas; the rest moves within it.</summary>
    public Node Target { get; }
    public Animator Animator { get; }

    /// <summary>At the tip of the finger; active while it presses.</summary>
    public Node Pointer { get; } = new("FingerPointer", Rect.Centre(0, 0));
    public Node PathPointer { get; } = new("FingerPointerPath", Rect.Centre(0, 0));

    /// <summary>A hand that can only tap and swipe, for whoever moves it.</summary>
    public static Node BuildTapping(string name) => new(name, Rect.Centre(0, 0)) { Ring("Ring"), Up(), Press() };

    private static Node Up() => Drawing("Up", "tutorial/hand-up", -21.3f, -41.7f);
    private static Node Press() => Drawing("Press", "tutorial/hand-press", -17.8f, -29.2f);

    /// <param name="tipX">The tip in the picture's box of 100 x 100, from its middle, y down.</param>
    private static Node Drawing(string name, string art, float tipX, float tipY)
    {
        const float Unit = Size / 100;
        return new Node(name, Rect.Centre(Size, Size).Shift(-tipX * Unit, tipY * Unit)) { new Image(art) }.Hidden();
    }

    private static Node Ring(string name) => new Node(name, Rect.Centre(120, 104)) { new Image("particles/ring") { Style = PictureStyle.Plain, Stretches = true } }.Hidden();
}
