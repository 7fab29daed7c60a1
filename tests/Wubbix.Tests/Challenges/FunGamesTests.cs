/*
 * Plays the guessing, painting, greenscreen and monster games on the pet's own slime, by finger
 * and by direct calls, and tests two helpers without touching the screen. The constructor starts a
 * game and notes how the pet looks before any minigame borrows it. Tests then read pixels of the
 * slime's skin to see what a game has done, and most end with AssertPetIsBack, which compares the
 * pet with that note. Time moves in explicit steps, so the seconds given to StepSeconds and Stir
 * are part of what is tested.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Challenges;

/// <summary>The games with the live slime are played by finger in the whole game.</summary>
public sealed class FunGamesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fun").FullName;
    /// <summary>
    /// Not readonly, because one test replaces the game with one that has other remote values.
    /// </summary>
    private StartedGame game;
    private readonly string pet;

    public FunGamesTests()
    {
        game = StartedGame.WithOldFriend(folder);
        AdManager.Trouble = Trouble.NeverAnswers;
        // Must be taken before a minigame starts, or the borrowed look would pass for the pet's
        // own.
        pet = LentBody.Describe();
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Looked up anew at each use, since a minigame may put another texture on the slime. Whoever
    /// wants to compare later needs a copy.
    /// </summary>
    private static SKBitmap Skin => Slimer.Instance!.Material!.MainTexture!;

    [Fact]
    public void TheColorIsStirredOutOfTheJelly()
    {
        var guessing = GuessingGame.Instance!;
        guessing.Init();
        game.StepSeconds(1);
        var neutral = Skin.GetPixel(128, 128);
        game.Tap(Find("GuessLeft"));
        // The three strokes belong to one round. After 4.8 seconds the middle is still neutral,
        // after 4 more it is white, and after another 9 the guess is decided.
        Stir(4.8f);
        Assert.Equal(neutral, Skin.GetPixel(128, 128));
        Stir(4);
        AssertNear(SKColors.White, Skin.GetPixel(128, 128));
        Stir(9);
        // Exactly one of the two panels may show.
        Assert.True(Find("GuessCorrectPanel").Active ^ Find("GuessWrongPanel").Active);
        game.StepSeconds(5);
        bool isRight = Find("GuessCorrectPanel").Active;
        // Which colour is right isn't fixed here, so the test accepts either outcome and works out
        // the pay from the panel it sees.
        int pay = isRight ? Economics.Instance.CreditsGuess : 0;
        Assert.Equal(pay, Economics.Instance.Credits);
        // White has no saturation, so this shows that the jelly has taken on a colour; the next
        // line shows that it is much the same in two places.
        Assert.True(GameUtils.GetVector3ColorHSV(Skin.GetPixel(128, 128)).Y > .3f);
        AssertNear(Skin.GetPixel(128, 128), Skin.GetPixel(128, 60), reach: 60);

        game.Tap(Find(isRight ? "GuessCorrectPanel" : "GuessWrongPanel").Find("DoneButton")!);
        game.StepSeconds(1);
        // Closing the panel must not pay a second time.
        Assert.Equal(pay, Economics.Instance.Credits);
        AssertPetIsBack();
    }

    [Fact]
    public void WhoGivesUpIsAskedFirstAndGetsNothing()
    {
        GuessingGame.Instance!.Init();
        game.StepSeconds(1);
        game.Tap(Find("GuessRight"));
        Stir(1);
        // A tap here only brings up the question; the game stays active until Yes is pressed.
        game.Tap(Find("GuessButtons"));
        game.StepSeconds(1);
        Assert.True(GuessingGame.Instance.IsActive);
        game.Tap(Find("GuessPanel").Find("YesButton")!);
        game.StepSeconds(1);
        Assert.Equal(0, Economics.Instance.Credits);
        AssertPetIsBack();
    }

    [Fact]
    public void AFilmBringsTheNextGuessWhereGuessesAreCounted()
    {
        // The constructor's game has to end before another starts in the same folder with guesses
        // counted.
        game.Dispose();
        game = StartedGame.WithOldFriend(folder, ("GuessMode", "0"));
        var guessing = GuessingGame.Instance!;
        guessing.ChargeGuess();
        // With the one guess spent, the next is twenty minutes away.
        Assert.Equal((0, 1200), (guessing.GetAvailableGuessCount(), guessing.GetSecondsToNextGuess()));
        TestAds.Begin();
        guessing.Play();
        // A skipped film earns nothing, so the game stays closed; the second film, watched to the
        // end, opens it.
        TestAds.Skip();
        Assert.False(guessing.IsActive);
        guessing.Play();
        TestAds.WatchToTheEnd();
        // The count is still 1 while the game is open, so opening it doesn't use up the guess.
        Assert.Equal((true, 1), (guessing.IsActive, guessing.GetAvailableGuessCount()));
    }

    [Fact]
    public void NeighborsOnThePaletteNeverMeet()
    {
        var random = new Random(1);
        // The distance goes round the palette: from 6 to 1 it is (1 - 6 + 7) % 7 = 2. The missing
        // values are 0, the same colour, and 1 and 6, the neighbours on either side. The fixed
        // seed makes the picks repeat.
        var distances = Enumerable.Range(0, 2000).Select(_ => GuessingGame.PickOptions(7, random)).Select(pick => (pick.Wrong - pick.Correct + 7) % 7);
        Assert.Equal([2, 3, 4, 5], distances.Distinct().Order());
    }

    [Fact]
    public void AStrokeGrowsWhileTheFingerMoves()
    {
        ColorizeSlime.Instance!.Init();
        game.StepSeconds(1);
        // The game paints while the test goes on, so the comparison needs the skin as it was
        // before the first touch.
        var before = Skin.Copy();
        game.Stage.Fingers.Press(0, new(300, 950));
        game.StepSeconds(1);
        var (size, dab) = Changed(before);
        // A finger that rests for a second leaves a dab of 10 to 19 rows.
        Assert.InRange(size, 10, 19);
        Assert.True(dab > 0);
        // 120 steps of a thirtieth of a second make a stroke of four seconds, over which the
        // painted part must grow to at least 40 rows.
        for (int x = 300; x > 60; x -= 2)
        {
            game.Stage.Fingers.Move(0, new(x, 950));
            game.StepSeconds(1 / 30f);
        }
        Assert.InRange(Changed(before).Height, 40, 45);
        Assert.Equal(0, Find("ColorizePanel").Find("StartPanel")!.Get<Group>()!.Opacity);
        game.Stage.Fingers.Lift(0, new(60, 950));
        game.StepSeconds(1);

        game.Tap(Find("ColorizePanel").Find("DoneButton")!);
        game.StepSeconds(1);
        Assert.Equal(FirebaseHelper.GetInt("CreditsFun", 250), Economics.Instance.Credits);
        // Both saves go through without a full second between them, so a file name that only
        // counts seconds would lose one picture.
        for (int i = 0; i < 2; i++)
        {
            // The button can be pressed once for each picture; two pictures within a second are two files.
            FunDonePanel.Instance!.OnSave();
            while (AppManager.IsBusy) game.StepSeconds(.01f);
        }
        Assert.Equal(2, Directory.GetFiles(PictureFolder.Place).Length);
        game.Tap(Find("FunDonePanel").Find("Share")!);
        using (var shared = SKBitmap.Decode(Path.Combine(folder, "paintshare.jpg")))
        {
            Assert.Equal((960, 2080), (shared.Width, shared.Height));
            // The red letters of the game's name, in the corner.
            Assert.Contains(Enumerable.Range(560, 360), x => shared.GetPixel(x, 1935) is { Red: > 220, Green: < 130 });
        }
        game.Tap(Find("FunDonePanel").Find("CloseButton")!);
        game.StepSeconds(1);
        AssertPetIsBack();
    }

    [Theory]
    [InlineData(768, 1024, .5f, 1024)]
    [InlineData(1024, 768, .5f, 1024)]
    [InlineData(300, 1000, .5f, 571)]
    public void TallPicturesGetSides(int width, int height, float screenShape, int widened)
    {
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        picture.Erase(SKColors.Teal);
        var wide = PictureFitting.Widen(picture, screenShape);
        Assert.Equal((widened, height), (wide.Width, wide.Height));
        // The left edge has the picture's colour, so the added sides are filled and not blank. A
        // picture that is wide already, 1024 by 768, keeps its width.
        Assert.Equal(SKColors.Teal, wide.GetPixel(0, height / 2));
    }

    [Fact]
    public void APictureIsWornUntilThePetWantsItsBodyBack()
    {
        var greenscreen = Greenscreen.Instance!;
        greenscreen.Init();
        game.StepSeconds(1);
        // Null stands for no picture and leaves the game waiting in Init.
        greenscreen.SetGreenscreen(null);
        Assert.Equal(Greenscreen.State.Init, greenscreen.CurrentState);
        using var picture = new SKBitmap(600, 1300, SKColorType.Rgba8888, SKAlphaType.Opaque);
        picture.Erase(SKColors.Red);
        greenscreen.SetGreenscreen(picture);
        game.StepSeconds(1);
        // The skin has become strongly coloured, as the red picture is now worn.
        Assert.True(GameUtils.GetVector3ColorHSV(Skin.GetPixel(256, 256)).Y > .5f);
        greenscreen.OnClose();
        game.StepSeconds(1);
        game.Tap(Find("FunDonePanel").Find("CloseButton")!);
        game.StepSeconds(1);
        // A picture that comes too late is ignored.
        greenscreen.SetGreenscreen(picture);
        AssertPetIsBack();
    }

    [Fact]
    public void TheBackButtonClosesTheListOfPicturesFirst()
    {
        using var picture = new SKBitmap(60, 130);
        Directory.CreateDirectory(PictureFolder.Place);
        // The file must be there before the list opens, and the inner using closes it so that it
        // can be read.
        using (var file = File.Create(Path.Combine(PictureFolder.Place, "mine.png"))) picture.Encode(file, SKEncodedImageFormat.Png, 100);
        Greenscreen.Instance!.Init();
        game.StepSeconds(1);
        game.Tap(Find("InstructionsPanel").Find("SelectButton")!);
        game.StepSeconds(4);
        Assert.True(Find("PicturePicker").Active);
        game.Stage.Keys.Press(Key.Back);
        game.StepSeconds(1);
        // Back closes the list alone; the game behind it is still in Init.
        Assert.Equal((false, Greenscreen.State.Init), (Find("PicturePicker").Active, Greenscreen.Instance.CurrentState));
    }

    [Fact]
    public void TheMonsterYawnsWhenItIsLeftAlone()
    {
        MonsterSlime.Instance!.Init();
        // Left alone, the mouth is closed at 4.5 seconds, open at 5.3 and closed again at 7.3. A
        // tap then opens it within a fifth of a second.
        game.StepSeconds(4.5f);
        var open = Find("MonsterChildren").Find("Open")!;
        Assert.False(open.Active);
        game.StepSeconds(.8f);
        Assert.True(open.Active);
        game.StepSeconds(2);
        Assert.False(open.Active);
        game.Tap(300, 300);
        game.StepSeconds(.2f);
        Assert.True(open.Active);
        MonsterSlime.Instance.OnClose();
        game.StepSeconds(1);
        AssertPetIsBack();
    }

    private void AssertPetIsBack()
    {
        // Call this after the closing steps have had their time. It checks the body, the app's
        // state, the face, the leftover scenery and the errors, because a game may give back one
        // and forget another.
        Assert.Equal((pet, WubbixManager.State.Play), (LentBody.Describe(), WubbixManager.Instance!.GetAppState()));
        Assert.True(Find("PetFaceChildren").ActiveInScene);
        Assert.False(Find("JellyFace").Active || Find("Kitchen").Active);
        Assert.Empty(game.Errors);
    }

    /// <summary>A finger goes round near the middle of the bowl.</summary>
    private void Stir(float seconds)
    {
        // The circle has a radius of 12 and turns 8 radians a second, so 4.8 seconds make about
        // six rounds. Small steps of a sixtieth keep the finger's path round.
        var middle = new Vector2(300, 700);
        game.Stage.Fingers.Press(0, middle);
        for (float t = 0; t < seconds; t += 1 / 60f)
        {
            var (sin, cos) = MathF.SinCos(8 * t);
            game.Stage.Fingers.Move(0, middle + 12 * new Vector2(cos, sin));
            game.StepSeconds(1 / 60f);
        }
        game.Stage.Fingers.Lift(0, middle);
        game.StepSeconds(.05f);
    }

    /// <summary>How high the painted part of the skin is, and how many pixels it has.</summary>
    private static (int Height, int Count) Changed(SKBitmap before)
    {
        // Both pictures must have the same size. Pixels run row by row, so the first and last
        // changed index give the height: with a width of 256, indexes 1000 and 3600 give 2600 /
        // 256 + 1 = 11. An unchanged skin gives zeros, which also avoids indexing an empty array.
        var (old, now) = (before.Pixels, Skin.Pixels);
        int[] changed = [.. Enumerable.Range(0, now.Length).Where(i => old[i] != now[i])];
        return changed.Length == 0 ? (0, 0) : ((changed[^1] - changed[0]) / Skin.Width + 1, changed.Length);
    }

    /// <summary>
    /// The differences of the three channels are added up: against white, a pixel of 253, 252, 253
    /// is 7 away and passes the default of 8.
    /// </summary>
    private static void AssertNear(SKColor expected, SKColor actual, int reach = 8) =>
        Assert.True(Math.Abs(expected.Red - actual.Red) + Math.Abs(expected.Green - actual.Green) + Math.Abs(expected.Blue - actual.Blue) <= reach, $"{actual} instead of {expected}");

    private Node Find(string name) => game.Find(name);
}
