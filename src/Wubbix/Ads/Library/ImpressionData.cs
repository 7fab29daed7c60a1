namespace Wubbix.Ads;

/// <summary>What an ad that was seen has earned.</summary>
public sealed record ImpressionData(double RevenueAmount, string RevenueCurrency, string AdUnit, string MediationName);
