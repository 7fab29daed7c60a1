/*
 * Turns a stored decoration into a live one: the constructor loads the piece and the materials
 * that a DecoElementData names and takes over its plain settings. Dye and Match later recolour the
 * first set of materials in place and leave their alpha alone. A material that is missing leaves a
 * null in its slot, so positions in the arrays still agree with the record, and both methods step
 * over such holes.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A decoration of the live slime, with everything loaded that its record names.</summary>
public sealed class DecoElement
{
    public string DecoName = "";
    public DecoPiece? ChildObject;
    public SlimeMaterial?[]? ChildMaterials;
    public SlimeMaterial?[]? ChildMaterials2;
    public string Letters = "";
    public int ChildCount = 1000;
    public bool AllowChild3dRotation;
    public bool AllowChildStretch;
    public float ChildScale = 1;
    public float ChildHeight;

    public DecoElement(DecoElementData data)
    {
        if (!string.IsNullOrEmpty(data.ChildObject))
        {
            ChildObject = DecoPiece.Load(data.ChildObject);
            if (ChildObject is null) MissingSlimeElementException.ThrowIfEnabled($"Missing {nameof(DecoPiece)}: {data.ChildObject}");
        }
        ChildMaterials = Load(data.ChildMaterials);
        if (data.ChildMaterials2 is { Length: > 0 } others)
        {
            // Loading keeps the number of slots, so the loaded first set can be compared with the
            // stored second one. Without a first set the count is 0, and any second material
            // throws.
            CheckLengths(ChildMaterials, others);
            ChildMaterials2 = Load(others);
        }
        Letters = data.Letters ?? "";
        DecoName = data.DecoName ?? "";
        ChildCount = data.ChildCount;
        AllowChild3dRotation = data.AllowChild3dRotation;
        AllowChildStretch = data.AllowChildStretch;
        // ObjectGraphReader leaves 0 where a file lacks the field, since it makes records without
        // running initialisers; 0 therefore means normal size.
        ChildScale = data.ChildScale == 0 ? 1 : data.ChildScale;
        ChildHeight = data.ChildHeight;
    }

    /// <summary>Gives its pieces other colours.</summary>
    public void Dye(IReadOnlyList<SKColor> colours)
    {
        // The shorter of the two lists sets the end. An empty slot still uses up its colour, so
        // colour 2 goes to material 2 even if material 1 is missing.
        for (int i = 0; i < Math.Min(ChildMaterials?.Length ?? 0, colours.Count); i++)
            if (ChildMaterials![i] is { } material) material.Color = ((SKColorF)colours[i]).WithAlpha(material.Color.Alpha);
    }

    /// <summary>The first piece gets the slime's hue, the others keep their distance to it.</summary>
    public void Match(SKColorF slimeColour)
    {
        if (ChildMaterials is not [{ } first, ..]) return;
        var slime = GameUtils.GetVector3ColorHSV(slimeColour);
        // Read before the loop, because the loop recolours the first material too.
        float firstHue = GameUtils.GetColorHue(first.Color);
        foreach (var material in ChildMaterials)
        {
            if (material is null) continue;
            var own = GameUtils.GetVector3ColorHSV(material.Color);
            // Hues wrap around: a first hue of .9, an own one of .1 and a slime at .3 give -.5,
            // hence .5. Saturation and value shift by twice the slime's distance from one half: .8
            // with a slime at .75 gives 1.3, cut to 1, while a slime at .5 changes nothing.
            material.Color = SKColorF.FromHsv(
                GameUtils.Mod(own.X - firstHue + slime.X, 1) * 360,
                Math.Clamp(own.Y + 2 * slime.Y - 1, 0, 1) * 100,
                Math.Clamp(own.Z + 2 * slime.Z - 1, 0, 1) * 100).WithAlpha(material.Color.Alpha);
        }
    }

    /// <exception cref="InvalidDataException">Each material needs its counterpart.</exception>
    internal static void CheckLengths(Array? materials, Array others)
    {
        int count = materials?.Length ?? 0;
        if (count != others.Length) throw new InvalidDataException($"childMaterial2 Length differ: {count} != {others.Length}");
    }

    private static SlimeMaterial?[]? Load(MaterialData?[]? materials) =>
        materials is null ? null : Array.ConvertAll(materials, material => material?.GetMaterial());
}
