using System.Numerics;
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>A whole slime, small enough to hop about: the pet as it looks now, or one of its friends. It stands on its node.</summary>
public sealed class SmallPet : Component
{
    /// <summary>Board units.</summary>
    public const float Width = 116, Height = 94;

    private readonly FacePortrait face;

    private SmallPet(string mood, SKColor? jelly) => face = new() { Mood = mood, Jelly = jelly };

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string Mood { set => face.Mood = value; }

    /// <summary>-1..1 to the right and down.</summary>
    public Vector2 Glance { set => face.Glance = value; }

    /// <param name="jelly">None for the pet itself.</param>
    public static SmallPet Build(string mood, SKColor? jelly = null)
    {
        const float FaceSize = .236f, FaceHeight = 46;
        var pet = new SmallPet(mood, jelly);
        _ = new Node("SmallPet", Rect.Centre(0, 0))
        {
            pet,
            new Node("Body", Rect.Centre(Width, Height)) { BuildBody(jelly) },
            new Node("Face", Rect.Centre(0, 0).Shift(0, FaceHeight)) { pet.face },
        };
        pet.face.Node.Scale = FaceSize;
        return pet;
    }

    public void Watch(Node thing) => face.Watch(thing);

    private static Component BuildBody(SKColor? jelly)
    {
        var lump = new Lump();
        if (jelly is not { } own) return new JellyPaper(lump);
        var tones = new Lazy<JellyTones>(() => JellyTones.Of(own));
        return new Paper(new PaperStyle(sheet => lump.Draw(sheet, tones.Value)));
    }

    /// <summary>Counted from the middle of its foot.</summary>
    private sealed record Lump : JellyShape
    {
        private const string Outline = "M-58 -10C-58 -56 -40 -94 0 -94C40 -94 58 -56 58 -10C58 5 36 4 0 4C-36 4 -58 5 -58 -10Z";

        public override void Draw(Sheet sheet, JellyTones tones)
        {
            sheet.Blur(Outline, 4, .4f, 0, 4);
            using var shape = SKPath.ParseSvgPathData(Outline);
            using var paint = new SKPaint
            {
                IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(-22, -94), new(12, 4), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp),
            };
            sheet.Canvas.DrawPath(shape, paint);
            sheet.Canvas.Save();
            sheet.Canvas.ClipPath(shape, antialias: true);
            DrawGlow(sheet.Canvas, new(-16, -80), new(26, 11), -14, tones.Hi.WithAlpha(210));
            sheet.Canvas.Restore();
            sheet.Line("M-47 -34C-45 -54 -38 -68 -27 -78", SKColors.White, 6);
            sheet.Line("M48 -26C49 -38 47 -50 43 -58", SKColors.White, 4);
            sheet.Line("M-17 -84v.1", SKColors.White, 5);
        }
    }
}
