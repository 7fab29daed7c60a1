namespace Wubbix.Services;

/// <summary>Asks an outside service for something. Whatever it does, the game goes on; what it refuses is said in the log.</summary>
public static class OutsideCall
{
    public static void Try(string service, Action call) => Try(service, fallback: false, () =>
    {
        call();
        return true;
    });

    public static T Try<T>(string service, T fallback, Func<T> call)
    {
        try
        {
            return call();
        }
        catch (Exception e)
        {
            Log.Warning($"{service} can't be used; the game goes on without. {e.Message}");
            return fallback;
        }
    }
}
