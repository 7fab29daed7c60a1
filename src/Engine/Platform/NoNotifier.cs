/*
 * Shows nothing and never calls clicked; Platform's default notifier.
 */
namespace Engine;

public sealed class NoNotifier : INotifier
{
    public void Show(string title, string text, string picture, Action clicked) { }
    public void Clear() { }
}
