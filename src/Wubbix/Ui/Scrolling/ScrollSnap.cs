/*
 * Turns a scroll view's content into pages, each with one resting position. Initialize measures
 * these positions; until it has run, Update does nothing and no release starts a glide. GlideTo
 * makes a page current at once and requests the movement, which Update carries through the Glide
 * states until JumpTo ends it. A drag interrupts the glide, and OnEndDrag chooses where to go
 * next. Subclasses can override Update, the paging methods and the drag methods.
 */
using System.Numerics;

namespace Wubbix.Ui;

/// <summary>
/// Makes pages of the scroll view beside it: on release the nearest one glides into place, after a quick flick the next.
/// Positions are those of the scroll view's content.
/// </summary>
public class ScrollSnap : Component, IUpdated, IDragged
{
    /// <summary>Frames that a flick lasts at most.</summary>
    private const int LongestFlick = 30;

    /// <summary>Of the glide over a full page, in seconds.</summary>
    private const float PageTime = 2 / 3f;

    /// <summary>
    /// Update takes one step per call: a request turns to Waiting, then to Moving, and the content
    /// first shifts on the third call. A new request restarts the sequence, and dragging sets it
    /// back to Idle.
    /// </summary>
    private enum Glide { Idle, Requested, Waiting, Moving }

    /// <summary>
    /// The index is the page number; Measure refills the list whenever the width changes.
    /// </summary>
    private readonly List<Vector3> positions = [];
    private ScrollView scroll = null!;
    private float measured;
    private Glide glide;
    private int currentScreen = -1, targetScreen, dragFrames;
    private Vector3 dragStart, glideStart;
    private double glideStartTime;
    private float glideDuration;

    public Button? NextButton { get; init; }
    public Button? PrevButton { get; init; }

    /// <summary>Holds a toggle for each page.</summary>
    public Node? Pagination { get; init; }

    public bool UseFastSwipe { get; init; } = true;

    /// <summary>Distance that makes a quick drag a flick.</summary>
    public int FastSwipeThreshold { get; init; } = 100;

    /// <summary>Seconds; far pages come faster.</summary>
    public float LongestGlide { get; init; } = float.PositiveInfinity;

    public bool InitializeOnStart { get; init; } = true;

    /// <summary>Puts the pages in a row, with this much room between them.</summary>
    public bool ShouldDistributePages { get; init; }
    public float ItemSpacing { get; init; }
    public int StartingScreen { get; init; }

    /// <summary>Told when another page becomes the current one.</summary>
    public ScrollChangeEvent? OnChange { get; set; }

    public bool IsInitialized { get; private set; }

    protected bool IsDragging { get; private set; }
    protected bool IsGliding => glide == Glide.Moving;
    protected bool IsIdle => glide == Glide.Idle;
    protected int CurrentScreen => currentScreen;

    private Node Pages => scroll.Content;

    public void Initialize()
    {
        if (IsInitialized) return;
        scroll = Get<ScrollView>() ?? throw new InvalidOperationException($"{this} needs a scroll view beside it.");
        scroll.Glides = false;
        if (ShouldDistributePages) DistributePages();
        Measure();
        // Set first so that SetNewScreen sees no change: the toggles are updated, but OnChange
        // isn't told of the starting page.
        currentScreen = StartingScreen;
        SetNewScreen(StartingScreen);
        PlaceAt(StartingScreen);
        if (NextButton is not null) NextButton.Clicked += () => NextScreen();
        if (PrevButton is not null) PrevButton.Clicked += () => PreviousScreen();
        IsInitialized = true;
    }

    public virtual void NextScreen() => GlideTo(Math.Min(currentScreen + 1, positions.Count - 1));
    public virtual void PreviousScreen() => GlideTo(Math.Max(currentScreen - 1, 0));

    /// <param name="direction">Above 0 for the next page.</param>
    public void ChangeScreen(int direction)
    {
        if (direction > 0) NextScreen();
        else PreviousScreen();
    }

    public void ChangeScreen(int index, bool triggerChangeEvent)
    {
        // SetNewScreen stops early when the page is already current, so for an index in range
        // OnChange stays silent while the toggles and the glide still follow.
        if (!triggerChangeEvent) currentScreen = index;
        GlideTo(index);
    }

    public void SetNewScreen(int screenIndex)
    {
        ShowPagination(screenIndex);
        if (screenIndex == currentScreen) return;
        currentScreen = screenIndex;
        OnChange?.Invoke(screenIndex);
    }

    /// <summary>
    /// On a tie the lower page wins, and without pages the answer is 0.
    /// </summary>
    public int FindClosestScreen()
    {
        int closest = 0;
        for (int i = 1; i < positions.Count; i++)
            if (DistanceTo(i) < DistanceTo(closest)) closest = i;
        return closest;
    }

    public void DistributePages()
    {
        // With a width of 600 and a spacing of 20, three pages lie at 0, 620 and 1240, and the
        // content's OffsetMax.X becomes 1240.
        float step = Node.Rect!.Width + ItemSpacing;
        var pages = Get<ScrollView>()!.Content;
        for (int i = 0; i < pages.Children.Count; i++) pages.Children[i].Rect!.Position = new(step * i, 0);
        pages.Rect!.OffsetMax = new(step * Math.Max(0, pages.Children.Count - 1), 0);
    }

