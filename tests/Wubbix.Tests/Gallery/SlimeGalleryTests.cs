/*
 * Drives the slime gallery of a started game by taps and direct calls, and checks the pet, the
 * shelves and the jars. Save puts a slime on the shelves and gives the pet its own look back, and
 * Jar finds the node to tap by the label on it. The tests share one game, made anew for each test;
 * some dispose it and call Start again on the same folder to see what survives a restart.
 */
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Gallery;

public sealed class SlimeGalleryTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("gallery").FullName;
    /// <summary>
    /// Not readonly, because a test that restarts puts the new game here, and Dispose then ends
    /// that one.
    /// </summary>
    private StartedGame game;

    public SlimeGalleryTests() => game = Start();

    public void Dispose()
    {
        // The game ends before its folder is deleted, as it keeps its files there.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static SlimeGallery Gallery => SlimeGallery.Instance!;

    [Fact]
    public void The_pet_becomes_a_tapped_slime_for_good_and_itself_again_with_a_second_tap()
    {
        string own = Slimer.Instance!.SlimeName;
        string mine = Save("Mine");
        game.Tap(PlayRoomMenu.Instance!.CreatorHolder);
        game.StepSeconds(1);
        game.Tap(Jar("Mine"));
        Gallery.Hide();
        game.StepSeconds(1);
        Assert.Equal((mine, WubbixManager.State.Play), (Slimer.Instance.SlimeName, WubbixManager.Instance!.GetAppState()));

        // Dressing shows the pet's own slime for the time being. The choice itself stays, as the
        // restart below brings the tapped slime back.
        WubbixManager.Instance.SetAppState(WubbixManager.State.Dress);
        Assert.Equal(own, Slimer.Instance.SlimeName);
        game.Dispose();
        game = Start();
        Assert.Equal(mine, Slimer.Instance!.SlimeName);

        game.Tap(PlayRoomMenu.Instance!.CreatorHolder);
        game.StepSeconds(1);
        game.Tap(Jar("Mine"));
        Assert.Equal(own, Slimer.Instance.SlimeName);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_pets_eyelids_have_the_colour_that_a_slime_was_dyed_with()
    {
        var green = SKColorF.FromHsv(120, 80, 80);
        string dyed = Save("Dyed", green);
        WubbixManager.Instance!.BecomeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement(dyed));
        var eyelid = PetFace.Instance!.Node.GetBelow<PetEye>()!.EyelidColor;
        // Compares hues alone, within .01, so the eyelid may be lighter or paler than the dye.
        Assert.Equal(GameUtils.GetColorHue(green), GameUtils.GetColorHue(eyelid), .01f);
    }

    [Fact]
    public void A_new_body_ends_the_slime_of_the_gallery_with_all_that_floats_in_it()
    {
        WubbixManager.Instance!.BecomeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement(Save("Mine")));
        // Gives the gallery slime stars, so that there is something the new body could wrongly
        // take over.
        SlimeStorage.GetDecoration("__deco_stars").ApplyChildren(Slimer.Instance!, reset: true);
        var body = CreateData.Instance.AllProtos["__proto_fluffy"];
        CustomizeElementButton.ApplyElement(body.Type, body, preview: false, keep: false);
        // Must be read before LoadSavedSlime, which brings back the saved pet whose decorations
        // serve as the measure.
        string[] shown = Decorations();
        WubbixManager.Instance.LoadSavedSlime();
        Assert.Equal(Decorations(), shown);

        static string[] Decorations() => [.. Slimer.Instance!.DecoData.Select(deco => deco.ChildMaterials![0]!.MainTx ?? "")];
    }

    [Fact]
    public void Slimes_appear_as_soon_as_they_are_saved_and_go_when_they_are_thrown_away()
    {
        Gallery.Show();
        game.StepSeconds(1);
        // Saved while the gallery is open, so the jar has to appear without another Show.
        Save("New");
        game.StepSeconds(1);
        // The delete button is a sibling of the jar, hence the way through the parent.
        game.Tap(Jar("New").Parent!.Find("DeleteBtn")!);
        game.StepSeconds(1);
        game.Tap(DeleteQuestion.Instance!.Node.Find("DeleteButton")!);
        game.StepSeconds(1);
        Assert.DoesNotContain(SlimeGalleryBasic.Instance.SlimeListElems, slime => slime.Label == "New");
        Assert.Null(FindJar("New"));
    }

    [Theory]
    [InlineData(4, "5", "Next recipe")]
    [InlineData(21, "", "All cooked!")]
    public void The_next_recipe_keeps_its_number_when_the_shelves_are_filled_anew(int cooked, params string[] words)
    {
        // With 4 recipes cooked the button offers number 5; with 21 there is none left and the
        // number is empty.
        game.Stage.Preferences.SetInt("QuestCurrentLevel", cooked);
        Gallery.Show();
        // Saving after Show makes the gallery fill its shelves a second time, which must not
        // change the button.
        Save("New");
        game.StepSeconds(1);
        Assert.Equal(words, Gallery.Node.Find("ListQuestButton")!.GetAllBelow<Label>().Select(static label => label.Text));
    }

    /// <summary>Players can copy and rename the files of their slimes.</summary>
    [Theory]
    [InlineData("Mia; best")]
    [InlineData("!wow")]
    [InlineData("#1")]
    [InlineData("me & you&")]
    public void A_slime_may_have_any_file_name(string name)
    {
        // The copy is made behind the game's back, so a restart follows to have it found. The
        // first shelf then holds two slimes, Mine and its copy.
        File.Copy(SlimeStorage.GetPersistentFname(Save("Mine")), SlimeStorage.GetPersistentFname(name));
        game.Dispose();
        game = Start();
        Gallery.Show();
        game.StepSeconds(1);
        Assert.Equal(2, SlimeGalleryBasic.Instance.Shelves[0].Slimes.Count);
        WubbixManager.Instance!.BecomeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement(name));
        Assert.Equal(name, Slimer.Instance!.SlimeName);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Cooking_leads_back_to_the_gallery()
    {
        Gallery.Show();
        game.StepSeconds(1);
        game.Tap(Gallery.Node.Find("CreateButton")!);
        game.StepSeconds(1);
        Assert.False(SlimeGallery.IsGalleryActive());
        // Ends the cooking directly instead of playing through its steps.
        SlimeCreator.Instance!.CreateFinalize();
        game.StepSeconds(1);
        Assert.True(SlimeGallery.IsGalleryActive());
        Gallery.Hide();
        game.StepSeconds(1);
        Assert.Equal(WubbixManager.State.Play, WubbixManager.Instance!.GetAppState());
        Assert.True(PetFace.Instance!.Node.Find("PetFaceChildren")!.ActiveInScene);
    }

    private StartedGame Start()
    {
        var started = StartedGame.WithOldFriend(folder);
        // No test here waits for an ad, so none may depend on an answer. It is set after each
        // start, restarts included.
        AdManager.Trouble = Trouble.NeverAnswers;
        return started;
    }

    private static string Save(string label, SKColorF? dye = null)
    {
        var slimer = Slimer.Instance!;
        slimer.ChangeSlime("comet");
        if (dye is { } colour) slimer.ChangeSlimeColor(colour);
        slimer.DisplayLabel = label;
        slimer.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");
        string name = slimer.SlimeName;
        // Gives the pet its own slime back. The name must be read before this, since SlimeName
        // then names the pet's own slime again.
        WubbixManager.Instance!.LoadSavedSlime();
        return name;
    }

    private static Node Jar(string label) => FindJar(label) ?? throw new InvalidOperationException($"No jar says {label}.");

    /// <summary>
    /// Looks at active items alone and compares the first text below their Label node. The result
    /// is null when no item matches, which a test uses to prove that a jar has gone.
    /// </summary>
    private static Node? FindJar(string label) =>
        Gallery.Node.GetAllBelow<GallerySlimeItem>().Find(item => item.Node.ActiveInScene && item.Node.Find("Label")!.GetAllBelow<Label>()[0].Text == label)?.Node.Find("Jar");
}
