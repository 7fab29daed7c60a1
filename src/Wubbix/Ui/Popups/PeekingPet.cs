using Engine;
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>The pet as a hill of jelly that looks over the edge of a sheet of paper.</summary>
public sealed class PeekingPet : Component
{
    // The hill stands this far below the edge, so that it may bounce.
    private const float Width = 472, Height = 386, Below = 100;

    private static readonly Clip Rises = new Clip()
        .Y(0, -Height).Y(.05f, -Height).Y(.26f, 24, EaseFunc.CubicEaseOut).Y(.38f, 0);

    private readonly Node body = new("Pet", Rect.Bottom(Width, Height).Shift(0, -Below));

    /// <param name="edge">On the board: what lies below is hidden by the paper.</param>
    /// <param name="rise">How much further than usual the pet has come up.</param>
    /// <param name="behind">Moves with the pet, behind its back; places count from the middle of the edge.</param>
    /// <param name="worn">The same in front.</param>
    public static Node Build(float edge, float rise = 0, Node? behind = null, Node? worn = null)
    {
        var pet = new PeekingPet();
        pet.body.Rect!.Position += new System.Numerics.Vector2(0, rise);
        if (behind is not null) pet.body.Add(behind);
        pet.body.Add(new Node("Hill", Rect.Fill()) { new Paper(new PaperStyle(DrawHill)) });
        if (worn is not null) pet.body.Add(worn);
        // High enough for whatever the pet wears or throws up.
        return new("BehindPaper", Rect.OnBoard(Canvas.BoardWidth / 2, edge - 1000, 4000, 2000)) { pet, new Mask(), pet.body };
    }

    protected override void OnEnable() => body.Play(Rises);

    private static void DrawHill(Sheet sheet)
    {
        const string Hill = "M-236 133C-230 -27 -170 -193 0 -193C170 -193 230 -27 236 133V193H-236Z";
        sheet.Blur(Hill, 16, .5f, 0, 0);
        using var shape = SKPath.ParseSvgPathData(Hill);
        using var gel = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(-94, -193), new(47, 133), [new(0xFF74F0D2), new(0xFF30D3BF), new(0xFF12AFB2)], [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        sheet.Canvas.DrawPath(shape, gel);
        sheet.Line("M-201 -19C-192 -65 -174 -103 -150 -129", SKColors.White, 14);
        sheet.Line("M-128 -147v.1", SKColors.White, 13);
        sheet.Line("M174 -97C187 -77 196 -53 201 -29", SKColors.White, 9);
    }
}
