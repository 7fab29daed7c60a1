/*
 * Checks which reminders are scheduled when the game is paused, that they are gone when it
 * resumes, and what follows when the player comes back through one. The constructor starts a game
 * and then swaps in FakeNotifications, which collects reminders in a list and hands out Opening as
 * the data of the tapped one. The tests drive this with Stage.Pause(true) and Stage.Pause(false)
 * and then step the game so that the reminder can be followed. The last test uses
 * LocalNotifications instead and reads the file it leaves behind.
 */
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class ReminderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("reminders").FullName;
    private readonly FakeNotifications notes = new();
    private readonly StartedGame game;

    public ReminderTests()
    {
        game = StartedGame.WithOldFriend(folder);
        // The fake can replace the service only once the game is running, and has to be in place
        // before the first pause.
        OutsideServices.Current.Notifications = notes;
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Who_leaves_is_called_back_and_who_returns_has_no_reminders_left()
    {
        UserData.CurrentLevel = 3;
        var now = game.Stage.Clock.Now;
        game.Stage.Pause(true);
        // 28 reminders in this order: ids 500100 to 500126 for the coming days, then 600000. The
        // checks below rely on the order, with the daily ones at index 0 to 26 and the other at
        // 27.
        Assert.Equal([.. Enumerable.Range(500_100, 27), 600_000], notes.Waiting.Select(static note => note.Id));
        // The first two come at 17:06, compared in minutes; the others may vary between 7:30 and
        // 20:30.
        Assert.All(notes.Waiting.Take(2), note => Assert.Equal(new TimeSpan(17, 6, 0).TotalMinutes, note.When.TimeOfDay.TotalMinutes, .01));
        Assert.All(notes.Waiting.Take(27), note => Assert.InRange(note.When.TimeOfDay.TotalHours, 7.5, 20.5));
        // The 27 reminders don't fall on consecutive days: the first is for tomorrow, the last for
        // 102 days from now.
        Assert.Equal((now.Date.AddDays(1), now.Date.AddDays(102)), (notes.Waiting[0].When.Date, notes.Waiting[26].When.Date));
        Assert.Equal(10, (notes.Waiting[27].When - now).TotalHours, .01);
        Assert.Equal(1, game.Count("Pause"));

        game.Stage.Pause(false);
        Assert.Empty(notes.Waiting);
    }

    [Theory]
    [InlineData("""{"list":["500103","pet",""]}""", 1)]
    [InlineData("""{"list":["500103"]}""", 0)]
    [InlineData("pet", 0)]
    public void A_tapped_reminder_is_followed_once(string data, int clicks)
    {
        // Opening has to be set between the two pauses, as a reminder is looked for on the return.
        // A list of three parts counts as a click; a list with the id alone or text that is no
        // JSON is passed over without an error.
        game.Stage.Pause(true);
        notes.Opening = data;
        game.Stage.Pause(false);
        game.StepSeconds(1);
        Assert.Equal(clicks, game.Count("LocalNotifClick"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_follows_a_reminder_from_the_dress_room_finds_the_way_out_of_it()
    {
        AdManager.Trouble = Trouble.NeverAnswers;
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Eat);
        WubbixManager.Instance.SetAppState(WubbixManager.State.Dress);
        game.Stage.Pause(true);
        notes.Opening = """{"list":["500103","coins",""]}""";
        game.Stage.Pause(false);
        game.StepSeconds(1);
        // Closing the gallery that the reminder opened must lead back to the dress room, and the
        // dress room must still know that it was entered from Eat.
        SlimeGallery.Instance!.Hide();
        game.StepSeconds(1);
        Assert.Equal(WubbixManager.State.Dress, WubbixManager.Instance.GetAppState());
        DressRoomMenu.Instance!.OnBack();
        game.StepSeconds(1);
        Assert.Equal(WubbixManager.State.Eat, WubbixManager.Instance.GetAppState());
        Assert.True(WubbixManager.Instance.HasMenus);
    }

    [Theory]
    [InlineData("coins")]
    [InlineData("energy")]
    public void A_reminder_waits_until_the_pet_has_shown_how_it_feels(string kind)
    {
        AdManager.Trouble = Trouble.NeverAnswers;
        UserData.CurrentLevel = 5;
        var emotions = CommonUIManager.DailyEmotionsManager!;
        Assert.True(emotions.ShowIfNeeded());
        game.Stage.Pause(true);
        notes.Opening = $$"""{"list":["500103","{{kind}}",""]}""";
        game.Stage.Pause(false);
        // TakeOpening of the fake doesn't use up its value, so it is cleared here to keep a later
        // call from getting the same reminder again.
        notes.Opening = null;
        // The panel was open before the reminder came, so its four steps are gone through first:
        // wait for the cards, tap one, let the step end.
        for (int i = 0; i < 4; i++)
        {
            game.StepSeconds(1);
            game.Tap(emotions.StepAt(i).Node.Find("Item0")!);
            game.StepSeconds(3);
        }
        emotions.FinishedAllSteps();
        game.StepSeconds(12);
        Assert.Equal(1, game.Count("LocalNotifClick"));
        Assert.True(CommonUIManager.Instance!.Node.ActiveInScene);
        // Either screen will do, so that one check serves both kinds.
        Assert.True(SlimeGallery.IsGalleryActive() || QuestManager.Instance!.IsActive);
    }

    [Fact]
    public void Without_reminders_the_game_goes_on()
    {
        // From here on IsEnabled says no, while Schedule and TakeOpening throw. Pausing and
        // resuming must survive that without a logged error.
        notes.IsBroken = true;
        game.Stage.Pause(true);
        game.Stage.Pause(false);
        game.StepSeconds(1);
        Assert.Equal(1, game.Count("Pause"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_full_book_promises_no_sticker()
    {
        UserData.CurrentLevel = 3;
        foreach (var page in StickersCreateData.Instance.BookInfo.Pages)
        {
            // Pieces and page status are stored separately, so both are set to make a page full.
            // Then reminder 600000 is left out and the 27 daily ones remain.
            foreach (var place in StickerProgressData.GetPieces(page)) StickerProgressData.SetPieceComplete(page.Name, place.Row, place.Col);
            StickerProgressData.SetPageStatus(page, PageStatus.FINISHED);
        }
        game.Stage.Pause(true);
        Assert.DoesNotContain(notes.Waiting, static note => note.Id == 600_000);
        Assert.Equal(27, notes.Waiting.Count);
    }

    /// <summary>Nobody shows them then, but they can be looked up.</summary>
    [Fact]
    public void After_the_end_a_file_tells_what_would_come()
    {
        // The block ends before the file is read, because the reminders are looked up after
        // disposal.
        using (var desktop = new LocalNotifications(game.Stage))
        {
            desktop.Register(new("pet", "Pet", ""));
            desktop.Schedule(new(7, "pet", game.Stage.Clock.Now.AddHours(1), "Hungry", "", "", ""));
        }
        Assert.Contains("Hungry", File.ReadAllText(Path.Combine(folder, LocalNotifications.FileName)));
    }

    private sealed class FakeNotifications : INotifications
    {
        public List<Reminder> Waiting { get; } = [];
        public string? Opening { get; set; }
        public bool IsBroken { get; set; }

        public bool IsEnabled(string channelId) => !IsBroken;
        public void Register(NotificationChannel channel) { }

        public Task RequestPermissionAsync() => Task.CompletedTask;

        public void Schedule(Reminder reminder)
        {
            if (IsBroken) throw new IOException("No reminders today.");
            Waiting.Add(reminder);
        }

        public void CancelAll() => Waiting.Clear();
        public string? TakeOpening() => IsBroken ? throw new IOException("No reminders today.") : Opening;
    }
}
