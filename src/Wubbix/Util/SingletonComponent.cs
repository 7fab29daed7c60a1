using Engine;

namespace Wubbix.Util;

/// <summary>A component that registers itself when created, and refuses to live twice.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    private static T? Registered
    {
        get => Stage.Current.One<Slot>().Instance is { IsGone: false } instance ? instance : null;
        set => Stage.Current.One<Slot>().Instance = value;
    }

    public static T Instance => FindOrGenerateInstance();

    protected override void OnCreate()
    {
        this.LogMessage("WakingUp");
        ValidateInstance();
        Registered = (T)this;
    }

    private static T FindOrGenerateInstance()
    {
        if (Registered is { } instance) return instance;
        var made = new T();
        SceneUtils.ActiveScene.Add(new Node(typeof(T).Name) { made });
        return Registered = made;
    }

    private void ValidateInstance()
    {
        if (Registered is { } other && other != this)
            throw new InvalidOperationException($"{typeof(T).Name}: static instance already exist [{Node.Name}]");
    }
}
