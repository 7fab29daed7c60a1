/*
 * Turns the current game into the flat dictionary of texts that a backup stores. GetData makes a
 * new dictionary on each call and, once the app is ready and onboarding is done, lets one helper
 * after the other write its area into it. Numbers and dates are written with the invariant
 * culture, as the getters of this class read them. Unlocks, levels and food are first gathered in
 * SavedList fields, which outlive a single backup, and then written as one text per list. Old
 * sticker entries come after the current ones, so that the current ones win.
 */
using System.Globalization;
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>How a backup is made.</summary>
public sealed partial class WubbixRestoreData
{
    /// <summary>Only other versions of the game write it.</summary>
    private const string CHEST_READY_KEY = "PageChest_ReadyToCollect_";

    /// <summary>
    /// The first text is also the entry's key in the backup, so after a rename the entry in
    /// existing backups is no longer found.
    /// </summary>
    private readonly SavedList albumUnlockedList = new("AlbumUnlockedElements", CreateElement.ALBUM_UNLOCK_KEY + ".");
    private readonly SavedList questUnlockedList = new("QuestUnlockedElements", CreateElement.QUEST_UNLOCK_KEY);
    private readonly SavedList milestoneUnlockedList = new("MilestoneUnlockedElements", CreateElement.MP_UNLOCK_KEY + ".");
    private readonly SavedList levelAssignedList = new("LevelAssignedElements", CreateElement.LEVEL_ASSIGN_KEY + ".");
    private readonly SavedList inventoryList = new("InventoryElements", UserData.INVENTORY_KEY + ".");

    /// <summary>Stickers of a backup that was taken back: the book may have lost their page, but the next version may have it again.</summary>
    private readonly Dictionary<string, string> oldStickerData = [];

    /// <summary>
    /// Not a mere read: it raises the transaction number and may drop old sticker entries. Before
    /// onboarding is done the result lacks the onboarding key, so NeedsRestore would find no game
    /// in it.
    /// </summary>
    public Dictionary<string, string> GetData()
    {
        var data = new Dictionary<string, string>();
        if (AppManager.Ready && UserData.OnBoardingDone)
        {
            PutProgress(data);
            PutPet(data);
            PutWheel(data);
            PutElements(data);
            PutStickers(data);
        }
        // TryAdd fails when the current book has already written the key. The old copy has then
        // served its time and is dropped, which a Dictionary allows during its own enumeration.
        foreach (var (key, value) in oldStickerData)
            if (!data.TryAdd(key, value)) oldStickerData.Remove(key);
        foreach (var counter in SavedCounter.OfGames) Put(data, counter.Key, counter.Get());
        return data;
    }

    /// <summary>
    /// An existing entry is overwritten. With the invariant culture .5 becomes "0.5" even where a
    /// comma is usual; a comma would make GetFloat misread it.
    /// </summary>
    private static void Put(Dictionary<string, string> data, string key, IConvertible value) => data[key] = value.ToString(CultureInfo.InvariantCulture);

    private static void CopyText(Dictionary<string, string> data, string key)
    {
        // A key that was never stored stays out of the backup, so that a reader gets its own
        // default instead of a text.
        if (Stored.Has(key)) data[key] = Stored.GetText(key);
    }

    private void PutProgress(Dictionary<string, string> data)
    {
        // Raised before it is written, so GetTransactionID then returns the number of this backup.
        Put(data, "transactionID", ++transactionID);
        Put(data, FORMAT_KEY, FORMAT_VERSION);
        Put(data, INSTALLATION_KEY, GetInstallationID());
        Put(data, "NoAds", IAPManager.NoAds);
        // GetData has checked that this is true. NeedsRestore looks only for the key, not for its
        // value.
        Put(data, ONBOARDING_KEY, UserData.OnBoardingDone);
        Put(data, "CurrentLevel", UserData.CurrentLevel);
        Put(data, "ProgressInLevel", UserData.ProgressInLevel);
        foreach (var counter in SavedCounter.OfPlayer) Put(data, counter.Key, counter.Get());
        if (Stored.Has(MPRewardsService.SNAPSHOT_LEVEL_KEY)) Put(data, "MPSnapshotLevel", Stored.GetInt(MPRewardsService.SNAPSHOT_LEVEL_KEY));
        Put(data, "UserPlayedFirstGame", UserData.UserPlayedFirstGame);
    }

