using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a sheet of slime or a decoration is made of. Each has its own copy and may change it.</summary>
public sealed class SlimeMaterial
{
    private SKBitmap? texture;
    private string mainTx = "";

    public required string Name { get; init; }

    /// <summary>Dyes the texture. Over another material its opacity counts.</summary>
    public SKColorF Color = SKColors.White;

    /// <summary>A further share of its opacity, for what fades.</summary>
    public float AlphaFactor = 1;

    /// <summary>Name of the main texture; for decorations that of a picture.</summary>
    public string MainTx
    {
        get => mainTx;
        set
        {
            mainTx = value;
            texture = null;
            HasOwnTexture = false;
        }
    }

    /// <summary>Square, and readable so that it can be tinted. Painted when first asked for.</summary>
    public SKBitmap? MainTexture
    {
        get => texture ??= Stage.Current.One<SlimeLooks>().Texture(MainTx);
        set
        {
            texture = value;
            HasOwnTexture = true;
        }
    }

    /// <summary>Somebody has given it another texture than its name says.</summary>
    public bool HasOwnTexture { get; private set; }

    /// <summary>The texture is a picture in many colors, which strong light may not wash out.</summary>
    public bool IsPicture;

    /// <summary>How often the texture is repeated across the sheet, and where it begins.</summary>
    public Vector2 TxScale = Vector2.One;
    public Vector2 TxOffset;

    /// <summary>Name of the relief.</summary>
    public string NormalTx = "";

    /// <summary>1 as the relief was made, 0 flat.</summary>
    public float NormalScale = 1;

    /// <summary>Name of what floats in it.</summary>
    public string DetailAlbedoTx = "";
    public string MetallicTx = "";
    public float Metallic;
    public float Smoothness = 1;
    public float SmoothnessMetallic = 1;

    /// <summary>0 dull like dough, 1 wet. A map of metal brings its own smoothness.</summary>
    public float Gloss => Math.Clamp(MetallicTx == "" ? SmoothnessMetallic : Smoothness, 0, 1);

    public bool IsEmission;
    public SKColorF EmissionColor = SKColors.Black;
    public bool IsSpecularHighlight = true;
    public bool IsReflection = true;

    /// <summary>A copy that can be changed by itself.</summary>
    public SlimeMaterial Copy()
    {
        var copy = (SlimeMaterial)MemberwiseClone();
        copy.texture = texture?.Copy();
        return copy;
    }
}
