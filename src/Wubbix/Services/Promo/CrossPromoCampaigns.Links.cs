/*
 * Builds the link to another game, opens it and reports it. GetLink prefers the remote value to
 * the default, and OpenCrossLink sends the link one of two ways: a link with StorePrefix goes to
 * RegisterCrossAdAppsflyerAction, which tells the attribution and opens the store, and any other
 * goes to OpenPage with the campaign values added to its address. The banner also calls the
 * register method directly, to report that a picture was shown.
 */
using Wubbix.Ads;

namespace Wubbix.Services;

public sealed partial class CrossPromoCampaigns
{
    public const string BannerCampaignSuffix = "banner";

    private const string StorePrefix = "appsflyer:", FormerPrefix = "adjust:";

    /// <summary>Empty when the game isn't offered.</summary>
    public string GetLink(CrossCampaign campaign) => FirebaseHelper.GetString($"CrossLink{campaign}", GetLinkDefault(campaign)).Trim();

    public static string GetLinkDefault(CrossCampaign campaign)
    {
        var info = CrossCampaignInfos[campaign];
        string storeId = FirebaseHelper.GetString($"CrossStoreId{campaign}", "");
        // Four fields with colons between them, which RegisterCrossAdAppsflyerAction splits again
        // by position: prefix, store id, package name and campaign name. Their order has to stay
        // the same in both places.
        return $"{StorePrefix}{storeId}:{info.PackageName}:{GetCrossPromoDefaultCampaignName(campaign)}";
    }

    /// <summary>Tells the attribution from which game to which the player went, such as "cross-wbx2pkt".</summary>
    public static string GetCrossPromoDefaultCampaignName(CrossCampaign target) =>
        $"cross-{CrossCampaignInfos[CrossCampaign.Wubbix].ShortCode}2{CrossCampaignInfos[target].ShortCode}";

    public void OpenCrossLink(CrossCampaign campaign, string campaignSuffix, string adGroup = "", string imageId = "", string videoId = "")
    {
        AppManager.CrashlyticsLog($"Opening {campaign} link");
        string link = GetLink(campaign);
        if (link.Length == 0) return;
        if (OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable)
        {
            AdManager.Helper.ShowNotificationNoInternet();
            return;
        }
        // For a store link the first call has already opened the page and returns true, so
        // OpenPage is skipped.
        bool isOpen = RegisterCrossAdAppsflyerAction(link, CrossAdAction.Click, imageId, videoId, campaignSuffix)
            || OpenPage(AddValues(link, ("campaign", campaignSuffix), ("adgroup", adGroup), ("image", imageId), ("video", videoId)));
        if (isOpen) AppManager.AnalyticsEvent($"Open{campaign}Link");
    }

    /// <summary>The player has chosen a game in the carousel.</summary>
    public void OpenLink(CrossCampaign campaign, string imageId, string videoId)
    {
        OpenCrossLink(campaign, InterstitialCampaignSuffix, "0", imageId, videoId);
        // Counts the tap itself, even when OpenCrossLink gave up for want of a link or a network.
        // The Open...Link event counts only what was opened.
        AppManager.AnalyticsEvent("CrossAdClicked", new()
        {
            ["App"] = campaign.ToString(), ["ImageId"] = imageId, ["VideoId"] = videoId, ["AdFormat"] = CrossPromoCarousel.IsLastVideo ? "Video" : "Image",
        });
    }

    /// <summary>
    /// Only the first poster gets a film, and ChooseMainCampaignAndSort puts CurrentCampaign first,
    /// so the two agree while the carousel shows that list.
    /// </summary>
    public void OpenLinkFromVideo(string imageId, string videoId) => OpenLink(CurrentCampaign, imageId, videoId);

    /// <summary>A click also opens the game's page in the store.</summary>
    /// <returns>False when the link isn't one to a store page.</returns>
    public static bool RegisterCrossAdAppsflyerAction(string link, CrossAdAction action, string imageId, string videoId, string campaignSuffix)
    {
        if (!link.StartsWith(StorePrefix, StringComparison.Ordinal)) return false;
        // The added colons make sure of four parts, so a link cut short gives empty texts instead
        // of an index out of range: "appsflyer:12" yields "12", "" and "".
        string[] parts = (link + ":::").Split(':');
        // With the suffix "banner", "cross-a2b" becomes "cross-a2b-banner".
        string campaign = campaignSuffix.Length > 0 ? $"{parts[3]}-{campaignSuffix}" : parts[3];
        Log.Message($"Cross promotion {action}: {parts[2]}, campaign {campaign}, image {imageId}, video {videoId}");
        OutsideCall.Try("The attribution", () => OutsideServices.Current.Attribution.SendEvent($"cross_promotion_{action}".ToLowerInvariant(), new Dictionary<string, string>
        {
            ["app"] = parts[2], ["campaign"] = campaign, ["af_ad"] = imageId, ["af_adset"] = videoId,
        }));
        if (action == CrossAdAction.Click) NativeShare.OpenAppstorePage(parts[1], parts[2]);
        return true;
    }

    /// <summary>The campaign always goes along, the others only when there is something to tell.</summary>
    internal static string AddValues(string link, params (string Name, string Value)[] values)
    {
        // Values are escaped, so an "&" inside one can't begin another. A link without a query,
        // with campaign "banner", no ad group and image "b-1", gets "?campaign=banner&image=b-1".
        foreach (var (name, value) in values)
            if (name == "campaign" || value.Length > 0) link += $"{(link.Contains('?') ? '&' : '?')}{name}={Uri.EscapeDataString(value)}";
        return link;
    }

    /// <summary>Links come from a server: nothing but a web page is opened.</summary>
    private static bool OpenPage(string address)
    {
        Log.Message($"Opening cross link: {address}");
        bool isPage = Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp);
        if (isPage && Stage.Current.Platform.Links.Open(address)) return true;
        // FormerPrefix only chooses the text for the log; such a link has already failed the test
        // for a web page.
        Log.Error(address.StartsWith(FormerPrefix, StringComparison.Ordinal) ? "we no longer support the Adjust API" : "A link to another game is no web page and wasn't opened.");
        return false;
    }
}
