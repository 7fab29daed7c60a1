/*
 * Plays the sticker book inside a whole started game: nodes are tapped, then seconds are stepped
 * so that cards can turn, fly and land. The tests follow a sticker from the waiting flag through
 * its card to a piece on the page, and go on to page chests, buying with coins or a film, and
 * leaving at awkward moments. The common rule is that a sticker or prize is neither lost nor given
 * twice. The games of one test share a folder, so Restart shows what was really saved.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;
using State = Wubbix.Pet.WubbixManager.State;

namespace Wubbix.Tests.Collections;

/// <summary>The book as a player uses it, with a finger.</summary>
public sealed class StickersBookTests : IDisposable
{
    /// <summary>
    /// The saved game lives here and outlasts a Restart. xUnit makes a new instance for each case,
    /// so no two cases share a folder.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("stickers").FullName;
    private StartedGame game;

    public StickersBookTests() => game = Start();

    private static StickerBookPage FirstPage => StickersCreateData.Instance.BookInfo.Pages[0];
    /// <summary>
    /// Looked up anew at each use, because Restart brings another stage. It is null as long as the
    /// scene has no book.
    /// </summary>
    private static StickersBook? Book => Stage.Current.Scenes.Get<StickersBook>();
    private static int Found => StickerProgressData.NumberOfStickersCompleted;

    public void Dispose()
    {
        // The game ends first, since it works in the folder that is deleted next.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_sticker_gets_from_its_card_into_the_book_and_stays_there()
    {
        StickerProgressData.PendingRecieveSticker = true;
        // Noted before the book opens: the book raises the frame rate and has to give this very
        // value back when it closes.
        int petFrameRate = game.Stage.Clock.TargetFrameRate;
        game.Tap(PlayRoomMenu.Instance!.StickersButtonHolder);
        game.StepSeconds(1.5f);
        Assert.True(game.Stage.Clock.TargetFrameRate > petFrameRate);
        Assert.Equal(State.StickersShow, WubbixManager.Instance!.GetAppState());
        TapCard();
        game.StepSeconds(5);
        Assert.Equal(1, Found);
        Assert.False(StickerProgressData.PendingRecieveSticker);
        game.Tap(Book!.Node.Find("CloseButton")!);
        game.StepSeconds(1);
        Assert.Equal(State.Play, WubbixManager.Instance.GetAppState());
        Assert.Equal((false, petFrameRate), (Book.IsLive, game.Stage.Clock.TargetFrameRate));
        Restart();
        // The new game has just the folder to go by, so a count of 1 proves that the sticker was
        // saved.
        Assert.Equal(1, Found);
        Assert.Empty(game.Errors);
    }

    /// <summary>Seconds after the tap on the card; before it, while it is turned, in flight, and when it has landed.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.2f)]
    [InlineData(1.5f)]
    [InlineData(3.2f)]
    public void Whoever_leaves_midway_loses_no_sticker_and_gets_none_twice(float seconds)
    {
        Receive();
        // At 0 the card is not tapped, so the player leaves with the sticker still on it.
        if (seconds > 0) TapCard();
        game.StepSeconds(seconds);
        WubbixManager.Instance!.ReturnFromGameToPrevState();
        game.StepSeconds(3);
        // The sticker is either on the page or still waiting. A sum of 0 would mean it was lost,
        // and 2 that it was placed and would come again.
        Assert.Equal(1, Found + (StickerProgressData.PendingRecieveSticker ? 1 : 0));
        // A sticker that has landed ends the case. One that still waits must come back when the
        // book is next opened, and then once.
        if (!StickerProgressData.PendingRecieveSticker) return;
        Receive();
        TapCard();
        game.StepSeconds(5);
        Assert.Equal(1, Found);
        Assert.False(StickerProgressData.PendingRecieveSticker);
    }

    [Fact]
    public void Stickers_that_were_won_while_one_waited_follow_when_the_book_closes()
    {
        // The flag can hold a single waiting sticker, so the two others lie in Winnings. Together
        // they make the three rounds below.
        StickerProgressData.PendingRecieveSticker = true;
        Winnings.Keep(Prize.Sticker);
        Winnings.Keep(Prize.Sticker);
        Winnings.HandOver(Prize.Sticker);
        Winnings.GiveSticker();
        for (int i = 1; i <= 3; i++)
        {
            // Nothing in the loop opens the book. It comes through GiveSticker the first time, and
            // after that by itself once the last one is closed.
            game.StepSeconds(1.5f);
            Assert.Equal(State.StickersShow, WubbixManager.Instance!.GetAppState());
            TapCard();
            game.StepSeconds(5);
            Assert.Equal(i, Found);
            game.Tap(Book!.Node.Find("CloseButton")!);
            game.StepSeconds(1.5f);
        }
        // Two more seconds give a fourth sticker the chance to show up, which it must not.
        game.StepSeconds(2);
        Assert.Equal((State.Play, 3), (WubbixManager.Instance!.GetAppState(), Found));
    }

    [Fact]
    public void The_chest_of_a_full_page_is_paid_once_even_if_the_book_closes()
    {
        foreach (var place in StickerProgressData.GetPieces(FirstPage)) StickerProgressData.SetPieceComplete(FirstPage.Name, place.Row, place.Col);
        OpenBook();
        Book!.OpenBook(FirstPage);
        game.StepSeconds(.5f);
        var chest = Book.Node.GetBelow<PageChest>()!.Node;
        game.Tap(chest);
        // The second tap and the way out follow before any time has passed, so the first tap alone
        // must settle the claim.
        game.Tap(chest);
        WubbixManager.Instance!.ReturnFromGameToPrevState();
        game.StepSeconds(2);
        Assert.Equal(1, game.Count("StickerPageRewardClaim"));
        Assert.Equal(RewardChestState.Collected, StickersBook.GetChestState(FirstPage));
        Assert.True(Wubbix.Ui.CommonUIManager.ChestPanel!.IsLive);
        // Take finds no chest put by, so the one now on show can't be handed over again later.
        Assert.False(Winnings.Take(Prize.Chest(ChestPanel.Source.StickerPageReward)));
    }

    /// <summary>The book lies over the pet, which is away.</summary>
    [Theory]
    [InlineData(CreateElement.ElemType.proto)]
    [InlineData(CreateElement.ElemType.deco)]
    [InlineData(CreateElement.ElemType.color)]
    [InlineData(CreateElement.ElemType.iriscolor)]
    [InlineData(CreateElement.ElemType.accessory)]
    public void Whatever_lies_in_the_chest_of_a_page_the_pet_puts_it_on_and_the_book_is_free_again(CreateElement.ElemType kind)
    {
        // With the other kinds unlocked, new things are left in the wanted kind alone, which
        // steers the chest towards it.
        foreach (var element in CreateData.Instance.Elements)
            if (element.Type != kind) element.AlbumUnlock();
        OpenBook();
        game.StepSeconds(2);
        var chest = CommonUIManager.ChestPanel!;
        chest.Show(ChestPanel.Source.StickerPageReward, 0);
        game.StepSeconds(1);
        chest.OnOpen();
        game.StepSeconds(4);
        // The list is made before the claim, while the cards are still there. OfType passes over
        // cards that hold no CreateElement.
        var won = chest.Node.GetAllBelow<NewItemCard>().Select(static card => card.Element).OfType<CreateElement>().ToList();
        chest.OnClaim();
        game.StepSeconds(3);
        Assert.False(chest.IsLive);
        game.Tap(Book!.Node.Find("CloseButton")!);
        game.StepSeconds(1);
        Assert.Equal(State.Play, WubbixManager.Instance!.GetAppState());
        // One match is enough, because the pet wears one thing of a kind while the chest may hold
        // several.
        Assert.Contains(won, static element => element.Name == Worn(element));
        Assert.Empty(game.Errors);

        static string Worn(CreateElement element) => element.Type switch
        {
            CreateElement.ElemType.proto => WubbixManager.CurrentProto,
            CreateElement.ElemType.deco => WubbixManager.CurrentDeco,
            CreateElement.ElemType.color => WubbixManager.CurrentColor,
            CreateElement.ElemType.iriscolor => WubbixManager.CurrentIrisColor,
            _ => WubbixManager.CurrentPetAccessory,
        };
    }

    [Fact]
    public void A_chest_closes_and_leads_home_whatever_fails_on_the_way()
    {
        OpenBook();
        // The first of two troubles: something in the book that throws when it is told to close.
        Book!.Node.Add(new Stubborn());
        var chest = CommonUIManager.ChestPanel!;
        chest.Show(ChestPanel.Source.StickerPageReward, 0);
        game.StepSeconds(1);
        chest.OnOpen();
        game.StepSeconds(4);
        // The second trouble: the cards now hold a hat for a place that doesn't exist, so putting
        // it on can't go as usual. The panel must close all the same, and the state must return to
        // Play.
        foreach (var card in chest.Node.GetAllBelow<NewItemCard>()) card.SetElement(new CreateElementAccessory { Name = "hat", Worn = new("hat", "no such place", 0, 0, 1, 0) });
        chest.OnClaim();
        game.StepSeconds(3);
        Assert.False(chest.IsLive);
        game.Tap(Book.Node.Find("CloseButton")!);
        game.StepSeconds(1);
        Assert.Equal((State.Play, false), (WubbixManager.Instance!.GetAppState(), Book.IsLive));
    }

    /// <summary>
    /// The price goes by the number bought so far: 500 for the first, 1500 after three, 3000 after
    /// twenty. A price list that can't be read, like "free!", leaves these prices in force.
    /// </summary>
    [Theory]
    [InlineData(0, "", 500)]
    [InlineData(3, "", 1500)]
    [InlineData(20, "", 3000)]
    [InlineData(0, "free!", 500)]
    public void Every_sticker_costs_more_than_the_last(int bought, string prices, int price)
    {
        var values = new Dictionary<string, string> { ["StickersBuyWithCoins"] = "true" };
        if (prices.Length > 0) values["StickersBuyPrice"] = prices;
        FirebaseHelper.Activate(values);
        StickerProgressData.SetPieceComplete(FirstPage.Name, 0, 0);
        StickerProgressData.NumStickersBought = bought;
        OpenBook();
        var button = Book!.Node.GetBelow<StickerBuyButtonCoins>()!;

        // One coin too few must change neither the purse nor the count.
        UserData.Coins = price - 1;
        game.Tap(button.Node);
        Assert.Equal((price - 1, bought), (UserData.Coins, StickerProgressData.NumStickersBought));

        UserData.Coins = price;
        game.Tap(button.Node);
        // By now the purse is empty and a sticker waits, so the second tap must buy nothing and
        // leave the coins at 0, not below.
        game.Tap(button.Node);
        Assert.Equal((0, bought + 1, true), (UserData.Coins, StickerProgressData.NumStickersBought, StickerProgressData.PendingRecieveSticker));
    }

    [Fact]
    public void A_film_gives_a_sticker_until_the_films_of_the_day_are_over()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["StickersBuyWithVideo"] = "true", ["AdStickersRVPerDay"] = "1" });
        StickerProgressData.SetPieceComplete(FirstPage.Name, 0, 0);
        // Start has set the ads to give no answer, so this has to come after it and before the
        // film is asked for.
        TestAds.Begin();
        OpenBook();
        var button = Book!.Node.GetBelow<StickerBuyButtonRV>()!.Node;
        game.Tap(button);
        TestAds.WatchToTheEnd();
        game.StepSeconds(2);
        TapCard();
        game.StepSeconds(6);
        // One piece was completed at the start and the film brought the other. The day's single
        // film is used up, so the button shows its rest.
        Assert.Equal((2, true), (Found, button.Find("Rest")!.ActiveInScene));
        game.Tap(button);
        game.StepSeconds(1);
        Assert.Equal((false, false), (AdManager.IsPlayingAd, StickerProgressData.PendingRecieveSticker));
    }

    [Fact]
    public void A_sticker_that_waits_for_a_full_book_gives_way()
    {
        // Once each sticker is received, a waiting one has no place to go. Opening the book clears
        // the flag and shows no card, so the player isn't held up by it.
        StickersCreateData.Instance.ReceiveAllStickers();
        StickerProgressData.PendingRecieveSticker = true;
        OpenBook();
        Assert.False(StickerProgressData.PendingRecieveSticker);
        Assert.Null(Book!.Node.GetBelow<StickersCarousel>()!.CurrentPanel);
    }

    private void OpenBook()
    {
        WubbixManager.Instance!.SetAppState(State.StickersShow);
        game.StepSeconds(.5f);
    }

    private void Receive()
    {
        // The flag is set before the book opens, and the card then has 1.5 seconds in all to
        // appear before a test taps it.
        StickerProgressData.PendingRecieveSticker = true;
        OpenBook();
        game.StepSeconds(1);
    }

    private void TapCard() => game.Tap(Book!.Node.Find("StickerCard")!);

    private void Restart()
    {
        // The old game must be gone before the new one starts, as both use the same folder.
        game.Dispose();
        game = Start();
    }

    private StartedGame Start()
    {
        var started = StartedGame.WithOldFriend(folder, ("DailyRewardMode", "0"));
        // Set at each start, so a game after Restart runs under the same conditions as the first.
        AdManager.Trouble = Trouble.NeverAnswers;
        UserData.CurrentLevel = 4;
        return started;
    }

    private sealed class Stubborn : Component, ICloseable
    {
        public void FinalizeAndClose() => throw new InvalidOperationException("It doesn't close.");
    }
}
