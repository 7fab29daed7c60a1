using Engine.Tests;
using Wubbix.Services;

namespace Wubbix.Tests.Debug;

public class DebugMenuTests : StageFixture
{
    [Theory]
    [InlineData("12", 12)]
    [InlineData("150", 99)]
    [InlineData("-3", 0)]
    [InlineData("many", 0)]
    public void Hits_are_kept_in_their_range(string text, int hits)
    {
        var node = DebugMenuScreen.Build();
        Scene.Add(node);
        node.GetAllBelow<InputField>().First().Text = text;
        node.Get<DebugMenuScreen>()!.SetHTMHits();
        Assert.Equal(hits, Stage.Preferences.GetInt("MOLE_HITS_KEY"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_developers_see_the_overlay(bool isMarked)
    {
        if (isMarked) File.WriteAllText(Path.Combine(Stage.DataFolder, "Pangr.7719"), "");
        var node = DebugPanel.Build();
        Scene.Add(node);
        Step();
        Assert.Equal(isMarked, node.Active);
        node.Get<DebugPanel>()!.OnSwipeUp();
        Assert.False(node.Active);
    }
}
