using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Dots from the waiting fruit down to where it will land.</summary>
internal sealed class DropGuide : Component, IUpdated, IPrinted
{
    private const float Distance = 19, Width = 7;

    private static readonly SKColor Dots = Palette.Paper.WithAlpha(230);

    private float hidden;

    /// <summary>On the drawing board, from its middle up.</summary>
    public (float X, float From, float To) Way { get; set; }

    public void HideMarker(float seconds) => hidden = seconds;

    public void Update() => hidden -= Clock.Delta;

    public void Draw(Painter painter)
    {
        if (hidden > 0) return;
        for (float y = Way.From; y > Way.To; y -= Distance) painter.DrawPill(SKRect.Create(Way.X - Width / 2, -y - Width / 2, Width, Width + 1), Dots);
    }
}
