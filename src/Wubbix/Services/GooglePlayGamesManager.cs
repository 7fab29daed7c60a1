namespace Wubbix.Services;

/// <summary>The platform's game services.</summary>
public sealed partial class GooglePlayGamesManager
{
    public static GooglePlayGamesManager Instance => Stage.Current.One<GooglePlayGamesManager>();

    public void Initialize() { }

    public void SignIn() { }

    /// <summary>Nothing for a player who isn't signed in.</summary>
    public void UnlockAchievement(string id) { }
}
