/*
 * Puts a live slime before the camera, at rest, under a finger or made of other stuff. Two
 * overloads of PutUp do the building: one takes the name of a ready material, the other assembles
 * a SlimeMaterial from texture, relief, details and reflection. The touch exhibits put up the
 * slime first and then press, drag or lift through the stand, partly at once and partly in queued
 * steps.
 */
using Wubbix.Slime;

namespace Screens;

/// <summary>The live slime, calm and under a finger, and what it can be made of.</summary>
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

    public static void LetGo(Stand stand)
    {
        PutUp(stand, "lagoon");
        stand.Press(300, 650);
        // The press is held for .3 seconds and lifted at the same point, so the pictures show both
        // the dent and its way back.
        stand.Later(.3f, () => stand.Lift(300, 650));
    }

    public static void Dragged(Stand stand)
    {
        PutUp(stand, "lagoon");
        // Only the press happens now; the moves are queued. Half way, at .4 seconds, the finger is
        // near (315, 550).
        stand.Drag(430, 400, 200, 700, .8f);
    }

    /// <summary>For a wide screen: where the sheet ends and its mirror image begins.</summary>
    public static void DraggedFromEdge(Stand stand)
    {
        PutUp(stand, "lagoon");
        // The drag starts at x = 940, beyond the board's width of 600, so it needs a wide picture.
        // The finger stays down at the end.
        stand.Drag(940, 600, 640, 700, .8f, holds: true);
    }

    public static void Marble(Stand stand) => PutUp(stand, "marble", "folds", "", "studio");
    public static void Unicorn(Stand stand) => PutUp(stand, "unicorn", "dough", "glitter", "rainbow");
    public static void Galaxy(Stand stand) => PutUp(stand, "galaxy", "cushions", "stars", "night");
    public static void Foam(Stand stand) => PutUp(stand, "foam", "pebbles", "bubbles", "window");
    public static void Sand(Stand stand) => PutUp(stand, "sand", "dough", "", "window", gloss: .1f);
    public static void Cream(Stand stand) => PutUp(stand, "cream", "folds", "sprinkles", "studio", gloss: .4f);
    public static void Clear(Stand stand) => PutUp(stand, "clear", "cushions", "beads", "ring");
    public static void Cherry(Stand stand) => PutUp(stand, "cherry", "folds", "hearts", "window");
    public static void Lime(Stand stand) => PutUp(stand, "lime", "pebbles", "", "studio");
    public static void Cocoa(Stand stand) => PutUp(stand, "cocoa", "dough", "", "studio");
    /// <summary>
    /// Uses the honey texture; full metal and the glitter make the difference from Honey.
    /// </summary>
    public static void Gold(Stand stand) => PutUp(stand, "honey", "folds", "glitter", "studio", metal: 1);

    /// <summary>
    /// Chosen when just one name is given; the calls with four or more strings go to the overload
    /// below.
    /// </summary>
    private static void PutUp(Stand stand, string material)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime(material));
    }

    private static void PutUp(Stand stand, string texture, string relief, string details, string reflection, float gloss = 1, float metal = 0)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        // Lagoon is only a start: reflection and material are replaced before the node joins the
        // scene.
        var node = SlimeScene.BuildSlime("lagoon");
        var slimer = node.Get<Slimer>()!;
        slimer.ReflectionMap = reflection;
        slimer.Material = new SlimeMaterial
        {
            Name = texture, MainTx = texture, TxScale = new(2), NormalTx = relief, DetailAlbedoTx = details, SmoothnessMetallic = gloss, Metallic = metal,
        };
        stand.Scene.Add(node);
    }
}
