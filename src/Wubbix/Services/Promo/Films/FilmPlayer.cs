/*
 * Plays a film that a Creative names. Build reads its pieces and moves, puts player, animator and
 * backdrop on one page, and adds the pieces after the backdrop. From then on Update watches the
 * animator and calls Ended once the film is over.
 */
namespace Wubbix.Services;

/// <summary>Shows a film, frame by frame where somebody wants it so.</summary>
public sealed class FilmPlayer : Component, IUpdated
{
    private const int FrameRate = 30;

    /// <summary>Backdrops go on beyond the board, for windows of any shape.</summary>
    private const float BackdropWidth = 2400, BackdropHeight = 1700;

    private readonly Animator animator;

    private FilmPlayer(Film film) => animator = new(Choreography.Parse(film.Moves.GetRawText()));

    public int Frame
    {
        get => (int)Math.Round(animator.Base.Time * FrameRate);
        set
        {
            // Play takes a share of the film, not a frame: in a film of 10 seconds, frame 75 goes
            // in as 75 / 300 = .25.
            animator.Base.Play(Film.State, value / (animator.Base.Length * FrameRate));
            animator.Refresh();
        }
    }

    public Action? Ended { get; set; }

    public static Node Build(Creative video, out FilmPlayer player)
    {
        var film = Film.Read(video.Picture);
        player = new(film);
        var page = new Node("VideoTexture", Rect.Centre(Canvas.BoardWidth, Canvas.BoardHeight))
        {
            player, player.animator, new AnimationUtils(),
            new Node("Backdrop", Rect.Centre(BackdropWidth, BackdropHeight)) { new Image(video.Picture) { Style = PictureStyle.Plain } },
        };
        foreach (var piece in film.Pieces) page.Add(piece.Build());
        return page;
    }

    public void Play() => animator.Speed = 1;
    public void Pause() => animator.Speed = 0;

    public void Update()
    {
        if (!animator.Base.IsOver) return;
        // Turned off before Ended is called, so a handler that turns the player on again has the
        // last word.
        Enabled = false;
        Ended?.Invoke();
    }
}
