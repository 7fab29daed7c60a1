using Wubbix.Minigames;

namespace Wubbix.App;

/// <summary>Adds scenes to the one that runs, and takes them away.</summary>
public sealed partial class AppManager
{
    /// <summary>Whether minigames and albums leave the memory when they are closed.</summary>
    public static bool UnloadGameScenes => FirebaseHelper.GetBool("UnloadGameScenes", false);

    /// <summary>The minigame that was opened last. It stays even when the player is back with the pet.</summary>
    public static GameManagerBase? CurrentGame
    {
        get => Stage.Current.One<Playing>().Game is { IsGone: false } game ? game : null;
        set => Stage.Current.One<Playing>().Game = value;
    }

    /// <summary>Loads a scene over the others; the callback runs once it is there.</summary>
    public static void AddScene(string sceneName, Action? callback = null)
    {
        var pending = Stage.Current.One<PendingScenes>();
        if (pending.Names.FirstOrDefault() is { } other) Log.Message($"Loading scene {sceneName} while pending {other}");
        pending.Add(sceneName, callback);
    }

    public static bool IsLoading(string sceneName) => Stage.Current.One<PendingScenes>().Contains(sceneName);

    public static void UnloadScene(string sceneName) => Stage.Current.Scenes.Unload(sceneName);

    /// <summary>Runs the callback once the game is up, and starts it when it isn't: for scenes that are opened on their own.</summary>
    public static void Init(Action callback)
    {
        if (Instance is not null)
        {
            callback();
            return;
        }
        CallWhenReady(callback);
        if (!Stage.Current.Scenes.IsLoaded(FlowManager.SCENE_MAIN)) AddScene(FlowManager.SCENE_MAIN);
    }

    /// <summary>Runs the callback at the end of the start that is under way.</summary>
    public static void CallWhenReady(Action callback) => Stage.Current.One<StartCallbacks>().WhenReady += callback;

    /// <summary>Lets go of everything that was made for screens now closed.</summary>
    public static void Cleanup() => GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    private sealed class Playing
    {
        public GameManagerBase? Game;
    }

    private sealed class StartCallbacks
    {
        public Action? WhenReady;
    }
}
