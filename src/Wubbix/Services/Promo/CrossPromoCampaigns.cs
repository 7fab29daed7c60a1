/*
 * Decides which other games may be offered and which of them comes first. GetAvailableCampaigns
 * filters all games by creatives, link, earlier clicks and age; GetWeights narrows that down to
 * those that can be drawn, and ChooseCampaign draws one. ChooseMainCampaignAndSort puts the drawn
 * game, or one set by ForceInterstitialCampaign, before the rest and keeps it in CurrentCampaign,
 * which the link and button methods read later. Remote values are read at each call, so a change
 * in them counts from the next call on.
 */
namespace Wubbix.Services;

/// <summary>The other games of this house: which of them is offered to whom.</summary>
public sealed partial class CrossPromoCampaigns
{
    private static readonly CrossCampaign[] All = [.. Enum.GetValues<CrossCampaign>().Where(static campaign => campaign != CrossCampaign.None)];

    /// <summary>
    /// A game without a row is logged by the constructor and throws wherever its row is looked up.
    /// This game needs a row as well, since its short code begins each default campaign name.
    /// </summary>
    private static readonly Dictionary<CrossCampaign, CrossCampaignInfo> CrossCampaignInfos = new()
    {
        [CrossCampaign.Plonkit] = new("com.velmora.plonkit", "pkt"),
        [CrossCampaign.Tessivo] = new("com.velmora.tessivo", "tzv"),
        [CrossCampaign.Quibbet] = new("com.velmora.quibbet", "qbt"),
        [CrossCampaign.Sproingle] = new("com.velmora.sproingle", "vqx"),
        [CrossCampaign.Wubbix] = new("com.velmora.wubbix", "wbx"),
        [CrossCampaign.Zandrel] = new("com.velmora.zandrel", "zdr"),
    };

    /// <summary>
    /// This game gets no entry, so the tests for images and banners are false for it and
    /// GetAvailableCampaigns leaves it out.
    /// </summary>
    private readonly Dictionary<CrossCampaign, CampaignCreatives> CrossCampaignsCreatives =
        All.Where(static campaign => campaign != CrossCampaign.Wubbix).ToDictionary(static campaign => campaign, CampaignCreatives.Load);

    private readonly HashSet<CrossCampaign> MtrOnlyCampaigns = [];
    private readonly Dictionary<string, PlayableData> PlayablesDict = [];

    public CrossPromoCampaigns()
    {
        foreach (var campaign in All)
            if (!CrossCampaignInfos.ContainsKey(campaign)) Log.Error($"Missing CrossCampaignInfo for CrossCampaign {campaign}. Add a row with its names.");
        // The key is the film's name alone, and Add throws on a repeated key, so two playable
        // films can't share a name even if they belong to different games.
        foreach (var video in CrossCampaignsCreatives.Values.SelectMany(static own => own.Videos))
            if (PlayableData.Read(video.Picture) is { } playable) PlayablesDict.Add(video.Name, playable);
    }

    public static CrossPromoCampaigns Instance => Stage.Current.One<CrossPromoCampaigns>();

    /// <summary>The one shown first, last time.</summary>
    public CrossCampaign CurrentCampaign { get; private set; }

    /// <summary>Tells the attribution where the player has seen it.</summary>
    public string InterstitialCampaignSuffix { get; private set; } = "";

    /// <summary>The next carousel begins with <see cref="CurrentCampaign"/>.</summary>
    public bool InterstitialCampaignForced { get; private set; }

    /// <summary>A carousel would have something to show.</summary>
    public bool HasMainCampaign => InterstitialCampaignForced || GetWeights().Count > 0;

    public static string ClickedKey(CrossCampaign campaign) => $"CrossPromo{campaign}Clicked";

    /// <summary>
    /// Goes past the draw and its filters: the next ChooseMainCampaignAndSort takes this game and
    /// suffix as they are and then clears the mark. A second call before that replaces the first.
    /// </summary>
    public void ForceInterstitialCampaign(CrossCampaign campaign, string campaignSuffix)
    {
        CurrentCampaign = campaign;
        InterstitialCampaignSuffix = campaignSuffix;
        InterstitialCampaignForced = true;
    }

    public IReadOnlyList<CrossCampaign> GetAvailableCampaigns(bool isBanner)
    {
        bool showsClicked = FirebaseHelper.GetBool("CrossPromoShowAfterClick", true), isSenior = GateManager.IsSenior();
        // Has to run before the filter below, which reads the set that is refilled here.
        UpdateMatureCampaigns();
        return [.. All.Where(campaign => (isBanner ? IsCampaignHasBanners(campaign) : IsCampaignHasImages(campaign))
            && GetLink(campaign).Length > 0
            && (showsClicked || !Stage.Current.Preferences.Has(ClickedKey(campaign)))
            && (isSenior || !MtrOnlyCampaigns.Contains(campaign)))];
    }

    /// <summary>Draws by the remote weights.</summary>
    public CrossCampaign ChooseCampaign()
    {
        var weights = GetWeights();
        // Each weight is taken off the drawn number until nothing is left. With weights 1 and 3
        // and a random .6, 2.4 becomes 1.4 and then -1.6, so the second game is chosen.
        float drawn = Stage.Current.Random.NextSingle() * weights.Sum(static share => share.Weight);
        // Stays None when there is nothing to draw. Should rounding leave a rest after the last
        // weight, the last game is chosen.
        var chosen = CrossCampaign.None;
        foreach (var (campaign, weight) in weights)
        {
            chosen = campaign;
            drawn -= weight;
            if (drawn <= 0) break;
        }
        return chosen;
    }

    /// <summary>What a carousel shows, in this order.</summary>
    public IReadOnlyList<CrossCampaign> ChooseMainCampaignAndSort()
    {
        if (!InterstitialCampaignForced)
        {
            // When nothing can be drawn, CurrentCampaign and its suffix stay as they were.
            if (ChooseCampaign() is not (not CrossCampaign.None and var chosen)) return [];
            CurrentCampaign = chosen;
            InterstitialCampaignSuffix = "";
        }
        InterstitialCampaignForced = false;
        // The weights decide only who comes first. Games that are installed or weigh 0 can still
        // follow, in the order of the enum.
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

    /// <summary>Without those that can't be drawn.</summary>
    private List<(CrossCampaign Campaign, float Weight)> GetWeights()
    {
        // Only the value 1 leaves out installed games. A game without a remote ratio weighs 1, and
        // a ratio of 0 or less takes it out of the draw.
        bool skipsInstalled = FirebaseHelper.GetInt("CrossPromoBlockInstalledMode", 1) == 1;
        return [.. GetAvailableCampaigns(isBanner: false)
            .Where(campaign => !skipsInstalled || !IsAppInstalled(campaign))
            .Select(static campaign => (campaign, FirebaseHelper.GetFloat($"CrossPromo{campaign}Ratio", 1)))
            .Where(static share => share.Item2 > 0)];
    }

    // ---- games on this device

    public static IReadOnlySet<string> GetAllPackageNames() => CrossCampaignInfos.Values.Select(static info => info.PackageName).ToHashSet();

    public static bool IsAppInstalled(CrossCampaign campaign) => IsPackageInstalledAndroid(campaign);

    /// <summary>Phones list their apps by package.</summary>
    public static bool IsPackageInstalledAndroid(CrossCampaign campaign) => OutsideServices.Current.IsPackageInstalled(CrossCampaignInfos[campaign].PackageName);

    /// <summary>The player may still want it.</summary>
    public static bool IsCampaignRelevant(CrossCampaign campaign) => campaign != CrossCampaign.None && !IsAppInstalled(campaign);
}
