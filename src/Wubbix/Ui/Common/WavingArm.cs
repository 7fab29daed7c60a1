namespace Wubbix.Ui;

/// <summary>The pet waves goodbye from behind its back: three times, then it waits.</summary>
internal static class WavingArm
{
    private const float Swing = 18, Half = .22f, Begins = .4f;

    // On the arm first, then in the air beside it.
    private static readonly (string, float)[] Glints =
    [
        ("M-22 -20C-25 -42 -25 -56 -18 -70", 9), ("M-10 -81v.1", 8),
        ("M58 -84C66 -68 66 -50 60 -34M80 -96C92 -72 92 -46 82 -22M-58 -84C-66 -68 -66 -50 -60 -34", 8),
    ];

    private static readonly Choreography Moves = new Choreography().Start("Wave", Wave());

    public static Node Build()
    {
        var arm = new Node("WavingArm", Rect.Centre(84, 200).PivotAt(.5f, 0).Shift(132, -5))
        {
            new Animator(Moves),
            new Gel("M-34 100C-44 20 -46 -30 -38 -68C-32 -102 32 -104 38 -68C46 -28 42 20 34 100Z", Glints),
        };
        arm.Angle = -30;
        return arm;
    }

    private static Clip Wave()
    {
        var clip = new Clip().Turn(Begins, 0);
        for (int i = 0; i < 3; i++) clip.Turn(Begins + (2 * i + 1) * Half, Swing).Turn(Begins + (2 * i + 2) * Half, 0);
        return clip;
    }
}
