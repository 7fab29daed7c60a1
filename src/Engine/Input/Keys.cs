namespace Engine;

/// <summary>Keys and typed text. Hosts report them whenever they happen; the game hears of them at the start of the next frame.</summary>
public sealed class Keys
{
    private readonly Queue<(Key Key, string? Text)> reports = new();

    /// <summary>Raised while nobody writes. A key that is held repeats.</summary>
    public event Action<Key>? Pressed;

    /// <summary>Gets all keys and texts instead, the one that goes back included.</summary>
    public ITyping? Writer { get; set; }

    /// <summary>A field waits for text: the host opens whatever the device types with.</summary>
    public bool WantsText => Writer is not null;

    public void Press(Key key) => reports.Enqueue((key, null));

    public void Type(string text) => reports.Enqueue((default, text));

    internal void BeginFrame()
    {
        while (reports.TryDequeue(out var report))
        {
            try { Tell(report.Key, report.Text); }
            catch (Exception e) { Log.Exception(e, $"Pressing {report.Text ?? report.Key.ToString()} had no full effect."); }
        }
    }

    private void Tell(Key key, string? text)
    {
        if (text is not null) Writer?.OnText(text);
        else if (Writer is not null) Writer.OnKey(key);
        else Pressed?.Invoke(key);
    }
}
