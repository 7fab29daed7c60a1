/*
 * Turns taps, typed text and keys into edits of a Writing, which keeps text, caret and choice, and
 * shows the result on the label. The field that Stage.Keys.Writer points at is the focused one:
 * Focus takes that place and Finish gives it up, and they attach and detach the handler that ends
 * the writing on a touch elsewhere. Edits by the player run through Edited, which refreshes the
 * label and then tells Changed, while setting Text from code only refreshes.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A text that the player writes. The label, on a child of the field's node, shows it.</summary>
public sealed class InputField(Label label) : Control, ITapped, ITyping, IPrinted, IUpdated
{
    private const float BlinkTime = .5f, CaretWidth = 2.5f;

    private readonly Writing writing = new();
    /// <summary>
    /// Set to 0 by edits, keys, taps and Focus, so that the caret is seen at once: it shows for the
    /// first half of each second and hides for the other.
    /// </summary>
    private double sinceKey;

    public string Text
    {
        get => writing.Text;
        set
        {
            writing.Set(value);
            Show();
        }
    }

    /// <summary>The most characters; 0 knows no limit.</summary>
    public int Limit { get => writing.Limit; set => writing.Limit = value; }

    /// <summary>Shown while there is no text.</summary>
    public Node? Hint { get; init; }

    /// <summary>Told after every edit; may set the text anew.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Told when the player has finished.</summary>
    public Action<string>? Done { get; set; }

    public bool IsFocused => Stage.Keys.Writer == this;

    /// <summary>From now on the player writes here.</summary>
    public void Focus()
    {
        // Going on would attach FinishOutside a second time and tell Done.
        if (IsFocused) return;
        (Stage.Keys.Writer as InputField)?.Finish();
        Stage.Keys.Writer = this;
        Stage.Fingers.Down += FinishOutside;
        writing.Go(writing.Text.Length);
        sinceKey = 0;
    }

    public void Finish()
    {
        if (!IsFocused) return;
        // Given up before Done is told, so that a Finish from inside Done returns at once.
        Stage.Keys.Writer = null;
        Stage.Fingers.Down -= FinishOutside;
        Done?.Invoke(Text);
    }

    public void Update() => sinceKey += Clock.RealDelta;

    public void Draw(Painter painter)
    {
        if (!IsFocused) return;
        var layout = label.Arranged();
        var offset = Node.FromWorld(label.Node.Position);
        // The label's offset counts y up, the canvas down. At a letter size of 20 the bar is 30
        // high, from 25 above the caret's y to 5 below it.
        float height = layout.Size * 1.5f, top = -offset.Y - layout.Size * 1.25f;
        if (writing.ChoiceStart < writing.ChoiceEnd)
        {
            var (from, to) = (layout.CaretAt(writing.ChoiceStart), layout.CaretAt(writing.ChoiceEnd));
            painter.Canvas.DrawRect(offset.X + from.X, from.Y + top, to.X - from.X, height, painter.Fill(Palette.Marigold));
        }
        else if (sinceKey % (2 * BlinkTime) < BlinkTime)
        {
            var at = layout.CaretAt(writing.Caret);
            painter.Canvas.DrawRoundRect(offset.X + at.X, at.Y + top, CaretWidth, height, CaretWidth / 2, CaretWidth / 2, painter.Fill(Palette.Tomato));
        }
    }

    void ITapped.OnTap(Touch touch)
    {
        if (!IsInteractable) return;
        Focus();
        var at = touch.On(label.Node);
        writing.Go(label.Arranged().CaretNear(new SKPoint(at.X, -at.Y)));
        sinceKey = 0;
    }

    void ITyping.OnText(string text)
    {
        writing.Insert(text);
        Edited();
    }

    void ITyping.OnKey(Key key)
    {
        sinceKey = 0;
        switch (key)
        {
            case Key.Enter or Key.Back: Finish(); break;
            case Key.Left or Key.Right: writing.Step(right: key == Key.Right); break;
            case Key.Home or Key.Up: writing.Go(0); break;
            case Key.End or Key.Down: writing.Go(writing.Text.Length); break;
            case Key.SelectAll: writing.ChooseAll(); break;
            case Key.Copy: Copy(); break;
            case Key.Cut:
                // Copy returns false when nothing is chosen, and then the text stays as it is.
                if (Copy()) Remove(ahead: false);
                break;
            case Key.Paste when Stage.Platform.Clipboard.Text is { Length: > 0 } copied: ((ITyping)this).OnText(copied); break;
            case Key.Backspace or Key.Delete: Remove(ahead: key == Key.Delete); break;
        }
    }

    protected override void OnEnable()
    {
        // What players write is never taken for marks.
        if (label.Style.ColorSpans) label.Style = label.Style with { ColorSpans = false };
        Show();
    }

    /// <summary>
    /// A field switched off while the player writes gives the keys back, and Done is told then too.
    /// </summary>
    protected override void OnDisable() => Finish();

    private bool Copy() => writing.Choice.Length > 0 && Stage.Platform.Clipboard.Copy(writing.Choice);

    private void Remove(bool ahead)
    {
        writing.Remove(ahead);
        Edited();
    }

    private void Edited()
    {
        sinceKey = 0;
        Show();
        // Comes last, so that a text set in the handler replaces the one just shown. The setter
        // doesn't tell Changed, so this can't go round in circles.
        Changed?.Invoke(Text);
    }

    private void Show()
    {
        label.Text = Text;
        if (Hint is not null) Hint.Active = Text.Length == 0;
    }

    private void FinishOutside(Finger finger)
    {
        // A touch on the field itself keeps it focused, so that OnTap can move the caret without
        // Done being told.
        if (Stage.Touches.At(finger.Position) != Node) Finish();
    }
}
