namespace Wubbix.Pet;

/// <summary>When the pet may fall sick, and when it may leave something on the floor.</summary>
public sealed partial class DirtManager
{
    private const string NEXT_SICKNESS_KEY = "NextSicknessTime";

    private DateTime? nextSicknessTime;

    /// <summary>Hours in which the pet falls sick again at the latest.</summary>
    private static float LongestHealth => FirebaseHelper.GetFloat("SickIntervalHoursMax", 72);

    /// <summary>0 while the pet is sick.</summary>
    public static int PoopMode => PetFace.Instance is { IsSick: true } ? 0 : FirebaseHelper.GetInt("PoopMode", 1);

    /// <summary>The level, counted from 1, on which the pet begins to leave things on the floor.</summary>
    public static int PoopStartLevel => FirebaseHelper.GetInt("PoopStartLevel", 4);

    public static bool EnablePoop => PoopMode > 0 && UserData.CurrentLevel >= PoopStartLevel - 1 && UserData.OnBoardingDone && IsDirtAndSickEnabled;

    /// <summary>The pet stays well until then.</summary>
    public DateTime NextSicknessTime
    {
        get => nextSicknessTime ??= GameUtils.GetPastDate(NEXT_SICKNESS_KEY, AppManager.FirstRunTime, ahead: TimeSpan.FromHours(LongestHealth));
        private set
        {
            nextSicknessTime = value;
            GameUtils.SetPrefsDate(NEXT_SICKNESS_KEY, value);
            UserData.SetDirty();
        }
    }

    /// <summary>First the floor has to be clean.</summary>
    private bool EnableSickness =>
        UserData.OnBoardingDone && FirebaseHelper.GetInt("SickMode", 1) == 1 && UserData.CurrentLevel >= FirebaseHelper.GetInt("SickStartLevel", 3) - 1
        && Clock.UtcNow > NextSicknessTime && !HasPoop && IsDirtAndSickEnabled;

    /// <summary>Each level opens one more place on the floor.</summary>
    private int PoopCount => Math.Clamp(UserData.CurrentLevel + 2 - PoopStartLevel, 0, poopItems.Count);

    private int PoopMax
    {
        get
        {
            int max = 0;
            for (int i = 0; i < PoopCount; i++) max += poopItems[i].GetValue();
            return max;
        }
    }

    // ---- for testers

    public void ForceSickness()
    {
        NextSicknessTime = Clock.UtcNow;
        Clear();
        PetStatus.Cleanliness = 0;
        lastPoopTime = -200;
    }

    public void ForcePoop() => AddDirt(forcePoop: true);

    /// <summary>Not while the player would miss it or the pet has something better to do.</summary>
    private bool MayFallSick(WubbixManager.State? room) =>
        !sickness.IsActive && AppManager.Ready && !ModalPanel.IsAnyActive() && !PetStatus.Sleeping
        && PetFace.Instance is not ({ IsInLove: true } or { IsHappy: true })
        && room is not (WubbixManager.State.Eat or WubbixManager.State.Dress or WubbixManager.State.Rhythm or WubbixManager.State.VoiceRepeat);

    /// <summary>Not where the pet eats. Nor at the start while washing is unpaid: if only this came back and no mud, it would stay so.</summary>
    private bool MayLeavePoop(WubbixManager.State? room) =>
        EnablePoop && room != WubbixManager.State.Eat && (ready || PetStatus.GetCleanlinessChange(reset: false) == 0);
}
