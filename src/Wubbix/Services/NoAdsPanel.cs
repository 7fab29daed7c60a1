namespace Wubbix.Services;

/// <summary>The button that leads to the offer without ads.</summary>
public sealed partial class NoAdsPanel : Panel
{
    public void Init() => Hide();

    /// <summary>Decides anew whether this screen has the button.</summary>
    public void Refresh(string? productId = null) { }

    public void SetActive(bool show) => Node.Active = show;
}
