using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>A prize on the wheel. It is the player's from the moment that the wheel turns; what follows is the show.</summary>
public abstract class LuckyWheelBonus
{
    /// <summary>Stored with the other prizes of the wheel.</summary>
    public abstract string ID { get; }

    /// <summary>What the player gets.</summary>
    public abstract Prize Prize { get; }

    /// <summary>Below the picture.</summary>
    public virtual string Text => "";

    public virtual bool IsCoins => false;

    /// <summary>Its picture, and what dyes it.</summary>
    protected abstract (string? Name, SKColor? Dye) Picture { get; }

    public void ShowOn(Image icon) => (icon.Name, icon.Dye) = Picture;

    /// <summary>The wheel closes after this prize.</summary>
    public virtual void OnClose() => CoinsPanel.Instance?.Show();

    public virtual void ReceiveBonusBeforeAd(LuckyWheel wheel, Action afterReceiveBonus) => afterReceiveBonus();
    public virtual void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus) => afterReceiveBonus();
}
