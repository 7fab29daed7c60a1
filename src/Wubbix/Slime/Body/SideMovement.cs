namespace Wubbix.Slime;

/// <summary>
/// A wide view shows one sheet several times, side by side. Only where fingers have touched it last is its movement seen; the others lie still.
/// </summary>
internal sealed class SideMovement
{
    // Share of the way in one frame.
    private const float Easing = .2f;

    /// <summary>Where two images meet of which one lies still, the movement fades over this distance, and the last bit lies still too.</summary>
    private const float Fading = 2.2f, Still = .8f;

    // Left of the sheet, the sheet itself, right of it.
    private readonly float[] shares = [1, 1, 1];
    private readonly bool[] isTouched = new bool[3];

    public bool IsAlike => shares[0] == shares[1] && shares[1] == shares[2];

    public void Touch(int side) => isTouched[side + 1] = true;

    /// <param name="isCalm">The sheet is at rest, so nobody sees who moves along again.</param>
    public void Step(bool isCalm)
    {
        bool isAnyTouched = isTouched.AsSpan().Contains(true);
        for (int i = 0; i < shares.Length; i++)
        {
            if (isCalm) shares[i] = 1;
            else if (isAnyTouched) shares[i] += Easing * ((isTouched[i] ? 1 : 0) - shares[i]);
            isTouched[i] = false;
        }
    }

    /// <summary>How much of the sheet's movement is seen.</summary>
    /// <param name="side">-1 for the image left of the sheet, 1 for that right of it.</param>
    /// <param name="x">The place on the sheet.</param>
    public float At(int side, float x)
    {
        float own = shares[side + 1];
        int next = side == 0 ? MathF.Sign(x) : 0;
        if (side * x < 0) return own;
        float border = Math.Clamp(1 - (Slimer.Side / 2 - Still - MathF.Abs(x)) / Fading, 0, 1);
        return own + border * border * (3 - 2 * border) * (MathF.Min(own, shares[next + 1]) - own);
    }
}
