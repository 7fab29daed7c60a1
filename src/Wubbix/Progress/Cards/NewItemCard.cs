using System.Numerics;
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>A card with something new on it: a thing of the catalogue, or coins.</summary>
public partial class NewItemCard : Component, IUpdated
{
    private const float DEFAULT_FLY_DURATION = .4f;
    private const int NO_COINS = -1;

    // How long a claimed card is looked at before the next thing happens.
    private const float ElementSeconds = .2f, CoinsSeconds = 1.01f;

    private int coins = NO_COINS;
    private float timer;
    private bool isFlying;

    /// <summary>What it shows, or showed before the coins.</summary>
    public CreateElement? Element { get; private set; }

    /// <summary>It has a title, a name and a flight of its own.</summary>
    public virtual bool IsItemCardEnhanced => false;

    public bool IsSleeping => !Node.Active;

    /// <summary>Where a flight begins and ends, in the world, and its seconds.</summary>
    protected Vector3 PosFrom { get; private set; }
    protected Vector3 PosTo { get; private set; }
    protected float FlyDuration { get; private set; }

    public void SetElement(CreateElement element)
    {
        (Element, coins) = (element, NO_COINS);
        ShowElement(element);
        Node.Active = true;
    }

    public void SetCoins(int amount)
    {
        coins = amount;
        ShowCoins(amount);
        Node.Active = true;
    }

    /// <summary>Shows something that the catalogue doesn't know. Whoever does so also gives it to the player.</summary>
    public void SetThing(string picture, string name, CardPaper kind)
    {
        ShowThing(picture, name, kind);
        Node.Active = true;
    }

    public void Hide() => Node.Active = false;

    public void Fly(Vector3 from, Vector3 to)
    {
        Aim(from, to, DEFAULT_FLY_DURATION);
        Depart();
        if (!IsItemCardEnhanced) AudioManager.Instance.Play("Whip2", volume: .32f, pitch: 1, delay: 0);
    }

    /// <summary>Gives the player what is on the card.</summary>
    /// <returns>Seconds to wait before going on.</returns>
    public float OnClaim()
    {
        if (coins < 0)
        {
            CustomizeElementButton.ApplyElement(Element!.Type, Element, preview: false, keep: false);
            return ElementSeconds;
        }
        UserData.Instance.AddCoins(coins, "other", showAnimation: true);
        CoinsPanel.Instance?.OneCoinFly(coinIcon);
        return CoinsSeconds;
    }

    public void Update()
    {
        if (!isFlying) return;
        timer += Clock.Delta;
        Node.Position = PlaceAt(timer);
        if (timer < FlyDuration) return;
        isFlying = false;
        OnArrived();
    }

    protected void Aim(Vector3 from, Vector3 to, float duration)
    {
        (PosFrom, PosTo, FlyDuration, isFlying) = (from, to, duration, false);
        Node.Position = from;
    }

    protected void Depart() => (timer, isFlying) = (0, true);

    protected virtual Vector3 PlaceAt(float time) => Easings.Apply(PosFrom, PosTo, time, FlyDuration, EaseFunc.SineEaseOut);

    protected virtual void OnArrived() { }
}
