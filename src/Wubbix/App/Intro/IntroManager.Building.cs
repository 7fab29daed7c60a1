/*
 * Assembles the intro scene: a camera and a canvas that share the layer Canvas.Apart, with the
 * manager, its animator and the hall on the canvas.
 */
namespace Wubbix.App;

public sealed partial class IntroManager
{
    // Over the pet, under popups and the finger.
    private const float Depth = 5;

    public static void Build(Scene scene)
    {
        var cam = new Camera { Depth = Depth, Layers = Canvas.Apart };
        var intro = new IntroManager(cam);
        var canvas = Canvas.Build("Intro", cam);
        canvas.Layer = Canvas.Apart;
        canvas.Add(intro);
        canvas.Add(intro.animator);
        canvas.Add(new AnimationUtils());
        canvas.Add(intro.blockCanvas);
        canvas.Add(intro.hall);
        // Beside the hall, not in it, so that it stays visible when the hall is switched off and
        // can fade alone.
        canvas.Add(new Node("Slime", Rect.Top(2400, 1240)) { intro.slime, new Image("intro/running-slime") { Style = PictureStyle.Plain } }.Hidden());
        scene.Add(new Node("IntroCamera", 0, 0, -10) { cam });
        scene.Add(canvas);
    }
}
