namespace Wubbix.Services;

/// <summary>The platform's services for players. What it can't do it answers with an exception.</summary>
public interface IGameServices
{
    /// <summary>Comes before anything else.</summary>
    /// <param name="isTalkative">The log tells whatever happens.</param>
    void Activate(bool isTalkative);

    bool IsAuthenticated { get; }
    string DisplayName { get; }

    /// <param name="isSilent">Without asking the player.</param>
    Task<SignInStatus> SignInAsync(bool isSilent);

    /// <returns>False when there is no such achievement.</returns>
    Task<bool> UnlockAsync(string achievement);

    Task<bool> IncrementAsync(string achievement, int steps);
}
