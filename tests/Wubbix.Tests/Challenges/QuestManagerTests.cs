/*
 * Cooks quest recipes in a running game by tapping cards and buttons, and checks states, credits,
 * hints, kept slimes and the return of the pet. A test calls Begin first, which starts the game
 * and sets the player's level. Start then opens a level and presses Go, and Pick, CookMeadow or
 * GoTo lead through the cards. A recipe runs from Preview through selecting and stirring to
 * Summary, and WaitFor steps the game until a state is reached or fails the test.
 */
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;
using Wubbix.Tests.App;
using State = Wubbix.Challenges.QuestManager.State;

namespace Wubbix.Tests.Challenges;

/// <summary>Recipes are cooked by finger in the whole game.</summary>
public sealed class QuestManagerTests : IDisposable
{
    /// <summary>
    /// Positions in the shipped list of levels. The card names in the tests fit these recipes, so
    /// moving a level in the data breaks them.
    /// </summary>
    private const int Sweetheart = 4, Meadow = 5, Punch = 10;

    private readonly string folder = Directory.CreateTempSubdirectory("quest").FullName;
    /// <summary>
    /// Begin fills this in, as the tests need different remote values. Dispose relies on it too, so
    /// no test may leave Begin out.
    /// </summary>
    private StartedGame game = null!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static QuestManager Quest => QuestManager.Instance!;
    private static Slimer Slimer => Slimer.Instance!;

