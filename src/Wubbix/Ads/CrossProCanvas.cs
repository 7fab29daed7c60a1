/*
 * Builds one canvas for the promotions and the in-app message. OnCreate looks up the message's
 * node by name, so it has to run after Build has added that node.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Lies over all other canvases: our other games, and the toast.</summary>
public sealed class CrossProCanvas : Component
{
    public static Node Build(Camera camera)
    {
        var canvas = Canvas.Build("CrossProCanvas", camera, order: 2);
        canvas.Layer = Canvas.Apart;
        canvas.Add(new CrossProCanvas());
        canvas.Add(CrossPromoBanner.Build());
        canvas.Add(CrossPromoCarousel.Build());
        canvas.Add(InAppMessage.Build());
        return canvas;
    }

    protected override void OnCreate() => Node.Find("InAppMessage")!.Get<InAppMessage>()!.Init();
}
