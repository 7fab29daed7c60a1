using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>All that the player has made and could make, on pages beside each other: slimes, cards, recipes, games and the shop. The pet looks over its edge.</summary>
public sealed partial class SlimeGallery : Component, ILateUpdated
{
    /// <summary>The pages from left to right. Their names are part of stored keys.</summary>
    public enum Group
    {
        Fun = 0,
        User = 1,
        Album = 2,
        Quest = 3,
        Premade = 4,
        Store = 5,
    }

    /// <summary>None until the main scene is there.</summary>
    public static SlimeGallery? Instance => Stage.Current.Scenes.Get<SlimeGallery>();

    /// <summary>The album counts down to its next offers.</summary>
    public static bool UseNewSpecialOfferTimer => FirebaseHelper.GetInt("AlbumSpecialOfferTimerMode", 1) == 1;

    public Group ActiveGroup { get; private set; } = Group.User;

    public static bool IsGalleryActive() => Instance is { Node.ActiveInScene: true };

    // ---- in and out

    public void Show() => Show(showBanner: true);

    public void Show(bool showBanner)
    {
        WubbixManager.Instance?.ShowJelly("Gallery", MakeRoom, Show);
        Slimer.SetFrameRate(isGUIMode: true);
        Node.Active = true;
        pager.Initialize();
        FillPages();
        AppManager.AnalyticsEvent("GalleryShow");
        Economics.Instance.InfoPanelShow(isActive: true, showEnergy: true, showGetCoinsBtn: true);
        ChangeGroup(ActiveGroup, changeContentScroller: false);
        LevelPanel.Instance?.Show();
        pager.SetNewScreenImmediate(PageOf(ActiveGroup));
        GameUtils.DelayedFrameActionInvoke(this, PointOutNext, 2);
        if (showBanner) AdManager.ShowIfAvailable(AdFlow.BannerGallery);
    }

    /// <summary>Has everything drawn beside the frames, so that the gallery opens at once.</summary>
    public void Prepare()
    {
        if (Node.Active) return;
        FillPages();
        Image.PrepareBelow(Node);
    }

    private void FillPages()
    {
        KeepUpWithSlimes();
        CreateAlbum();
        foreach (var page in pages.Values) page.List.Refresh();
        ShowQuestLevel();
        RefreshStore();
    }

    public void Hide()
    {
        if (!Node.Active) return;
        WubbixManager.Instance?.ReturnFromGameToPrevState();
        GiftTipPanel.Instance?.ShowIfNeeded();
    }

    /// <summary>Something begins here that leads back here, or the pet goes to a room.</summary>
    private void MakeRoom()
    {
        if (!Node.Active) return;
        Farewell.Leave(sheet, Node, Sinks);
        Node.Active = false;
        FingerPanel.Instance?.Hide();
        Slimer.SetFrameRate(isGUIMode: false);
        Economics.Instance.InfoPanelShow(isActive: false);
        AppManager.UpdateBanner();
    }

    // ---- pages

    public void ChangeGroup(Group group) => ChangeGroup(group, changeContentScroller: true);

    private void ChangeGroup(Group group, bool changeContentScroller)
    {
        ActiveGroup = group;
        if (changeContentScroller) pager.ChangeScreen(PageOf(group), triggerChangeEvent: false);
        foreach (var page in pages.Values) page.Scroll.Stop();
        Stage.Preferences.SetInt("TabUsed-" + group, 1);
        if (!Node.ActiveInScene) return;
        if (group == Group.Fun) ShowWhatCanBePlayed();
        if (group == Group.Quest) pages[Group.Quest].Node.Find("ListQuestButton")?.Find("Bowl")?.Play(Motions.Hop);
        AppManager.SetAnalyticsScreen("Gallery" + group, "Gallery");
    }

    private void OnChangeSelectionTab(Group group)
    {
        if (group == ActiveGroup) pages[group].ScrollToEdge();
        ChangeGroup(group);
        PointOutNext();
        ReportTab("button");
    }

    private void OnSwiped(int page)
    {
        if (Groups[page] == ActiveGroup) return;
        ChangeGroup(Groups[page], changeContentScroller: false);
        ReportTab("swipe");
    }

    private void ReportTab(string source) => AppManager.AnalyticsEvent("GalleryTab", new() { ["group"] = ActiveGroup.ToString(), ["source"] = source });

    public void LateUpdate()
    {
        KeepUpWithSlimes();
        OnTabScrollChange();
    }

    // ---- slimes

    /// <summary>The player has tapped a slime: the pet becomes it, or itself again.</summary>
    public void OnSelect(SlimeUIElement element)
    {
        if (element.IsQuest && FirebaseHelper.GetBool("ReplayQuestLevelsEnabled", false)) QuestManager.Instance?.OnReplay(element.Label);
        else FlowManager.SimpleAdShow(AdFlow.Change, () => Become(element));
    }

    private void Become(SlimeUIElement element)
    {
        if (WubbixManager.Instance is not { } manager || Slimer.Instance is not { IsChangeInProgress: false }) return;
        manager.BecomeSlime(element);
        Slimer.SetFrameRate(isGUIMode: true);
        pet.Cheer();
    }

    /// <summary>What all slimes for sale cost together, in credits.</summary>
    public static int GetTotalGalleryCost() => SlimeGalleryBasic.Instance.SlimeListElems.Sum(static element => element.Cost);

    /// <summary>The pictures of a colour's bottle: the glass, and what is dyed in it.</summary>
    public static (string Container, string Fill) GetColorSprite(ProtoColorType type) => type switch
    {
        ProtoColorType.Normal => ("colours/bottle", "colours/bottle-dye"),
        ProtoColorType.EyeShadow => ("colours/powder", "colours/powder-dye"),
        _ => throw new ArgumentException($"Undefined proto color type: {type}"),
    };
}
