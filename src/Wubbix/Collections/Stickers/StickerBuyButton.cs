namespace Wubbix.Collections;

/// <summary>A way to get a sticker at once.</summary>
/// <param name="nameOfParam">Remote key that switches it on.</param>
public abstract class StickerBuyButton(string nameOfParam) : Component
{
    private const float Y = 1186, Width = 240, Height = 84;

    protected static Rect Place(float x) => Rect.OnBoard(x, Y, Width, Height);

    /// <param name="isAlive">While a sticker is on its way, nothing can be bought.</param>
    public void Refresh(bool isAlive)
    {
        Node.Active = FirebaseHelper.GetBool(nameOfParam, false) && StickersCreateData.Instance.HasStickersToComplete() && CheckConditions();
        Node.Get<Button>()!.Interactable = isAlive;
        if (Node.Active) OnRefresh();
    }

    /// <summary>The player has tapped it.</summary>
    public void TryBuy()
    {
        if (!StickerProgressData.PendingRecieveSticker) Buy();
    }

    protected abstract void Buy();
    protected virtual bool CheckConditions() => true;
    protected virtual void OnRefresh() { }
}
