/*
 * Checks the settings popup: its summary line, the hidden copying of the device id, the choice
 * about personalized ads and the pages behind its links. Open stores a birth year, starts the
 * game, sets the coins and shows the popup, which the tests then reach through Popup. What the
 * choice tells other services is read from the files in the test's folder after the game has
 * ended.
 */
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class SettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    private static SettingsPopup Popup => CommonUIManager.SettingsPopup!;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(1980, 15_600, "[M.X.15K]", true)]
    [InlineData(2020, 999, "[C.X.0K]", false)]
    public void One_line_tells_who_asks_for_help_and_children_see_less(int birthYear, int coins, string summary, bool isAdult)
    {
        using var game = Open(birthYear, coins);
        // Coins are given in whole thousands, rounded down: 15,600 becomes 15K and 999 becomes 0K.
        Assert.Contains(summary, Popup.Node.Find("VerNumText")!.Get<Label>()!.Text);
        Assert.Equal((isAdult, isAdult), (Popup.Node.Find("RateButton")!.ActiveInScene, Popup.Node.Find("PersonalizedAdsToggle")!.ActiveInScene));
    }

    [Fact]
    public void Three_quick_taps_copy_the_device_id()
    {
        using var game = Open(1980, 0);
        var clipboard = game.Stage.Platform.Clipboard;
        // Taps half a second apart are too slow and leave the clipboard empty. The second of
        // waiting afterwards keeps them from being counted with the quick ones, which are 0.1
        // seconds apart.
        Tap(pause: .5f);
        Assert.Equal("", clipboard.Text);
        game.StepSeconds(1);
        Tap(pause: .1f);
        Assert.Equal(AppManager.DeviceId, clipboard.Text);

        void Tap(float pause)
        {
            for (int i = 0; i < 3; i++)
            {
                Popup.TapID();
                game.StepSeconds(pause);
            }
        }
    }

    /// <param name="toggles">How often the player changes their mind before closing.</param>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void Only_a_changed_mind_is_told(int toggles, int told)
    {
        using var game = Open(1980, 0, ("RequireRDP", "true"));
        for (int i = 0; i < toggles; i++) game.Tap(Popup.Node.Find("PersonalizedAdsToggle")!.Find("Switch")!);
        // The choice is compared on closing: one tap on the switch leaves it changed and is told,
        // two taps bring it back and tell nothing.
        Popup.Hide();
        Assert.Equal(told, game.Count("ChangeRDP"));
    }

    [Theory]
    [InlineData("false")]
    [InlineData("true")]
    public void A_no_to_ads_picked_for_me_is_heard_by_all_services_at_once(string requireRDP)
    {
        // The popup isn't closed here, so the tap alone has to pass the choice on. The game is
        // disposed before the files are read.
        using (var game = Open(1980, 0, ("RequireRDP", requireRDP))) game.Tap(Popup.Node.Find("PersonalizedAdsToggle")!.Find("Switch")!);
        // The start writes lines of this kind too, so the last one shows the state after the tap.
        string Last(string file, string about) => File.ReadLines(Path.Combine(folder, file)).Last(line => line.Contains(about));
        Assert.EndsWith("Shared with all partners without an advertising id", Last(LocalAttribution.FileName, "Shared"));
        Assert.Contains("AdStorage = False", Last("analytics.txt", "AdStorage"));
    }

    [Fact]
    public void A_promise_without_a_page_of_its_own_is_read_in_the_game()
    {
        using var game = Open(1980, 0);
        game.Tap(Popup.Node.Find("TermsLink")!);
        game.StepSeconds(1);
        var page = Stage.Current.Scenes.Get<PolicyPage>()!;
        Assert.True(page.Node.Active);
        game.Tap(page.Node.Find("OkButton")!);
        game.StepSeconds(1);
        // The page lies over the popup: OK closes the page and leaves the popup open.
        Assert.Equal((false, true), (page.Node.Active, Popup.Node.Active));
    }

    [Fact]
    public void A_promise_read_after_a_longer_one_gets_a_sheet_of_its_own_length()
    {
        using var game = Open(1980, 0);
        float LengthOf(string link)
        {
            game.Tap(Popup.Node.Find(link)!);
            game.StepSeconds(1);
            var page = Stage.Current.Scenes.Get<PolicyPage>()!;
            game.Tap(page.Node.Find("OkButton")!);
            game.StepSeconds(1);
            return page.Node.Find("Page")!.Rect!.Size.Y;
        }
        // Reading the first text again after another one shows that the length follows the text
        // and isn't kept from the page before.
        float first = LengthOf("RewardsLink");
        Assert.NotEqual(first, LengthOf("PrivacyLink"));
        Assert.Equal(first, LengthOf("RewardsLink"));
    }

    private StartedGame Open(int birthYear, int coins, params (string Key, string Value)[] remote)
    {
        // The birth year has to be in the file before the game starts, and the preferences are
        // closed first so that the game can open the same file.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile))) stored.SetInt("BirthYear", birthYear);
        var game = StartedGame.WithOldFriend(folder, [("SeniorAge", "18"), .. remote]);
        UserData.Coins = coins;
        Popup.Show();
        game.StepSeconds(1);
        return game;
    }
}
