using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Between two rounds a fresh cloth is thrown over the table and all that still lies there.</summary>
internal sealed class LevelsLoader : Component
{
    private const float Seconds = .42f;

    private static readonly SKColor Hem = Palette.Ink.WithAlpha(50);

    /// <summary>From beyond the upper edge until the lower one is covered too; whole stripes, so that it becomes the table's unseen.</summary>
    private static readonly Clip Unrolling = new Clip().Y(0, 2200).Y(Seconds, 800, EaseFunc.SineEaseIn);

    private readonly TableCloth table = new(), overlay = new();
    private readonly Node overlayBackground;

    public LevelsLoader() => overlayBackground = new Node("OverlayBackground", Rect.Fill())
    {
        overlay, new Node("Hem", Rect.Centre(2 * TableCloth.Reach, 14).Shift(0, -TableCloth.Reach - 7)) { new Colour(Hem) },
    }.Hidden();

    /// <summary>What the tiles lie on.</summary>
    public Node BuildTable() => new("GameBackground", Rect.Fill()) { table };

    /// <summary>Over the tiles.</summary>
    public Node BuildOverlay() => new("LevelsLoaderUI", Rect.Fill()) { this, overlayBackground };

    /// <summary>A new cloth at once.</summary>
    public void Set(string pattern) => table.Pattern = pattern;

    /// <summary>Ends when the new cloth covers the whole table.</summary>
    public IEnumerator<Wait> Cover(string pattern)
    {
        overlay.Pattern = pattern;
        overlayBackground.Active = true;
        AudioManager.Instance.Play("Swish");
        yield return overlayBackground.Play(Unrolling);
        Set(pattern);
    }

    /// <summary>The covering cloth lies flat: it is the table's now.</summary>
    public void Uncover() => overlayBackground.Active = false;
}
