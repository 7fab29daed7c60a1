/*
 * Opens the pet's identity card and checks its name, title, date and pose. Open taps the icon and
 * makes sure that the card is there; the title and date tests skip it and call UpdateID, which
 * fills in the card without showing it. Card is looked up anew each time, so it also fits a game
 * that was started later in the test.
 */
using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Slime;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class PetCardTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("card").FullName;
    private StartedGame game;

    public PetCardTests() => game = StartedGame.WithOldFriend(folder, ("IDMinLevel", "0"));

    private static Node Card => PetIDHandler.Instance!.Node.Find("Panel")!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_name_is_kept()
    {
        Open();
        game.Tap(Card.Find("NameInputField")!);
        game.StepSeconds(.2f);
        // The text is added to the name that is there, so Pimbo becomes Pimbo II. Three characters
        // are typed, but the change is counted once.
        game.Stage.Keys.Type(" II");
        game.StepSeconds(.2f);
        game.Tap(Card.Find("CloseButton")!);
        game.StepSeconds(1);
        Assert.False(Card.ActiveInScene);
        Assert.Equal(1, game.Count("IdNameChanged"));

        game.Dispose();
        // Started on the same folder, so the name has to come from what the first game stored.
        game = StartedGame.WithOldFriend(folder, ("IDMinLevel", "0"));
        Open();
        Assert.Equal("Pimbo II", Card.Find("NameInputField")!.Get<InputField>()!.Text);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(0, "Newborn Slime (1)")]
    [InlineData(49, "Grandslime (50)")]
    [InlineData(74, "Eternal Slime (75)")]
    public void The_title_grows_with_the_player(int level, string title)
    {
        // The stored index starts at 0 and the title shows one more: 49 gives Grandslime (50).
        game.Stage.Preferences.SetInt("user.level.index", level);
        PetIDHandler.Instance!.UpdateID();
        Assert.Equal(title, Card.Find("RankField")!.Get<SlimeIdItem>()!.InfoText.Text);
    }

    /// <param name="offset">Hours from UTC.</param>
    [Theory]
    [InlineData("2026-12-31T21:00", -5, "Reg. December 31, 2026")]
    [InlineData("2027-01-01T08:00", 9, "Reg. January 01, 2027")]
    public void It_was_registered_on_the_day_that_its_owner_remembers(string start, int offset, string text)
    {
        game.Dispose();
        // The old friend's folder has a player already; an empty one makes this start the day of
        // registration.
        string newPlayer = Directory.CreateDirectory(Path.Combine(folder, "new")).FullName;
        game = new StartedGame(newPlayer, new(DateTime.Parse(start), TimeSpan.FromHours(offset)));
        game.WaitUntilReady();
        PetIDHandler.Instance!.UpdateID();
        // The local day counts, not the one in UTC: 21:00 on December 31 at -5 is already January
        // 1 in UTC, and 08:00 on January 1 at +9 is still December 31 there.
        Assert.Equal(text, Card.Find("RegisterDateText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_sleeping_pet_shows_no_papers()
    {
        PetStatus.SetSleep(true);
        PetIDHandler.Instance!.TogglePanel();
        game.StepSeconds(1);
        Assert.False(Card.ActiveInScene);
    }

    [Fact]
    public void A_pet_that_has_become_another_slime_poses_in_what_its_card_lists()
    {
        WubbixManager.Instance!.BecomeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement("comet"));
        game.StepSeconds(1);
        Open();
        // With the card open the pet poses as CurrentProto, and it must turn back into the comet
        // once the card is closed.
        Assert.Equal(WubbixManager.CurrentProto, Slimer.Instance!.SlimeName);
        game.Tap(Card.Find("CloseButton")!);
        game.StepSeconds(1);
        Assert.Equal("comet", Slimer.Instance.SlimeName);
    }

    /// <summary>
    /// The ads are set to never answer before the tap, so the card has to open without waiting for
    /// them.
    /// </summary>
    private void Open()
    {
        AdManager.Trouble = Services.Trouble.NeverAnswers;
        game.Tap(PetIDHandler.Instance!.IconHolder!);
        game.StepSeconds(1);
        Assert.True(Card.ActiveInScene);
    }
}
