namespace Wubbix.Services;

/// <summary>What we promise the player, as long as it has no page of its own in the net.</summary>
internal sealed record Promises(string PageTitle, Promises.Section[] Sections)
{
    internal sealed record Section(string Title, string Text);

    /// <param name="name">"privacy", "terms" or "rewards".</param>
    public static Promises Read(string name) =>
        DataFile.Read<Dictionary<string, Promises>>("data/promises.json").GetValueOrDefault(name) ?? new("Privacy", [new("This page is missing", "Please tell us about it.")]);
}
