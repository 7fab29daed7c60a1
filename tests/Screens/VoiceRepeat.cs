/*
 * Opens the voice minigame and feeds its test microphone with computed sound, so that the pet's
 * listening and answering can be drawn without a real voice. Open starts the room, then the
 * minigame, and gives it half a second of near silence before the exhibit's own sounds. Speak
 * hands over samples and lets the stand's time run along with them.
 */
using Wubbix.Minigames;

namespace Screens;

/// <summary>The pet repeats what it hears.</summary>
[Exhibits]
static class VoiceRepeat
{
    public static void Waiting(Stand stand) => Open(stand);

    public static void Listening(Stand stand)
    {
        Open(stand);
        Speak(stand, 1.5f);
    }

    public static void Tuning(Stand stand)
    {
        File.WriteAllText(Path.Combine(stand.Stage.DataFolder, "Pangr.7719"), "");
        Listening(stand);
        Speak(stand, .6f, loudness: .01f);
    }

    public static void Speaking(Stand stand)
    {
        Open(stand);
        Speak(stand, 2);
        Speak(stand, 1.7f, loudness: 0);
        stand.Wait(1.9f);
    }

    /// <summary>The bar fills, and then comes the present.</summary>
    public static void SaidEnough(Stand stand)
    {
        stand.Configure(("VoiceRepeatUses", 2));
        Open(stand);
        for (int i = 0; i < 2; i++)
        {
            Speak(stand, 1);
            Speak(stand, 1.7f, loudness: 0);
            stand.Wait(4.6f);
            if (i == 0) Speak(stand, .5f, loudness: .002f);
        }
    }

    public static void NoMicrophone(Stand stand)
    {
        ((TestMicrophone)stand.Stage.Sounds.Microphone).Devices = [];
        Open(stand);
        stand.Wait(1);
    }

    private static void Open(Stand stand)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        MinigameTable.VoiceRepeat.Open();
        stand.Wait(.5f);
        Speak(stand, .5f, loudness: .002f);
    }

    /// <summary>Says "wah wah wah".</summary>
    private static void Speak(Stand stand, float seconds, float loudness = .4f)
    {
        const int Rate = VoiceRecording.SAMPLE_RATE, Piece = Rate / 30;
        var microphone = (TestMicrophone)stand.Stage.Sounds.Microphone;
        var samples = new float[Piece];
        // Each piece lasts a thirtieth of a second and is followed by a wait of that length, so
        // sound and time keep step: 1.5 seconds make about 45 pieces.
        for (int at = 0; at < seconds * Rate; at += Piece)
        {
            for (int i = 0; i < Piece; i++)
            {
                float t = (float)(at + i) / Rate;
                // The second sine swells the tone between .3 and 1 of its loudness, nearly three
                // times a second (9 / π).
                samples[i] = loudness * MathF.Sin(t * 1400) * (.3f + .7f * MathF.Abs(MathF.Sin(t * 9)));
            }
            microphone.Hear(samples);
            stand.Wait(1 / 30f);
        }
    }
}
