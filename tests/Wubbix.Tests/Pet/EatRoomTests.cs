/*
 * Feeds a pet by finger: from the plate to the mouth, from the store to the plate and through the
 * blender. The constructor empties the stock and sets Fullness to .2, so the tests can expect
 * exact numbers. Serve has to come first, as it fills the stock and enters the room; then Feed
 * carries the plate's food to the mouth, or OpenBlender and Drop bring it to the jar. Results are
 * read from the stock, PetStatus and the counted events after enough simulated time has passed.
 */
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

/// <summary>A pet at its table, and a finger.</summary>
public sealed class EatRoomTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("table").FullName;
    private readonly StartedGame game;

    public EatRoomTests()
    {
        game = StartedGame.WithOldFriend(folder, ("BlenderDrinkAd", "2"), ("BlenderMinLevel", "1"));
        // An old friend may own food already; from zero, a test knows that only what it serves is
        // there.
        foreach (var food in CreateData.Instance.FoodItems) UserData.Instance.SetElementInventory(food, 0);
        PetStatus.Fullness = .2f;
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static DraggableFood Plate => DraggableFood.Instance!;
    private static BlenderEngine Blender => BlenderEngine.Instance!;
    private static int Owned(string food) => UserData.Instance.GetElementInventory(Food(food));
    private static CreateElementFood Food(string name) => CreateData.Instance.AllFood[name];

    /// <summary>
    /// The stock is filled before the room is entered, so the plate has something to show on
    /// arrival. Without arguments the room opens with no food at all.
    /// </summary>
    private void Serve(params (string Food, int Count)[] foods)
    {
        foreach (var (food, count) in foods) UserData.Instance.SetElementInventory(Food(food), count);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Eat);
        game.StepSeconds(1);
    }

    private void Feed()
    {
        game.Carry(Plate.Node, PetMouth.Instance!.SwallowTarget);
        game.StepSeconds(1);
    }

    [Fact]
    public void Food_brought_to_the_mouth_is_eaten()
    {
        Serve(("cookie", 1), ("carrot", 3));
        Feed();
        // The .2 comes from the constructor, and the meal adds two and a half times the cookie's
        // Worth.
        Assert.Equal(.2f + 2.5f * Food("cookie").Worth, PetStatus.Fullness, .001f);
        Assert.Equal((0, 1), (Owned("cookie"), game.Count("EatFood")));
        // The only cookie is gone, so the plate has moved on to the food that is left.
        Assert.Equal("carrot", Plate.FoodItem!.Name);
        Assert.Empty(game.Errors);
    }

    /// <summary>From the middle of the screen, where the mouth is above.</summary>
    [Theory]
    [InlineData(0, -200, true)]
    [InlineData(150, -60, true)]
    [InlineData(0, 200, false)]
    [InlineData(0, 0, false)]
    public void Only_a_flick_towards_the_mouth_feeds(float x, float y, bool feeds)
    {
        Serve(("apple", 2));
        // Negative y points up, to the mouth. A flick of (150, -60) is slanted but still feeds;
        // one downwards or without any length leaves both apples.
        game.Flick(Plate.Node, 300, 900, x, y);
        game.StepSeconds(1.2f);
        Assert.Equal(feeds ? 1 : 2, Owned("apple"));
        // Eaten or not, the plate must be back at its resting place, ready for the next try.
        Assert.Equal(default, Plate.Node.LocalPosition);
    }

    [Fact]
    public void A_full_pet_refuses_until_it_has_digested()
    {
        Serve(("apple", 4));
        // A full pet still takes the first apple, 4 to 3, and then refuses for a while. Fullness
        // is set back to 1 before each try, so that only the time since the last meal differs: 3
        // seconds are too short, 60 more are enough.
        PetStatus.Fullness = 1;
        Feed();
        Assert.Equal(3, Owned("apple"));
        game.StepSeconds(3);
        PetStatus.Fullness = 1;
        Feed();
        Assert.Equal(3, Owned("apple"));
        game.StepSeconds(60);
        PetStatus.Fullness = 1;
        Feed();
        Assert.Equal(2, Owned("apple"));
    }

    [Fact]
    public void The_plate_steps_through_the_foods_that_are_there()
    {
        Serve(("apple", 1), ("pizza", 2), ("taco", 1));
        // The order is that of FoodItems, not the order in which the foods were served.
        var kinds = CreateData.Instance.FoodItems.Where(food => Owned(food.Name) > 0).ToList();
        EatRoomMenu.Instance!.TryShowFood(0);
        int at = kinds.IndexOf(Plate.FoodItem!);
        foreach (int step in (int[])[1, 1, 1, -1])
        {
            EatRoomMenu.Instance.TryShowFood(step);
            // Adding the count keeps a step of -1 from giving a negative index. With three kinds
            // and a start at 0 the plate goes to 1, 2, 0 and then back to 2.
            at = (at + step + kinds.Count) % kinds.Count;
            Assert.Equal(kinds[at], Plate.FoodItem);
        }
    }

    // ---- the store

    [Theory]
    [InlineData(10, 25, 15, 1)]
    [InlineData(10, 9, 9, 0)]
    [InlineData(0, 5, 5, 1)]
    public void Food_is_bought_piece_by_piece(int cost, int coins, int left, int pieces)
    {
        var food = CreateData.Instance.FoodItems[0];
        Serve();
        UserData.Coins = coins;
        food.MPUnlock();
        food.Cost = cost;
        EatRoomMenu.Instance!.ShowFoodStore();
        game.StepSeconds(1);
        game.Tap(FoodStore.Instance!.Node.Find("ElementButton-" + food.Name)!);
        // With 25 coins a piece for 10 leaves 15; with 9 nothing is bought or taken; at a price of
        // 0 the 5 coins stay and the piece is handed over all the same.
        Assert.Equal((left, pieces), (UserData.Coins, Owned(food.Name)));
        // Buying adds a piece to the stock but doesn't unlock the food, unlike clothes, so it has
        // to be paid for again next time.
        Assert.True(food.IsLockedInAlbum);
        if (pieces > 0) Assert.Equal(food, Plate.FoodItem);
        Assert.Equal(pieces, game.Count("BuyFood"));
    }

    // ---- the blender

    private void Drop()
    {
        game.Carry(Plate.Node, Blender.GetDragTarget());
        game.StepSeconds(1);
    }

    private void OpenBlender()
    {
        Blender.SetState(BlenderEngine.State.BLENDER_IDLE);
        game.StepSeconds(.5f);
    }

    [Fact]
    public void Two_foods_become_a_drink()
    {
        Serve(("donut", 1), ("burger", 1));
        OpenBlender();
        Drop();
        Drop();
        game.StepSeconds(12);
        // The drink adds .5 to the .2 that the constructor has set.
        Assert.Equal(.7f, PetStatus.Fullness, .001f);
        Assert.Equal((0, 0, 1), (Owned("donut"), Owned("burger"), UserData.BlenderCount));
        Assert.Equal(BlenderEngine.State.OFF, Blender.BlenderUIState);
        Assert.Equal((2, 1, 1), (game.Count("BlenderFlowAdd"), game.Count("BlenderFlowStart"), game.Count("BlenderFlowComplete")));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Foods_that_were_not_mixed_stay_the_players()
    {
        Serve(("donut", 1), ("apple", 1));
        OpenBlender();
        Drop();
        // What lies in the jar still counts as the player's; it is taken from the stock only when
        // the mixing starts, with the second food.
        Assert.Equal((1, 1), (Owned("donut"), Owned("apple")));
        Assert.Equal(1, Blender.BlenderContent.Count());
        Blender.Close();
        game.StepSeconds(1);
        Assert.Equal((1, 1, 0), (Owned("donut"), Owned("apple"), Blender.BlenderContent.Count()));
    }

    [Fact]
    public void Food_on_its_way_into_a_jar_that_closes_comes_back()
    {
        Serve(("donut", 1));
        OpenBlender();
        game.Carry(Plate.Node, Blender.GetDragTarget());
        // No time has passed since the finger let go, so the food has not arrived yet when the jar
        // closes.
        Blender.Close();
        game.StepSeconds(1);
        Assert.Equal((1, 0), (Owned("donut"), Blender.BlenderContent.Count()));
        Assert.True(Plate.Node.ActiveInScene);
    }

    /// <summary>Whoever walks away from a full jar finds it mixing when they come back; nobody drinks meanwhile.</summary>
    [Fact]
    public void A_jar_that_was_left_goes_on_later()
    {
        Serve(("donut", 1), ("burger", 1));
        var feature = new PimboFeature(PimboFeatureType.Blender);
        feature.TryUnlock();
        PimboFeatureService.Instance.AddFeature(feature);
        OpenBlender();
        Drop();
        Drop();
        game.StepSeconds(1);
        // Both foods are in and the mixing has begun, so now they are gone from the stock.
        Assert.Equal((0, 0), (Owned("donut"), Owned("burger")));
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        game.StepSeconds(6);
        // Leaving gives both foods back to the stock while the jar remembers its two, and even
        // after 6 seconds no drink is counted.
        Assert.Equal((1, 1), (Owned("donut"), Owned("burger")));
        Assert.Equal((BlenderEngine.State.OFF, 2, 0), (Blender.BlenderUIState, Blender.BlenderContent.Count(), UserData.BlenderCount));
        WubbixManager.Instance.SetAppState(WubbixManager.State.Eat);
        // Nothing is dropped again: opening the jar must be enough to resume the mixing and take
        // the foods for good.
        Blender.Open();
        game.StepSeconds(12);
        Assert.Equal(1, UserData.BlenderCount);
        Assert.Equal((0, 0), (Owned("donut"), Owned("burger")));
    }
}
