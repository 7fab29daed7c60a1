/*
 * Plays a film clip that may stop at given frames and wait for the player's touch. PlayableState
 * leads through it: Update calls BeginPause when the frame of the next pause is reached, and
 * VideoClicked either goes on to the next stretch or opens the game's link and closes. Without
 * playable data the state stays None and touches do nothing. Apart from that, playTime fills the
 * ring around the cross, and CloseClicked works only once it is full.
 */
using System.Numerics;

namespace Wubbix.Services;

/// <summary>Covers the first poster with a film about its game. It can be closed after a few seconds, and may be a small game itself.</summary>
public sealed class CrossVideoController : Component, IUpdated, IPressed
{
    /// <summary>Seconds</summary>
    private const float ClosableAfter = 5;

    /// <summary>What scripts call the film's page.</summary>
    private static readonly Vector2 playerRectSize = new(Canvas.BoardHeight * .564f, Canvas.BoardHeight);

    private static readonly Clip Fades = new Clip().Opacity(.25f, 0, EaseFunc.Linear);

    private readonly Gauge circleFilling = new(8);
    private readonly Node cross = new Node("Cross", Rect.Fill()) { new Paper(PaperStyle.Close) }.Hidden();
    private FilmPlayer player = null!;
    private PlayableData? playableData;
    private PlayableState playableState;
    private string creativeVideoID = "", creativeImageID = "";
    private int pauseIndex;
    /// <summary>
    /// A share of the wait and not seconds: .5 after 2.5 seconds, 1 when the film may be closed. It
    /// also grows while the film is paused.
    /// </summary>
    private float playTime;
    private bool updateFill;

    /// <summary>
    /// Only to be read before or during a pause. After the last one pauseIndex equals the length,
    /// and this would throw.
    /// </summary>
    private PauseData CurrentPause => playableData!.PauseData[pauseIndex];

    /// <param name="playableData">None plays the film without stopping.</param>
    public static Node Build(Creative clip, string videoID, string imageID, PlayableData? playableData)
    {
        var controller = new CrossVideoController();
        var node = new Node("CrossVideo", Rect.Fill()) { controller, new TouchArea() };
        // The controller has to be in the node by now, since SetVideo hangs the film on the
        // controller's own Node.
        controller.SetVideo(clip, videoID, imageID, playableData);
        node.Add(FingerTweener.Build());
        node.Add(controller.BuildCloseButton());
        return node;
    }

    public void Update()
    {
        // The film can run past the exact frame between two updates, hence the >=. BeginPause sets
        // it back, for example from 92 to 90. Pauses have to be in rising order, or the next one
        // would begin at once.
        if (playableState == PlayableState.BeforePause && player.Frame >= CurrentPause.Frame) BeginPause();
        if (!updateFill) return;
        playTime += Clock.Delta / ClosableAfter;
        ShowPlayTime();
    }

    /// <summary>A touch anywhere will do, however far the finger has gone.</summary>
    public void VideoClicked()
    {
        switch (playableState)
        {
            case PlayableState.DuringPause when CurrentPause.Action == PlayableAction.Continue:
                FingerTweener.Instance?.Hide();
                // With two pauses, the first touch makes the index 1 and waits for the next pause;
                // the second makes it 2, the length, and from then on a touch opens the link.
                bool isLast = ++pauseIndex == playableData!.PauseData.Length;
                playableState = isLast ? PlayableState.AfterPause : PlayableState.BeforePause;
                player.Play();
                break;
            case PlayableState.DuringPause or PlayableState.AfterPause:
                CrossPromoCampaigns.Instance.OpenLinkFromVideo(creativeImageID, creativeVideoID);
                Close();
                break;
        }
    }

    public void CloseClicked()
    {
        if (playTime >= 1) Close();
    }

    void IPressed.OnPress(Touch touch) { }
    void IPressed.OnRelease(Touch touch) => VideoClicked();

    private void SetVideo(Creative clip, string videoID, string imageID, PlayableData? playableData)
    {
        Node.Add(FilmPlayer.Build(clip, out player));
        player.Ended = PlayEnded;
        (creativeVideoID, creativeImageID, this.playableData) = (videoID, imageID, playableData);
        // Update reads the first pause as soon as the state is BeforePause, so playable data needs
        // at least one.
        playableState = playableData is null ? PlayableState.None : PlayableState.BeforePause;
        updateFill = true;
    }

    private void BeginPause()
    {
        player.Pause();
        player.Frame = CurrentPause.Frame;
        playableState = PlayableState.DuringPause;
        var points = CurrentPause.Points;
        // Two points are a swipe from the first to the second. Any other number shows a tap on the
        // first, so there must be one.
        if (points.Length == 2) FingerTweener.Instance?.Swipe(points[0].On(playerRectSize), points[1].On(playerRectSize), loop: true);
        else FingerTweener.Instance?.Tap(points[0].On(playerRectSize), loop: true);
    }

    private void PlayEnded()
    {
        // Stops the count, so the ring stays at exactly 1. A film shorter than 5 seconds thus also
        // ends with a full ring and a cross.
        updateFill = false;
        playTime = 1;
        ShowPlayTime();
        Close();
    }

    private void ShowPlayTime()
    {
        circleFilling.Value = Math.Min(1, playTime);
        cross.Active = playTime >= 1;
    }

    private void Close() => Farewell.Hide(Node, Fades);

    private Node BuildCloseButton() => new("CloseButton", Rect.OnBoard(546, 66, 70, 70))
    {
        new Button(CloseClicked), new ButtonSound("PopupClose"), new AndroidBackHandler(),
        new Paper(PaperStyle.Disc), new Node("CircleFilling", Rect.Centre(62, 62)) { circleFilling }, cross,
    };
}
