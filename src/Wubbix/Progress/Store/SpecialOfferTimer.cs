using Wubbix.Gallery;

namespace Wubbix.Progress;

/// <summary>Counts down to the album's next offers, as a part of its header or with a title of its own.</summary>
public sealed class SpecialOfferTimer(bool isHeaderTimer) : Component
{
    private sealed class NextOffer
    {
        public DateTime Time;
    }

    public static DateTime NextOfferTime => Stage.Current.One<NextOffer>().Time;

    /// <param name="time">UTC.</param>
    public static void SetNextOfferTime(DateTime time) => Stage.Current.One<NextOffer>().Time = time;

    protected override void OnCreate()
    {
        if (!SlimeGallery.UseNewSpecialOfferTimer) Node.Find("TimerFrame")?.Active = false;
        else if (Node.Find("TimerText")?.Get<Label>() is { } text)
            Node.Add(new Countdown(text, () => NextOfferTime - Clock.UtcNow, () => ShowArrival(text)) { Before = " " });
    }

    private void ShowArrival(Label text)
    {
        SlimeGallery.Instance?.UpdateAlbumIfChanged();
        if (isHeaderTimer) return;
        Node.Find("TimerTitle")?.Get<Label>()?.Text = "Getting new offers...";
        text.Node.Active = false;
    }
}
