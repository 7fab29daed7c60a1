namespace Engine;

/// <summary>Keys and typed text. Hosts report them whenever they happen; the game hears of them at the start of the next frame.</summary>
public sealed class Keys
{
    private readonly Queue<(Key Key, string? Text)> reports = new();

    /// <summary>A key that is held repeats.</summary>
    public event Action<Key>? Pressed;

    /// <summary>Raised only while <see cref="WantsText"/> is set.</summary>
    public event Action<string>? Typed;

    /// <summary>A field waits for text: the host opens whatever the device types with.</summary>
    public bool WantsText { get; set; }

    public void Press(Key key) => reports.Enqueue((key, null));

    public void Type(string text) => reports.Enqueue((default, text));

    internal void BeginFrame()
    {
        while (reports.TryDequeue(out var report))
        {
            try
            {
                if (report.Text == null)
                    Pressed?.Invoke(report.Key);
                else if (WantsText)
                    Typed?.Invoke(report.Text);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"Pressing {report.Text ?? report.Key.ToString()} had no full effect.");
            }
        }
    }
}
