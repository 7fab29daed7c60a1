using System.Numerics;
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The tab of one room, with the gauge of the need that is looked after there.</summary>
public sealed class BottomMenuButton : Component
{
    public const float ALERT_THRESHOLD = .25f;

    private const string SELECTED = "Selected", CTA = "CTA";

    /// <summary>Of the remaining way, in every frame.</summary>
    private const float Easing = .3f;

    /// <summary>So near to its goal the gauge is there.</summary>
    private const float Snap = .01f, Full = .995f;

    private static readonly SKColor AlertGround = new(0xFFFFD9D2);

    private static readonly Choreography Moves = new Choreography()
        .Start("Down", new Clip().Of("Disc").Opacity(0, 0).Of("Name").Opacity(0, 0))
        .State("Up", new Clip()
            .Of("Lift").Y(.2f, 43, Ease.Appear).Scale(.2f, 1.17f, Ease.Appear)
            .Of("Icon").Scale(.2f, 1.12f, Ease.Appear)
            .Of("Disc").Scale(0, .7f).Scale(.2f, 1, Ease.Appear).Opacity(.06f, 1)
            .Of("Name").Opacity(.06f, 0).Opacity(.18f, 1))
        .State("Sinking", new Clip()
            .Of("Lift").Y(.14f, 0).Scale(.14f, 1).Of("Icon").Scale(.14f, 1)
            .Of("Disc").Opacity(.14f, 0).Of("Name").Opacity(.06f, 0)).Then("Down")
        .Go(new("Up") { From = ["Down", "Sinking"], When = [SELECTED] })
        .Go(new("Sinking") { From = ["Up"], When = ["!" + SELECTED] })
        .Layer("Learning").Start("New", Motions.SlapOnAfter(.35f))
        .Layer("Nudge").On(CTA, new Clip()
            .Of("Lift").Turn(.1f, 9).Turn(.25f, -9).Turn(.4f, 7).Turn(.55f, -5).Turn(.7f, 0).Y(.12f, 12).Y(.3f, 0).Y(.42f, 7).Y(.6f, 0)).Then("Idle");

    private readonly SKColor ground;
    private readonly Animator animator = new(Moves) { KeepsState = true };
    private readonly Button button;
    private readonly Gauge ring;
    private readonly Particles fillParticles = new("gauge-filling");
    private readonly Node bonusPos = new("BonusPos", Rect.Centre(0, 0)), reachTopEffect, alert;
    private readonly CountBadge countNew = CountBadge.Build(Rect.Centre(30, 30).Shift(29, 31));

    private float shown, prevV, targetV, alarm;
    private bool isRising;

    private BottomMenuButton(string name, string icon, SKColor ground, bool hasGauge, Action press)
    {
        this.ground = ground;
        button = new Button(press);
        ring = new Gauge(9) { Middle = ground, Track = hasGauge ? Palette.Sand : ground };
        alert = new Node("Alert", Rect.Centre(22, 22).Shift(-29, 31)) { new Paper(PaperStyle.Alert), new Label("!", TextStyle.Small with { Size = 11, Color = Palette.Paper, Weight = 150 }) }.Hidden();
        reachTopEffect = new Node("ReachTopEffect", Rect.Centre(83, 83)) { new Rays(), new Particles("coin-landed") { StartsWhenShown = true } }.Hidden();
        ButtonHolder = BuildLook(name, icon);
        _ = new Node("MenuButton" + name, Rect.Centre(BottomMenu.TabPitch / BottomMenu.FiveTabsScale, BottomMenu.Height / BottomMenu.FiveTabsScale))
        {
            this, button, new ButtonSound("TabChange"), ButtonHolder,
        };
    }

    /// <summary>What is seen of the tab; hidden until the player has learned about its room.</summary>
    public Node ButtonHolder { get; }

