namespace Wubbix.Services;

/// <summary>What the player allows to be stored and used.</summary>
public readonly record struct AnalyticsConsent(bool AnalyticsStorage, bool AdStorage, bool AdUserData, bool AdPersonalization);
