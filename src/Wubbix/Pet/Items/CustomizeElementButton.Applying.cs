/*
 * Dresses the pet in an element, for a press of a button and for other callers. Apply handles the
 * button's side, such as unlocking and counters, and hands the rest to the static ApplyElement.
 * That takes off, or stores the choice unless it is a preview, then shows it on the pet. Storing
 * comes before showing, because the state after it decides whether the saved slime is loaded as a
 * whole.
 */
using Wubbix.Collections;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Puts things on the pet. Whoever dresses it does so here.</summary>
public sealed partial class CustomizeElementButton
{
    /// <param name="preview">The pet only tries it on.</param>
    public void Apply(bool preview)
    {
        // Whatever is used while it is free stays the player's.
        if (Element is not null && !IsConsumable && IsFreeToday(Element))
        {
            // A preview unlocks it too; Refresh comes after, so that the button shows the new
            // state.
            Unlock();
            Refresh();
        }
        // The button on the pay spot counts as worn, so ApplyElement skips Show for it, unless a
        // whole slime has to give way to the saved body.
        bool isWornAlready = DressRoomMenu.Instance is { } room && room.PaySpotButton == this;
        ApplyElement(Type, Element, preview, isWornAlready);
        if (Element is null) return;
        if (!preview) CountPress();
        DressRoomMenu.Instance?.SetCounters();
        RefreshCount();
        RefreshNew();
    }

    /// <param name="element">None takes off what is worn of that kind.</param>
    /// <param name="preview">Nothing is stored.</param>
    /// <param name="keep">It is on the pet already.</param>
    public static void ApplyElement(CreateElement.ElemType type, CreateElement? element, bool preview, bool keep)
    {
        if (element is null)
        {
            TakeOff(type);
            return;
        }
        // Read before Store, so that it tells what the pet was before the choice was written;
        // CurrentSlime below is read after it.
        bool wasWholeSlime = WubbixManager.Instance is { IsWholeSlime: true };
        if (!preview) Store(element);
        // Who gets something new for the body that it was dressed in has that body back, with all that belongs to it.
        if (wasWholeSlime && WubbixManager.CurrentSlime.Length == 0) WubbixManager.Instance!.LoadSavedSlime();
        else if (!keep) Show(element);
        element.WasTried = true;
        WubbixManager.Instance?.ShowDressupVFX(keep);
    }

    private static void TakeOff(CreateElement.ElemType type)
    {
        // Kinds other than decoration and accessory pass through here without effect.
        if (type == CreateElement.ElemType.deco) SlimeChanger.ResetDeco();
        if (type != CreateElement.ElemType.accessory) return;
        WubbixManager.Instance?.ApplyAccessory(null);
        WubbixManager.CurrentPetAccessory = CreateElement.NONE;
    }

    private static void Store(CreateElement element)
    {
        // Stays null for an iris colour, which counts for Customize but has no mission of its own.
        MissionType? mission = null;
        switch (element.Type)
        {
            case CreateElement.ElemType.proto: (WubbixManager.CurrentProto, mission) = (element.Name, MissionType.ChangeProto); break;
            case CreateElement.ElemType.deco: (WubbixManager.CurrentDeco, mission) = (element.Name, MissionType.ChangeDeco); break;
            case CreateElement.ElemType.color: (WubbixManager.CurrentColor, mission) = (element.Name, MissionType.ChangeColor); break;
            case CreateElement.ElemType.accessory: (WubbixManager.CurrentPetAccessory, mission) = (element.Name, MissionType.ChangeAccessory); break;
            case CreateElement.ElemType.iriscolor: WubbixManager.CurrentIrisColor = element.Name; break;
            // Other kinds are neither stored nor counted for a mission.
            default: return;
        }
        DailyMissionsManager.MissionProgress(MissionType.Customize);
        if (mission is { } change) DailyMissionsManager.MissionProgress(change);
    }

    private static void Show(CreateElement element)
    {
        switch (element)
        {
            case CreateElementProto:
                WubbixManager.Instance?.LoadSavedSlime(element.Name);
                break;
            // Without a Slimer no case fits a decoration, and nothing is shown.
            case CreateElementDeco when Slimer.Instance is { } slimer:
                SlimeStorage.GetDecoration(element.Name).ApplyChildren(slimer, reset: true);
                slimer.CreateAllChildObjects();
                break;
            case CreateElementColor colour:
                WubbixManager.ShowColor(colour);
                break;
            case CreateElementIrisColor iris:
                PetFace.Instance?.SetIrisColor(iris.Color, effect: true);
                break;
            case CreateElementAccessory accessory:
                WubbixManager.Instance?.ApplyAccessory(accessory);
                break;
        }
    }

    private static void CountPress()
    {
        UserData.CustomizePressCount++;
        FingerPanel.Instance?.Hide();
        // Counted up first, so the very first press compares as 1; only that count reaches the
        // achievement and the signal.
        if (UserData.CustomizePressCount != 1) return;
        GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.FIRST_DRESS);
        SignalBus.Instance.Fire(new DressRoomCloseButtonCTASignal());
    }
}
