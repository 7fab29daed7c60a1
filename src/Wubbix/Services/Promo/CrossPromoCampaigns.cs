namespace Wubbix.Services;

/// <summary>The other games of this house: which of them is offered to whom.</summary>
public sealed partial class CrossPromoCampaigns
{
    private static readonly CrossCampaign[] All = [.. Enum.GetValues<CrossCampaign>().Where(static campaign => campaign != CrossCampaign.None)];

    private static readonly Dictionary<CrossCampaign, CrossCampaignInfo> CrossCampaignInfos = new()
    {
        [CrossCampaign.Plonkit] = new("com.velmora.plonkit", "pkt"),
        [CrossCampaign.Tessivo] = new("com.velmora.tessivo", "tzv"),
        [CrossCampaign.Quibbet] = new("com.velmora.quibbet", "qbt"),
        [CrossCampaign.Sproingle] = new("com.velmora.sproingle", "vqx"),
        [CrossCampaign.Wubbix] = new("com.velmora.wubbix", "wbx"),
        [CrossCampaign.Zandrel] = new("com.velmora.zandrel", "zdr"),
    };

    private readonly Dictionary<CrossCampaign, CampaignCreatives> creatives =
        All.Where(static campaign => campaign != CrossCampaign.Wubbix).ToDictionary(static campaign => campaign, CampaignCreatives.Load);

    private readonly HashSet<CrossCampaign> MtrOnlyCampaigns = [];
    private readonly Dictionary<string, PlayableData> PlayablesDict = [];
    private bool interstitialCampaignForced;

    public CrossPromoCampaigns()
    {
        foreach (var video in creatives.Values.SelectMany(static own => own.Videos))
            if (PlayableData.Read(video.Picture) is { } playable) PlayablesDict.Add(video.Name, playable);
    }

    public static CrossPromoCampaigns Instance => Stage.Current.One<CrossPromoCampaigns>();

    /// <summary>The one shown first, last time.</summary>
    public CrossCampaign CurrentCampaign { get; private set; }

    /// <summary>Tells the attribution where the player has seen it.</summary>
    public string InterstitialCampaignSuffix { get; private set; } = "";

    public static string ClickedKey(CrossCampaign campaign) => $"CrossPromo{campaign}Clicked";

    /// <summary>The next carousel begins with this game.</summary>
    public void ForceInterstitialCampaign(CrossCampaign campaign, string campaignSuffix)
    {
        CurrentCampaign = campaign;
        InterstitialCampaignSuffix = campaignSuffix;
        interstitialCampaignForced = true;
    }

    public IReadOnlyList<CrossCampaign> GetAvailableCampaigns(bool isBanner)
    {
        bool showsClicked = FirebaseHelper.GetBool("CrossPromoShowAfterClick", true), isSenior = GateManager.IsSenior();
        UpdateMatureCampaigns();
        return [.. All.Where(campaign => (isBanner ? IsCampaignHasBanners(campaign) : IsCampaignHasImages(campaign))
            && GetLink(campaign).Length > 0
            && (showsClicked || !Stage.Current.Preferences.Has(ClickedKey(campaign)))
            && (isSenior || !MtrOnlyCampaigns.Contains(campaign)))];
    }

    /// <summary>Draws by the remote weights.</summary>
    public CrossCampaign ChooseCampaign()
    {
        var available = GetAvailableCampaigns(isBanner: false);
        bool skipsInstalled = FirebaseHelper.GetInt("CrossPromoBlockInstalledMode", 1) == 1;
        float[] weights = [.. available.Select(campaign => skipsInstalled && IsAppInstalled(campaign) ? 0 : Math.Max(FirebaseHelper.GetFloat($"CrossPromo{campaign}Ratio", 1), 0))];
        float drawn = Stage.Current.Random.NextSingle() * weights.Sum();
        for (int i = 0; i < weights.Length; i++)
        {
            drawn -= weights[i];
            if (weights[i] > 0 && drawn <= 0) return available[i];
        }
        return CrossCampaign.None;
    }

    /// <summary>What a carousel shows, in this order.</summary>
    public IReadOnlyList<CrossCampaign> ChooseMainCampaignAndSort()
    {
        if (!interstitialCampaignForced)
        {
            if (ChooseCampaign() is not (not CrossCampaign.None and var chosen)) return [];
            CurrentCampaign = chosen;
            InterstitialCampaignSuffix = "";
        }
        interstitialCampaignForced = false;
        return [CurrentCampaign, .. GetAvailableCampaigns(isBanner: false).Where(campaign => campaign != CurrentCampaign)];
    }

    /// <summary>Reads anew which games are only for grown-ups.</summary>
    public void UpdateMatureCampaigns()
    {
        MtrOnlyCampaigns.Clear();
        foreach (string name in FirebaseHelper.GetString("CrossPromoMtrOnlyCampaigns", "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (Enum.TryParse(name, ignoreCase: true, out CrossCampaign campaign)) MtrOnlyCampaigns.Add(campaign);
            else Log.Error($"Error parsing CrossPromoMtrOnlyCampaign: '{name}'");
    }

    /// <summary>What a film waits for; none where it plays through.</summary>
    public static PlayableData? TryGetPlayableData(string name) => Instance.PlayablesDict.GetValueOrDefault(name);

    // ---- games on this device

    public static IReadOnlySet<string> GetAllPackageNames() => CrossCampaignInfos.Values.Select(static info => info.PackageName).ToHashSet();

    public static bool IsAppInstalled(CrossCampaign campaign) => OutsideServices.Current.IsPackageInstalled(CrossCampaignInfos[campaign].PackageName);

    /// <summary>The player may still want it.</summary>
    public static bool IsCampaignRelevant(CrossCampaign campaign) => campaign != CrossCampaign.None && !IsAppInstalled(campaign);
}
