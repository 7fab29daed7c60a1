namespace Wubbix.Ads;

/// <summary>What a network knows about one ad, from the moment it begins to load.</summary>
public sealed class AdData(AdType type)
{
    public AdType Type { get; } = type;

    /// <summary>The network's name for the ad that is on the screen; empty until the network tells something of it.</summary>
    public string RequestId { get; set; } = "";

    /// <summary>The one that was seen before; late words about it count no more.</summary>
    public string PreviousRequestId { get; init; } = "";

    /// <summary>It is loaded.</summary>
    public bool IsReady { get; set; }
    public bool IsVisible { get; private set; }

    /// <summary>The player has closed it: what it has come to is settled.</summary>
    public bool DidClose { get; set; }
    public AdSegment Segment { get; set; } = AdSegment.General;

    /// <summary>Who serves the ad inside the network.</summary>
    public string MediatedNetwork { get; set; } = "Unknown";

    /// <summary>When the load began; UTC.</summary>
    public DateTime InitTime { get; } = Stage.Current.Clock.UtcNow;

    /// <summary>When it came onto the screen; UTC.</summary>
    public DateTime ShowTime { get; private set; }

    /// <summary>The network has told whether the ad is on the screen.</summary>
    public bool HasAnswered { get; set; }

    /// <summary>What the show has come to so far.</summary>
    public AdResult Result { get; set; } = AdResult.Failed;

    /// <summary>An ad that wasn't seen may still be shown another time.</summary>
    public string LastSeenRequestId => Result != AdResult.Failed && RequestId.Length > 0 ? RequestId : PreviousRequestId;

    public Action<AdResult>? ResultCallback { get; set; }
    public Action? ClickCallback { get; set; }

    public void SetVisible()
    {
        ShowTime = Stage.Current.Clock.UtcNow;
        IsVisible = true;
    }

    public void SetHidden() => IsVisible = false;
}
