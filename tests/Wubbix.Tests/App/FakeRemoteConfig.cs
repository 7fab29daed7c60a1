/*
 * Stands in for the remote configuration in tests: a fetch only counts itself and may throw, and
 * activation copies Published into Values, so a published entry becomes readable then unless the
 * test fills Values too.
 */
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>Answers at once, late or never, as the test wants.</summary>
internal sealed class FakeRemoteConfig : IRemoteConfigClient
{
    private readonly TaskCompletionSource<DependencyStatus> neverAnswered = new();

    public Dictionary<string, string> Published { get; init; } = [];
    public bool IsSilent { get; init; }
    public Exception? FetchFailure { get; set; }
    public int Fetches { get; private set; }

    public IReadOnlyDictionary<string, string> Values { get; set; } = new Dictionary<string, string>();
    public FetchStatus LastFetch => FetchFailure is null ? FetchStatus.Success : FetchStatus.Error;

    /// <summary>
    /// When silent, the task never completes, so a caller gets on only by its own timeout.
    /// </summary>
    public Task<DependencyStatus> CheckDependenciesAsync() => IsSilent ? neverAnswered.Task : Task.FromResult(DependencyStatus.Available);

    public async Task FetchAsync(TimeSpan cacheExpiration)
    {
        Fetches++;
        await Task.Yield();
        if (FetchFailure is not null) throw FetchFailure;
    }

    public Task ActivateAsync()
    {
        Values = new Dictionary<string, string>(Published);
        return Task.CompletedTask;
    }
}
