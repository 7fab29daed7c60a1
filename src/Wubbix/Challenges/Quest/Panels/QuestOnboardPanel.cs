/*
 * Guides the player in one of two ways. SuggestTip points at the button for another look and
 * leaves the screen free. PointAt dims the screen and lays a working copy of the right card over
 * the dimmer, with a hand that appears after a while. LateUpdate keeps copy and hand on the real
 * card until Hide lets go of it.
 */
namespace Wubbix.Challenges;

/// <summary>Points at the right card, which is then the only one that can be taken.</summary>
internal sealed class QuestOnboardPanel : Component, ILateUpdated
{
    /// <summary>
    /// Both in seconds; the fade begins when the delay is over.
    /// </summary>
    private const float ArrowDelay = 3, ArrowFade = .6f;

    private static readonly TextStyle Words = new(17) { Weight = 135, Wrap = true, LineHeight = 1.6f, SmallestSize = 13 };
    private static readonly Clip Beckons = new Clip().Y(.45f, 14).Y(.9f, 0).Loop();

    private readonly Label description = new(Words);
    private readonly Node clones = new("Clones", Rect.Centre(0, 0));
    private readonly Group arrowLook = new();
    private readonly Node tipArrow, arrow, arrowAnchor, words, descPanel;
    /// <summary>
    /// The real card and its copy, set together by PointAt and cleared together by Hide.
    /// </summary>
    private CreateElementButton? original;
    private Node? clone;

    public QuestOnboardPanel()
    {
        arrow = new("Arrow", Rect.Centre(120, 120).Shift(26, -92)) { arrowLook, new Image("tutorial/hand-up") };
        // The anchor follows the card while the clip moves the arrow inside it, so the two
        // movements don't overwrite each other.
        arrowAnchor = new("ArrowAnchor", Rect.Centre(0, 0)) { arrow };
        words = Bubble("DescPanel", 770, new Node("Description", Rect.Fill(24, 10, 24, 14)) { description });
        // The order matters: touch area and dimmer lie below the copies, so the copied card stays
        // bright and can be tapped while the cards underneath can't.
        Overlay = new Node("QuestOnboardPanelOverlay", Rect.Fill()) { new TouchArea(), new Node("Dim", Rect.Fill()) { new Group { Opacity = .78f }, new RoomDimmer() }, words, clones, arrowAnchor }.Hidden();
        tipArrow = new Node("TipArrow", Rect.Centre(0, 0)) { new Node("Hand", Rect.Centre(110, 110).Shift(-20, -84)) { new Image("tutorial/hand-up-from-left") } }.Hidden();
        descPanel = Bubble("DescPanel", 770, new Node("Text", Rect.Fill(24, 10, 24, 14)) { new Label("Not sure? Look again!", Words) }).Hidden();
        _ = new Node("QuestOnboardPanel", Rect.Fill()) { this, descPanel, tipArrow, Overlay }.Hidden();
    }

    /// <summary>What keeps the player from all other cards.</summary>
    public Node Overlay { get; }
    /// <summary>
    /// False while only the tip is suggested, since that leaves the overlay off.
    /// </summary>
    public bool IsPointing => Node.Active && Overlay.Active;

    /// <summary>Sends the player to look at the target first.</summary>
    public void SuggestTip(Node button)
    {
        // The real button has to be pressed here, so nothing may cover it.
        Overlay.Active = false;
        Node.Active = descPanel.Active = tipArrow.Active = true;
        // Taken once and not followed afterwards, unlike a card in PointAt.
        tipArrow.Position = button.Position;
        tipArrow.Play(Beckons);
    }

    /// <param name="text">Empty says nothing.</param>
    public void PointAt(CreateElementButton button, string text)
    {
        // Removes the copy of an earlier call, which Hide leaves in place.
        clones.DestroyChildren();
        HideWords();
        description.Text = text;
        words.Active = text.Length > 0;
        original = button;
        clones.Add(clone = Copy(button));
        arrowLook.Opacity = 0;
        Node.Active = Overlay.Active = true;
        // An earlier ShowArrow may still be waiting and would bring in the hand too soon for the
        // new card.
        StopRoutines();
        Run(ShowArrow());
    }

    public void HideWords() => descPanel.Active = tipArrow.Active = false;

    public void Hide()
    {
        (original, clone) = (null, null);
        Node.Active = Overlay.Active = false;
    }

    /// <summary>The card may still be on its way to its place.</summary>
    public void LateUpdate()
    {
        if (original is null || clone is null) return;
        clone.Position = original.Node.Position;
        arrowAnchor.Position = original.Node.Position;
    }

    private static Node Copy(CreateElementButton button)
    {
        var size = button.Node.Rect!.Size;
        // The copy gets the real card's own click handler, so the pick receives the real card and
        // not the copy.
        var press = button.Node.Get<Button>()!;
        // Color sets have a card of their own shape; other elements share the one with a picture.
        var copy = button.Element is CreateElementDecoColor
            ? CreateElementButton.BuildDecoColor(Rect.Centre(size.X, size.Y), press.Click)
            : CreateElementButton.Build(button.Element!.Type, Rect.Centre(size.X, size.Y), press.Click, ChoiceDrawer.PictureSize);
        copy.SetElementData(button.Element!, "");
        copy.ShowTutorialBG = true;
        return copy.Node;
    }

    private IEnumerator<Wait> ShowArrow()
    {
        yield return Wait.Seconds(ArrowDelay);
        arrow.Play(Beckons);
        for (float time = 0; time < ArrowFade; time += Clock.Delta)
        {
            // Grows evenly with time: after .3 of .6 seconds the opacity is .5.
            arrowLook.Opacity = time / ArrowFade;
            yield return Wait.Frame;
        }
        // The loop ends before the value 1 is reached, so it is set here.
        arrowLook.Opacity = 1;
    }

    private static Node Bubble(string name, float down, Node content) =>
        new(name, Rect.OnBoard(300, down, 430, 76)) { new Paper(PaperStyle.Disc), content };
}
