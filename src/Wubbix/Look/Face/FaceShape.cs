/*
 * Moves, scales, hides and bends the parts of one Puppet drawing to match a FacePose. The
 * constructor looks the parts up by name once; Show then sets them from the pose's numbers, and
 * the drawing itself is left to the caller. Turn and squash of the whole face go into Place, which
 * FaceSketch and FaceView put on the canvas before the parts. What comes in pairs is split between
 * EyeShape and Side, and MouthShape bends the mouth, whose lower edge the chin's anchor needs.
 */
using SkiaSharp;
using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Turns the numbers of a face into places and outlines of the drawing's parts.</summary>
public sealed class FaceShape
{
    /// <summary>
    /// FaceStream adds this times the square of the round done: half way through, a crumb is 150 *
    /// .25 = 37.5 below its way, at the end the full 150.
    /// </summary>
    private const float CrumbDrop = 150;

    private readonly EyeShape[] eyes;
    private readonly MouthShape mouth;
    private readonly Side[] sides;
    private readonly (FaceNumber Number, FaceStream Stream)[] streams;
    private readonly PuppetPart[] spots;
    private readonly PuppetPart tear, nose, chin, bubble, thermometer, pacifier, toothbrush, foam;

    public FaceShape(Puppet drawing, FaceRig rig)
    {
        eyes = [new(drawing, 0), new(drawing, 1)];
        sides = [new(drawing, 0), new(drawing, 1)];
        mouth = new(drawing);
        // The rig's key names both the part and the number that gives the stream its strength. A
        // key that matches no FaceNumber makes Enum.Parse throw here.
        streams = [.. rig.Streams.Select(s => (Enum.Parse<FaceNumber>(s.Key, ignoreCase: true), new FaceStream(drawing, s.Key, s.Value, s.Key == "crumbs" ? CrumbDrop : 0)))];
        spots = [.. Enumerable.Range(0, 9).Select(i => drawing[$"spot-{i}"])];
        (tear, nose, chin, bubble, foam) = (drawing["tear"], drawing["anchor-nose"], drawing["anchor-chin"], drawing["bubble"], drawing["foam"]);
        (thermometer, pacifier, toothbrush) = (drawing["thermometer-place"], drawing["pacifier-place"], drawing["toothbrush-place"]);
    }

    /// <summary>How the whole face sits on the jelly.</summary>
    public SKMatrix Place { get; private set; }

    public void Show(FacePose face)
    {
        PlaceWhole(face);
        // Has to come before ShowRoundMouth, which reads mouth.Chin; otherwise the chin would lag
        // one call behind.
        mouth.Show(face);
        for (int i = 0; i < 2; i++)
        {
            eyes[i].Show(face);
            sides[i].Show(face);
        }
        ShowTear(face[Tear]);
        ShowRoundMouth(face);
        // Spots come one after another, as Pop clamps to 0..1: with Spots at .5 the sizes are 4.5
        // - i, so spots 0 to 3 are full, spot 4 is half grown and the rest are hidden.
        for (int i = 0; i < spots.Length; i++) spots[i].Pop(face[Spots] * spots.Length - i);
        foreach (var (number, stream) in streams) stream.Show(face[number], face[Run]);
    }

    private void PlaceWhole(FacePose face)
    {
        float wide = face[Squash] + .012f * face[Breath];
        // The last factor acts first: squash, then turn round (0, 60), then shift. Adding 90 *
        // wide keeps height 90 where it is: with wide .1, 90 * .9 + 9 = 90.
        Place = SKMatrix.CreateTranslation(face[X], face[Y] - 4 * face[Breath])
            .PreConcat(SKMatrix.CreateRotationDegrees(face[Turn], 0, 60))
            .PreConcat(SKMatrix.CreateScaleTranslation(1 + .6f * wide, 1 - wide, 0, 90 * wide));
    }

    private void ShowTear(float rolled)
    {
        // Up to .3 the tear only grows in place; then it rolls, slowly at first because of the
        // power, and shrinks from .9 on until it is gone at 1.
        float down = Smooth(.3f, 1, rolled);
        tear.Put(-118 - 26 * down, 58 + 150 * MathF.Pow(down, 1.6f), Smooth(0, .3f, rolled) * (1 - Smooth(.9f, 1, rolled)));
    }

