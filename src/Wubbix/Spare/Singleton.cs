namespace Wubbix.Util;

/// <summary>A component of which there is one: found in the loaded scenes or made when first asked for.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    /// <summary>None once the instance has been destroyed, for the rest of the run.</summary>
    public static T? Instance
    {
        get
        {
            var slot = Stage.Current.One<Slot>();
            slot.Instance ??= Find() ?? Make();
            if (!slot.Instance.IsGone) return slot.Instance;
            Log.Warning($"[Singleton] Instance '{typeof(T).Name}' already destroyed on application quit. Won't create again - returning null.");
            return null;
        }
    }

    private static T? Find()
    {
        var found = Stage.Current.Scenes.Get<T>();
        if (found is null) return null;
        if (SceneUtils.FindByTypeAllScenes<T>(includeInactive: false).Skip(1).Any())
            Log.Error("[Singleton] Something went really wrong  - there should never be more than 1 singleton! Reopenning the scene might fix it.");
        else
            Log.Message("[Singleton] Using instance already created: " + found.Node.Name);
        return found;
    }

    private static T Make()
    {
        var made = new T();
        var node = new Node("~" + typeof(T).Name) { made };
        Stage.Current.Scenes.Lasting.Add(node);
        Log.Message($"[Singleton] An instance of {typeof(T).Name} is needed in the scene, so '{node.Name} ({nameof(Node)})' was created with DontDestroyOnLoad.");
        return made;
    }
}
