/*
 * Builds the strip of levels around a chosen level. The setting is activated before the map is
 * built, and the badges are touched only after centring and one step.
 */
namespace Screens;

/// <summary>The strip of levels.</summary>
[Exhibits]
static class Levels
{
    public static void InTheMiddle(Stand stand) => Show(stand, 7);
    public static void AtTheBeginning(Stand stand) => Show(stand, 1);

    private static void Show(Stand stand, int level)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["LevelUpShowRewardsMode"] = "1" });
        var map = LevelMap.Build(Rect.OnBoard(300, 650, 600, 120), 5);
        stand.Canvas.Add(map.Node);
        map.SetCenterLevel(level);
        stand.Step();
        foreach (var badge in map.Badges)
            if (badge.Node.Active && badge.Level != level) badge.HideRewardsPanel();
        // The map must hold a badge for this level, or the call fails.
        map.GetBadgeByLevel(level)!.SetLevelRewards([CreateData.Instance.AllDecos["__deco_fish"], CreateData.Instance.AllProtoColors["RubyRed"]]);
    }
}
