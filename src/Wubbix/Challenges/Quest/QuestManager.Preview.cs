/*
 * Leads from the splash over the preview to the empty bowl. While inSplash is set, UpdateSplash
 * fades the splash by the timer and then brings the play button. OnPreviewPlay takes the energy
 * and starts the snapshot, and OnPreviewPlayFinish goes on to the first choice.
 */
namespace Wubbix.Challenges;

/// <summary>The player looks at the target, plays with it, and goes to work.</summary>
public sealed partial class QuestManager
{
    /// <summary>
    /// At 3.3 seconds the splash is half faded: .3 / .6. SPLASH_OVER lies past showing and fading
    /// together, so it ends the splash in one update.
    /// </summary>
    private const float SPLASH_SHOW_TIME = 3, SPLASH_FADE_OUT_TIME = .6f, SPLASH_OVER = 6;
    private const float FLASH_DELAY = .2f;

    private bool inSplash;

    private void ShowSplash(bool isWanted)
    {
        inSplash = isWanted;
        ShowInfoPanel();
        panel.Splash.Node.Active = false;
        if (isWanted) panel.Splash.Show(currentLevelIndex + 1, currentLevelData.LevelName);
        panel.Preview.PlayButton.Fire(isWanted ? QuestPreviewPanel.OUT_OF_FRAME : QuestPreviewPanel.APPEAR);
    }

    /// <summary>A tap has it fade at once.</summary>
    public void SkipSplash()
    {
        // The timer only jumps forward, so a tap during the fade doesn't start it again.
        if (inSplash && timer < SPLASH_SHOW_TIME) timer = SPLASH_SHOW_TIME;
    }

    private void UpdateSplash()
    {
        if (!inSplash) return;
        if (GameUtils.IsEditorLeftShift) timer = SPLASH_OVER;
        float fading = timer - SPLASH_SHOW_TIME;
        if (fading < 0) return;
        panel.Splash.Opacity = 1 - Math.Clamp(fading / SPLASH_FADE_OUT_TIME, 0, 1);
        if (fading <= SPLASH_FADE_OUT_TIME) return;
        panel.Preview.PlayButton.Fire(QuestPreviewPanel.APPEAR);
        panel.Splash.Node.Active = inSplash = false;
        ShowInfoPanel();
        timer = 0;
    }

    /// <summary>Go!</summary>
    public void OnPreviewPlay()
    {
        if (state != State.Preview) return;
        if (!Economics.Instance.EnergyBuyQuest())
        {
            NoEnergyPanelShow();
            return;
        }
        panel.Preview.Title.Fire(QuestPreviewPanel.DISAPPEAR);
        panel.Preview.PlayButton.Fire(QuestPreviewPanel.DISAPPEAR);
        panel.Snapshot.Show(FLASH_DELAY);
    }

    /// <summary>Behind the flash the target goes into its jars, and the empty bowl comes.</summary>
    public void OnPreviewPlayFinish()
    {
        levelSlimeIcon?.Dispose();
        // The picture must be taken before EnterBowl, while the target is still what Slimer shows.
        levelSlimeIcon = Slimer.RenderSlimeIcon();
        foreach (var jar in panel.TargetJars) jar.Set(levelSlimeIcon, currentLevelData.LevelName, currentLevelData.CanisterID);
        EnterBowl();
        ShowProtoSelection();
    }
}
