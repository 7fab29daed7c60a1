/*
 * Checks that the shipped slimes cover the names the catalogue and the game modes ask for, and
 * that each can be loaded and comes to rest. Names gathered from CreateData are compared with the
 * gallery list and the asset files; then each listed slime is loaded into the live slimer and
 * dragged.
 */
using System.Numerics;
using Wubbix.Gallery;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>The slimes that ship with the game. After a change of their table: dotnet run --project tools/Slimes</summary>
public sealed class BuiltInSlimesTests : SlimerFixture
{
    [Fact]
    public void WhateverTheCatalogueAndTheModesAskForIsThere()
    {
        var catalogue = CreateData.Instance;
        // NONE stands for no decoration and an empty start name for no slime, so neither needs a
        // file.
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
        // Turns a missing element into an exception, so an incomplete slime fails the test while
        // loading.
        MissingSlimeElementException.IsEnabled = true;
        foreach (var element in SlimeGalleryBasic.Instance.SlimeListElems)
        {
            SlimeStorage.Load(element.Name, Live, default, keepDecos: false);
            Live.BubbleFrequency = 0;
            Host.Drag(new Vector2(200, 500), new Vector2(400, 800), 15);
            Host.StepSeconds(8);
            // The fastest vertex decides. Names are collected so that one run reports each
            // restless slime.
            if (Live.VecData.Max(vertex => vertex.Velocity.Length()) > .05f) restless.Add(element.Name);
        }
        Assert.Empty(restless);
    }
}
