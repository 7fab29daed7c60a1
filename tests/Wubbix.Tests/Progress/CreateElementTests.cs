/*
 * Follows one element through its life: locked, reached, owned, new and no longer new. AlbumUnlock
 * makes it owned and MPUnlock marks it as reached; GetState, IsNewBadge and IsFirstAppear derive
 * what the interface shows from that. Every test starts with a fresh, unowned element named
 * hearts.
 */
using Engine.Tests;
using static Wubbix.Progress.CreateElement;

namespace Wubbix.Tests.Progress;

public class CreateElementTests : StageFixture
{
    private readonly CreateElementDeco element = new() { Name = "hearts" };

    [Fact]
    public void What_becomes_owned_is_announced_once_while_it_is_still_locked()
    {
        var seen = new List<bool>();
        // The listener notes the lock at the moment of the signal. A single true shows both that
        // the signal precedes the change and that the second AlbumUnlock sent none.
        SignalBus.Instance.AddListener<AssetUnlockedSignal>(signal => seen.Add(signal.Element.IsLockedInAlbum));
        Assert.True(element.AlbumUnlock());
        Assert.False(element.AlbumUnlock());
        Assert.Equal([true], seen);
        // Ownership is stored under the type and the name, so renaming an element would lose it
        // for existing players.
        Assert.Equal(100, Stage.Preferences.GetInt("AlbumUnlock.deco.hearts"));
        element.SetNotNew();
        Assert.Equal((false, false), (element.IsNew, element.IsLockedInAlbum));
    }

    [Fact]
    public void A_failing_listener_doesnt_cost_the_player_the_element()
    {
        SignalBus.Instance.AddListener<AssetUnlockedSignal>(_ => throw new InvalidOperationException());
        // The listener's exception must stay inside AlbumUnlock, which still reports success and
        // leaves the element owned and new.
        Assert.True(element.AlbumUnlock());
        Assert.True(element.IsNew);
    }

    /// <summary>
    /// Owning wins over everything, even an unreached level. Without it the level is asked first,
    /// then the cost, where -1 counts as something to pay for and only 0 is open.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, ElemState.LevelLock)]
    [InlineData(false, true, 150, ElemState.Pay)]
    [InlineData(false, true, -1, ElemState.Pay)]
    [InlineData(false, true, 0, ElemState.Open)]
    [InlineData(true, false, 150, ElemState.Open)]
    public void A_shop_shows_what_the_player_may_do(bool isOwned, bool isReached, int cost, ElemState state)
    {
        element.Cost = cost;
        if (isOwned) element.AlbumUnlock();
        if (isReached) element.MPUnlock();
        Assert.Equal(state, element.GetState());
    }

    /// <summary>
    /// At level 3, an element of level 3 is new until tried. One of level 5 is new only if owned
    /// early, and those of levels 2 and 0 are not new even when owned.
    /// </summary>
    [Theory]
    [InlineData(3, false, false, true)]
    [InlineData(3, false, true, false)]
    [InlineData(5, true, false, true)]
    [InlineData(5, false, false, false)]
    [InlineData(2, true, false, false)]
    [InlineData(0, true, false, false)]
    public void On_milestone_3_new_is_what_it_brought_or_what_came_early(int level, bool isOwned, bool wasTried, bool isNew)
    {
        UserData.CurrentLevel = 3;
        element.Level = level;
        element.WasTried = wasTried;
        if (isOwned) element.AlbumUnlock();
        Assert.Equal(isNew, element.IsNewBadge());
    }

    [Fact]
    public void A_new_card_is_welcomed_once_and_not_too_late()
    {
        element.AlbumUnlock();
        element.SetFirstTimeVisible();
        element.TriggerFirstAppear();
        // Asking uses the welcome up: the tuple is evaluated from left to right, so the second
        // call already gets false.
        Assert.Equal((true, false), (element.IsFirstAppear(), element.IsFirstAppear()));

        element.SetFirstTimeVisible();
        element.TriggerFirstAppear();
        // After 101 steps without being asked, the welcome has lapsed.
        Step(101);
        Assert.False(element.IsFirstAppear());
    }
}
