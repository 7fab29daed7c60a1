namespace Wubbix.Ads;

/// <summary>What a network says about the ad it has loaded; only reported.</summary>
public enum AdSegment
{
    General = 0,
    First = 1,
}
