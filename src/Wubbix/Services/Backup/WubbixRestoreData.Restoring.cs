/*
 * Takes a backup into the running game, either whole with the pet or as a merge that leaves the
 * pet alone. Use checks that the backup is usable, then lets the Read methods compare it with the
 * present state and queue their changes in writes. Only when all of them have got through does it
 * carry out the queue and flush. An exception while reading therefore leaves the stored game as it
 * was. Progress mostly only grows: the larger number wins, and nothing is added up.
 */
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>How a backup is taken back. All of it is read before anything is written, so that no half of a game comes back.</summary>
public sealed partial class WubbixRestoreData
{
    /// <summary>
    /// Changes waiting to be carried out, in the order in which they were queued.
    /// </summary>
    private readonly List<Action> writes = [];

    /// <summary>Something of the backup was new to this player.</summary>
    public bool HasChangedGame { get; private set; }

    /// <summary>The player has asked for the old game: the pet is as it was there, too.</summary>
    /// <returns>False when nothing has been taken back.</returns>
    public bool UsePendingData() => Use(withPet: true);

    /// <summary>Adds what another device has reached since. The pet stays as it is here.</summary>
    public bool MergePendingData() => Use(withPet: false);

    private bool Use(bool withPet)
    {
        if (dataError)
        {
            AppManager.LogException("Error reading saved data: " + errorMessage, null, null);
            return false;
        }
        // No backup, or one that doesn't suit this version, changes nothing.
        if (pendingData is null || !IsDataCompatible()) return false;
        // In a backup from before the end of onboarding there is nothing worth taking. That counts
        // as success, so the popup doesn't report an error.
        if (!GetBool(ONBOARDING_KEY, false)) return true;
        try
        {
            // Drops what an earlier attempt may have left behind when it failed halfway.
            writes.Clear();
            ReadProgress(withPet);
            ReadElements();
            ReadStickers();
            if (withPet) ReadPet();
        }
        catch (Exception e)
        {
            AppManager.LogException("Error reading saved data: " + e.Message, e, null);
            return false;
        }
        // Its own copy has nothing new for this game, only what is handed on for other versions.
        if (!withPet && GetString(INSTALLATION_KEY, "") == GetInstallationID()) writes.Clear();
        // From here on the game changes. After a full restore HasChangedGame is true in any case,
        // since ReadPet always queues a write; after a merge it tells whether anything was new.
        foreach (var write in writes) write();
        HasChangedGame = writes.Count > 0;
        Stored.Flush();
        return true;
    }

    private void Write(Action write) => writes.Add(write);

    /// <summary>
    /// Compares at once but writes later: with 3 stored, a 5 is queued and a 2 is dropped.
    /// </summary>
    private void Raise(string key, int value)
    {
        if (value > Stored.GetInt(key)) Write(() => Stored.SetInt(key, value));
    }

    private void ReadProgress(bool withPet)
    {
        // The comparisons below see the level from before any write. If this game is at level 7
        // with 0.4, a backup at 7 with 0.6 brings only its progress, while one at 8 with 0.1
        // brings both, although 0.1 is less.
        int level = GetInt("CurrentLevel", 0);
        float progress = GetFloat("ProgressInLevel", 0);
        if (!UserData.OnBoardingDone) Write(UserData.SkipOnboarding);
        if (level > UserData.CurrentLevel) Write(() => UserData.CurrentLevel = level);
        if (level > UserData.CurrentLevel || level == UserData.CurrentLevel && progress > UserData.ProgressInLevel) Write(() => UserData.ProgressInLevel = progress);
        foreach (var counter in SavedCounter.All)
            if (GetInt(counter.Key, 0) is var value && value > counter.Get()) Write(() => counter.Set(value));
        // -1 stands for a backup without this level. A merge fills it in only where this player
        // has none; a full restore replaces it.
        if (GetInt("MPSnapshotLevel", -1) is >= 0 and var met && (withPet || !Stored.Has(MPRewardsService.SNAPSHOT_LEVEL_KEY))) Write(() => Stored.SetInt(MPRewardsService.SNAPSHOT_LEVEL_KEY, met));
        if (GetBool("UserPlayedFirstGame", false) && !UserData.UserPlayedFirstGame) Write(static () => UserData.UserPlayedFirstGame = true);
        if (GetBool("NoAds", false) && !IAPManager.NoAds) Write(static () => Stored.SetInt(IAPManager.CountKey + IAPManager.PRODUCT_NO_ADS, 1));
    }

