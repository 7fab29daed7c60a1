namespace Wubbix.Util;

/// <summary>The component of a kind that all others mean: it registers when it is set up, and counts for as long as it lives.</summary>
public static class Registered<T> where T : Component
{
    private sealed class Slot
    {
        public T? Instance;
    }

    public static T? Instance
    {
        get => Stage.Current.One<Slot>().Instance is { IsGone: false } instance ? instance : null;
        set => Stage.Current.One<Slot>().Instance = value;
    }
}
