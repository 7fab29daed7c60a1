namespace Wubbix.Util;

/// <summary>Switches for pieces of the interface.</summary>
public static partial class GameUtils
{
    public static void SetAudioPitch(AudioSource source, float pitch) => source.Pitch = Math.Clamp(pitch, 0.3f, 3);
}
