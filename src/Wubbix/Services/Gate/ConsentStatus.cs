namespace Wubbix.Services;

/// <summary>Where a player's consent stands.</summary>
public enum ConsentStatus
{
    Unknown = 0,
    NotRequired = 1,
    Required = 2,

    /// <summary>The player has answered, with yes or no.</summary>
    Obtained = 3,
}
