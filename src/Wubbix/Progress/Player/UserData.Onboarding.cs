using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>Getting to know the pet: which step the player has reached, and what each step sets off.</summary>
public sealed partial class UserData
{
    private const string ONBOARDING_KEY = "onboarding.state";

    /// <summary>Every write counts as reaching the step, also of the one that is stored already.</summary>
    public static PetOnboardingState OnboardingState
    {
        get => (PetOnboardingState)Stored.GetInt(ONBOARDING_KEY, (int)PetOnboardingState.Start);
        set
        {
            Store(ONBOARDING_KEY, (int)value);
            WubbixManager.Instance?.SetOnboardingState();
            AppManager.AnalyticsEvent("Onboarding" + value);
            if (Achievements.For(value) is { } achievement) GooglePlayGamesManager.Instance.UnlockAchievement(achievement);
        }
    }

    public static bool OnBoardingDone => OnboardingState >= PetOnboardingState.Done;

    /// <summary>The player knows the pet from another device: no step counts as taken now.</summary>
    public static void SkipOnboarding() => Store(ONBOARDING_KEY, (int)PetOnboardingState.Done);

    /// <summary>An interrupted intro starts over, and half-known steps are taken again.</summary>
    private static void RepairOnboarding()
    {
        var reached = OnboardingState;
        OnboardingState = reached switch
        {
            PetOnboardingState.IntroStart or PetOnboardingState.IntroWaitKnock or PetOnboardingState.IntroWaitBox or PetOnboardingState.IntroSlimeAppear => PetOnboardingState.Start,
            PetOnboardingState.TouchForMouth => PetOnboardingState.TouchForEyes,
            PetOnboardingState.FirstDress => PetOnboardingState.Done,
            _ => reached,
        };
    }

    private static void AdvanceOnboarding()
    {
        PetOnboardingState? next = OnboardingState switch
        {
            PetOnboardingState.FirstPlay => PetOnboardingState.FirstFeed,
            PetOnboardingState.FirstFeed => PetOnboardingState.FirstWash,
            PetOnboardingState.FirstWash => PetOnboardingState.FirstSleep,
            PetOnboardingState.FirstSleep => PetOnboardingState.Done,
            _ => null,
        };
        if (next is { } step) OnboardingState = step;
    }
}
