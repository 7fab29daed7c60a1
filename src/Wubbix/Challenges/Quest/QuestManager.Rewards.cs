using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Pet;

namespace Wubbix.Challenges;

/// <summary>What a level brings: the next one, a capsule now and then, and the slime itself.</summary>
public sealed partial class QuestManager
{
    // This level, and every tenth.
    private const int FirstAward = 4, AwardsApart = 10;

    /// <summary>Waits to be opened when the player goes on.</summary>
    private bool wonCapsule;

    public static bool IsSpecialAward(int levelIndex) =>
        FirebaseHelper.GetInt("QuestSpecialAward", 1) != 0 && (levelIndex == FirstAward || levelIndex % AwardsApart == AwardsApart - 1);

    /// <summary>Who cooks an old recipe again stays where they are.</summary>
    public void PromoteLevelAndUnlockRewards()
    {
        if (currentLevelIndex != lastLevelIndex) return;
        if (IsSpecialAward(currentLevelIndex))
        {
            GachaManager.QuestAwardGacha(currentLevelIndex);
            wonCapsule = true;
        }
        int next = currentLevelIndex + 1;
        lastLevelIndex = next < Levels.Count ? next : 0;
        Stage.Preferences.SetInt(CURRENT_LEVEL_KEY, lastLevelIndex);
        Stage.Preferences.Flush();
    }

    /// <summary>The gallery keeps one slime for each recipe: the latest.</summary>
    /// <param name="saveLevelIndex">Counted from 1.</param>
    /// <param name="starRating">Ten for each star.</param>
    public void SaveQuestSlime(int saveLevelIndex, int starRating)
    {
        AppManager.CrashlyticsLog("Saving quest slime");
        (Slimer.SlimeUUID, Slimer.DisplayLabel, Slimer.CanisterID) = (currentLevelData.Uuid, currentLevelData.LevelName, currentLevelData.CanisterID);
        var gallery = SlimeGalleryBasic.Instance;
        SlimeUIElement? before = gallery.SlimeUuidExists(currentLevelData.Uuid) ? gallery.GetSlimeUIFromUuid(currentLevelData.Uuid) : null;
        try
        {
            Slimer.InitSlimeAndSave(createUUID: false, isLocal: true, isQuest: true, $"{saveLevelIndex:D5}={starRating:D2}_");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException("The slime of this recipe isn't kept: make room on the disk, or let the game write to its folder.", e);
            InAppMessage.Show("Unable to save slime.\nPlease free some space.");
            return;
        }
        if (before is not { } old || old.Name == Slimer.SlimeName) return;
        // The old one goes only when the new one is safe. One that stays is no loss: the log tells of it.
        WubbixManager.OnSlimeRenewed(old.Name, Slimer.SlimeName);
        Slimer.DeleteSlime(old);
    }
}
