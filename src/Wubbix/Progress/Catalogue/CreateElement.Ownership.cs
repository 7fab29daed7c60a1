using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>What the player has of the element, under keys of its own in the preferences store.</summary>
public abstract partial class CreateElement
{
    public const string QUEST_UNLOCK_KEY = "QuestUnlock.";
    public const string ALBUM_UNLOCK_KEY = "AlbumUnlock";
    public const string MP_UNLOCK_KEY = "MPUnlock";
    public const string LEVEL_ASSIGN_KEY = "LevelAssign";

    /// <summary>Owned, but not looked at yet.</summary>
    public const int CARD_UNUSED_VALUE = 100;

    /// <summary>Owned and seen.</summary>
    public const int CARD_USED_VALUE = 1;

    private const string TRIED_KEY = "tried";
    private const int NO_LEVEL = -1;

    private string? albumUnlockKey, mpUnlockKey, questUnlockKey, levelAssignKey, albumTriedKey;
    private int dirtyCode;

    public string AlbumUnlockKey => albumUnlockKey ??= StoredKey(ALBUM_UNLOCK_KEY);
    public string MPUnlockKey => mpUnlockKey ??= StoredKey(MP_UNLOCK_KEY);
    public string LevelAssignKey => levelAssignKey ??= StoredKey(LEVEL_ASSIGN_KEY);
    public string QuestUnlockKey => questUnlockKey ??= QUEST_UNLOCK_KEY + Name;
    private string AlbumTriedKey => albumTriedKey ??= StoredKey(TRIED_KEY);

    /// <summary>Not owned.</summary>
    public bool IsLockedInAlbum => Read(AlbumUnlockKey) == 0;

    /// <summary>Owned, and not looked at yet.</summary>
    public bool IsNew => Read(AlbumUnlockKey) == CARD_UNUSED_VALUE;

    /// <summary>Not reached on the milestone road, so it can't be bought either.</summary>
    public bool IsLockedInMP => Read(MPUnlockKey) == 0;

    /// <summary>The pet has had it at least once.</summary>
    [JsonIgnore]
    public bool WasTried
    {
        get => Read(AlbumTriedKey) == 1;
        set => Write(AlbumTriedKey, value ? 1 : 0);
    }

    public int LevelAssigned => Read(LevelAssignKey, NO_LEVEL);
    public bool IsLevelAssigned => LevelAssigned != NO_LEVEL;

    public bool IsLockedByQuest => Economics.EconomicsMode != Economics.Mode.Gacha && QuestLevelUnlocking >= 0 && Read(QuestUnlockKey) == 0;
    public bool IsUnlockedByQuest => QuestLevelUnlocking >= 0 && Read(QuestUnlockKey) != 0;

    /// <summary>Makes the element the player's own; false when it was already. Listeners still see it locked.</summary>
    public bool AlbumUnlock()
    {
        if (!IsLockedInAlbum) return false;
        try
        {
            SignalBus.Instance.Fire(new AssetUnlockedSignal { Element = this });
        }
        finally
        {
            // A failing listener must not cost the player the element.
            Write(AlbumUnlockKey, CARD_UNUSED_VALUE);
            SetDirty();
        }
        return true;
    }

    /// <summary>Reached on the milestone road: from now on it can be bought. False when it was already.</summary>
    public bool MPUnlock()
    {
        if (!IsLockedInMP) return false;
        Write(MPUnlockKey, CARD_UNUSED_VALUE);
        SetDirty();
        return true;
    }

    public static void UnlockInMP(string albumKey) => Write(albumKey.Replace(ALBUM_UNLOCK_KEY, MP_UNLOCK_KEY), CARD_USED_VALUE);

    public void SetNotNew()
    {
        if (IsLockedInAlbum) return;
        Write(AlbumUnlockKey, CARD_USED_VALUE);
        SetDirty();
    }

    public void AssignToLevel(int level) => Write(LevelAssignKey, level);

    public bool QuestUnlock()
    {
        if (!IsLockedByQuest) return false;
        Write(QuestUnlockKey, 1);
        Stage.Current.Preferences.Flush();
        return true;
    }

    /// <summary>Changes with everything that a view of the element shows.</summary>
    public int GetDirtyCode() => dirtyCode;

    public bool IsDirty(int code) => code != dirtyCode;
    public void SetDirty() => dirtyCode++;

    /// <summary>Gives what belongs to every player, without any fuss.</summary>
    internal void GiveOwned()
    {
        if (!Owned || !IsLockedInAlbum) return;
        Write(AlbumUnlockKey, CARD_USED_VALUE);
        Write(MPUnlockKey, CARD_USED_VALUE);
    }

    internal string StoredKey(string family) => $"{family}.{type}.{Name}";

    private static int Read(string key, int absent = 0) => Stage.Current.Preferences.GetInt(key, absent);
    private static void Write(string key, int value)
    {
        Stage.Current.Preferences.SetInt(key, value);
        UserData.SetDirty();
    }
}
