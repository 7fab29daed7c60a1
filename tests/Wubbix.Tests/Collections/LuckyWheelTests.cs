/*
 * Checks the lucky wheel from its stored prizes and its supply of spins to the panel that turns,
 * pays and fades away. LuckyWheelCreateData draws the prizes or reads them back from the
 * preferences, LuckyWheelManager counts and refills the spins, and LuckyWheelController holds the
 * wheel once OpenLuckyWheel has been called. Tests that need known prizes save them first and
 * clear NeedRefresh before the wheel opens. After opening or spinning they step the clock, because
 * the panel works through animations.
 */
using SkiaSharp;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Collections;

public sealed class LuckyWheelTests
{
    /// <summary>
    /// Preference keys. The first holds the IDs of the prizes, joined by '|', one for each of the
    /// eight places; the second holds the time from which the refill is reckoned.
    /// </summary>
    private const string Prizes = "luckywheel.bonuses", Refilled = "LuckyWheelSpinsUpdatedTime";

    private static LuckyWheelManager Wheel => LuckyWheelManager.Instance;

    [Fact]
    public void CoinsAndOtherPrizesTakeTurnsAndStayUntilThereAreNewSpins()
    {
        using var game = new PrizeGame();
        Assert.Equal(3, Wheel.SpinsLeft.Value);
        var (first, _) = LuckyWheelCreateData.GetOrGenerateLuckyWheelRewards(needRegenerate: false);
        // Coins are compared with their amount. Of the other prizes only the part before the dot
        // counts, since the food or the asset behind it may differ from draw to draw.
        Assert.Equal(
            ["LuckyWheelCoinsBonus.500", "LuckyWheelChestBonus", "LuckyWheelCoinsBonus.200", "LuckyWheelFoodBonus", "LuckyWheelCoinsBonus.500", "LuckyWheelCustomizationAssetBonus", "LuckyWheelCoinsBonus.1000", "LuckyWheelCoinsBonus.1000"],
            first.Select(bonus => bonus.IsCoins ? bonus.ID : bonus.ID.Split('.')[0]));
        Assert.Equal(first.Select(bonus => bonus.ID), LuckyWheelCreateData.GetOrGenerateLuckyWheelRewards(needRegenerate: false).Bonuses.Select(bonus => bonus.ID));
    }

    [Theory]
    [InlineData("")]
    [InlineData("LuckyWheelChestBonus|LuckyWheelChestBonus")]
    [InlineData("LuckyWheelCoinsBonus.many|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus")]
    [InlineData("LuckyWheelFoodBonus.stone|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus|LuckyWheelChestBonus")]
    public void DamagedPrizesGiveWayToNewOnes(string stored)
    {
        using var game = new PrizeGame();
        // A pending refresh would replace the list regardless of its content, and the damaged text
        // would never be put to the test.
        Wheel.NeedRefresh = false;
        game.Now.Stage.Preferences.SetText(Prizes, stored);
        // The stored lists contain no valid coins, so coins in the first place show that the whole
        // list was drawn again. The stored text must be replaced too, with one entry for every
        // place.
        Assert.IsType<LuckyWheelCoinsBonus>(LuckyWheelCreateData.GetOrGenerateLuckyWheelRewards(needRegenerate: false).Bonuses[0]);
        Assert.Equal(LuckyWheelCreateData.SlotCount, game.Now.Stage.Preferences.GetText(Prizes).Split('|').Length);
    }

    [Fact]
    public void WhatThePlayerHasGotSinceIsNoPrizeAnyMore()
    {
        using var game = new PrizeGame();
        var crown = CreateData.Instance.AllPetAccessories["crown"];
        LuckyWheelCreateData.SaveBonuses(Enumerable.Repeat(new LuckyWheelCustomizationAssetBonus(crown), LuckyWheelCreateData.SlotCount));
        // Unlocked only after the list was saved, so all the places now offer something already
        // owned. Reading must swap the element in each for one still locked, yet keep the kind of
        // prize.
        crown.AlbumUnlock();
        Wheel.NeedRefresh = false;
        var (bonuses, _) = LuckyWheelCreateData.GetOrGenerateLuckyWheelRewards(needRegenerate: false);
        Assert.All(bonuses, bonus => Assert.True(bonus is LuckyWheelCustomizationAssetBonus { Element: { IsNone: false, IsLockedInAlbum: true } }));
    }

