/*
 * Checks how PetLevel.Init hands out level, order and cost to its paid items, and how an album
 * stage counts its elements, both on the shared CreateData.
 */
using Engine.Tests;

namespace Wubbix.Tests.Progress;

public class PetLevelTests : StageFixture
{
    [Fact]
    public void Later_levels_are_dearer_and_leave_alone_what_an_earlier_one_sells()
    {
        var (hearts, stars) = (CreateData.Instance.AllDecos["__deco_hearts"], CreateData.Instance.AllDecos["__deco_stars"]);
        new PetLevel { PaidItems = ["deco/__deco_hearts"] }.Init(0);
        // The hearts keep level 0 and cost 100, the unknown name is skipped, and the stars cost
        // 120 at level 1.
        new PetLevel { PaidItems = ["deco/__deco_hearts", "deco/unknown", "deco/__deco_stars"] }.Init(1);
        Assert.Equal((0, 0, 100), (hearts.Level, hearts.Order, hearts.Cost));
        Assert.Equal((1, 1, 120), (stars.Level, stars.Order, stars.Cost));
    }

    [Fact]
    public void An_album_stage_counts_what_the_player_owns_of_it()
    {
        var stage = new AlbumStage { Decos = ["__deco_hearts", "__deco_stars"], Colors = ["BerryPink"] };
        // Counted beforehand because the player may already own some of the three.
        int before = stage.GetUnlockedCount();
        CreateData.Instance.AllDecos["__deco_hearts"].AlbumUnlock();
        Assert.Equal((3, before + 1), (stage.GetLevelElements().Count, stage.GetUnlockedCount()));
    }
}
