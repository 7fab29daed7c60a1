/*
 * Turns the numbers of a FacePose into places, visibility and outlines of one eye's puppet parts.
 * Show is the entry: it places the eye, iris and water at each call, but redraws the lid outlines
 * only when the lids differ from those drawn last. ShowLids samples both lid edges once; opening,
 * rim and shade use these points, and the lashes take over their spacing. Coordinates count from
 * the middle of the eye, with y down.
 */
using System.Numerics;
using SkiaSharp;
using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Draws one eye from the face's numbers. The ball keeps its shape; two lids close over it.</summary>
public sealed class EyeShape
{
    /// <summary>
    /// Odd, so that point 12 lies exactly in the middle, where Squeeze puts the tip of its beak.
    /// </summary>
    private const int Points = 25;

    private readonly int side, outward;
    private readonly PuppetPart eye, dome, opening, white, rim, iris, colour, pupil, heart, glints, water, shade, lashes;
    /// <summary>
    /// Starts with Outward 0, which no real eye has, so the first visible Show draws the lids.
    /// </summary>
    private EyeLids shown;

    /// <param name="side">0 left, 1 right</param>
    public EyeShape(Puppet drawing, int side)
    {
        this.side = side;
        outward = side == 0 ? -1 : 1;
        PuppetPart Part(string name) => drawing[name + (side == 0 ? "-left" : "-right")];
        (eye, dome, opening, white, rim) = (Part("eye"), Part("dome"), Part("opening"), Part("white"), Part("rim"));
        (iris, colour, pupil, heart, glints) = (Part("iris"), Part("colour"), Part("pupil"), Part("heart"), Part("glints"));
        (water, shade, lashes) = (Part("water"), Part("shade"), Part("lashes"));
    }

    public void Show(FacePose face)
    {
        float size = face[EyeL, side];
        eye.IsHidden = size < .02f;
        if (eye.IsHidden) return;
        eye.Place = SKMatrix.CreateScaleTranslation(size, size, outward * 90, 0);
        ShowIris(face);
        water.IsHidden = face[Water] < .03f;
        water.Place = SKMatrix.CreateTranslation(0, 64 - 38 * face[Water]);

        // Squeezing shuts the lid too, and fully at .45 already, while the fold into a beak still
        // grows up to 1.
        float lid = MathF.Max(face[LidL, side], Smooth(0, .45f, face[SqueezeL, side]));
        var lids = new EyeLids(Math.Clamp(lid, -.1f, 1), Math.Clamp(face[SquintL, side], 0, 1), Smooth(.2f, 1, face[SqueezeL, side]), face[SlantL, side], outward);
        if (lids == shown) return;
        shown = lids;
        ShowLids(lids);
    }

    private void ShowIris(FacePose face)
    {
        // Looking moves both irises the same way, crossing moves each towards the nose: with LookX
        // 1 and Cross 0 the left one stands at 24, the right one at 14.
        float x = -outward * 5 + 19 * Math.Clamp(face[LookX], -1.2f, 1.2f) - outward * 13 * face[Cross];
        float y = -5 + 18 * Math.Clamp(face[LookY], -1.2f, 1.2f);
        iris.Place = SKMatrix.CreateScaleTranslation(face[Iris], face[Iris], x, y);
        pupil.Place = SKMatrix.CreateScale(face[Pupil], face[Pupil]);
        float love = Math.Clamp(face[Heart], 0, 1.3f), heartSize = Mix(.3f, 1, love);
        heart.Place = SKMatrix.CreateScale(heartSize, heartSize);
        heart.IsHidden = love <= .5f;
        // The opposite of the heart's test, so either heart or pupil shows. At .5 the heart's
        // scale has reached .65, so it doesn't start from a dot.
        colour.IsHidden = pupil.IsHidden = glints.IsHidden = love > .5f;
    }

