namespace Wubbix.Pet;

/// <summary>The room where the pet sleeps as long as the lamp is off.</summary>
public sealed partial class SleepRoomMenu : RoomMenu, IUpdated
{
    private const float FingerDelay = .3f, NightFalls = .4f;

    /// <summary>Seconds after which a rested pet wants the light on.</summary>
    private const float LampNudge = 5, FirstNudgeLater = 2;

    private const float Rested = .999f, WellRested = .98f, LongSleep = .1f;

    private float lampCTAtimer;

    /// <summary>None until its scene is there.</summary>
    public static SleepRoomMenu? Instance => Stage.Current.Scenes.Get<SleepRoomMenu>();

    // ---- lamp

    public void OnLamp()
    {
        FingerPanel.Instance?.Hide();
        if (PetFace.Instance is { IsSick: true })
        {
            BottomMenu.Instance?.WashCTA();
            return;
        }
        if (PetStatus.Sleeping && PetStatus.Wakefullness > WellRested && PetStatus.GetWakefullnessChange(reset: false) > LongSleep) PetFace.Instance?.Wakeup();
        PetStatus.SetSleep(!PetStatus.Sleeping);
        SpeechBubblesController.Instance?.SpeechBubbleVisability(!PetStatus.Sleeping);
        AudioManager.Instance.Play(PetStatus.Sleeping ? "LampOff" : "LampOn");
        bed.Fire(PetStatus.Sleeping ? GO_SLEEP : WAKE_UP);
        BeginDreams();
        lampCTAtimer = 0;
        BottomMenu.Instance?.OnLamp();
    }

    /// <summary>The lamp asks to be switched.</summary>
    public void LampCTA()
    {
        lamp.Fire(CTA);
        lampCTAtimer = 0;
    }

    public void Update()
    {
        if (!UserData.OnBoardingDone || !PetStatus.Sleeping || PetStatus.Wakefullness < Rested) return;
        lampCTAtimer += Clock.Delta;
        if (lampCTAtimer > LampNudge) LampCTA();
    }

    // ---- room

    /// <summary>Lays the room out for a pet that sleeps or is awake.</summary>
    public void SetSleep(bool sleep)
    {
        lamp.Fire(sleep ? LIGHT_OFF : LIGHT_ON);
        if (sleep && !glowStars.Active) LightStars();
        glowStars.Active = sleep;
        if (IsActive) Tween.Value(nightOverlay.Node, nightOverlay.Darkness, sleep ? 1 : 0, NightFalls, Darken);
        else Darken(sleep ? 1 : 0);
        RefreshButtons();
        ShowFinger();
        BottomMenu.Instance?.ShowFinger();
    }

    private void Darken(float share) => nightOverlay.Darkness = rosyWood.Opacity = share;

    /// <summary>One after the other.</summary>
    private void LightStars()
    {
        const float FirstStar = .25f, Apart = .06f;
        glowStars.Active = true;
        for (int i = 0; i < GlowStars.Length; i++) glowStars.Children[i].Play(Motions.SlapOnAfter(FirstStar + i * Apart));
        blanketStars.Play(ShineLater);
    }

    /// <summary>The bed as it is when nobody has just gone to sleep or woken up.</summary>
    public void SetIdleSleepingBed(bool sleeping) => bed.Fire(sleeping ? SLEEPING : AWAKE);

    /// <summary>Shows beginners how the pet is put to bed.</summary>
    public void ShowFinger()
    {
        if (!IsActive) return;
        if (customizeButtonHolder.Active && UserData.CurrentLevel > 0 && UserData.CustomizePressCount == 0) PointAt(customizeButtonHolder);
        if (UserData.OnboardingState != PetOnboardingState.FirstSleep) return;
        if (PetStatus.Sleeping && PetStatus.Wakefullness <= Rested) FingerPanel.Instance?.Hide();
        else PointAt(LampButton);
    }

    private static void PointAt(Node button) =>
        FingerPanel.Instance?.Point(button, FingerDelay, FingerPanel.PointType.PointDown);

    protected override void OnInit()
    {
        InitCounters();
        SetIdleSleepingBed(PetStatus.Sleeping);
    }

    /// <summary>The night can't be folded up.</summary>
    protected override bool HasFurniture => nightOverlay.Darkness <= 0;

    protected override void OnArrive()
    {
        bed.Node.Play(SheetRises);
        LampButton.Play(Motions.SlapOnAfter(.1f));
        foreach (var button in (Node[])[loveButton, sheepButton, customizeButtonHolder])
            if (button.Active) button.Play(Motions.SlapOnAfter(.14f));
    }

    protected override void OnShow()
    {
        SetSleep(PetStatus.Sleeping);
        lampCTAtimer = -FirstNudgeLater;
    }
}
