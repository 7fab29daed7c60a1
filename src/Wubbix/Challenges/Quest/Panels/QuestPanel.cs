/*
 * Creates all drawers, pages, corner buttons and dialogs of the recipe quest and stacks them in
 * one node, hidden at first. Taps go straight to QuestManager, which in turn reaches the panels
 * through the properties. TargetJars and Cards gather pieces from several panels, so that callers
 * need not know which panel owns them.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Everything that lies over the slime while a recipe is cooked, from the back to the front.</summary>
internal sealed class QuestPanel
{
    private readonly Group group = new();

    public QuestPanel(QuestManager quest)
    {
        // The panels with initializers, such as Protos or Onboard, exist before this point; those
        // made here need the quest.
        Preview = new(quest.OnPreviewPlay);
        // Builds its color cards at once from the creator's catalogue, which must be there by now.
        // The three ChoiceDrawers stay empty until Fill is called.
        DecoColors = new(quest.OnChangeChildColor, quest.OnQuestChildColorDone, quest.OnQuestChildrenColorClose);
        Summary = new(quest);
        SummaryV2 = new("QuestSummaryPanelV2", quest);
        SummaryV3 = new("QuestSummaryPanelV3", quest);
        Complete = HostPraise.Build("QuestCompletePanel", "Master cook!", "You can cook every slime there is. Zo-Zo bows to you!", "Thank you!", quest.Leave);
        // The level is read when the button is pressed, not when the page is built: at index 3 it
        // goes on with 4.
        Reward = HostPraise.Build("QuestRewardPanel", "Bravo!", "Zo-Zo loves your slime. Are you ready for the next one?", "Next one!", () => quest.OnPlayContinue(QuestManager.CurrentLevelIndex + 1));
        Corners = new(quest);
        // Must come after Corners, because it takes the jar's node out of the tip button.
        Snapshot = new(Corners.Tip.Find("TipButtonSlime")!, quest.OnPreviewPlayFinish);
        Splash = new(quest.SkipSplash);
        NoEnergy = new(quest);
        HintConfirm = new(quest.RewardedConfirmed);
        CancelPanel = StopQuestion.Build("QuestCancelPanel", quest.OnQuestCancelConfirm);
        // The order of children is the order of depth. Onboard comes after the drawers, the hint
        // and the tip, so its overlay covers them, but before music and close, which stay within
        // reach. Splash lies over all of these, and only the dialogs lie over it.
        Node = new Node("QuestPanel", Rect.Fill())
        {
            group, new ResizeBySafeAreaBottom { ResizeBottom = true },
            Preview.Node, Stir.Node, Protos.Node, Colors.Node, Decos.Node, DecoColors.Node,
            Summary.Node, SummaryV2.Node, SummaryV3.Node, Complete, Reward,
            Corners.Hint, Corners.Tip, Onboard.Node, Corners.Music, Corners.Close,
            Tip.Node, Snapshot.Node, Splash.Node,
            new Node("Dialogs", Rect.Fill()) { NoEnergy.Node, HintConfirm.Node, CancelPanel },
        }.Hidden();
    }

    public Node Node { get; }
    public QuestPreviewPanel Preview { get; }
    public ChoiceDrawer Protos { get; } = new(CreateElement.ElemType.proto, "QuestProtoPanel", "ProtosScrollRect", "Which slime?");
    public ChoiceDrawer Colors { get; } = new(CreateElement.ElemType.color, "QuestColorPanel", "ColorScrollRect", "Which color?");
    /// <summary>
    /// The title is empty here and has to be set through Title, as the same drawer can serve both
    /// decorations of a level.
    /// </summary>
    public ChoiceDrawer Decos { get; } = new(CreateElement.ElemType.deco, "QuestChildrenPanel", "ChildrenScrollRect", "");
    public QuestDecoColorPanel DecoColors { get; }
    public StirPanel Stir { get; } = new();
    public QuestSummaryPanel Summary { get; }
    public QuestSummaryPanelV2 SummaryV2 { get; }
    /// <summary>
    /// Of the same class as SummaryV2; only the name given in the constructor differs.
    /// </summary>
    public QuestSummaryPanelV2 SummaryV3 { get; }
    public Node Complete { get; }
    public Node Reward { get; }
    public QuestCorners Corners { get; }
    public QuestOnboardPanel Onboard { get; } = new();
    public QuestTipPanel Tip { get; } = new();
    public QuestTipSnapshot Snapshot { get; }
    public QuestSplash Splash { get; }
    public QuestNoEnergyPanel NoEnergy { get; }
    public QuestHintConfirm HintConfirm { get; }
    public Node CancelPanel { get; }

    /// <summary>
    /// Works through the group on the root node, so the panels need no switching one by one.
    /// </summary>
    public bool Interactable { set => group.Interactable = value; }

    /// <summary>Where the target can be seen again.</summary>
    public IEnumerable<CanisterHolder> TargetJars => [Tip.Jar, Corners.TipJar, Snapshot.Jar];

    /// <summary>All cards on the screen from which the player picks now.</summary>
    public IEnumerable<(CreateElementButton Button, Action<CreateElementButton> ScrollTo)> Cards =>
        Protos.Buttons.Select(button => (button, (Action<CreateElementButton>)Protos.ScrollTo))
            .Concat(Colors.Buttons.Select(button => (button, (Action<CreateElementButton>)Colors.ScrollTo)))
            .Concat(DecoColors.Buttons.Select(button => (button, (Action<CreateElementButton>)DecoColors.ScrollTo)))
            .Concat(Decos.Buttons.Select(button => (button, (Action<CreateElementButton>)Decos.ScrollTo)));
}
