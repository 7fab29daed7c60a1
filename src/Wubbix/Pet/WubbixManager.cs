using Engine;

namespace Wubbix.Pet;

/// <summary>Leads the pet through its rooms.</summary>
public sealed partial class WubbixManager : Component
{
    /// <summary>The member names are matched against remote lists.</summary>
    public enum State
    {
        Play = 0,
        Eat = 1,
        Wash = 2,
        Sleep = 3,
        Dress = 4,
        Game = 5,
        Rhythm = 6,
        StickersShow = 7,
        VoiceRepeat = 8,
        NonInterruptibleAnim = 9,
    }

    /// <summary>None until the pet's scene is there.</summary>
    public static WubbixManager? Instance => Stage.Current.Scenes.Get<WubbixManager>();

    /// <summary>Brings the scene to the player's step of getting to know the pet.</summary>
    public void SetOnboardingState() { }
}
