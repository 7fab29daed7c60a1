namespace Wubbix.Pet;

/// <summary>Lays out the tools that clean and heal the pet.</summary>
public sealed partial class WashRoom : Component
{
    private const float CureDelay = .25f;

    private readonly List<HealingTool> cures = [];
    private bool ready;

    /// <summary>None until the pet's scene is there.</summary>
    public static WashRoom? Instance => Stage.Current.Scenes.Get<WashRoom>();

    public static Node Build()
    {
        var room = new WashRoom();
        var node = new Node("WashRoom", Rect.Fill())
        {
            room, Sponge.Build(), ToiletPaper.Build(), Pill.Build(), Toothbrush.Build(), Syringe.Build(), Pacifier.Build(),
        };
        room.cures.AddRange(node.GetAllBelow<HealingTool>());
        return node;
    }

    public bool IsActive
    {
        get => Node.ActiveInScene;
        set
        {
            Node.Active = value;
            if (value) Refresh();
        }
    }

    /// <summary>Sets the room up, once.</summary>
    public void Init()
    {
        if (ready) return;
        ready = true;
        if (DirtManager.Instance is { } dirt) dirt.OnHeal += PutCureAway;
    }

    /// <summary>Shows the tools that there is something to do for.</summary>
    public void Refresh()
    {
        if (!IsActive) return;
        if (PetStatus.Sleeping)
        {
            Sponge.Instance!.Hide();
            ToiletPaper.Instance!.Hide();
            HideCures();
            return;
        }
        GameUtils.DelayedFrameActionInvoke(this, Sponge.Instance!.Show, 1);
        if (OffersPaper()) GameUtils.DelayedFrameActionInvoke(this, ToiletPaper.Instance!.Show, 1);
        else ToiletPaper.Instance!.Hide();
        HideCures();
        if (Cure is { } cure) GameUtils.DelayedActionInvoke(this, cure.Show, CureDelay);
    }

    /// <summary>Does so some seconds from now, unless the room is left before.</summary>
    public void Refresh(float delay)
    {
        if (IsActive) GameUtils.DelayedActionInvoke(this, Refresh, delay);
    }

    /// <summary>What would heal the pet asks to be taken.</summary>
    public void ShowCureCTA() => cures.Find(static cure => cure.IsLive)?.ShowCTA();

    private HealingTool? Cure => HealDevice is { } device ? cures.Find(cure => cure.Device == device) : null;

    private void HideCures()
    {
        foreach (var cure in cures) cure.Hide();
        WashRoomMenu.Instance!.HasCushion = Cure is not null && !PetStatus.Sleeping;
    }

    /// <summary>What heals the pet lies where the paper would.</summary>
    private static bool OffersPaper()
    {
        if (!UserData.OnBoardingDone) return false;
        if (PetFace.Instance is { IsSick: true })
        {
            FingerPanel.Instance?.Hide();
            return false;
        }
        return DirtManager.PoopMode == 1 || (DirtManager.PoopMode == 2 && UserData.CurrentLevel >= DirtManager.PoopStartLevel - 1);
    }
}
