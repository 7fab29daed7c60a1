/*
 * Tests the stored level mode and the strip of badges around the player's level. The mode and
 * level go through preferences, where an older key is still honoured; the strip is built with a
 * fixed number of badges and then centred.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class LevelPanelTests : StageFixture
{
    [Fact]
    public void A_new_player_s_album_has_no_levels()
    {
        Assert.Equal((0, -1), (LevelPanel.GetLevelMode(), LevelPanel.UserLevel));
        // The default of 7 doesn't come back, which shows that reading the mode has stored the 0.
        Assert.Equal(0, Stage.Preferences.GetInt("LevelMode", 7));
    }

    [Fact]
    public void The_mode_s_older_name_is_moved_over()
    {
        Stage.Preferences.SetInt("UseLevels", 1);
        LevelPanel.UserLevel = 4;
        Assert.Equal((1, 4), (LevelPanel.GetLevelMode(), LevelPanel.UserLevel));
        // The older key is gone once the mode was read, so it can't override a later value.
        Assert.False(Stage.Preferences.Has("UseLevels"));
    }

    /// <summary>
    /// Badges run from high to low, two on either side of the centre. Around 1 there is nothing
    /// below, so only three of the five are shown; those up to the centre are full.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 3, 2, 1 }, new[] { false, false, true })]
    [InlineData(7, new[] { 9, 8, 7, 6, 5 }, new[] { false, false, true, true, true })]
    public void The_strip_of_levels_begins_with_the_first(int center, int[] shown, bool[] reached)
    {
        var map = LevelMap.Build(Rect.Centre(600, 120), 5);
        Scene.Add(map.Node);
        map.SetCenterLevel(center);
        var badges = map.Badges.Where(badge => badge.Node.Active).ToList();
        Assert.Equal(shown, badges.Select(badge => badge.Level));
        Assert.Equal(reached, badges.Select(badge => badge.IsBadgeFull && badge.IsBarFull));
    }
}
