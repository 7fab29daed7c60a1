/*
 * Follows the live slime through changes, saves and deletion, and through what surrounds it:
 * gallery, lights, name field and bowls. Slimes are switched through OnChangeSlime, as from the
 * gallery, or directly with ChangeSlime. A saved slime's facts stand in its file name, which
 * SlimeUIElement.ParseName takes apart and the gallery shows. After a save or a deletion the tests
 * create a new SlimeGalleryBasic, so that they see what is stored and not an older list.
 */
using System.Numerics;
using Wubbix.Gallery;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>Switching between slimes, saving the live one, and the bowls.</summary>
public sealed class SlimerSwitchingTests : SlimerFixture
{
    [Fact]
    public void ASlimeThatCantBeReadGivesWayToTheDefaultOne()
    {
        Directory.CreateDirectory(SlimeStorage.GetPersistentFilePath());
        // The name is well formed and only the content is not, so the failure comes while the file
        // is read.
        var spilt = new SlimeUIElement("__user_1$4-0-0$spilt$1$0$dc@");
        File.WriteAllText(SlimeStorage.GetPersistentFname(spilt.Name), "spilt");
        Live.OnChangeSlime(spilt, "gallery");
        // The stored preference must change as well, or the unreadable slime would be tried again
        // when the saved one is asked for.
        Assert.Equal((Slimer.DEFAULT_SLIME_NAME, Slimer.DEFAULT_SLIME_NAME), (Live.SlimeName, Host.Stage.Preferences.GetText("slimeName")));

        // A second change within the same step is refused; it is accepted once two steps have
        // passed.
        Assert.Throws<InvalidOperationException>(() => Live.OnChangeSlime("lemonade", "gallery"));
        Host.Step(2);
        Live.OnChangeSlime("lemonade", "gallery");
        Assert.Equal("lemonade", Live.SlimeName);
        string identity = Live.SlimeUUID;
        Host.Step(2);
        Live.ChangeToSavedSlime();
        Assert.Equal(("lemonade", identity, 8), (Live.SlimeName, Live.SlimeUUID, identity.Length));
    }

    [Fact]
    public void ASavedSlimeStandsInTheGalleryWithItsLabelAndItsPicture()
    {
        Live.ChangeSlime("honey_bees");
        // A slash can't stand in a file name and é isn't ASCII, so the label survives only because
        // it is encoded.
        Live.DisplayLabel = "Buzz/é";
        Live.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");

        var own = new SlimeGalleryBasic().GetSlimeUIFromUuid(Slimer.NewlyCreatedSlimeID);
        Assert.Equal(("Buzz/é", "pot", true, true), (own.Label, own.CanisterID, own.IsUser, own.IsDeleteable));
        Assert.Equal(256, own.Texture!.Width);
        Live.ChangeSlime(own);
        Assert.Equal(("Buzz/é", Slimer.NewlyCreatedSlimeID), (Live.DisplayLabel, Live.SlimeUUID));

        Live.DeleteSlime(own);
        Assert.Equal(0, new SlimeGalleryBasic().GetUserSlimeCount());
    }

    [Fact]
    public void ANewBuiltInSlimeIsListedOnceAndCanBeLoadedAgain()
    {
        const string name = "test_soup";
        // This test writes into the assets themselves, so the list is read before anything changes
        // and put back in the finally block, even when an assertion fails.
        string list = Host.Stage.Assets.PathTo("SlimeList.txt"), before = File.ReadAllText(list);
        try
        {
            Live.ChangeSlime("lemonade");
            Live.SlimeName = name;
            Live.PokeEffect = .123f;
            Live.OnSave();
            // Saving again under the same name must replace the entry, not add another.
            Live.OnSave();
            // Cleared so that .123 can only come back from the file.
            Live.PokeEffect = 0;
            Live.OnLoad();
            Assert.Equal((name, .123f), (Live.SlimeName, Live.PokeEffect));
            Assert.Single(SlimeGalleryBasic.Instance.SlimeListElems, element => element.Name == name);
        }
        finally
        {
            File.WriteAllText(list, before);
            File.Delete(SlimeStorage.GetAssetFname(name));
        }
    }

