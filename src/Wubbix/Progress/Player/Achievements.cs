/*
 * Links the player's progress to achievement ids in two ways. For gives the id of a single
 * onboarding step, and the setter of UserData.OnboardingState unlocks it at once. Earned works out
 * the whole set afresh from the stored counters and flags.
 */
namespace Wubbix.Progress;

/// <summary>What the game services know the player's first successes by.</summary>
public static class Achievements
{
    public const string FIRST_FEED = "first_feed", FIRST_WASH = "first_wash", FIRST_SLEEP = "first_sleep", KNOWS_THE_PET = "knows_the_pet", LEVEL_5 = "level_5";
    public const string FIRST_DRESS = "first_dress", FIRST_GAME = "first_game", FIFTH_DRINK = "fifth_drink", FIFTH_PHOTO = "fifth_photo", FIFTH_DANCE = "fifth_dance";

    /// <summary>
    /// Null means that the step unlocks nothing, as with FirstPlay or FirstDress.
    /// </summary>
    public static string? For(PetOnboardingState step) => step switch
    {
        PetOnboardingState.FirstFeed => FIRST_FEED,
        PetOnboardingState.FirstWash => FIRST_WASH,
        PetOnboardingState.FirstSleep => FIRST_SLEEP,
        PetOnboardingState.Done => KNOWS_THE_PET,
        _ => null,
    };

    /// <summary>What a player with this progress has achieved, whenever that was.</summary>
    public static IEnumerable<string> Earned()
    {
        // Steps compare by number, so a later one includes those before it: FirstSleep (1600) also
        // earns FIRST_FEED (1200) and FIRST_WASH (1400). New steps must keep that order.
        var step = UserData.OnboardingState;
        (string Id, bool IsEarned)[] all =
        [
            (FIRST_FEED, step >= PetOnboardingState.FirstFeed), (FIRST_WASH, step >= PetOnboardingState.FirstWash),
            (FIRST_SLEEP, step >= PetOnboardingState.FirstSleep), (KNOWS_THE_PET, UserData.OnBoardingDone),
            (FIRST_DRESS, UserData.CustomizePressCount > 0), (FIRST_GAME, UserData.UserPlayedFirstGame),
            (FIFTH_DANCE, UserData.RhythmCount >= 5), (FIFTH_PHOTO, UserData.PhotoTakenCount >= 5),
            (FIFTH_DRINK, UserData.BlenderCount >= 5), (LEVEL_5, UserData.CurrentLevel >= 5),
        ];
        // The flags were taken when Earned was called; only the filtering waits for the
        // enumeration.
        return all.Where(static one => one.IsEarned).Select(static one => one.Id);
    }
}
