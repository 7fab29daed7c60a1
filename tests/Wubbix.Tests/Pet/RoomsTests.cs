/*
 * Plays a whole started game and checks how the pet moves between rooms, minigames, the gallery
 * and the wheel, and what is restored afterwards. The constructor stores the progress of an
 * experienced player in a temporary folder, starts the game on it and waits until the manager can
 * be used. Tests then change rooms through the manager or tap the menus, let time pass, and look
 * at the state, the menus, the camera and the signals. State changes are made at once, but many
 * effects need some steps before they can be seen.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;
using Wubbix.Tests.App;
using static Wubbix.Pet.WubbixManager;

namespace Wubbix.Tests.Pet;

/// <summary>A pet that the player knows well, in its home.</summary>
public sealed class RoomsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("home").FullName;
    private readonly StartedGame game;
    private readonly WubbixManager manager;

    public RoomsTests()
    {
        // The block closes the preferences before the game opens the same folder; otherwise it
        // might start without these values.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            // This mark of a feature already reached is what the tests of the rhythm button rely
            // on.
            stored.SetInt("feature_RhythmDance_RhythmDance", 1);
            stored.SetFloat("status.happiness", .9f);
            stored.SetFloat("status.fullness", .9f);
            stored.SetFloat("status.cleanliness", .95f);
            stored.SetFloat("status.wakefullness", .9f);
        }
        game = new(folder, new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
        game.WaitUntilReady();
        game.StepSeconds(3);
        manager = WubbixManager.Instance!;
    }

    public void Dispose()
    {
        // The game goes first, since it still uses files in the folder.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_the_road_has_brought_is_there_at_the_next_start() => Assert.True(PlayRoomMenu.Instance!.RhythmButtonHolder.Active);

    /// <summary>
    /// The bar needs three things together: a web link, mode 1 and a third visit. The button of the
    /// game depends on the visits alone, so it is there in rows 1, 2 and 4.
    /// </summary>
    [Theory]
    [InlineData("https://wubbix.example/films", "1", 3, true)]
    [InlineData("https://wubbix.example/films", "0", 3, false)]
    [InlineData("https://wubbix.example/films", "1", 2, false)]
    [InlineData("file:///usr/bin/anything", "1", 3, false)]
    public void Players_who_know_the_games_find_ways_to_web_pages_only(string link, string mode, int visits, bool isOffered)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["YoutubeLink"] = link, ["YoutubeLinkMode"] = mode });
        UserData.GamesPressCount = visits;
        GamesMenu.Instance!.Show();
        Assert.Equal(isOffered, SocialLinksBar.Instance!.IsActive);
        Assert.Equal(visits == 3, GamesMenu.Instance.GetGameButton("Plonkit").Active);
    }

    [Fact]
    public void What_was_reached_before_is_there_from_the_start() => Assert.True(PlayRoomMenu.Instance!.RhythmButtonHolder.Active);

    /// <summary>
    /// Sleep is taken up again after a game, whereas a pet that was eating goes to the play room.
    /// </summary>
    [Theory]
    [InlineData(State.Sleep, State.Sleep)]
    [InlineData(State.Eat, State.Play)]
    public void A_game_leads_back_to_the_pet(State from, State to)
    {
        // An ad that gives no answer must not hold up the way back, which has only .2 seconds
        // here.
        AdManager.Trouble = Trouble.NeverAnswers;
        manager.SetAppState(from);
        manager.SetAppState(State.Game, "Memory");
        game.StepSeconds(.2f);
        // Whoever hears of a finger meanwhile asks it where that is.
        Assert.NotNull(Camera.Main);
        manager.ReturnFromGame(showFunArea: false);
        game.StepSeconds(.2f);
        Assert.Equal(to, manager.GetAppState());
        Assert.True(BottomMenu.Instance!.IsActive);
    }

    /// <summary>
    /// In the second row the borrower fails after it has already changed the slime, the view and
    /// the graphics. The error must not reach the caller, and the body must come back all the same.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_body_that_was_lent_comes_back_as_it_was(bool isBeginSafe)
    {
        string own = Slimer.Instance!.SlimeName;
        manager.SetAppState(State.Wash);
        manager.LendBody("Quest", () =>
        {
            Slimer.Instance.ChangeSlime("comet");
            Slimer.Instance.SetViewMode(Slimer.SlimeViewMode.QuestBowl);
            Slimer.Instance.DisableSlimeGraphics();
            if (!isBeginSafe) throw new InvalidOperationException("No recipes");
        });
        game.StepSeconds(.2f);
        manager.TakeBodyBack();
        // Taking the body back a second time must change nothing.
        manager.TakeBodyBack();
        game.StepSeconds(.2f);
        Assert.Equal((own, State.Wash), (Slimer.Instance.SlimeName, manager.GetAppState()));
        Assert.Equal(Slimer.Instance.InitialCameraSize, Camera.Main!.Size);
        Assert.True(Slimer.Instance.SlimeChildren.ActiveInScene && PetFace.Instance!.Node.Find("PetFaceChildren")!.ActiveInScene);
    }

    [Fact]
    public void Below_the_gallery_the_pet_wears_no_hat()
    {
        // Any accessory will do as long as it is a real one, because the entry for none would show
        // no hat at all.
        WubbixManager.CurrentPetAccessory = CreateData.Instance.AllPetAccessories.Values.First(static accessory => !accessory.IsNone).Name;
        manager.LoadSavedPet();
        Assert.True(IsHatSeen());
        manager.ShowJelly("Gallery", static () => { }, static () => { });
        // Lending and taking back inside the gallery returns to the gallery, not to the pet, so
        // the hat must stay away until ReturnFromGame.
        manager.LendBody("Quest", static () => { });
        manager.TakeBodyBack();
        Assert.False(IsHatSeen());
        manager.ReturnFromGame(showFunArea: false);
        game.StepSeconds(.2f);
        Assert.True(IsHatSeen());

        // False both when there is no accessory and when it hangs below an inactive node.
        bool IsHatSeen() => manager.Node.GetBelow<PetAccessory>() is { Node.ActiveInScene: true };
    }

    [Fact]
    public void After_an_emotion_everything_is_back()
    {
        manager.SetAppState(State.Wash);
        PetFace.Instance!.SetDailyEmotion(2);
        // After one second the emotion is still playing and hides the menu; after six it is over.
        // The pet is then in the play room, although it was being washed before.
        game.StepSeconds(1);
        Assert.False(WubbixMenu.Instance!.IsActive);
        game.StepSeconds(5);
        Assert.Equal(State.Play, manager.GetAppState());
        Assert.True(WubbixMenu.Instance.IsActive && BottomMenu.Instance!.IsActive && Wubbix.Ui.CommonUIManager.Instance!.Node.ActiveInScene);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Listeners_hear_of_every_change_even_to_the_same_room()
    {
        var heard = new List<GameStateChangedSignal>();
        SignalBus.Instance.AddListener<GameStateChangedSignal>(heard.Add);
        // The game is already in Play, so this gives the signal from Play to Play.
        manager.SetAppState(State.Play);
        manager.SetAppState(State.Eat);
        manager.SetAppState(State.StickersShow);
        manager.SetAppState(State.Wash);
        // The way back from Wash leads to Eat: showing stickers is passed over as a place to
        // return to.
        manager.RestorePrevState();
        Assert.Equal(
            [new(State.Play, State.Play), new(State.Play, State.Eat), new(State.Eat, State.StickersShow), new(State.StickersShow, State.Wash), new(State.Wash, State.Eat)],
            heard);
    }

    [Fact]
    public void While_a_game_is_on_its_way_no_other_tap_counts()
    {
        List<State> rooms = [];
        SignalBus.Instance.AddListener<GameStateChangedSignal>(change => rooms.Add(change.To));
        // The finger goes down on the button before the game opens and is lifted afterwards. If
        // that still counted as a tap, Eat would appear among the rooms next to Game.
        game.Hold(BottomMenu.Instance!.MenuButtonEat.ButtonHolder);
        game.StepSeconds(.1f);
        MinigameTable.Zazere.Open();
        game.Stage.Fingers.Lift(0, game.Stage.Fingers.Active[0].Position);
        game.StepSeconds(1);
        Assert.Equal([State.Game], rooms);
        // The lock on taps must also be gone once the game has arrived.
        Assert.True(FlowManager.Instance!.Ways.Interactable);
    }

    [Fact]
    public void A_wheel_that_comes_with_a_game_takes_its_place_and_leaves_the_pet_in_its_room()
    {
        MinigameTable.Zazere.Open();
        // The wheel is opened before the game has had a single step, so both are on their way at
        // the same time.
        LuckyWheelManager.OpenLuckyWheel();
        game.StepSeconds(1);
        Assert.False(AppManager.CurrentGame!.Node.Active);
        LuckyWheelController.LuckyWheel!.Leave();
        game.StepSeconds(1);
        Assert.True(manager.HasMenus);
        Assert.NotNull(Camera.Main);
    }

    [Fact]
    public void A_sleeping_pet_is_not_dressed()
    {
        // The sleep is set on the status, not on the manager, which has to follow by itself.
        PetStatus.SetSleep(true);
        Assert.Equal(State.Sleep, manager.GetAppState());
        game.Tap(BottomMenu.Instance!.MenuButtonDress.ButtonHolder);
        Assert.Equal(State.Sleep, manager.GetAppState());
        PetStatus.SetSleep(false);
        game.Tap(BottomMenu.Instance.MenuButtonDress.ButtonHolder);
        Assert.Equal(State.Dress, manager.GetAppState());
    }

    [Fact]
    public void A_gauge_pays_once_when_it_has_filled_and_then_rests()
    {
        PetStatus.Happiness = .5f;
        game.StepSeconds(1);
        int coins = UserData.Coins;
        PetStatus.AddHappiness(1);
        // After .05 seconds nothing is paid yet; the coins come within the next two seconds.
        game.StepSeconds(.05f);
        Assert.Equal(coins, UserData.Coins);
        game.StepSeconds(2);
        int paid = UserData.Coins - coins;
        Assert.True(paid > 0);
        float happiness = PetStatus.Happiness;
        // Twenty more seconds may change neither coins nor happiness. The comparison is exact, so
        // even a tiny loss would fail.
        game.StepSeconds(20);
        Assert.Equal((coins + paid, happiness), (UserData.Coins, PetStatus.Happiness));
    }

    /// <summary>
    /// Mode 0 shows nothing, mode 1 shows ads at startup, and mode 2 shows them at a pause but not
    /// at startup. Even where ads are allowed, only two of five chances bring one.
    /// </summary>
    [Theory]
    [InlineData("0", "pause", 5, 0)]
    [InlineData("1", "startup", 5, 2)]
    [InlineData("2", "startup", 5, 0)]
    [InlineData("2", "pause", 5, 2)]
    public void New_players_are_not_greeted_with_ads(string mode, string source, int chances, int ads)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["AppOpenAdMode"] = mode });
        // Count asks the manager once for each chance, and each call can change the answer to the
        // next.
        Assert.Equal(ads, Enumerable.Range(0, chances).Count(_ => manager.ShowAppOpenAd(source)));
    }
}
