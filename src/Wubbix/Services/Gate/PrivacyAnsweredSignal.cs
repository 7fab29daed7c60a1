namespace Wubbix.Services;

/// <summary>The player has told an age or what may be done with their data, or has changed their mind.</summary>
public readonly record struct PrivacyAnsweredSignal : ISignal;
