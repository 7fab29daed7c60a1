/*
 * Shows a short message in a bubble and hides it again. The static methods find the toast in the
 * current scenes and pass the message to Appear, which fills and places the bubble, activates the
 * node and fires the clip. The clip hides the node at its end, and a tap does so earlier. Nothing
 * is queued: a new message overwrites the one on show.
 */
namespace Wubbix.Ui;

/// <summary>A toast: a short message over everything, gone by itself or with a tap.</summary>
public sealed class InAppMessage : Component
{
    /// <summary>Of its upper edge, on the board: the cook's eyes stay free.</summary>
    private const float Top = 300;

    /// <summary>
    /// At speed 1 it stands still from .22 s, fades from 2.7 s and is gone at 2.9 s; speed .5
    /// doubles these times.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().On("Show", new Clip()
        .Y(0, 60).Y(.14f, -8, EaseFunc.CubicEaseOut).Y(.22f, 0)
        .Scale(0, .6f).Scale(.14f, 1.05f, EaseFunc.CubicEaseOut).Scale(.22f, 1)
        .Opacity(0, 0).Opacity(.06f, 1, EaseFunc.Linear).Opacity(2.7f, 1).Opacity(2.9f, 0)
        .ThenHide());

    private readonly MessageBubble bubble = MessageBubble.Build();
    private readonly Animator animator = new(Moves);

    private static InAppMessage? Panel => Stage.Current.Scenes.Get<InAppMessage>();

    public static Node Build()
    {
        var toast = new InAppMessage();
        toast.bubble.Node.Add(new Button(toast.OnPress));
        return new("InAppMessage", Rect.OnBoard(Canvas.BoardWidth / 2, Top, 0, 0)) { toast, toast.animator, toast.bubble.Node };
    }

    public void Init() => Node.Active = false;

    public bool IsReady() => Panel == this;

    public static void Show(string content) => Show(content, false, null, 1);

    /// <summary>With colours, and with line breaks written as &lt;br&gt;.</summary>
    public static void ShowRichText(string content) => Show(content.Replace("<br>", "\n"), true, null, 1);

    /// <param name="image">Path in the art folder.</param>
    public static void Show(string content, bool supportRichText, string? image, float animSpeed)
    {
        // A picture without words is still shown; only a message with neither is dropped.
        if (string.IsNullOrEmpty(content) && string.IsNullOrEmpty(image)) return;
        if (Panel is { } panel) panel.Appear(content, supportRichText, image, animSpeed);
        else Log.Warning($"Nobody sees the message \"{content}\": its canvas isn't there yet.");
    }

    public void OnPress() => Farewell.Hide(Node, Motions.PeelOff(bubble.Node.Rect!.Size));

    private void Appear(string content, bool supportRichText, string? image, float animSpeed)
    {
        bubble.Write(content, image, supportRichText);
        // Must follow Write, which sets the size. Half the height down keeps the upper edge in
        // place for any number of lines: one line is 60 high and sits at -30, two are 88 and sit
        // at -44.
        bubble.Node.Rect!.Position = new(0, -bubble.Node.Rect.Size.Y / 2);
        Node.Active = true;
        animator.Speed = animSpeed;
        animator.Fire("Show");
    }
}
