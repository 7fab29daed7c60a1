namespace Wubbix.Ui;

/// <summary>Pages that can be held still, and that tell which one is in view while they move.</summary>
public sealed class ImprovedScrollSnap : ScrollSnap
{
    private bool isScrollable = true;
    private bool startedSwipe;
    private int curPage = -1;

    /// <summary>Told the current page when a glide has ended.</summary>
    public ScrollChangeEvent? ReachedDestinationPage { get; set; }

    /// <summary>Told the nearest page whenever another one comes into view.</summary>
    public ScrollChangeEvent? ReloadPage { get; set; }

    public void SetScrollable(bool scrollable) => isScrollable = scrollable;
    public int GetCurrentPage() => FindClosestScreen();

    public void SetNewScreenImmediate(int screenIndex)
    {
        if (!IsInitialized) return;
        SetNewScreen(screenIndex);
        ReloadPage?.Invoke(screenIndex);
        JumpTo(screenIndex);
    }

    public override void NextScreen()
    {
        if (isScrollable) base.NextScreen();
    }

    public override void PreviousScreen()
    {
        if (isScrollable) base.PreviousScreen();
    }

    public override void Update()
    {
        base.Update();
        if (!IsInitialized) return;
        if (IsGliding) startedSwipe = true;
        else if (IsIdle && startedSwipe)
        {
            startedSwipe = false;
            ReachedDestinationPage?.Invoke(CurrentScreen);
        }
        if (IsDragging || IsGliding) ReportPageInView();
    }

    protected override void OnBeginDrag()
    {
        if (isScrollable) base.OnBeginDrag();
    }

    protected override void OnDrag()
    {
        if (isScrollable) base.OnDrag();
    }

    protected override void OnEndDrag()
    {
        if (IsDragging) base.OnEndDrag();
    }

    private void ReportPageInView()
    {
        int closest = FindClosestScreen();
        if (closest == curPage) return;
        curPage = closest;
        ReloadPage?.Invoke(closest);
    }
}
