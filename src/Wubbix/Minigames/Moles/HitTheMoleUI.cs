using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The display of the moles: hits can run out, and coins fly up from whoever was hit.</summary>
public sealed class HitTheMoleUI : MinigamePanelBase
{
    /// <summary>Board units above the foot of a mole that has been hit.</summary>
    private const float BadgeHeight = 150;

    private readonly Node floatCoinsContainer = new("FloatCoins", Rect.Fill());
    private readonly Pool<RoundCoinsPanel> floatCoinsPanels;

    public HitTheMoleUI() : this(new()) { }

    private HitTheMoleUI(HammerHitsHUDPanel hits) : base(hits)
    {
        HammerHitsHUDPanel = hits;
        floatCoinsPanels = new(floatCoinsContainer, BuildBadge);
    }

    internal HammerHitsHUDPanel HammerHitsHUDPanel { get; }

    public Node Build() => Build("HitTheMoleUI", Rect.Centre(0, 0), floatCoinsContainer);

    public override void Show()
    {
        ShowRound(0);
        HammerHitsHUDPanel.UpdateHitsUI(HitTheMoleManager.GetHitsLeft());
    }

    public void ShowFloatCoins(Mole mole, int coins)
    {
        var badge = floatCoinsPanels.Take();
        badge.Node.Position = mole.Node.ToWorld(new Vector3(0, BadgeHeight, 0));
        badge.Show(coins);
    }

    /// <summary>Takes all floating coins away.</summary>
    public void Reset() => floatCoinsPanels.PutBackAll();

    private RoundCoinsPanel BuildBadge()
    {
        var badge = new RoundCoinsPanel { OnCoinRemove = OneCoinFly };
        badge.Build(Rect.Centre(190, 84)).Scale = .62f;
        return badge;
    }
}
