using Engine;
using Wubbix.Util;

namespace Wubbix.App;

/// <summary>Puts the game on a stage, whatever host runs it.</summary>
public static class Game
{
    public const string Name = "Wubbix";

    public static void Open(Stage stage)
    {
        stage.Scenes.Lasting.Add(AudioManager.Build(stage.Sounds.Library));
        stage.Scenes.Lasting.Add(new Node("MusicManager") { new MusicManager() });
        stage.Scenes.Lasting.Add(new Node("AppManager") { new AppManager(), new ANRDetector() });
        stage.Scenes.Register(StartScene.Name, StartScene.Build);
        stage.Scenes.Load(StartScene.Name);
    }
}
