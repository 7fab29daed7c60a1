/*
 * Builds the node tree of the hall that the intro's clips move. Art places a picture by a point of
 * its own on the board, while Sticker and Shifted place the parts of the parcel by their centres,
 * relative to their parent. Order in a node's list is depth, later ones in front. Names such as
 * "Door", "Parcel" or "Splat" are looked up by IntroMoves and IntroManager, and nodes that come
 * into play later start hidden.
 */
using SkiaSharp;

namespace Wubbix.App;

/// <summary>The hall with the door and the parcel. All numbers are those of the drawing board, y down.</summary>
internal static class IntroStage
{
    /// <summary>
    /// Plain areas behind the room's picture, filling the window where the picture doesn't reach.
    /// </summary>
    private static readonly SKColor Wall = new(0xFFFFE0B5), Floor = new(0xFFD58A5A);

    /// <summary>A picture that stands on the board by a point of its own, round which it turns and grows.</summary>
    /// <param name="Left">Its edges, counted from that point, at the size in which it was drawn.</param>
    private readonly record struct Art(string Picture, float Left, float Top, float Width, float Height)
    {
        public Node At(string name, float x, float y, float scale = 1, float turn = 0, float edge = 0)
        {
            // The longer side as it appears on the board; the edge is handed on as a share of it.
            // The umbrella stand gives 218 * .92 = 200.56, so an edge of 5 becomes about .025.
            float size = MathF.Max(Width, Height) * scale;
            // Turns the picture's own point into a pivot from 0 to 1. Left and Top are negative
            // offsets, and the pivot counts upwards while the board counts down, hence the 1 +.
            // For the umbrella stand that is 36 / 72 = .5 across and 1 - 172 / 218, about .21,
            // from the bottom.
            var rect = Rect.OnBoard(x, y, Width * scale, Height * scale).PivotAt(-Left / Width, 1 + Top / Height);
            var node = new Node(name, rect) { new Image(Picture) { Style = new PictureStyle(edge / size, edge > 0 && size < 300) } };
            // The sign flips here but not in Shifted: a turn of -5 gives an angle of 5 here, and
            // -5 there.
            node.Angle = -turn;
            return node;
        }
    }

    /// <summary>Everything that the slime will cover, from the back to the front.</summary>
    public static Node BuildHall() => new("Hall", Rect.Fill())
    {
        new Colour(Wall),
        new Node("Floor", new Rect { AnchorMax = new(1, .5f), AnchorMin = default, OffsetMax = new(0, -442) }) { new Colour(Floor) },
        new Art("intro/hall", -1200, -650, 2400, 1300).At("Room", 300, 650),
        new Art("intro/picture-heart", -42, -50, 84, 100).At("LeftPicture", 56, 404, turn: -5, edge: 5),
        new Art("intro/picture-star", -42, -50, 84, 100).At("RightPicture", 545, 470, turn: 4, edge: 5),
        BuildGarland(-340), BuildGarland(940), BuildGarland(300),
        new Art("intro/door-frame", -186, -415, 372, 830).At("DoorFrame", 300, 677, edge: 7),
        new Art("intro/outside", -156, -400, 312, 800).At("Outside", 300, 692),
        BuildParcel(),
        BuildDoor(),
        new Art("intro/umbrella-stand", -36, -172, 72, 218).At("UmbrellaStand", 60, 1072, .92f, edge: 5),
        new Art("intro/door-open", -128, -404.5f, 128, 809).At("OpenDoor", 148, 741.5f, edge: 6).Hidden(),
        new Art("intro/plant", -82, -137, 164, 179).At("Plant", 546, 1076, .95f, edge: 5),
        new Art("intro/door-mat", -150, -46, 300, 92).At("DoorMat", 300, 1170, edge: 6),
        new Art("intro/ooze", -131, -43, 248, 94).At("Ooze", 314, 1119).Hidden(),
        BuildKnock(),
        BuildBurst(),
    };

    /// <summary>Wide windows show more than one.</summary>
    private static Node BuildGarland(float x) => new Art("intro/garland", -322, -64, 644, 128).At("Garland", x, 105, edge: 4);

