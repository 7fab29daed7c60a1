namespace Wubbix.Services;

/// <summary>The service that hands out remote values. Answers may come from any thread.</summary>
public interface IRemoteConfigClient
{
    /// <summary>The values in force, which last from one run to the next.</summary>
    IReadOnlyDictionary<string, string> Values { get; }

    FetchStatus LastFetch { get; }

    Task<DependencyStatus> CheckDependenciesAsync();

    /// <summary>Values fetched less than <paramref name="cacheExpiration"/> ago are taken from memory.</summary>
    Task FetchAsync(TimeSpan cacheExpiration);

    /// <summary>Puts the fetched values in force.</summary>
    Task ActivateAsync();
}
