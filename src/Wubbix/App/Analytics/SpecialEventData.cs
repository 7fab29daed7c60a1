namespace Wubbix.App;

/// <summary>An event whose nth sending, while the installation is young, is sent under a name of its own too.</summary>
public readonly record struct SpecialEventData(string SourceEvent, int EventCount, int MaxAgeDays, string EventName)
{
    public bool IsValid(string name, int count, int days) => days >= 0 && name == SourceEvent && count == EventCount && days <= MaxAgeDays;
}
