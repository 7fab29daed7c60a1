using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Lets a tired pet sleep much faster, for a video. It stands on the sleep tab.</summary>
public sealed class EnergyDrink : Component, IUpdated
{
    private const string READY = "Ready", ACTIVE = "Active";

    /// <summary>Seconds from one look for a video to the next.</summary>
    private const float LookEvery = 2;

    private const float Awake = .9f;

    private static readonly Choreography Moves = new Choreography()
        .Start("Away", new Clip().Of("Can").Scale(.15f, 0))
        .State("Standing", new Clip().Of("Can").Scale(0, 0).Scale(.26f, 1, Ease.Appear).Turn(0, 4))
        .State("Drunk", new Clip().Of("Can").Scale(.3f, 1.5f, EaseFunc.SineEaseOut).X(.35f, -146, EaseFunc.SineEaseInOut).Y(.35f, 252, EaseFunc.SineEaseOut).Turn(.35f, -6)
            .Turn(.6f, -2).Turn(.9f, -9).Turn(1.2f, -6).Loop(.35f))
        .Go(new("Standing") { From = ["Away"], When = [READY] })
        .Go(new("Drunk") { From = ["Away", "Standing"], When = [ACTIVE] })
        .Go(new("Away") { From = ["Standing"], When = ["!" + READY, "!" + ACTIVE] })
        .Go(new("Away") { From = ["Drunk"], When = ["!" + ACTIVE] });

    private readonly Animator animator = new(Moves);
    private readonly Button button;
    private readonly Node energyRVBadge = new("EnergyRVBadge", Rect.Centre(44, 44).Shift(-34, 32)) { new Image("marks/play-video") };
    private float timer;
    private bool adReady;

    private sealed class State
    {
        public bool IsFilling;
    }

    private EnergyDrink() => button = new(OnPress);

    /// <summary>It is at work right now.</summary>
    public static bool Filling
    {
        get => Stage.Current.One<State>().IsFilling;
        private set => Stage.Current.One<State>().IsFilling = value;
    }

    public static Node Build()
    {
        var drink = new EnergyDrink();
        return new Node("EnergyDrink", Rect.Centre(100, 112))
        {
            drink, drink.animator, drink.button, new ButtonSound(),
            new Node("Can", Rect.Centre(112, 112)) { new Image("tools/energy-drink"), drink.energyRVBadge },
        }.Hidden();
    }

    public void OnPress()
    {
        if (IAPManager.NoAds) Fill();
        else FlowManager.SimpleRVShow(AdFlow.EnergyDrink, Fill, null, AppManager.ShowNoRVMessage);
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (BottomMenu.Instance is { } tabs) Node.Position = tabs.GetEnergyDrinkPos().Position;
        if (Filling) WatchFilling();
        else if (timer >= LookEvery) LookForVideo();
        bool isReady = PetStatus.Sleeping && !Filling && PetStatus.Wakefullness < Awake && adReady;
        animator.Set(READY, isReady);
        button.Interactable = isReady;
    }

    protected override void OnEnable() => timer = LookEvery;

    /// <summary>Nobody would end it any more, and the player could do nothing.</summary>
    protected override void OnDisable()
    {
        if (Filling) End();
    }

    /// <summary>The pet drinks, whoever has paid for it.</summary>
    public void Fill()
    {
        if (Filling || !IsLive || !PetStatus.Sleeping) return;
        Filling = true;
        energyRVBadge.Active = false;
        AppManager.BusyPanelShow(false);
        animator.Set(ACTIVE, true);
        PetFace.Instance?.Sip(true);
        AudioManager.Instance.Play("EnergyDrink");
        AppManager.AnalyticsEvent("EnergyDrinkTaken");
    }

    private void WatchFilling()
    {
        if (!PetStatus.Sleeping) End();
        else if (PetStatus.Wakefullness >= 1)
        {
            End();
            SleepRoomMenu.Instance?.OnLamp();
        }
    }

    private void End()
    {
        Filling = false;
        AppManager.BusyPanelHide();
        animator.Set(ACTIVE, false);
        PetFace.Instance?.Sip(false);
    }

    private void LookForVideo()
    {
        timer = 0;
        energyRVBadge.Active = !IAPManager.NoAds;
        adReady = IAPManager.NoAds || (FirebaseHelper.GetInt("EnergyDrinkMode", 0) == 1 && AdManager.IsAvailable(AdFlow.EnergyDrink));
    }
}
