using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>A button at the side of the pet's rooms that belongs to none of them. It goes whenever anything opens, and comes back after it.</summary>
public abstract class ServiceButton : Panel
{
    private static readonly Clip Vanishes = new Clip().Scale(.12f, 0, EaseFunc.QuadraticEaseIn);

    public bool IsActive => Node.Active;

    /// <summary>Apart from the place for it, there must be something that it leads to.</summary>
    protected abstract bool IsWanted { get; }

    private static bool HasRoom =>
        UserData.OnBoardingDone && !ModalPanel.IsAnyActive()
        && WubbixManager.Instance?.GetAppState() is WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Wash or WubbixManager.State.Sleep
        && GamesMenu.Instance is not { IsActive: true } && FoodStore.Instance is not { IsActive: true } && BlenderEngine.Instance is not { IsActive: true };

    public void Init()
    {
        ModalPanel.OnEnableAction += Refresh;
        ModalPanel.OnDisableAction += Refresh;
        IAPManager.OnStoreUpdate += Refresh;
        Refresh();
    }

    /// <summary>Decides anew whether this screen has the button.</summary>
    /// <param name="from">What has just opened, closed or been bought.</param>
    public void Refresh(string? from = null)
    {
        if (HasRoom && IsWanted) Node.Active = true;
        else Farewell.Hide(Node, Vanishes);
    }

    /// <summary>Without a farewell: it stands before whatever covers the room at once.</summary>
    public void HideNow() => Node.Active = false;

    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= Refresh;
        ModalPanel.OnDisableAction -= Refresh;
        IAPManager.OnStoreUpdate -= Refresh;
    }
}