    private static void PutPet(Dictionary<string, string> data)
    {
        Put(data, "StatusHappiness", PetStatus.Happiness);
        Put(data, "StatusFullness", PetStatus.Fullness);
        Put(data, "StatusCleanliness", PetStatus.Cleanliness);
        Put(data, "StatusWakefullness", PetStatus.Wakefullness);
        Put(data, "CurrentProto", WubbixManager.CurrentProto);
        Put(data, "CurrentColor", WubbixManager.CurrentColor);
        Put(data, "CurrentDeco", WubbixManager.CurrentDeco);
        Put(data, "CurrentDeco2", WubbixManager.CurrentDeco2);
        Put(data, "CurrentIrisColor", WubbixManager.CurrentIrisColor);
        Put(data, "CurrentEyelidColor", WubbixManager.CurrentEyelidColor);
        Put(data, "CurrentPetAccessory", WubbixManager.CurrentPetAccessory);
        CopyText(data, PetIDHandler.PET_NAME_KEY);
    }

    private static void PutWheel(Dictionary<string, string> data)
    {
        Put(data, "LW_SpinsLeft", Stored.GetInt(LuckyWheelManager.SPINS_KEY));
        // The "O" format keeps fractions and the kind of time, and GetDateTime reads it with
        // RoundtripKind. A wheel never updated gives the year 0001.
        Put(data, "LW_SpinsLastUpdatedTime", PrefsUtils.GetDateTime(LuckyWheelManager.UPDATED_KEY, DateTime.MinValue).ToString("O", CultureInfo.InvariantCulture));
        Put(data, "LW_FirstSpinUsed", Stored.GetInt(LuckyWheelManager.FIRST_SPIN_KEY));
    }

    private void PutElements(Dictionary<string, string> data)
    {
        foreach (var element in CreateData.Instance.Elements)
        {
            // Set is called for locked elements too: the lists remain from the last backup, and an
            // element may have changed since.
            albumUnlockedList.Set(element.AlbumUnlockKey, !element.IsLockedInAlbum);
            milestoneUnlockedList.Set(element.MPUnlockKey, !element.IsLockedInMP);
            questUnlockedList.Set(element.QuestUnlockKey, Stored.GetInt(element.QuestUnlockKey) != 0);
            levelAssignedList.Set(element.LevelAssignKey, element.IsLevelAssigned, element.LevelAssigned);
        }
        foreach (var food in CreateData.Instance.FoodItems)
        {
            int count = UserData.Instance.GetElementInventory(food);
            inventoryList.Set(UserData.Instance.ElementInventoryKey(food), count > 0, count);
        }
        foreach (var list in (SavedList[])[albumUnlockedList, milestoneUnlockedList, questUnlockedList, levelAssignedList, inventoryList])
            data[list.Name] = list.ToString();
    }

    private static void PutStickers(Dictionary<string, string> data)
    {
        Put(data, "sticker.progress", StickerProgressData.NextStickerProgress);
        Put(data, "sticker.count", StickerProgressData.NumberOfStickersCompleted);
        // Written as 1 or 0 because GetInt would read the text "True" as 0.
        Put(data, "sticker.pending", StickerProgressData.PendingRecieveSticker ? 1 : 0);
        var pages = StickersCreateData.Instance.BookInfo.Pages;
        for (int index = 0; index < pages.Length; index++)
        {
            var page = pages[index];
            Put(data, StickerProgressData.PageStatusID(page), (int)StickerProgressData.GetPageStatus(page));
            // Chests are counted by the page's place in the book, pieces by the page's name.
            // Moving a page therefore gives it another page's chest entries, while its pieces stay
            // its own.
            CopyText(data, StickersBook.PAGE_CHEST_COLLECTED_KEY + index);
            CopyText(data, CHEST_READY_KEY + index);
            foreach (var piece in StickerProgressData.GetPieces(page))
                data[StickerProgressData.PuzzlePieceID(page.Name, piece.Row, piece.Col)] = piece.Status.ToString();
        }
    }
}