    [Fact]
    public void TheFirstRecipeIsShownCardByCard()
    {
        Begin(0);
        Quest.OnPlayFromGallery();
        game.StepSeconds(1);
        Assert.True(Find("QuestSplash").Active);
        game.Tap(300, 700);
        game.StepSeconds(1.4f);
        Assert.False(Find("QuestSplash").Active);
        game.Tap(Find("GoButton"));
        game.StepSeconds(1);
        // This recipe opens with the choice of colour; its slime is given.
        WaitFor(State.ColorSelect);
        game.StepSeconds(1);

        game.Tap(Find("QuestTipButtonPanel"));
        game.StepSeconds(1);
        // This tap closes the tip, after which the overlay points to the right card.
        game.Tap(300, 700);
        game.StepSeconds(.6f);
        Assert.True(Find("QuestOnboardPanelOverlay").ActiveInScene);
        game.Tap(Find("QuestProtoColorButton-MintGreen"));
        // The wrong card does nothing while the overlay guides the player.
        Assert.Equal(State.ColorSelect, Quest.CurrentState);
        game.Tap(Find("QuestProtoColorButton-BerryPink"));
        WaitFor(State.Summary);

        // The sound of pouring must not go on into the summary.
        Assert.False(Slimer.AudioPour.IsPlaying);
        Assert.Equal((500, 1), (Economics.Instance.Credits, game.Stage.Preferences.GetInt("QuestCurrentLevel")));
        Assert.StartsWith("__user_00001=30_", Assert.Single(QuestSlimes()).Name);
        game.StepSeconds(5);
        game.Tap(Find("QuestContinueButton"));
        game.StepSeconds(1);
        Assert.Equal((State.Preview, 1), (Quest.CurrentState, QuestManager.CurrentLevelIndex));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void OneWrongPartFailsAndAnotherTryKeepsOneSlime()
    {
        Begin(Meadow);
        // Noted before the quest borrows the slime, to compare once it is closed.
        string pet = LentBody.Describe();
        Start(Meadow);
        CookMeadow("ocean");
        // A failed recipe pays nothing, doesn't move the player on and leaves no slime behind.
        Assert.Equal((0, Meadow), (Economics.Instance.Credits, game.Stage.Preferences.GetInt("QuestCurrentLevel")));
        Assert.Empty(QuestSlimes());
        game.StepSeconds(5.5f);
        game.Tap(Find("RetryButton"));
        game.StepSeconds(1);
        // After a retry the level may be back in its preview; CookMeadow presses Go itself if so.
        CookMeadow("candy");
        game.Tap(Find("QuestCloseButton"));
        game.StepSeconds(1);
        Assert.Equal((pet, WubbixManager.State.Play), (LentBody.Describe(), WubbixManager.Instance!.GetAppState()));
        // The pet now wears the slime from the first win, so cooking the recipe again has to
        // replace a slime that is in use.
        WubbixManager.Instance.BecomeSlime(QuestSlimes()[0]);
        game.StepSeconds(1);
        Start(Meadow);
        CookMeadow("candy");

        // The level has moved on by one although the recipe was won twice.
        Assert.Equal((1000, Meadow + 1), (Economics.Instance.Credits, game.Stage.Preferences.GetInt("QuestCurrentLevel")));
        var kept = Assert.Single(QuestSlimes());
        Assert.Equal(("Sunny meadow", true), (kept.Label, kept.Texture is not null));
        // The replaced slime must not leave its file behind either.
        Assert.Single(Directory.GetFiles(SlimeStorage.GetPersistentFilePath(), "*.slm"));
        game.Tap(Find("QuestCloseButton"));
        game.StepSeconds(1);
        Assert.Equal((kept.Name, kept.Name), (WubbixManager.CurrentSlime, Slimer.SlimeName));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(State.Preview)]
    [InlineData(State.ProtoSelect)]
    [InlineData(State.ProtoStir)]
    [InlineData(State.ColorStir)]
    [InlineData(State.ChildrenSelect)]
    [InlineData(State.ChildrenStir)]
    public void WhoeverLeavesGetsThePetBack(State state)
    {
        Begin(Meadow);
        string pet = LentBody.Describe();
        Start(Meadow);
        GoTo(state);
        game.Tap(Find("QuestCloseButton"));
        game.StepSeconds(.6f);
        // Some steps close at once and others ask first, so Yes is pressed only if the quest is
        // still active.
        if (Quest.IsActive) game.Tap(Find("QuestCancelPanel").Find("YesButton")!);
        game.StepSeconds(1);
        Assert.False(Quest.IsActive || Find("QuestPanel").Active || Find("Kitchen").Active);
        Assert.Equal((pet, WubbixManager.State.Play), (LentBody.Describe(), WubbixManager.Instance!.GetAppState()));
        Assert.True(Find("PetFaceChildren").ActiveInScene);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheQuestionWhetherToStopGoesWithTheLastStep()
    {
        Begin(Meadow);
        Start(Meadow);
        GoTo(State.ChildrenStir);
        game.Tap(Find("QuestCloseButton"));
        // The question doesn't halt the cooking. The stirring runs on behind it, and once the
        // summary comes there is nothing left to stop.
        Assert.True(Find("QuestCancelPanel").Active);
        WaitFor(State.Summary);
        game.StepSeconds(1);
        Assert.False(Find("QuestCancelPanel").Active);
    }

    [Fact]
    public void AWonCapsuleIsOpenedOnce()
    {
        Begin(Sweetheart);
        // The recipe is won twice, but the capsule is counted and reported once.
        for (int i = 0; i < 2; i++)
        {
            Start(Sweetheart);
            Pick("QuestProtoButton-Glittery", State.ColorSelect);
            Pick("QuestProtoColorButton-CandyPink", State.ChildrenSelect);
            Pick("QuestDecoButton-Hearts", State.ChildrenSelect);
            // OK ends the step without a colour for the decoration.
            game.Tap(Find("QuestChildrenColorPanel").Find("OkButton")!);
            WaitFor(State.Summary);
            Assert.Equal(1, GachaManager.GachaCount);
        }
        Assert.Equal(1, game.Count("GachaQuest"));
    }

    [Fact]
    public void WhoeverIsTiredGetsNewEnergyForAFilm()
    {
        Begin(Meadow, ("EnergyActive", "1"));
        // Buys until the purchase is refused, which leaves no energy for a quest.
        while (Economics.Instance.EnergyBuyQuest()) { }
        TestAds.Begin();
        Quest.StartLevel(QuestStartSource.Gallery, showSplash: false, skipAd: true, Meadow);
        game.StepSeconds(1);
        game.Tap(Find("GoButton"));
        game.StepSeconds(1);
        Assert.Equal(State.NoEnergy, Quest.CurrentState);
        game.Tap(Find("AwardButton"));
        // Here even a skipped film earns the energy, and the player is back in the preview.
        TestAds.Skip();
        game.StepSeconds(1);
        Assert.Equal((State.Preview, true), (Quest.CurrentState, Economics.Instance.IsEnergyForQuestAvailable()));
        game.Tap(Find("GoButton"));
        game.StepSeconds(2.2f);
        // Pressing Go has spent the new energy, so the film gave enough for one quest.
        Assert.Equal((State.ProtoSelect, false), (Quest.CurrentState, Economics.Instance.IsEnergyForQuestAvailable()));
    }

    [Fact]
    public void AFilmRevealsOneAnswerForGood()
    {
        Begin(Meadow, ("QuestRewardedMode", "1"));
        TestAds.Begin();
        Start(Meadow);
        game.Tap(Find("QuestHintButtonPanel"));
        game.StepSeconds(1);
        game.Tap(Find("QuestHintConfirm").Find("YesButton")!);
        TestAds.WatchToTheEnd();
        game.StepSeconds(1);
        // The hint is stored for this level and this part, and the overlay shows it at once.
        Assert.True(Find("QuestOnboardPanelOverlay").ActiveInScene && QuestData.ReadHint(Meadow, "proto"));
        game.Tap(Find("QuestProtoButton-Jiggly"));
        WaitFor(State.ColorSelect);
        // One part was revealed, so the overlay is gone when the next part is chosen.
        Assert.False(Find("QuestOnboardPanelOverlay").ActiveInScene);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhereMistakesAreToldTheyAreRefused()
    {
        Begin(Meadow, ("QuestSummaryMode", "3"));
        Start(Meadow);
        game.Tap(Find("QuestProtoButton-Noodly"));
        game.StepSeconds(1);
        // In this mode a wrong card leaves the player where they are, and the mistake is
        // remembered for the rating.
        Assert.Equal(State.ProtoSelect, Quest.CurrentState);
        Pick("QuestProtoButton-Jiggly", State.ColorSelect);
        Pick("QuestProtoColorButton-HoneyYellow", State.ChildrenSelect);
        Pick("QuestDecoButton-Flowers", State.ChildrenSelect);
        // The last right card leads to the summary without OK.
        game.Tap(Find("QuestDecoColorButton-candy"));
        WaitFor(State.Summary);
        // One refused card among the four parts costs one star.
        Assert.Equal(2, Quest.GetStarRating());
    }

    [Fact]
    public void WhoStirsByHandCooksOnlyWhileStirring()
    {
        Begin(Punch, ("StirAutoQuest", "0"));
        Start(Punch);
        game.Tap(Find("QuestProtoButton-Watery"));
        // Four seconds without a finger on the bowl must not finish the stirring.
        game.StepSeconds(4);
        Assert.Equal(State.ProtoStir, Quest.CurrentState);
        // Strokes go to and fro until the state changes, at most 30, so that a stuck game fails
        // and doesn't hang.
        for (int i = 0; i < 30 && Quest.CurrentState == State.ProtoStir; i++) game.Stroke(i % 2 == 0 ? 200 : 400, 600, i % 2 == 0 ? 400 : 200, 700, 14);
        Assert.Equal(State.ColorSelect, Quest.CurrentState);
    }

    [Fact]
    public void AFilmRevealsAllAnswersOfTheLevelThatFailed()
    {
        // The player's own level differs from the one played, so the hints below can't reach
        // Meadow by way of the saved level.
        Begin(Punch);
        Start(Meadow);
        CookMeadow("ocean");
        game.StepSeconds(5);
        // Ads answer from here on; until now their silence kept films out of the way.
        AdManager.Trouble = Trouble.None;
        TestAds.Begin();
        game.StepSeconds(1.2f);
        game.Tap(Find("SolveButton"));
        TestAds.WatchToTheEnd();
        game.StepSeconds(1);
        Assert.Equal(Meadow, QuestManager.CurrentLevelIndex);
        // The parts include the second decoration, though this recipe asks for one.
        Assert.All((string[])["proto", "protoColor", "deco", "decoColor", "deco2", "decoColor2"], element => Assert.True(QuestData.ReadHint(Meadow, element)));
        // GoTo starts the level again from its preview, and the overlay must already show the
        // first answer.
        GoTo(State.ProtoSelect);
        Assert.True(Find("QuestOnboardPanelOverlay").ActiveInScene);
    }

    [Fact]
    public void AfterTheLastRecipeThereIsNothingToCook()
    {
        // A level far past the end of the list must be held at the last one and not run out of
        // range.
        Begin(999);
        int last = QuestData.Instance.Levels.Count - 1;
        Quest.OnPlayFromGallery();
        game.StepSeconds(1);
        Assert.False(Find("QuestSplash").Active);
        Assert.Equal((State.Complete, last, last), (Quest.CurrentState, QuestManager.CurrentLevelIndex, QuestManager.GetCurrentDisplayLevel()));
    }

    private void Begin(int level, params (string, string)[] remote)
    {
        game = StartedGame.WithOldFriend(folder, remote);
        // Written after the game has started and before a quest opens, so that the quest finds
        // this level.
        game.Stage.Preferences.SetInt("QuestCurrentLevel", level);
        AdManager.Trouble = Trouble.NeverAnswers;
    }

    private void Start(int level)
    {
        // The splash and the ad are skipped, so the preview shows the Go button after a second.
        // The 2.2 seconds after it take the game to the first cards.
        Quest.StartLevel(QuestStartSource.Gallery, showSplash: false, skipAd: true, level);
        game.StepSeconds(1);
        game.Tap(Find("GoButton"));
        game.StepSeconds(2.2f);
    }

    private void CookMeadow(string colours)
    {
        // Works both after Start and after a retry. Candy is the right colour for the flowers; any
        // other, such as ocean, spoils just that part.
        if (Quest.CurrentState == State.Preview)
        {
            game.Tap(Find("GoButton"));
            game.StepSeconds(2.2f);
        }
        Pick("QuestProtoButton-Jiggly", State.ColorSelect);
        Pick("QuestProtoColorButton-HoneyYellow", State.ChildrenSelect);
        Pick("QuestDecoButton-Flowers", State.ChildrenSelect);
        game.Tap(Find("QuestDecoColorButton-" + colours));
        game.StepSeconds(.7f);
        game.Tap(Find("QuestChildrenColorPanel").Find("OkButton")!);
        WaitFor(State.Summary);
    }

    private void GoTo(State state)
    {
        // Start ends past the preview, so asking for Preview returns at once, with the quest
        // wherever Start left it.
        if (state == State.Preview) return;
        if (Quest.CurrentState == State.Preview)
        {
            game.Tap(Find("GoButton"));
            game.StepSeconds(2.2f);
        }
        foreach (string card in (string[])["QuestProtoButton-Jiggly", "QuestProtoColorButton-HoneyYellow", "QuestDecoButton-Flowers", "OkButton"])
        {
            // The state is checked before the tap, for the selecting steps, and shortly after it,
            // for the stirring that the tap begins.
            if (Quest.CurrentState == state) return;
            game.Tap(Find(card));
            game.StepSeconds(.3f);
            if (Quest.CurrentState == state) return;
            // Stirring gets up to ten seconds to end before the next card is tapped.
            for (int i = 0; i < 20 && Quest.CurrentState is State.ProtoStir or State.ColorStir; i++) game.StepSeconds(.5f);
            game.StepSeconds(1);
        }
        // Reached only when the cards have run out, and fails unless the last step has led to the
        // wanted state.
        Assert.Equal(state, Quest.CurrentState);
    }

    private void Pick(string card, State then)
    {
        // Choosing a decoration stays in ChildrenSelect, so WaitFor may return at once; the steps
        // around it give the tap and the next cards their time.
        game.Tap(Find(card));
        game.StepSeconds(.1f);
        WaitFor(then);
        game.StepSeconds(1);
    }

    private void WaitFor(State state)
    {
        // Waits at most 100 steps of a tenth, ten seconds of game time. The assertion then names
        // the state in which the game got stuck.
        for (int i = 0; i < 100 && Quest.CurrentState != state; i++) game.StepSeconds(.1f);
        Assert.Equal(state, Quest.CurrentState);
    }

    /// <summary>
    /// Slimes the player made outside a quest don't count.
    /// </summary>
    private static List<SlimeUIElement> QuestSlimes() => SlimeGalleryBasic.Instance.SlimeListElems.FindAll(slime => slime is { IsUser: true, IsQuest: true });

    private Node Find(string name) => game.Find(name);
}
