namespace Wubbix.Ads;

/// <summary>A step in the life of an ad.</summary>
/// <param name="EventName">The funnel that it belongs to.</param>
public readonly record struct AnalyticsEventSignal(string EventName, IReadOnlyDictionary<string, object> Payload) : ISignal;
