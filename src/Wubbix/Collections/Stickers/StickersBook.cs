using Wubbix.Ads;
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The sticker book: its pages, and what happens to them when a sticker comes.</summary>
public sealed partial class StickersBook : Component, ICloseable, IUpdated
{
    private const float HealingStep = .1f;

    /// <summary>Seconds that the player is back with the pet before another sticker comes.</summary>
    private const float UntilNextSticker = 1;

    private static StickersCreateData Data => StickersCreateData.Instance;

    /// <summary>The level from which on there are stickers.</summary>
    public static bool IsLevelReached => UserData.CurrentLevel >= FirebaseHelper.GetInt("StickersUnlockLevel", 3) - 1;

    /// <summary>The player could get a sticker now.</summary>
    public static bool IsAvailable() => IsLevelReached && StickerProgressData.StartedStickersFlow() && Data.HasStickersToComplete();

    /// <summary>Opens the book over the pet, or shows the sticker that waits.</summary>
    public static void OpenStickers() => FlowManager.Open<StickersBook>(FlowManager.SCENE_STICKERSBOOK, static book => book.Open());

    /// <summary>The player is likely to open the book soon: brings it into the memory, with the page that comes next.</summary>
    public static void Prepare()
    {
        const string Name = FlowManager.SCENE_STICKERSBOOK;
        if (AppManager.UnloadGameScenes || Stage.Current.Scenes.IsLoaded(Name) || AppManager.IsLoading(Name)) return;
        AppManager.AddScene(Name, static () => Stage.Current.Scenes.Get<StickersBook>()!.PreparePictures());
    }

    /// <summary>Whatever happens to the ad, the pet is back afterwards.</summary>
    public void CloseBook()
    {
        if (!isHeld) FlowManager.SimpleAdShow(AdFlow.StickersFlowEnd, static () =>
        {
            WubbixManager.Instance?.ReturnFromGameToPrevState();
            GameUtils.DelayedActionInvoke(CommonUIManager.Instance!, static () => Limelight.WhenFree(Winnings.GiveNextSticker), UntilNextSticker);
        });
    }

    public void FinalizeAndClose()
    {
        if (!Node.Active) return;
        newSticker.Reset();
        Node.Active = false;
        if (AppManager.UnloadGameScenes) AppManager.UnloadScene(FlowManager.SCENE_STICKERSBOOK);
    }

    /// <summary>Shows the book, at a page or where the next sticker belongs.</summary>
    public void OpenBook(StickerBookPage? page = null)
    {
        carousel.Open(page ?? Data.GetNextStickerToOpen()?.Page);
        coins.Active = true;
        RefreshBuyButtons();
    }

    /// <summary>While a sticker is on its way, the book holds still: it neither turns nor closes, and sells nothing.</summary>
    public void SetCarouselScrollable(bool isScrollable)
    {
        isHeld = !isScrollable;
        coins.Active = isScrollable;
        carousel.SetScrollable(isScrollable);
        RefreshBuyButtons();
        HintAtChest();
    }

    /// <summary>Any touch tells that the player needs no help.</summary>
    public void Update()
    {
        if (Stage.Fingers.Active.Count > 0) FingerPanel.Instance?.Hide();
    }

    protected override void OnCreate()
    {
        carousel.PageShown += OnPageShown;
        if (DirtManager.Instance is not { } dirt) return;
        // Healing goes on counting when the book has left the memory, and counts once when it comes back.
        dirt.OnHeal -= CountHealing;
        dirt.OnHeal += CountHealing;
    }

    private void PreparePictures()
    {
        if (Data.GetNextStickerToOpen() is { } sticker)
        {
            carousel.Prepare(sticker.Page);
            newSticker.Prepare(sticker);
        }
        Screen.GetInParents<Canvas>()!.Fit();
        Image.PrepareBelow(Node);
    }

    private static void CountHealing() => StickerProgressData.IncreaseProgress(HealingStep);

    private void Open()
    {
        Node.Active = true;
        newSticker.Reset();
        TryOpenNewPage();
        // All that was missing may have been found another way meanwhile.
        if (StickerProgressData.PendingRecieveSticker && !Data.HasStickersToComplete()) StickerProgressData.ResetProgress();
        OpenBook();
        if (StickerProgressData.PendingRecieveSticker) newSticker.StartReceiveSticker();
    }
}
