/*
 * Builds one hole with its mole as a small tree of nodes, and tells whether the hole is in use.
 * Build makes the mole first and puts it, its animator and the hole on the same node; the rim, the
 * hollow with the eyes and the mole's body, and the paws follow as children. The hole itself holds
 * only its mole, and reads the state from there.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A hole in the pet's belly, with a wet rim and a mole that comes and goes.</summary>
public sealed class MoleHole : Component
{
    private const float Width = 128, Height = 46;

    private readonly Mole mole;

    private MoleHole(Mole mole) => this.mole = mole;

    public Mole Mole => mole;
    /// <summary>
    /// Asks the mole on each read, so nothing has to be reset here when the mole becomes Free.
    /// </summary>
    public bool IsOccupied => mole.Now != Mole.State.Free;

    /// <param name="x">On the drawing board, as y.</param>
    public static MoleHole Build(int number, float x, float y, float scale)
    {
        var mole = new Mole();
        var hole = new MoleHole(mole);
        var node = new Node("Hole" + number, Rect.OnBoard(x, y, Width, Height))
        {
            hole, mole, mole.Animator,
            new Node("Edge", Rect.Fill()) { new JellyPaper(new Edge()) },
            Hollow.Build(Rect.Centre(Width, Height), BuildEyes(), mole.Body),
            new Node("Paws", Rect.Centre(125, 21).Shift(0, -21)) { new Image("minigames/moles/paws") { Style = PictureStyle.WithEdge(4, 125) } },
        };
        // Set on the outer node, so that all the parts keep their proportions: at .5 the hole
        // measures 64 by 23.
        node.Scale = scale;
        return hole;
    }

    private static Node BuildEyes()
    {
        var eyes = new Node("Eyes", Rect.Centre(60, 20));
        for (int side = -1; side <= 1; side += 2) eyes.Add(new Node("Eye", Rect.Centre(18, 18).Shift(side * 13, 2)) { new Paper(Eye) });
        return eyes;
    }

    private static PaperStyle Eye { get; } = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(17, 15, 8), SKColors.White);
        sheet.Fill(Sheet.Round(9, 9, 4.5f, 0, -2), Palette.Ink);
        sheet.Fill(Sheet.Round(3.2f, 3.2f, 1.6f, -1.5f, -4), SKColors.White);
    });

    /// <summary>The jelly bulges round the hole.</summary>
    private sealed record Edge : JellyShape
    {
        public override void Draw(Sheet sheet, JellyTones tones)
        {
            DrawGlow(sheet.Canvas, new(0, 6), new(104, 56), 0, tones.Deep.WithAlpha(170));
            using var paint = new SKPaint
            {
                IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(-30, -32), new(20, 34), [tones.Hi, tones.Top, tones.Mid], [0, .4f, 1], SKShaderTileMode.Clamp),
            };
            // Wider than the hole, so that the rim shows round it: the radii are 128 / 2 + 9 = 73
            // and 46 / 2 + 9 = 32.
            sheet.Canvas.DrawOval(0, 1, Width / 2 + 9, Height / 2 + 9, paint);
        }
    }
}
