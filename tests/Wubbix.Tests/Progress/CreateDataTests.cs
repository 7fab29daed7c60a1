/*
 * Tests the catalogue of things a player can collect: lookup by name and text key, list order and
 * random draws. The first test reads the shipped data through CreateData.Instance, the others
 * build a small catalogue of their own, so they don't depend on shipped prices. Where sorted lists
 * or draws matter, LateInit is called before they are read.
 */
using Engine.Tests;
using static Wubbix.Progress.CreateElement;

namespace Wubbix.Tests.Progress;

public class CreateDataTests : StageFixture
{
    private static CreateElementDeco Deco(string name, int cost = 0, int level = -1, int order = -1) => new() { Name = name, Cost = cost, Level = level, Order = order };

    [Fact]
    public void The_shipped_catalogue_is_found_by_name_and_by_text_key()
    {
        var data = CreateData.Instance;
        var hearts = data.GetElement(ElemType.deco, "__deco_hearts");
        Assert.NotNull(hearts);
        // Turning an element into its key and back must give the very same object, not an equal
        // one.
        Assert.Same(hearts, data.GetElement(CreateData.ElementToStringKey(hearts)));
        // A trailing slash or a wrong type gives null, but a type in the wrong case throws.
        Assert.Null(data.GetElement("deco/__deco_hearts/"));
        Assert.Null(data.GetElement("color/__deco_hearts"));
        Assert.Throws<ArgumentException>(() => data.GetElement("Deco/__deco_hearts"));
        Assert.Equal(CreateElementCanister.DEFAULT_CANISTER, data.GetCanisterById("dc")?.Id);
        Assert.All(data.Protos.SelectMany(body => body.IngredientActions), action => Assert.Contains(action.Ingredient, data.AllIngredients));
    }

    [Fact]
    public void Of_two_elements_with_one_name_the_later_is_found()
    {
        var data = new CreateData(new Catalogue { Decos = [Deco("twin", 1), Deco("twin", 2)] });
        // Both twins stay in Elements; only the lookup by name is overwritten, so the cost found
        // is 2.
        Assert.Equal((2, 2), (data.AllDecos["twin"].Cost, data.Elements.Count));
    }

    [Fact]
    public void Lists_are_sorted_by_milestone_then_price_with_what_is_not_for_sale_last()
    {
        // Level goes first, so "late" comes last although it costs only 10. Within level 1 the
        // order field parts 100a (7) from 100b (8), and negative costs follow the positive ones,
        // -20 before -50.
        var data = new CreateData(new Catalogue
        {
            Decos = [Deco("late", 10, 2), Deco("gift-50", -50, 1), Deco("gift-20", -20, 1), Deco("200", 200, 1), Deco("100b", 100, 1, 8), Deco("100a", 100, 1, 7)],
        });
        data.LateInit();
        Assert.Equal(["100a", "100b", "200", "gift-20", "gift-50", "late"], data.Decos.Select(deco => deco.Name));
    }

    [Fact]
    public void A_draw_gives_what_is_not_owned_until_nothing_is_left()
    {
        // NONE is already owned and so is not drawn. Two candidates remain, and the one with a
        // price comes before the gift.
        var data = new CreateData(new Catalogue { Decos = [new() { Name = NONE, Owned = true }, Deco("for sale", 100), Deco("gift", -1)] });
        data.LateInit();
        Assert.Equal("for sale", data.RandomAlbumUnlock(ElemType.deco)?.Name);
        Assert.Equal("gift", data.RandomAlbumUnlock(ElemType.deco)?.Name);
        // Each draw also makes the element owned, so the third finds nothing, even with a second
        // type allowed.
        Assert.Null(data.RandomAlbumUnlock(ElemType.deco, ElemType.color));
        Assert.False(data.AnythingLeftInAlbum());
    }
}
