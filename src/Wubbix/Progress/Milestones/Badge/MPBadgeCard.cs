/*
 * Places a reward card on a ring according to its threshold and keeps whether it has been claimed.
 * Claim sets that state and the matching look without any show, in either direction. TurnOver
 * claims through it and adds sound, animation and sparks if the card can be seen. IsActive lives
 * in the node itself, so hiding the node also makes ReadyToClaim false.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A reward on the badge's ring: a question until the player gets there, then a tick.</summary>
public sealed class MPBadgeCard
{
    private const float Width = 25, Height = 32, Slant = 7;

    private static readonly PaperStyle Closed = Card(Palette.Plum, Palette.DeepPlum), Open = Card(Palette.Leaf, Palette.DeepLeaf, "M-6 -2L-2 3L6 -6");
    private static readonly TextStyle Question = new(14) { Weight = 165, Color = Palette.Marigold };

    /// <summary>
    /// The width dips to .2 before it swells, which looks like a card turning edge-on, while the
    /// height just swells. Both end at 1, the resting size.
    /// </summary>
    private static readonly Clip Turns = new Clip()
        .ScaleX(.07f, .2f, EaseFunc.QuadraticEaseIn).ScaleX(.15f, 1.45f, EaseFunc.QuadraticEaseOut).ScaleX(.3f, 1, EaseFunc.BackEaseOut)
        .ScaleY(.15f, 1.45f, EaseFunc.QuadraticEaseOut).ScaleY(.3f, 1, EaseFunc.BackEaseOut);

    private readonly int place;
    private readonly Paper paper = new(Closed);
    private readonly Node question = new("Question", Rect.Fill(0, 0, 0, 3)) { new Label("?", Question) };
    private readonly Particles sparks = new("badge-card");

    /// <param name="place">0 for the first on the way.</param>
    public MPBadgeCard(int place, float threshold, float radius)
    {
        (this.place, Threshold) = (place, threshold);
        // A threshold of 1 is a full turn. Sine gives x and cosine y, so 0 lands at (0, radius)
        // and .25 at (radius, 0).
        var (sin, cos) = MathF.SinCos(threshold * MathF.Tau);
        Node = new Node($"Card{place + 1}", Rect.Centre(Width, Height).Shift(sin * radius, cos * radius))
        {
            new Node("Sparks", Rect.Centre(0, 0)) { sparks },
            new Node("Paper", Rect.Fill()) { paper, question },
        };
        // Cards lean with their sideways offset: 7 at threshold .25, -7 at .75, and upright at 0
        // and .5.
        Node.Angle = sin * Slant;
    }

    public Node Node { get; }

    /// <summary>Where on the way it stands, 0..1.</summary>
    public float Threshold { get; }

    /// <summary>There is a reward for the player to win.</summary>
    public bool IsActive { get => Node.Active; set => Node.Active = value; }

    public bool IsClaimed { get; private set; }
    public bool ReadyToClaim => IsActive && !IsClaimed;

    public void Claim(bool claim)
    {
        IsClaimed = claim;
        paper.Style = claim ? Open : Closed;
        question.Active = !claim;
    }

    /// <summary>The player has got there.</summary>
    public void TurnOver()
    {
        // Claimed before the visibility check, so a card on a hidden badge changes state too,
        // without the effects.
        Claim(true);
        if (!Node.ActiveInScene) return;
        // Sounds are numbered from 1, so place 0 plays StarProgress1.
        AudioManager.Instance.Play($"StarProgress{place + 1}");
        Node.Play(Turns);
        sparks.Play();
    }

    private static PaperStyle Card(SKColor face, SKColor shade, string? tick = null) => new(sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 7.5f), new Cut(face, shade) { Edge = 4, Thickness = 3.5f, Lift = 3 });
        // Drawn after the face so that the tick lies on top; closed cards pass none.
        if (tick is not null) sheet.Line(tick, Palette.Paper, 4.6f);
    });
}
