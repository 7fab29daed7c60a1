/*
 * Turns a pose into the outlines and places of lips, mouth hole, tongue and teeth, in the mouth's
 * own coordinates with y down. Show places the mouth, gathers what bends it into a Form and calls
 * Bend only when that Form has changed. Bend builds the outlines and leaves its measures in
 * fields; Fill then uses them on each call to place tongue, tooth and teeth. Bend therefore has to
 * run before Fill whenever the Form differs.
 */
using System.Numerics;
using SkiaSharp;
using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Draws the mouth and what is in it from the face's numbers.</summary>
public sealed class MouthShape
{
    // Points of a lip, from corner to corner, and where its middle is.
    private const int Quarter = 10, Lip = 2 * Quarter - 1, Middle = Quarter - 1;
    private const int StainCount = 10;

    // The tooth would fill a very small mouth. In half widths.
    private const float ToothlessUpTo = 16, WithWholeTooth = 34;

    private readonly PuppetPart mouth, hole, lip, shadow, ring, ink, inside, tongue, tooth, teeth, upperTeeth, lowerTeeth;
    private readonly PuppetPart tongueOut, tongueOutShape, tongueOutEdge, tongueOutInk, tongueOutLine, swallowPoint;
    private readonly PuppetPart[] stains;
    /// <summary>
    /// The Form that the outlines were last built from.
    /// </summary>
    private Form shown;

    /// <summary>Everything that bends the lips and the tongue.</summary>
    private readonly record struct Form(float Wide, float Open, float Smile, float Round, float Smirk, float Wave, float Lick, float LickX);

    public MouthShape(Puppet drawing)
    {
        mouth = drawing["mouth"];
        (hole, lip, shadow, ring, ink, inside) = (drawing["mouth-hole"], drawing["mouth-lip"], drawing["mouth-shadow"], drawing["mouth-ring"], drawing["mouth-ink"], drawing["mouth-inside"]);
        (tongue, tooth, teeth, upperTeeth, lowerTeeth) = (drawing["tongue"], drawing["tooth"], drawing["teeth"], drawing["teeth-upper"], drawing["teeth-lower"]);
        (tongueOut, tongueOutShape, tongueOutLine) = (drawing["tongue-out"], drawing["tongue-out-shape"], drawing["tongue-out-line"]);
        (tongueOutEdge, tongueOutInk, swallowPoint) = (drawing["tongue-out-edge"], drawing["tongue-out-ink"], drawing["swallow-point"]);
        stains = [.. Enumerable.Range(0, StainCount).Select(i => drawing[$"stain-{i}"])];
    }

    /// <summary>Lower edge of the mouth, from its own place.</summary>
    public float Chin { get; private set; }

    public void Show(FacePose face)
    {
        float size = face[Mouth];
        mouth.IsHidden = size < .02f;
        mouth.Place = SKMatrix.CreateScaleTranslation(size, size, face[MouthX] + face[X] * .25f, 116 + face[MouthY] + face[Y] * .15f);
        // Clamping comes before the comparison, so a Smile going from 1.3 to 1.5 bends nothing
        // anew. Open must not fall below 0: Bend relies on low not being above top, or its
        // Math.Clamp could throw.
        var form = new Form(face[Wide], MathF.Max(0, face[Open]), Math.Clamp(face[Smile], -1.2f, 1.2f), Math.Clamp(face[FaceNumber.Round], 0, 1), face[Smirk], face[FaceNumber.Wave], face[Lick], face[LickX]);
        if (form != shown)
        {
            shown = form;
            Bend(form);
        }
        // Runs even when the Form is unchanged, because Tongue, Tooth, Teeth and Stains aren't
        // part of it.
        Fill(face);
    }

    /// <summary>
    /// Measures of the last Bend. They stay valid for Fill as long as the Form stays the same.
    /// </summary>
    private float halfWidth, height, top, low, lipTop, lipMiddle, toothTop;

