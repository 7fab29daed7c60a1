/*
 * Checks how clothes and decorations are priced, bought, worn and taken off. Each test starts its
 * own game with the settings it needs, and PutOnShelf then gives an element a price, unlocks it
 * and builds a button for it in the menu. The price tag is tested through PaySpot, the purchase
 * through the button itself.
 */
using Wubbix.Pet;
using Wubbix.Slime;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

/// <summary>Things for the pet to wear, on a shelf of their own.</summary>
public sealed class CustomizeElementButtonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("wardrobe").FullName;
    /// <summary>
    /// Set at the beginning of each test, since the settings differ; Dispose relies on it.
    /// </summary>
    private StartedGame game = null!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private CustomizeElementButton PutOnShelf(CreateElement element, int cost)
    {
        // Price and unlocking come first, because the button is refreshed from the element
        // afterwards.
        element.Cost = cost;
        element.MPUnlock();
        var node = CustomizeElementButton.BuildWorn();
        game.Stage.Scenes.Get<WubbixMenu>()!.Node.Add(node);
        var button = node.Get<CustomizeElementButton>()!;
        button.SetElement(element);
        button.Refresh();
        game.StepSeconds(.1f);
        return button;
    }

    [Theory]
    [InlineData(100, 100, "true", "CoinsButton")]
    [InlineData(100, 99, "false", "CoinsButton")]
    [InlineData(100, 99, "true", "AdButton")]
    [InlineData(-1, 5000, "false", "AdButton")]
    [InlineData(-7, 5000, "false", "AdButton")]
    public void The_price_tag_asks_for_coins_or_a_film(int cost, int coins, string offersFilm, string shown)
    {
        game = StartedGame.WithOldFriend(folder, ("DressRoomIfNoMoneyOfferRV", offersFilm));
        UserData.Coins = coins;
        var spot = PaySpot.Build();
        game.Stage.Scenes.Get<WubbixMenu>()!.Node.Add(spot);
        spot.Get<PaySpot>()!.Show(PutOnShelf(CreateData.Instance.PetAccessories[^1], cost));
        // Exactly one button may be active. 100 coins are just enough for a price of 100; with 99
        // a film is offered if the setting allows it, otherwise the price in coins stays. A
        // negative price asks for a film however rich the player is.
        Assert.Equal([shown], spot.Children.Where(part => part.Name.EndsWith("Button", StringComparison.Ordinal) && part.Active).Select(part => part.Name));
    }

    [Fact]
    public void What_is_bought_is_worn_and_stays()
    {
        game = StartedGame.WithOldFriend(folder);
        int closings = 0;
        SignalBus.Instance.AddListener<DressRoomCloseButtonCTASignal>(_ => closings++);
        UserData.CustomizePressCount = 0;
        UserData.Coins = 250;
        var deco = CreateData.Instance.AllDecos["__deco_hearts"];
        var button = PutOnShelf(deco, 200);
        button.TryToBuy(forceRV: false);
        // Buying takes 200 of the 250 coins, unlocks the decoration and puts it on at once.
        Assert.Equal((50, "__deco_hearts", false), (UserData.Coins, WubbixManager.CurrentDeco, deco.IsLockedInAlbum));
        Assert.NotEmpty(Slimer.Instance!.DecoData);
        // Applying what is already worn still counts as a press, which makes two, but the signal
        // for the close button has come only once.
        button.Apply(preview: false);
        Assert.Equal((1, 2), (closings, UserData.CustomizePressCount));

        // Without an element the decoration is taken off, and the stored name becomes "None", not
        // null.
        CustomizeElementButton.ApplyElement(CreateElement.ElemType.deco, null, preview: false, keep: false);
        Assert.Equal("None", WubbixManager.CurrentDeco);
        Assert.Empty(Slimer.Instance.DecoData);
        Assert.Empty(game.Errors);
    }
}
