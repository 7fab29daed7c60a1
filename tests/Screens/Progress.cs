/*
 * Runs a progress bar through two steps and its finish.
 */
namespace Screens;

[Exhibits]
static class Progress
{
    public static void Stirring(Stand stand)
    {
        stand.Canvas.Add(new Node("Panel", Rect.OnBoard(300, 650, 560, 170)) { new Paper(PaperStyle.Panel) });
        var bar = SliderEaser.Build("Progress", Rect.OnBoard(290, 650, 400, 34));
        stand.Canvas.Add(bar.Node);
        bar.Reset(2);
        // Later doesn't hold up the method, so these times all count from the same start: the bar
        // fills to a third, pops, fills to two thirds, pops and finishes.
        stand.Later(.1f, () => bar.Set(.33f, true));
        stand.Later(.8f, bar.Pop);
        stand.Later(1.2f, () => bar.Set(.67f, true));
        stand.Later(1.9f, bar.Pop);
        stand.Later(2.4f, () => bar.Finish());
    }
}
