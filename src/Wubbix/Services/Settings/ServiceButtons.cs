/*
 * Shows and hides the service buttons together, so that they stand only where the player is simply
 * with the pet. The start, a modal panel opening or closing, and a store update all lead to
 * Refresh, which joins HasRoom, a verdict on the whole screen, with each button's own IsWanted. A
 * change of app state or of a menu raises nothing here, so the buttons follow it only at the next
 * call of Refresh.
 */
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>The service buttons go whenever anything opens, and come back after it.</summary>
public sealed class ServiceButtons : Component
{
    private static readonly Clip Vanishes = new Clip().Scale(.12f, 0, EaseFunc.QuadraticEaseIn);

    private readonly Node[] buttons = [NoAdsPanel.Build(), PrivacyPolicyButton.Build()];

    /// <summary>None until the pet's scene is there.</summary>
    public static ServiceButtons? Instance => Stage.Current.Scenes.Get<ServiceButtons>();

    /// <summary>
    /// A missing WubbixManager gives no state and so no room, while a missing menu, food store or
    /// blender counts as closed.
    /// </summary>
    private static bool HasRoom =>
        UserData.OnBoardingDone && !ModalPanel.IsAnyActive()
        && WubbixManager.Instance?.GetAppState() is WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Wash or WubbixManager.State.Sleep
        && GamesMenu.Instance is not { IsActive: true } && FoodStore.Instance is not { IsActive: true } && BlenderEngine.Instance is not { IsActive: true };

    public static Node Build()
    {
        var services = new ServiceButtons();
        return new("ServiceButtons", Rect.Fill()) { services, services.buttons[0], services.buttons[1] };
    }

    /// <summary>Decides anew which of them this screen has.</summary>
    public void Refresh()
    {
        bool hasRoom = HasRoom;
        foreach (var button in buttons)
        {
            // Looked up by the base type, so whatever is put into the array must carry a
            // ServiceButton component, or this throws.
            if (hasRoom && button.Get<ServiceButton>()!.IsWanted) button.Active = true;
            else Farewell.Hide(button, Vanishes);
        }
    }

    /// <summary>Without a farewell.</summary>
    public void HideNow()
    {
        foreach (var button in buttons) button.Active = false;
    }

    protected override void OnCreate()
    {
        ModalPanel.OnEnableAction += Refresh;
        ModalPanel.OnDisableAction += Refresh;
        IAPManager.OnStoreUpdate += Refresh;
    }

    protected override void OnStart() => Refresh();

    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= Refresh;
        ModalPanel.OnDisableAction -= Refresh;
        IAPManager.OnStoreUpdate -= Refresh;
    }

    /// <param name="from">What has just opened, closed or been bought.</param>
    private void Refresh(string? from) => Refresh();
}
