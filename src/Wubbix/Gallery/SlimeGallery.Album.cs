/*
 * Fills the album page with offers and cards, and leads the player through it. CreateAlbum empties
 * the list and lays out a header and rows of cards for each part, keeping headers and rows so that
 * later calls can find them. UpdateHeaders writes the counts into the headers and the index,
 * scrolling marks the part in view, and a tap on the index scrolls to a header. ScrollToAlbumCards
 * runs a routine that visits new cards in turn. The parts are told apart by one number, the card's
 * type or Offers, and the index places each at that number plus one.
 */
using System.Globalization;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>The album: a card for everything that slimes are made of, those that are offered now first.</summary>
public sealed partial class SlimeGallery
{
    // Parts of the album besides the three kinds of cards.
    private const int Offers = -1;

    private const float RoomBelowCards = 14, RoomBelowOffers = 30, CardSeconds = .6f, AppearSeconds = .35f, UntilZoom = .75f;

    /// <summary>
    /// By element type, or Offers. Empty until the album is first built, which UpdateAlbumIfChanged
    /// relies on.
    /// </summary>
    private readonly Dictionary<int, AlbumHeader> albumHeaders = [];
    /// <summary>
    /// In list order, offers first. A card that is both on offer and in its own part is therefore
    /// found in its offer row.
    /// </summary>
    private readonly List<CardRowData> albumRows = [];
    private readonly AlbumIndex albumIndex;
    /// <summary>
    /// What the album was last built from, to be compared with the offers of the moment. A null is
    /// a place without an offer.
    /// </summary>
    private List<CreateElement?> albumOffers = [];

    /// <summary>The album is going from new card to new card.</summary>
    public bool IsScrolling { get; private set; }

    private static CultureInfo Numbers => CultureInfo.InvariantCulture;

    /// <summary>
    /// Can be called at any time to start over: list, headers and rows are emptied together, since
    /// the kept headers and rows must be those that stand in the list.
    /// </summary>
    public void CreateAlbum()
    {
        Log.Message("Creating gallery album...");
        var list = pages[Group.Album].List;
        list.Clear();
        albumHeaders.Clear();
        albumRows.Clear();
        albumOffers = AlbumCardSpecialOffer.Instance!.GetOffers();
        AddOffers(list);
        // With a level mode above 0 the album has offers only, so the other kinds have no header
        // to scroll to or count.
        if (LevelPanel.GetLevelMode() <= 0)
        {
            AddCards(list, AlbumHeader.Build("Slimes", "icons/slime-jar", Palette.Apricot, Palette.DeepApricot), CreateElement.ElemType.proto, CreateData.Instance.Protos);
            AddCards(list, AlbumHeader.Build("Decorations", "decorations/flowers", Palette.Rose, Palette.DeepRose), CreateElement.ElemType.deco, CreateData.Instance.Decos);
            AddCards(list, AlbumHeader.Build("Colors", "icons/colours", Palette.Plum, Palette.DeepPlum), CreateElement.ElemType.color, CreateData.Instance.ProtoColors);
        }
        // Only after all parts are in, because it goes through the headers that they have
        // registered.
        UpdateHeaders();
        if (Node.ActiveInScene) GameUtils.DelayedFrameActionInvoke(this, CheckLevelWhenIdle, 1);
    }

    /// <summary>Builds the album anew when its offers have changed.</summary>
    public void UpdateAlbumIfChanged()
    {
        // An album that was never built is left alone.
        if (albumHeaders.Count > 0 && AlbumCardSpecialOffer.Instance!.IsOfferChanged(albumOffers)) CreateAlbum();
    }

    /// <summary>Counts the cards that the player has.</summary>
    public void UpdateHeaders()
    {
        foreach (var (kind, header) in albumHeaders)
        {
            if (kind == Offers) continue;
            // Counts all elements of the kind, not the rows, and leaves out the None element just
            // as AddCards does, so that the total matches the cards shown.
            var cards = CreateData.Instance.Elements.FindAll(element => (int)element.Type == kind && !element.IsNone);
            int collected = cards.Count(static card => !card.IsLockedInAlbum);
            header.Collected = $"{Economics.FormatCredit(collected)} / {Economics.FormatCredit(cards.Count)}";
            albumIndex.SetText(kind + 1, string.Create(Numbers, $"{collected}/{cards.Count}"));
        }
    }

    /// <summary>
    /// An id without a header still changes to the album, but doesn't scroll.
    /// </summary>
    public void ScrollToAlbumHeader(int id, bool immediate)
    {
        ChangeGroup(Group.Album);
        if (albumHeaders.TryGetValue(id, out var header)) pages[Group.Album].ScrollTo(header.Node, immediate);
    }

    /// <summary>Goes to new cards one by one, and slaps each on.</summary>
    public void ScrollToAlbumCards(IReadOnlyList<CreateElement> cards)
    {
        // All cards are marked before the first is visited, and also when the gallery isn't in
        // view and no routine runs.
        foreach (var card in cards) card.SetFirstTimeVisible();
        if (Node.ActiveInScene) Run(ShowNewCards(cards));
    }

