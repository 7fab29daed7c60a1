using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The zone above the line: whoever comes to rest there for too long ends the game.</summary>
internal sealed class TopDetector : Component, IUpdated, IPrinted
{
    /// <summary>Seconds.</summary>
    private const float Patience = 2.5f;

    private const float Height = 400, HalfLine = 256, DotDistance = 19;

    private readonly Body body = new(BodyKind.Fixed);

    /// <summary>Each fruit that lies still up here, and since when.</summary>
    private readonly Dictionary<Fruit, double> activeTriggers = [];

    private float alarm;

    /// <summary>Called when a fruit has been here too long.</summary>
    public Action? OnFull { get; init; }

    /// <summary>Something lies over the line.</summary>
    public bool IsAlarmed => activeTriggers.Count > 0;

    public Node Build()
    {
        body.Stayed += OnStay;
        body.Left += shape => Forget(shape.Get<Fruit>());
        return new("TopDetector", Rect.OnBoard(Canvas.BoardWidth / 2, FruitCrate.Line, 540, 0)) { this, body, new BoxShape(540, Height) { Offset = new(0, Height / 2), IsTrigger = true } };
    }

    public void Clear() => activeTriggers.Clear();

    public void Update() => alarm = IsAlarmed ? alarm + Clock.Delta : 0;

    /// <summary>The line swells while it is crossed.</summary>
    public void Draw(Painter painter)
    {
        float beat = alarm > 0 ? .5f - .5f * MathF.Cos(alarm * 9) : 0;
        float radius = 3 + 3 * beat;
        var colour = Palette.Tomato.WithAlpha(alarm > 0 ? (byte)255 : (byte)200);
        for (float x = -HalfLine; x <= HalfLine; x += DotDistance) painter.DrawPill(new(x - radius, -radius, x + 2 + radius, radius), colour);
    }

    private void OnStay(Shape shape)
    {
        if (shape.Get<Fruit>() is not { } fruit) return;
        if (fruit.IsRolling) Forget(fruit);
        if (!fruit.DetectGameOver) return;
        if (activeTriggers.TryAdd(fruit, Clock.Time) || Clock.Time - activeTriggers[fruit] < Patience) return;
        activeTriggers.Clear();
        OnFull?.Invoke();
    }

    private void Forget(Fruit? fruit)
    {
        if (fruit is not null) activeTriggers.Remove(fruit);
    }
}
