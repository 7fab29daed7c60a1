/*
 * Hands out the instance found in the loaded scenes, or adds a new one to the active scene; a
 * component that is not the one found there when it is created throws.
 */
namespace Wubbix.Util;

/// <summary>A component that registers itself when created, and refuses to live twice.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    public static T Instance => FindOrGenerateInstance();

    protected override void OnCreate()
    {
        this.LogMessage("WakingUp");
        ValidateInstance();
    }

    private static T FindOrGenerateInstance()
    {
        if (Stage.Current.Scenes.Get<T>() is { } instance) return instance;
        var made = new T();
        SceneUtils.ActiveScene.Add(new Node(typeof(T).Name) { made });
        return made;
    }

    private void ValidateInstance()
    {
        // Finding none throws too, so the scenes must already know the component here.
        if (Stage.Scenes.Get<T>() != this)
            throw new InvalidOperationException($"{typeof(T).Name}: static instance already exist [{Node.Name}]");
    }
}