    /// <param name="name">Of the room, as the player reads it.</param>
    /// <param name="ground">Behind the icon.</param>
    public static BottomMenuButton Build(string name, string icon, SKColor ground, bool hasGauge, Action press) => new(name, icon, ground, hasGauge, press);

    public bool IsActive { get => ButtonHolder.Active; set => ButtonHolder.Active = button.Interactable = value; }

    /// <summary>Where rewards fly off, in the world.</summary>
    public Vector3 GetBonusPos() => bonusPos.Position;

    /// <summary>Leads the gauge towards a value; called in every frame. True when it shows full.</summary>
    public bool SetStatus(float v, bool ease)
    {
        float share = ease ? Easing : 1;
        Aim(v);
        ShowFlow();
        shown += share * (targetV - shown);
        if (Math.Abs(shown - targetV) < Snap) (shown, isRising) = (targetV, false);
        ring.Value = shown;
        ShowAlarm(v <= ALERT_THRESHOLD, share);
        prevV = targetV;
        return shown > Full;
    }

    public void SetSelected(bool selected)
    {
        animator.Unfire(CTA);
        animator.Set(SELECTED, selected);
    }

    /// <summary>The tab asks to be pressed. May be called in every frame: each wiggle runs to its end.</summary>
    public void ShowCTA()
    {
        if (animator.Layer("Nudge")!.State != CTA) animator.Fire(CTA);
    }

    /// <summary>The gauge has filled and pays.</summary>
    public void ShowFillEffect()
    {
        reachTopEffect.Active = false;
        reachTopEffect.Active = true;
    }

    public void SetCountNewBadge() => countNew.Show(CreateData.Instance.GetNewCount(all: true));

    protected override void OnEnable()
    {
        reachTopEffect.Active = false;
        animator.Layers[1].Weight = UserData.OnBoardingDone ? 0 : 1;
    }

    // ---- gauge

    /// <summary>While it climbs, nothing pulls it down before it has arrived.</summary>
    private void Aim(float v)
    {
        if (v > prevV) (isRising, targetV) = (true, v);
        else if (v == prevV || !isRising) targetV = v;
    }

    private void ShowFlow()
    {
        float change = targetV - prevV;
        if (change > .0002f) fillParticles.Play();
        else if (Math.Abs(change) > .0001f) fillParticles.Stop();
    }

    private void ShowAlarm(bool isLow, float share)
    {
        alarm += share * ((isLow ? 1 : 0) - alarm);
        ring.Color = (SKColor)Easings.Blend(Palette.Marigold, Palette.Tomato, alarm);
        ring.Middle = (SKColor)Easings.Blend(ground, AlertGround, alarm);
        if (alert.Active == isLow) return;
        alert.Active = isLow;
        if (isLow) alert.Play(Motions.SlapOn);
        SpeechBubblesController.ShowIfNeeded();
    }

    // ---- look

    /// <summary>Drawn for a row of five, which <see cref="BottomMenu"/> shows smaller than one of four.</summary>
    private Node BuildLook(string name, string icon)
    {
        var holder = new Node("ButtonHolder", Rect.Centre(112, 118))
        {
            animator,
            new Node("Lift", Rect.Bottom(83, 83).PivotAt(.5f, .5f).Shift(0, 69))
            {
                new Node("Disc", Rect.Centre(87, 87)) { new Paper(PaperStyle.Disc) },
                new Node("Gauge", Rect.Centre(83, 83)) { ring },
                new Node("FillParticles", Rect.Centre(0, 0)) { fillParticles },
                new Node("Icon", Rect.Centre(50, 50)) { new Image(icon) },
                alert, countNew.Node, reachTopEffect, bonusPos,
            },
            new Node("Name", Rect.Bottom(110, 24).Shift(0, 28)) { new Label(name, new TextStyle(14.5f) { Weight = 140 }) },
            new Node("FingerPos", Rect.Bottom(0, 0).Shift(0, 108)),
        };
        holder.Scale = 1 / BottomMenu.FiveTabsScale;
        return holder;
    }
}
