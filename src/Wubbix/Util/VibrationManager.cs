namespace Wubbix.Util;

/// <summary>Short pulses in the hand, where the device can, remote configuration allows and the player likes it.</summary>
public static class VibrationManager
{
    private const string SettingKey = "Vibrations";

    /// <summary>Seconds of game time between two pulses of touches.</summary>
    private const float ShortestPause = 0.5f;

    private sealed class Memory
    {
        public double LastVibrationTime;
    }

    private static IVibration Device => Stage.Current.Platform.Vibration;

    /// <summary>Looks for the device now, so that the first touch doesn't wait for it.</summary>
    public static void Init() => _ = Device.IsSupported;

    public static bool IsVibrationAvailable() => Device.IsSupported && FirebaseHelper.GetInt(SettingKey, 1) > 0;
    public static bool IsVibrationActive() => IsVibrationAvailable() && Stage.Current.Preferences.GetInt(SettingKey, 1) > 0;
    public static void SetVibrationActive(bool isActive) => Stage.Current.Preferences.SetInt(SettingKey, isActive ? 1 : 0);

    /// <summary>A pulse, unless the last one was a moment ago. Tells whether it played.</summary>
    public static bool PlayVibration(VibrationType vibration)
    {
        var memory = Stage.Current.One<Memory>();
        double now = Stage.Current.Clock.Time;
        if (vibration == VibrationType.None || now - memory.LastVibrationTime < ShortestPause || !IsVibrationActive()) return false;
        memory.LastVibrationTime = now;
        Play(vibration switch
        {
            VibrationType.Light => HapticType.LightImpact,
            VibrationType.Medium => HapticType.MediumImpact,
            VibrationType.Heavy => HapticType.HeavyImpact,
            _ => HapticType.Warning,
        });
        return true;
    }

    /// <summary>Plays at once, whenever the last pulse was.</summary>
    public static void PlayHaptic(HapticType hapticType)
    {
        if (IsVibrationActive()) Play(hapticType);
    }

    private static void Play(HapticType type)
    {
        var (strength, seconds) = type switch
        {
            HapticType.None => (0, 0),
            HapticType.Selection => (0.2f, 0.02f),
            HapticType.SoftImpact => (0.3f, 0.05f),
            HapticType.LightImpact => (0.4f, 0.03f),
            HapticType.MediumImpact => (0.6f, 0.04f),
            HapticType.HeavyImpact => (1f, 0.06f),
            HapticType.RigidImpact => (1f, 0.02f),
            HapticType.Success => (0.6f, 0.12f),
            HapticType.Warning => (0.8f, 0.15f),
            _ => (1f, 0.25f),
        };
        if (strength > 0) Device.Play(strength, seconds);
    }
}
