/*
 * Shows the messages that lie over the game. Show builds a toast at a given height and fills it;
 * the other exhibits place a thing on the canvas and let a message point at it. A message is added
 * to the canvas first, then gets Init, and only then is shown.
 */
namespace Screens;

/// <summary>Toasts, and the small messages that point at something.</summary>
[Exhibits]
static class Messages
{
    public static void Toast(Stand stand) => Show(stand, 330, "No video right now.\nTry again later.", "marks/film-asleep");

    public static void Toasts(Stand stand)
    {
        Show(stand, 76, "Picture saved", "services/old-photo");
        Show(stand, 172, "Opening gift", null);
        Show(stand, 284, "No internet connection.\nConnect and try again.", "services/cloud-old");
        Show(stand, 406, "Your device is muted.\nPlease turn sounds on.", null);
        Show(stand, 518, "Starts in 2 days", "marks/clock");
        Show(stand, 620, "Try again in 23 minutes", "marks/heart");
        Show(stand, 740, "A long text without any break still fits, because it wraps", null);
    }

    public static void NotEnoughCoins(Stand stand)
    {
        // The outer prices end 20 from the left and right edges of the board, 600 wide, and the
        // third stands free, so the message is tried with little room on either side.
        foreach (var (x, y) in ((float, float)[])[(70, 300), (300, 600), (530, 900)])
        {
            var price = new Node("Price", Rect.OnBoard(x, y, 100, 44)) { new Paper(PaperStyle.Pill), new Label("60", TextStyle.Number) };
            var message = NoMoneyMessage.Build();
            stand.Canvas.Add(price);
            stand.Canvas.Add(message);
            message.Get<NoMoneyMessage>()!.Init();
            message.Get<NoMoneyMessage>()!.ShowBeside(price);
        }
    }

    public static void LockedInLevel(Stand stand)
    {
        var message = LockedInLevelMessage.Build();
        var thing = new Node("Thing", Rect.OnBoard(470, 600, 100, 100)) { new Image("icons/note") };
        stand.Canvas.Add(thing);
        stand.Canvas.Add(message);
        message.Get<LockedInLevelMessage>()!.Init();
        message.Get<LockedInLevelMessage>()!.ShowBeside(thing);
    }

    private static void Show(Stand stand, float y, string text, string? picture)
    {
        var toast = InAppMessage.Build();
        // The height is given from the top, but the position counts upwards from the middle of the
        // board: 330 becomes 320, and 740 becomes -90.
        toast.Rect!.Position = new(0, 650 - y);
        stand.Canvas.Add(toast);
        toast.Get<InAppMessage>()!.Init();
        // Show is static and is not told which toast to use, so it has to follow directly on the
        // Init of the toast it is meant for. Toasts repeats this pair seven times.
        InAppMessage.Show(text, false, picture, 1);
    }
}
