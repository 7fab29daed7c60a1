namespace Wubbix.Services;

/// <summary>The platform's game services: who plays, and what the player has achieved.</summary>
public sealed class GooglePlayGamesManager
{
    public static GooglePlayGamesManager Instance => Stage.Current.One<GooglePlayGamesManager>();

    public static bool IsAuthenticated => OutsideCall.Try("The game services", fallback: false, static () => Client.IsAuthenticated);

    private static IGameServices Client => OutsideServices.Current.GameServices;

    public void Initialize()
    {
        SignalBus.Instance.AddListener<LevelReachedSignal>(OnLevelReached);
        OutsideCall.Try("The game services", static () => Client.Activate(isTalkative: DebugPanel.IsDeveloper));
    }

    /// <summary>Without a question to the player.</summary>
    public void SignIn() => SignIn(isSilent: true);

    public void ManualSignIn() => SignIn(isSilent: false);

    /// <summary>Nothing for a player who isn't signed in: the next sign-in makes up for it.</summary>
    public void UnlockAchievement(string id) => Report(AccountId(id), static (client, id) => client.UnlockAsync(id));

    public void IncrementAchievement(string id, int steps) => Report(AccountId(id), (client, id) => client.IncrementAsync(id, steps));

    /// <summary>Tells the services of everything that was achieved without them.</summary>
    public void CheckExistingAchievements()
    {
        foreach (string earned in Achievements.Earned()) UnlockAchievement(earned);
    }

    private void OnLevelReached(LevelReachedSignal reached)
    {
        if (reached.Level == 5) UnlockAchievement(Achievements.LEVEL_5);
    }

    /// <summary>An account may know an achievement by another id: the remote value "Achievement." and its name.</summary>
    private static string AccountId(string achievement) => FirebaseHelper.GetString("Achievement." + achievement, achievement);

    private async void SignIn(bool isSilent)
    {
        try
        {
            var status = await Client.SignInAsync(isSilent);
            Log.Message(status == SignInStatus.Success ? $"Signed in to the game services as {Client.DisplayName}" : $"Not signed in to the game services: {status}");
            if (status == SignInStatus.Success) CheckExistingAchievements();
        }
        catch (Exception e)
        {
            Log.Warning($"The game services can't be reached; achievements are told at the next start. {e.Message}");
        }
    }

    private static async void Report(string id, Func<IGameServices, string, Task<bool>> report)
    {
        if (id.Length == 0 || !IsAuthenticated) return;
        try
        {
            if (!await report(Client, id)) Log.Warning($"The game services know no achievement {id}");
        }
        catch (Exception e)
        {
            Log.Warning($"The achievement {id} is told at the next start. {e.Message}");
        }
    }
}
