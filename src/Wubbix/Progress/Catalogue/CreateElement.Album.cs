using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>What the album's cards remember of the element while the game runs.</summary>
public abstract partial class CreateElement
{
    private const double LONG_AGO = -5000;

    /// <summary>A card just unlocked stays a novelty for so many seconds.</summary>
    private const double NOVELTY_SECONDS = 10;

    private double firstVisibleTime = LONG_AGO;
    private bool firstAppear, isSpecialOffer;

    /// <summary>Set by the view that can show the element large.</summary>
    [JsonIgnore]
    public Action? ZoomAction { get; set; }

    public void Zoom() => ZoomAction?.Invoke();

    public bool IsSpecialOffer => isSpecialOffer && IsLockedInAlbum;

    /// <summary>Only what isn't owned yet can be offered.</summary>
    public void SetIsSpecialOffer(bool isOffered)
    {
        if (IsLockedInAlbum) isSpecialOffer = isOffered;
    }

    public bool IsFirstTimeVisible => IsNew && Stage.Current.Clock.Time - firstVisibleTime < NOVELTY_SECONDS;

    public void SetFirstTimeVisible()
    {
        if (!IsNew) return;
        firstAppear = false;
        firstVisibleTime = Stage.Current.Clock.Time;
    }

    /// <summary>Asks for the effect that welcomes a new card.</summary>
    public void TriggerFirstAppear()
    {
        if (!IsFirstTimeVisible) return;
        firstAppear = true;
        SetDirty();
    }

    /// <summary>True once after <see cref="TriggerFirstAppear"/>, unless it came too late.</summary>
    public bool IsFirstAppear()
    {
        bool isDue = firstAppear && IsFirstTimeVisible;
        firstAppear = false;
        if (isDue) firstVisibleTime = LONG_AGO;
        return isDue;
    }
}
