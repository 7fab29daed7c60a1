/*
 * Starts named effects of a VFXManager on a stand, one below the other. Show has to run first,
 * since it adds the manager that later calls reach through VFXManager.Instance.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Slime;

namespace Screens;

/// <summary>The short effects that games show by name.</summary>
[Exhibits]
static class Effects
{
    public static void OfScores(Stand stand) => Show(stand, "NewHighScore", "GalleryNewElement", "StarsAndBursts");
    public static void OfTheCake(Stand stand) => Show(stand, "PlaceVFX", "HitVFX");

    public static void OfPuffers(Stand stand)
    {
        var effects = Show(stand, "BasePufferPop", "RemoveLock", "GoalCountPop");
        // The last effect is GoalCountPop, by the order of the names above.
        effects[^1].SetStartColor(new SKColor(0xFFEF6C8D), keepAlpha: true);
        var lightning = VFXManager.Instance!.Show("ColorBombLightning", new(-1.5f, -3.5f, 0));
        lightning.Node.LocalScale = new(3, 1, 1);
        lightning.Node.Angle = 15;
        lightning.SetDelay(.1f);
    }

    private static List<VFXElement> Show(Stand stand, params string[] names)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(VFXManager.Build());
        // Rows go down from 3 in steps of 2.5, so three names land at 3, 0.5 and -2. Filling the
        // list runs the query here, so the effects have started on return.
        return [.. names.Select((name, i) => VFXManager.Instance!.Show(name, new Vector3(0, 3 - i * 2.5f, 0)))];
    }
}
