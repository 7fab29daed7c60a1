using Wubbix.Ads;

namespace Wubbix.Collections;

/// <summary>The wheel as the player sees it: it waits, turns, shows the prize, hands it over and waits again.</summary>
public sealed partial class LuckyWheel : Component, IUpdated
{
    private const float DegreesPerSlot = 360f / LuckyWheelCreateData.SlotCount;

    /// <summary>The pointer is knocked so many degrees before the next place is quite there.</summary>
    private const float TickAhead = 8;

    private readonly LuckWheelSO settings = LuckWheelSO.Load();
    private LuckyWheelBonus[] bonuses = [];
    private int targetBonus, totalNumberOfSpins, numOfSpins, slotsPassed;
    private float elapsedTime, totalAnimTime, endRotation;
    private bool isAfterBonusExit;

    public enum State
    {
        OFF = 0,
        HIDING = 1,
        IDLE = 2,
        SPINNING = 3,
        FINISHED = 4,
        BONUS_RECEIVE = 5,
    }

    public State CurrentState { get; private set; }

    /// <summary>A prize with a show of its own is being handed over; the wheel makes room and may come back.</summary>
    public bool IsReceivingReward { get; set; }

    public bool IsOpen => CurrentState != State.OFF;

    private static LuckyWheelManager Manager => LuckyWheelManager.Instance;
    private LuckyWheelBonus Won => bonuses[targetBonus];

    // ---- coming and going

    public void Show(Action onShow)
    {
        IsReceivingReward = isAfterBonusExit = false;
        numOfSpins = Manager.SpinsLeft.Value;
        totalNumberOfSpins = Math.Max(numOfSpins, Manager.DefaultAmountOfSpins);
        // What stands before the wheel has to be gone when it appears.
        onShow();
        SetState(State.IDLE);
        AppManager.AnalyticsEvent("LuckyWheelShow", new() { ["timer"] = (float)Clock.RealTime });
        Reset(needRegenerate: false);
    }

    /// <summary>Closes it, unless it is paying out.</summary>
    public void TryHide()
    {
        if (CurrentState == State.BONUS_RECEIVE) return;
        IsReceivingReward = false;
        SetState(State.OFF);
    }

    /// <summary>Closes it and brings back what it had hidden.</summary>
    public void Leave()
    {
        IsReceivingReward = false;
        if (bonuses.Length > 0) AppManager.Try(Won.OnClose);
        if (!IsOpen) return;
        SetState(State.HIDING);
        Run(Disappear());
    }

    /// <summary>A prize that shows on the wheel already is taken along.</summary>
    public void CloseWithAd()
    {
        if (CurrentState is not (State.IDLE or State.FINISHED)) return;
        AppManager.AnalyticsEvent("LuckyWheelClose");
        if (CurrentState == State.FINISHED) Pay(finishAfterBonus: true);
        else AdManager.TryShowAd(settings.LuckyWheelFlow, Leave);
    }

    public void SetState(State state)
    {
        bool dropsPrize = (CurrentState is State.SPINNING or State.FINISHED) && (state is State.OFF or State.HIDING or State.IDLE);
        CurrentState = state;
        elapsedTime = 0;
        if (dropsPrize) Winnings.HandOver(Won.Prize);
        ShowState();
    }

    // ---- turning

    /// <summary>No ad that fails or is left early keeps the player from a spin.</summary>
    public void Spin()
    {
        Log.Message($"Spin....Only 1st spin free: {Manager.IsOnlyFirstSpinFreeMode}");
        if (CurrentState != State.IDLE || Manager.SpinsLeft.Value <= 0) return;
        if (Manager.IsOnlyFirstSpinFreeMode && Manager.IsFirstSpinUsed)
        {
            AdManager.TryShowAd(settings.LuckyWheelSpinFlow, StartSpin);
            return;
        }
        Manager.CheckFirstSpin();
        StartSpin();
    }

    public void Update()
    {
        if (CurrentState != State.SPINNING) return;
        elapsedTime += Clock.Delta;
        float way = Math.Clamp(settings.SpinCurve.At(Math.Clamp(elapsedTime / totalAnimTime, 0, 1)), 0, 1);
        Turn(endRotation * way);
        if (elapsedTime < totalAnimTime) return;
        numOfSpins++;
        SetState(State.FINISHED);
    }

    private void StartSpin()
    {
        // An ad may have come in between.
        if (CurrentState != State.IDLE || Manager.SpinsLeft.Value <= 0) return;
        AppManager.AnalyticsEvent("LuckyWheelSpin", new() { ["SpinNumber"] = numOfSpins + 1 });
        int turns = GameUtils.Dice.Next(settings.MinSpins, settings.MaxSpins);
        slotsPassed = 0;
        endRotation = turns * 360 + DegreesPerSlot * targetBonus;
        totalAnimTime = settings.SpinDuration * turns;
        Winnings.Keep(Won.Prize);
        SetState(State.SPINNING);
        Manager.SpendSpin();
    }

    private void Turn(float degrees)
    {
        rotatingPart.Angle = degrees;
        if ((degrees + TickAhead) / DegreesPerSlot <= slotsPassed) return;
        slotsPassed++;
        Tick();
    }

    private void Reset(bool needRegenerate)
    {
        (bonuses, targetBonus) = LuckyWheelCreateData.GetOrGenerateLuckyWheelRewards(needRegenerate);
        rotatingPart.Angle = 0;
        for (int i = 0; i < slots.Length; i++) slots[i].SetUI(bonuses[i]);
    }

    // ---- paying

    public void Claim()
    {
        if (CurrentState != State.FINISHED) return;
        bool isLast = Manager.SpinsLeft.Value <= 0;
        if (isLast) AppManager.AnalyticsEvent("LuckyWheelClose");
        Pay(isLast);
    }

    /// <summary>Takes the prize and, for a video, goes on with one more spin.</summary>
    public void Respin()
    {
        if (CurrentState == State.FINISHED) AdManager.TryShowAd(settings.LuckyWheelSpinFlow, GoOn, TellNoAd, static () => { }, TellNoAd);

        void GoOn()
        {
            if (CurrentState != State.FINISHED) return;
            Manager.AddSpin();
            Pay(finishAfterBonus: false);
        }

        static void TellNoAd() => InAppMessage.Show("Ad Not Available. Check your internet connection.");
    }

    private void Pay(bool finishAfterBonus)
    {
        isAfterBonusExit = finishAfterBonus;
        SetState(State.BONUS_RECEIVE);
        Won.ReceiveBonusBeforeAd(this, () => AdManager.TryShowAd(settings.LuckyWheelFlow, () => Won.ReceiveBonusAfterAd(this, OnWinMessageFade)));
    }

    private void OnWinMessageFade()
    {
        // Another show may have sent the wheel away.
        if (CurrentState != State.BONUS_RECEIVE) return;
        if (isAfterBonusExit)
        {
            Leave();
            return;
        }
        SetState(State.IDLE);
        Reset(needRegenerate: true);
    }
}
