using Engine.Tests;
using Wubbix.Progress;

namespace Wubbix.Tests.Progress;

public class LevelPanelTests : StageFixture
{
    [Fact]
    public void A_new_player_s_album_has_no_levels()
    {
        Assert.Equal((0, -1), (LevelPanel.GetLevelMode(), LevelPanel.UserLevel));
        Assert.Equal(0, Stage.Preferences.GetInt("LevelMode", 7));
    }

    [Fact]
    public void The_mode_s_older_name_is_moved_over()
    {
        Stage.Preferences.SetInt("UseLevels", 1);
        LevelPanel.UserLevel = 4;
        Assert.Equal((1, 4), (LevelPanel.GetLevelMode(), LevelPanel.UserLevel));
        Assert.False(Stage.Preferences.Has("UseLevels"));
    }
}