    /// <summary>
    /// Each card takes about a second: .6 to scroll there, two frames, then .35 for its appearance.
    /// An empty list goes straight to what follows the cards.
    /// </summary>
    private IEnumerator<Wait> ShowNewCards(IReadOnlyList<CreateElement> cards)
    {
        AppManager.BusyPanelShow(false);
        IsScrolling = true;
        try
        {
            foreach (var card in cards)
            {
                yield return Wait.Frame;
                ChangeGroup(Group.Album);
                // A card that has no row in the present album is passed over, without the waits.
                if (albumRows.Find(row => row.Cards.Contains(card)) is not { } row) continue;
                pages[Group.Album].ScrollTo(row);
                yield return Wait.Seconds(CardSeconds);
                yield return Wait.Frames(2);
                card.TriggerFirstAppear();
                yield return Wait.Seconds(AppearSeconds);
            }
            if (LevelPanel.GetLevelMode() > 0)
            {
                yield return Wait.Seconds(AppearSeconds);
                LevelPanel.Instance?.Show();
                CheckForLevelPromotion();
            }
            else if (cards is [.., var last] && ShouldZoom())
            {
                yield return Wait.Seconds(UntilZoom);
                last.Zoom();
            }
        }
        finally
        {
            // Runs even if the routine breaks off, so that the album doesn't count as scrolling
            // for good. PointOutNext is outside and is left out after an exception.
            IsScrolling = false;
            AppManager.BusyPanelHide();
        }
        PointOutNext();
    }

    /// <summary>
    /// Off unless the setting is 1, and also while a slime creator is active.
    /// </summary>
    private static bool ShouldZoom() =>
        FirebaseHelper.GetInt("ZoomLastGachaMode", 0) == 1 && SlimeCreator.Instance is null or { IsInactive: true };

    // ---- the list

    private AlbumIndex BuildAlbumIndex()
    {
        var index = AlbumIndex.Build(
        [
            ("marks/play-video", Palette.Tomato, Palette.DeepTomato), ("icons/slime-jar", Palette.Apricot, Palette.DeepApricot),
            ("decorations/flowers", Palette.Rose, Palette.DeepRose), ("icons/colours", Palette.Plum, Palette.DeepPlum),
        ], part => ScrollToAlbumHeader(part + Offers, immediate: false));
        index.SetText(0, "Free");
        return index;
    }

    /// <summary>
    /// Unlike the other parts this one is always there: without offers the header is followed by a
    /// NoOffers node instead of cards.
    /// </summary>
    private void AddOffers(FastScroller list)
    {
        int count = albumOffers.Count(static offer => offer is not null);
        albumIndex.ShowOffers(count, isAlone: LevelPanel.GetLevelMode() > 0);
        // The timer is only shown beside real offers; with none, isMoreToCome tells NoOffers
        // whether others can be expected.
        albumHeaders[Offers] = AlbumHeader.Build("Free cards", "marks/play-video", Palette.Tomato, Palette.DeepTomato, hasTimer: count > 0 && UseNewSpecialOfferTimer);
        list.AddStaticItem(albumHeaders[Offers].Node);
        AddRows(list, albumOffers, isSpecialOffer: true);
        bool isMoreToCome = UseNewSpecialOfferTimer && CreateData.Instance.AnythingLeftInAlbum() && AlbumCardSpecialOffer.HasHadOffers;
        if (count == 0) list.AddStaticItem(NoOffers.Build(isMoreToCome));
        AddSpace(list, RoomBelowOffers);
    }

    private void AddCards(FastScroller list, AlbumHeader header, CreateElement.ElemType kind, IEnumerable<CreateElement> elements)
    {
        albumHeaders[(int)kind] = header;
        list.AddStaticItem(header.Node);
        // Filtered before the rows are cut, or a None element would leave a gap.
        CreateElement[] cards = [.. elements.Where(static element => !element.IsNone)];
        AddRows(list, cards);
        AddSpace(list, RoomBelowCards);
    }

    private void AddRows(FastScroller list, IEnumerable<CreateElement?> cards, bool isSpecialOffer = false)
    {
        // The last row takes what remains and may be shorter. Nulls among the offers go into the
        // row too, so the others keep their places.
        foreach (var places in cards.Chunk(CardRow.Places))
        {
            var row = new CardRowData { IsSpecialOffer = isSpecialOffer };
            row.Cards.AddRange(places);
            list.AddDynamicItem(row);
            albumRows.Add(row);
        }
    }

    private static void AddSpace(FastScroller list, float height) => list.AddStaticItem(new("Footer", Rect.Top(height)));

    /// <summary>Marks the part of the album that is in view.</summary>
    private void OnAlbumScrollValueChange()
    {
        // Y falls down the list, so -Y is a header's distance from its top. With the view's top at
        // 500, a header at Y -480 has been reached; one further down counts as soon as it is
        // within a header's height. Of those reached the highest kind wins, which needs kinds to
        // rise down the list. Without any, the offers are marked.
        float top = pages[Group.Album].Top;
        int inView = Offers;
        foreach (var (kind, header) in albumHeaders)
            if (-header.Node.Rect!.Position.Y <= top + AlbumHeader.Height && kind > inView) inView = kind;
        albumIndex.Select(inView + 1);
    }
}
