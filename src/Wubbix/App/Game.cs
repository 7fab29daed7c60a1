using Engine;
using Wubbix.Progress;

namespace Wubbix.App;

/// <summary>Puts the game on a stage, whatever host runs it.</summary>
public static class Game
{
    public const string Name = "Wubbix";

    public static void Open(Stage stage)
    {
        _ = MPService.WarmUp(stage.Assets);
        stage.Scenes.Lasting.Add(AudioManager.Build(stage.Sounds.Library));
        stage.Scenes.Lasting.Add(new Node("MusicManager") { new MusicManager() });

        stage.Scenes.Register(FlowManager.SCENE_LOADER, Loader.Build);
        stage.Scenes.Register(FlowManager.SCENE_MAIN, MainScene.Build);
        stage.Scenes.Register(FlowManager.SCENE_INTRO, IntroManager.Build);
        stage.Scenes.Load(FlowManager.SCENE_LOADER);
    }
}
