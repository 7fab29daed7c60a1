/*
 * Shows one need of the pet as a picture over it and, on a tap, takes the player to where that
 * need is met. SpeechBubblesController hands in the data through SetAndShow, which swaps the
 * picture and then plays the intro. Hide plays the outro but keeps picture and data, while
 * ClearBubble drops both without a clip. IsVisible guards both clips against being fired twice in
 * a row. A tap chooses the room by the type of the data, and the helpers at the end change rooms
 * and set the pointing hand.
 */
namespace Wubbix.Pet;

/// <summary>The bubble over the pet. A tap leads to where the pet can be helped.</summary>
public sealed class SpeechBubble : Component
{
    private const string INTRO = "Intro", OUTRO = "Outro", Paper = "BubblePaper";
    private const float Width = 176, Height = 112, TailX = 16, TailLength = 32;

    /// <summary>It grows out of its tail.</summary>
    public static readonly Choreography Moves = new Choreography()
        .Start("Hidden", new Clip().Of(Paper).Hide())
        .On(INTRO, new Clip().Of(Paper).Show().Scale(0, .2f).Scale(.16f, 1.1f, EaseFunc.CubicEaseOut).Scale(.26f, .96f).Scale(.36f, 1)
            .Turn(0, 10).Turn(.16f, -3).Turn(.32f, 0).Opacity(0, 0).Opacity(.06f, 1))
        .On(OUTRO, new Clip().Of(Paper).Scale(.05f, 1.06f).Scale(.18f, .3f, Ease.Leave).Opacity(.12f, 1).Opacity(.18f, 0).Hide(.18f));

    private readonly Animator animator;
    private readonly Node bubbleContentHolder = new("BubbleContentHolder", Rect.Fill());

    private SpeechBubble(Animator animator) => this.animator = animator;

    public bool IsVisible { get; private set; }

    /// <summary>What it shows, if it has anything to show.</summary>
    public SpeechBubbleData? CurrentBubbleData { get; private set; }

    /// <param name="animator">shows and hides it</param>
    public static Node Build(Animator animator)
    {
        // Made before its node, because the button's handler and the content holder below both
        // belong to this instance.
        var bubble = new SpeechBubble(animator);
        return new("SpeechBubble", Rect.OnBoard(300, 312, Width, Height))
        {
            bubble,
            new Node(Paper, Rect.Fill().PivotAt(.5f, -.3f))
            {
                new Paper(PaperStyle.SpeechBubble(TailX, TailLength)), new Button(bubble.OnBubbleTouch), new ButtonSound(), bubble.bubbleContentHolder,
            },
        };
    }

    public void SetBubble(SpeechBubbleData data)
    {
        // The holder is emptied first, or the new picture would join the last one.
        bubbleContentHolder.DestroyChildren();
        bubbleContentHolder.Add(data.BubbleVarient());
        CurrentBubbleData = data;
    }

    public void SetAndShow(SpeechBubbleData data)
    {
        SetBubble(data);
        Show();
    }

    public void Show()
    {
        // On a bubble that is already out, SetAndShow thus changes the picture without a second
        // intro or analytics event.
        if (IsVisible) return;
        IsVisible = true;
        AppManager.AnalyticsEvent("SpeechBubbleShow");
        animator.Fire(INTRO);
    }

    public void Hide()
    {
        // The controller also calls this when nothing is showing, and OUTRO must not play then.
        if (!IsVisible) return;
        IsVisible = false;
        animator.Fire(OUTRO);
    }

    /// <summary>It has been taken away with all around it.</summary>
    public void ClearBubble()
    {
        // Resetting the flag by hand lets the next Show get past its guard and play the intro.
        IsVisible = false;
        bubbleContentHolder.DestroyChildren();
        CurrentBubbleData = null;
    }

    public void OnBubbleTouch()
    {
        // Hide keeps the data, so the null test turns taps away only before the first SetBubble
        // and after ClearBubble.
        if (!SpeechBubblesController.IsBubbleCickable || CurrentBubbleData is not { } data) return;
        AppManager.AnalyticsEvent("SpeechBubblePressed", new() { ["type"] = data.Type.ToString() });
        switch (data.Type)
        {
            case SpeechBubbleType.Sick:
                Lead(WubbixManager.State.Wash, static () => PointUpAt(WashRoomMenu.Instance?.ToiletPaperPos));
                break;
            case SpeechBubbleType.Dirty:
                Lead(WubbixManager.State.Wash, static () => PointUpAt(WashRoomMenu.Instance?.SpongePos));
                break;
            case SpeechBubbleType.Hungry:
                LeadToFood();
                break;
            case SpeechBubbleType.Tired:
                Lead(WubbixManager.State.Sleep, static () => Point(SleepRoomMenu.Instance?.LampButton, .3f, FingerPanel.PointType.PointDown));
                break;
            // Has to stand before the plain Bored case: with games on offer OnGames is called,
            // otherwise the next case leads to the play room and its stirring sample.
            case SpeechBubbleType.Bored when GamesMenu.Instance is { HasGames: true }:
                PlayRoomMenu.Instance?.OnGames();
                break;
            case SpeechBubbleType.Bored:
                Lead(WubbixManager.State.Play, static () => FingerPanel.Instance?.StirSample(.3f, PetFace.Belly));
                break;
        }
    }

    /// <summary>The food needs a moment to be served.</summary>
    private static void LeadToFood()
    {
        if (EatRoomMenu.Instance is not { } room) return;
        // With the room already open the hand points at once; from elsewhere the pointing is put
        // off by a delay of 1, run on the eating room.
        if (room.IsActive) PointAtFood();
        else Lead(WubbixManager.State.Eat, () => Util.GameUtils.DelayedActionInvoke(room, PointAtFood, 1));
    }

    private static void PointAtFood() => PointUpAt(EatRoomMenu.Instance?.DraggableFood.Node);

    private static void Lead(WubbixManager.State room, Action point)
    {
        // With this setting on, the bottom menu gets both the room and the pointing and invokes
        // the latter itself, so the return keeps it from running twice.
        if (SpeechBubblesController.TrySHowAdOnClick)
        {
            BottomMenu.Instance?.OnPressToggle(room, point);
            return;
        }
        WubbixManager.Instance?.SetAppState(room);
        point();
    }

    private static void PointUpAt(Node? target) => Point(target, .1f, FingerPanel.PointType.PointUp);

    private static void Point(Node? target, float delay, FingerPanel.PointType type)
    {
        // The target is null when the menu of its room isn't there; the hand is then left alone.
        if (target is not null) FingerPanel.Instance?.Point(target, delay, type, hideAfterAnyTouch: true);
    }
}
