using Wubbix.Services;

namespace Wubbix.App;

/// <summary>Remote configuration: fetched at the start and on every return, read by key with the default of the feature that asks.</summary>
public sealed class FirebaseHelper
{
    private const string FetchTimeKey = "RemoteConfigFetchTime", FetchSuccessKey = "RemoteConfigFetchSuccess";

    private static readonly TimeSpan CacheExpiration = TimeSpan.FromMinutes(1);

    private readonly HashSet<string> brokenLists = [];
    private IReadOnlyDictionary<string, string> values = new Dictionary<string, string>();
    private Action? updated;
    private bool isInitialized, isRemoteConfigReady, isRemoteConfigUpdateInProgress;

    /// <summary>Raised after every fetch that has ended, however it ended.</summary>
    public static event Action? RemoteConfigUpdateAction
    {
        add => Instance.updated += value;
        remove => Instance.updated -= value;
    }

    public static FirebaseHelper Instance => Stage.Current.One<FirebaseHelper>();

    /// <summary>The service is up.</summary>
    public static bool IsInitialized => Instance.isInitialized;

    /// <summary>A fetch has ended in this run.</summary>
    public static bool IsRemoteConfigReady => Instance.isRemoteConfigReady;

    public static bool IsRemoteConfigUpdateInProgress => Instance.isRemoteConfigUpdateInProgress;

    private static IRemoteConfigClient Client => OutsideServices.Current.RemoteConfig;

    public static int GetInt(string key, int defaultValue) => Instance.values.GetValue(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => Instance.values.GetValue(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue) => Instance.values.GetValue(key, defaultValue);
    public static string GetString(string key, string defaultValue) => Instance.values.GetValue(key, defaultValue);

    /// <summary>A list such as "10,15,20". One without any number gives way to the default.</summary>
    public static List<int> GetInts(string key, string defaultValue) => Instance.GetList(key, defaultValue, GameUtils.SplitToInts);

    public static List<float> GetFloats(string key, string defaultValue) => Instance.GetList(key, defaultValue, GameUtils.SplitToFloats);

    /// <summary>When the last fetch ended, in local time; none before the first.</summary>
    public static DateTime? GetFetchTime() => PrefsUtils.GetDateTime(FetchTimeKey, default) is var time && time != default ? time : null;

    /// <summary>Fetched values have been in force on this installation.</summary>
    public static bool WasFetchedOnce() => Stage.Current.Preferences.GetInt(FetchSuccessKey) > 0;

    /// <summary>Replaces all values at once.</summary>
    public static void Activate(IReadOnlyDictionary<string, string> values) => Instance.values = values;

    /// <summary>Starts the service. The values of the last run hold until the first fetch has ended.</summary>
    public static void Initialize(Action? onInitialized)
    {
        Activate(Client.Values);
        Instance.Start(onInitialized);
    }

    /// <summary>False when the service isn't up or a fetch is running.</summary>
    public static bool StartRemoteConfigFetch()
    {
        if (!IsInitialized || IsRemoteConfigUpdateInProgress) return false;
        Log.Message("StartingRemoteConfigurationFetch");
        Instance.isRemoteConfigUpdateInProgress = true;
        Instance.Fetch();
        return true;
    }

    private List<T> GetList<T>(string key, string defaultValue, Func<string, char, List<T>> split)
    {
        string text = GetString(key, defaultValue);
        if (split(text, ',') is { Count: > 0 } numbers) return numbers;
        if (text != defaultValue && brokenLists.Add(key)) Log.Warning($"Remote value {key} should be a list of numbers but is \"{text}\"; \"{defaultValue}\" holds instead.");
        return split(defaultValue, ',');
    }

    private async void Start(Action? onInitialized)
    {
        await Task.Yield();
        var status = await Client.CheckDependenciesAsync();
        // A second attempt may have been quicker.
        if (isInitialized) return;
        if (status != DependencyStatus.Available)
        {
            Log.Warning("Could not resolve all Firebase dependencies: " + status);
            return;
        }
        isInitialized = true;
        FirebaseAnalyticsHelper.LogEventLogin();
        StartRemoteConfigFetch();
        onInitialized?.Invoke();
        Log.Message("::: Firebase Initialized :::");
    }

    private async void Fetch()
    {
        bool isActivated = false;
        try
        {
            await AwaitFetch();
            RememberFetchTime();
            isActivated = await ActivateFetched();
        }
        catch (Exception e)
        {
            Log.Exception(e, "The fetched values can't be put in force; the old ones stay.");
        }
        UpdateRemoteData();
        if (isActivated) Stage.Current.Preferences.SetInt(FetchSuccessKey, 1);
    }

    private static async Task AwaitFetch()
    {
        try
        {
            await Client.FetchAsync(CacheExpiration);
            Log.Message("RemoteConfig:  Fetch completed successfully!");
        }
        catch (OperationCanceledException)
        {
            Log.Message("RemoteConfig:  Fetch canceled.");
        }
        catch (Exception e)
        {
            Log.Message("RemoteConfig:  Fetch encountered an error: " + e.Message);
        }
    }

    private static async Task<bool> ActivateFetched()
    {
        switch (Client.LastFetch)
        {
            case FetchStatus.Success:
                Log.Message("RemoteConfig:  Remote data loaded and ready");
                await Client.ActivateAsync();
                return true;
            case FetchStatus.Throttled:
                Log.Message("RemoteConfig:  Fetch throttled");
                break;
            case FetchStatus.Error:
                Log.Message("RemoteConfig:  Fetch failed for unknown reason");
                break;
            case FetchStatus.Pending:
                Log.Message("RemoteConfig:  Latest Fetch call still pending.");
                break;
        }
        return false;
    }

    private static void RememberFetchTime() => PrefsUtils.SetDateTime(FetchTimeKey, Stage.Current.Clock.Now);

    private void UpdateRemoteData()
    {
        values = Client.Values;
        isRemoteConfigReady = true;
        foreach (var listener in Delegate.EnumerateInvocationList(updated))
        {
            try { listener(); }
            catch (Exception e) { Log.Exception(e, "Someone could not follow new remote values; the others go on."); }
        }
        // Only now, so that nobody fetches from inside the event.
        isRemoteConfigUpdateInProgress = false;
    }
}
