/*
 * Checks how VersionManager settles the first and current versions from stored preferences,
 * including an old float entry and text that is no version.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class VersionManagerTests : StageFixture
{
    [Fact]
    public void The_oldest_players_are_recognised()
    {
        Stage.Preferences.SetFloat("appVersion", 3.7f);
        // The float 3.7 becomes version 0.3.0, which is then stored as the first version.
        Assert.Equal(new Version(0, 3, 0), VersionManager.PREV_VERSION);
        Assert.Equal(("0.3.0", VersionManager.CURRENT_VERSION), (Stage.Preferences.GetText("FirstAppVersion"), Stage.Preferences.GetText("CurAppVersion")));
        Assert.True(VersionManager.IsFirstVersionBefore("0.4"));
        Assert.False(VersionManager.IsFirstVersionBefore("soon"));
    }

    [Fact]
    public void A_damaged_version_counts_as_the_first_one()
    {
        Stage.Preferences.SetText("CurAppVersion", "abc");
        VersionManager.Init();
        Assert.Equal("1.0", Stage.Preferences.GetText("FirstAppVersion"));
    }
}
