/*
 * Moves a fill and a "pos/max" label to a new position, at once through SetNow or over several
 * frames through the routine that Set starts. While the routine runs, posMid glides between whole
 * numbers and drives the fill; whenever its rounded value changes, Step renews the label, plays
 * the sound and takes one waiting element from the queue. SetNewElements therefore has to come
 * before the steps that are to celebrate. A finished move ends in SetNow too, which makes label,
 * fill and lastPos agree.
 */
namespace Wubbix.Minigames;

/// <summary>A bar that fills step by step, with what is there and what is wanted on it.</summary>
public sealed class InventoryProgressBar : Component
{
    private const string CHANGE = "Change", IDLE = "Idle", ELEMENT_POP = "ElementPop";

    private static readonly Choreography Moves = new Choreography()
        .Start(IDLE).On(IDLE)
        .On(CHANGE, new Clip().ScaleY(.08f, 1.14f, EaseFunc.QuadraticEaseOut).ScaleX(.08f, 1.03f).ScaleY(.24f, 1).ScaleX(.24f, 1))
        .Layer("Element").On(ELEMENT_POP, new Clip().Of("NewElementIcon").Scale(.08f, 1.3f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1));

    private readonly Bar fill = new() { Color = Palette.Marigold };
    private readonly Label progressLabel = new("", TextStyle.Number with { Size = 18 });
    private readonly Animator animator = new(Moves);
    private readonly Queue<CreateElement> newElements = new();
    /// <summary>
    /// lastPos is where the bar last came to rest, shownPos the number on the label; they differ
    /// while the bar moves.
    /// </summary>
    private int lastPos, max, shownPos;
    private float posMid;
    private Routine? moving;

    /// <summary>Whether steps are heard.</summary>
    public bool Sfx { get; init; } = true;

    /// <param name="picture">Of what is counted, at the end of the bar.</param>
    internal Node Build(string name, Rect place, string picture) => new(name, place)
    {
        this, animator, new Node("ProgressFill", Rect.Fill()) { fill }, new Node("ProgressLabel", Rect.Fill()) { progressLabel },
        new Node("NewElementIcon", Rect.Right(70, 70).PivotAt(.5f, .5f).Shift(-6, 0)) { new Image(picture) },
    };

    /// <param name="delay">In seconds.</param>
    /// <returns>Seconds until the bar stands still.</returns>
    public float Set(int pos, int max, bool anim, float delay)
    {
        // A running move would go on writing posMid, so it ends before another one starts from
        // where the fill stands.
        moving?.Stop();
        this.max = max;
        if (!anim || !IsLive)
        {
            SetNow(pos, max);
            return 0;
        }
        // Each step adds .2 seconds to a base of .3, up to 1 in all: one step takes .5, three take
        // .9, four or more take 1.
        float duration = Math.Min(Math.Abs(pos - lastPos) * .2f + .3f, 1);
        moving = Run(Move(pos, duration, delay));
        return duration + delay;
    }

    public void SetNow(int pos, int max)
    {
        (this.max, lastPos, posMid) = (max, pos, pos);
        progressLabel.Node.Active = true;
        Show(pos);
        Fill();
    }

    public void SetEmpty()
    {
        progressLabel.Node.Active = false;
        fill.Value = 0;
    }

    /// <summary>Each step of the bar celebrates one of them.</summary>
    public void SetNewElements(IEnumerable<CreateElement>? elements)
    {
        newElements.Clear();
        foreach (var element in elements ?? []) newElements.Enqueue(element);
    }

    private IEnumerator<Wait> Move(int pos, float duration, float delay)
    {
        if (pos != lastPos)
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            animator.Fire(CHANGE);
            float from = posMid;
            for (float t = 0; t < duration;)
            {
                yield return Wait.Frame;
                t += Clock.Delta;
                posMid = Easings.Apply(from, pos, t, duration, EaseFunc.SineEaseOut);
                // From 2 to 5, the number changes as posMid passes 2.5, 3.5 and 4.5.
                Step((int)MathF.Round(posMid));
                Fill();
            }
            animator.Fire(IDLE);
        }
        // Lands exactly on the goal, however long the last frame was. If the position is the same,
        // this still shows a new max.
        SetNow(pos, max);
    }

    private void Step(int pos)
    {
        if (pos == shownPos) return;
        Show(pos);
        PopElement();
        if (Sfx) AudioManager.Instance.Play("ProgressBarElement");
    }

    private void PopElement()
    {
        // Elements are only counted off: with none waiting, the step passes without a pop.
        if (!newElements.TryDequeue(out _)) return;
        animator.Fire(ELEMENT_POP);
        VFXManager.Instance?.Show("GalleryNewElement", Node.Find("NewElementIcon")!.Position - new System.Numerics.Vector3(0, 0, 3));
    }

    private void Show(int pos)
    {
        shownPos = pos;
        progressLabel.Text = $"{pos}/{max}";
    }

    /// <summary>
    /// A max of 0 gives an empty bar instead of a division by zero.
    /// </summary>
    private void Fill() => fill.Value = max > 0 ? posMid / max : 0;
}
