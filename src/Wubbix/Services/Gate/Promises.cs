using System.Text.Json;

namespace Wubbix.Services;

/// <summary>What we promise the player, as long as it has no page of its own in the net.</summary>
internal sealed record Promises(string PageTitle, Promises.Section[] Sections)
{
    private const string File = "data/promises.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);

    internal sealed record Section(string Title, string Text);

    /// <param name="name">"privacy", "terms" or "rewards".</param>
    public static Promises Read(string name) => JsonSerializer.Deserialize<Dictionary<string, Promises>>(Stage.Current.Assets.ReadText(File), Format)![name];
}
