namespace Wubbix.Minigames;

/// <summary>The rules of a round: free tiles go into the pet's mouth, three equal ones are eaten, and seven different ones are too many.</summary>
public sealed partial class SortingGameFlow : Component, IUpdated
{
    public enum GameState
    {
        OFF = 0,

        /// <summary>A fresh cloth is laid.</summary>
        INIT_LEVEL = 1,

        /// <summary>The tiles fall onto the table.</summary>
        MOVING_TILES_TO_START = 2,

        IDLE = 3,

        /// <summary>It is decided; the pet finishes its mouthful.</summary>
        FINISH_ANIMATIONS = 5,

        FINISHED = 6,
    }

    // Seconds.
    private const float Celebration = 3, BetweenBites = .15f, Hesitation = 1;

    /// <summary>Equal tiles sound like a chord, one note after the other.</summary>
    private static readonly float[] Chord = [1, 1.26f, 1.5f];

    private readonly Pool<PickableItem> tilesPool;
    private readonly Magazine magazine = new();
    private readonly List<PickableItem> itemsInLevel = [];
    private IDependenciesStructure<PickableItem> dependencies = new DependenciesStructure<PickableItem>([], IsTilesDependent);
    private PickableItem? pointingTile;
    private float timer;
    private bool isTutorial;

    /// <summary>None while the game isn't open.</summary>
    public static SortingGameFlow? Instance => (AppManager.CurrentGame as SortingGameManager)?.Game;

    public GameState Now { get; private set; }

    /// <summary>Still on the table.</summary>
    public IReadOnlyList<PickableItem> ItemsInLevel => itemsInLevel;

    public Magazine Magazine => magazine;

    private static SortingGameManager Manager => (SortingGameManager)AppManager.CurrentGame!;

    public bool IsPlaying() => Now == GameState.IDLE;

    /// <summary>The table isn't laid yet.</summary>
    public bool IsGameLoading() => Now is GameState.INIT_LEVEL or GameState.MOVING_TILES_TO_START;

    // ---- the manager's side

    /// <param name="cloth">What the tiles lie on.</param>
    /// <param name="needFade">The new cloth is thrown over the old one.</param>
    public void StartRound(LevelData level, string cloth, bool isTutorial, bool needFade, bool hasBonusTiles)
    {
        this.isTutorial = isTutorial;
        SetState(GameState.INIT_LEVEL);
        Run(Begin(level, cloth, needFade, hasBonusTiles));
    }

    /// <summary>Time is up: nothing counts any more.</summary>
    public void Stop()
    {
        Decide(GameState.FINISHED);
        pet.React("ouch", 2);
    }

    /// <summary>What is left on the table goes; the pet keeps its mouthful.</summary>
    public void SweepTable()
    {
        foreach (var item in itemsInLevel) item.Disappear();
    }

    public void Clear()
    {
        StopRoutines();
        ReleaseRemainingItems();
        levelsLoader.Uncover();
        SetState(GameState.OFF);
    }

    // ---- a tile's side

    public void TakeUp(PickableItem item)
    {
        item.TakeUp(mouth.Node);
        pet.LookAt(item.Node);
        AudioManager.Instance.Play("CardFlip");
        HiderTop.Hide(now: false, removeClones: true);
        if (!isTutorial) return;
        timer = 0;
        pointingTile = null;
        FingerPanel.Instance?.Hide();
    }

    /// <summary>The tile leaves its place and counts.</summary>
    public void PressItem(PickableItem item)
    {
        if (!IsPlaying())
        {
            item.TurnOff();
            return;
        }
        itemsInLevel.Remove(item);
        dependencies.RemoveItem(item);
        foreach (var other in itemsInLevel) other.Pickable = dependencies.IsFree(other);
        var triple = magazine.Add(item);
        ArrangeMouth();
        if (triple is not null) Run(Eat(triple));
        if (itemsInLevel.Count == 0 && magazine.Unmatched == 0) Run(Finish(win: true));
        else if (magazine.IsFull) Run(Finish(win: false));
    }

    public void LandedInMouth(PickableItem item)
    {
        mouth.Take();
        int mates = item.IsPartOfMatch ? Chord.Length : magazine.CountMates(item);
        AudioManager.Instance.Play("GemClick", 1, Chord[Math.Clamp(mates, 1, Chord.Length) - 1], 0);
        ShowWorry();
    }

