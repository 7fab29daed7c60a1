namespace Wubbix.Progress;

/// <summary>Remembers between two sessions which elements were still under a long lock.</summary>
public static class LongLockStore
{
    private const char SEPARATOR = '\n';

    public static void Save(IEnumerable<CreateElement> elements)
    {
        var locked = elements.Where(element => element.IsLongLock && element.IsTimeLocked);
        Stage.Current.Preferences.SetText(CreateData.LOCKED_ELEMENTS_KEY, string.Join(SEPARATOR, locked.Select(CreateData.ElementToStringKey)));
    }

    /// <summary>The first of them whose lock has run out since.</summary>
    public static CreateElement? GetRecentUnlocked() =>
        Stage.Current.Preferences.GetText(CreateData.LOCKED_ELEMENTS_KEY).Split(SEPARATOR)
            .Select(FindElement).FirstOrDefault(element => element is { IsTimeLocked: false });

    // A key of another version may name a kind that is gone.
    private static CreateElement? FindElement(string key) => CreateData.Instance.Elements.Find(element => CreateData.ElementToStringKey(element) == key);
}
