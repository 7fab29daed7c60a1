using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Food in the air: the nearer it comes, the wider the mouth opens and the further the tongue reaches for it.</summary>
public sealed class FaceAppetite
{
    private const float WakeSeconds = .25f;

    // How wide the mouth is compared with the clip's, with the food far away and at the lips.
    private const float FarMouth = .5f, NearMouth = 1.25f;

    private const float HeartsPerSecond = .6f;

    private float near, side, strength, run;

    /// <summary>There is food that the pet would like.</summary>
    /// <param name="nearness">0 far away, 1 at the lips.</param>
    /// <param name="towards">-1 to the left, 1 to the right.</param>
    public void Feel(float nearness, float towards) => (near, side, IsAwake) = (nearness, towards, true);

    public bool IsAwake { get; set; }

    public void Lead(FacePose face, float seconds)
    {
        strength = Math.Clamp(strength + (IsAwake ? seconds : -seconds) / WakeSeconds, 0, 1);
        if (strength <= 0) return;
        face[Open] *= Mix(1, Mix(FarMouth, NearMouth, near), strength);
        face[Lick] = Mix(face[Lick], Smooth(.35f, .9f, near), strength);
        face[LickX] = Mix(face[LickX], side, strength);
        face[Hearts] = Smooth(.5f, 1, near) * strength;
        face[FaceNumber.Run] = run += HeartsPerSecond * seconds;
    }
}
