/*
 * Draws seven bars on either side of its node. Update passes the levels outwards by one bar per
 * step and takes in Level, which AudioDetection sets; Draw mirrors the same array to both sides.
 */
namespace Wubbix.Minigames;

/// <summary>Bars beside the microphone: how loud it has just been, flowing outwards.</summary>
internal sealed class VoiceMeter : Component, IUpdated, IDrawn
{
    private const int Count = 7;
    private const float First = 112, Step = 19, Width = 11, Rest = 10, Highest = 64;

    /// <summary>Seconds for which a bar shows the same.</summary>
    private const float Pace = .06f;

    private readonly float[] levels = new float[Count];
    private float age;

    /// <summary>0..1.</summary>
    public float Level { get; set; }

    public void Update()
    {
        // Starting again at 0 makes a step last at least Pace, so a sound needs .36 seconds or
        // more from the first bar to the last.
        if ((age += Clock.Delta) < Pace) return;
        age = 0;
        Array.Copy(levels, 0, levels, 1, Count - 1);
        levels[0] = Level;
    }

    public void Draw(Painter painter)
    {
        for (int i = 0; i < Count; i++)
            for (int side = -1; side <= 1; side += 2)
            {
                // A level of .5 gives a height of 10 + .5 * 54 = 37.
                float height = Rest + levels[i] * (Highest - Rest), x = side * (First + i * Step) - Width / 2;
                bool isHeard = levels[i] > .02f;
                painter.Canvas.DrawRoundRect(x, -height / 2 + 1, Width, height, Width / 2, Width / 2, painter.Fill(isHeard ? Palette.DeepTomato : Palette.DeepSand));
                painter.Canvas.DrawRoundRect(x, -height / 2 - 1, Width, height - 2, Width / 2, Width / 2, painter.Fill(isHeard ? Palette.Tomato : Palette.Sand));
            }
    }
}
