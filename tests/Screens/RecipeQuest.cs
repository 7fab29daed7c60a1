/*
 * Leads the recipe quest to each of its stages by calling the quest's own handlers, mostly without
 * taps. The private methods build on each other: Open starts a level, Go passes the preview,
 * HaveBody and HaveColour choose the first parts, and Finish goes on to the summary. An exhibit
 * starts from the nearest of these and adds its last step. Settings and hints are written before
 * the level opens, while ads are made available only after it.
 */
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>A slime is made after a recipe, in the whole game.</summary>
[Exhibits]
static class RecipeQuest
{
    /// <summary>
    /// Places in the list of levels, counted from 0; Meadow is the level used unless an exhibit
    /// names another.
    /// </summary>
    private const int Meadow = 5, Punch = 12;

    private static QuestManager Quest => QuestManager.Instance!;

    public static void Splash(Stand stand) => Open(stand, splash: true);
    public static void Target(Stand stand) => Open(stand);
    /// <summary>The player has paid for the answers with a film.</summary>
    public static void Solved(Stand stand)
    {
        // Marks all six answers as used hints before the level opens, so that it starts with them
        // known.
        foreach (string element in (string[])["proto", "protoColor", "deco", "decoColor", "deco2", "decoColor2"]) QuestData.WriteHint(Punch, element, used: true);
        Open(stand, Punch);
    }

    public static void Flash(Stand stand)
    {
        Open(stand);
        stand.Wait(1);
        Quest.OnPreviewPlay();
    }

    public static void Bodies(Stand stand) => Go(stand);

    public static void Pouring(Stand stand)
    {
        Go(stand);
        // No wait afterwards, so the picture catches the pouring. HaveBody makes the same choice
        // but waits for the next stage.
        Quest.OnQuestProto(Card("QuestProtoButton-Jiggly"));
    }

    public static void Colours(Stand stand) => HaveBody(stand);

    public static void Colouring(Stand stand)
    {
        HaveBody(stand);
        stand.Wait(1);
        Quest.OnQuestColor(Card("QuestProtoColorButton-HoneyYellow"));
    }

    public static void Decorations(Stand stand) => HaveColour(stand);

    public static void DecorationColours(Stand stand)
    {
        HaveColour(stand);
        stand.Wait(1);
        Quest.OnQuestChildren(Card("QuestDecoButton-Flowers"));
    }

    public static void Scattering(Stand stand)
    {
        DecorationColours(stand);
        stand.Wait(1);
        Quest.OnQuestChildColorDone();
    }

    /// <summary>
    /// Differs from Failed only in the last choice, the decoration's colour.
    /// </summary>
    public static void Perfect(Stand stand) => Finish(stand, "candy");
    /// <summary>The player plays with the new slime, and the result makes room.</summary>
    public static void Admired(Stand stand)
    {
        Finish(stand, "candy");
        stand.Wait(6);
        stand.Drag(230, 90, 480, 260, .6f);
    }

    public static void Failed(Stand stand) => Finish(stand, "ocean");

    /// <summary>Only the body is wrong, and it is plain to see.</summary>
    public static void WrongBody(Stand stand)
    {
        Go(stand, 1);
        Quest.OnQuestProto(Card("QuestProtoButton-Crunchy"));
        // Waits for the summary itself, as this exhibit stops after the body and doesn't go
        // through Finish.
        Until(stand, QuestManager.State.Summary);
        stand.Wait(2);
    }

    /// <summary>Where every slime counts: two stars for one wrong part.</summary>
    public static void Nearly(Stand stand)
    {
        // Has to come before Finish, which opens the level. The recipe is the same as in Failed;
        // only this mode changes the verdict.
        stand.Configure(("QuestSummaryMode", 1));
        Finish(stand, "ocean");
    }

    /// <summary>Where mistakes are told at once.</summary>
    public static void Refused(Stand stand)
    {
        stand.Configure(("QuestSummaryMode", 3));
        Go(stand);
        Quest.OnQuestProto(Card("QuestProtoButton-Noodly"));
        stand.Wait(.6f);
    }

    public static void Congratulated(Stand stand)
    {
        Finish(stand, "candy");
        // Set before going on, because OnPlayContinue is what leads to the reward.
        Quest.RewardAfterSummary = true;
        Quest.OnPlayContinue(Meadow + 1);
        stand.Wait(1.5f);
    }

    public static void EnergyCosts(Stand stand)
    {
        stand.Configure(("EnergyActive", 1));
        Open(stand);
    }

    public static void TiredOut(Stand stand)
    {
        EnergyCosts(stand);
        // Buys until a purchase is refused, so the energy runs out whatever it was at the start.
        while (Economics.Instance.EnergyBuyQuest()) { }
        // After Open, which turns the ads off. The films must be loaded before the preview is
        // played without energy.
        HaveFilms(stand);
        Quest.OnPreviewPlay();
        stand.Wait(1);
    }

