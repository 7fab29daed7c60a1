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
        var spilt = new SlimeUIElement("__user_1$4-0-0$spilt$1$0$dc@");
        File.WriteAllText(SlimeStorage.GetPersistentFname(spilt.Name), "spilt");
        Live.OnChangeSlime(spilt, "gallery");
        Assert.Equal((Slimer.DEFAULT_SLIME_NAME, Slimer.DEFAULT_SLIME_NAME), (Live.SlimeName, Host.Stage.Preferences.GetText("slimeName")));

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
        Assert.False(Live.IsFingerTouching);
        Host.Stage.Fingers.Press(1, new Vector2(300, 650));
        Host.Step();
        Assert.True(Live.IsFingerTouching);

        Live.DisableSlimeGraphics();
        Assert.False(Live.IsFingerTouching);
        Live.InitPlayMode();
        Assert.Equal(SlimeScene.CameraSize, Camera.Main!.Size);
    }
}
