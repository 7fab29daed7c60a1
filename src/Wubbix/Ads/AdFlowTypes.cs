/*
 * Sorts each ad flow into one ad type by looking it up in two fixed sets, with app-open ads told
 * apart by a direct comparison.
 */
namespace Wubbix.Ads;

/// <summary>Which kind of ad belongs to which occasion.</summary>
public static class AdFlowTypes
{
    private static readonly HashSet<AdFlow> Rewarded =
    [
        AdFlow.BuySlime, AdFlow.Guess, AdFlow.GetEnergy, AdFlow.GetEnergyBackup, AdFlow.BuyCoins, AdFlow.DoubleGacha,
        AdFlow.DoubleDailyCoins, AdFlow.QuestHint, AdFlow.QuestSolve, AdFlow.CardSpecialOffer, AdFlow.SeasonAnotherRV,
        AdFlow.LuckyWheelSpin, AdFlow.MilestoneRV, AdFlow.ContinueGame, AdFlow.EnergyDrink, AdFlow.AnotherChest, AdFlow.FlyingChest,
        AdFlow.BuyElement, AdFlow.BuyRhythm, AdFlow.StickersRV, AdFlow.MoleRV, AdFlow.FlyingLuckyWheel,
    ];

    private static readonly HashSet<AdFlow> Banners =
    [
        AdFlow.BannerPlay, AdFlow.BannerGallery, AdFlow.BannerQuest, AdFlow.BannerCreate, AdFlow.BannerFun, AdFlow.AppBanner,
        AdFlow.CrossPromoAltBanner,
    ];

    /// <summary>
    /// The first match wins, and a flow listed nowhere counts as an interstitial. A new rewarded or
    /// banner flow therefore has to be entered in its set above.
    /// </summary>
    public static AdType TypeOf(this AdFlow flow) =>
        flow == AdFlow.AppOpen ? AdType.AppOpen
        : Rewarded.Contains(flow) ? AdType.Rewarded
        : Banners.Contains(flow) ? AdType.Banner
        : AdType.Interstitial;
}
