/*
 * Collects the pictures of a campaign from four folders named after it in lower case. Load calls
 * LoadFolder for each, which reads the files through Creative.Read, sorts them and insists on
 * unique ids.
 */
namespace Wubbix.Services;

/// <summary>All pictures that advertise one game, by name.</summary>
public sealed record CampaignCreatives(Creative[] Images, Creative[] Icons, Creative[] Banners, Creative[] Videos)
{
    private const string Folder = "art/promotion";

    public static CampaignCreatives Load(CrossCampaign campaign)
    {
        string folder = $"{Folder}/{campaign.ToString().ToLowerInvariant()}";
        var creatives = new CampaignCreatives(LoadFolder(folder + "/images"), LoadFolder(folder + "/icons"), LoadFolder(folder + "/banners"), LoadFolder(folder + "/videos"));
        // Only logged: the campaign still loads without images.
        if (creatives.Images.Length == 0 && creatives.Videos.Length + creatives.Icons.Length > 0) Log.Error($"Must put Images for {campaign} campaign");
        return creatives;
    }

    private static Creative[] LoadFolder(string folder)
    {
        var files = Stage.Current.Assets.List(folder).Where(static file => Path.GetExtension(file) == ".svg");
        // Ordinal order by name makes the sequence the same on every machine.
        Creative[] creatives = [.. files.Select(Creative.Read).OrderBy(static creative => creative.Name, StringComparer.Ordinal)];
        // Ids must be unique within a folder, though two folders may share one. "04-a" and "4-b"
        // both have id 4, so loading throws and names the picture of "4-b".
        if (creatives.GroupBy(static creative => creative.Id).FirstOrDefault(static same => same.Count() > 1) is { } same)
            throw new FormatException($"Duplicate prefix value found ({same.Key}) for creative: {same.Last().Picture}");
        return creatives;
    }
}
