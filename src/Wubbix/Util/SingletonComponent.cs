/*
 * Keeps one living instance per component type, held in Registered<T>. Reading Instance returns it
 * or makes one on a new node in the active scene; OnCreate registers those created by other means.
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
        Registered<T>.Instance = (T)this;
    }

    private static T FindOrGenerateInstance()
    {
        // An instance that is gone reads as null here, so the next access makes a new one.
        if (Registered<T>.Instance is { } instance) return instance;
        var made = new T();
        SceneUtils.ActiveScene.Add(new Node(typeof(T).Name) { made });
        return Registered<T>.Instance = made;
    }

    private void ValidateInstance()
    {
        // Runs before registration, so a refused second one leaves the first in place.
        if (Registered<T>.Instance is { } other && other != this)
            throw new InvalidOperationException($"{typeof(T).Name}: static instance already exist [{Node.Name}]");
    }
}
