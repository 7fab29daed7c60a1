using System.Numerics;
using Engine;
using Wubbix.Gallery;
using Wubbix.Progress;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>The slimes that ship with the game. After a change of their table: dotnet run --project tools/Slimes</summary>
public sealed class BuiltInSlimesTests : IDisposable
{
    private readonly QuietHost host = new(600, 1300) { TimeStep = 1 / 30f };
    private readonly Slimer slimer = new();

    public BuiltInSlimesTests()
    {
        host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void WhateverTheCatalogueAndTheModesAskForIsThere()
    {
        var catalogue = CreateData.Instance;
        string[] wanted =
        [
            Slimer.DEFAULT_SLIME_NAME, "__ing_glue_clear", "__guess", "__colorize", "__greenscreen", "__monster",
            .. catalogue.AllProtos.Keys, .. catalogue.AllDecos.Keys.Where(name => name != CreateElement.NONE),
            .. catalogue.Ingredients.Select(ingredient => ingredient.StartSlimeName).Where(name => name.Length > 0),
        ];
        var listed = SlimeGalleryBasic.Instance.SlimeListElems.Select(element => element.Name);
        Assert.Empty(wanted.Except(listed));
        Assert.All(wanted, name => Assert.True(File.Exists(SlimeStorage.GetAssetFname(name)), name));
        foreach (string name in catalogue.AllDecos.Keys.Where(name => name != CreateElement.NONE))
            Assert.Equal(name, SlimeStorage.GetSlimeData(name).DecoData![0].DecoName);
    }

    [Fact]
    public void EveryOneHasAllItNeedsAndComesToRestAfterAPoke()
    {
        var restless = new List<string>();
        MissingSlimeElementException.IsEnabled = true;
        foreach (var element in SlimeGalleryBasic.Instance.SlimeListElems)
        {
            SlimeStorage.Load(element.Name, slimer, default, keepDecos: false);
            slimer.BubbleFrequency = 0;
            host.Drag(new Vector2(200, 500), new Vector2(400, 800), 15);
            host.StepSeconds(8);
            if (slimer.VecData.Max(vertex => vertex.Velocity.Length()) > .05f) restless.Add(element.Name);
        }
        Assert.Empty(restless);
    }
}
