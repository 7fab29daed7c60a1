/*
 * Handles the choice of a decoration and then of its colours. A chosen decoration is put on the
 * slime provisionally; if it has materials to colour, the colour tray opens with a first colour
 * already selected, otherwise the step is finished at once. The player can change the colour, go
 * back, or be done, and OnQuestChildColorDone then starts the scattering. The properties at the
 * top pick the first or second answer by IsSecondDeco, so they have to be used before the
 * decoration index rises.
 */
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The player chooses a decoration with its colours.</summary>
public sealed partial class QuestManager
{
    private const float DecoFrames = 450;

    // What isn't coloured yet.
    private static readonly SKColor NoSelectedDecoColor = new(0xFFCCCCCC);
    private static readonly SKColor[] Blank = [NoSelectedDecoColor, NoSelectedDecoColor, NoSelectedDecoColor];

    private CreateElementDecoColor? selectedDecoColor;

    private string DecoAnswer => IsSecondDeco ? currentLevelData.DecoAnswer2 : currentLevelData.DecoAnswer;
    private string DecoColorAnswer => IsSecondDeco ? currentLevelData.DecoColorAnswer2 : currentLevelData.DecoColorAnswer;
    private List<string> DecoColorOptions => IsSecondDeco ? currentLevelData.DecoColorOptions2 : currentLevelData.DecoColorOptions;

    private string UserDeco
    {
        get => IsSecondDeco ? userAnswers.DecoAnswer2 : userAnswers.DecoAnswer;
        set
        {
            if (IsSecondDeco) userAnswers.DecoAnswer2 = value;
            else userAnswers.DecoAnswer = value;
        }
    }

    private string UserDecoColor
    {
        set
        {
            if (IsSecondDeco) userAnswers.DecoColorAnswer2 = value;
            else userAnswers.DecoColorAnswer = value;
        }
    }

    public void OnQuestChildren(CreateElementButton button)
    {
        if (state != State.ChildrenSelect) return;
        // Forgets the colour of a decoration tried before; one without colours would otherwise be
        // finished with it.
        selectedDecoColor = null;
        if (IsRefused(button, IsSecondDeco ? DECO2 : DECO, DecoAnswer)) return;
        var deco = button.Deco!;
        UserDeco = deco.Name;
        if (!deco.IsNone) SlimeStorage.GetDecoration(deco.Name).ApplyChildrenTemp(Slimer);
        // No decoration, or one without materials, has no colours to choose, so the tray is
        // skipped.
        if (deco.IsNone || Slimer.CurDeco is not { ChildMaterials.Length: > 0 } shown) OnQuestChildColorDone();
        else ShowColors(deco, shown);
    }

    private void ShowColors(CreateElementDeco deco, DecoElement shown)
    {
        List<string> options = deco.ChildSingleColor ? [] : DecoColorOptions;
        bool isOneTry = questMode == SummaryMode.AlertDuringPlay;
        panel.DecoColors.Show(shown, deco.ChildAutoColor, options, isOneTry);
        LookAtBowl(RiseAboveColours, CameraSeconds);
        panel.Onboard.Hide();
        var first = FirstCard(deco, options);
        // Nothing is given away where the first pick counts.
        bool isBlank = isOneTry && options.Count > 1;
        // Set even if the tray looks blank, so that finishing without a pick still finds a colour.
        selectedDecoColor = first.DecoColor;
        // Where there is nothing to choose nothing can be wrong.
        UserDecoColor = options.Count > 0 ? first.Element!.Name : DecoColorAnswer;
        panel.DecoColors.Highlight(isBlank ? null : first);
        panel.DecoColors.Tray.Blend(isBlank ? Blank : first.DecoColor!.Colors);
        SetHintIfNeeded();
    }

    private CreateElementButton FirstCard(CreateElementDeco deco, List<string> options)
    {
        var cards = panel.DecoColors.Buttons;
        if (deco.ChildSingleColor) return panel.DecoColors.DefaultButton;
        // With options this is the first card still active, so it relies on DecoColors.Show having
        // run. Without options it is the card of the answer, and if none fits, the default button.
        return cards.Find(card => options.Count > 0 ? card.Node.Active : card.Element!.Name == DecoColorAnswer) ?? panel.DecoColors.DefaultButton;
    }

    public void OnChangeChildColor(CreateElementButton button)
    {
        // Each wrong pick counts, also when the player goes on to change it.
        if (IsRefused(button, IsSecondDeco ? DECO_COLOR2 : DECO_COLOR, DecoColorAnswer)) return;
        selectedDecoColor = button.DecoColor!;
        UserDecoColor = selectedDecoColor.Name;
        panel.DecoColors.Highlight(button);
        if (panel.Onboard.IsPointing)
        {
            OnQuestChildColorDone();
            return;
        }
        // Locked until the blend is over, so that a second pick can't start while the first is
        // still running. With one try the pick is final and the step goes on by itself; otherwise
        // the tray opens for another.
        panel.DecoColors.Interactable = false;
        panel.DecoColors.Tray.Blend(selectedDecoColor.Colors, () =>
        {
            panel.DecoColors.Interactable = true;
            if (questMode == SummaryMode.AlertDuringPlay) OnQuestChildColorDone();
        });
    }

    /// <summary>Back to the decorations; the one that was tried goes.</summary>
    public void OnQuestChildrenColorClose()
    {
        // Removes a decoration just if this round has added one. In the second round the index is
        // 1: with two entries the last goes, with one the first decoration is kept.
        if (Slimer.DecoData.Count > Slimer.CurrentDecoIndex) Slimer.DecoData.RemoveAt(Slimer.DecoData.Count - 1);
        UserDeco = UserDecoColor = "";
        panel.DecoColors.Close();
        LookAtBowl(RiseWhileChoosing, CameraSeconds);
        if (IsTutorial) ShowOnboarding();
        SetHintIfNeeded();
    }

    public void OnQuestChildColorDone()
    {
        // Both the end of a blend and a direct call can lead here; the first sets ChildrenStir, so
        // a second doesn't scatter again.
        if (state != State.ChildrenSelect) return;
        SetState(State.ChildrenStir);
        string name = UserDeco;
        if (name != ChallengeData.NONE && selectedDecoColor is { } color) Colour(name, color);
        // The length is a number of frames, cut to a whole one: with a factor of .1 it is 45.
        Run(CreateChildObjectsWithAnimation(name, (int)(StirDurationFactor * DecoFrames)));
    }
}
