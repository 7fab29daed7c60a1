/*
 * Checks the rules by which care fills a bar, a full bar makes a sticker wait, and the next
 * sticker or page is chosen. The tests bring the book into a state with Complete or by setting
 * page statuses, then ask StickerProgressData, StickersCreateData or StickersBook what follows.
 * Pieces are kept in the preferences of the host's stage, so the host has to stand before anything
 * is read or set. Running InitStickersRCParams a second time plays the part of a new start of the
 * game.
 */
using Wubbix.Collections;

namespace Wubbix.Tests.Collections;

/// <summary>How care for the pet turns into stickers, and where they come from.</summary>
public sealed class StickerProgressTests : IDisposable
{
    private readonly QuietHost host = new();
    private readonly StickersCreateData data;

    public StickerProgressTests()
    {
        // The host already stands here, since field initialisers run before the constructor's
        // body. Instance is read afterwards, so the tests hold the one that is current once the
        // setup is done.
        StickersCreateData.InitStickersRCParams();
        data = StickersCreateData.Instance;
    }

    private StickerBookPage[] Pages => data.BookInfo.Pages;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The same care of .03 counts double with one sticker and one and a half times with five (.03
    /// × 1.5 = .045); with seven it counts once.
    /// </summary>
    [Theory]
    [InlineData(1, .06f)]
    [InlineData(5, .045f)]
    [InlineData(7, .03f)]
    public void The_first_stickers_come_quickly(int completed, float step)
    {
        Complete(Pages[0], completed);
        StickerProgressData.IncreaseProgress(.03f);
        Assert.Equal(step, StickerProgressData.NextStickerProgress, 4);
    }

    [Fact]
    public void Nothing_comes_before_the_first_sticker_and_while_one_waits()
    {
        // Care that comes too early is dropped, not saved up: half a bar leaves 0.
        StickerProgressData.IncreaseProgress(.5f);
        Assert.Equal(0, StickerProgressData.NextStickerProgress);
        StickerProgressData.PendingRecieveSticker = true;
        StickerProgressData.IncreaseProgress(.5f);
        Assert.Equal(0, StickerProgressData.NextStickerProgress);
    }

    [Fact]
    public void A_full_bar_makes_a_sticker_wait()
    {
        Complete(Pages[0], 7);
        // With seven stickers care counts one to one. The bar holds at .94 and is taken as full at
        // .96, a little short of 1, after which it starts again from 0.
        StickerProgressData.IncreaseProgress(.94f);
        Assert.False(StickerProgressData.PendingRecieveSticker);
        StickerProgressData.IncreaseProgress(.02f);
        Assert.True(StickerProgressData.PendingRecieveSticker);
        Assert.Equal(0, StickerProgressData.NextStickerProgress);
    }

    [Fact]
    public void The_bar_stays_full_until_there_is_room_for_a_sticker()
    {
        Complete(Pages[0], 9);
        // Nine completed pieces leave no room, so the 5 is cut to a full bar of 1 and no sticker
        // is made to wait.
        StickerProgressData.IncreaseProgress(5);
        Assert.False(StickerProgressData.PendingRecieveSticker);
        Assert.Equal(1, StickerProgressData.NextStickerProgress);
    }

    [Fact]
    public void Only_stickers_on_the_page_are_counted()
    {
        string page = Pages[0].Name;
        StickerProgressData.SetPieceReceived(page, 0, 0);
        StickerProgressData.ResetPiece(page, 0, 0);
        Assert.Equal(0, StickerProgressData.NumberOfStickersCompleted);
        StickerProgressData.SetPieceReceived(page, 0, 0);
        StickerProgressData.SetPieceComplete(page, 0, 0);
        // Completing a piece twice must not raise the count, and neither must a piece that was
        // merely received.
        StickerProgressData.SetPieceComplete(page, 0, 0);
        Assert.Equal(1, StickerProgressData.NumberOfStickersCompleted);
    }

    [Fact]
    public void A_damaged_piece_can_be_won_again()
    {
        // The text goes straight into the preferences, past the setters, as a damaged save would
        // have it. Reading it as OFF puts the piece back among those to be won.
        host.Stage.Preferences.SetText(StickerProgressData.PuzzlePieceID(Pages[0].Name, 1, 1), "3");
        Assert.Equal(PieceStatus.OFF, StickerProgressData.GetPiece(Pages[0].Name, 1, 1));
    }

    [Fact]
    public void Pages_before_an_open_one_are_open()
    {
        StickerProgressData.SetPageStatus(Pages[0], PageStatus.OFF);
        StickerProgressData.SetPageStatus(Pages[2], PageStatus.OPENED);
        // The second setup closes the gap: page 2 is open, so pages 0 and 1 are opened as well,
        // while page 3 stays OFF.
        StickersCreateData.InitStickersRCParams();
        Assert.Equal([PageStatus.OPENED, PageStatus.OPENED, PageStatus.OPENED, PageStatus.OFF], Pages.Take(4).Select(StickerProgressData.GetPageStatus));
    }

    [Fact]
    public void Pages_that_two_games_have_filled_together_make_room_for_the_next()
    {
        data.TryUnlockNewPage(1);
        data.TryUnlockNewPage(2);
        foreach (var page in Pages.Take(3)) Complete(page, page.Pieces);
        // Three pages are the most that may be open, so page 3 can come next just because the new
        // setup no longer lets the full ones take up a place.
        StickersCreateData.InitStickersRCParams();
        Assert.Equal(Pages[3], StickersBook.GetNextPageToOpen());
    }

    [Fact]
    public void A_page_that_has_just_opened_comes_first()
    {
        Complete(Pages[0], 4);
        data.TryUnlockNewPage(1);
        // Twenty questions, so that a choice which is right by chance doesn't pass.
        for (int i = 0; i < 20; i++) Assert.Equal(Pages[1], data.GetNextStickerToOpen()!.Value.Page);
    }

    /// <summary>
    /// Seven pieces make a page nearly full. With 7 and 6 the second page holds the opening back,
    /// and -1 stands for no page; with 7 and 7 page 2 is next.
    /// </summary>
    [Theory]
    [InlineData(7, 6, -1)]
    [InlineData(7, 7, 2)]
    public void A_page_opens_when_all_open_ones_are_nearly_full(int first, int second, int opens)
    {
        data.TryUnlockNewPage(1);
        Complete(Pages[0], first);
        Complete(Pages[1], second);
        Assert.Equal(opens < 0 ? null : Pages[opens], StickersBook.GetNextPageToOpen());
    }

    [Fact]
    public void Only_three_pages_are_open_at_a_time()
    {
        data.TryUnlockNewPage(1);
        data.TryUnlockNewPage(2);
        // Eight pieces are more than the seven an opening asks for, so it is the limit of three
        // that holds page 3 back until page 1 is finished.
        foreach (var page in Pages) Complete(page, 8);
        Assert.Null(StickersBook.GetNextPageToOpen());
        StickerProgressData.SetPageStatus(Pages[1], PageStatus.FINISHED);
        Assert.Equal(Pages[3], StickersBook.GetNextPageToOpen());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void A_sticker_that_never_reached_the_page_comes_before_all_others(int completed)
    {
        Complete(Pages[0], completed);
        // Received but not complete means won and not yet placed. Such a piece still counts as
        // room in the book, so the full bar below makes a sticker wait even with eight others in
        // place.
        StickerProgressData.SetPieceReceived(Pages[0].Name, 2, 2);
        for (int i = 0; i < 20; i++) Assert.Equal(new StickerPlace(Pages[0], 2, 2), data.GetNextStickerToOpen());
        StickerProgressData.IncreaseProgress(1);
        Assert.True(StickerProgressData.PendingRecieveSticker);
    }

    private static void Complete(StickerBookPage page, int count)
    {
        // Pieces are completed in the order GetPieces gives them. Take stops quietly at the end,
        // so a count beyond the page's size simply fills it.
        foreach (var place in StickerProgressData.GetPieces(page).Take(count)) StickerProgressData.SetPieceComplete(page.Name, place.Row, place.Col);
    }
}
