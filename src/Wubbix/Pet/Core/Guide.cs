/*
 * Turns a room, an element or a feature into the place where it is used. The overloads for
 * elements and features mostly end in the one for rooms, which changes rooms through BottomMenu
 * and hands on what is to happen there. Each way begins with Limelight.Follow, which holds back
 * offers and waiting messages while the player looks around.
 */
using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>Leads the player to where a thing is used, and lets nothing unasked come between.</summary>
public static class Guide
{
    /// <summary>Into a room, and on from there. The player may be in it already.</summary>
    public static void To(WubbixManager.State room, Action? then = null)
    {
        Limelight.Follow();
        // Already in the room there is no change to wait for, so the follow-up runs at once;
        // otherwise BottomMenu receives it along with the room.
        if (WubbixManager.Instance?.GetAppState() == room) then?.Invoke();
        else BottomMenu.Instance?.OnPressToggle(room, then);
    }

    /// <summary>Food is served, or offered in the store; the pet wears everything else.</summary>
    public static void To(CreateElement element)
    {
        // Serve sits inside the follow-up, so the stock is read when that runs and not at the tap.
        if (element is CreateElementFood food) To(WubbixManager.State.Eat, () => Serve(food));
        else To(WubbixManager.State.Dress, () => DressRoomMenu.Instance?.SetCategory(ShelfOf(element)));
    }

    public static void To(PimboFeature feature)
    {
        // Needed for the cases that open a panel or a game without going through a room; for the
        // others, the second call merely sets the same few seconds again.
        Limelight.Follow();
        switch (feature.Type)
        {
            case PimboFeatureType.Pacifier or PimboFeatureType.SoapClean or PimboFeatureType.Toothbrush or PimboFeatureType.Syringe or PimboFeatureType.Pill:
                To(WubbixManager.State.Wash);
                break;
            case PimboFeatureType.RhythmDance:
                PlayRoomMenu.Instance?.OnRhythmPress();
                break;
            case PimboFeatureType.Microphone:
                PlayRoomMenu.Instance?.OnVoiceRecordPressed();
                break;
            case PimboFeatureType.Blender:
                To(WubbixManager.State.Eat);
                BlenderEngine.Instance?.RefreshBlenderButton();
                break;
            case PimboFeatureType.Minigame or PimboFeatureType.MinigameSkin:
                MinigamesService.Instance.OpenMinigame(feature.Name);
                break;
            case PimboFeatureType.PimboInLove:
                To(WubbixManager.State.Sleep);
                break;
            // A new feature type needs its own case here, or leading the player to it throws.
            default:
                throw new ArgumentOutOfRangeException(nameof(feature), feature.Type, "This feature is used nowhere.");
        }
    }

    private static void Serve(CreateElementFood food)
    {
        // A stock of zero leads to the store instead.
        if (UserData.Instance.GetElementInventory(food) > 0) EatRoomMenu.Instance?.Serve(food);
        else EatRoomMenu.Instance?.ShowFoodStore();
    }

    /// <summary>
    /// A type without a line of its own lands on the "color" shelf and doesn't throw, unlike an
    /// unknown feature.
    /// </summary>
    private static string ShelfOf(CreateElement element) => element.Type switch
    {
        CreateElement.ElemType.proto => "slime",
        CreateElement.ElemType.deco => "deco",
        CreateElement.ElemType.iriscolor => "eyes",
        CreateElement.ElemType.accessory => "accessory",
        _ => "color",
    };
}
