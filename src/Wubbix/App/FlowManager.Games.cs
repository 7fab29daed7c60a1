/*
 * Starts a minigame by adding its scene through AppManager; only the mole game is opened by its
 * own manager instead. These calls don't go through Open, so they neither start the game first nor
 * look whether the scene is already there.
 */
using Wubbix.Minigames;

namespace Wubbix.App;

/// <summary>The minigames, each in a scene of its own over the pet.</summary>
public sealed partial class FlowManager
{
    public static void PlayFruits() => AppManager.AddScene(SCENE_FRUIT);
    public static void PlayPuffers() => AppManager.AddScene(SCENE_PUFFERS);
    public static void PlayMemory() => AppManager.AddScene(SCENE_MEMORY);
    public static void PlayZazere() => AppManager.AddScene(SCENE_ZAZERE);
    public static void PlayTilesGame() => AppManager.AddScene(SCENE_TILES_GAME);
    public static void PlayPetjump() => AppManager.AddScene(SCENE_PETJUMP);
    public static void PlayMuncher() => AppManager.AddScene(SCENE_MUNCHER);
    public static void PlayHitTheMole() => HitTheMoleManager.Instance.OpenGame();
    public static void PlaySheep() => AppManager.AddScene(SCENE_SHEEPCOUNT);
}
