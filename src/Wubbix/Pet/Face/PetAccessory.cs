/*
 * Keeps a worn thing in its place on the moving face. Build makes five empty anchors and hangs the
 * picture in the one that the element names. OnCreate pairs four of them with the face's anchors
 * of the same name, and LateUpdate has Pin copy their places in each frame. The glasses anchor has
 * no partner and is worked out from the two eyes.
 */
namespace Wubbix.Pet;

/// <summary>Something worn on the face. It pins itself to the face's anchors in every frame, and so moves with the jelly.</summary>
public sealed class PetAccessory : Component, ILateUpdated
{
    private const string EyeL = "AnchorEyeL", EyeR = "AnchorEyeR", Glasses = "AnchorGlasses", Nose = "AnchorNose", Chin = "AnchorChin";

    // In pixels, however large the thing is.
    private const float WhiteEdge = 6;

    private (Node Own, Node Face)[] pins = [];
    private Node anchorEyeL = null!, anchorEyeR = null!, anchorGlasses = null!;
    /// <summary>
    /// Stays false when there was no face at creation; LateUpdate then leaves the anchors alone.
    /// </summary>
    private bool ready;

    public bool HangsFromChin { get; private init; }

    public static Node Build(CreateElementAccessory element)
    {
        var accessory = new Node(element.Name) { new PetAccessory { HangsFromChin = element.Worn is { Anchor: Chin } } };
        // The parts are measured in pixels, so the whole is scaled down to the units of the scene.
        accessory.Scale = 1 / PetFace.Pixels;
        foreach (string name in (string[])[EyeL, EyeR, Glasses, Nose, Chin]) accessory.Add(new Node(name));
        if (element.Worn is { } worn) accessory.Find(worn.Anchor)!.Add(BuildPicture(worn));
        return accessory;
    }

    public void Show() => Node.Active = true;
    public void Hide() => Node.Active = false;

    public void LateUpdate()
    {
        if (ready) Pin();
    }

    protected override void OnCreate()
    {
        if (ready) return;
        (anchorEyeL, anchorEyeR, anchorGlasses) = (Node.Find(EyeL)!, Node.Find(EyeR)!, Node.Find(Glasses)!);
        if (PetFace.Instance is not { } face)
        {
            Log.Error("No face found");
            return;
        }
        pins = [.. new[] { EyeL, EyeR, Nose, Chin }.Select(name => (Node.Find(name)!, face.Node.Find(name)!))];
        Log.Message("Accessory Ready");
        ready = true;
        // Pins at once, so the thing isn't seen at its unpinned place before the first LateUpdate.
        Pin();
    }

    private void Pin()
    {
        foreach (var (own, anchor) in pins)
        {
            own.Position = anchor.Position;
            // The place is copied as it stands, but the angle comes from the world matrix and so
            // includes the turns of the anchor's parents.
            own.Angle = AngleInWorld(anchor);
        }
        var (left, right) = (anchorEyeL.Position, anchorEyeR.Position);
        // Uses the eyes just pinned above, so it has to follow the loop. With eyes at (-40, 10)
        // and (40, 10) the middle is (0, 10) and the angle 180, which the holder's own 180 sets
        // upright.
        anchorGlasses.Position = new((left.X + right.X) / 2, (left.Y + right.Y) / 2, anchorGlasses.Position.Z);
        anchorGlasses.Angle = MathF.Atan2(left.Y - right.Y, left.X - right.X) * 180 / MathF.PI;
    }

    private static float AngleInWorld(Node node)
    {
        var world = node.World;
        return MathF.Atan2(world.M12, world.M11) * 180 / MathF.PI;
    }

    private static Node BuildPicture(WornPlace worn)
    {
        // The way from the right eye to the left one points left, so glasses hang upside down in their anchor.
        var holder = new Node("Holder") { Angle = worn.Anchor == Glasses ? 180 : 0 };
        // Y and Turn are both negated, since WornPlace counts them the other way round from the
        // node.
        holder.Add(new Node("Picture", Rect.Centre(worn.Size, worn.Size).Shift(worn.X, -worn.Y)) { new Image(worn.Image) { Style = PictureStyle.WithEdge(WhiteEdge, worn.Size) } });
        holder.Children[0].Angle = -worn.Turn;
        return holder;
    }
}
