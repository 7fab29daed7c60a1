/*
 * Leads the player through body and colour and opens the choice of decoration. Each Show method
 * offers cards or, where the level leaves no choice, records the answer or moves on by itself. A
 * tapped card comes back to its OnQuest method, which checks the state, lets IsRefused judge the
 * card, stores the answer and runs the matching animation. That animation calls the next Show
 * method when it ends.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The player chooses the body and the colour, and the decorations are offered.</summary>
public sealed partial class QuestManager
{
    private const string PROTO = "proto", PROTO_COLOR = "protoColor", DECO = "deco", DECO_COLOR = "decoColor", DECO2 = "deco2", DECO_COLOR2 = "decoColor2";
    private const float ProtoSeconds = 15, GivenProtoSeconds = 1, ColorSeconds = 10;

    /// <summary>The body is given, so it is poured at once.</summary>
    private bool fastStir;

    private void PopulateButtons()
    {
        // The drawers get a card for everything in the catalogue just once; Offer later opens them
        // with the names that the level allows.
        panel.Protos.Fill(CreateData.Instance.Protos, "QuestProtoButton", OnQuestProto);
        panel.Colors.Fill(CreateData.Instance.ProtoColors, "QuestProtoColorButton", OnQuestColor);
        panel.Decos.Fill(CreateData.Instance.Decos, "QuestDecoButton", OnQuestChildren);
    }

    public void ShowProtoSelection()
    {
        fastStir = !currentLevelData.HasProtoOptions;
        if (fastStir)
        {
            userAnswers.ProtoAnswer = currentLevelData.ProtoAnswer;
            SetState(State.ProtoStir);
            // The time is fixed at 1 second and not multiplied by StirDurationFactor, as nobody
            // stirs here.
            Run(CreateProtoWithAnimation(CreateData.Instance.AllProtos[currentLevelData.ProtoAnswer], GivenProtoSeconds, skipStir: true));
            return;
        }
        Offer(panel.Protos, currentLevelData.ProtoOptions, State.ProtoSelect);
    }

    public void OnQuestProto(CreateElementButton button)
    {
        // The state has to be checked first: IsRefused counts mistakes and plays sounds, so a late
        // tap must not reach it. A second tap on a card ends here, as the first has already set
        // ProtoStir.
        if (state != State.ProtoSelect || IsRefused(button, PROTO, currentLevelData.ProtoAnswer)) return;
        userAnswers.ProtoAnswer = button.Proto!.Name;
        fastStir = false;
        SetState(State.ProtoStir);
        Run(CreateProtoWithAnimation(button.Proto, StirDurationFactor * ProtoSeconds, skipStir: false));
    }

    public void ShowProtoColorsSelection()
    {
        if (currentLevelData.HasProtoColorOptions) Offer(panel.Colors, currentLevelData.ProtoColorOptions, State.ColorSelect);
        else
        {
            // The body was already poured in this colour, so the answer is just recorded and no
            // animation runs.
            userAnswers.ProtoColorAnswer = currentLevelData.ProtoColorAnswer;
            ShowDecoSelection();
        }
    }

    public void OnQuestColor(CreateElementButton button)
    {
        if (state != State.ColorSelect || IsRefused(button, PROTO_COLOR, currentLevelData.ProtoColorAnswer)) return;
        userAnswers.ProtoColorAnswer = button.Color!.Name;
        SetState(State.ColorStir);
        Run(button.Color.IsNone ? CreateColorNoneCR() : CreateColorWithAnimation(button.Color, StirDurationFactor * ColorSeconds));
    }

    /// <summary>The first decoration or the second; without one the slime is done.</summary>
    public void ShowDecoSelection()
    {
        var options = IsSecondDeco ? currentLevelData.DecoOptions2 : currentLevelData.DecoOptions;
        // Ends the quest's making both for levels without decorations and for those that have no
        // second one.
        if (options.Count == 0)
        {
            ShowSummary();
            return;
        }
        panel.Decos.Title = IsSecondDeco ? "And the second one?" : "Which decoration?";
        Offer(panel.Decos, options, State.ChildrenSelect);
    }

    /// <summary>
    /// The slime's own index tells the round, so the answers, options and mistake keys of both
    /// decorations switch together when it rises.
    /// </summary>
    private bool IsSecondDeco => Slimer.CurrentDecoIndex > 0;

    private void Offer(ChoiceDrawer drawer, List<string> options, State next)
    {
        drawer.Open(options);
        SetState(next);
        if (IsTutorial) ShowOnboarding();
    }

    /// <summary>A wrong card counts; where wrong ones are told at once, it can't be taken.</summary>
    private bool IsRefused(CreateElementButton button, string element, string answer)
    {
        bool isRight = button.Element!.Name == answer;
        // Counts wrong taps by element, not wrong levels: two wrong bodies make 2 under the key
        // for the body. The count is kept in every mode, also where the card is then accepted.
        if (!isRight) levelMistakes[element] = levelMistakes.GetValueOrDefault(element) + 1;
        if (questMode != SummaryMode.AlertDuringPlay || isRight) Kitchen.Cheer();
        // Outside AlertDuringPlay a wrong card is taken like a right one, cheer included and
        // without a telling sound, so nothing is revealed before the summary.
        if (questMode != SummaryMode.AlertDuringPlay) return false;
        AudioManager.Instance.Play(isRight ? "ChoiceCorrect" : "ChoiceMistake");
        if (!isRight) OptionCards.Refuse(button);
        return !isRight;
    }
}
