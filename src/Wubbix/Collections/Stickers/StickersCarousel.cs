using Wubbix.Slime;

namespace Wubbix.Collections;

/// <summary>The pages of the book in a row. Three panels serve all of them: the page in view and its neighbours.</summary>
public sealed partial class StickersCarousel : Component
{
    private const int PoolSize = 3;

    private int framerateTarget;

    /// <summary>Another page comes into view.</summary>
    public event Action? PageShown;

    /// <summary>The slot in view. The one after the last page tells of those to come.</summary>
    public int CurPage { get; private set; } = -1;

    public int LastPage => Pages.Length;

    /// <summary>The page in view; none on the last slot.</summary>
    public StickerPuzzlePanel? CurrentPanel => CurPage >= 0 && CurPage < LastPage ? pool[CurPage % PoolSize] : null;

    private static StickerBookPage[] Pages => StickersCreateData.Instance.BookInfo.Pages;

    /// <summary>So that its pictures can be drawn ahead.</summary>
    public void Prepare(StickerBookPage page) => pool[Array.IndexOf(Pages, page) % PoolSize].SetPage(page);

    /// <summary>Shows a page at once, with all that has changed meanwhile; none is the last slot.</summary>
    public void Open(StickerBookPage? page)
    {
        snap.Initialize();
        CurPage = -1;
        snap.SetNewScreenImmediate(page is null ? LastPage : Array.IndexOf(Pages, page));
    }

    /// <summary>Turns over page after page up to this one.</summary>
    public IEnumerator<Wait> ScrollToPage(StickerBookPage page)
    {
        int slot = Array.IndexOf(Pages, page);
        if (slot == CurPage) yield break;
        bool hasArrived = false;
        snap.ReachedDestinationPage = _ => hasArrived = true;
        snap.ChangeScreen(slot, triggerChangeEvent: true);
        yield return Wait.Until(() => hasArrived);
        snap.ReachedDestinationPage = null;
    }

    /// <summary>While a sticker is on its way, the book holds still.</summary>
    public void SetScrollable(bool isScrollable)
    {
        snap.SetScrollable(isScrollable);
        scroll.Enabled = isScrollable;
    }

    /// <summary>Pages turn smoothly, whatever the pet needs.</summary>
    protected override void OnEnable()
    {
        framerateTarget = Clock.TargetFrameRate;
        Slimer.SetFrameRate(isGUIMode: true);
    }

    protected override void OnDisable() => Clock.TargetFrameRate = framerateTarget;

    private void ShowSlot(int slot)
    {
        if (slot == CurPage) return;
        if (CurPage >= 0) AudioManager.Instance.Play("PageTurn");
        CurPage = slot;
        for (int i = Math.Max(0, slot - 1); i <= Math.Min(LastPage - 1, slot + 1); i++) Fill(i);
        previous.Active = slot > 0;
        next.Active = pageNumber.Active = slot < LastPage;
        pageNumberText.Text = $"{slot + 1}/{LastPage}";
        PageShown?.Invoke();
    }

    private void Fill(int slot)
    {
        var panel = pool[slot % PoolSize];
        if (panel.Node.Parent != slots[slot]) panel.Node.MoveTo(slots[slot], keepWorldPlace: false);
        panel.SetPage(Pages[slot]);
    }
}
