/*
 * Tests when the coin reward is due, how much it pays and that it counts once. The constructor
 * swaps the stage's calendar for one the tests move by hand, then adds the economy and the hidden
 * panel. ShowIfNeeded decides whether a reward is due, Open and Claim pay it, and closed counts
 * how often the panel's callback ran.
 */
using Engine.Tests;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Progress;

public class DailyCoinsTests : InterfaceFixture
{
    private readonly MovedCalendar calendar = new();
    private readonly CoinsRewardPanel panel;
    private int closed;

    public DailyCoinsTests()
    {
        Stage.Clock.Calendar = calendar;
        Scene.Add(new Node("Economics") { new Economics() });
        Canvas.Add(CoinsRewardPanel.Build().Hidden());
        panel = CoinsRewardPanel.Instance!;
    }

    private static int Credits => Economics.Instance.Credits;

    [Fact]
    public void The_first_reward_only_fills_up_to_a_capsule()
    {
        // The tuple is evaluated from left to right, so the credits are read after the call. The
        // first reward is paid without a panel, which is why the call returns false although
        // RewardTimes is already 1.
        Assert.Equal((false, Economics.Instance.GetGachaPrice(), 1), (panel.ShowIfNeeded(false, null), Credits, CoinsRewardPanel.RewardTimes));
    }

    [Fact]
    public void The_second_comes_after_an_hour_and_later_ones_once_a_day()
    {
        panel.ShowIfNeeded(false, null);
        // 59 minutes are too few; the next minute completes the hour.
        calendar.Now += TimeSpan.FromMinutes(59);
        Assert.False(panel.ShowIfNeeded(false, null));
        calendar.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(1000, Earned(isDue: true));
        calendar.Now += TimeSpan.FromHours(5);
        Assert.Equal(0, Earned(isDue: false));
        // The second reward came at 13:00. At 18:00 nothing is due, but at 12:00 the next day it
        // is, after only 23 hours: the date counts, not a span of 24 hours.
        calendar.Now += TimeSpan.FromHours(18);
        Assert.Equal(1000, Earned(isDue: true));
        // The callback ran for the two claimed rewards, not for the silent first one or the
        // refused calls.
        Assert.Equal((3, 2), (CoinsRewardPanel.RewardTimes, closed));
    }

    [Fact]
    public void A_video_doubles_it_and_it_still_counts_once()
    {
        TestAds.Begin();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyCoinsAllowDouble"] = "true" });
        panel.ShowIfNeeded(false, null);
        // The first reward is out of the way, so the doubled one is the regular 1000.
        calendar.Now += TimeSpan.FromHours(1);
        int before = Credits;
        panel.ShowIfNeeded(false, () => closed++);
        panel.Open();
        Step(2);
        panel.TakeDouble();
        TestAds.WatchToTheEnd();
        // The panel is opened again after the video and claimed once, which has to give 2000, one
        // more reward and one callback.
        panel.Open();
        panel.Claim();
        Assert.Equal((2000, 2, 1), (Credits - before, CoinsRewardPanel.RewardTimes, closed));
    }

    private int Earned(bool isDue)
    {
        int before = Credits;
        Assert.Equal(isDue, panel.ShowIfNeeded(false, () => closed++));
        if (!isDue) return 0;
        panel.Open();
        panel.Claim();
        return Credits - before;
    }

    private sealed class MovedCalendar : TimeProvider
    {
        public DateTimeOffset Now = new(2030, 5, 1, 12, 0, 0, TimeSpan.Zero);

        /// <summary>
        /// A fixed zone keeps the change of day independent of the machine that runs the tests.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
