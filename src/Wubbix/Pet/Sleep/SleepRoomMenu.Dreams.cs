/*
 * Starts dreams at intervals from a routine. OnEnable begins it for a pet already asleep, OnLamp
 * at a switch in either direction; an awake pet just leaves the loop idling, since each turn
 * checks the state afresh.
 */
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>A sleeping pet dreams from time to time.</summary>
public sealed partial class SleepRoomMenu
{
    private const float DEFAULT_START_DREAM_DELAY = 4, DEFAULT_DREAM_INTERVAL = 10;

    private Routine? dreams;

    protected override void OnEnable()
    {
        if (PetStatus.Sleeping && CrossDreamsManager.Instance is not { IsActive: true }) BeginDreams();
    }

    private void BeginDreams()
    {
        if (!Node.ActiveInScene) return;
        // Keeps a single loop running and lets the start delay count anew.
        dreams?.Stop();
        dreams = Run(Dream());
    }

    private static IEnumerator<Wait> Dream()
    {
        yield return Wait.Seconds(FirebaseHelper.GetFloat("CrossDreamStartDelay", DEFAULT_START_DREAM_DELAY));
        while (true)
        {
            if (UserData.OnBoardingDone && PetStatus.Sleeping && CrossDreamsManager.Instance is { IsActive: false } manager) manager.StartNewCrossDream();
            yield return Wait.Seconds(FirebaseHelper.GetFloat("CrossDreamInterval", DEFAULT_DREAM_INTERVAL));
        }
    }
}
