namespace Wubbix.Gallery;

/// <summary>The slimes on one shelf; a place without a slime stays free.</summary>
public sealed class GallerySlimeRowData
{
    public List<SlimeUIElement?> Elements { get; } = new(GallerySlimeRow.Places);
}
