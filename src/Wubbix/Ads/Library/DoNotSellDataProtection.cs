namespace Wubbix.Ads;

/// <param name="Consent">Personal data may be sold.</param>
public sealed record DoNotSellDataProtection(bool Consent) : IDataProtection;
