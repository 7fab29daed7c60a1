/*
 * Holds today's mission rows in a scrolling panel and places them by status. Add hangs a row in
 * but doesn't place it; LineUp does that, called by ScrollToTop or by a row whose status changes.
 */
using System.Numerics;

namespace Wubbix.Collections;

/// <summary>Today's missions: first those whose reward waits, then the open ones, then what is taken. They slide when that changes.</summary>
public sealed class MissionList : Component
{
    private const float RowHeight = 114, SlideSeconds = .25f;

    private readonly List<DailyMission> missions = [];
    private readonly Node holder = new("MissionsHolder", Rect.Top(0));
    private ScrollView scroll = null!;

    public static Node Build(MissionList list, Rect rect)
    {
        list.scroll = new ScrollView(list.holder);
        return new("MissionsPanel", rect) { list, list.scroll, new Mask { Radius = 20 }, list.holder };
    }

    public void Clear()
    {
        foreach (var mission in missions) mission.Node.Destroy();
        missions.Clear();
    }

    public void Add(DailyMission mission)
    {
        missions.Add(mission);
        holder.Add(mission.Node);
        mission.StatusChanged = () => LineUp(SlideSeconds);
    }

    public void ScrollToTop()
    {
        LineUp();
        scroll.Position = Vector2.One;
    }

    public void LineUp(float seconds = 0)
    {
        holder.Rect!.SizeDelta = new(0, missions.Count * RowHeight + 18);
        // The y of a row is its middle: the first stands at -65, the next at -179. Five rows make
        // the holder 588 high, with 8 above and 10 below. Equal statuses keep their order, as
        // OrderBy is stable.
        float y = -RowHeight / 2 - 8;
        foreach (var mission in missions.OrderBy(static mission => mission.Status switch { MissionStatus.Completed => 0, MissionStatus.Active => 1, _ => 2 }))
        {
            mission.SlideTo(y, IsLive ? seconds : 0);
            y -= RowHeight;
        }
    }
}
