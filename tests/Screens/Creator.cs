/*
 * Takes SlimeCreator through its steps by calling its handlers. Open starts the game and the
 * creator; HaveBody, HaveColour and HaveDecorations build on one another, with SkipTo running the
 * game on to the state that the next handler needs. Mix and Stir play a step at its normal pace
 * instead, with queued finger moves. Kitchen has nothing to give until Open has run, so that comes
 * first everywhere.
 */
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Screens;

/// <summary>Slime is cooked, step by step, in the whole game.</summary>
[Exhibits]
static class Creator
{
    // The middle of the bowl while stirring, and how far the finger goes round it.
    private const float BowlX = 300, BowlY = 610, Round = 120;

    /// <summary>
    /// Open leaves this card locked while it unlocks the other album cards.
    /// </summary>
    private const string NotWon = "__proto_icy";

    private static SlimeCreator Kitchen => SlimeCreator.Instance!;

    public static void Bodies(Stand stand) => Open(stand);
    public static void NotWonYet(Stand stand)
    {
        Open(stand);
        stand.Wait(1);
        Kitchen.OnCreateProto(CreateData.Instance.AllProtos[NotWon]);
    }

    /// <summary>
    /// With no slime made so far, unlike the other screens, which start with one.
    /// </summary>
    public static void FirstSlime(Stand stand) => Open(stand, made: 0);

    public static void Pouring(Stand stand) => Mix(stand, "__proto_jiggly");
    /// <summary>Thick liquid folds up where the finger is slow.</summary>
    public static void PouringSlowly(Stand stand) => Mix(stand, "__proto_jiggly", round: 36);

    public static void PouringPowder(Stand stand) => Mix(stand, "__proto_crunchy");
    public static void KneadingClay(Stand stand) => Mix(stand, "__proto_buttery");
    public static void PouringFoam(Stand stand) => Mix(stand, "__proto_fluffy");

    public static void Colours(Stand stand) => HaveBody(stand, "__proto_glittery");

    public static void Colouring(Stand stand)
    {
        Colours(stand);
        // Colours has skipped to the colour choice, where this handler belongs.
        Kitchen.OnCreateColor(CreateData.Instance.AllProtoColors["BerryPink"]);
        Stir(stand, 8);
    }

    public static void Shimmering(Stand stand)
    {
        HaveBody(stand, "__proto_jiggly");
        Kitchen.OnCreateColor(CreateData.Instance.AllProtoColors["ShimmerGrape"]);
        Stir(stand, 12);
    }

    public static void Decorations(Stand stand) => HaveColour(stand);

    public static void DecorationColours(Stand stand)
    {
        HaveColour(stand);
        Choose(stand, "__deco_hearts");
    }

    public static void OwnColours(Stand stand)
    {
        HaveColour(stand);
        Choose(stand, "__deco_fruit");
    }

    public static void Letters(Stand stand)
    {
        HaveColour(stand);
        Choose(stand, "__deco_letters");
    }

    public static void Scattering(Stand stand)
    {
        DecorationColours(stand);
        stand.Wait(1);
        // Accepts the decoration's colours as they are; the scattering that follows is stirred
        // like a liquid.
        Kitchen.OnCreateChildColorDone();
        Stir(stand, 8);
    }

    public static void Jars(Stand stand)
    {
        HaveDecorations(stand, 1);
        // One decoration leaves the creator at the choice of the next, so that panel is hidden
        // before the jars are shown in its place.
        stand.Stage.Scenes.Find("CreateChildrenPanel")!.Active = false;
        Kitchen.ShowCanisterSelect();
    }

    /// <summary>
    /// After a second decoration the creator goes on to the label.
    /// </summary>
    public static void Naming(Stand stand) => HaveDecorations(stand, 2);

    public static void Done(Stand stand)
    {
        HaveDecorations(stand, 2);
        // Both handlers get the same name before the label is completed.
        Kitchen.OnChangeLabelText("Heartbeat");
        Kitchen.OnChangeCreateLabel("Heartbeat");
        stand.Wait(1);
        Kitchen.OnCreateLabelComplete();
    }

    public static void Stopping(Stand stand)
    {
        Colours(stand);
        stand.Wait(1);
        Kitchen.OnCreateCancel();
    }

