namespace Wubbix.Pet;

/// <summary>Chests and wheels that fly by.</summary>
public sealed partial class FloatingOffersPanel : Component, IUpdated
{
    private const float SecondsPerRefresh = 2;

    private float timer;

    /// <summary>None until the pet's scene is there.</summary>
    public static FloatingOffersPanel? Instance => Stage.Current.Scenes.Get<FloatingOffersPanel>();

    public required FlyingBonusManager FlyingBonusManager { get; init; }

    /// <summary>One of them is on the screen.</summary>
    public bool IsBonusShown => FlyingBonusManager.IsBonusShown;

    public static Node Build()
    {
        var (chest, wheel) = (FlyingChest.Build(), FlyingLuckyWheel.Build());
        var manager = new FlyingBonusManager(chest.Get<FlyingChest>()!, wheel.Get<FlyingLuckyWheel>()!);
        return new("FloatingOffersPanel", Rect.Fill()) { new FloatingOffersPanel { FlyingBonusManager = manager }, manager, chest, wheel };
    }

    public void Init()
    {
        Node.Active = true;
        FlyingBonusManager.Init();
        FlyingBonusManager.Hide();
    }

    /// <summary>Decides anew whether one may come.</summary>
    public void RefreshOffers() => FlyingBonusManager.Refresh();

    public void Update()
    {
        timer += Clock.Delta;
        if (timer <= SecondsPerRefresh) return;
        timer = 0;
        RefreshOffers();
    }
}
