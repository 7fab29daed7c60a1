/*
 * Plays the slime creator by taps and strokes in a started game and checks its states, the
 * credits, the stored slimes and the pet that comes back. Open enters at ProtoSelect; Tap and Stir
 * act and then assert the state reached, while GoTo hurries to a given state with the debug skip.
 * Describe puts look, feel and sound into one string, so comparing two strings shows whether a
 * slime was restored. The game works in a temporary folder, which lets tests close it and start
 * again on the same data.
 */
using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;
using Wubbix.Tests.App;
using State = Wubbix.Slime.SlimeCreator.State;

namespace Wubbix.Tests.Slime;

/// <summary>Slime is cooked by finger in the whole game.</summary>
public sealed class SlimeCreatorTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("creator").FullName;
    /// <summary>
    /// Not readonly, because some tests close the game and start another on the same folder;
    /// Dispose then closes the latest one.
    /// </summary>
    private StartedGame game;

    public SlimeCreatorTests()
    {
        // Mode 0 keeps the label step at the end; with 1 the creator finishes without it.
        game = StartedGame.WithOldFriend(folder, ("FastDIYEndMode", "0"));
        // The first slime has rules of its own.
        game.Stage.Preferences.SetInt("ACTR-CreateDone", 1);
        // These cards must be won before they can be chosen; a card not won only shows a message.
        foreach (string won in (string[])["proto.__proto_jiggly", "deco.__deco_hearts", "deco.__deco_stars"]) game.Stage.Preferences.SetInt("AlbumUnlock." + won, 1);
        AdManager.Trouble = Trouble.NeverAnswers;
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static SlimeCreator Creator => SlimeCreator.Instance!;
    private static Slimer Slimer => Slimer.Instance!;

    [Fact]
    public void ASlimeIsMadeFromTheFirstCardToItsJar()
    {
        // Taken before Open, because the creator works on the same Slimer that shows the pet.
        string pet = Describe(Slimer);
        int credits = Economics.Instance.Credits;
        Open();

        Tap("CreateProtoButton-Jiggly", State.ProtoStir);
        Tap("CreateUndoButton", State.ProtoSelect);
        Tap("CreateProtoButton-Jiggly", State.ProtoStir);
        Stir(State.ColorSelect);
        // Undo works during the stirring and also after it, when it throws away the finished body
        // and returns to the body cards.
        Tap("CreateUndoButton", State.ProtoSelect);
        Tap("CreateProtoButton-Watery", State.ProtoStir);
        Stir(State.ColorSelect);

        // The slime gets a second to settle before it is described, here and after each undo, so
        // that the strings can be compared.
        game.StepSeconds(1);
        string mixed = Describe(Slimer);
        Tap("CreateProtoColorButton-BerryPink", State.ColorStir);
        Tap("CreateUndoButton", State.ColorSelect);
        game.StepSeconds(1);
        Assert.Equal(mixed, Describe(Slimer));
        Tap("CreateProtoColorButton-BerryPink", State.ColorStir);
        Stir(State.ChildrenSelect);

        game.StepSeconds(1);
        string coloured = Describe(Slimer);
        // Choosing a decoration or its colour only previews it, so the state stays the same until
        // ConfirmButton starts the stirring.
        Tap("CreateDecoButton-Hearts", State.ChildrenSelect);
        Tap("CreateDecoColorButton-unicorn", State.ChildrenSelect);
        Tap("ConfirmButton", State.ChildrenStir);
        Tap("CreateUndoButton", State.ChildrenSelect);
        game.StepSeconds(1);
        // Undo during the stirring takes back both the decoration and its colour.
        Assert.Equal(coloured, Describe(Slimer));
        Tap("CreateDecoButton-Hearts", State.ChildrenSelect);
        Tap("ConfirmButton", State.ChildrenStir);
        Stir(State.ChildrenSelect);
        Tap("CreateDecoButton-Stars", State.ChildrenSelect);
        Tap("CreateUndoButton", State.ChildrenSelect);
        // Undo on the cards removes just the previewed stars; the hearts stirred in before remain.
        Assert.Single(Slimer.DecoData);
        Tap("CreateDecoButton-Stars", State.ChildrenSelect);
        Tap("ConfirmButton", State.ChildrenStir);
        // Two decorations are the limit, so the label comes next without another choice.
        Stir(State.LabelSelect);

        game.Tap(Find("LabelInput"));
        game.Stage.Keys.Type("Heartbeat");
        game.StepSeconds(.2f);
        Tap("CreateLabelOkButton", State.LabelSelect);
        // The 800 and 500 credits are booked while the state is still LabelSelect, before the
        // collector shows their sum.
        Assert.Equal(credits + 800 + 500, Economics.Instance.Credits);
        game.StepSeconds(.5f);
        Assert.Equal("+1,300", CoinCollector.Instance!.Node.Find("CoinsSumText")!.Get<Label>()!.Text);
        Tap("DoneButton", State.Inactive);

        Assert.Equal((pet, WubbixManager.State.Play), (Describe(Slimer), WubbixManager.Instance!.GetAppState()));
        Open();
        game.Tap(Find("ShelfLeft").Children[1].Children[0]);
        game.StepSeconds(.3f);
        Assert.Equal("BerryPink", ColourName());
        // A new gallery lists the kept slime first, with its label and marked as the user's own.
        var kept = new SlimeGalleryBasic().SlimeListElems[0];
        Assert.Equal(("Heartbeat", true), (kept.Label, kept.IsUser));
        Slimer.ChangeSlime(kept);
        // Loading the kept slime brings back both decorations, in the order they were stirred in,
        // and the colour.
        Assert.Equal(("__deco_hearts __deco_stars", "BerryPink"), (string.Join(' ', Slimer.DecoData.Select(deco => deco.DecoName)), ColourName()));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(State.ProtoSelect)]
    [InlineData(State.ProtoStir)]
    [InlineData(State.ColorSelect)]
    [InlineData(State.ColorStir)]
    [InlineData(State.ChildrenSelect)]
    [InlineData(State.ChildrenStir)]
    [InlineData(State.LabelSelect)]
    public void WhoeverStopsGetsThePetBack(State state)
    {
        string pet = Describe(Slimer);
        Open();
        GoTo(state);
        game.Tap(Find("CreateCloseButton"));
        game.StepSeconds(.6f);
        // No must leave the player at the same step; only Yes ends the creation.
        Tap("NoButton", state);
        game.Tap(Find("CreateCloseButton"));
        game.StepSeconds(.6f);
        Tap("YesButton", State.Inactive);
        Assert.Equal((pet, WubbixManager.State.Play), (Describe(Slimer), WubbixManager.Instance!.GetAppState()));
        Assert.True(Find("PetFaceChildren").ActiveInScene);
        Assert.False(Find("CreatePanel").Active);
        // The close request that was declined is not counted: one start, one cancel and no
        // finished slime.
        Assert.Equal((1, 0, 1), (game.Count("CreateStart1"), game.Count("CreateDone"), game.Count("CreateCancel")));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("0")]
    [InlineData("1")]
    public void ASlimeThatCantBeKeptIsTold(string leavesLabelOut)
    {
        string pet = Describe(Slimer);
        // A file stands where the slimes should lie.
        Directory.Delete(SlimeStorage.GetPersistentFilePath(), recursive: true);
        // The trailing slash is cut off because a path ending in one can't name a file.
        File.WriteAllText(SlimeStorage.GetPersistentFilePath().TrimEnd('/'), "");
        int credits = Economics.Instance.Credits;
        Open();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["FastDIYEndMode"] = leavesLabelOut });
        // Without the label step the creator tries to keep the slime right after the last stirring
        // and ends by itself.
        GoTo(leavesLabelOut == "1" ? State.Inactive : State.LabelSelect);
        if (leavesLabelOut == "0") Tap("CreateLabelSkipButton", State.Inactive);
        // A failed save gives the pet back, pays nothing and counts as a cancel.
        Assert.Equal((pet, credits), (Describe(Slimer), Economics.Instance.Credits));
        Assert.True(Find("InAppMessage").ActiveInScene);
        Assert.Equal((0, 1), (game.Count("CreateDone"), game.Count("CreateCancel")));
    }

    [Fact]
    public void TheFirstSlimeLeadsStraightToItsJar()
    {
        // Zero finished slimes switches on the rules for the first one: no close or undo button,
        // no card for no decoration, and a single decoration before the label.
        game.Stage.Preferences.SetInt("ACTR-CreateDone", 0);
        Open();
        Assert.False(Find("CreateCloseButton").Active || Find("CreateUndoButton").Active);
        GoTo(State.ChildrenSelect);
        Assert.False(Find("CreateDecoButton-None").Active);
        // The back key still asks whether to stop, although the close button is hidden.
        game.Stage.Keys.Press(Key.Back);
        game.StepSeconds(.6f);
        Tap("NoButton", State.ChildrenSelect);
        Tap("CreateDecoButton-Hearts", State.ChildrenSelect);
        Tap("ConfirmButton", State.ChildrenStir);
        Stir(State.LabelSelect);
    }

    /// <summary>Two fingers can tap both.</summary>
    [Fact]
    public void WhoeverWantsNothingInsideGetsNothingThatWasOnlyLookedAt()
    {
        Open();
        GoTo(State.ChildrenSelect);
        // Called directly with no step between, as two taps at the same moment would be. The later
        // choice of nothing must remove the hearts that were only previewed.
        Creator.OnCreateChildren(CreateData.Instance.AllDecos["__deco_hearts"]);
        Creator.OnCreateChildren(CreateData.Instance.AllDecos[CreateElement.NONE]);
        Stir(State.LabelSelect);
        Assert.Empty(Slimer.DecoData);
    }

    [Fact]
    public void LettersSayWhatThePlayerWrites()
    {
        Open();
        GoTo(State.ChildrenSelect);
        Tap("CreateDecoButton-Letters", State.ChildrenSelect);
        game.Tap(Find("Preview"));
        game.Stage.Keys.Type("Mo🐙mi");
        game.StepSeconds(.2f);
        Tap("ConfirmButton", State.ChildrenStir);
        // The emoji is dropped and three letters are kept, so Mo🐙mi becomes Mom.
        Assert.Equal("Mom", Slimer.CurDeco!.Letters);
    }

    [Fact]
    public void AWindowThatIsClosedInTheMiddleChangesNothing()
    {
        string pet = Describe(Slimer);
        Open();
        GoTo(State.ChildrenStir);
        game.Dispose();
        // Errors are read before game is replaced, since the new game has its own list.
        Assert.Empty(game.Errors);
        game = StartedGame.WithOldFriend(folder);
        // The unfinished slime left no file, and the pet is the one from before.
        Assert.Equal((pet, 0), (Describe(Slimer), new SlimeGalleryBasic().GetUserSlimeCount()));
    }

    [Fact]
    public void ASlimeIsKeptAndPaidOnceAlsoWhenTheGameEndsWhileItIsCheered()
    {
        int credits = Economics.Instance.Credits;
        Open();
        GoTo(State.LabelSelect);
        Tap("CreateLabelSkipButton", State.LabelSelect);
        // The state is still LabelSelect here, so the game closes in the middle of the cheering.
        // Slime and credits must be stored by then, and the restart must not pay again.
        game.Dispose();
        game = StartedGame.WithOldFriend(folder);
        Assert.Equal((1, credits + 800 + 500), (new SlimeGalleryBasic().GetUserSlimeCount(), Economics.Instance.Credits));
    }

    [Theory]
    [InlineData("Honey 🍯 party", "Honey  party")]
    [InlineData("A very long name for a jar", "A very long name for")]
    [InlineData("क्षि", null)]
    public void NamesFitOntoTheLabelAndIntoTheFileName(string written, string? kept)
    {
        // A null expectation means that only the file name length matters. That case repeats a
        // letter built from several code points 30 times, to try the limit on text that is longer
        // than it looks.
        string label = SlimeCreator.NormalizeLabelText(kept is null ? string.Concat(Enumerable.Repeat(written, 30)) : written);
        // The emoji goes but the spaces around it stay, which leaves two in a row. The long name
        // is cut after 20 characters.
        if (kept is not null) Assert.Equal(kept, label);
        Assert.InRange(SlimeStorage.CreateUserFname(Wubbix.Slime.Slimer.CreateSlimeUUID(), true, true, label, "heart", "00001=01_").Length, 60, 240);
    }

    [Fact]
    public void EverythingThatIsStirredInIsThere()
    {
        var pours = game.Stage.One<PourBook>().Recipes;
        var sounds = game.Stage.Sounds;
        var looks = game.Stage.One<SlimeLooks>();
        Assert.All(CreateData.Instance.Ingredients, ingredient =>
        {
            Assert.Contains(ingredient.Particles, pours.Keys);
            // An empty audio or overlay name means the ingredient has none, so only names that are
            // filled in must be found.
            Assert.True(ingredient.Audio.Length == 0 || sounds.Clip(ingredient.Audio) is not null, ingredient.Name);
            Assert.True(ingredient.OverlayMaterial.Length == 0 || looks.Material(ingredient.OverlayMaterial) is not null, ingredient.Name);
        });
        // Each pour needs a picture of its vessel, a second one with -pouring added to the name,
        // and one for each of its bits.
        Assert.All(pours.Values, pour => Assert.All([pour.Vessel, pour.Vessel + "-pouring", .. pour.Bits], picture => Assert.True(game.Stage.Pictures.Has(picture), picture)));
        Assert.All(CreateData.Instance.Protos, body => Assert.All(body.IngredientActions, action => Assert.Contains(action.Ingredient, CreateData.Instance.AllIngredients.Keys)));
    }

    private void Open()
    {
        WubbixManager.Instance!.OpenCreator();
        game.StepSeconds(1);
        Assert.Equal(State.ProtoSelect, Creator.CurrentState);
    }

    /// <summary>The quickest way, as testers go it.</summary>
    private void GoTo(State state)
    {
        (State At, string Card, string Confirm)[] steps =
        [
            (State.ProtoSelect, "CreateProtoButton-Watery", ""), (State.ColorSelect, "CreateProtoColorButton-BerryPink", ""),
            (State.ChildrenSelect, "CreateDecoButton-Hearts", "ConfirmButton"), (State.ChildrenSelect, "CreateDecoButton-Stars", "ConfirmButton"),
        ];
        foreach (var (at, card, confirm) in steps)
        {
            // Checked before the card and again after it, so both a choosing and a stirring state
            // can be the goal. ChildrenStir, for example, stops at the hearts.
            if (Creator.CurrentState == state) return;
            Assert.Equal(at, Creator.CurrentState);
            game.Tap(Find(card));
            game.StepSeconds(.6f);
            if (confirm.Length > 0) game.Tap(Find(confirm));
            game.StepSeconds(.3f);
            if (Creator.CurrentState == state) return;
            // Skip is held for a second to finish the stirring, then released before the next card
            // so that it doesn't act on the following step.
            DebugPanel.SkipPressed = true;
            game.StepSeconds(1);
            DebugPanel.SkipPressed = false;
            game.StepSeconds(1);
        }
        Assert.Equal(state, Creator.CurrentState);
    }

    private void Tap(string name, State then)
    {
        game.Tap(Find(name));
        game.StepSeconds(.7f);
        Assert.Equal(then, Creator.CurrentState);
    }

    [Fact]
    public void ACardThatThePlayerHasNotWonTellsWhereItComesFrom()
    {
        Open();
        // Glittery is not among the cards won in the constructor, so the tap must not start the
        // stirring.
        Tap("CreateProtoButton-Glittery", State.ProtoSelect);
        Assert.True(game.Find("InAppMessage").Active);
    }

    /// <summary>Strokes the slime until the step is done.</summary>
    private void Stir(State then)
    {
        // Strokes go to and fro between 200 and 400. After 60 of them the loop gives up, and the
        // assertion reports a step that never finishes.
        for (int i = 0; i < 60 && Creator.CurrentState != then; i++) game.Stroke(i % 2 == 0 ? 200 : 400, 540, i % 2 == 0 ? 400 : 200, 680, 14);
        Assert.Equal(then, Creator.CurrentState);
        game.StepSeconds(1.2f);
    }

    /// <summary>
    /// Searches each loaded scene and also finds inactive nodes, which lets tests check that
    /// something is hidden. First throws when no scene has the name.
    /// </summary>
    private Node Find(string name) => game.Stage.Scenes.All.SelectMany(scene => scene.Roots).Select(root => root.Find(name)).First(node => node is not null)!;

    /// <summary>
    /// Compared as SKColor because the slimer holds another colour type. A colour outside the
    /// catalogue gives an empty name.
    /// </summary>
    private static string ColourName() => CreateData.Instance.ProtoColors.Find(colour => (SkiaSharp.SKColor)Slimer.TextureOverrideColor == colour.Color)?.Name ?? "";

    /// <summary>How it looks, feels and sounds.</summary>
    private static string Describe(Slimer slimer) => string.Join(' ',
        slimer.SlimeName, (SkiaSharp.SKColor)slimer.TextureOverrideColor, slimer.Materials.Length, string.Join(',', slimer.DecoData.Select(deco => deco.DecoName)),
        slimer.PhysicsSpeed, slimer.RelativeMovementConstraint, slimer.FingerPressStrength, slimer.RefractionLevel, slimer.BubbleFrequency, slimer.VelocityDecay,
        slimer.DirectionalLight.Color, slimer.DirectionalLight.Intensity, slimer.AudioSlimeMove.Clip?.Name, slimer.AudioSlimeMove.Pitch, slimer.Node.Position, slimer.MainCamera!.Size, slimer.Bowl.Active);
}
