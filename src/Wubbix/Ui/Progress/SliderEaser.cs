using System.Numerics;
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>A progress bar that glides to its value. Stars along it pop as the player gets there, the last at the end.</summary>
public sealed class SliderEaser : Component, IUpdated
{
    private const float MarkerSize = 54;

    /// <summary>Share of the remaining way that it covers in a frame.</summary>
    private const float Speed = 0.1f;

    private const float Full = 0.995f;

    private readonly Bar slider;
    private readonly SlideMarker endMarker;
    private readonly MarkerLook stopLook;
    private readonly List<SlideMarker> markers = [];
    private float valTo;
    private int curMarker;

    private SliderEaser(Bar slider, MarkerLook stops, MarkerLook end) =>
        (this.slider, stopLook, endMarker) = (slider, stops, SlideMarker.Build("EndMarker", MarkerSize, end));

    public static SliderEaser Build(string name, Rect rect) => Build(name, rect, Palette.Marigold, MarkerLook.Star, MarkerLook.Star);

    public static SliderEaser Build(string name, Rect rect, SKColor colour, MarkerLook stops, MarkerLook end)
    {
        var bar = new Bar { Color = colour };
        var easer = new SliderEaser(bar, stops, end);
        _ = new Node(name, rect) { bar, easer, easer.endMarker.Node };
        easer.endMarker.ShowEnd = true;
        PlaceAt(easer.endMarker, 1);
        return easer;
    }

    /// <param name="ease">Glides there instead of jumping.</param>
    public void Set(float val, bool ease)
    {
        valTo = val;
        if (!ease) slider.Value = val;
    }

    /// <summary>Empties the bar and spreads that many stops along it.</summary>
    public void Reset(int stops)
    {
        Set(0, false);
        endMarker.Reset();
        endMarker.Node.Active = true;
        while (markers.Count < stops) AddMarker();
        for (int i = 0; i < markers.Count; i++)
        {
            markers[i].Reset();
            markers[i].ShowEnd = false;
            markers[i].Node.Active = i < stops;
            PlaceAt(markers[i], (i + 1f) / (stops + 1));
        }
        curMarker = 0;
    }

    /// <summary>Pops the next stop.</summary>
    public void Pop()
    {
        if (curMarker < markers.Count && markers[curMarker].Node.Active) markers[curMarker++].Pop();
    }

    public void HideMarkers()
    {
        foreach (var marker in markers) marker.Node.Active = false;
    }

    public void ShowEndMarker() => endMarker.ShowFill();

    /// <summary>Fills the bar; called every frame until it answers true.</summary>
    public bool Finish()
    {
        if (!Node.ActiveInScene) return true;
        endMarker.Pop();
        Set(1, true);
        return slider.Value > Full;
    }

    /// <summary>Moves three stops to where the rhythm changes, the last one to the end.</summary>
    public void SetForMusic()
    {
        if (markers.Count(marker => marker.Node.Active) != 3) throw new InvalidOperationException("Cannot set slider for music");
        endMarker.Node.Active = false;
        for (int i = 0; i < 3; i++)
        {
            markers[i].ShowEnd = false;
            PlaceAt(markers[i], i * 0.4f + 0.2f);
        }
    }

    public void Update() => slider.Value += (valTo - slider.Value) * Speed;

    private void AddMarker()
    {
        var marker = SlideMarker.Build($"StopMarker{markers.Count + 1}", MarkerSize, stopLook);
        markers.Add(marker);
        Node.Add(marker.Node);
    }

    private static void PlaceAt(SlideMarker marker, float share) =>
        marker.Node.Rect!.AnchorMin = marker.Node.Rect.AnchorMax = new Vector2(share, 0.5f);
}
