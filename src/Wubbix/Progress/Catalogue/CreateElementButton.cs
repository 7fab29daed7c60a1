/*
 * Fills one catalogue button with an element and keeps that element for later reading.
 * SetElementData picks the path by the element's kind: a colour and a colour set go to their own
 * methods, a body or decoration is shown on the spot as picture and label, and another kind
 * throws. These paths store the element in createElement, which the typed getters cast. Parts are
 * looked up by name beneath the button's node, so the child nodes must be there before an element
 * is set. Lock, offer and highlight are separate switches that leave the element alone.
 */
using SkiaSharp;
using Wubbix.Gallery;

namespace Wubbix.Progress;

/// <summary>Shows an element on whatever of the button's parts it needs, and names the button after it.</summary>
public sealed partial class CreateElementButton : Component
{
    /// <summary>
    /// Matches the parts Color0, Color1 and Color2, so a higher number needs more parts beneath the
    /// button.
    /// </summary>
    private const int SWATCHES = 3;
    private const float LOCKED_OPACITY = .34f;

    private readonly PaperStyle paper;
    private readonly Paper card;
    private readonly Button press = new();
    private readonly Node offerBadge = new Node("OfferBadge", Rect.At(new(1, 1), 46, 46).PivotAt(.5f, .5f).Shift(-16, -12)) { new Image("marks/play-video") }.Hidden();
    private readonly Node purchaseDoneFX = Sparks().Hidden();
    private CreateElement? createElement;

    private CreateElementButton(PaperStyle paper) => (this.paper, card) = (paper, new(paper));

    /// <summary>None while nothing is shown.</summary>
    public CreateElement? Element => createElement;

    /// <summary>Place in the row of buttons; -1 outside of one.</summary>
    public int Index { get; set; } = -1;

    // None while nothing is shown; another kind than the shown one fails.
    public CreateElementProto? Proto => (CreateElementProto?)createElement;
    public CreateElementDeco? Deco => (CreateElementDeco?)createElement;
    public CreateElementColor? Color => (CreateElementColor?)createElement;
    public CreateElementDecoColor? DecoColor => (CreateElementDecoColor?)createElement;

    /// <summary>The golden frame that says: take this one.</summary>
    public bool ShowTutorialBG
    {
        set
        {
            // A button without such a frame is passed over silently, so IsHighlighted works there
            // with the sparks alone.
            if (GameUtils.FindChildByName(Node, "TutorialBG") is { } frame) frame.Active = value;
        }
    }

    /// <summary>Pale, as the player hasn't got it.</summary>
    public bool IsLocked
    {
        set
        {
            // The card changes its paper instead of fading; only direct children that carry a
            // Group turn pale.
            card.Style = value ? LockedCard : paper;
            foreach (var part in Node.Children)
                if (part.Get<Group>() is { } group) group.Opacity = value ? LOCKED_OPACITY : 1;
        }
    }

    /// <summary>To be had for a film.</summary>
    public bool HasOffer { set => offerBadge.Active = value; }

    /// <summary>Has just been won: wears a golden frame with sparks.</summary>
    public bool IsHighlighted { set => ShowTutorialBG = purchaseDoneFX.Active = value; }

    /// <param name="namePrefix">Empty leaves the button's name alone.</param>
    public void SetElementData(CreateElement element, string namePrefix)
    {
        switch (element)
        {
            case CreateElementColor colour:
                SetProtoColorData(colour, namePrefix);
                break;
            case CreateElementDecoColor set:
                SetDecoColorData(set, namePrefix);
                break;
            case CreateElementProto or CreateElementDeco:
                createElement = element;
                Part<Image>("Image").Name = element.ButtonImage;
                Part<Label>("Text").Text = element.ButtonLabel;
                // Labels may run over several lines, while the node's name is kept on one.
                Rename(namePrefix, GameUtils.ReplaceNewlinesWithSpaces(element.ButtonLabel));
                break;
            default:
                throw new ArgumentException("Invalid element type: " + element.Name);
        }
    }

    public void SetProtoColorData(CreateElementColor colour, string namePrefix)
    {
        createElement = colour;
        var (container, fill) = SlimeGallery.GetColorSprite(colour.ColorType);
        // Either ColorNone is shown or the bottle with its fill, never both.
        Part<Image>("ColorNone").Node.Active = colour.IsNone;
        Show("ColorBottle", container, !colour.IsNone);
        // Only the fill is tinted, so the container keeps the colours of its picture.
        Show("Color", fill, !colour.IsNone).Tint = colour.ButtonColor;
        // The label is optional here, unlike the parts fetched through Part.
        if (GameUtils.DeepChild<Label>(Node, "Text") is { } text) text.Text = colour.ButtonLabel;
        Rename(namePrefix, colour.Name);
    }

    public void SetDecoColorData(CreateElementDecoColor set, string namePrefix)
    {
        createElement = set;
        // An element must bring exactly three colours, because the overload below would quietly
        // paint fewer or drop the rest.
        if (set.Colors.Count != SWATCHES) throw new ArgumentException("Unfamiliar number of colors in CreateColorData");
        SetDecoColorData(set.Colors);
        Rename(namePrefix, set.Name);
    }

    /// <summary>Only paints the swatches.</summary>
    public void SetDecoColorData(IReadOnlyList<SKColor> colours)
    {
        // With two colours Color2 stays as it was; with five the last two are ignored.
        for (int i = 0; i < Math.Min(colours.Count, SWATCHES); i++) Part<Image>("Color" + i).Dye = colours[i];
    }

    private Image Show(string part, string picture, bool isShown)
    {
        var image = Part<Image>(part);
        image.Name = picture;
        image.Node.Active = isShown;
        return image;
    }

    /// <summary>
    /// Callers use the result without a null test, hence mustExist.
    /// </summary>
    private T Part<T>(string name) where T : class => GameUtils.DeepChild<T>(Node, name, mustExist: true)!;

    private void Rename(string prefix, string suffix)
    {
        // Prefix "Deco" and suffix "Star" give "Deco-Star".
        if (prefix.Length > 0) Node.Name = $"{prefix}-{suffix}";
    }
}
