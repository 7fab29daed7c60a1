using Wubbix.Ads;

namespace Wubbix.Tests.App;

/// <summary>What a player does when an ad fills the screen.</summary>
internal static class TestAds
{
    private const int LongestAdInFrames = 60;

    private static Scene Place => Stage.Current.Scenes.Lasting;

    public static void Begin() => AdManager.Init(isMature: true);

    public static void WatchToTheEnd(Action<int> step)
    {
        step(LongestAdInFrames);
        Press("CloseButton");
    }

    /// <summary>Leaves before the end.</summary>
    public static void Skip() => Press("Leave");

    private static void Press(string button)
    {
        Assert.True(AdManager.IsPlayingAd);
        Place.Find(button)!.Get<Button>()!.Click();
    }
}
