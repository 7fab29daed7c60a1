namespace Wubbix.Ads;

/// <summary>Which kind of ad belongs to which occasion, and who stands in for whom.</summary>
public partial class ApplicationHelper
{
    private const string Backup = "Backup";

    /// <summary>
    /// A flow may stand in one of the three lists only, and only once, because a second Add of the
    /// same key throws. Backups stay out of them, as they are added by name.
    /// </summary>
    internal static readonly AdFlow[] InterstitialAds =
    [
        AdFlow.Change, AdFlow.Create, AdFlow.CreateMid, AdFlow.CreateEnd, AdFlow.Quest, AdFlow.Colorize, AdFlow.Greenscreen, AdFlow.GachaClaim,
        AdFlow.DailyCoinsClaim, AdFlow.AlbumSpecialClosed, AdFlow.Play, AdFlow.PlayEnd, AdFlow.CrossPromoIcon, AdFlow.GuessInter, AdFlow.GameRound,
        AdFlow.GameDone, AdFlow.TabChange, AdFlow.CloseRoom, AdFlow.DailyReward, AdFlow.Rhythm, AdFlow.VoiceRepeat, AdFlow.BlenderDrink,
        AdFlow.StickersFlowMid, AdFlow.StickersFlowEnd, AdFlow.ClosePhoto, AdFlow.CrossPromoAltInterstitial, AdFlow.PetID, AdFlow.DailyEmotions,
        AdFlow.LuckyWheel, AdFlow.MPClosed,
    ];

    internal static readonly AdFlow[] RewardAds =
    [
        AdFlow.BuySlime, AdFlow.GetEnergy, AdFlow.Guess, AdFlow.BuyCoins, AdFlow.DoubleGacha, AdFlow.DoubleDailyCoins, AdFlow.QuestHint,
        AdFlow.QuestSolve, AdFlow.CardSpecialOffer, AdFlow.BuyElement, AdFlow.BuyRhythm, AdFlow.ContinueGame, AdFlow.EnergyDrink,
        AdFlow.AnotherChest, AdFlow.FlyingChest, AdFlow.StickersRV, AdFlow.SeasonAnotherRV, AdFlow.MoleRV, AdFlow.FlyingLuckyWheel,
        AdFlow.LuckyWheelSpin, AdFlow.MilestoneRV,
    ];

    private static readonly AdFlow[] BannerAds =
    [
        AdFlow.BannerPlay, AdFlow.BannerGallery, AdFlow.BannerQuest, AdFlow.BannerCreate, AdFlow.BannerFun, AdFlow.AppBanner, AdFlow.CrossPromoAltBanner,
    ];

    /// <summary>
    /// A new AdFlow member without a list entry or a listed partner makes this throw at Initialize,
    /// instead of failing later at its first request.
    /// </summary>
    public override IReadOnlyDictionary<AdFlow, AdType> GenerateFlowToAdMapping()
    {
        var types = new Dictionary<AdFlow, AdType> { [AdFlow.AppOpen] = AdType.AppOpen };
        foreach (var flow in InterstitialAds) types.Add(flow, AdType.Interstitial);
        foreach (var flow in RewardAds) types.Add(flow, AdType.Rewarded);
        foreach (var flow in BannerAds) types.Add(flow, AdType.Banner);
        // Runs after the lists, since a backup copies the kind its partner already has.
        foreach (var flow in Enum.GetValues<AdFlow>())
        {
            string name = flow.ToString();
            // Cutting the suffix turns GameDoneBackup into GameDone, which makes it an
            // Interstitial. A backup whose partner doesn't exist throws here.
            if (name.EndsWith(Backup, StringComparison.Ordinal)) types.Add(flow, types[Enum.Parse<AdFlow>(name[..^Backup.Length])]);
            else if (!types.ContainsKey(flow))
                throw new InvalidOperationException($"Flow {flow} does not have AdType definition. Add to one of the following: InterstitialAds/RewardAds/BannerAds lists.");
        }
        return types;
    }

    /// <summary>
    /// Only a refusal by the countdown brings in the backup. After "no_ads" or "new_player" the
    /// same flow comes back, which means that nobody takes over.
    /// </summary>
    public override AdFlow GetBackupFlow(AdFlow flow, string reason) =>
        reason.StartsWith(CounterReason, StringComparison.Ordinal) && Enum.TryParse<AdFlow>(flow + Backup, out var backup) ? backup : flow;

    public override bool IsFlowSecondary(AdFlow flow) => IsListed("InterstitialSecondaryFlows", flow);

    public override bool IsFlowCrossPromo(AdFlow flow)
    {
        // Flows that the remote list doesn't name are settled here: just the two alternatives
        // count as offers for other games.
        if (!IsListed("CrossPromoFlows", flow)) return flow is AdFlow.CrossPromoAltBanner or AdFlow.CrossPromoAltInterstitial;
        if (GetAdType(flow) == AdType.Interstitial) return true;
        Log.Error($"CrossPromoFlows may only name interstitials; {flow} is left out.");
        return false;
    }

    public override bool IsFlowRequestCrossPromo(AdFlow flow) => flow == AdFlow.CrossPromoIcon;

    public override bool IsActingAsRewarded(AdFlow flow) => IsRewardedBehavior(flow);

    /// <summary>Occasions without a film that earn something all the same: this game has none.</summary>
    public static bool IsRewardedBehavior(AdFlow flow) => false;

    public override AdFlow? GetCrossPromoAlternativeFlow(AdType type) => type switch
    {
        AdType.Banner => AdFlow.CrossPromoAltBanner,
        AdType.Interstitial => AdFlow.CrossPromoAltInterstitial,
        _ => null,
    };

    /// <summary>
    /// Names are compared whole and with their case, after spaces around the commas are trimmed:
    /// "Play, TabChange" holds Play but not PlayEnd. An empty value lists nothing.
    /// </summary>
    private static bool IsListed(string key, AdFlow flow) =>
        App.FirebaseHelper.GetString(key, "") is { Length: > 0 } list && list.Split(',', StringSplitOptions.TrimEntries).Contains(flow.ToString());
}