    private void ShowLids(EyeLids lids)
    {
        DrawDome(Smooth(0, .3f, lids.Lid));
        Span<Vector2> top = stackalloc Vector2[Points], hole = stackalloc Vector2[2 * Points];
        float widest = 0;
        for (int i = 0; i < Points; i++)
        {
            // The cosine crowds points at the corners, where the ball's edge is steep: steps are
            // about .6 there and 9.8 in the middle.
            float x = -EyeLids.HalfWidth * MathF.Cos(MathF.PI * i / (Points - 1)), floor = lids.Lower(x);
            // The upper lid stops at the lower one, so the opening can shrink to a line but not
            // turn inside out.
            top[i] = hole[i] = new(x, MathF.Min(lids.Upper(x), floor));
            // Filled from the back, so the loop runs along the upper lid and returns along the
            // lower one; the second half alone is the rim.
            hole[^(i + 1)] = new(x, floor);
            widest = MathF.Max(widest, floor - top[i].Y);
        }
        opening.Outline!.Loop(hole);
        white.IsHidden = rim.IsHidden = widest < 24;
        rim.Outline!.Thread(hole[Points..]);
        Span<Vector2> shadow = stackalloc Vector2[Points];
        // Arch cuts its sine at 0 because rounding can make it slightly negative at the last
        // point, and a fractional power of that would be NaN.
        for (int i = 0; i < Points; i++) shadow[i] = new(4, 17 * Arch(i, .7f));
        Ribbon(shade.Outline!, top, shadow);
        DrawLashes(lids, top);
    }

    /// <summary>The skin over the eye, which sinks as the lid comes down.</summary>
    private void DrawDome(float shut)
    {
        // Done at lid .3: the lower edge of the skin then has sunk from -88 to -68, while its top
        // stays.
        float corner = 2 + 8 * shut, inner = -58 + 70 * shut, height = -88 + 20 * shut;
        dome.Outline!.Begin(-85, corner).Curve(-85, -72, -52, -110, 0, -110).Curve(52, -110, 85, -72, 85, corner)
            .Curve(81 - 10 * shut, inner, 50, height, 0, height).Curve(-50, height, -81 + 10 * shut, inner, -85, corner).Close();
    }

    private void DrawLashes(in EyeLids lids, ReadOnlySpan<Vector2> top)
    {
        float closed = Smooth(.6f, 1, lids.Lid), onLid = Smooth(.05f, .3f, lids.Lid);
        // They sit on the lid, not on the bare ball.
        float left = -End(lids, -1, onLid), right = End(lids, 1, onLid);
        Span<Vector2> line = stackalloc Vector2[Points], thickness = stackalloc Vector2[Points];
        for (int i = 0; i < Points; i++)
        {
            // Maps -75 to 75 onto left to right, keeping the dense ends.
            float x = Mix(left, right, (1 + top[i].X / EyeLids.HalfWidth) / 2);
            line[i] = new(x, Mix(lids.Upper(x), lids.Fold(x), onLid));
            thickness[i] = new(Mix(Mix(3, 13, Arch(i, .8f)), Mix(6, 1, closed), onLid), Mix(Mix(.5f, 2, onLid), 1, closed));
        }
        if (onLid == 0) (line[0], line[^1]) = (new(-EyeLids.HalfWidth, 8), new(EyeLids.HalfWidth, 8));
        if (lids.Squeeze > 0) Squeeze(line, lids.Squeeze);
        Ribbon(lashes.Outline!, line, thickness);
        // The ribbon thins to 1 as the eye shuts, and the stroke takes over: 2 wide when open, 5
        // on the lid, 11 when shut.
        lashes.LineWidth = Mix(Mix(2, 5, onLid), 11, closed);
    }

    /// <summary>
    /// Here side is -1 or 1, unlike the field, and the result is a distance without sign. Near shut
    /// it settles at 56, where the shut line reaches height 9.
    /// </summary>
    private static float End(in EyeLids lids, int side, float onLid) =>
        onLid == 0 ? EyeLids.HalfWidth : Mix(EyeLids.HalfWidth, Mix(lids.Reach(side), 56, Smooth(.8f, 1, lids.Lid)), onLid);

    /// <summary>The line folds at its inner end and opens like a beak.</summary>
    private void Squeeze(Span<Vector2> line, float share)
    {
        // A copy is needed, since points are read out of order and twice while the line is
        // overwritten.
        Span<Vector2> straight = stackalloc Vector2[Points];
        line.CopyTo(straight);
        for (int i = 0; i < Points; i++)
        {
            float down = i / (Points - 1f), inward = 1 - MathF.Abs(2 * down - 1);
            // Runs from the outer end to the inner one and back: for the left eye points 0, 12 and
            // 24 read 0, 24 and 0. Fully squeezed they stand at (-34, -34), (42, 2) and (-34, 38),
            // a ">"; the right eye mirrors it.
            int from = (int)MathF.Round((Points - 1) * (outward < 0 ? inward : 1 - inward));
            line[i] = Vector2.Lerp(straight[from], new(-outward * Mix(-34, 42, inward), Mix(-34, 38, down)), share);
        }
    }

    /// <summary>0 at both ends of the line, 1 in its middle.</summary>
    private static float Arch(int point, float fullness) => MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * point / (Points - 1))), fullness);
}
