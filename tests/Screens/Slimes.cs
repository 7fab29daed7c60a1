using SkiaSharp;
using Wubbix.Slime;

namespace Screens;

/// <summary>The live slime, calm and under a finger.</summary>
[Exhibits]
static class Slimes
{
    public static void Lagoon(Stand stand) => PutUp(stand, "lagoon");
    public static void Berry(Stand stand) => PutUp(stand, "berry");
    public static void Honey(Stand stand) => PutUp(stand, "honey");
    public static void Grape(Stand stand) => PutUp(stand, "grape");

    public static void Poked(Stand stand)
    {
        PutUp(stand, "lagoon");
        stand.Press(428, 985);
    }

    public static void Dragged(Stand stand)
    {
        PutUp(stand, "lagoon");
        stand.Drag(430, 400, 200, 700, .8f);
    }

    public static void Decorated(Stand stand)
    {
        PutUp(stand, "lagoon");
        stand.Step();
        var slimer = Slimer.Instance!;
        slimer.DecoData.Add(Deco("paper", 24, .55f, ("heart", "#FF96AC"), ("heart", "#FF6B57"), ("heart", "#FFC83F")));
        slimer.DecoData.Add(Deco("letter", 12, .6f, ("letter", "#FF6B57"), ("letter", "#FFC83F"), ("letter", "#91507F")));
        slimer.DecoData.Add(Deco("paper", 12, .6f, ("strawberry", "#FFFFFF"), ("kiwi-slice", "#FFFFFF")));
        slimer.CreateAllChildObjects();
        stand.Drag(430, 400, 200, 700, .8f);
    }

    private static DecoElement Deco(string piece, int count, float scale, params (string Picture, string Colour)[] looks) => new(new DecoElementData
    {
        ChildObject = piece, ChildCount = count, ChildScale = scale, AllowChildStretch = true,
        ChildMaterials = [.. looks.Select(look => new MaterialData(new SlimeMaterial { Name = "Paper", MainTx = look.Picture, Color = SKColor.Parse(look.Colour) }))],
    });

    private static void PutUp(Stand stand, string material)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime(material));
    }
}
