/*
 * Drives the dressing room of a started game with taps and simulated seconds, then checks what the
 * pet wears, what is paid and which pictures are kept. The constructor starts a game on a
 * temporary folder. The tests set up belongings with Give or ForSale, walk in with Enter and
 * choose things with Press. Two of them end that game and start another on the same folder, one to
 * see that clothes are remembered, the other to pass in events. Time moves only through
 * StepSeconds, so each effect needs its step before it is checked.
 */
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

/// <summary>The pet is dressed, by finger.</summary>
public sealed class DressRoomTests : IDisposable
{
    /// <summary>
    /// Single quotes let these texts sit inside a JSON string without escapes. The tests expect
    /// FreeColor to be running and LaterEvent not yet, which holds only while the game's clock
    /// stands on 1 May 2026.
    /// </summary>
    private const string FreeColor = "{from:'20260501',to:'20260503',items:['color/MintGreen']}", LaterEvent = "{from:'20260502',to:'20260503',items:['color/SkyBlue']}";

    private readonly string folder = Directory.CreateTempSubdirectory("dressing").FullName;
    private StartedGame game;

    public DressRoomTests() => game = Start();

    /// <summary>
    /// Looked up at every use, because some tests replace the game and a kept menu would belong to
    /// the one that has ended.
    /// </summary>
    private DressRoomMenu Room => DressRoomMenu.Instance!;

