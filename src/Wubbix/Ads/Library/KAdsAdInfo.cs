namespace Wubbix.Ads;

/// <summary>Which ad an event is about.</summary>
/// <param name="RequestId">The same in all events of one ad.</param>
/// <param name="MediationName">Who has chosen the network.</param>
/// <param name="EntryPointId">What it was shown for.</param>
public sealed record KAdsAdInfo(string AdUnitId, string RequestId, string MediationName, string NetworkName, string PlacementId, string EntryPointId);