    public static void HintOffered(Stand stand)
    {
        stand.Configure(("QuestRewardedMode", 1));
        Open(stand);
        HaveFilms(stand);
        Quest.OnPreviewPlay();
        stand.Wait(3);
    }

    public static void HintQuestion(Stand stand)
    {
        HintOffered(stand);
        Quest.HintButtonTap();
        stand.Wait(1);
    }

    /// <summary>The player has paid for one answer with a film.</summary>
    public static void HintShown(Stand stand)
    {
        // Written for Meadow, the level that Go opens when given none.
        QuestData.WriteHint(Meadow, "proto", used: true);
        Go(stand);
        stand.Wait(4);
    }

    public static void LookAgain(Stand stand)
    {
        HaveBody(stand);
        stand.Wait(1);
        Quest.ShowTip();
    }

    public static void FirstRecipe(Stand stand)
    {
        Go(stand, 0);
        Until(stand, QuestManager.State.ColorSelect);
        // Both steps are planned ahead: the tip opens after 1 second, and the tap comes 1.2
        // seconds later.
        stand.Later(1, Quest.ShowTip);
        stand.Later(2.2f, () => stand.Tap(300, 1100));
    }

    /// <summary>
    /// The last level in the list.
    /// </summary>
    public static void AllCooked(Stand stand) => Open(stand, QuestData.Instance.Levels.Count - 1);

    /// <summary>Every target, one after the other: with --strip 22 --every 500.</summary>
    public static void AllTargets(Stand stand)
    {
        Open(stand, 0);
        // Starts at 1, as Open has already shown level 0. Level i follows after i half seconds, in
        // step with a strip that takes a picture every 500 milliseconds.
        for (int i = 1; i < QuestData.Instance.Levels.Count; i++)
        {
            // A copy for each pass: the actions run after the loop, when i itself would have
            // reached the count for all of them.
            int level = i;
            stand.Later(.5f * i, () => Quest.StartLevel(QuestStartSource.Gallery, showSplash: false, skipAd: true, level));
        }
    }

    private static void Open(Stand stand, int level = Meadow, bool splash = false)
    {
        EatRoom.Begin(stand);
        // Keeps ads from answering, so that none comes between the exhibit and its picture.
        // HaveFilms undoes this where films are needed.
        AdManager.Trouble = Trouble.NeverAnswers;
        // The level travels through this preference, since StartLevel is given -1 instead of a
        // level.
        stand.Stage.Preferences.SetInt("QuestCurrentLevel", level);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        Quest.StartLevel(QuestStartSource.Gallery, splash, skipAd: true, -1);
    }

    private static void HaveFilms(Stand stand)
    {
        AdManager.Trouble = Trouble.None;
        AdManager.Init(isMature: true);
        // Loading takes time, so this waits until a rewarded film is ready.
        stand.WaitUntil(static () => AdManager.IsStandardAdLoaded(AdType.Rewarded));
    }

    private static void Go(Stand stand, int level = Meadow)
    {
        Open(stand, level);
        Quest.OnPreviewPlay();
        // Lets the preview end and the bodies come in before a caller chooses one.
        stand.Wait(2.1f);
    }

    private static void HaveBody(Stand stand)
    {
        Go(stand);
        Quest.OnQuestProto(Card("QuestProtoButton-Jiggly"));
        Until(stand, QuestManager.State.ColorSelect);
    }

    private static void HaveColour(Stand stand)
    {
        HaveBody(stand);
        Quest.OnQuestColor(Card("QuestProtoColorButton-HoneyYellow"));
        Until(stand, QuestManager.State.ChildrenSelect);
    }

    /// <summary>
    /// Goes the whole way with Jiggly, HoneyYellow and Flowers, so the colours given here decide
    /// how well the slime turns out.
    /// </summary>
    private static void Finish(Stand stand, string colours)
    {
        DecorationColours(stand);
        Quest.OnChangeChildColor(Card("QuestDecoColorButton-" + colours));
        stand.Wait(.6f);
        Quest.OnQuestChildColorDone();
        Until(stand, QuestManager.State.Summary);
    }

    /// <summary>
    /// Looks a button up by its node's name. It has to be on the main panel already, so the stage
    /// must be reached first; a missing one throws.
    /// </summary>
    private static CreateElementButton Card(string name) => Quest.MainPanel.Find(name)!.Get<CreateElementButton>()!;

    private static void Until(Stand stand, QuestManager.State state)
    {
        // Steps until the state is reached, but 600 times at most, so a stuck quest can't hang the
        // run. It then returns without an error, and the next step meets the wrong stage.
        for (int i = 0; i < 600 && Quest.CurrentState != state; i++) stand.Step();
    }
}