    private void ShowRoundMouth(FacePose face)
    {
        float x = face[MouthX] + face[X] * .25f, y = face[MouthY] + face[Y] * .15f, prop = face[Prop];
        nose.Place = SKMatrix.CreateTranslation(face[X] * .3f, 66 + face[Y] * .1f + .4f * face[MouthY]);
        chin.Place = SKMatrix.CreateTranslation(x * .6f, 226 + .3f * (mouth.Chin - 62) + y);
        bubble.Put(50 + x, 140 + y, face[Bubble]);
        thermometer.Put(40 + x, 146 + y, face[Thermometer], 10 * prop);
        pacifier.Put(x, 130 + y, face[FaceNumber.Pacifier], 4 * prop);
        toothbrush.Put(46 * prop + x, 128 + y, face[FaceNumber.Toothbrush], 6 * prop);
        foam.Put(x, 132 + y, face[FaceNumber.Foam]);
    }

    /// <summary>What a face has on its left and on its right, the eyes left out.</summary>
    private sealed class Side
    {
        private readonly int side, outward;
        private readonly PuppetPart brow, browLine, cheek, hot, cold, puff, tears, shine, sweat;
        /// <summary>
        /// Arch that browLine was last built with, so that an unchanged outline isn't built again.
        /// </summary>
        private float shownArch;

        public Side(Puppet drawing, int side)
        {
            this.side = side;
            // Mirrors places and turns, so that one set of numbers serves both sides.
            outward = side == 0 ? -1 : 1;
            PuppetPart Part(string name) => drawing[name + (side == 0 ? "-left" : "-right")];
            (brow, browLine, cheek, hot, cold) = (Part("brow"), Part("brow-line"), Part("cheek"), Part("hot"), Part("cold"));
            (puff, tears, shine, sweat) = (Part("puff"), Part("tears"), Part("tears-shine"), Part("sweat"));
        }

        public void Show(FacePose face)
        {
            ShowBrow(face);
            ShowCheek(face);
            ShowWater(face);
        }

        private void ShowBrow(FacePose face)
        {
            // The clamp holds the arch between -.8 and 10: tilt 0 gives 8, tilt 13 would give 12
            // and is cut to 10, and below about -28.6 the line sags slightly.
            float tilt = face[TiltL, side], eye = face[EyeL, side], arch = 8 * Math.Clamp(1 + tilt / 26, -.1f, 1.25f);
            brow.Put(outward * 104 + face[X] * .1f, -143 - face[BrowL, side] - 2 * face[Breath], MathF.Min(1, eye), outward * (6 + tilt));
            if (arch == shownArch) return;
            shownArch = arch;
            browLine.Outline!.Begin(-30, arch).Curve(-14, -arch, 14, -arch, 30, arch);
        }

        private void ShowCheek(FacePose face)
        {
            float blush = face[Blush], heat = face[Heat], air = face[PuffL, side];
            float lift = 9 * face[SquintL, side] + 5 * MathF.Max(0, face[Smile]) - 5;
            cheek.Put(outward * (150 + 2 * air) - face[X] * .12f, 98 - lift + 14 * air, blush * (1 + .12f * air), -outward * 6);
            cheek.IsHidden = blush < .05f;
            (hot.Opacity, cold.Opacity) = (Math.Clamp(heat, 0, 1), Math.Clamp(-heat, 0, 1));
            (hot.IsHidden, cold.IsHidden) = (heat < .02f, heat > -.02f);
            // Even without air the size is .55, too large for Put to hide the part, so IsHidden is
            // set from air afterwards.
            puff.Put(outward * (136 + 8 * air), 120, .55f + .45f * air);
            puff.Opacity = Smooth(0, .6f, air);
            puff.IsHidden = air < .05f;
        }

        private void ShowWater(FacePose face)
        {
            float flood = face[Tears], drop = face[Sweat];
            tears.IsHidden = flood < .03f;
            // Width is full at half the flood while length grows on to 1, which Put can't do with
            // its single size.
            tears.Place = PuppetPartExtensions.Placed(outward * 100, 20, Smooth(0, .5f, flood), Math.Clamp(flood, 0, 1), 0);
            if (!tears.IsHidden) shine.DashOffset = -132 * face[Run];
            sweat.Put(outward * 188 - outward * 4 * drop, -92 + 34 * drop * drop, Smooth(0, .35f, drop));
        }
    }
}
