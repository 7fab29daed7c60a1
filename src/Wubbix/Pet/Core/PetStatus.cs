using Wubbix.Services;
using System.Text;

namespace Wubbix.Pet;

/// <summary>What the pet needs. Care satisfies a need, and time uses it up, also while the game is closed.</summary>
public static partial class PetStatus
{
    /// <summary>How fast the pet wakes up while the player gets to know it, and with an energy drink. Per second.</summary>
    private const float FastSleep = .5f;

    private sealed class State
    {
        public readonly PetNeed Happiness = new("happiness", .25f), Fullness = new("fullness", .25f);
        public readonly PetNeed Cleanliness = new("cleanliness", .8f), Wakefullness = new("wakefullness", .25f);

        public readonly LevelFactor HappinessFactor = new("HappinessUpdateFactorPerLevel"), FullnessFactor = new("FullnessUpdateFactorPerLevel");
        public readonly LevelFactor CleanlinessFactor = new("CleanlinessUpdateFactorPerLevel");
        public readonly LevelFactor WakefulnessFactor = new("WakefulnessUpdateFactorPerLevel"), SleepFactor = new("SleepUpdateFactorPerLevel");

        public readonly PetNeed[] All;
        public bool Sleeping;

        public State()
        {
            All = [Happiness, Fullness, Cleanliness, Wakefullness];
            Load();
        }

        public void Load()
        {
            foreach (var need in All) need.Load();
            Sleeping = Stage.Current.Preferences.GetInt(SLEEPING_KEY) > 0;
            Log.Message($"PetStatus Load:  happiness={Happiness.Value} / fullness={Fullness.Value} / cleanliness={Cleanliness.Value} / wakefullness={Wakefullness.Value}");
        }
    }

    private const string SLEEPING_KEY = "status.sleeping";

    private static State Now => Stage.Current.One<State>();

    public static float Happiness { get => Now.Happiness.Value; set => Now.Happiness.Value = value; }
    public static float Fullness { get => Now.Fullness.Value; set => Now.Fullness.Value = value; }
    public static float Cleanliness { get => Now.Cleanliness.Value; set => Now.Cleanliness.Value = value; }
    public static float Wakefullness { get => Now.Wakefullness.Value; set => Now.Wakefullness.Value = value; }

    /// <summary>The lamp is off and the pet sleeps.</summary>
    public static bool Sleeping => Now.Sleeping;

    public static float FullFreezeMinutes => FirebaseHelper.GetFloat("FullFreezeMinutes", 3);

    // ---- care

    public static void AddHappiness(float val) => Add(Now.Happiness, val);

    /// <summary>For a minigame.</summary>
    public static void HavePlayed() => AddHappiness(FirebaseHelper.GetFloat("PlayGameStatusFill", .5f));

    public static void AddFullness(float val) => Add(Now.Fullness, val);
    public static void AddWakefullness(float val) => Add(Now.Wakefullness, val);

    public static void AddCleanliness(float val)
    {
        Add(Now.Cleanliness, val);
        DirtManager.Instance?.ReadStatus();
    }

    public static void SetSleep(bool sleep)
    {
        Now.Sleeping = sleep;
        if (!sleep) CrossDreamsManager.Instance?.StopCrossDream();
        Now.Wakefullness.LastUpdate = Stage.Current.Clock.UtcNow;
        WubbixManager.Instance?.RefreshSleep();
        Save();
    }

    // ---- a satisfied need rests for a while

    public static void FreezeHappiness() => Freeze(Now.Happiness);
    public static void FreezeFullness() => Freeze(Now.Fullness);
    public static void FreezeCleanliness() => Freeze(Now.Cleanliness);
    public static void FreezeWakefullness() => Freeze(Now.Wakefullness);

    // ---- what care has added since it was last paid for

    public static float GetHappinessChange(bool reset) => TakeChange(Now.Happiness, reset);
    public static float GetFullnessChange(bool reset) => TakeChange(Now.Fullness, reset);
    public static float GetCleanlinessChange(bool reset) => TakeChange(Now.Cleanliness, reset);
    public static float GetWakefullnessChange(bool reset) => TakeChange(Now.Wakefullness, reset);

    // ---- time

    /// <summary>Lets the time since the last call do its work. It isn't saved: the next run would find the same from what was saved before.</summary>
    public static void Refresh()
    {
        var state = Now;
        var now = Stage.Current.Clock.UtcNow;
        foreach (var need in state.All) need.HoldNoLongerThan(now.AddMinutes(FullFreezeMinutes));
        if (!UserData.OnBoardingDone || EnergyDrink.Filling) SleepFast(state, now);
        else LetTimePass(state, now);
    }

    private static void SleepFast(State state, DateTime now)
    {
        if (!state.Sleeping) return;
        float gain = (float)(now - state.Wakefullness.LastUpdate).TotalSeconds * FastSleep;
        if (gain > 0) state.Wakefullness.Add(gain);
        // However little was missing, the pet has slept well and pays for all of it.
        state.Wakefullness.Change = 1;
    }

    private static void LetTimePass(State state, DateTime now)
    {
        if (state.Sleeping) Pass(state.Wakefullness, now, state.SleepFactor, FirebaseHelper.GetFloat("SleepingUpdateHours", .5f), 1);
        else Pass(state.Wakefullness, now, state.WakefulnessFactor, FirebaseHelper.GetFloat("WakefullnessUpdateHours", 1), -1);
        Pass(state.Happiness, now, state.HappinessFactor, FirebaseHelper.GetFloat("HappinessUpdateHours", 1), -1);
        Pass(state.Fullness, now, state.FullnessFactor, FirebaseHelper.GetFloat("FullnessUpdateHours", 1), -1);
        if (Pass(state.Cleanliness, now, state.CleanlinessFactor, FirebaseHelper.GetFloat("CleanlinessUpdateHours", 1), -1))
            DirtManager.Instance?.ReadStatus();
    }

    /// <param name="hours">How long a whole need lasts when the factor is 1.</param>
    private static bool Pass(PetNeed need, DateTime now, LevelFactor factor, float hours, int direction)
    {
        float amount = need.HoursSince(now) / factor.Current / hours;
        if (!(amount > 0)) return false;
        need.Add(amount * direction);
        return true;
    }

    // ---- storage

    public static void Load() => Now.Load();

    public static void Save()
    {
        var state = Now;
        foreach (var need in state.All) need.SaveValue();
        Stage.Current.Preferences.SetInt(SLEEPING_KEY, state.Sleeping ? 1 : 0);
        foreach (var need in state.All) need.SaveDate();
    }

    /// <summary>Names the needs below the threshold, such as "Bored,Tired,".</summary>
    public static string CurrentPetStatus(float threshold)
    {
        var text = new StringBuilder();
        if (Happiness < threshold) text.Append("Bored,");
        if (Fullness < threshold) text.Append("Hungry,");
        if (Cleanliness < threshold) text.Append("Dirty,");
        if (Wakefullness < threshold) text.Append("Tired,");
        return text.ToString();
    }

    private static void Add(PetNeed need, float amount)
    {
        need.Add(amount);
        Save();
    }

    /// <summary>It is saved at once: what has been paid for must not come back with the next run.</summary>
    private static float TakeChange(PetNeed need, bool reset)
    {
        float change = need.Change;
        if (!reset || change == 0) return change;
        need.Change = 0;
        Save();
        return change;
    }

    private static void Freeze(PetNeed need)
    {
        need.LastUpdate = need.LastUpdate.AddMinutes(FullFreezeMinutes);
        Save();
    }
}
