/*
 * Wraps a configuration client so that reading Values or LastFetch and checking dependencies give
 * a fallback instead of an exception. FetchAsync and ActivateAsync do pass failures on, so their
 * callers must handle them.
 */
namespace Wubbix.Services;

/// <summary>Waits only so long for a configuration service, and goes on with the last values when it fails.</summary>
internal sealed class SteadyRemoteConfig(IRemoteConfigClient client) : IRemoteConfigClient
{
    private const string Name = "The remote configuration";

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(30);

    private IReadOnlyDictionary<string, string> lastValues = new Dictionary<string, string>();

    /// <summary>
    /// Each successful read is remembered for the next failure; before the first one the fallback
    /// is an empty set.
    /// </summary>
    public IReadOnlyDictionary<string, string> Values => lastValues = OutsideCall.Try(Name, lastValues, () => client.Values);
    public FetchStatus LastFetch => OutsideCall.Try(Name, FetchStatus.OtherFailure, () => client.LastFetch);

    public async Task<DependencyStatus> CheckDependenciesAsync()
    {
        try
        {
            return await client.CheckDependenciesAsync();
        }
        catch (Exception e)
        {
            Log.Warning($"{Name} can't be used for now. {e.Message}");
            return DependencyStatus.UnavailableOther;
        }
    }

    /// <summary>
    /// After 30 seconds the caller gets a TimeoutException, but the client's own task isn't
    /// cancelled and may still finish.
    /// </summary>
    public Task FetchAsync(TimeSpan cacheExpiration) => client.FetchAsync(cacheExpiration).WaitAsync(LongestWait);
    public Task ActivateAsync() => client.ActivateAsync().WaitAsync(LongestWait);
}
