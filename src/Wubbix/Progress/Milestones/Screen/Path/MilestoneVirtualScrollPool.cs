namespace Wubbix.Progress;

/// <summary>
/// The way through all milestones, the first at the bottom. Only the sheets in and near the window exist; those that go
/// out of sight are used again at the other end.
/// </summary>
public sealed class MilestoneVirtualScrollPool : Component
{
    /// <summary>How far a sheet lies over the next one.</summary>
    private const float Overlap = 68;

    /// <summary>Above the last sheet, where the pet's journey ends.</summary>
    private const float TopMargin = 75;

    private const float Step = MilestoneView.RegularHeight - Overlap;

    private readonly ScrollView scroll;
    private readonly Node content = new("Content", Rect.Top(0));
    private readonly MilestoneItemsPool itemsPool;
    private readonly RoadPet pet = RoadPet.Build();
    private readonly MilestoneView bottomView;
    private readonly Queue<MilestoneView> idle = [];
    private readonly SortedDictionary<int, MilestoneView> shown = [];
    private readonly List<int> passed = [];
    private IReadOnlyList<MilestoneData> milestones = [];
    private JellyTones tones;
    private (PaperStyle Left, PaperStyle Right) jelly;
    private bool isGuided, restrictScroll = true;

    private MilestoneVirtualScrollPool(Node poolContainer)
    {
        itemsPool = new(poolContainer);
        Dye();
        bottomView = CreateView(isBottom: true);
        scroll = new(content) { Changed = _ => OnScrolled() };
    }

    /// <summary>How far the player has come, as the road shows it.</summary>
    public MilestoneReplay Replay { get; } = new();

    public RoadPet Pet => pet;

    public static MilestoneVirtualScrollPool Build(Node poolContainer)
    {
        var pool = new MilestoneVirtualScrollPool(poolContainer);
        _ = new Node("MilestonesList", Rect.Fill()) { pool, pool.scroll, pool.content };
        return pool;
    }

    public void Initialize(IReadOnlyList<MilestoneData> list)
    {
        milestones = list;
        content.Rect!.SizeDelta = new(0, TopMargin + Step * (list.Count - 1) + MilestoneView.BottomHeight);
    }

    /// <summary>Draws the road anew and goes to the player's milestone.</summary>
    public void Refresh()
    {
        Dye();
        RefreshView();
        ScrollToIndexCentered(Replay.Index);
    }

    /// <summary>Draws anew what is to be seen.</summary>
    public void RefreshView()
    {
        foreach (var (index, view) in shown) Setup(view, index);
    }

    public void SetScrollEnabled(bool isEnabled)
    {
        scroll.Stop();
        scroll.Vertical = isEnabled;
    }

    /// <summary>Normally what lies ahead of the player stays a surprise.</summary>
    public void SetRestrictScroll(bool isRestricted)
    {
        if (restrictScroll == isRestricted) return;
        restrictScroll = isRestricted;
        Refresh();
    }

    /// <summary>The view of a milestone, brought into sight if need be.</summary>
    public MilestoneView GetMilestoneView(int index)
    {
        if (!shown.ContainsKey(index)) ScrollToIndexCentered(index);
        return shown[index];
    }

    public void ScrollToIndexCentered(int index)
    {
        FromTop = Centred(index);
        ShowViews();
    }

    /// <summary>Goes on at once to a milestone further up; the player never falls back.</summary>
    public void UnlockMilestone(int index)
    {
        index = Math.Clamp(index, 0, milestones.Count - 1);
        if (index <= Replay.Index) return;
        Replay.MoveOn(index);
        Refresh();
    }

    /// <summary>Goes on to the next milestone.</summary>
    public async Task AnimateUnlockMilestone(int index, CancellationToken stop)
    {
        var timing = MPAnimationsConfigs.Instance.GetConfig<ScrollMilestoneAnimationConfig>(MPAnimationType.Scroll);
        float from = FromTop, to = Centred(index);
        PrepareSheet(index + 1);
        isGuided = true;
        try
        {
            await Node.TweenNormalizedAsync(timing, timing.Duration, share =>
            {
                FromTop = float.Lerp(from, to, share);
                ShowViews();
            }, stop);
        }
        finally
        {
            isGuided = false;
        }
    }

