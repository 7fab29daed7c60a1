/*
 * Plays rumble on the first haptic device that supports it, and does nothing where there is none.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Devices that shake in the hand. Found on first use: most desktops have none.</summary>
internal sealed unsafe class SdlVibration : IVibration
{
    /// <summary>
    /// The result is kept even when it is 0, so a device plugged in after the first use isn't
    /// noticed.
    /// </summary>
    private readonly Lazy<nint> device = new(Find);

    public bool IsSupported => device.Value != 0;

    public void Play(float strength, float seconds)
    {
        // SDL counts in whole milliseconds: 0.25 seconds become 250.
        if (IsSupported)
            SDL_PlayHapticRumble((SDL_Haptic*)device.Value, Math.Clamp(strength, 0, 1), (uint)(seconds * 1000));
    }

    private static nint Find()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_HAPTIC))
            return 0;
        using var ids = SDL_GetHaptics();
        // A null list makes the comparison false, so the loop is skipped.
        for (int i = 0; i < ids?.Count; i++)
        {
            var haptic = SDL_OpenHaptic(ids[i]);
            if (haptic != null && SDL_InitHapticRumble(haptic))
                return (nint)haptic;
            SDL_CloseHaptic(haptic);
        }
        return 0;
    }
}
