namespace Wubbix.Services;

/// <summary>What came of asking the consent service.</summary>
/// <param name="IsRequiredOrShown">The player is somewhere where consent is needed.</param>
/// <param name="WasShownNow">A form was shown for this question.</param>
public readonly record struct ConsentResult(bool IsRequiredOrShown, bool WasShownNow, bool IsApproved, bool IsError)
{
    /// <summary>There is a decision of the player's to be recorded.</summary>
    public bool IsDecision => IsRequiredOrShown && (!IsError || IsApproved);
}
