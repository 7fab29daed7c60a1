/*
 * Holds a decoration in plain fields that can be written to a file. The constructor captures a
 * live DecoElement, whose own constructor takes such a record to load it again.
 */
namespace Wubbix.Slime;

/// <summary>A decoration as stored: one kind of piece, scattered over the slime in many copies.</summary>
public sealed class DecoElementData
{
    public string? DecoName = "";
    public string? ChildObject;
    public MaterialData?[]? ChildMaterials;

    /// <summary>For the second part of pieces that have two.</summary>
    public MaterialData?[]? ChildMaterials2;
    public string? Letters = "";
    public int ChildCount = 1000;
    public bool AllowChild3dRotation;
    public bool AllowChildStretch;
    public float ChildScale = 1;
    public float ChildHeight;

    public DecoElementData() { }

    public DecoElementData(DecoElement deco)
    {
        ChildObject = deco.ChildObject is { } piece ? GameUtils.CleanObjName(piece.Name) : "";
        // An empty set is stored as null, like one that was never there.
        if (deco.ChildMaterials is { Length: > 0 } materials) ChildMaterials = Capture(materials);
        if (deco.ChildMaterials2 is { Length: > 0 } others)
        {
            // Fails here, while capturing, because a record with unequal sets would be refused
            // when it is loaded.
            DecoElement.CheckLengths(ChildMaterials, others);
            ChildMaterials2 = Capture(others);
        }
        Letters = deco.Letters;
        DecoName = deco.DecoName;
        ChildCount = deco.ChildCount;
        AllowChild3dRotation = deco.AllowChild3dRotation;
        AllowChildStretch = deco.AllowChildStretch;
        ChildScale = deco.ChildScale;
        ChildHeight = deco.ChildHeight;
    }

    /// <summary>
    /// A null material becomes a record without a name, for which GetMaterial returns null again,
    /// so the slot keeps its place.
    /// </summary>
    private static MaterialData[] Capture(SlimeMaterial?[] materials) => Array.ConvertAll(materials, material => new MaterialData(material));
}
