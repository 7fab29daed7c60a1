namespace Wubbix.Ui;

/// <summary>While its panel is shown, the coin counter stands before it, so that coins have somewhere to fly.</summary>
public sealed class CoinsInFront : Component
{
    protected override void OnEnable() => CoinsPanel.Instance?.ComeForward();

    protected override void OnDisable() => CoinsPanel.Instance?.GoBack();
}