    [Fact]
    public void NewSpinsComeAfterThreeHoursAndTheRoomShowsTheTime()
    {
        using var game = new PrizeGame(("LuckyWheelDailyLimitReachedMode", "1"));
        for (int i = 0; i < 3; i++) Wheel.SpendSpin();
        game.Reopen(hoursLater: 1.5f);
        Assert.Equal(0, Wheel.SpinsLeft.Value);
        var button = PlayRoomMenu.Instance!.LuckyWheelHolder;
        // Half of the three hours has passed and the clock runs on while the game opens, so the
        // display stands just below an hour and a half.
        Assert.StartsWith("01:29:", button.Find("CountdownText")!.Get<Label>()!.Text);
        game.Now.Tap(button);
        game.Now.StepSeconds(.5f);
        Assert.True(CommonUIManager.LuckyWheelNoSpinsPopup!.IsLive);

        // 1.5 and 1.51 hours add up to 36 seconds more than three hours.
        game.Reopen(hoursLater: 1.51f);
        Assert.Equal(3, Wheel.SpinsLeft.Value);
    }

    [Fact]
    public void ADamagedDateBringsNewSpins()
    {
        using var game = new PrizeGame();
        Wheel.SpendSpin();
        game.Now.Stage.Preferences.SetText(Refilled, "yesterday");
        // Init reads the damaged date again without a restart. One spin was spent before, so 3 can
        // only mean a refill.
        Wheel.Init();
        Assert.Equal(3, Wheel.SpinsLeft.Value);
    }

    [Fact]
    public void AnAdThatIsLeftEarlyKeepsNobodyFromASpin()
    {
        using var game = new PrizeGame(("LuckyWheelOnlyFirstSpinFreeMode", "true"));
        // Deals with the free first spin beforehand, so that the spin below has to go through a
        // film.
        Wheel.CheckFirstSpin();
        TestAds.Begin();
        LuckyWheelManager.OpenLuckyWheel();
        game.Now.StepSeconds(.5f);
        LuckyWheelController.LuckyWheel!.Spin();
        game.Now.StepSeconds(.5f);
        // The spin is taken only when the film ends: still 3 while it runs, then 2 even though it
        // was skipped.
        Assert.Equal(3, Wheel.SpinsLeft.Value);
        TestAds.Skip();
        Assert.Equal(2, Wheel.SpinsLeft.Value);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(1, false)]
    public void TheWheelStopsWhereItsPrizeIsAndMakesRoomForAChest(int spins, bool comesBack)
    {
        using var game = new PrizeGame(("LuckyWheelDefaultAmountOfSpins", $"{spins}"));
        LuckyWheelCreateData.SaveBonuses(Enumerable.Repeat(new LuckyWheelChestBonus(), LuckyWheelCreateData.SlotCount));
        Wheel.NeedRefresh = false;
        LuckyWheelManager.OpenLuckyWheel();
        game.Now.StepSeconds(.5f);
        var wheel = LuckyWheelController.LuckyWheel!;
        wheel.Spin();
        // A second press while the wheel turns must not cost another spin.
        wheel.Spin();
        Assert.Equal(spins - 1, Wheel.SpinsLeft.Value);
        game.Now.StepSeconds(7.5f);
        Assert.Equal(0, wheel.Node.Find("RotatingPart")!.Angle / 45 % 1, 2f);

        wheel.Claim();
        game.Now.StepSeconds(.2f);
        Assert.Equal((false, true), (wheel.IsOpen, CommonUIManager.ChestPanel!.IsLive));
        // Hiding the chest decides what follows: with two spins left the wheel returns, with none
        // it stays closed. Either way it must no longer be waiting for its reward.
        CommonUIManager.ChestPanel.Hide();
        Assert.Equal((comesBack, false), (wheel.IsOpen, wheel.IsReceivingReward));
    }

