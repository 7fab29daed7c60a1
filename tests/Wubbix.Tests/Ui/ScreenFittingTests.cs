/*
 * Checks the components that fit the interface to the screen: edges that give way to notches and
 * banners, and designs that are scaled to their room. The screen starts at 1080 by 2340 pixels and
 * the canvas is 600 units wide, so pixels become units by 600 / 1080. Put adds a full-size panel
 * and runs a frame, ChangeBanner shows or hides a banner and has the layouts fixed, and the tests
 * then read offsets and scales.
 */
using System.Numerics;
using Wubbix.Ads;
using Wubbix.Tests.Advertising;

namespace Wubbix.Tests.Ui;

public sealed class ScreenFittingTests : IDisposable
{
    private readonly QuietHost host = new(1080, 2340);
    private readonly Node canvas = Canvas.Build("Canvas");
    private FakeNetwork? network;

    public ScreenFittingTests()
    {
        host.Stage.Scenes.Lasting.Add(new Node("Camera") { new Camera { IsMain = true } });
        host.Stage.Scenes.Lasting.Add(canvas);
    }

    public void Dispose() => host.Dispose();

    private Rect Put(params Component[] components)
    {
        var node = new Node("Panel", Rect.Fill());
        foreach (var component in components) node.Add(component);
        canvas.Add(node);
        host.Step();
        return node.Rect!;
    }

    /// <param name="height">In pixels, with its air; none for 0.</param>
    private void ChangeBanner(int height, string position = "bottom")
    {
        // The position is activated before the ad is asked for, so that the banner comes up on the
        // wanted side.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["BannerPosition"] = position });
        network ??= FakeNetwork.Connect(host.Stage);
        // The given height includes the margin, which is taken off here because the network
        // reports the bare banner.
        network.Height = height - AdManager.Helper.GetBannerHeightMargin();
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        if (height > 0) AdManager.TryShowAd(AdFlow.AppBanner);
        else AdManager.Hide();
        // Fixed twice on purpose of the check: a correction that added itself to the one before
        // would miss the expected offsets.
        ResizerBase.FixAll();
        ResizerBase.FixAll();
        host.Step();
    }

    [Fact]
    public void A_banner_below_lifts_the_lower_edge_and_gives_the_room_back()
    {
        var panel = Put(new ResizeBySafeAreaBottom { ResizeBottom = true });
        var stubborn = Put(new ResizeBySafeAreaBottom { ResizeBottom = true, IgnoreBanner = true });
        ChangeBanner(50);
        // The 50 pixels count 1.2 times at the lower edge, which makes 60 pixels or 33.3 units.
        Assert.Equal(60 * 600 / 1080f, panel.OffsetMin.Y, .01f);
        Assert.Equal(0, panel.OffsetMax.Y, .01f);
        Assert.Equal(0, stubborn.OffsetMin.Y, .01f);
        ChangeBanner(0);
        Assert.Equal(0, panel.OffsetMin.Y, .01f);
    }

    [Fact]
    public void A_notch_and_a_banner_above_push_down()
    {
        // The safe area ends 100 pixels below the top of the 2340. With the banner's 50 that makes
        // 150 pixels, or 83.3 units downwards.
        host.Stage.Screen.SafeArea = (0, 0, 1080, 2240);
        var panel = Put(new ResizeBySafeAreaTop { ResizeTop = true });
        var mark = Put(new ShiftBySafeArea { From = ShiftBySafeArea.Side.Top });
        ChangeBanner(50, "top");
        Assert.Equal(-150 * 600 / 1080f, panel.OffsetMax.Y, .01f);
        Assert.Equal(-150 * 600 / 1080f, mark.Position.Y, .01f);
    }

    [Fact]
    public void Scaled_containers_and_a_resized_window_are_reckoned_with()
    {
        canvas.Scale = 1;
        var half = new Node("Half", Rect.Fill()) { new Node("Panel", Rect.Fill()) { new ResizeBySafeAreaBottom { ResizeBottom = true } } };
        half.Scale = .5f;
        canvas.Add(half);
        ChangeBanner(50);
        // Inside a container at half scale an offset must be twice as large to cover the same
        // pixels: 66.7 units instead of 33.3.
        Assert.Equal(2 * 60 * 600 / 1080f, half.Children[0].Rect!.OffsetMin.Y, .01f);
        host.Stage.Screen.Resize(540, 1170);
        // FixAll isn't called after the resize, so the frame alone must bring the new offset. The
        // banner height is read anew, as it may change with the window.
        host.Step();
        Assert.Equal(2 * 1.2f * AdManager.BannerHeight * 600 / 540f, half.Children[0].Rect!.OffsetMin.Y, .01f);
    }

    [Theory]
    [InlineData(300, 1300, .5f)]
    [InlineData(1200, 2600, 1)]
    public void A_design_shrinks_into_its_parent_and_never_grows(float width, float height, float scale)
    {
        var board = new Node("Board", Rect.Centre(600, 1300)) { new ScaleToFit() };
        canvas.Add(new Node("Room", Rect.Centre(width, height)) { board });
        host.Step();
        Assert.Equal(scale, board.Scale);
        // The board must follow a parent that changes later: 150 / 600 is .25.
        board.Parent!.Rect!.Size = new Vector2(150, 1300);
        host.Step();
        Assert.Equal(.25f, board.Scale);
    }

    [Theory]
    [InlineData(1080, 2160, 1)]
    [InlineData(1536, 2048, .7f)]
    [InlineData(1920, 1080, .7f)]
    public void What_shrinks_on_tablets_shrinks_no_further_in_wider_windows(int width, int height, float scale)
    {
        host.Stage.Screen.Resize(width, height);
        var board = new Node("Board", Rect.Centre(600, 600)) { new SimpleFixByRatio() };
        canvas.Add(board);
        host.Step();
        Assert.Equal(scale, board.Scale, .001f);
        // The board is widened as it shrinks, so that it fills the same room: at .7 it is 857.1
        // wide, and .7 of that is 600 again.
        Assert.Equal(600 / scale, board.Rect!.Width, .1f);
    }
}
