/*
 * Picks the hint that suits the open page and the player's progress. Show asks for it two frames
 * after opening, and a tap on a tab asks at once. PointOutNext first takes the old finger away,
 * then may point at the button for a new slime, at the capsules, or invite to the recipe quest
 * through the bar.
 */
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>Shows new players what they haven't tried yet.</summary>
public sealed partial class SlimeGallery
{
    private const float FingerDelay = .6f;

    private void PointOutNext()
    {
        if (!Node.ActiveInScene || IsScrolling || ModalPanel.IsAnyActive()) return;
        FingerPanel.Instance?.Hide();
        if (ActiveGroup == Group.User && SlimeGalleryBasic.Instance.GetUserSlimeCount() == 0)
            FingerPanel.Instance?.Point(pages[Group.User].Node.Find("CreateButton")!, FingerDelay, FingerPanel.PointType.PointUp, hideAfterAnyTouch: true);
        if (ActiveGroup == Group.Album) GachaInfoPanel.Instance?.PointGacha();
        bool isQuestNext = !AreMissionsNext() && IsQuestNext();
        if (isQuestNext) AppManager.AnalyticsEvent(ActiveGroup == Group.Quest ? "OnboardQuestButton" : "OnboardQuestTab");
        // On the quest page itself, or with no quest due, the bar is given null.
        bar.Invite(isQuestNext && ActiveGroup != Group.Quest ? Group.Quest : null);
    }

    /// <summary>The day's missions are pointed out elsewhere; one thing at a time.</summary>
    private static bool AreMissionsNext()
    {
        // -1, also the value without a setting, turns this off, and then the missions never hold
        // back the quest.
        int creations = FirebaseHelper.GetInt("OnboardMissionsMinDIY", -1);
        return creations != -1 && UserData.OnBoardingDone && DailyMissionsManager.IsActive
            && !Stage.Current.Preferences.Has("DailyMissionsDialogShown") && SlimeCreator.GetCompletedCreationCount() >= creations;
    }

    /// <summary>Who has cooked some slimes and opened a capsule may like to copy one.</summary>
    private static bool IsQuestNext()
    {
        // A negative setting turns the hint off. With the usual 3, two finished slimes are too few
        // and the third is enough, if the other conditions hold.
        int creations = FirebaseHelper.GetInt("OnboardQuestMinDIY", 3);
        return creations >= 0 && UserData.OnBoardingDone && GachaManager.OpenedGachas > 0 && QuestManager.Instance is { QuestPlayed: false }
            && SlimeCreator.GetCompletedCreationCount() >= creations;
    }
}