    /// <summary>Whoever has bought the game without ads, or has seen all films of the day.</summary>
    [Theory]
    [InlineData(1, "-1")]
    [InlineData(0, "0")]
    public void SomeAreOfferedNoSpinForAVideo(int bought, string filmsPerDay)
    {
        using var game = new PrizeGame(("LuckyWheelDefaultAmountOfSpins", "1"), ("LuckyWheelDailyLimitReachedMode", "1"), ("AdLuckyWheelSpinPerDay", filmsPerDay));
        game.Now.Stage.Preferences.SetInt("IAP-" + IAPManager.PRODUCT_NO_ADS, bought);
        LuckyWheelManager.OpenLuckyWheel();
        game.Now.StepSeconds(.5f);
        var wheel = LuckyWheelController.LuckyWheel!;
        wheel.Spin();
        game.Now.StepSeconds(7.5f);
        // The only spin is used up and the prize is ready to claim, which is where another spin
        // for a film would be offered.
        Assert.True(wheel.Node.Find("Button_Claim")!.ActiveInScene);
        Assert.False(wheel.Node.Find("RespinButton")!.ActiveInScene);

        var popup = CommonUIManager.LuckyWheelNoSpinsPopup!;
        popup.Show();
        Assert.Equal((false, true), (popup.Node.Find("WatchButton")!.Active, popup.Node.Find("GoodbyeButton")!.Active));
    }

    [Fact]
    public void APictureKeepsNothingOfTheColourThatItShowedBefore()
    {
        using var game = new PrizeGame();
        var icon = new Image();
        LuckyWheelBonus colour = new LuckyWheelCustomizationAssetBonus(CreateData.Instance.ProtoColors[0]);
        foreach (var bonus in new LuckyWheelBonus[] { new LuckyWheelCoinsBonus(70, CoinsTier.CoinsTiny), new LuckyWheelChestBonus(), new LuckyWheelStickerBonus() })
        {
            // Dyed again in every round, so that each kind of prize has to remove the colour
            // itself and does not profit from the one before.
            colour.ShowOn(icon);
            Assert.NotNull(icon.Dye);
            bonus.ShowOn(icon);
            Assert.Null(icon.Dye);
        }
    }

    [Fact]
    public void BehindAWheelThatFadesAwayIsTheRoom()
    {
        using var game = new PrizeGame();
        var wheel = LeaveWheel(game);
        using var picture = new SKBitmap(600, 1300);
        using var canvas = new SKCanvas(picture);
        while (wheel.IsOpen)
        {
            // Clearing leaves the picture transparent, so full alpha in the middle means that
            // something opaque was drawn in this frame. Every frame of the fade is checked, as a
            // gap might last for only one.
            canvas.Clear();
            game.Now.Stage.Renderer.Draw(canvas);
            Assert.Equal(255, picture.GetPixel(300, 650).Alpha);
            game.Now.StepSeconds(1 / 60f);
        }
    }

    [Fact]
    public void AWheelThatLeavesCanNoLongerBeSpun()
    {
        using var game = new PrizeGame();
        var wheel = LeaveWheel(game);
        // The wheel is still on screen here but already leaving. A spin at this point must neither
        // keep it open nor take one of the 3 spins.
        Assert.Equal(LuckyWheel.State.HIDING, wheel.CurrentState);
        wheel.Spin();
        game.Now.StepSeconds(.5f);
        Assert.Equal((false, 3), (wheel.IsOpen, Wheel.SpinsLeft.Value));
    }

    /// <summary>
    /// Returns at the moment the wheel starts to leave, with no step after closing, so callers see
    /// the whole fade.
    /// </summary>
    private static LuckyWheel LeaveWheel(PrizeGame game)
    {
        LuckyWheelManager.OpenLuckyWheel();
        game.Now.StepSeconds(1);
        var wheel = LuckyWheelController.LuckyWheel!;
        wheel.CloseWithAd();
        return wheel;
    }
}
