/*
 * Checks that AppTimer adds up time for each section separately. The constructor replaces the
 * stage's calendar by one that follows the stage clock, so stepped seconds count as elapsed time
 * and the test needn't wait.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class AppTimerTests : StageFixture
{
    private sealed class FrameWatch(Clock clock) : TimeProvider
    {
        /// <summary>
        /// Turns the clock's seconds into timestamp units, which TimeProvider divides by the same
        /// frequency when it works out elapsed time.
        /// </summary>
        public override long GetTimestamp() => (long)(clock.RealTime * TimestampFrequency);
    }

    public AppTimerTests() => Stage.Clock.Calendar = new FrameWatch(Stage.Clock);

    [Fact]
    public void Each_second_counts_once_for_the_section_that_runs()
    {
        AppTimer.Instance.Start(TimerSection.questTime);
        Step(10, 1);
        AppTimer.Instance.Start(TimerSection.createTime);
        Step(5, 1);
        // Reading twice in a row must not count the running five seconds again. Nor does reading
        // stop the section: two more seconds make 7.
        AppTimer.Instance.GetAnalyticsData();
        var times = AppTimer.Instance.GetAnalyticsData();
        Assert.Equal((10f, 5f, 0f), (times["questTime"], times["createTime"], times["playTime"]));
        Step(2, 1);
        Assert.Equal(7f, AppTimer.Instance.GetAnalyticsData()["createTime"]);
    }
}
