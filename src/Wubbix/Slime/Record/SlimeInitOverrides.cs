using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What differs from the record when a slime is loaded; the plain default changes nothing.</summary>
public readonly record struct SlimeInitOverrides(
    SlimeOverride<SKColorF> TextureOverrideColor = default,
    SlimeOverride<bool> PlaySoundOnStart = default,
    SlimeOverride<bool> ApplyInitialForces = default);
