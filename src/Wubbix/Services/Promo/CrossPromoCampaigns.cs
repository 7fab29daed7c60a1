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

    private bool interstitialCampaignForced;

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
        var forGrownUps = ReadMatureCampaigns();
        return [.. All.Where(campaign => creatives.TryGetValue(campaign, out var own) && (isBanner ? own.Banners : own.Images).Length > 0
            && GetLink(campaign).Length > 0
            && (showsClicked || !Stage.Current.Preferences.Has(ClickedKey(campaign)))
            && (isSenior || !forGrownUps.Contains(campaign)))];
    }

    /// <summary>Draws by the remote weights.</summary>
    public CrossCampaign ChooseCampaign()
    {
        var available = GetAvailableCampaigns(isBanner: false);
        float[] weights = [.. available.Select(static campaign => Math.Max(FirebaseHelper.GetFloat($"CrossPromo{campaign}Ratio", 1), 0))];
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

    private static HashSet<CrossCampaign> ReadMatureCampaigns()
    {
        var campaigns = new HashSet<CrossCampaign>();
        foreach (string name in FirebaseHelper.GetString("CrossPromoMtrOnlyCampaigns", "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (Enum.TryParse(name, ignoreCase: true, out CrossCampaign campaign)) campaigns.Add(campaign);
            else Log.Error($"Error parsing CrossPromoMtrOnlyCampaign: '{name}'");
        return campaigns;
    }
}
