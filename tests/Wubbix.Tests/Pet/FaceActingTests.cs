/*
 * Checks the acting data without starting a game: each pose against the ranges in rig.json, and
 * each layer's states for ways in, ways out and smooth loops. A quiet host supplies the assets,
 * and all tests read the one FaceActing built on the shared rig.
 */
using System.Text.Json;

namespace Wubbix.Tests.Pet;

/// <summary>Finds slips in the data of the pet's acting.</summary>
public sealed class FaceActingTests : IDisposable
{
    /// <summary>
    /// Fields are set up in this order, so the host is there before the rig and the acting are
    /// made.
    /// </summary>
    private readonly QuietHost host = new();
    private readonly FaceRig rig = new();
    private readonly FaceActing acting;

    public FaceActingTests() => acting = new FaceActing(rig);

    public void Dispose() => host.Dispose();

    [Fact]
    public void EveryPoseStaysWithinTheRangesOfTheRig()
    {
        using var book = JsonDocument.Parse(host.Stage.Assets.ReadText("data/face/rig.json"));
        foreach (var number in book.RootElement.GetProperty("numbers").EnumerateObject())
        {
            var range = number.Value.GetProperty("range");
            // One number in the file can stand for several parts of the face, and each of them
            // must keep to the range, ends included.
            foreach (var part in rig.Named(number.Name))
                foreach (var (name, pose) in acting.Poses)
                    Assert.True(pose[part] >= range[0].GetSingle() && pose[part] <= range[1].GetSingle(), $"{name}: {part} is {pose[part]}.");
        }
    }

    [Fact]
    public void EveryClipIsReachedLeadsOnAndRepeatsWithoutAJump()
    {
        foreach (var layer in acting.Plan.Layers)
        {
            foreach (var (name, frame) in layer.States)
            {
                Assert.True(name == layer.Start || layer.Transitions.Any(way => way.To == name), $"Nothing leads to {name}.");
                // A state may lack a way out only if it loops or is PetPhoto.
                Assert.True(frame.LoopFrom is not null || name == "PetPhoto" || layer.Transitions.Any(way => way.From.Contains(name)), $"{name} ends nowhere.");
                if (frame.LoopFrom is { } from) AssertCloses(name, from, frame.Length);
            }
        }
    }

    /// <summary>
    /// Compares the clip shortly after its loop point with the same moment after its end. For a
    /// loop from 1 to 3 these are 1.1 and 3.1, and the second must have wrapped round to the first.
    /// </summary>
    private void AssertCloses(string name, float from, float length)
    {
        const float Past = .1f;
        var (first, second) = (new FacePose(), new FacePose());
        acting[name].Show(first, acting.Poses["calm"], from + Past);
        acting[name].Show(second, acting.Poses["calm"], length + Past);
        foreach (var number in Enum.GetValues<FaceNumber>())
        {
            float jump = MathF.Abs(first[number] - second[number]);
            // Run may differ by whole rounds: a jump of 2 becomes 0, while .98 becomes -.02, which
            // is why the size is taken again below.
            if (number == FaceNumber.Run) jump -= MathF.Round(jump);
            Assert.True(MathF.Abs(jump) < .001f, $"{name}: {number} jumps from {second[number]} to {first[number]}.");
        }
    }
}