    private void Bend(in Form form)
    {
        halfWidth = 70 * form.Wide;
        height = 70 * form.Open;
        float opened = Smooth(0, .35f, form.Open), smile = form.Smile;
        // How much of the opening lies above the resting line at 16. Wide 1, Open 1 and no smile
        // give 70 * .44 = 30.8, so top is -14.8 and low 55.2; a full smile lowers the share to .34
        // and the mouth opens further down.
        float up = height * Mix(.44f - .1f * smile, .45f, form.Round);
        (top, low) = (16 - up, 16 + height - up);
        // For the closed mouth: half of the bend lifts the corners above 16 and the other half
        // lowers the middle. A negative smile does the reverse.
        float bend = smile * .47f * halfWidth * (1 - .3f * Smooth(.5f, 1, form.Wide));
        // Needs top and low of the open mouth, so it comes before they are mixed towards the
        // closed line. Corners may pass the middles of the lips by 8 at most.
        float corner = Mix(16 - bend / 2, Math.Clamp((top + low) / 2 - smile * .6f * height * (1 - form.Round), top - 8, low + 8), opened);
        (top, low) = (Mix(16 + bend / 2, top, opened), Mix(16 + bend / 2, low, opened));

        // The upper lip is a slice of the outline, so drawing it already fills the first 19 of the
        // 36 points.
        Span<Vector2> outline = stackalloc Vector2[2 * Lip - 2], upper = outline[..Lip], lower = stackalloc Vector2[Lip];
        DrawLip(upper, top, corner, -1, opened, form);
        DrawLip(lower, low, corner, 1, opened, form);
        // Adds the lower lip from right to left to close the loop. Its two corners are left out,
        // as the upper lip has the same ones.
        for (int i = 1; i < Lip - 1; i++) outline[Lip - 1 + i] = lower[Lip - 1 - i];
        if (form.Open > .02f) hole.Outline!.Loop(outline);
        else hole.Outline!.Thread(upper);
        lip.Outline!.Thread(upper);

        (lipTop, lipMiddle, toothTop) = (upper[Middle].Y, (upper[Middle].Y + lower[Middle].Y) / 2, HeightAt(upper, 21));
        Chin = MathF.Max(62 * .4f, low);
        ink.LineWidth = lip.LineWidth = Mix(8.6f, 7, opened);
        ring.LineWidth = Mix(26, 19, opened);
        shadow.Opacity = .42f * opened;
        shadow.IsHidden = opened < .05f;
        inside.IsHidden = form.Open <= .02f;
        swallowPoint.Place = SKMatrix.CreateTranslation(0, (top + low) / 2);
        StickOutTongue(form, lower[Middle].Y);
    }

    private void DrawLip(Span<Vector2> lip, float middle, float corner, int down, float opened, in Form form)
    {
        // Only a lip whose middle lies outward of its corners bulges by its height: corner 20.2
        // and top -14.8 give 35 * .58 = 20.3. Otherwise the minimum of 7 below applies.
        float tall = (middle - corner) * down > 0 ? MathF.Abs(middle - corner) * .58f : 0;
        var quarter = lip[..Quarter];
        Curve(quarter, new(-halfWidth, corner),
            new(-Mix(.72f * halfWidth, halfWidth, opened), Mix(Mix(corner, middle, .72f), corner + down * MathF.Max(7, tall), opened)),
            new(-Mix(.38f, .52f, opened) * halfWidth, middle), new(0, middle));
        // Mirrors the left half before smirk and wave are added, because those differ from side to
        // side.
        for (int i = 0; i < Middle; i++) lip[^(i + 1)] = lip[i] with { X = -lip[i].X };
        float wobble = 7.5f * form.Wave * MathF.Min(1, halfWidth / 40);
        foreach (ref var point in lip)
        {
            // Runs from -1 to 1 between the corners. The lower limit of 1 avoids dividing by zero
            // when the mouth has no width.
            float side = point.X / MathF.Max(halfWidth, 1);
            point.Y += -13 * form.Smirk * side + wobble * MathF.Sin(side * 8.2f) * (1 - .3f * MathF.Abs(side));
            point.X += 9 * form.Smirk;
        }
    }

