/*
 * Checks what the game asks of the device: vibration, sharing of files and the watch for a frozen
 * game. The host gets a platform whose vibration only counts its pulses, and the other tests
 * listen to the log and read the files that were written. Handlers on Log.Written are static
 * subscriptions, so each test takes its own off again.
 */
using System.Collections.Concurrent;
using Wubbix.Services;

namespace Wubbix.Tests.Util;

public sealed class DeviceTests : IDisposable
{
    private sealed class Shaker : IVibration
    {
        public int Pulses;
        public bool IsSupported => true;
        public void Play(float strength, float seconds) => Pulses++;
    }

    private readonly Shaker shaker = new();
    private readonly QuietHost host;

    public DeviceTests() => host = new QuietHost(platform: new Platform { Vibration = shaker });

    public void Dispose() => host.Dispose();

    [Fact]
    public void Pulses_of_touches_keep_their_distance()
    {
        host.StepSeconds(1);
        Assert.True(VibrationManager.PlayVibration(VibrationType.Light));
        // .3 seconds after the first touch pulse the next is refused, and after .6 one is
        // accepted. The haptic in between plays at once and doesn't put off the touch pulses.
        // First touch, haptic and last touch make the three pulses.
        host.StepSeconds(.3f);
        Assert.False(VibrationManager.PlayVibration(VibrationType.Light));
        VibrationManager.PlayHaptic(HapticType.Success);
        Assert.False(VibrationManager.PlayVibration(VibrationType.None));
        host.StepSeconds(.3f);
        Assert.True(VibrationManager.PlayVibration(VibrationType.Heavy));
        Assert.Equal(3, shaker.Pulses);
    }

    [Fact]
    public void Neither_the_player_nor_the_configuration_is_overruled()
    {
        VibrationManager.SetVibrationActive(false);
        // The player's switch doesn't change what is available, it only keeps pulses from being
        // played. The configuration further down changes both.
        Assert.True(VibrationManager.IsVibrationAvailable());
        VibrationManager.PlayHaptic(HapticType.Success);

        VibrationManager.SetVibrationActive(true);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["Vibrations"] = "0" });
        Assert.False(VibrationManager.IsVibrationAvailable());
        VibrationManager.PlayHaptic(HapticType.Success);
        Assert.Equal(0, shaker.Pulses);
    }

    [Fact]
    public void A_shared_file_lands_in_its_folder()
    {
        // The capital extension must still be recognised as image/gif.
        string video = Path.Combine(host.Stage.DataFolder, "Slime.GIF");
        File.WriteAllText(video, "film");
        var heard = new List<string>();
        Log.Written += Hear;
        NativeShare.Share("hi", "", video, "");
        Log.Written -= Hear;
        Assert.Equal("film", File.ReadAllText(Path.Combine(NativeShare.Folder, "Slime.GIF")));
        Assert.Contains("mimetype=image/gif, text=hi", heard[0]);

        void Hear(LogEntry entry) => heard.Add(entry.Text);
    }

    [Fact]
    public void A_frozen_game_is_reported_once_and_goes_on()
    {
        // A concurrent collection, as the warning may be written by another thread while this one
        // sleeps.
        var reports = new ConcurrentBag<string>();
        Log.Written += Hear;
        // Set before the detector joins the scene, so that it starts with the short limit.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["ANRDetectionThreshold"] = "0.2" });
        host.Stage.Scenes.Lasting.Add(new Node("Watch") { new ANRDetector() });
        host.Step(2);
        // Real time, because a freeze means that no frame is run. It lasts eleven times the limit
        // of .2 seconds and must still give one warning.
        Thread.Sleep(2200);
        host.Step();
        Log.Written -= Hear;
        Assert.Single(reports);
        Assert.Contains(nameof(ANRDetector.ANRException), File.ReadAllText(Path.Combine(host.Stage.DataFolder, LocalCrashReporter.FileName)));

        void Hear(LogEntry entry)
        {
            if (entry.Level == LogLevel.Warning) reports.Add(entry.Text);
        }
    }
}