    public virtual void Update()
    {
        if (!IsInitialized) return;
        if (measured != Node.Rect!.Width) Remeasure();
        switch (glide)
        {
            case Glide.Requested: glide = Glide.Waiting; break;
            case Glide.Waiting: BeginGlide(); break;
            case Glide.Moving: Move(); break;
            // Pins the content to the current page on every idle call, so a lasting jump needs
            // SetNewScreen as well as JumpTo. It also settles the page after a remeasure.
            case Glide.Idle when !IsDragging: PlaceAt(currentScreen); break;
        }
        if (IsDragging) dragFrames++;
    }

    bool IDragged.Wants(Touch touch) => touch.IsSideways;
    void IDragged.OnDragBegin(Touch touch) => OnBeginDrag();
    void IDragged.OnDrag(Touch touch) => OnDrag();
    void IDragged.OnDragEnd(Touch touch) => OnEndDrag();

    protected virtual void OnBeginDrag()
    {
        if (!IsInitialized) return;
        IsDragging = true;
        dragFrames = 0;
        dragStart = Pages.LocalPosition;
    }

    protected virtual void OnDrag() => glide = Glide.Idle;

    protected virtual void OnEndDrag()
    {
        IsDragging = false;
        if (!IsInitialized || !scroll.Horizontal) return;
        int closest = FindClosestScreen();
        // Positive when the content was pulled left, towards later pages.
        float distance = dragStart.X - Pages.LocalPosition.X;
        // By default, 120 units within 10 frames count as a flick if the current page is still the
        // closest. After a drag that brings another page closest, that page is the target and no
        // further one is added.
        bool isFlick = UseFastSwipe && dragFrames <= LongestFlick && MathF.Abs(distance) > FastSwipeThreshold && closest == currentScreen;
        if (!isFlick) GlideTo(closest);
        else if ((int)distance >= 1) NextScreen();
        else PreviousScreen();
    }

    protected override void OnStart()
    {
        if (InitializeOnStart) Initialize();
    }

    /// <summary>
    /// Otherwise a drag under way at that moment could leave the flag set, and Update would not
    /// settle the page afterwards.
    /// </summary>
    protected override void OnDisable() => IsDragging = false;

    /// <summary>Shows the page at once and ends any glide.</summary>
    protected void JumpTo(int screenIndex)
    {
        glide = Glide.Idle;
        PlaceAt(screenIndex);
    }

    private void GlideTo(int screenIndex)
    {
        if (positions.Count == 0) return;
        screenIndex = Math.Clamp(screenIndex, 0, positions.Count - 1);
        targetScreen = screenIndex;
        glide = Glide.Requested;
        // Comes before any movement, so OnChange listeners hear of the new page while the old one
        // may still be in view.
        SetNewScreen(screenIndex);
    }

    private void BeginGlide()
    {
        glide = Glide.Moving;
        glideStart = Pages.LocalPosition;
        glideStartTime = Clock.Time;
        float page = positions.Count > 1 ? Vector3.Distance(positions[0], positions[1]) : 0;
        // Time grows with distance: two full pages take 4/3 seconds and half a page 1/3, unless
        // LongestGlide is shorter.
        glideDuration = page > 0 ? Math.Min(DistanceTo(targetScreen) / page * PageTime, LongestGlide) : 0;
    }

    private void Move()
    {
        float passed = (float)(Clock.Time - glideStartTime);
        Pages.LocalPosition = Easings.Apply(glideStart, positions[targetScreen], passed, glideDuration, EaseFunc.QuadraticEaseOut);
        if (passed >= glideDuration) JumpTo(targetScreen);
    }

    private void PlaceAt(int screenIndex)
    {
        scroll.Stop();
        // An index outside the list leaves the content where it is.
        if (screenIndex >= 0 && screenIndex < positions.Count) Pages.LocalPosition = positions[screenIndex];
    }

    private float DistanceTo(int screenIndex) => Vector3.Distance(Pages.LocalPosition, positions[screenIndex]);

    private void Remeasure()
    {
        if (ShouldDistributePages) DistributePages();
        Measure();
    }

    /// <summary>Finds where the content rests for each page; a single page stays where it lies.</summary>
    private void Measure()
    {
        measured = Node.Rect!.Width;
        var place = scroll.Position;
        positions.Clear();
        int count = Pages.Children.Count;
        for (int i = 0; i < count; i++)
        {
            // Lets the scroll view work out each place: three pages use the shares 0, 0.5 and 1,
            // and the content's position is read after each. A single page would divide by zero.
            if (count > 1) scroll.Position = scroll.Position with { X = i / (count - 1f) };
            positions.Add(Pages.LocalPosition);
        }
        // A finger may be holding the pages.
        scroll.Position = place;
    }

    private void ShowPagination(int screenIndex)
    {
        // Without Pagination the comparison with null is false and the loop doesn't run. A child
        // without a toggle is skipped but still takes up a page number.
        for (int i = 0; i < Pagination?.Children.Count; i++)
            if (Pagination.Children[i].Get<Toggle>() is { } toggle) toggle.IsOn = i == screenIndex;
    }
}
