/*
 * Holds what an album card shows, keeps it up to date and answers taps. Set leads to Refresh,
 * which notes the element's dirty code and draws the card; Update calls Refresh again when that
 * code is out of date. Unless it is zoomed, the card also lends its Zoom to the element as
 * ZoomAction. Each change of Element passes through the setter, which takes that action back from
 * the former element first, and OnDestroy does the same.
 */
using Wubbix.Collections;

namespace Wubbix.Gallery;

/// <summary>A card of the album. It shows a thing of the catalogue as the player has it, or a prize in gems.</summary>
public sealed partial class AlbumCard : Component, IUpdated
{
    public enum Mode
    {
        /// <summary>A tap shows the card large.</summary>
        Album = 0,

        /// <summary>A tap takes the thing in the slime creator.</summary>
        Create = 1,
    }

    public enum CardDisplayState
    {
        Normal = 0,
        SpecialOffer = 1,
        Locked = 2,
        LevelLocked = 3,
    }

    private const int NothingDrawn = -1;

    /// <summary>The dearest thing of each tier; what costs more has a crown.</summary>
    private static readonly int[] TierMaxCost = [100, 250, 500];

    private int dirtyCode = NothingDrawn;
    private bool isZoomed;

    public CreateElement? Element
    {
        get;
        private set
        {
            // Comes before the assignment, because LetGo reads the former element through the
            // getter.
            LetGo();
            field = value;
        }
    }

    /// <summary>Gems; 0 for other cards.</summary>
    public int Coins { get; private set; }

    public Mode TapMode { get; set; }

    /// <summary>Something of the highest tier.</summary>
    public bool IsGolden => Element is { } element && TierOf(element) == AlbumCardLook.Tiers - 1;

    public void Set(CreateElement element)
    {
        // Comes first, because Refresh may hide the card again through Welcome when its thing has
        // just been won.
        Show();
        Refresh(element);
    }

    /// <summary>An empty place.</summary>
    public void Unset()
    {
        Element = null;
        Hide();
    }

    /// <summary>
    /// Without an element, Update has nothing to refresh and can't draw over the gems.
    /// </summary>
    public void SetCoins(int amount)
    {
        (Element, Coins) = (null, amount);
        Show();
        ShowGems(amount);
    }

    /// <summary>Only to be looked at: it can't be tapped and shows no lock.</summary>
    public void SetAsZoomed()
    {
        // Set before Refresh, which then draws the normal state, lends no ZoomAction and skips
        // Welcome.
        isZoomed = true;
        press.Interactable = false;
        if (Element is { } element) Refresh(element);
    }

    public void DisableGlow() => newBadge.Active = false;

    public void Show() => look.IsShown = true;
    public void Hide() => look.IsShown = false;

    public void Refresh(CreateElement element)
    {
        (Element, Coins) = (element, 0);
        // Has to follow the assignment of Element: when the same element is refreshed, the setter
        // has just taken this action away.
        if (!isZoomed) element.ZoomAction = Zoom;
        dirtyCode = element.GetDirtyCode();
        ShowElement(element, isZoomed ? CardDisplayState.Normal : StateOf(element));
        if (!isZoomed && element.IsFirstTimeVisible) Welcome(element.IsFirstAppear());
    }

    public void Update()
    {
        if (Element is { } element && element.IsDirty(dirtyCode)) Refresh(element);
    }

    /// <summary>What a tap does.</summary>
    public void Zoom()
    {
        if (Element is not { } element) return;
        // Tested before the lock, since offers are picked from locked cards. StateOf keeps the
        // same order, so look and tap agree.
        if (element.IsSpecialOffer) AlbumCardSpecialOffer.Instance?.Show(element, null);
        else if (element.IsLockedInAlbum) RefuseLocked(element);
        else
        {
            element.SetNotNew();
            if (TapMode == Mode.Create) PickInCreator(element);
            else AlbumCardZoom.Instance?.ZoomIn(this);
        }
    }

    protected override void OnDestroy() => LetGo();

    /// <summary>The catalogue outlives all cards, and would keep them.</summary>
    private void LetGo()
    {
        // Another card may show the same element and have put its own action there since, so only
        // this card's action is removed.
        if (Element is { } shown && shown.ZoomAction == Zoom) shown.ZoomAction = null;
    }

    private static CardDisplayState StateOf(CreateElement element) =>
        element.IsSpecialOffer ? CardDisplayState.SpecialOffer
        : IsStageAhead(element) ? CardDisplayState.LevelLocked
        : element.IsLockedInAlbum ? CardDisplayState.Locked
        : CardDisplayState.Normal;

    /// <summary>
    /// Stages count only with a level mode above 0. A thing of level 4 is ahead for a player on
    /// level 3, but not on level 4.
    /// </summary>
    private static bool IsStageAhead(CreateElement element) => LevelPanel.GetLevelMode() > 0 && LevelPanel.UserLevel < element.LevelAssigned;

    private static int TierOf(CreateElement element)
    {
        // The limits are inclusive and must rise: a cost of 100 gives tier 0 and 101 gives tier 1.
        // For 501 nothing is found, and the -1 becomes tier 3.
        int tier = Array.FindIndex(TierMaxCost, cost => element.Cost <= cost);
        return tier >= 0 ? tier : TierMaxCost.Length;
    }

    private void RefuseLocked(CreateElement element)
    {
        // A thing of a later stage gets the stage panel only; the shake and the event are for the
        // other locked cards.
        if (IsStageAhead(element))
        {
            StageLockedPanel.Instance?.Show(showTitle: true);
            return;
        }
        Node.Play(Motions.Refuse);
        GachaInfoPanel.Instance?.Node.Play(Motions.Hop);
        AppManager.AnalyticsEvent("AlbumCardLockedClick", new()
        {
            ["type"] = element.Type.ToString(), ["name"] = element.Name,
            ["canBuyGacha"] = (Economics.Instance.Credits >= Economics.Instance.GetGachaPrice()).ToString(),
        });
    }

    private static void PickInCreator(CreateElement element)
    {
        // A card in Create mode relies on a living creator; there is no check for null here.
        var creator = Slime.SlimeCreator.Instance!;
        switch (element)
        {
            case CreateElementProto body: creator.OnCreateProto(body); break;
            case CreateElementDeco decoration: creator.OnCreateChildren(decoration); break;
            case CreateElementColor colour: creator.OnCreateColor(colour); break;
            default: throw new ArgumentException($"Invalid createElement type: {element.Type}");
        }
    }
}
