using System.Runtime.Serialization;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Slimes come from friends too: what could harm the game or the player's files is refused or tamed.</summary>
public sealed partial class SlimeData
{
    private const int MostDecorations = 8;
    private const int MostPieces = 1000;
    private const int MostMaterials = 16;
    private const int MostPaintedTextures = 4;
    private const int LargestTexture = 1024;

    // Above this the body trembles for ever.
    private const float LargestDrive = .75f;

    internal void Check()
    {
        if (Version is not [_, _, _]) throw new SerializationException("The slime's version isn't one.");
        if (!SlimeStorage.IsPlainId(SlimeUUID ?? "")) throw new SerializationException("The slime's identifier isn't one.");
        if (!string.IsNullOrEmpty(CanisterID) && CreateData.Instance.GetCanisterById(CanisterID) is null)
        {
            Log.Warning($"Unknown canister {CanisterID}: the slime gets the usual one.");
            CanisterID = CreateElementCanister.DEFAULT_CANISTER;
        }
        if (DecoData is { Count: > MostDecorations } || (DecoData ?? []).Exists(IsTooMuch))
            throw new SerializationException("The slime has too many decorations.");
        byte[][] painted = [.. GetAllMaterials().Select(static material => material.UserTexturePng).OfType<byte[]>()];
        if (painted.Length > MostPaintedTextures) throw new SerializationException("The slime has too many painted textures.");
        foreach (byte[] png in painted) CheckTexture(png);
        float calm = MathF.Pow(LargestDrive / MathF.Max(StretchFactor, .01f), .25f);
        PhysicsSpeed = Math.Clamp(PhysicsSpeed, 0, calm);
    }

    private static bool IsTooMuch(DecoElementData deco) =>
        deco.ChildCount is < 0 or > MostPieces || deco.ChildMaterials is { Length: > MostMaterials };

    private static void CheckTexture(byte[] png)
    {
        using var stream = new MemoryStream(png);
        using var codec = SKCodec.Create(stream);
        if (codec is null || codec.Info.Width > LargestTexture || codec.Info.Height > LargestTexture)
            throw new SerializationException("The slime's painted texture can't be used.");
    }
}
