/*
 * Checks what capsules cost, what they give, when a prize counts as kept and when free ones
 * arrive. A test builds a PrizeGame, sets its starting state through static members such as
 * GachaManager.GachaCount, drives the panels, and often closes and reopens the game to see what
 * was saved. Time moves in two ways: StepSeconds runs the open game, while Reopen starts a new
 * session at an hour counted from the start of the last one.
 */
using Wubbix.Collections;
using Wubbix.Gallery;

namespace Wubbix.Tests.Collections;

public sealed class CapsulesTests
{
    private static readonly int[] Amounts = [10, 20, 50, 100, 200, 500, 1000, 1500, 2000, 3000];

    private static GachaManager Manager => GachaManager.Instance!;

    [Theory]
    [InlineData(999, false)]
    [InlineData(1000, true)]
    public void ACapsuleCostsItsPrice(int credits, bool buys)
    {
        // The price is 1000: with 999 the credits stay as they are and no capsule comes, with 1000
        // they drop to 0 and the count becomes 1.
        using var game = new PrizeGame();
        Economics.Instance.Credits = credits;
        GachaBuyPanel.Instance!.Show();
        GachaBuyPanel.Instance.Buy();
        Assert.Equal((buys ? 0 : credits, buys ? 1 : 0), (Economics.Instance.Credits, GachaManager.GachaCount));
        // Closed while the pet is still eating.
        game.Reopen(hoursLater: 0);
        Assert.Equal(buys ? 1 : 0, GachaManager.GachaCount);
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(1f)]
    [InlineData(4f)]
    public void WhatWasInItIsKeptWheneverTheGameIsClosed(float closedAfter)
    {
        using var game = new PrizeGame(("GachaOpenMaxDelay", "0"));
        GachaManager.GachaCount = 1;
        int credits = Economics.Instance.Credits, owned = Owned();
        var panel = GachaOpenPanel.Instance!;
        panel.Show(GachaSource.Gallery);
        panel.Open();
        panel.Open();
        // Read before any claim, so the later sums prove that the credits are given on opening and
        // that claiming twice adds nothing.
        int won = Economics.Instance.Credits - credits;
        Assert.Contains(CreateData.Instance.Elements, static element => element is CreateElementProto { IsNew: true });
        game.Now.StepSeconds(closedAfter);
        panel.Claim();
        panel.Claim();
        game.Reopen(hoursLater: 0);
        Assert.Equal((0, credits + won), (GachaManager.GachaCount, Economics.Instance.Credits));
        // Two cards come out of a capsule. If one of them held credits, only one new element is
        // owned, otherwise two.
        Assert.Equal(owned + (won > 0 ? 1 : 2), Owned());
    }

    [Fact]
    public void WhoIsInAHurryHasNothingToPress()
    {
        using var game = new PrizeGame(("GachaOpenMaxDelay", "0"), ("FastGachaMode", "1"));
        GachaManager.GachaCount = 1;
        bool isTaken = false;
        var panel = GachaOpenPanel.Instance!;
        panel.Show(GachaSource.Gallery, closeAction: () => isTaken = true);
        panel.Open();
        game.Now.StepSeconds(3.9f);
        Assert.Equal((false, false), (isTaken, panel.Node.Find("ClaimButton")!.Active));
        game.Now.StepSeconds(.2f);
        Assert.True(isTaken);
    }

    [Fact]
    public void CapsulesGiveEveryCardOnceAndThenOnlyCredits()
    {
        using var game = new PrizeGame();
        AlbumCard first = AlbumCard.Build(Rect.Centre(160, 174)), second = AlbumCard.Build(Rect.Centre(160, 174));
        HashSet<CreateElement> won = [];
        // The loop ends only because capsules keep giving what is still missing. Until then the
        // first card must hold an element, while the second may already fall back to credits; a
        // repeated element makes won.Add return false.
        while (CreateData.Instance.AnythingLeftInAlbum())
        {
            Open();
            Assert.NotNull(first.Element);
            foreach (var card in (AlbumCard[])[first, second])
                if (card.Element is { } element) Assert.True(!element.IsNone && won.Add(element));
                else Assert.Contains(card.Coins, Amounts);
        }
        Open();
        Assert.Equal((null, null), (first.Element, second.Element));
        Assert.Contains(first.Coins, Amounts);
        Assert.Contains(second.Coins, Amounts);

        void Open()
        {
            GachaManager.GachaCount++;
            Manager.GachaOpened(first, second, GachaSource.Gallery);
        }
    }

    [Fact]
    public void FreeOnesComeAtOnceThenSoonThenDaily()
    {
        // The game opens at noon.
        using var game = new PrizeGame(("FreeGachaMode", "0"));
        Assert.Equal(1, GachaManager.GachaCount);
        // Emptied at 12:00, there is still none at 12:54 but one at 13:03. Emptied again then,
        // there is none at 05:57 and one at 06:06.
        foreach (var (hours, early) in (ReadOnlySpan<(float, float)>)[(1, .9f), (17, 16.9f)])
        {
            GachaManager.GachaCount = 0;
            game.Now.StepSeconds(.1f);
            game.Reopen(early);
            Assert.Equal(0, GachaManager.GachaCount);
            game.Reopen(hours - early + .05f);
            Assert.Equal(1, GachaManager.GachaCount);
        }
    }

    [Fact]
    public void AClockThatWasAYearAheadHoldsTheFreeOneUpForTwoDaysAtMost()
    {
        using var game = new PrizeGame(("FreeGachaMode", "0"));
        GachaManager.GachaCount = 0;
        game.Now.StepSeconds(.1f);
        GameUtils.SetPrefsDate("nextGachaTime", game.Now.Stage.Clock.Now.AddYears(1));
        // This start meets the date that is a year ahead; the next one comes 49 hours later, just
        // past the two days.
        game.Reopen(hoursLater: 0);
        game.Reopen(hoursLater: 49);
        Assert.Equal(1, GachaManager.GachaCount);
    }

    private static int Owned() => CreateData.Instance.Elements.Count(static element => !element.IsLockedInAlbum);
}
