/*
 * Builds a full-size panel with a veil, a button without an action and a spinner of two pictures,
 * whose looping clips OnEnable starts whenever the panel is enabled.
 */
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>A veil of thin paper that keeps fingers away while something takes its time.</summary>
public sealed class BusyOverlay : Component
{
    private static readonly SKColor Veil = Palette.Paper.WithAlpha(92);

    /// <summary>
    /// One turn a second at an even speed; 0 and -360 degrees look the same, so the loop shows no
    /// seam.
    /// </summary>
    private static readonly Clip Round = new Clip().Turn(0, 0).Turn(1, -360, EaseFunc.Linear).Loop();
    /// <summary>
    /// Up 5 units at .25 s, down at .5 s, squashed to .92 at .6 s and whole at .8 s; the rest of
    /// the second is a pause.
    /// </summary>
    private static readonly Clip Hops = new Clip().Y(0, 0).Y(.25f, 5, EaseFunc.SineEaseOut).Y(.5f, 0, EaseFunc.SineEaseIn).ScaleY(.5f, 1).ScaleY(.6f, .92f).ScaleY(.8f, 1).Lasting(1).Loop();

    private readonly Node sprinkles = new("Sprinkles", Rect.Centre(184, 184)) { new Image("services/busy-sprinkles") { Style = PictureStyle.Plain } };
    private readonly Node drop = new("Drop", Rect.Centre(80, 75).Shift(0, -3)) { new Image("services/busy-drop") { Style = PictureStyle.Plain } };

    public static Node Build()
    {
        var overlay = new BusyOverlay();
        return new("BusyPanel", Rect.Fill())
        {
            overlay, new Colour(Veil), new Group(), new Button { GivesWay = false }, new AndroidBackHandler(),
            new Node("Spinner", Rect.OnBoard(300, 930, 184, 184)) { new Paper(new PaperStyle(Cut)), overlay.sprinkles, overlay.drop },
        };
    }

    protected override void OnEnable()
    {
        sprinkles.Play(Round);
        drop.Play(Hops);
    }

    /// <summary>
    /// A corner radius of half the width turns the square sheet into a disc: 184 wide gives 92.
    /// </summary>
    private static void Cut(Sheet sheet) =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), new Cut(Palette.Cream, Palette.Sand) { Edge = 8, Thickness = 7 }.Floating(10));
}
