/*
 * Stacks a milestone's paper from tinted layers: the ground with its wavy upper edge, broad bands
 * over it, and a pattern on top. Build makes the nodes once, and SetTheme only changes tints,
 * picture and scale, so a sheet can take another theme without being built anew.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The paper of one milestone: a ground with a second tone and a pattern. Its upper edge lies on the next sheet.</summary>
public sealed class MilestoneBackgroundView : Component
{
    private readonly Ground fill = new();
    private readonly Bands fillGrad = new();
    private readonly Image pattern = new() { Style = PictureStyle.Plain };

    public static MilestoneBackgroundView Build()
    {
        var view = new MilestoneBackgroundView();
        // The pattern keeps clear of the wavy edge, where its straight border would stick out.
        _ = new Node("Background", Rect.Fill())
        {
            view,
            new Node("Fill", Rect.Fill()) { view.fill, new Node("FillGrad", Rect.Fill()) { view.fillGrad } },
            new Node("Pattern", Rect.Fill(0, PaperWaves.EdgeHeight, 0, 0)) { view.pattern },
        };
        return view;
    }

    public void SetTheme(ThemeData theme, ThemeColorData colors)
    {
        fill.Tint = colors.BackgroundColor;
        fillGrad.Tint = colors.BackgroundGradColor;
        pattern.Name = theme.Pattern;
        // The opacity is a share from 0 to 1, cut down to a whole byte: .5 gives 127.
        pattern.Tint = SKColors.White.WithAlpha((byte)(255 * MilestoneProgressionCreateData.Instance.PatternOpacity));
        pattern.TileScale = 1 / theme.PatternTiling;
    }

    private sealed class Ground : Component, IPrinted
    {
        public SKColor Tint { get; set; }

        public void Draw(Painter painter)
        {
            var area = painter.Area;
            var edge = SKRect.Create(area.Left, area.Top, area.Width, PaperWaves.EdgeHeight);
            painter.Draw(PaperWaves.Edge, edge);
            // Covers the inner half of the 16 wide white stroke, which leaves 8 of it as the
            // visible edge.
            painter.Draw(PaperWaves.Crest, edge, isFlat: false, Tint);
            // One unit over the other, so that no seam shows between them.
            painter.Draw(new SKRect(area.Left, edge.Bottom - 1, area.Right, area.Bottom), Tint);
        }
    }

    private sealed class Bands : Component, IPrinted
    {
        private const float First = 110, Distance = 400;

        public SKColor Tint { get; set; }

        public void Draw(Painter painter)
        {
            var area = painter.Area;
            // Only whole bands are drawn. A sheet 1150 high gets them at 110, 510 and 910, and the
            // last ends exactly at its lower edge.
            for (float y = area.Top + First; y + PaperWaves.BandHeight <= area.Bottom; y += Distance)
                painter.Draw(PaperWaves.Band, SKRect.Create(area.Left, y, area.Width, PaperWaves.BandHeight), isFlat: false, Tint);
        }
    }
}
