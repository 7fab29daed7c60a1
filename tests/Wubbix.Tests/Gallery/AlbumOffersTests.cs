/*
 * Tests the album's special offers and its cards in a whole started game: when new offers come,
 * how one is won with a video, and how a card is shown large. GetOffers does the main work, since
 * it both returns the present cards and replaces them once their time slot is over. The tests
 * therefore call it, move the clock by hand and call it again. Start uses the same folder each
 * time, so a second game shows what was kept.
 */
using Wubbix.Gallery;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Gallery;

public sealed class AlbumOffersTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("album").FullName;
    private StartedGame game;

    public AlbumOffersTests() => game = Start();

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static AlbumCardSpecialOffer Offers => AlbumCardSpecialOffer.Instance!;

    /// <summary>
    /// Slots are counted from 06:00. Every 4 hours gives 10:00 and 14:00, so 13:20 has 40 minutes
    /// to go. Every 5 hours gives 02:00 and then 07:00, but the new morning cuts that short at
    /// 06:00, hence 50 minutes. With 24 hours, 05:10 still belongs to the slot that began at 06:00
    /// the day before.
    /// </summary>
    [Theory]
    [InlineData("13:20", 4, "10:00", 40)]
    [InlineData("05:10", 4, "02:00", 50)]
    [InlineData("05:10", 5, "02:00", 50)]
    [InlineData("05:10", 24, "06:00", 50)]
    public void New_cards_come_at_fixed_hours_and_each_morning_begins_anew(string now, int interval, string slot, int minutesToNext)
    {
        // The first call leaves older offers behind, so the second has something to replace.
        Offers.GetOffers();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["AlbumSpecialOfferIntervalInHours"] = interval.ToString() });
        var later = DateTimeOffset.Parse($"2026-06-01T{now}Z");
        game.Stage.Clock.Calendar = new Fixed(later);
        Offers.GetOffers();
        Assert.Equal(slot, GameUtils.GetPrefsDate("CardSpecialOfferTime", default).ToString("HH:mm"));
        Assert.Equal(minutesToNext, (SpecialOfferTimer.NextOfferTime - later.UtcDateTime).TotalMinutes, .01);
    }

    [Fact]
    public void The_first_cards_are_one_of_each_kind_and_a_video_gives_one_for_good()
    {
        SlimeGallery.Instance!.Show();
        SlimeGallery.Instance.ChangeGroup(SlimeGallery.Group.Album);
        game.StepSeconds(1);
        var offers = Offers.GetOffers();
        Assert.Equal([CreateElement.ElemType.proto, CreateElement.ElemType.deco, CreateElement.ElemType.color], offers.Select(offer => offer!.Type));

        game.Tap(SlimeGallery.Instance.Node.GetAllBelow<AlbumCard>().Find(card => card.Element == offers[1] && card.Node.ActiveInScene)!.Node.Find("GetNow")!);
        game.StepSeconds(1);
        game.Tap(Offers.Node.Find("GetButton")!);
        TestAds.WatchToTheEnd();
        game.StepSeconds(3);
        Assert.False(offers[1]!.IsLockedInAlbum || AppManager.IsBusyPanelOn || Offers.Node.Active);

        // The name is kept because the next game builds its own elements, and the card is looked
        // up there again.
        string taken = offers[1]!.Name;
        game.Dispose();
        game = Start();
        Assert.False(CreateData.Instance.AllDecos[taken].IsLockedInAlbum);
        // Within the same slot the taken card leaves a gap, shown as null, and the two others stay
        // in their places.
        Assert.Equal([offers[0]!.Name, null, offers[2]!.Name], Offers.GetOffers().Select(offer => offer?.Name));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_holds_new_cards_up_till_the_next_hour_at_most()
    {
        var first = Offers.GetOffers();
        // The saved time now lies a year ahead. The next call has to put that right, or no new
        // cards would come until then; five hours later, with slots of four, they must all be
        // different.
        GameUtils.SetPrefsDate("CardSpecialOfferTime", game.Stage.Clock.Now.AddYears(1));
        Offers.GetOffers();
        game.Stage.Clock.Calendar = new Fixed(game.Stage.Clock.UtcNow.AddHours(5));
        Assert.DoesNotContain(Offers.GetOffers(), first.Contains);
    }

    [Fact]
    public void The_last_new_card_can_be_shown_large()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["ZoomLastGachaMode"] = "1" });
        var card = CreateData.Instance.Decos.Last(static deco => !deco.IsNone);
        card.AlbumUnlock();
        SlimeGallery.Instance!.Show();
        SlimeGallery.Instance.ScrollToAlbumCards([card]);
        game.StepSeconds(1.5f);
        // The zoom waits for the scrolling: at 1.5 seconds it is still off, and two seconds later
        // it has come to rest.
        Assert.Equal(AlbumCardZoom.State.OFF, AlbumCardZoom.Instance!.Now);
        game.StepSeconds(2);
        Assert.Equal(AlbumCardZoom.State.IDLE, AlbumCardZoom.Instance.Now);
        Assert.False(AppManager.IsBusyPanelOn);
    }

    [Fact]
    public void The_catalogue_keeps_no_card_that_is_gone()
    {
        var colour = CreateData.Instance.ProtoColors[0];
        var card = AlbumCard.Build(Rect.Centre(160, 174));
        game.Stage.Scenes.Lasting.Add(card.Node);
        card.Set(colour);
        // The element outlives its card, so the action it got from Set must go when the card is
        // destroyed, or it would lead to a card that is gone.
        Assert.NotNull(colour.ZoomAction);
        card.Node.Destroy();
        game.StepSeconds(.1f);
        Assert.Null(colour.ZoomAction);
    }

    private StartedGame Start() => StartedGame.WithOldFriend(folder, ("AlbumSpecialOfferIntervalInHours", "4"));

    /// <summary>
    /// A clock that stands still, with UTC as local time, so the hours in the cases don't depend on
    /// the machine's time zone.
    /// </summary>
    private sealed class Fixed(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }
}
