/*
 * Vets a record after it has been read and migrated, and before it can be put onto a live slime.
 * Check throws a SerializationException for what can't be mended: the version, the identifier, too
 * many decorations or an unusable texture. An unknown canister is replaced instead, and CalmBody
 * clamps the numbers that drive the body.
 */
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
        // A missing identifier passes, since an empty text holds no forbidden letter. It has to,
        // because SlimeStorage gives old slimes theirs only after this check.
        if (!SlimeStorage.IsPlainId(SlimeUUID ?? "")) throw new SerializationException("The slime's identifier isn't one.");
        if (!string.IsNullOrEmpty(CanisterID) && CreateData.Instance.GetCanisterById(CanisterID) is null)
        {
            Log.Warning($"Unknown canister {CanisterID}: the slime gets the usual one.");
            CanisterID = CreateElementCanister.DEFAULT_CANISTER;
        }
        if (DecoData is { Count: > MostDecorations } || (DecoData ?? []).Exists(IsTooMuch))
            throw new SerializationException("The slime has too many decorations.");
        // Counts across the body and all decorations together, not for each material list.
        byte[][] painted = [.. GetAllMaterials().Select(static material => material.UserTexturePng).OfType<byte[]>()];
        if (painted.Length > MostPaintedTextures) throw new SerializationException("The slime has too many painted textures.");
        foreach (byte[] png in painted) CheckTexture(png);
        CalmBody();
    }

    /// <summary>What would tear the body apart or never let it rest is brought back to what it can bear.</summary>
    private void CalmBody()
    {
        VelocityDecay = Math.Clamp(VelocityDecay, 0, 1);
        StretchFactor = Math.Clamp(StretchFactor, 0, 1);
        TightnessFactor = Math.Clamp(TightnessFactor, .95f, 1.05f);
        // Keeps PhysicsSpeed to the fourth power times StretchFactor at or below LargestDrive, so
        // StretchFactor must be clamped first. A stretch of 1 allows a speed up to about .93. A
        // stretch of 0 counts as .01, which avoids dividing by zero and allows about 2.94.
        PhysicsSpeed = Math.Clamp(PhysicsSpeed, 0, MathF.Pow(LargestDrive / MathF.Max(StretchFactor, .01f), .25f));
        FingerRadius = Math.Clamp(FingerRadius, 0, 5);
        FingerStrength = Math.Clamp(FingerStrength, 0, 5);
        FingerPressStrength = Math.Clamp(FingerPressStrength, -3, 3);
        MaterialStickiness = Math.Clamp(MaterialStickiness, -2, 2);
        PokeEffect = Math.Clamp(PokeEffect, -2, 2);
        RelativeMovementConstraint = Math.Clamp(RelativeMovementConstraint, 0, 1);
        RefractionLevel = Math.Clamp(RefractionLevel, -1, 1);
        BubbleFrequency = Math.Clamp(BubbleFrequency, 0, 1);
    }

    private static bool IsTooMuch(DecoElementData deco) =>
        deco.ChildCount is < 0 or > MostPieces || deco.ChildMaterials is { Length: > MostMaterials };

    private static void CheckTexture(byte[] png)
    {
        using var stream = new MemoryStream(png);
        // The codec tells the size from the image's header, so an oversized picture is refused
        // before its pixels are decoded. It is null when the bytes are no image that it knows.
        using var codec = SKCodec.Create(stream);
        if (codec is null || codec.Info.Width > LargestTexture || codec.Info.Height > LargestTexture)
            throw new SerializationException("The slime's painted texture can't be used.");
    }
}
