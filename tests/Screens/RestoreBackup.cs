/*
 * Puts the restore question on the stand and answers it in different ways. Ask adds the common
 * screens, waits for AppManager, fills a WubbixRestoreData and hands it to GameRestorePopup;
 * AskToPlayOn goes on to tap LoadButton, while StartNew and SheetDrops tap NewButton.
 */
using Wubbix.Services;

namespace Screens;

/// <summary>The pet recognises a player who comes back to an empty game.</summary>
[Exhibits]
static class RestoreBackup
{
    public static void Question(Stand stand) => Ask(stand, new() { ["OnBoardingDone"] = "True" });

    public static void StartNew(Stand stand)
    {
        Question(stand);
        stand.Tap(stand.Scene.Find("NewButton")!);
        stand.Wait(.6f);
    }

    /// <summary>The second sheet drops, its ribbon flips.</summary>
    public static void SheetDrops(Stand stand)
    {
        Question(stand);
        // Queued, not tapped at once as in StartNew, so that the movement falls into the pictures
        // and not before them.
        stand.Later(.05f, () => stand.Tap(stand.Scene.Find("NewButton")!));
    }

    public static void NeedsUpdate(Stand stand) => AskToPlayOn(stand, new() { ["OnBoardingDone"] = "True", ["formatVersion"] = "2.0" });

    public static void Broken(Stand stand)
    {
        // Must be on before the error is logged: Stand looks at it at that moment and otherwise
        // counts the exhibit as failed.
        stand.ShowsFault = true;
        AskToPlayOn(stand, null);
    }

    private static void AskToPlayOn(Stand stand, Dictionary<string, string>? backup)
    {
        Ask(stand, backup);
        stand.Tap(stand.Scene.Find("LoadButton")!);
        stand.Wait(.6f);
    }

    private static void Ask(Stand stand, Dictionary<string, string>? backup)
    {
        stand.AddCommonScreens();
        // The start closes what was asked before its end.
        stand.WaitUntil(static () => AppManager.Ready);
        stand.Wait(.1f);
        var data = new WubbixRestoreData();
        data.SetData(backup);
        if (backup is null) data.SetDataError("The backup is damaged.");
        _ = GameRestorePopup.ShowIfNeeded(data);
        stand.Wait(1);
    }
}
