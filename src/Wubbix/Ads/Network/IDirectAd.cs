namespace Wubbix.Ads;

/// <summary>One ad of the direct network, from its loading to its end.</summary>
public interface IDirectAd
{
    bool CanShow { get; }

    /// <summary>Who serves it inside the network; none when unknown.</summary>
    string? AdapterName { get; }

    /// <summary>In pixels; of banners.</summary>
    float Height { get; }

    void Show();

    /// <summary>A hidden banner can be shown again.</summary>
    void Hide();

    void Destroy();
}
