/*
 * Records a material as the name of a built-in one plus its settings, with textures by name, too.
 * The constructor captures a live material; GetMaterial fetches the built-in one from SlimeLooks
 * and lets Apply lay the settings over it. A painted main texture has no built-in source, so its
 * pixels travel along as PNG. Names that the game doesn't know pass through
 * MissingSlimeElementException, which either throws or only logs a warning.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A material as stored: a built-in one by name, and how it was changed.</summary>
public sealed class MaterialData
{
    public string? Name;
    public SerializableColor Color;
    public string? MainTx;
    public string? NormalTx;
    public string? DetailAlbedoTx;
    public string? MetallicTx;
    public float Smoothness;
    public float SmoothnessMetallic;
    public float Metallic;
    public float NormalScale;
    public SerializableVector3 TxOffset;
    public SerializableVector3 TxScale;
    public bool IsEmission;
    public bool IsSpecularHighlight;
    public bool IsReflection;
    public SerializableColor EmissionColor;

    /// <summary>The texture that the player has painted; none for built-in ones.</summary>
    public byte[]? UserTexturePng;
    public byte[]? Version = SlimeStorage.CurrentVersion;

    public MaterialData() { }

    public MaterialData(SlimeMaterial? material)
    {
        // Leaves the name null, which GetMaterial answers with null, so an empty slot survives
        // storing and loading.
        if (material is null) return;
        Name = GameUtils.CleanObjName(material.Name);
        Color = material.Color;
        MainTx = material.MainTx;
        NormalTx = material.NormalTx;
        DetailAlbedoTx = material.DetailAlbedoTx;
        MetallicTx = material.MetallicTx;
        Smoothness = material.Smoothness;
        SmoothnessMetallic = material.SmoothnessMetallic;
        Metallic = material.Metallic;
        NormalScale = material.NormalScale;
        TxOffset = material.TxOffset;
        TxScale = material.TxScale;
        IsEmission = material.IsEmission;
        IsSpecularHighlight = material.IsSpecularHighlight;
        IsReflection = material.IsReflection;
        EmissionColor = material.EmissionColor;
        // Pixels are stored for a painted texture only; for others the name is enough to find them
        // again.
        if (MainTx == SlimeStorage.UserTexture) UserTexturePng = ToPng(material.MainTexture);
    }

    /// <summary>A material of its own for each caller; none when there is no such built-in one.</summary>
    public SlimeMaterial? GetMaterial()
    {
        if (string.IsNullOrEmpty(Name)) return null;
        var material = Stage.Current.One<SlimeLooks>().Material(Name);
        if (material is null)
        {
            MissingSlimeElementException.ThrowIfEnabled("Missing Material: " + Name);
            return null;
        }
        Apply(material);
        return material;
    }

    public void Apply(SlimeMaterial material)
    {
        var looks = Stage.Current.One<SlimeLooks>();
        material.Color = Color;
        // For a painted texture Known returns an empty name, and Paint then sets both name and
        // bitmap. Paint must come second, or its name would be overwritten.
        material.MainTx = Known(MainTx, looks.HasTexture);
        if (UserTexturePng is not null) Paint(material, UserTexturePng);
        material.NormalTx = Known(NormalTx, looks.HasRelief);
        material.DetailAlbedoTx = Known(DetailAlbedoTx, looks.HasDetails);
        material.MetallicTx = Known(MetallicTx, looks.HasTexture);
        material.Metallic = Metallic;
        material.Smoothness = Smoothness;
        material.SmoothnessMetallic = SmoothnessMetallic;
        material.NormalScale = NormalScale;
        material.TxOffset = TxOffset;
        material.TxScale = TxScale;
        material.IsEmission = IsEmission;
        material.EmissionColor = EmissionColor;
        material.IsSpecularHighlight = IsSpecularHighlight;
        material.IsReflection = IsReflection;
    }

    private string Known(string? name, Func<string, bool> isThere)
    {
        // The painted texture's name is excused only while its pixels are there. Without them it
        // is looked up like any other name, and reported if unknown.
        if (string.IsNullOrEmpty(name) || name == SlimeStorage.UserTexture && UserTexturePng is not null) return "";
        if (isThere(name)) return name;
        MissingSlimeElementException.ThrowIfEnabled("Missing Texture: " + name);
        // Reached only when missing elements are tolerated: the material then goes without this
        // texture.
        return "";
    }

    private void Paint(SlimeMaterial material, byte[] png)
    {
        material.MainTx = MainTx ?? "";
        // Decode returns null for bytes it can't read. Unlike a missing name, this throws whether
        // or not missing elements are tolerated.
        material.MainTexture = SKBitmap.Decode(png) ?? throw new InvalidDataException("The painted texture of a slime can't be read.");
    }

    private static byte[]? ToPng(SKBitmap? texture)
    {
        // Without a bitmap this yields null, and Apply then paints nothing. PNG is lossless, so
        // the painting doesn't fade over repeated saves.
        using var data = texture?.Encode(SKEncodedImageFormat.Png, 100);
        return data?.ToArray();
    }
}
