/*
 * Brings up the gate's questions by clearing earlier answers, writing a remote configuration that
 * asks for the wanted mode, and starting the common screens. Ask does this for almost all of the
 * pictures; they then tap on or open a further page.
 */
using Wubbix.Services;

namespace Screens;

/// <summary>The questions before the first play.</summary>
[Exhibits]
static class Gate
{
    public static void Age(Stand stand) => Ask(stand, GateMode.AgeYear);

    public static void AgeChosen(Stand stand)
    {
        Ask(stand, GateMode.AgeYear);
        for (int i = 0; i < 3; i++) stand.Tap(484, 850);
        stand.Wait(.6f);
    }

    /// <summary>One question after the other, and then the game.</summary>
    public static void Answering(Stand stand)
    {
        AgeChosen(stand);
        // The taps are queued a second apart, so the second one meets the next question.
        stand.Later(.1f, () => stand.Tap(300, 1160));
        stand.Later(1.1f, () => stand.Tap(188, 846));
    }

    public static void TooEarly(Stand stand)
    {
        Ask(stand, GateMode.AgeYear);
        // Confirms without having chosen a year; the short wait catches the reaction while it
        // lasts.
        stand.Tap(300, 1160);
        stand.Wait(.15f);
    }

    public static void Consent(Stand stand)
    {
        Ask(stand, GateMode.None);
    }

    public static void Privacy(Stand stand)
    {
        Ask(stand, GateMode.PrivacyCheckbox);
        // The gate that Ask opened is hidden first, and the privacy question is then called up
        // directly.
        GateManager.Hide();
        Stage.Current.Scenes.Get<GateManager>()!.ShowPrivacyGate();
    }

    public static void PrivacyPage(Stand stand)
    {
        Privacy(stand);
        GateManager.OpenPolicy(1);
        stand.Wait(1);
    }

    /// <summary>What a consent service would ask.</summary>
    public static void ConsentForm(Stand stand) => _ = new LocalConsentClient().ShowForm();

    private static void Ask(Stand stand, GateMode mode)
    {
        stand.Stage.Preferences.Delete("GateApproved");
        stand.Stage.Preferences.Delete("BirthYear");
        // The file must be there before the common screens start and the configuration is read.
        // With two dollar signs, single braces are plain JSON and double ones insert the mode's
        // number.
        File.WriteAllText(Path.Combine(Stage.Current.DataFolder, "remote-config.json"), $$"""{"ShowGatePanelSetting": {{(int)mode}}, "SeniorAge": 5}""");
        stand.AddCommonScreens();
        stand.WaitUntil(static () => FirebaseHelper.IsRemoteConfigReady);
        // A birth year is given in advance, so that modes other than the age question do not begin
        // with it.
        if (mode != GateMode.AgeYear) stand.Stage.Preferences.SetInt("BirthYear", 1980);
        GateManager.ShowIfNeeded(GateManager.Hide);
        stand.Wait(1);
    }
}