    protected override void OnEnable() => SignalBus.Instance.AddListener<RefreshMilestoneViewSignal>(OnRefreshSignal);
    protected override void OnDisable() => SignalBus.Instance.RemoveListener<RefreshMilestoneViewSignal>(OnRefreshSignal);

    private void OnRefreshSignal(RefreshMilestoneViewSignal signal) => RefreshView();

    // ---- places, counted down from the top of the content

    private float Hidden => MathF.Max(0, content.Rect!.Height - Node.Rect!.Height);

    private float FromTop
    {
        get => Hidden * (1 - Math.Clamp(scroll.Position.Y, 0, 1));
        set => scroll.Position = new(0, Hidden > 0 ? 1 - value / Hidden : 1);
    }

    private float TopOf(int index) => TopMargin + Step * (milestones.Count - 1 - index);

    private float Centred(int index)
    {
        float height = index == 0 ? MilestoneView.BottomHeight : MilestoneView.RegularHeight;
        return Math.Clamp(TopOf(index) + (height - Node.Rect!.Height) / 2, 0, Hidden);
    }

    private int MilestoneAt(float fromTop) => Math.Clamp(milestones.Count - 1 - (int)MathF.Floor((fromTop - TopMargin) / Step), 0, milestones.Count - 1);

    // ---- what is seen

    private void OnScrolled()
    {
        if (milestones.Count == 0) return;
        float highest = Centred(Replay.Index);
        if (restrictScroll && !isGuided && FromTop < highest - .01f)
        {
            FromTop = highest;
            scroll.Stop();
        }
        ShowViews();
    }

    private void ShowViews()
    {
        int highest = MilestoneAt(FromTop - Overlap), lowest = MilestoneAt(FromTop + Node.Rect!.Height + Overlap);
        foreach (int index in shown.Keys)
            if (index < lowest || index > highest) passed.Add(index);
        foreach (int index in passed) Hide(index);
        passed.Clear();
        for (int index = lowest; index <= highest; index++)
            if (!shown.ContainsKey(index)) Show(index);
    }

    /// <summary>Has a sheet drawn that will soon come into sight.</summary>
    private void PrepareSheet(int index)
    {
        if (index >= milestones.Count || shown.ContainsKey(index)) return;
        Show(index);
        Image.PrepareBelow(shown[index].Node);
        Hide(index);
    }

    private void Hide(int index)
    {
        var view = shown[index];
        shown.Remove(index);
        view.Node.Active = false;
        if (view != bottomView) idle.Enqueue(view);
    }

    private void Show(int index)
    {
        var view = index == 0 ? bottomView : idle.TryDequeue(out var free) ? free : CreateView(isBottom: false);
        shown.Add(index, view);
        view.Node.Active = true;
        view.Node.Rect!.Position = new(0, -TopOf(index));
        view.Node.Order = -index;
        Setup(view, index);
    }

    private void Setup(MilestoneView view, int index) =>
        view.Setup(milestones[index], index + 1 < milestones.Count ? milestones[index + 1] : null, mirrored: index % 2 == 0);

    private MilestoneView CreateView(bool isBottom)
    {
        var view = MilestoneView.Build(isBottom, Replay, itemsPool, pet);
        view.Node.Active = false;
        view.Dye(jelly);
        content.Add(view.Node);
        return view;
    }

    /// <summary>The pet may have got another colour since the road was last open.</summary>
    private void Dye()
    {
        var now = JellyTones.Now;
        if (now == tones) return;
        tones = now;
        jelly = (RoadShape.Left.Jelly(tones), RoadShape.Right.Jelly(tones));
        foreach (var view in content.Children) view.Get<MilestoneView>()!.Dye(jelly);
    }
}