    /// <summary>
    /// Replaces instead of comparing: the pet's needs, looks and wheel spins become those of the
    /// backup even where this game has more. Values missing there get the defaults given here.
    /// </summary>
    private void ReadPet()
    {
        float happiness = GetFloat("StatusHappiness", .25f), fullness = GetFloat("StatusFullness", .25f);
        float cleanliness = GetFloat("StatusCleanliness", .8f), wakefullness = GetFloat("StatusWakefullness", .25f);
        int spins = GetInt("LW_SpinsLeft", 0), isFirstSpinUsed = GetInt("LW_FirstSpinUsed", 0);
        var spinsTime = GetDateTime("LW_SpinsLastUpdatedTime", DateTime.MinValue);
        Write(() =>
        {
            // Keeps each need between 0 and 1, whatever the backup says: 1.4 becomes 1.
            PetStatus.Happiness = Math.Clamp(happiness, 0, 1);
            PetStatus.Fullness = Math.Clamp(fullness, 0, 1);
            PetStatus.Cleanliness = Math.Clamp(cleanliness, 0, 1);
            PetStatus.Wakefullness = Math.Clamp(wakefullness, 0, 1);
            PetStatus.Save();
            WubbixManager.CurrentProto = GetString("CurrentProto", "__proto_watery");
            WubbixManager.CurrentColor = GetString("CurrentColor", "OxfordBlue");
            WubbixManager.CurrentDeco = GetString("CurrentDeco", "__deco_fruit");
            WubbixManager.CurrentDeco2 = GetString("CurrentDeco2", "None");
            WubbixManager.CurrentIrisColor = GetString("CurrentIrisColor", "irisblue");
            WubbixManager.CurrentEyelidColor = GetString("CurrentEyelidColor", "eyelidpurple");
            WubbixManager.CurrentPetAccessory = GetString("CurrentPetAccessory", "None");
            // A backup without a name leaves the present one.
            if (GetString(PetIDHandler.PET_NAME_KEY, "") is { Length: > 0 } name) Stored.SetText(PetIDHandler.PET_NAME_KEY, name);
            Stored.SetInt(LuckyWheelManager.SPINS_KEY, spins);
            PrefsUtils.SetDateTime(LuckyWheelManager.UPDATED_KEY, spinsTime);
            Stored.SetInt(LuckyWheelManager.FIRST_SPIN_KEY, isFirstSpinUsed);
        });
    }

    private void ReadElements()
    {
        // These lists have keys only, so being listed is worth 1. Reading also fills the lists
        // themselves, which is why it happens even when Use later drops the writes.
        foreach (var list in (SavedList[])[albumUnlockedList, milestoneUnlockedList, questUnlockedList])
            foreach (string key in list.Read(GetString(list.Name, ""), hasNumbers: false).Keys) Raise(key, 1);
        // A level once assigned here stays; -1 means that none is stored. Read keeps only entries
        // with a valid number in this mode, so the number is there.
        foreach (var (key, level) in levelAssignedList.Read(GetString(levelAssignedList.Name, ""), hasNumbers: true))
            if (Stored.GetInt(key, -1) == -1) Write(() => Stored.SetInt(key, level!.Value));
        // With 3 pears in the backup and 1 here the player has 3, not 4.
        foreach (var (key, count) in inventoryList.Read(GetString(inventoryList.Name, ""), hasNumbers: true)) Raise(key, count!.Value);
    }

    private void ReadStickers()
    {
        int count = GetInt("sticker.count", 0), mine = StickerProgressData.NumberOfStickersCompleted;
        // What comes next belongs to the book that is further.
        if (count >= mine) Raise(StickerProgressData.PENDING_KEY, GetInt("sticker.pending", 0));
        // Progress towards the next sticker counts only if the backup's book is at least as far as
        // this one, and is capped at 1.
        if (count >= mine && GetFloat("sticker.progress", 0) is var progress && progress > StickerProgressData.NextStickerProgress) Write(() => Stored.SetFloat(StickerProgressData.PROGRESS_KEY, Math.Min(1, progress)));
        // Counts the pieces that are complete in the backup but not yet here, for the total below.
        int completed = 0;
        foreach (var (key, value) in pendingData!)
        {
            bool isPiece = key.StartsWith(StickerProgressData.PIECE_KEY, StringComparison.Ordinal), isPage = key.StartsWith(StickerProgressData.PAGE_KEY, StringComparison.Ordinal);
            bool isChest = key.StartsWith(StickersBook.PAGE_CHEST_COLLECTED_KEY, StringComparison.Ordinal) || key.StartsWith(CHEST_READY_KEY, StringComparison.Ordinal);
            if (!isPiece && !isPage && !isChest) continue;
            // The backup's value is kept for each sticker key, also where this game's own value
            // wins.
            oldStickerData[key] = value;
            // A page takes the larger number, a piece the further status; with equal status the
            // piece here stays. A chest key is taken only if it is missing here.
            if (isPage) Raise(key, ParseInt(value));
            else if (isPiece && StickerProgressData.GetPieceStatus(value) > StickerProgressData.GetPieceStatus(Stored.GetText(key)))
            {
                Write(() => Stored.SetText(key, value));
                if (StickerProgressData.GetPieceStatus(value) == PieceStatus.COMPLETED) completed++;
            }
            else if (isChest && !Stored.Has(key)) Write(() => Stored.SetText(key, value));
        }
        // Two books can hold different stickers. With 10 here, 11 in the backup and 3 pieces newly
        // completed by it, the total is the larger of 11 and 13, so 13.
        Raise(StickerProgressData.COUNT_KEY, Math.Max(count, mine + completed));
    }
}
