namespace Wubbix.Ads;

/// <summary>Stands for one of the plugin's interfaces. The plugin calls its methods by name, on any thread.</summary>
public interface IJavaProxy
{
    string JavaInterface { get; }

    void Invoke(string method, params object?[] arguments);
}
