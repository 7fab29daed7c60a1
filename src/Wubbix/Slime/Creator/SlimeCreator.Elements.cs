using Wubbix.Gallery;
using Wubbix.Services;

namespace Wubbix.Slime;

/// <summary>The cards from which the player chooses. What the player has comes first.</summary>
public sealed partial class SlimeCreator
{
    private readonly Dictionary<CreateElement, CreateElementButton> elementsToButtons = [];

    /// <summary>Orders and shows the cards of one kind anew.</summary>
    /// <param name="highlighted">Has just been won.</param>
    public void UpdateElements(CreateElement.ElemType kind, CreateElement? highlighted = null)
    {
        if (elementsToButtons.Count == 0 || panel.DrawerOf(kind) is not { } drawer) return;
        if (Economics.EconomicsMode == Economics.Mode.Gacha) UpdateElementOrder(drawer);
        foreach (var button in drawer.Buttons) Show(button, highlighted);
    }

    /// <summary>A special offer can be taken, except while the first slime is made.</summary>
    public bool IsElementLocked(CreateElement element) =>
        element.IsLockedInAlbum && (isOnboarding || !element.IsSpecialOffer);

    private IEnumerable<T> SortedElements<T>(IReadOnlyList<T> items, Func<T, CreateElement> elementOf) =>
        items.Where(item => !IsElementLocked(elementOf(item))).Concat(items.Where(item => IsElementLocked(elementOf(item))));

    private void PopulateAllButtons()
    {
        if (elementsToButtons.Count > 0) return;
        PopulateButtons(panel.Protos, "CreateProtoButton", CreateData.Instance.Protos, OnCreateProto);
        PopulateButtons(panel.Colors, "CreateProtoColorButton", CreateData.Instance.ProtoColors, OnCreateColor);
        PopulateButtons(panel.Decos, "CreateDecoButton", CreateData.Instance.Decos, OnCreateChildren);
    }

    private void PopulateButtons<T>(ElementDrawer drawer, string prefix, List<T> elements, Action<CreateElementButton> pick) where T : CreateElement
    {
        int index = 0;
        foreach (var element in SortedElements(elements, static element => element))
        {
            var button = drawer.Add(pick);
            button.SetElementData(element, prefix);
            button.Index = index++;
            elementsToButtons[element] = button;
        }
        drawer.Buttons = [.. elements.Select(element => elementsToButtons[element])];
    }

    /// <summary>The part of the row that is right already stays where it is.</summary>
    private void UpdateElementOrder(ElementDrawer drawer)
    {
        bool hasChanged = false;
        int index = 0;
        foreach (var button in SortedElements(drawer.Buttons, static button => button.Element!))
        {
            hasChanged |= button.Index != index;
            if (hasChanged) button.Node.BringToFront();
            button.Index = index++;
        }
    }

    private void Show(CreateElementButton button, CreateElement? highlighted)
    {
        var element = button.Element!;
        button.IsLocked = IsElementLocked(element);
        button.HasOffer = element.IsSpecialOffer && !isOnboarding && !IAPManager.NoAds;
        button.IsHighlighted = element == highlighted;
        button.Node.Active = !isOnboarding || !IsHiddenAtFirst(element);
    }

    /// <summary>The first slime is to become a pretty one. Its second decoration, if there is one, may be left out.</summary>
    private bool IsHiddenAtFirst(CreateElement element) => element is CreateElementColor { IsNone: true }
        || (Slimer.CurrentDecoIndex <= 0 && IsHiddenAtFirst($"{element.Type}-{element.Name}".ToLowerInvariant()));

    private static bool IsHiddenAtFirst(string item) =>
        FirebaseHelper.GetString("OnboardHideItems", "deco-none,deco-extra").ToLowerInvariant().Contains(item);

    /// <returns>Whether the element may be used.</returns>
    private bool HandleElementClick(CreateElementButton button)
    {
        var element = button.Element!;
        if (IsElementLocked(element))
        {
            // The road gives it to the pet only.
            button.Node.Play(Motions.Refuse);
            InAppMessage.Show("You find this one\nin capsules", supportRichText: false, "prizes/capsule", animSpeed: 1);
            return false;
        }
        if (element.IsSpecialOffer)
        {
            AlbumCardSpecialOffer.Instance?.Show(element, () =>
            {
                if (state == State.ProtoSelect) Slimer.DisableSlimeGraphics();
            });
            return false;
        }
        element.SetNotNew();
        if (state is State.ProtoSelect or State.ColorSelect or State.ChildrenSelect) Kitchen.Cheer();
        return true;
    }

    /// <summary>Points out what the player came for, in the first drawer that has it.</summary>
    private IEnumerator<Wait> ScrollToElement()
    {
        yield return Wait.Frame;
        if (ScrollTo is not { } wanted || !elementsToButtons.TryGetValue(wanted, out var button) || !button.Node.ActiveInScene) yield break;
        ScrollTo = null;
        if (!isOnboarding) button.IsHighlighted = true;
        panel.DrawerOf(wanted.Type)!.ShowCard(button.Node);
    }
}
