namespace Wubbix.Ads;

/// <param name="Consent">Ads may be chosen for the player.</param>
public sealed record GDPRDataProtection(bool Consent) : IDataProtection;
