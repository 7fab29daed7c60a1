namespace Wubbix.Services;

/// <summary>Offers the game without ads.</summary>
public sealed partial class NoAdsPopup : Panel
{
    /// <param name="skipTimeCheck">However short ago it was offered last.</param>
    public void ShowIfNeeded(bool skipTimeCheck) { }
}
