namespace Wubbix.Look;

/// <summary>Something among the paper that is made of the pet's jelly, in the colours that the pet has just now. What looks the same shares its prints.</summary>
internal class JellyPaper(JellyShape shape) : Component, IPrinted
{
    private JellyTones tones;
    private PaperStyle? style;

    public void Draw(Painter painter)
    {
        var now = JellyTones.Now;
        if (style is null || tones != now) style = Stage.One<Styles>().Of(shape, tones = now);
        painter.Draw(style, painter.Area);
    }

    private sealed class Styles
    {
        private readonly Dictionary<JellyShape, PaperStyle> styles = [];
        private JellyTones tones;

        public PaperStyle Of(JellyShape shape, JellyTones now)
        {
            if (tones != now) styles.Clear();
            tones = now;
            if (!styles.TryGetValue(shape, out var style)) styles.Add(shape, style = new(sheet => shape.Draw(sheet, now)));
            return style;
        }
    }
}
