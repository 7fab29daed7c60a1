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

    private static void PutUp(Stand stand, string material)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime(material));
    }
}
