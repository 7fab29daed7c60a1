namespace Wubbix.Slime;

/// <summary>A slime names something that this version of the game doesn't have.</summary>
public sealed class MissingSlimeElementException(string message) : Exception(message)
{
    private sealed class Switch
    {
        public bool IsOn;
    }

    /// <summary>On while a friend's gift is opened, which must come out whole or not at all.</summary>
    public static bool IsEnabled
    {
        get => Stage.Current.One<Switch>().IsOn;
        set => Stage.Current.One<Switch>().IsOn = value;
    }

    public static void ThrowIfEnabled(string message)
    {
        if (IsEnabled) throw new MissingSlimeElementException(message);
        Log.Warning(message);
    }
}
