/*
 * Runs the Loader towards an empty main scene, registered first so that there is one to load;
 * waiting for the app manager keeps the cover up, not waiting lets it fade.
 */
namespace Screens;

/// <summary>What covers the screen while the game starts.</summary>
[Exhibits]
static class GameLoading
{
    public static void Peeking(Stand stand) => PutUp(stand, waits: true);

    public static void Fading(Stand stand) => PutUp(stand, waits: false);

    private static void PutUp(Stand stand, bool waits)
    {
        stand.Stage.Scenes.Register(FlowManager.SCENE_MAIN, _ => { });
        Loader.Build(stand.Scene, new Loader { SceneToLoad = FlowManager.SCENE_MAIN, WaitForAppManager = waits });
    }
}