    private static Node BuildDoor()
    {
        // With Left 0 the pivot is on the left edge, so narrowing by ScaleX closes the leaf
        // towards its hinge. The open door has its pivot on the right edge, almost at the same
        // place, and widens to the left from there.
        var door = new Art("intro/door", 0, -400, 312, 800).At("Door", 144, 692);
        // A child of the door, so it shakes, narrows and vanishes with it. It sits 124 right of
        // the middle, 32 from the edge away from the hinge.
        door.Add(new Node("DoorKnob", Rect.Centre(60, 116).Shift(124, -50)) { new Image("intro/door-knob") { Style = PictureStyle.WithEdge(4, 116) } });
        return door;
    }

    /// <summary>It stands on the floor and hops from there.</summary>
    private static Node BuildParcel()
    {
        // Middle lifts the parts off the floor point. The box is 164 * 1.04 = 170.56 high and its
        // centre 86 up, so its lower edge is less than 1 above the point, and squashing it in
        // ScaleY presses it to the floor.
        const float Scale = 1.04f, Middle = 90;
        // The finger points at this outer node, while the clips move and hide the inner "Parcel",
        // so the target itself doesn't hop.
        return new("SlimePackage", Rect.OnBoard(300, 1092, 0, 0))
        {
            new Node("FingerPos", Rect.Centre(0, 0).Shift(4, Middle)),
            new Node("Parcel", Rect.Centre(0, 0))
            {
                Sticker("Box", "intro/parcel-box", 224 * Scale, 164 * Scale, 7).Shifted(0, Middle - 4),
                Sticker("Tag", "intro/parcel-tag", 76 * Scale, 56 * Scale, 4).Shifted(71, Middle - 46, -10),
                Sticker("Leak", "intro/parcel-leak", 240 * Scale, 148 * Scale, 0).Shifted(0, Middle + 54),
                BuildLid("ParcelLid").Shifted(4, Middle + 152),
            },
        };
    }

    /// <summary>
    /// Used twice, on the closed parcel and inside "FlyingLid", so both lids look the same. Its
    /// size is final and isn't multiplied by the parcel's Scale.
    /// </summary>
    private static Node BuildLid(string name) => Sticker(name, "intro/parcel-lid", 258, 113, 7);

    /// <summary>
    /// An edge of 0, as for the leak, gives the plain style; otherwise the edge is measured against
    /// the longer side.
    /// </summary>
    private static Node Sticker(string name, string picture, float width, float height, float edge) => new(name, Rect.Centre(width, height))
    {
        new Image(picture) { Style = edge > 0 ? PictureStyle.WithEdge(edge, MathF.Max(width, height)) : PictureStyle.Plain },
    };

    private static Node Shifted(this Node node, float right, float up, float turn = 0)
    {
        // Replaces the position instead of adding to it, and the angle is set as well, to 0 if no
        // turn is given. The node must have a Rect.
        node.Rect!.Position = new(right, up);
        node.Angle = turn;
        return node;
    }

    /// <summary>
    /// Hidden until the Knock clip shows it, just after the first knock.
    /// </summary>
    private static Node BuildKnock() => new Node("Knock", Rect.OnBoard(190, 236, 262, 66))
    {
        new Paper(PaperStyle.SpeechBubble(48, 42)), new Label("Knock, knock!", new TextStyle(22) { Weight = 140 }),
    }.Hidden();

    /// <summary>The moment in which the parcel opens.</summary>
    private static Node BuildBurst() => new Node("Burst", Rect.Fill())
    {
        new Art("intro/parcel-flaps", -196, -112, 392, 72).At("Flaps", 300, 1010, 1.04f, edge: 6),
        new Art("intro/splat", -391, -876, 782, 956).At("Splat", 300, 930),
        new Art("intro/parcel-box", -112, -78, 224, 164).At("EmptyBox", 300, 1010, 1.04f, edge: 7),
        new Art("intro/parcel-brim", -100, -12, 202, 72).At("Brim", 300, 924),
        new Node("Drops", Rect.OnBoard(300, 900, 0, 0)) { new Particles("slime-drops") { StartsWhenShown = true } },
        new Node("Celebration", Rect.OnBoard(300, 900, 0, 0)) { new Particles("celebration") { StartsWhenShown = true } },
        new Node("FlyingLid", Rect.OnBoard(300, 860, 0, 0)) { BuildLid("Lid") },
    }.Hidden();
}
