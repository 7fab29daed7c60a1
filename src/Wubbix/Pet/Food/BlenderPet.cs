using System.Numerics;
using Engine;
using SkiaSharp;
using Wubbix.App;
using Wubbix.Progress;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet as a hill of jelly behind the kitchen table. It never takes its eyes off the food.</summary>
public sealed class BlenderPet : Component, IUpdated
{
    private const float Width = 472, Height = 754, FaceSize = .92f, FaceBelowTop = 194, FarLook = 2.4f;

    private static readonly Vector2 FarthestIris = new(.8f);

    private FaceAnimator? acting;
    private Node? face;

    private BlenderPet() { }

    public static Node Build() => new("PetBehind", Rect.OnBoard(300, 206 + Height / 2, Width, Height).FromBelow()) { new BlenderPet() };

    /// <summary>A second face takes a while to make, so it waits until it is seen.</summary>
    protected override void OnCreate()
    {
        var script = Stage.One<FaceScript>();
        var rig = script.Rig;
        acting = new FaceAnimator(script.Acting);
        var view = new FaceView(rig, acting);
        view.Dye(FaceTones.Of(rig, IrisColour, Colour));
        face = new Node("Face", Rect.Centre(0, 0).Shift(0, Height / 2 - FaceBelowTop)) { acting, view };
        face.Scale = FaceSize;
        foreach (var rider in view.Riders.Values) face.Add(rider.Node);
        Node.Add(new Node("Hill", Rect.Fill()) { new Paper(new PaperStyle(DrawHill)) });
        Node.Add(face);
    }

    public void Update()
    {
        var layer = acting!.Layer("Expressions")!;
        string wanted = BlenderEngine.Instance is { BlenderUIState: BlenderEngine.State.BLENDER_MIX } ? "PetFacePressFood" : "PetFaceIdleFollow";
        if (layer.State != wanted) layer.Play(wanted);
        if (DraggableFood.Instance is not { } food) return;
        var way = (food.Node.Position - face!.Position) / FarLook;
        var gaze = Vector2.Clamp(new(way.X, way.Y), -FarthestIris, FarthestIris);
        acting.Set("EyesFollow", true);
        acting.Look(gaze, gaze);
    }

    /// <summary>The clips call it.</summary>
    public void PlaySound(string name) => AudioManager.Instance.Play(name);

    private static void DrawHill(Sheet sheet)
    {
        const string Hill = "M-240 377L-236 -47C-232 -237 -170 -377 0 -377C170 -377 232 -237 236 -47L240 377Z";
        sheet.Blur(Hill, 16, .3f, 0, 0);
        using var shape = SKPath.ParseSvgPathData(Hill);
        using var gel = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(-90, -377), new(60, 377), Colours(), [0, .5f, 1], SKShaderTileMode.Clamp) };
        sheet.Canvas.DrawPath(shape, gel);
        sheet.Line("M-209 -181C-202 -227 -188 -265 -162 -297", SKColors.White, 14);
        sheet.Line("M-138 -319v.1", SKColors.White, 13);
        sheet.Line("M186 -265C198 -243 205 -219 209 -193", SKColors.White, 9);
    }

    private static SKColor Colour => CreateData.Instance.AllProtoColors.GetValueOrDefault(WubbixManager.CurrentColor)?.ButtonColor ?? new SKColor(0xFF30D3BF);
    private static SKColor IrisColour => CreateData.Instance.AllIrisColors.GetValueOrDefault(WubbixManager.CurrentIrisColor)?.Color ?? Palette.Apricot;

    private static SKColor[] Colours()
    {
        var colour = Colour;
        return [(SKColor)Easings.Blend(colour, SKColors.White, .3f), colour, new SlimeShades(colour, colour)[.45f]];
    }
}
