/*
 * Checks that achievements reach the game services, by reading the file that LocalGameServices
 * writes. The tests start a game on a temporary folder, set the player's progress or birth year,
 * sign in and look for the achievement in that file.
 */
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class AchievementTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("achievements").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_was_achieved_without_the_services_is_told_at_the_next_sign_in()
    {
        using var game = StartedGame.WithOldFriend(folder);
        var services = (LocalGameServices)OutsideServices.Current.GameServices;
        // The services fail while the level is unlocked and at the first sign-in, so the later
        // success can't come from an earlier call.
        services.Trouble = Trouble.Fails;
        (UserData.CurrentLevel, UserData.RhythmCount) = (7, 5);
        GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.LEVEL_5);
        GooglePlayGamesManager.Instance.SignIn();
        Assert.DoesNotContain(Achievements.LEVEL_5, Told());

        services.Trouble = Trouble.None;
        GooglePlayGamesManager.Instance.SignIn();
        Assert.Contains(Achievements.LEVEL_5, Told());
        // Nobody unlocked this one by name: the sign-in derives it from the RhythmCount of 5.
        Assert.Contains(Achievements.FIFTH_DANCE, Told());
        Assert.DoesNotContain(Achievements.FIFTH_PHOTO, Told());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_level_is_heard_of_by_those_who_wait_for_it()
    {
        using var game = StartedGame.WithOldFriend(folder);
        GooglePlayGamesManager.Instance.SignIn();
        UserData.CurrentLevel = 4;
        // Switched off by hand, so finding it on again proves that the menu heard of the new
        // level.
        TopMenu.Instance!.IdHolder.Active = false;
        UserData.GoToNextMilestone();
        game.StepSeconds(.1f);
        Assert.True(TopMenu.Instance.IdHolder.Active);
        Assert.Contains(Achievements.LEVEL_5, Told());
        Assert.True(StickerProgressData.PendingRecieveSticker);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_child_is_never_signed_in()
    {
        // Written and closed before the game starts, because the game reads the birth year from
        // this file.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile))) stored.SetInt("BirthYear", 2020);
        using var game = StartedGame.WithOldFriend(folder);
        Assert.False(GooglePlayGamesManager.IsAuthenticated);
    }

    private string Told()
    {
        // A missing file counts as nothing told, so the checks work before the first report.
        string file = Path.Combine(folder, LocalGameServices.FileName);
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }
}
