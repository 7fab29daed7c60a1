using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// A material that lies over the body's own: what is being stirred in, or a spot of colour that spreads.
/// It may change from frame to frame.
/// </summary>
internal sealed class SlimeOverlay : IDisposable
{
    private const int SpotSide = 256;

    private readonly SlimeMaterial material;
    private readonly SKImage? texture;
    private readonly SKColorF ownColour = SKColors.White;
    private SKColorF dye;

    public SlimeOverlay(SlimeMaterial material)
    {
        this.material = material;
        if (material.MainTexture is not { } bitmap) return;
        texture = SKImage.FromBitmap(bitmap);
        ownColour = SlimeSkin.AverageColour(bitmap);
    }

    public SKPaint Paint { get; } = new();
    public SlimeShades Shades { get; private set; } = null!;

    /// <summary>False when nothing of it can be seen now.</summary>
    public bool Prepare(SlimeMaterial body, SKSizeI bodyTexture)
    {
        float opacity = Math.Clamp(material.Color.Alpha * material.AlphaFactor, 0, 1);
        if (opacity == 0) return false;
        if (Shades is null || dye != material.Color.WithAlpha(1))
        {
            dye = material.Color.WithAlpha(1);
            Shades = new SlimeShades(Stage.Current.One<SlimeLooks>().Light, texture is null ? dye : ownColour, dye, isClear: true);
        }
        using var shader = Shader(FromBody(body, bodyTexture));
        Paint.Shader = shader;
        Paint.ColorF = new SKColorF(0, 0, 0, opacity);
        return true;
    }

    public void Dispose()
    {
        Paint.Shader = null;
        Paint.Dispose();
        texture?.Dispose();
    }

    /// <summary>A material without a texture is a round spot with a soft edge.</summary>
    private SKShader Shader(SKMatrix place) => texture is not null
        ? texture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), place)
        : SKShader.CreateRadialGradient(
            new SKPoint(SpotSide / 2f, SpotSide / 2f), SpotSide / 2f, [SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)], [0, .8f, 1], SKShaderTileMode.Clamp, place);

    /// <summary>Where this material's pixels lie among those of the body's texture. Textures count from below, pixels from above.</summary>
    private SKMatrix FromBody(SlimeMaterial body, SKSizeI pixels)
    {
        float side = texture?.Width ?? SpotSide;
        float x = body.TxScale.X / material.TxScale.X, y = body.TxScale.Y / material.TxScale.Y;
        return new SKMatrix(
            x * pixels.Width / side, 0, (body.TxOffset.X - material.TxOffset.X * x) * pixels.Width,
            0, y * pixels.Height / side, (1 - body.TxOffset.Y - (1 - material.TxOffset.Y) * y) * pixels.Height,
            0, 0, 1);
    }
}
