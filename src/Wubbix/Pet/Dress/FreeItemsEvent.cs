namespace Wubbix.Pet;

/// <summary>For some days, some things cost nothing.</summary>
public sealed class FreeItemsEvent
{
    /// <summary>Local time, both ends included.</summary>
    public DateTime From { get; set; }
    public DateTime To { get; set; }

    /// <summary>A name that the catalogue doesn't know leaves an empty place.</summary>
    public List<CreateElement?> Items { get; set; } = [];

    public bool IsRunning(DateTime now) => From <= now && now <= To;
}
