/*
 * Builds the milestone panel on a canvas of its own and moves it in and out of view. The
 * constructor stacks the road, back button, blocker, transition pictures and reveal stage, later
 * children in front, and leaves the panel hidden until Arrive. Arrive and Leave slide it and
 * switch whether its camera hides what other cameras draw. In between, callers drive Path and
 * Stage directly, and Settle brings the layers back to rest.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>What the milestone screen consists of, from the road at the back to what is being revealed.</summary>
public sealed class MilestoneScreen : Component
{
    // Over the pet's rooms, under the panels that all screens share.
    private const float Depth = 5;

    private const float VeilSeconds = 1;

    /// <summary>
    /// Both are white and differ only in alpha, so a fade changes the strength of the veil and not
    /// its hue; 128 of 255 is about half.
    /// </summary>
    private static readonly SKColor Veil = SKColors.White.WithAlpha(128), NoVeil = SKColors.White.WithAlpha(0);
    /// <summary>
    /// Leaving goes a tenth of a board further than arriving came.
    /// </summary>
    private static readonly Clip Arrives = new Clip().Y(0, -Canvas.BoardHeight).Y(.34f, 0, EaseFunc.CubicEaseOut), Leaves = new Clip().Y(.24f, -1.1f * Canvas.BoardHeight, Ease.Leave);

    private static readonly PaperStyle BackArrow = new(sheet => sheet.Line("M5 -13L-8 -2L5 9", Palette.Paper, 7.5f));

    private readonly Node canvas = Canvas.BuildApart("MilestoneCanvas", Depth);
    private readonly Node poolContainer = new Node("PoolContainer", Rect.Centre(0, 0)).Hidden();
    private readonly Node animationsContainer = new("AnimationsContainer", Rect.Fill());
    private readonly Colour veil = new(NoVeil);
    private readonly Node blocker;

    private MilestoneScreen(Action close)
    {
        Path = MilestoneVirtualScrollPool.Build(poolContainer);
        var stage = RevealStage.Build();
        Stage = stage.Get<RevealStage>()!;
        blocker = new Node("Blocker", Rect.Fill()) { new TouchArea(), veil }.Hidden();
        canvas.Add(new Node("MilestoneProgressionPanel", Rect.Fill())
        {
            this, new ModalPanel(), new TouchArea(), new Mask(), new Colour(Palette.DeepPlum), Path.Node, BuildBackButton(close), blocker, animationsContainer, stage, poolContainer,
        }.Hidden());
        HidesPet = false;
    }

    public MilestoneVirtualScrollPool Path { get; }
    public new RevealStage Stage { get; }
    /// <summary>
    /// A child without size in the middle of the real button, so hiding or moving it leaves the
    /// button as it is.
    /// </summary>
    public Node BackButton { get; } = new("BackButtonPointer", Rect.Centre(0, 0));

    /// <summary>The node with the screen and its camera.</summary>
    public Node Root => canvas.Parent!;

    public static MilestoneScreen Build(Action close) => new(close);

    /// <summary>Slides up over the pet's room.</summary>
    public void Arrive()
    {
        Node.Active = true;
        Run(ComeIn());
    }

    public void Leave()
    {
        // Comes before the slide, or the room would be missing behind the departing panel.
        HidesPet = false;
        Farewell.Hide(Node, Leaves);
    }

    /// <summary>
    /// BlockerFade changes only the colour, so the veil is seen only while the blocker is active.
    /// </summary>
    public void ActivateBlocker(bool isActive) => blocker.Active = isActive;

    /// <summary>A veil over the road while something greater happens.</summary>
    public void BlockerFade(bool fadeIn) => Tween.Colour(blocker, veil.Color, fadeIn ? Veil : NoVeil, VeilSeconds, color => veil.Color = color);

    public void AnimateTransition(ThemeData theme) => animationsContainer.Add(StickerRain.Build(theme));
    public void ClearTransitionAnimation() => animationsContainer.DestroyChildren();

    /// <summary>Ends everything that was being shown.</summary>
    public void Settle()
    {
        Stage.Clear();
        ClearTransitionAnimation();
        // Must precede the colour reset, since a running fade would overwrite it.
        Tween.CancelAll(blocker);
        veil.Color = NoVeil;
        ActivateBlocker(false);
        Path.SetScrollEnabled(true);
    }

    private IEnumerator<Wait> ComeIn()
    {
        yield return Node.Play(Arrives);
        // Waits for the slide to end, because the room is still visible around the panel until
        // then.
        HidesPet = true;
    }

    /// <summary>What can't be seen needn't be drawn.</summary>
    private bool HidesPet { set => canvas.Get<Canvas>()!.Camera!.HidesOthers = value; }

    private Node BuildBackButton(Action close) => new("BackButton", Rect.At(new(0, 1), 62, 62).PivotAt(.5f, .5f).Shift(58, -66))
    {
        new Paper(PaperStyle.RoundQuiet), new Button(close), new ButtonSound("PopupClose"), new AndroidBackHandler(),
        new Node("Arrow", Rect.Fill()) { new Paper(BackArrow) }, BackButton,
    };
}
