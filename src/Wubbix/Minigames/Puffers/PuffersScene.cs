using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet carries a jar of puffers on its head, in front of a wall of waves.</summary>
public static class PuffersScene
{
    // As far as the widest window; on the drawing board.
    private const int Width = 2400, Height = 2080, WaveLength = 120, WaveDistance = 104, WaveWidth = 46;

    private static readonly SKColor Wall = new(0xFFFF9C82);
    private static readonly PaperStyle Waves = new(static sheet => sheet.Fill(Outline(), new(0xFFFFA78F)));

    public static void Build(Scene scene)
    {
        var manager = new PuffersManager();
        var waves = new Node("Waves", Rect.Centre(Width, Height)) { new Paper(Waves) };
        waves.Order = PuffersGame.BehindTheDisplay;
        scene.Physics.Gravity = new(0, -16);
        scene.Add(GameBoard.Build("PuffersGame", manager, Wall, waves, manager.Game.Build(), manager.PuffersProgressPanel.Build()));
    }

    private static string Outline()
    {
        string there = string.Concat(Enumerable.Repeat($"q{WaveLength / 4} -34 {WaveLength / 2} 0t{WaveLength / 2} 0", Width / WaveLength));
        string back = string.Concat(Enumerable.Repeat($"q{-WaveLength / 4} 34 {-WaveLength / 2} 0t{-WaveLength / 2} 0", Width / WaveLength));
        return string.Concat(Enumerable.Range(0, Height / WaveDistance).Select(row => $"M{-Width / 2} {row * WaveDistance - Height / 2 + 30}{there}v{WaveWidth}{back}Z"));
    }
}