    /// <summary>
    /// The pauses let the creator open and the chosen body get ready before the first touch.
    /// </summary>
    private static void Mix(Stand stand, string body, float round = Round)
    {
        Open(stand);
        stand.Wait(.7f);
        Kitchen.OnCreateProto(CreateData.Instance.AllProtos[body]);
        stand.Wait(1);
        Stir(stand, 9, round);
    }

    private static void Open(Stand stand, int made = 1)
    {
        // Stored before the game starts, so that it is there from the beginning.
        stand.Stage.Preferences.SetInt("ACTR-CreateDone", made);
        EatRoom.Begin(stand);
        AdManager.Trouble = Trouble.NeverAnswers;
        foreach (var card in CreateData.Instance.Elements) if (card.IsAlbumElement && card.Name != NotWon) card.AlbumUnlock();
        // Written again because starting the game and unlocking cards come in between; zero must
        // still hold when the creator opens.
        if (made == 0) stand.Stage.Preferences.SetInt("ACTR-CreateDone", 0);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        WubbixManager.Instance.OpenCreator();
    }

    private static void HaveBody(Stand stand, string body)
    {
        Open(stand);
        Kitchen.OnCreateProto(CreateData.Instance.AllProtos[body]);
        SkipTo(stand, SlimeCreator.State.ColorSelect);
    }

    private static void HaveColour(Stand stand)
    {
        HaveBody(stand, "__proto_glittery");
        Kitchen.OnCreateColor(CreateData.Instance.AllProtoColors["BerryPink"]);
        SkipTo(stand, SlimeCreator.State.ChildrenSelect);
    }

    /// <summary>
    /// Takes one or two, as the list holds two names; a greater count would throw.
    /// </summary>
    private static void HaveDecorations(Stand stand, int count)
    {
        HaveColour(stand);
        foreach (string deco in ((string[])["__deco_hearts", "__deco_stars"])[..count])
        {
            Choose(stand, deco);
            Kitchen.OnCreateChildColorDone();
            // Only the second decoration leads on to the label; after the first the creator asks
            // for another.
            SkipTo(stand, count == 2 && deco == "__deco_stars" ? SlimeCreator.State.LabelSelect : SlimeCreator.State.ChildrenSelect);
        }
    }

    private static void Choose(Stand stand, string deco)
    {
        stand.Wait(.7f);
        Kitchen.OnCreateChildren(CreateData.Instance.AllDecos[deco]);
    }

    /// <summary>As testers do it.</summary>
    private static void SkipTo(Stand stand, SlimeCreator.State state)
    {
        DebugPanel.SkipPressed = true;
        // Stops after 300 steps even if the state never comes, so a stuck creator shows in the
        // picture and does not hang the run. The skipping is turned off again so that later steps
        // run at their own pace.
        for (int i = 0; i < 300 && Kitchen.CurrentState != state; i++) stand.Step();
        DebugPanel.SkipPressed = false;
    }

    /// <summary>A finger goes round and round in the bowl. Each ingredient wants a new touch.</summary>
    private static void Stir(Stand stand, float seconds, float round = Round)
    {
        // In each 1.4 seconds the finger presses at 0, moves until 1.2, lifts in the next frame
        // and stays up until the next press. Nine seconds make six whole touches and end .6 into a
        // seventh, with the finger down.
        const float Frame = 1 / 30f, Touch = 1.4f, Lifted = .2f;
        for (float t = 0; t < seconds; t += Frame)
        {
            var at = Place(t, round);
            float sinceTouch = t % Touch;
            // Moves are only queued here; the caller returns before the stirring is seen. Each
            // pass has its own position, so every queued move keeps the right one.
            if (sinceTouch < Frame) stand.Later(t, () => stand.Press(at.X, at.Y));
            else if (sinceTouch < Touch - Lifted) stand.Later(t, () => stand.Move(at.X, at.Y));
            else if (sinceTouch < Touch - Lifted + Frame) stand.Later(t, () => stand.Lift(at.X, at.Y));
        }
    }

    /// <summary>
    /// Four radians a second, a full round in about 1.57 seconds. That is longer than a touch, so
    /// each press begins at another place.
    /// </summary>
    private static (float X, float Y) Place(float time, float round) =>
        (BowlX + round * MathF.Cos(4 * time), BowlY + round * MathF.Sin(4 * time));
}
