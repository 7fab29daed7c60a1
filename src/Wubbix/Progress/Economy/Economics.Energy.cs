/*
 * Keeps energy and the time of the last refill in the preferences, and works out from the clock
 * what has come back since. RefillEnergy, run from Update, moves the refill time on by whole
 * intervals and hands the gain to AddEnergy, which clamps, stores and shows it. Quests are paid
 * through EnergyBuyQuest, which checks the cost before taking it. The timer texts derive from the
 * same refill time, so they agree with the refills.
 */
using Wubbix.Challenges;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>Quests cost energy, which comes back with time.</summary>
public sealed partial class Economics
{
    public const int MAX_ENERGY = 100;

    private const string ENERGY_KEY = "energy", ENERGY_LAST_REFILL_KEY = "energyLastRefill";
    private const int ENERGY_REFILL_AMOUNT = 20;

    /// <summary>Seconds between two looks at the clock, which shows whole seconds.</summary>
    private const double CLOCK_INTERVAL = .25;

    private static readonly TimeSpan EnergyRefillTimespanDef = TimeSpan.FromMinutes(15), EnergyRefillTimespanNoAds = TimeSpan.FromSeconds(1);

    private double nextEnergyCheck;

    public static Mode EnergyMode => IsCurrencyActive && FirebaseHelper.GetInt("EnergyActive", 0) != 0 ? Mode.Active : Mode.Inactive;

    public int Energy => Stored.GetInt(ENERGY_KEY, MAX_ENERGY);
    public bool EnergyFull => Energy >= MAX_ENERGY;

    public TimeSpan EnergyRefillTimespan => IAPManager.NoAds ? EnergyRefillTimespanNoAds : EnergyRefillTimespanDef;

    public DateTime LastRefillTime
    {
        get => GameUtils.GetPastDate(ENERGY_LAST_REFILL_KEY, Clock.UtcNow);
        set => GameUtils.SetPrefsDate(ENERGY_LAST_REFILL_KEY, value);
    }

    public TimeSpan TimeToFullEnergy
    {
        get
        {
            if (EnergyFull) return TimeSpan.Zero;
            // The next refill is counted by GetNextRefillInterval, so these are the ones after it.
            // At 50 energy, 49 / 20 gives 2 more, three in all; at 80, 19 / 20 gives 0.
            int furtherRefills = (MAX_ENERGY - Energy - 1) / ENERGY_REFILL_AMOUNT;
            return GetNextRefillInterval(Clock.UtcNow) + furtherRefills * EnergyRefillTimespan;
        }
    }

    public void AddEnergy(int count)
    {
        Stored.SetInt(ENERGY_KEY, Math.Clamp(Energy + count, 0, MAX_ENERGY));
        ShowEnergy(skipAnimation: false);
        if (count > 0 && InfoPanel is { Node.ActiveInScene: true } panel) panel.Animator.Fire(CreditsPanel.ENERGY_POP);
    }

    /// <summary>What the present quest costs.</summary>
    public int GetQuestEnergyCost()
    {
        // A cost of 0 lets the purchase succeed without taking anything while energy is switched
        // off.
        if (EnergyMode != Mode.Active) return 0;
        return QuestManager.CurrentLevelIndex < 10 ? 10 : 20;
    }

    public bool IsEnergyForQuestAvailable() => Energy >= GetQuestEnergyCost();

    /// <returns>False when there isn't enough.</returns>
    public bool EnergyBuyQuest()
    {
        if (!IsEnergyForQuestAvailable()) return false;
        AddEnergy(-GetQuestEnergyCost());
        return true;
    }

    public void EnergyAward() => AddEnergy(GetQuestEnergyCost());

    public TimeSpan GetNextRefillInterval(DateTime now) => EnergyRefillTimespan - (now - LastRefillTime);

    /// <summary>Minutes and seconds to the next refill: "05:01".</summary>
    public string GetEnergyTimerValue()
    {
        // The format drops fractions, so the added second rounds up: 5 minutes and 0.4 seconds
        // left reads "05:01".
        var left = GetNextRefillInterval(Clock.UtcNow) + TimeSpan.FromSeconds(1);
        return $"{left.Minutes:D2}:{left.Seconds:D2}";
    }

    private void ShowEnergy(bool skipAnimation)
    {
        if (InfoPanel is not { } panel) return;
        panel.EnergyText.Set(Energy, skipAnimation);
        panel.EnergyTimerPanel.Active = !EnergyFull;
        if (!EnergyFull) panel.EnergyTimer.Text = GetEnergyTimerValue();
    }

    /// <summary>Makes up for all the time that has passed, also while the game wasn't running.</summary>
    private void RefillEnergy()
    {
        if (Clock.RealTime < nextEnergyCheck) return;
        nextEnergyCheck = Clock.RealTime + CLOCK_INTERVAL;
        var now = Clock.UtcNow;
        int refilled = Energy;
        while (refilled < MAX_ENERGY && GetNextRefillInterval(now) <= TimeSpan.Zero)
        {
            // Moving on by one interval, not to now, keeps the remainder. After 35 minutes at 40
            // energy, two steps of 15 give 80, and the 5 minutes left over count towards the next.
            LastRefillTime += EnergyRefillTimespan;
            refilled += ENERGY_REFILL_AMOUNT;
        }
        // While energy is full the refill time follows the clock, so the wait after spending
        // starts from about that moment.
        if (refilled >= MAX_ENERGY) LastRefillTime = now;
        // Called even with a gain of 0, since that redraws the timer. The clamp in AddEnergy cuts
        // any overshoot above MAX_ENERGY.
        AddEnergy(refilled - Energy);
    }
}
