using System.Numerics;
using Engine;
using Wubbix.Gallery;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>Switching between slimes, saving the live one, and the bowls.</summary>
public sealed class SlimerSwitchingTests : IDisposable
{
    private readonly QuietHost host = new(600, 1300) { TimeStep = 1 / 30f };
    private readonly Slimer slimer = new();

    public SlimerSwitchingTests()
    {
        host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void ASlimeThatCantBeReadGivesWayToTheDefaultOne()
    {
        Directory.CreateDirectory(SlimeStorage.GetPersistentFilePath());
        File.WriteAllText(SlimeStorage.GetPersistentFname("comet"), "spilt");
        slimer.OnChangeSlime("comet", "gallery");
        Assert.Equal((Slimer.DEFAULT_SLIME_NAME, Slimer.DEFAULT_SLIME_NAME), (slimer.SlimeName, host.Stage.Preferences.GetText("slimeName")));

        Assert.Throws<InvalidOperationException>(() => slimer.OnChangeSlime("lemonade", "gallery"));
        host.Step(2);
        slimer.OnChangeSlime("lemonade", "gallery");
        Assert.Equal("lemonade", slimer.SlimeName);
        string identity = slimer.SlimeUUID;
        host.Step(2);
        slimer.ChangeToSavedSlime();
        Assert.Equal(("lemonade", identity, 8), (slimer.SlimeName, slimer.SlimeUUID, identity.Length));
    }

    [Fact]
    public void ASavedSlimeStandsInTheGalleryWithItsLabelAndItsPicture()
    {
        slimer.ChangeSlime("honey_bees");
        slimer.DisplayLabel = "Buzz/é";
        slimer.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");

        var own = new SlimeGalleryBasic().GetSlimeUIFromUuid(Slimer.NewlyCreatedSlimeID);
        Assert.Equal(("Buzz/é", "pot", true, true), (own.Label, own.CanisterID, own.IsUser, own.IsDeleteable));
        Assert.Equal(256, own.Texture!.Width);
        slimer.ChangeSlime(own);
        Assert.Equal(("Buzz/é", Slimer.NewlyCreatedSlimeID), (slimer.DisplayLabel, slimer.SlimeUUID));

        slimer.DeleteSlime(own);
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
        slimer.Bowl.Active = true;
        slimer.SetViewMode(Slimer.SlimeViewMode.CircleBowl);
        host.Stage.Fingers.Press(0, new Vector2(300, 1200));
        host.Step();
        Assert.False(slimer.IsFingerTouching);
        host.Stage.Fingers.Press(1, new Vector2(300, 650));
        host.Step();
        Assert.True(slimer.IsFingerTouching);

        slimer.DisableSlimeGraphics();
        Assert.False(slimer.IsFingerTouching);
        slimer.InitPlayMode();
        Assert.Equal(SlimeScene.CameraSize, Camera.Main!.Size);
    }
}
