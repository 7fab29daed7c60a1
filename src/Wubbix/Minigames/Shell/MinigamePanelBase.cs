using System.Numerics;
using Wubbix.Ads;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>
/// The head-up display of a game: on the left what can run out, in the middle points and record, on the right the coins of this game;
/// below them the ways home and to the pause. Games that show elsewhere what runs out have these ways on the left.
/// </summary>
public abstract class MinigamePanelBase : Panel, IPaused
{
    private static readonly Clip ComingDown = new Clip().Y(0, 200).Y(.3f, 0, EaseFunc.BackEaseOut);

    private readonly GameScorePanel scorePanel = new();
    private readonly GameCoinsPanel coinsPanel = new();
    private readonly RoundCoinsPanel roundCoinsPanel = new();
    private readonly LivesView? livesView;
    private readonly Node quitButton, pauseButton;

    /// <param name="leftPicture">Of what can run out; none if that is shown elsewhere.</param>
    /// <param name="lowAt">At this number and below, the player is warned.</param>
    protected MinigamePanelBase(string? leftPicture = null, int lowAt = 1) : this(leftPicture is null ? null : new LivesView(leftPicture, lowAt)) { }

    private protected MinigamePanelBase(LivesView? livesView)
    {
        this.livesView = livesView;
        quitButton = PaperButton.Round("QuitButton", livesView is null ? Corner(44) : Corner(48, 140), PaperStyle.RoundQuiet, "signs/home", OnPressHome);
        pauseButton = PaperButton.Round("PauseButton", livesView is null ? Corner(113) : Corner(-48, 140), PaperStyle.RoundButton, "signs/pause", OnPressPause);
        quitButton.Add(new AndroidBackHandler());
        roundCoinsPanel.OnCoinRemove = OneCoinFly;
    }

    /// <summary>Where coins of this game fly to.</summary>
    protected Node CoinIcon => coinsPanel.CoinIcon;

    /// <summary>The way home.</summary>
    protected Node QuitButton => quitButton;

    protected Node PauseButton => pauseButton;

    /// <summary>Who is still getting to know the pet doesn't need this yet.</summary>
    protected virtual Node HiddenFromBeginners => quitButton;

    /// <param name="badge">Where the coins of a won round appear.</param>
    protected Node Build(string name, Rect badge, params ReadOnlySpan<Node> pieces)
    {
        var node = new Node(name, Rect.Fill()) { this, scorePanel.Build(), coinsPanel.Build(), quitButton, pauseButton };
        if (livesView is not null) node.Add(livesView.Build());
        foreach (var piece in pieces) node.Add(piece);
        node.Add(roundCoinsPanel.Build(badge).Hidden());
        return node.Hidden();
    }

    /// <summary>Begins a round on the display.</summary>
    /// <param name="number">For the player, from 1; 0 if it is shown elsewhere.</param>
    protected void ShowRound(int number)
    {
        Node.Active = true;
        foreach (var piece in Node.Children) piece.Active = piece != roundCoinsPanel.Node;
        HiddenFromBeginners.Active = UserData.OnBoardingDone;
        scorePanel.Reset(number);
    }

    /// <summary>Before the game begins, there is nothing to tell.</summary>
    public void ShowOnlyTheWayHome()
    {
        Node.Active = true;
        foreach (var piece in Node.Children) piece.Active = piece == quitButton;
    }

    /// <param name="anim">Nods, because one has just been lost.</param>
    public void SetLives(int lives, bool anim) => livesView?.Set(lives, anim);

    /// <param name="wait">The number changes only when the coins that fly there land.</param>
    public void SetCoins(int coins, bool wait)
    {
        coinsPanel.Show();
        if (coins == 0) coinsPanel.Reset();
        else coinsPanel.Set(coins, wait);
    }

    /// <summary>The badge with coins that have just been won; active until the last one is on its way to the counter.</summary>
    protected Node RoundCoins => roundCoinsPanel.Node;

    public void HideCoins() => coinsPanel.Hide();

    /// <param name="from">Where the coin is won.</param>
    public void OneCoinFly(Node from) => coinsPanel.OneCoinFly(from);

    public void ShowRoundCoins(int coins) => roundCoinsPanel.Show(coins);

    /// <summary>Where the coins of the next round appear.</summary>
    public Vector3 RoundCoinsPlace { set => roundCoinsPanel.Node.Position = value; }

    /// <summary>For games that go on without a break from one round to the next.</summary>
    public void ShowRoundNum(int number) => scorePanel.ShowRound(number);

    public void RefreshPoints() => scorePanel.RefreshPoints();

    public void OnPressPause() => CommonUIManager.GamePausePanel?.Show(inDressup: false);

    /// <summary>The button was pressed; going to the background asks to leave as well.</summary>
    protected virtual void OnPressHome() => OnPressQuit();

    public virtual void OnPressQuit() => CommonUIManager.GamePausePanel?.OnQuit();

    /// <summary>Whoever sends the game to the background finds the question whether to leave when coming back.</summary>
    public virtual void OnPause(bool isPaused)
    {
        if (isPaused && !ModalPanel.IsAnyActive() && !AdManager.IsPlayingAd) OnPressQuit();
    }

    protected override void OnEnable() => Node.Play(ComingDown);

    /// <param name="x">From the left edge, or below 0 from the right one.</param>
    private static Rect Corner(float x, float down = 64) => Rect.At(new(x < 0 ? 1 : 0, 1), 56, 56).PivotAt(.5f, .5f).Shift(x, -down);
}
