/*
 * One of the pillows from which the player picks a number. Build makes the node tree and ties the
 * button to the caller's action; afterwards Set gives the pillow a number and lets it drop in
 * after a delay, and the ShowRight, ShowWrong, ShowRevealRight and ShowFaint methods give the
 * verdict. Each look is a paper style, a text style and an optional mark, set together by Look,
 * while the animator moves the pillow. The pillow keeps its last look until the next Set.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A pillow with a number.</summary>
public sealed class SheepAnswer : Component
{
    private const string Outline = "M-66 -50C-78 -58 -88 -52 -84 -40C-80 -18 -80 12 -84 34C-88 48 -76 54 -64 48C-34 41 34 41 64 48C76 54 88 48 84 34C80 12 80 -18 84 -40C88 -52 78 -58 66 -50C34 -42 -34 -42 -66 -50Z";
    private const string Folds = "M-74 -38Q-62 -34 -54 -36M-74 34Q-62 28 -54 30M74 -38Q62 -34 54 -36M74 34Q62 28 54 30";

    public const float Width = 168, Height = 96;

    private const string WAIT = "Wait", SHOW = "Show", HIDE = "Hide", RIGHT = "Right", WRONG = "Wrong", REVEAL = "Reveal";

    /// <summary>
    /// Shared by all answers: the looks differ only in the colours of face and shade.
    /// </summary>
    private static readonly PaperStyle
        Linen = Pillow(new(0xFFFFF9EF), new(0xFFEBD3D9)), Gold = Pillow(Palette.Marigold, Palette.DeepMarigold), Red = Pillow(Palette.Tomato, Palette.DeepTomato),
        Butter = Pillow(new(0xFFFFEDBF), Palette.Marigold), Pale = Pillow(new(0xFFEADBE2), new(0xFFCDB4C6));

    private static readonly TextStyle Dark = TextStyle.Number with { Size = 40, Weight = 150 }, Light = Dark with { Color = Palette.Paper }, Faint = Dark with { Color = new(0xFFA98BA3) };

    /// <summary>
    /// The clips find their target by the name "Pillow", so the node in Build must keep it. Only
    /// that child is hidden and moved; the root with CoinsSrc and FingerPos stays in place.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(WAIT, new Clip().Of("Pillow").Hide())
        .On(WAIT)
        .On(SHOW, new Clip().Of("Pillow").Show().Y(0, 60).Scale(0, .6f).Y(.12f, 0, EaseFunc.QuadraticEaseIn).Scale(.12f, 1).ScaleY(.18f, .82f).ScaleX(.18f, 1.06f).ScaleY(.3f, 1.04f).ScaleX(.3f, 1).ScaleY(.38f, 1))
        .On(HIDE, new Clip().Of("Pillow").Scale(.16f, 0, EaseFunc.QuadraticEaseIn).Hide(.16f))
        .On(RIGHT, new Clip().Of("Pillow").Show().Y(.1f, 24, EaseFunc.QuadraticEaseOut).Scale(.1f, 1.12f).Y(.24f, 0, EaseFunc.QuadraticEaseIn).Scale(.3f, 1))
        .On(WRONG, new Clip().Of("Pillow").Show().X(.05f, -9).X(.13f, 9).X(.21f, -6).X(.29f, 4).X(.36f, 0))
        .On(REVEAL, new Clip().Of("Pillow").Show().Scale(.3f, 1).Scale(.42f, 1.1f).Scale(.6f, 1));

    private readonly Animator animator = new(Moves);
    private readonly Paper paper = new(Linen);
    private readonly Label answerText = new("", Dark);
    private readonly Image mark = new();

    /// <summary>The number on it.</summary>
    public int Val { get; private set; }

    /// <summary>Where coins appear.</summary>
    public Node CoinsSrc { get; } = new("CoinsSrc", Rect.Centre(0, 0).Shift(0, 98));

    /// <param name="press">Called when the player chooses it.</param>
    public static SheepAnswer Build(Rect place, Action<SheepAnswer> press)
    {
        var answer = new SheepAnswer();
        // The new node isn't kept here, because the caller reaches it through the answer's Node.
        _ = new Node("Answer", place)
        {
            answer, answer.animator, answer.CoinsSrc, new Node("FingerPos", Rect.Centre(0, 0).Shift(0, 34)),
            new Node("Pillow", Rect.Fill())
            {
                answer.paper, new Button(() => press(answer)),
                new Node("AnswerText", Rect.Fill().Shift(0, 4)) { answer.answerText },
                new Node("Mark", Rect.Centre(48, 48).Shift(66, 40)) { answer.mark },
            },
        };
        return answer;
    }

    /// <summary>Never seen: what hangs in the game is drawn ahead, and so no answer has to wait for its new colour.</summary>
    public static Node BuildLooksToCome()
    {
        var looks = new Node("LooksToCome", Rect.Centre(Width, Height));
        // Linen is missing because each answer starts with it.
        foreach (var style in (PaperStyle[])[Gold, Red, Butter, Pale]) looks.Add(new Node("Pillow", Rect.Fill()) { new Paper(style) });
        return looks.Hidden();
    }

    /// <param name="delay">Seconds until it appears.</param>
    public void Set(int val, float delay)
    {
        Val = val;
        answerText.Show(val);
        Look(Linen, Dark);
        // Drops a SHOW that is still waiting from an earlier Set, which would otherwise bring the
        // pillow in too early. WAIT then hides it until the new delay is over.
        StopRoutines();
        animator.Fire(WAIT);
        GameUtils.DelayedActionInvoke(this, () => animator.Fire(SHOW), delay);
    }

    public void Hide()
    {
        // Without this, a SHOW that is still waiting would bring the pillow back after it was
        // hidden.
        StopRoutines();
        animator.Fire(HIDE);
    }

    public void ShowRight() => Show(RIGHT, Gold, Dark, "marks/check");
    public void ShowWrong() => Show(WRONG, Red, Light, "marks/wrong");

    /// <summary>The one that would have been right.</summary>
    public void ShowRevealRight() => Show(REVEAL, Butter, Dark);

    /// <summary>Neither right nor chosen.</summary>
    public void ShowFaint() => Look(Pale, Faint);

    /// <summary>
    /// The look changes before the move starts, so the pillow already has its new colour in the
    /// first frame of the move.
    /// </summary>
    private void Show(string move, PaperStyle style, TextStyle text, string? sign = null)
    {
        Look(style, text, sign);
        animator.Fire(move);
    }

    /// <summary>
    /// Leaving out the sign clears the mark, so a check or cross from the last question doesn't
    /// stay on the pillow.
    /// </summary>
    private void Look(PaperStyle style, TextStyle text, string? sign = null) => (paper.Style, answerText.Style, mark.Name) = (style, text, sign);

    /// <summary>
    /// The shade serves twice, for the edge of the cut and for the folds drawn on top.
    /// </summary>
    private static PaperStyle Pillow(SKColor face, SKColor shade) => new(sheet =>
    {
        sheet.Cut(Outline, new Cut(face, shade) { Thickness = 9 }.Floating(8));
        sheet.Line(Folds, shade, 5);
    });
}