    [Fact]
    public void ThePointLightFollowsTheSlimeWhileItIsOff()
    {
        var record = SlimeStorage.GetSlimeData("lemonade");
        record.LightData = new() { LightType = LightKind.Point, LightIntensity = 3, LightLocalPos = new Vector3(0, 0, -5), LightLocalRotation = Quaternion.Identity };
        record.Apply(Live, default, keepDecos: false);
        // The node is inactive, yet intensity and place are already taken from the record, ready
        // for when the light is switched on. The directional light keeps 1.7 and doesn't take the
        // record's 3.
        Assert.Equal((false, 3, new(0, 0, -5)), (Live.PointLight.Node.Active, Live.PointLight.Intensity, Live.PointLight.Node.LocalPosition));
        Assert.Equal(1.7f, Live.DirectionalLight.Intensity);
    }

    [Fact]
    public void ANewLabelIsCleanedWhileItIsWritten()
    {
        var label = new Label(new TextStyle(20));
        var field = new InputField(label);
        var panel = new Node("RenamePanel", Rect.Fill());
        var canvas = new Node("Canvas", Rect.Fill()) { panel, new Node("DummySlimeNameInput", Rect.Fill()) { field, new Node("Text", Rect.Fill()) { label } } };
        Host.Stage.Scenes.Lasting.Add(canvas);
        CanvasUtils.SetCanvas("Canvas");
        var renamer = new SlimeRenamer();
        Live.Node.Add(renamer);
        Live.DisplayLabel = " Goo ";

        renamer.OnRenameSlime();
        // Opening the field trims the label, gives it the focus and hides the panel.
        Assert.Equal(("Goo", true, false), (field.Text, field.IsFocused, panel.Active));
        Host.Stage.Keys.Type("🍓 pie ");
        Host.Step();
        // The strawberry is dropped at once, but the space at the end stays, as more words may
        // follow; only finishing trims it.
        Assert.Equal("Goo pie ", field.Text);
        field.Finish();
        Assert.Equal(("Goo pie", true), (field.Text, panel.Active));
    }

    /// <summary>
    /// Fields are parted by $: version, identifier, own or gift, quest, then canister@label.
    /// Without a canister it is dc. A quest mark wins over the mark for own. Versions 1.9.0 and
    /// 4.0.1 and a name without the own mark can't be read. A plain name such as comet has no
    /// fields and counts as own, with three empty texts.
    /// </summary>
    [Theory]
    [InlineData("__user_1$4-0-0$abc$1$0$tall@QQ==", true, "abc tall A own")]
    [InlineData("__user_1$2-0-0$abc$0", true, "abc dc  gift")]
    [InlineData("__user_00001=03_1$4-0-0$abc$1$1$dc@", true, "abc dc  quest")]
    [InlineData("__user_1$1-9-0$abc$1", false, "")]
    [InlineData("__user_1$4-0-1$abc$1", false, "")]
    [InlineData("__user_1$4-0-0$abc", false, "")]
    [InlineData("comet", true, "   own")]
    public void TheNameOfAFileTellsWhoseSlimeItIs(string name, bool isReadable, string expected)
    {
        Assert.Equal(isReadable, SlimeUIElement.ParseName(name, out _, out string uuid, out bool isLocal, out bool isQuest, out string label, out string canister));
        if (isReadable) Assert.Equal(expected, $"{uuid} {canister} {label} {(isQuest ? "quest" : isLocal ? "own" : "gift")}");
    }

    [Fact]
    public void InABowlOnlyFingersThatStartInsideTouchTheSlime()
    {
        Live.Bowl.Active = true;
        Live.SetViewMode(Slimer.SlimeViewMode.CircleBowl);
        Host.Stage.Fingers.Press(0, new Vector2(300, 1200));
        Host.Step();
        // The press near the top lies outside the bowl. It stays down while the second finger
        // starts in the middle, so one finger outside must not block another inside.
        Assert.False(Live.IsFingerTouching);
        Host.Stage.Fingers.Press(1, new Vector2(300, 650));
        Host.Step();
        Assert.True(Live.IsFingerTouching);

        Live.DisableSlimeGraphics();
        // Both fingers are still down; hiding the slime must end the touch without a lift.
        Assert.False(Live.IsFingerTouching);
        Live.InitPlayMode();
        Assert.Equal(SlimeScene.CameraSize, Camera.Main!.Size);
    }
}
