namespace Wubbix.Services;

/// <summary>Told once what came of asking the consent service.</summary>
/// <param name="isConsentRequiredOrShown">The player is somewhere where consent is needed.</param>
/// <param name="wasConsentShowAttemptedNow">A form was shown for this question.</param>
public delegate void ConsentResultAction(bool isConsentRequiredOrShown, bool wasConsentShowAttemptedNow, bool isApproved, bool isError);
