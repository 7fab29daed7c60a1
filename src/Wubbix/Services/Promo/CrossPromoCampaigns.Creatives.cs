namespace Wubbix.Services;

public sealed partial class CrossPromoCampaigns
{
    public Creative GetInterstitialCreative(CrossCampaign campaign) => GetCreative(campaign, "Creatives", creatives[campaign].Images)!;
    public Creative GetBannerCreative(CrossCampaign campaign) => GetCreative(campaign, "BannerCreatives", creatives[campaign].Banners)!;
    public Creative? GetVideoCreative(CrossCampaign campaign) => GetCreative(campaign, "VideoCreatives", creatives[campaign].Videos);

    public static string GetCampaignButtonText(CrossCampaign campaign) => FirebaseHelper.GetString($"CrossPromo{campaign}ButtonText", "Download now");

    public static int GetButtonBackgroundIndex(CrossCampaign campaign, int buttonCount) =>
        FirebaseHelper.GetInt($"CrossPromo{campaign}ButtonColor", 2) is >= 0 and var color && color < buttonCount ? color : 0;

    /// <summary>How the analytics name a picture.</summary>
    public static string CreateCreativeIdString(string prefix, string name) => $"{prefix}-{name.Replace(' ', '-')}";

    /// <summary>One of those that the remote values allow.</summary>
    private static Creative? GetCreative(CrossCampaign campaign, string kind, Creative[] own)
    {
        string[] ids = FirebaseHelper.GetString($"CrossPromo{campaign}{kind}", "0,1").Split(',');
        if (!int.TryParse(ids[Stage.Current.Random.Next(ids.Length)], out int id)) Log.Warning($"CrossPromo{campaign}{kind} may only hold numbers; the first picture is shown.");
        return own.FirstOrDefault(creative => creative.Id == id) ?? own.FirstOrDefault();
    }
}
