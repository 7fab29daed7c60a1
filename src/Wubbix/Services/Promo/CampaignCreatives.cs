namespace Wubbix.Services;

/// <summary>All pictures that advertise one game, by name.</summary>
public sealed record CampaignCreatives(Creative[] Images, Creative[] Banners, Creative[] Videos)
{
    private const string Folder = "art/promotion";

    public static CampaignCreatives Load(CrossCampaign campaign)
    {
        string folder = $"{Folder}/{campaign.ToString().ToLowerInvariant()}";
        return new(LoadFolder(folder + "/images"), LoadFolder(folder + "/banners"), LoadFolder(folder + "/videos"));
    }

    private static Creative[] LoadFolder(string folder)
    {
        Creative[] creatives = [.. Stage.Current.Assets.List(folder).Select(Creative.Read).OrderBy(static creative => creative.Name, StringComparer.Ordinal)];
        if (creatives.GroupBy(static creative => creative.Id).FirstOrDefault(static same => same.Count() > 1) is { } same)
            throw new FormatException($"Duplicate prefix value found ({same.Key}) for creative: {same.Last().Picture}");
        return creatives;
    }
}
