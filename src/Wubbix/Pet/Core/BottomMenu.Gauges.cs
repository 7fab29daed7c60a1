namespace Wubbix.Pet;

/// <summary>The gauges follow the pet's needs. One that fills pays once and then rests for a while.</summary>
public sealed partial class BottomMenu
{
    /// <summary>How clean a new pet is. Beginners see a gauge that starts there, with a quarter filled.</summary>
    private const float NewPetCleanliness = .8f, NewPetGauge = .25f;

    private const float Rested = .9999f, LeastChange = .00001f;

    /// <summary>Called in every frame.</summary>
    public void SetGauges(bool ease)
    {
        SetPlayGauge(ease);
        SetEatGauge(ease);
        SetWashGauge(ease);
        if (MenuButtonSleep.SetStatus(PetStatus.Wakefullness, ease)) SleepRoomMenu.Instance?.ShowFinger();
    }

    /// <summary>Pays for a good night's sleep, when the lamp has just woken the pet.</summary>
    public void OnLamp()
    {
        if (PetStatus.Sleeping || PetStatus.Wakefullness < Rested) return;
        if (UserData.OnStatusFill(MenuButtonSleep, PetStatus.GetWakefullnessChange(reset: true))) PetStatus.FreezeWakefullness();
    }

    /// <summary>The pet is less tired, but not because it has slept.</summary>
    public void AddWakefulness(float wakefulnessVal)
    {
        if (wakefulnessVal <= 0) return;
        PetStatus.AddWakefullness(wakefulnessVal);
        OnLamp();
    }

    private void SetPlayGauge(bool ease)
    {
        if (!MenuButtonPlay.SetStatus(PetStatus.Happiness, ease) || !Pays(PetOnboardingState.FirstPlay)) return;
        if (!UserData.OnStatusFill(MenuButtonPlay, Earned(PetOnboardingState.FirstPlay, PetStatus.GetHappinessChange(reset: true)))) return;
        PetFace.Instance?.BeHappy();
        PetStatus.FreezeHappiness();
    }

    private void SetEatGauge(bool ease)
    {
        if (!MenuButtonEat.SetStatus(PetStatus.Fullness, ease) || !Pays(PetOnboardingState.FirstFeed)) return;
        if (!UserData.OnStatusFill(MenuButtonEat, Earned(PetOnboardingState.FirstFeed, PetStatus.GetFullnessChange(reset: true)))) return;
        PetStatus.FreezeFullness();
        PetFace.Instance?.Reset();
    }

    private void SetWashGauge(bool ease)
    {
        float clean = PetStatus.Cleanliness;
        if (!UserData.OnBoardingDone)
            clean = NewPetGauge + (1 - NewPetGauge) * Math.Clamp((clean - NewPetCleanliness) / (1 - NewPetCleanliness), 0, 1);
        if (!MenuButtonWash.SetStatus(clean, ease))
        {
            RewardHalfClean();
            return;
        }
        if (!Pays(PetOnboardingState.FirstWash)) return;
        if (!UserData.OnStatusFill(MenuButtonWash, Earned(PetOnboardingState.FirstWash, PetStatus.GetCleanlinessChange(reset: true)))) return;
        PetFace.Instance?.BeHappy();
        PetStatus.FreezeCleanliness();
    }

    /// <summary>As long as something else is left to be cared for, washing only keeps the pet from getting dirty again.</summary>
    private static void RewardHalfClean()
    {
        if (!UserData.OnBoardingDone || DirtManager.Instance is not { IsPartiallyClean: true }) return;
        if (PetStatus.GetCleanlinessChange(reset: false) <= LeastChange) return;
        PetStatus.GetCleanlinessChange(reset: true);
        PetStatus.FreezeCleanliness();
    }

    /// <summary>Whoever has closed the game in the middle of a lesson's reward gets it now; else nothing would lead on.</summary>
    private static float Earned(PetOnboardingState lesson, float change) => UserData.OnboardingState == lesson ? 1 : change;

    /// <summary>Beginners are paid for what they are just learning.</summary>
    private static bool Pays(PetOnboardingState lesson) => UserData.OnBoardingDone || UserData.OnboardingState == lesson;
}
