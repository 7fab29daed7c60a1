/*
 * Opens the daily emotions panel for a pet whose onboarding is done and reaches its later steps by
 * tapping. Open prepares the player's data and shows the panel, Choose moves on from there, and
 * Ready and Result build on both.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>How the pet feels today, step by step.</summary>
[Exhibits]
static class Emotions
{
    public static void Feeling(Stand stand) => Open(stand);
    public static void Colour(Stand stand) => Choose(Open(stand), 1);
    public static void Inside(Stand stand) => Choose(Open(stand), 2);
    public static void Worn(Stand stand) => Choose(Open(stand), 3);

    public static void WithPrices(Stand stand)
    {
        // Mode and prices are set before Open builds the panel. The loop changes the shared colour
        // data itself.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyEmotionsMode"] = "1" });
        foreach (var colour in CreateData.Instance.ProtoColors) colour.Cost = 1200;
        Choose(Open(stand), 1);
    }

    public static void Ready(Stand stand)
    {
        Choose(Open(stand), 3);
        stand.Tap(180, 676);
    }

    public static void Result(Stand stand)
    {
        Ready(stand);
        stand.Wait(1);
        stand.Tap(300, 1160);
    }

    /// <summary>
    /// The same spot is tapped for each step, with 2.5 seconds in between for the next one to come
    /// in: three steps take 7.5 seconds.
    /// </summary>
    private static void Choose(Stand stand, int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            stand.Tap(420, 676);
            stand.Wait(2.5f);
        }
    }

    private static Stand Open(Stand stand)
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        UserData.GamesPressCount = 1;
        UserData.CurrentLevel = 5;
        // The panel is added hidden, so it is ShowIfNeeded that brings it up.
        stand.Canvas.Add(DailyEmotionsManager.Build().Hidden());
        var panel = stand.Canvas.GetBelow<DailyEmotionsManager>()!;
        panel.Init();
        panel.ShowIfNeeded();
        stand.Wait(.6f);
        return stand;
    }
}