    /// <summary>
    /// Takes the height of the closest point without interpolating, so on a narrow mouth it returns
    /// that of a corner.
    /// </summary>
    private static float HeightAt(ReadOnlySpan<Vector2> line, float x)
    {
        var nearest = line[0];
        foreach (var point in line)
            if (MathF.Abs(point.X - x) < MathF.Abs(nearest.X - x)) nearest = point;
        return nearest.Y;
    }

    private void StickOutTongue(in Form form, float lipFloor)
    {
        // The upper lip's own line shows only while the tongue is out. Below the limit the
        // tongue's old outlines stay as they are, hidden.
        tongueOut.IsHidden = tongueOutEdge.IsHidden = lip.IsHidden = form.Lick <= .03f;
        if (tongueOut.IsHidden) return;
        tongueOut.Place = tongueOutEdge.Place = SKMatrix.CreateTranslation(form.LickX * halfWidth * .4f, lipMiddle);
        float length = lipFloor - lipMiddle + 62 * form.Lick, sway = 20 * form.LickX * form.Lick;
        // Its tip comes first.
        float half = MathF.Min(length / 2, Math.Clamp(MathF.Min(halfWidth * .62f, 19 + 3 * form.Lick), 8, 30));
        // In an open mouth the root rounds upwards but ends at least 4 below the upper lip; in a
        // nearly closed one it is almost flat.
        float root = MathF.Min(half, form.Open > .3f ? lipMiddle - lipTop - 4 : 1);
        DrawTongue(tongueOutShape.Outline!, half, length, sway, root);
        DrawTongue(tongueOutInk.Outline!, half, length, sway, root);
        tongueOutLine.Outline!.Begin(0, length * .3f).Bend(sway * .2f, length * .5f, sway * .6f, length * .68f);
    }

    private static void DrawTongue(PuppetOutline outline, float half, float length, float sway, float root) => outline
        .Begin(-half, 0).Curve(-half, length * .4f, sway - half * 1.15f, length * .5f, sway - half, length - half)
        .Arc(half, half, sway + half, length - half).Curve(sway + half * 1.15f, length * .5f, half, length * .4f, half, 0)
        .Arc(half, root, -half, 0).Close();

    private void Fill(FacePose face)
    {
        float tongueSize = Math.Clamp(halfWidth / 60, .5f, 1.05f);
        tongue.Place = SKMatrix.CreateScaleTranslation(tongueSize, tongueSize, 6 * face[LickX], low - .52f * MathF.Min(height, 84) * face[Tongue]);
        // No tooth up to a half width of 16, the whole one from 34 on.
        float toothSize = face[Tooth] * Smooth(ToothlessUpTo, WithWholeTooth, halfWidth);
        tooth.IsHidden = toothSize < .05f;
        tooth.Place = SKMatrix.CreateScaleTranslation(toothSize, toothSize, MathF.Min(21, halfWidth * .36f), toothTop);
        float clenched = face[Teeth];
        teeth.IsHidden = clenched < .03f;
        // Rows and stains keep their last places while the teeth are hidden.
        if (teeth.IsHidden) return;
        teeth.Place = SKMatrix.CreateTranslation(0, (top + low) / 2);
        // The rows start 48 away from the middle on either side and meet there when Teeth is 1.
        upperTeeth.Place = SKMatrix.CreateTranslation(0, -48 * (1 - clenched));
        lowerTeeth.Place = SKMatrix.CreateTranslation(0, 48 * (1 - clenched));
        for (int i = 0; i < StainCount; i++) stains[i].Pop(face[Stains] * StainCount - i);
    }
}
