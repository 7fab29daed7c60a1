/*
 * Drives the ad screen by its buttons while stepping the current stage. Begin comes first; then a
 * test watches an ad to the end or skips it. Both ways finish in Press, which returns only when no
 * ad plays and the next rewarded one is loaded.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>What a player does when an ad fills the screen.</summary>
internal static class TestAds
{
    private const float FilmSeconds = 5.2f, FirstLoadSeconds = 22;

    /// <summary>Starts the ads and waits until films are there.</summary>
    public static void Begin()
    {
        AdManager.Trouble = Trouble.None;
        AdManager.Init(isMature: true);
        StepUntil(static () => AdManager.IsStandardAdLoaded(AdType.Rewarded), FirstLoadSeconds);
    }

    public static void WatchToTheEnd()
    {
        // The button may be there but hidden while the film runs, so being found is not enough.
        StepUntil(static () => Find("CloseButton") is { ActiveInScene: true }, FilmSeconds);
        Press("CloseButton");
    }

    /// <summary>Leaves before the end.</summary>
    public static void Skip() => Press("Leave");

    public static void Press(string button)
    {
        Find(button)!.Get<Button>()!.Click();
        StepUntil(static () => !AdManager.IsPlayingAd && AdManager.IsStandardAdLoaded(AdType.Rewarded), 1);
    }

    /// <summary>
    /// Null as long as the ad screen isn't there, which lets the waiting above ask again.
    /// </summary>
    private static Node? Find(string name) => Stage.Current.Scenes.Lasting.Roots.FirstOrDefault(static root => root.Name == "DebugAdCanvasCamera")?.Find(name);

    private static void StepUntil(Func<bool> isDone, float longest)
    {
        const float Frame = .05f;
        // Counts game time: 5.2 seconds are about 104 steps of .05. The check afterwards lets the
        // last step still succeed.
        for (float passed = 0; passed < longest && !isDone(); passed += Frame) Stage.Current.Step(Frame);
        Assert.True(isDone());
    }
}
