/*
 * Builds a row of level badges and numbers them round a chosen level. Build creates the badge
 * nodes, OnCreate collects them into Badges, and SetCenterLevel then hands out the levels. Until
 * OnCreate has run, Badges is empty and SetCenterLevel changes nothing.
 */
using System.Numerics;

namespace Wubbix.Progress;

/// <summary>A strip of levels with the player's one in the middle.</summary>
public sealed class LevelMap : Component
{
    private const string BADGE = "LevelBadgeProgress";
    private const float Distance = 116;

    /// <summary>From the highest level to the lowest.</summary>
    public List<LevelMapBadge> Badges { get; } = [];

    public bool IsShown
    {
        get => Node.ActiveInScene;
        set => Node.Active = value;
    }

    /// <param name="count">An odd number, so that there is a middle.</param>
    public static LevelMap Build(Rect rect, int count)
    {
        var map = new LevelMap();
        var node = new Node("LevelMap", rect) { map };
        for (int i = 0; i < count; i++)
        {
            var badge = LevelMapBadge.Build(BADGE + i, Distance);
            // With five badges the first lies at 232, the third at 0 and the last at -232, so
            // levels rise towards positive x.
            badge.Node.Rect!.Position = new Vector2((count / 2 - i) * Distance, 0);
            node.Add(badge.Node);
        }
        return map;
    }

    public void SetCenterLevel(int center)
    {
        // The lowest level shown. With five badges and center 7 it is 5, given to the last badge,
        // and the first badge gets 9.
        int level = center - Badges.Count / 2;
        for (int i = Badges.Count - 1; i >= 0; i--, level++)
        {
            var badge = Badges[i];
            badge.Node.Active = level > 0;
            // SetLevel throws for such levels, so the hidden badge is skipped and keeps its
            // earlier Level.
            if (level <= 0) continue;
            badge.SetLevel(level);
            badge.IsBarFull = badge.IsBadgeFull = level <= center;
        }
    }

    /// <summary>
    /// Hidden badges are searched too, with the level they last had, or 0 if none was set.
    /// </summary>
    public LevelMapBadge? GetBadgeByLevel(int level) => Badges.Find(badge => badge.Level == level);

    /// <summary>
    /// SetCenterLevel relies on the badges arriving here from highest to lowest, the order in which
    /// Build adds them.
    /// </summary>
    protected override void OnCreate() =>
        Badges.AddRange(Node.GetAllBelow<LevelMapBadge>().Where(badge => badge.Node.Name.Contains(BADGE, StringComparison.Ordinal)));
}
