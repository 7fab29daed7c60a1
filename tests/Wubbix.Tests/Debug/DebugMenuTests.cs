/*
 * Checks the developers' tools on a bare stage: the number field of the debug menu, who gets to
 * see the overlay, and how levels kept elsewhere are written as text. What decides about the
 * overlay, such as the marker file, must be in place before OpenOverlay, which steps the stage
 * once so that the panel has made up its mind when the node is returned.
 */
using Engine.Tests;
using Wubbix.Services;

namespace Wubbix.Tests.Debug;

public class DebugMenuTests : StageFixture
{
    /// <summary>
    /// The range is 0 to 99: 150 is cut to 99, -3 is raised to 0, and a text that is no number is
    /// kept as 0.
    /// </summary>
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
        var node = OpenOverlay();
        Assert.Equal(isMarked, node.Active);
        node.Get<DebugPanel>()!.OnSwipeUp();
        Assert.False(node.Active);
    }

    [Theory]
    [InlineData("0123456789abcdef", true)]
    [InlineData("9abc", false)]
    [InlineData("", false)]
    public void A_damaged_device_id_makes_nobody_a_developer(string id, bool isDeveloper)
    {
        // The good id stands second, so the list is searched past its first comma.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DebugDevices"] = "fedcba9876543210,0123456789abcdef" });
        Stage.Preferences.SetText("DeviceId", id);
        Assert.Equal(isDeveloper, DebugPanel.IsDeveloper);
    }

    [Fact]
    public void Alerts_are_seen_on_any_device()
    {
        var node = OpenOverlay();
        DebugPanel.ShowDevAlert("one");
        DebugPanel.ShowDevAlert("two");
        // This swipe would hide a plain overlay, but one with alerts stays.
        node.Get<DebugPanel>()!.OnSwipeUp();
        Assert.True(node.Active);
        Assert.Contains(node.GetAllBelow<Label>(), static label => label.Text == "ALERT: one, two");
    }

    [Fact]
    public void Levels_kept_elsewhere_are_told_by_level()
    {
        // The names are out of order on purpose. The text sorts by level and then by name, so a
        // and b share "2:a,b".
        var levels = new Dictionary<string, int> { ["a"] = 2, ["c"] = 5, ["b"] = 2 };
        Assert.Equal("2:a,b 5:c", RemoteStore.LevelDetailsDictToStr(levels));
        Assert.Equal(levels, RemoteStore.LevelDetailsStrToDict("2:a,b 5:c"));
        Assert.Empty(RemoteStore.LevelDetailsStrToDict(""));
    }

    [Fact]
    public void Whoever_has_nothing_elsewhere_is_asked_nothing()
    {
        var node = DeleteRemoteData.Build().Hidden();
        Scene.Add(node);
        int told = 0;
        node.Get<DeleteRemoteData>()!.InitRemoteStore(() => told++);
        // The callback comes once and without a step of the stage, and the hidden screen stays
        // hidden.
        Assert.Equal((1, false, true), (told, node.Active, DeleteRemoteData.IsRemoteStoreReady()));
    }

    private Node OpenOverlay()
    {
        var overlay = DebugPanel.Build();
        var canvas = Canvas.BuildApart("Overlay", depth: 10);
        canvas.Add(overlay);
        // BuildApart puts the canvas under a parent of its own, and it is this parent that belongs
        // in the scene.
        Scene.Add(canvas.Parent!);
        Step();
        return overlay;
    }
}