    // ---- a round from its beginning to its end

    private IEnumerator<Wait> Begin(LevelData level, string cloth, bool needFade, bool hasBonusTiles)
    {
        if (needFade) yield return Wait.For(levelsLoader.Cover(cloth));
        else levelsLoader.Set(cloth);
        ReleaseRemainingItems();
        levelsLoader.Uncover();
        ShowWorry();
        Deal(level, hasBonusTiles);
        SetState(GameState.MOVING_TILES_TO_START);
        yield return Wait.Until(() => itemsInLevel.TrueForAll(static item => item.State == PickableItem.ItemState.IDLE_INIT_POS));
        SetState(GameState.IDLE);
    }

    private IEnumerator<Wait> Eat(PickableItem[] triple)
    {
        yield return Wait.Until(() => Array.TrueForAll(triple, static item => item.State == PickableItem.ItemState.INSIDE_BUFFER));
        Manager.TilesMatch();
        pet.React("joy", .9f);
        mouth.Chew();
        for (int i = 0; i < triple.Length; i++)
        {
            if (triple[i].Bonus != PickableItem.BonusT.NONE) Manager.AddBonus(triple[i]);
            triple[i].Disappear();
            AudioManager.Instance.Play($"Munch_Sound_{i + 1}");
            VFXManager.Instance?.Show("TileEaten", triple[i].Node.Position);
            yield return Wait.Seconds(BetweenBites);
        }
        yield return Wait.Seconds(PickableItem.Vanishing - BetweenBites);
        foreach (var item in triple)
        {
            magazine.Remove(item);
            tilesPool.PutBack(item);
        }
        ArrangeMouth();
        ShowWorry();
    }

    private IEnumerator<Wait> Finish(bool win)
    {
        Decide(GameState.FINISH_ANIMATIONS);
        yield return Wait.Seconds(PickableItem.FlightToMouth);
        if (win)
        {
            yield return Wait.Until(() => magazine.Items.Count == 0);
            Manager.AddRoundCoins();
            AudioManager.Instance.Play("PufferRoundEndGood");
            winEffect.Play();
            pet.Cheer();
            yield return Wait.Seconds(Celebration - timer);
        }
        else pet.Wince();
        SetState(GameState.FINISHED);
        Manager.RoundEnded(win);
    }

    /// <summary>Neither clock nor hand hurry the player any more.</summary>
    private void Decide(GameState state)
    {
        SetState(state);
        Manager.ProgressPanel.RoundTime.SetTimeAlert(false);
        FingerPanel.Instance?.Hide();
    }

    private void ArrangeMouth()
    {
        for (int i = 0; i < magazine.Items.Count; i++) magazine.Items[i].GoToBuffer(TilesMouth.PlaceOf(i));
    }

    /// <summary>With few places left the pet worries.</summary>
    private void ShowWorry() => pet.Mood = magazine.Unmatched >= Magazine.Size - 2 ? "sad" : "eager";

    private void ReleaseRemainingItems()
    {
        tilesPool.PutBackAll();
        itemsInLevel.Clear();
        magazine.Clear();
        pointingTile = null;
    }

    private void SetState(GameState state) => (Now, timer) = (state, 0);

    // ---- the first round is shown tile by tile

    /// <summary>No tile is on its way there, either: just taken up, it still counts as lying on the table.</summary>
    private bool IsMouthEmpty => magazine.Items.Count == 0 && !itemsInLevel.Exists(static item => item.State == PickableItem.ItemState.PRESSED);

    public void Update()
    {
        timer += Clock.Delta;
        if (isTutorial && IsPlaying() && pointingTile is null && (IsMouthEmpty || timer > Hesitation)) PointAtNextTile();
        if (pointingTile is not null && !ModalPanel.IsAnyActive() && FingerPanel.Instance is { IsBusy: false } finger)
            finger.Point(pointingTile.Node, .1f, FingerPanel.PointType.ClickShort, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
    }

    /// <summary>One like those in the mouth, or else the last one.</summary>
    private void PointAtNextTile()
    {
        string? wanted = magazine.Items.FirstOrDefault(static item => !item.IsPartOfMatch)?.Picture;
        pointingTile = itemsInLevel.FindLast(item => item.Picture == wanted && item.Pickable) ?? itemsInLevel.FindLast(static item => item.Pickable);
    }
}
