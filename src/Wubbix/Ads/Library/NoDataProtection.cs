namespace Wubbix.Ads;

/// <summary>The mediation has been told in another way.</summary>
public sealed record NoDataProtection : IDataProtection;
