/*
 * Feeds 1300 samples into a recording of 1000, so the last 300 overwrite the first. Reading 400
 * from 900 must go on from sample 999 to the one at 0, which now holds number 1000.
 */
namespace Engine.Tests;

public class MicrophoneTests
{
    [Fact]
    public async Task ARecordingGoesRoundAndIsReadAcrossItsJoin()
    {
        using var microphone = new TestMicrophone();
        SoundClip clip = (await microphone.Start("Test microphone", seconds: 1, rate: 1000))!;
        microphone.Hear(Enumerable.Range(0, 1300).Select(i => i / 2000f).ToArray());
        Assert.Equal(300, microphone.Position);

        var heard = new float[400];
        clip.Read(900, heard); // the last 400 samples, the join among them
        Assert.All(heard, (sample, i) => Assert.Equal((900 + i) / 2000f, sample, 0.001));
    }
}
