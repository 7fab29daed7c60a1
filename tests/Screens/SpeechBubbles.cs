/*
 * Brings the pet to say what it lacks. Say stores the gauges and counters, opens the eating room
 * and waits for the bubble; Sick and Tapped go on from there.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>What the pet says when it needs something.</summary>
[Exhibits]
static class SpeechBubbles
{
    public static void Bored(Stand stand) => Say(stand, "happiness");
    public static void Hungry(Stand stand) => Say(stand, "fullness");
    public static void Dirty(Stand stand) => Say(stand, "cleanliness");
    public static void Tired(Stand stand) => Say(stand, "wakefullness");

    public static void Sick(Stand stand)
    {
        Say(stand, "");
        PetFace.Instance!.GoSick();
        SpeechBubblesController.ShowIfNeeded();
        stand.Wait(6);
    }

    public static void Tapped(Stand stand)
    {
        Say(stand, "cleanliness");
        stand.Later(.5f, () => stand.Tap(300, 312));
    }

    private static void Say(Stand stand, string need)
    {
        var stored = stand.Stage.Preferences;
        foreach (string counter in (string[])["UserOpenedMP", "CustomizePressCount", "GamesPressCount"]) stored.SetInt(counter, 1);
        stored.SetInt("user.level.index", 8);
        // The gauge named by need is stored as 0 and the others as .7: with "fullness", only
        // status.fullness is empty.
        foreach (string each in (string[])["happiness", "fullness", "cleanliness", "wakefullness"]) stored.SetFloat("status." + each, each == need ? 0 : .7f);
        // Puts sickness an hour off, so that it can't mix with the need on show. Sick brings it on
        // by hand.
        GameUtils.SetPrefsDate("NextSicknessTime", stand.Stage.Clock.UtcNow.AddHours(1));
        EatRoom.Begin(stand);
        stand.Wait(7);
    }
}
