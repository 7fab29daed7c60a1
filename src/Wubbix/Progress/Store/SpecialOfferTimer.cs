using Wubbix.Gallery;

namespace Wubbix.Progress;

/// <summary>Counts down to the album's next offers, as a part of its header or with a title of its own.</summary>
public sealed class SpecialOfferTimer(bool isHeaderTimer) : Component, IUpdated
{
    private sealed class NextOffer
    {
        public DateTime Time;
    }

    private static readonly TimeSpan Never = TimeSpan.MaxValue;

    private Label? title, text;
    private TimeSpan lastTimeLeft = Never;

    public static DateTime NextOfferTime => Stage.Current.One<NextOffer>().Time;

    /// <param name="time">UTC.</param>
    public static void SetNextOfferTime(DateTime time) => Stage.Current.One<NextOffer>().Time = time;

    public void Update()
    {
        if (text is null) return;
        var left = TimeSpan.FromSeconds(Math.Floor((NextOfferTime - Clock.UtcNow).TotalSeconds));
        if (left <= TimeSpan.Zero) ShowArrival();
        else if (left != lastTimeLeft) text.Text = $" {left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
        lastTimeLeft = left;
    }

    protected override void OnCreate()
    {
        if (SlimeGallery.UseNewSpecialOfferTimer)
        {
            text = Node.Find("TimerText")?.Get<Label>();
            if (!isHeaderTimer) title = Node.Find("TimerTitle")?.Get<Label>();
        }
        else if (Node.Find("TimerFrame") is { } frame) frame.Active = false;
    }

    private void ShowArrival()
    {
        SlimeGallery.Instance?.UpdateAlbumIfChanged();
        if (isHeaderTimer)
        {
            text!.Text = " 00:00:00";
            return;
        }
        title?.Text = "Getting new offers...";
        text!.Node.Active = false;
    }
}
