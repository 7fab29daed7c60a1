/*
 * Picks the pictures, films, button texts and button colours that stand for a game. The
 * Get...Creative methods hand the game's own array and the end of a remote key to GetCreative,
 * which draws one of the ids that the remote value allows. The IsCampaignHas... tests tell
 * beforehand whether such an array holds anything.
 */
namespace Wubbix.Services;

public sealed partial class CrossPromoCampaigns
{
    /// <summary>
    /// A game without an entry, such as this game itself, gives false here, whereas the
    /// Get...Creative methods throw for it.
    /// </summary>
    public bool IsCampaignHasImages(CrossCampaign campaign) => CrossCampaignsCreatives.TryGetValue(campaign, out var own) && own.Images.Length > 0;
    public bool IsCampaignHasBanners(CrossCampaign campaign) => CrossCampaignsCreatives.TryGetValue(campaign, out var own) && own.Banners.Length > 0;
    public bool IsCampaignHasVideos(CrossCampaign campaign) => CrossCampaignsCreatives.TryGetValue(campaign, out var own) && own.Videos.Length > 0;

    /// <summary>
    /// The result is taken to be there, so the game needs at least one image. GetAvailableCampaigns
    /// filters on that.
    /// </summary>
    public Creative GetInterstitialCreative(CrossCampaign campaign) => GetCreative(campaign, "Creatives", CrossCampaignsCreatives[campaign].Images)!;
    public Creative? GetIconCreative(CrossCampaign campaign) => GetCreative(campaign, "IconCreatives", CrossCampaignsCreatives[campaign].Icons);
    public Creative? GetBannerCreative(CrossCampaign campaign) => GetCreative(campaign, "BannerCreatives", CrossCampaignsCreatives[campaign].Banners);
    public Creative? GetVideoCreative(CrossCampaign campaign) => GetCreative(campaign, "VideoCreatives", CrossCampaignsCreatives[campaign].Videos);

    public static string GetCampaignButtonText(CrossCampaign campaign) => FirebaseHelper.GetString($"CrossPromo{campaign}ButtonText", "DOWNLOAD NOW");
    public string GetCurrentCampaignButtonText() => GetCampaignButtonText(CurrentCampaign);

    /// <summary>
    /// Whatever is outside the caller's range becomes 0: with 3 looks, 2 stays 2, while 3 and -1
    /// turn into 0.
    /// </summary>
    public static int GetButtonBackgroundIndex(CrossCampaign campaign, int buttonCount) =>
        FirebaseHelper.GetInt($"CrossPromo{campaign}ButtonColor", 2) is >= 0 and var color && color < buttonCount ? color : 0;

    public int GetCurrentButtonBackgroundIndex(int max) => GetButtonBackgroundIndex(CurrentCampaign, max);

    /// <summary>How the analytics name a picture.</summary>
    public static string CreateCreativeIdString(string prefix, string name) => $"{prefix}-{name.Replace(' ', '-')}";

    /// <summary>One of those that the remote values allow.</summary>
    private static Creative? GetCreative(CrossCampaign campaign, string kind, Creative[] own)
    {
        string ids = FirebaseHelper.GetString($"CrossPromo{campaign}{kind}", "0,1");
        try
        {
            // One bad entry spoils the whole list: "0,x" or an empty text ends in the catch, which
            // gives the first creative.
            int[] allowed = [.. ids.Split(',').Select(int.Parse)];
            // An id listed twice is drawn twice as often. Split gives at least one entry, so there
            // is something to draw from.
            int id = allowed[Stage.Current.Random.Next(allowed.Length)];
            // An allowed id that no creative has also leads to the first one; only an empty array
            // gives null.
            return own.FirstOrDefault(creative => creative.Id == id) ?? own.FirstOrDefault();
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            string error = $"Error in CrossPromoIAds.LoadSprite: suffix: {kind}, index: 0, conf: '{ids}', textures: {own.Length}";
            AppManager.CrashlyticsLog(error);
            Log.Warning(error);
            Log.Exception(e, $"Unable to load Cross Promo image ({e.Message})");
            return own.FirstOrDefault();
        }
    }
}
