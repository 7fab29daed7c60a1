using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What differs from the record when a slime is loaded; the plain default changes nothing.</summary>
public readonly record struct SlimeInitOverrides(
    SlimeOverride<SKColorF> TextureOverrideColor = default,
    SlimeOverride<bool> PlaySoundOnStart = default,
    SlimeOverride<bool> ApplyInitialForces = default)
{
    /// <summary>For a body that is cooked: it has the colour from the first, and lies still.</summary>
    public static SlimeInitOverrides Fresh(SKColorF colour) => new(
        TextureOverrideColor: new(SlimeOverrideMode.Store, colour),
        PlaySoundOnStart: new(SlimeOverrideMode.View, false),
        ApplyInitialForces: new(SlimeOverrideMode.View, false));
}
