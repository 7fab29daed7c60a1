/*
 * Puts the panel together in code. The constructor makes the steps, the bullets and the buttons,
 * and Build hangs them into one node tree. The questions live inside innerPanel, while the results
 * and the finish button hang beside it, so the manager can hide the questions as a whole and still
 * show the results.
 */
using SkiaSharp;
using static Wubbix.Pet.DailyEmotionStep;

namespace Wubbix.Pet;

public sealed partial class DailyEmotionsManager
{
    // On the board, counted down from its top.
    private const float PaperTop = 450, PaperHeight = 710, RibbonAt = 458, ResultRibbonAt = 150;

    private readonly Node innerPanel, closeButton, finishHolder, activeBtn, disabledBtn;
    /// <summary>
    /// Has no size and draws nothing; it only marks the spot on the finish button where the finger
    /// points.
    /// </summary>
    private readonly Node fingerPosition = new("FingerPosition", Rect.Centre(0, 0).Shift(74, -14));

    private DailyEmotionsManager()
    {
        // The steps receive the manager before its other fields are set, so their constructor and
        // Build may store it but not call it.
        stepsDict = new[]
        {
            DailyEmotionStep.Build(this, EmotionsStepType.EmotionAnim, "How do I feel?", RibbonAt),
            DailyEmotionStep.Build(this, EmotionsStepType.Color, "Which color?", RibbonAt),
            DailyEmotionStep.Build(this, EmotionsStepType.Deco, "What is inside?", RibbonAt),
            DailyEmotionStep.Build(this, EmotionsStepType.Accessory, "What do I wear?", RibbonAt),
        }.ToDictionary(step => step.StepType);
        // Kept out of stepsDict, so the loops that reset or hide the questions leave it alone; it
        // is initialised only once the answers are there.
        resultsStep = DailyEmotionStep.Build(this, EmotionsStepType.Results, "This is me!", ResultRibbonAt);
        var bullets = StageBulletsController.Build(Rect.OnBoard(300, 1245, 300, 40), STEPS_FLOW.Length);
        stageBulletsController = bullets.Get<StageBulletsController>()!;
        innerPanel = new("InnerPanel", Rect.Fill())
        {
            PeekingPet.Build(PaperTop + 14, new() { PetMood = "peeking", PetRise = 54 }),
            new Node("Paper", Rect.OnBoard(300, PaperTop + PaperHeight / 2, 520, PaperHeight)) { new Paper(PaperStyle.Panel) },
            bullets,
        };
        foreach (var step in stepsDict.Values) innerPanel.Add(step.Node);
        // Goes through ClosePanel, which stores the date, so leaving early also counts as done for
        // today.
        closeButton = PaperButton.Close(Rect.OnBoard(548, 60, 64, 64), () => ClosePanel(showAd: false));
        activeBtn = PaperButton.Primary("ActiveBtn", Rect.Centre(270, 86), "Ready!", FinishedAllSteps);
        // Only a picture of the button, with nothing to press; EnableFinishButton swaps it with
        // the real one.
        disabledBtn = new("DisabledBtn", Rect.Centre(270, 86)) { new Paper(PaperStyle.ButtonDisabled), new Node("Text", Rect.Fill(0, 0, 0, 10)) { new Label("Ready!", TextStyle.Button with { Color = Palette.PaleInk }) } };
        // The paper runs from 450 to 450 + 710 = 1160, and the holder is centred on that lower
        // edge.
        finishHolder = new("FinishStepButtonsHolder", Rect.OnBoard(300, PaperTop + PaperHeight, 270, 86)) { new Node("FinalizeProcessBtn", Rect.Fill()) { activeBtn, disabledBtn, fingerPosition } };
    }

    public static Node Build()
    {
        var manager = new DailyEmotionsManager();
        return new("DailyEmotionsPanel", Rect.Fill())
        {
            manager, new ModalPanel(), new TouchArea(),
            new Node("Sun", Rect.Fill()) { new Colour(new(0xFFFFD16B)), new Node("Beams", Rect.Centre(0, 0)) { new Beams(new SKColor(0xFFFFE49C)) } },
            manager.innerPanel, manager.finishHolder, manager.BuildResults(), manager.closeButton,
        };
    }

    /// <summary>The pet waits below for what it is going to be.</summary>
    private Node BuildResults()
    {
        const string Hill = "M-440 430C-440 240 -345 24 -300 -60C-230 -190 -110 -230 0 -230C110 -230 230 -190 300 -60C345 24 440 240 440 430Z";
        // Put in front of the other children in the list, so the cards are drawn over the pet as
        // they fly. WaitForEnd looks for the FacePortrait below this step's node, so it has to
        // stay in here. The flight aims at fixed numbers and doesn't follow when the pet is moved.
        resultsStep.Node.Insert(0, new Node("Pet", Rect.OnBoard(300, 1130, 600, 460))
        {
            new Node("Hill", Rect.Fill()) { new Gel(Hill, ("M-232 -100C-214 -130 -190 -152 -160 -168", 13), ("M232 -92C218 -118 200 -138 180 -152", 8)) },
            new Node("Face", Rect.Centre(0, 0).Shift(0, 60)) { new FacePortrait { Mood = "ah" } },
        });
        resultsStep.Node.Add(new Node("Celebration", Rect.OnBoard(300, 700, 400, 100)) { new Particles("celebration") { StartsWhenShown = true } });
        return resultsStep.Node;
    }

    private void ShowFinishButton(bool shown) => finishHolder.Active = shown;
    private void EnableFinishButton(bool enabled) => (activeBtn.Active, disabledBtn.Active) = (enabled, !enabled);
}
