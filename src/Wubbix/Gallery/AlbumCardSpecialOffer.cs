namespace Wubbix.Gallery;

/// <summary>Offers a locked element of the album for a short time.</summary>
public sealed class AlbumCardSpecialOffer
{
    public static AlbumCardSpecialOffer Instance => Stage.Current.One<AlbumCardSpecialOffer>();

    /// <param name="onClosed">Called when the player has taken the offer or not.</param>
    public void Show(CreateElement element, Action onClosed) => onClosed();
}