    public void Dispose()
    {
        // The game works in this folder, so it has to end before the folder can go.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_belongs_to_the_player_is_worn_at_once_and_after_the_next_start()
    {
        // The colour must differ from the one already worn, or the check after the press would
        // pass without anything having happened.
        var (colour, hat) = (Unworn(CreateData.Instance.ProtoColors), CreateData.Instance.AllPetAccessories["party_hat"]);
        Give(colour, hat);
        Enter();
        Press("color", colour);
        Assert.Equal(colour.Name, WubbixManager.CurrentColor);
        Press("accessory", hat);
        Assert.Equal(hat.Name, WubbixManager.Instance!.ActiveAccessory!.Name);
        game.Tap(Room.Node.Find("BackButton")!);
        game.StepSeconds(1);
        Assert.Equal(WubbixManager.State.Play, WubbixManager.Instance.GetAppState());
        // Two things were changed, yet DressChange is expected only once, beside one count for
        // each kind that was touched and none for the deco.
        Assert.Equal((1, 1, 0, 1), (game.Count("DressChangeColor"), game.Count("DressChangeAccessory"), game.Count("DressChangeDeco"), game.Count("DressChange")));

        // The next game gets the same folder, so whatever it shows must have been stored by this
        // one.
        game.Dispose();
        game = Start();
        Assert.Equal(hat.Name, WubbixManager.Instance!.ActiveAccessory!.Name);
        Assert.Equal(colour.Name, WubbixManager.CurrentColor);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_only_tried_on_is_taken_off_again(bool byBackButton)
    {
        var glasses = ForSale("heart_glasses", 100);
        Enter();
        Press("accessory", glasses);
        Assert.Equal(glasses.Name, WubbixManager.Instance!.ActiveAccessory!.Name);
        // While something unpaid is tried on, the categories are hidden; they come back once it is
        // bought.
        Assert.False(Room.Node.Find("Categories")!.Active);
        // The back button only takes the glasses off and leaves the room open, while a change to
        // Eat leaves the room too. That is why byBackButton is also the expected value of IsActive
        // below.
        if (byBackButton) game.Tap(Room.Node.Find("BackButton")!);
        else WubbixManager.Instance.SetAppState(WubbixManager.State.Eat);
        game.StepSeconds(.5f);
        Assert.Null(WubbixManager.Instance.ActiveAccessory);
        Assert.Equal(("None", byBackButton), (WubbixManager.CurrentPetAccessory, Room.IsActive));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_is_bought_stays()
    {
        var glasses = ForSale("heart_glasses", 100);
        UserData.Coins = 150;
        Enter();
        Press("accessory", glasses);
        game.StepSeconds(.6f);
        // This tap goes to a fixed point of the screen, not to a node, so moving the pay button
        // breaks the test. That it bought something shows in the coins: 150 - 100 = 50.
        game.Tap(450, 917);
        game.StepSeconds(.5f);
        Assert.Equal((50, false, glasses.Name), (UserData.Coins, glasses.IsLockedInAlbum, WubbixManager.CurrentPetAccessory));
        Assert.True(Room.Node.Find("Categories")!.Active);
        Assert.Null(Room.PaySpotButton);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The first readable event that covers today decides alone. In the third row the later event
    /// and the nonsense are passed over and MintGreen is free; in the fourth SkyBlue's event comes
    /// first, so MintGreen is not, although its own event is running too.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("[\"" + FreeColor + "\"]", true)]
    [InlineData("[\"" + LaterEvent + "\",\"nonsense\",\"" + FreeColor + "\"]", true)]
    [InlineData("[\"{from:'20260501',to:'20260503',items:['color/SkyBlue']}\",\"" + FreeColor + "\"]", false)]
    [InlineData("not even json", false)]
    public void Only_the_first_event_of_today_gives_things_away(string events, bool isFree)
    {
        // The constructor has already started a game without events, and it must release the
        // folder before another one starts there.
        game.Dispose();
        game = Start(("FreeItems", events));
        Assert.Equal(isFree, Room.IsFreeItem(CreateData.Instance.AllProtoColors["MintGreen"]));
    }

    /// <summary>
    /// The birth year decides which of the two buttons is offered, and the other must be hidden.
    /// Either way exactly one PNG has to end up in the picture folder.
    /// </summary>
    [Theory]
    [InlineData(1, "ShareBtn", "SaveButton")]
    [InlineData(2020, "SaveButton", "ShareBtn")]
    public void A_picture_is_taken_shown_and_kept(int birthYear, string way, string otherWay)
    {
        Stage.Current.Preferences.SetInt("BirthYear", birthYear);
        Stage.Current.Preferences.SetInt("CustomizePressCount", 3);
        Enter();
        game.Tap(Room.Node.Find("PhotoButton")!);
        game.StepSeconds(1.5f);
        var booth = CommonUIManager.PhotoBoothPanel!;
        Assert.Equal((1024, 1024), (booth.Photo!.Width, booth.Photo.Height));
        Assert.False(booth.Node.Find("WallpaperButton")!.Active, "This device has no wallpaper.");
        Assert.False(booth.Node.Find(otherWay)!.Active);
        game.Tap(booth.Node.Find(way)!);
        while (AppManager.IsBusy) game.StepSeconds(.01f);
        Assert.Single(Directory.GetFiles(PictureFolder.Place, "*.png"));
        game.Tap(booth.Node.Find("CloseButton")!);
        game.StepSeconds(.5f);
        Assert.False(booth.Node.ActiveInScene);
        Assert.Equal(1, UserData.PhotoTakenCount);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_closes_the_booth_before_the_picture_is_there_gets_none()
    {
        Stage.Current.Preferences.SetInt("CustomizePressCount", 3);
        Enter();
        game.Tap(Room.Node.Find("PhotoButton")!);
        var booth = CommonUIManager.PhotoBoothPanel!;
        // No time passes between the tap and this call, so the picture is still pending. The 1.5
        // seconds that follow are enough for a picture in the test above, so a null Photo means it
        // was dropped and not merely late.
        booth.Hide();
        game.StepSeconds(1.5f);
        Assert.False(booth.Node.ActiveInScene);
        Assert.Null(booth.Photo);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Beginners_are_led_to_the_accessories_once_there_is_one(bool hasOne)
    {
        RatePopup.RatingDone = true;
        if (hasOne) Give(CreateData.Instance.AllPetAccessories["party_hat"]);
        // Enter is not used here, because it sets TryAcceossryCount to 1 and the player would no
        // longer count as a beginner.
        game.Tap(BottomMenu.Instance!.MenuButtonDress.ButtonHolder);
        game.StepSeconds(1);
        Assert.Equal((true, hasOne), (Room.IsActive, FingerPanel.Instance!.IsBusy));
    }

    private StartedGame Start(params (string, string)[] remote) => StartedGame.WithOldFriend(folder, [("AppOpenAdMode", "0"), ("DelayAdsUntilGames", "true"), .. remote]);

    /// <summary>
    /// Sets both counters before the tap, since the room opens under the conditions they describe,
    /// and fails right here if it does not open.
    /// </summary>
    private void Enter()
    {
        UserData.TryAcceossryCount = 1;
        Stage.Current.Preferences.SetInt("GamesPressCount", 0);
        game.Tap(BottomMenu.Instance!.MenuButtonDress.ButtonHolder);
        game.StepSeconds(1);
        Assert.True(Room.IsActive);
    }

    /// <summary>
    /// Needs the room to be open. The list is scrolled to the button before the tap, because a
    /// finger can't reach what lies outside the visible part; the ScrollView sits two levels above
    /// the button.
    /// </summary>
    private void Press(string tab, CreateElement element)
    {
        game.Tap(Room.GetTab(tab));
        game.StepSeconds(.8f);
        var button = Room.Node.Find("ElementButton-" + element.Name)!;
        button.Parent!.Parent!.Get<ScrollView>()!.Show(button);
        game.StepSeconds(.1f);
        game.Tap(button);
        game.StepSeconds(.3f);
    }

    private static CreateElement Unworn(IEnumerable<CreateElementColor> colours) => colours.First(colour => !colour.IsNone && colour.Name != WubbixManager.CurrentColor);

    private static void Give(params CreateElement[] elements)
    {
        foreach (var element in elements) element.AlbumUnlock();
    }

    /// <summary>
    /// Changes the shared element itself, so call it before the room is entered. MPUnlock puts it
    /// on offer without giving it away: it stays locked in the album until it is paid for.
    /// </summary>
    private static CreateElementAccessory ForSale(string name, int cost)
    {
        var element = CreateData.Instance.AllPetAccessories[name];
        element.MPUnlock();
        element.Cost = cost;
        return element;
    }
}
