/*
 * Puts the wheel's button in the play room and keeps its badge, picture and countdown in step with
 * SpinsLeft. Build ties the component to the button's holder; while it is enabled, Refresh follows
 * the number of spins. The countdown calls TryUpdateSpins when it is over, and a new number of
 * spins comes back through Refresh.
 */
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The way to the wheel in the play room: it counts the spins, or the time until there are new ones.</summary>
public sealed class LuckyWheelUIButton : Component
{
    /// <summary>
    /// The DailyLimitReachedMode in which a wheel without spins rests. In other modes a tap opens
    /// the wheel even at zero.
    /// </summary>
    private const int CountsDown = 1;

    private static readonly SKColor Resting = new(0xFFF3DCC2);

    private readonly CountBadge count = CountBadge.Build(Rect.Centre(26, 26));
    private readonly Label countdownText = new(TextStyle.Small with { Color = Palette.Paper, Weight = 145, Steady = true });
    private readonly Node countdownContainer;
    private Image picture = null!;

    private LuckyWheelUIButton()
    {
        countdownContainer = new Node("CountDown", Rect.Top(96, 26).Shift(0, -47))
        {
            new Paper(PaperStyle.RoundQuiet), new Countdown(countdownText, LuckyWheelManager.UntilNewSpins, LuckyWheelManager.Instance.TryUpdateSpins),
            new Node("CountdownText", Rect.Fill(0, 0, 0, 3)) { countdownText },
        }.Hidden();
    }

    private static LuckyWheelManager Manager => LuckyWheelManager.Instance;

    public static Node Build()
    {
        var button = new LuckyWheelUIButton();
        var holder = SideButton.Build("LuckyWheelButtonHolder", SideButton.Place.RightWheel, "icons/wheel", "Wheel", 4, OnLuckyWheelClick);
        // Has to be set before the component joins the holder, since Refresh writes to the picture
        // once the button is enabled.
        button.picture = holder.Find("Picture")!.Get<Image>()!;
        holder.Add(button);
        holder.Add(button.countdownContainer);
        holder.Get<SideButton>()!.Add(button.count.Node);
        return holder;
    }

    protected override void OnEnable() => Manager.SpinsLeft.Subscribe(Refresh, immediately: true);

    protected override void OnDisable() => Manager.SpinsLeft.Unsubscribe(Refresh);

    private static void OnLuckyWheelClick()
    {
        // The same test as in Refresh, so a resting button leads to the popup. Without a popup the
        // tap does nothing.
        if (Manager.SpinsLeft.Value <= 0 && Manager.DailyLimitReachedMode == CountsDown) CommonUIManager.LuckyWheelNoSpinsPopup?.Show();
        else LuckyWheelManager.OpenLuckyWheel();
    }

    private void Refresh(int spins)
    {
        bool isResting = spins <= 0 && Manager.DailyLimitReachedMode == CountsDown;
        count.Show(spins);
        (picture.Grey, picture.Tint) = isResting ? (1, Resting) : (0, SKColors.White);
        // Last, since a countdown that is over brings new spins at once.
        countdownContainer.Active = isResting;
    }
}
