/*
 * Joins two sources of facts about a slime: what its name says, parsed once by the constructor
 * through ParseName, and what the player did with it, read from the preferences at each call.
 * Purchase, Use and IsLiked write there and change nothing in the struct, so copies of an element
 * agree on that state. The keys are built from the name, so a slime under another name starts
 * without purchase, uses and heart.
 */
using System.Globalization;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>A slime that the player can switch to, as its file name and the list of slimes tell.</summary>
public readonly record struct SlimeUIElement
{
    private const int Unused = -1;

    private readonly int cost;

    public SlimeUIElement(string name, int cost = 0, string extraLabel = "", string canister = "", bool isDeletionAllowed = false)
    {
        Name = name;
        this.cost = cost;
        IsUser = name.StartsWith(SlimeStorage.UserSlimePrefix, StringComparison.Ordinal);
        // The result is ignored: a name that fails still makes an element, with the values parsed
        // before the error and defaults for the rest.
        ParseName(name, out var version, out string uuid, out bool isLocal, out bool isQuest, out string label, out string canisterID);
        (Version, Uuid, IsLocal, IsQuest, Label) = (version, uuid, isLocal, isQuest, label);
        // A canister in the name wins over the one that the caller passes.
        CanisterID = canisterID.Length > 0 ? canisterID : canister;
        IsDeletionAllowed = isDeletionAllowed && isQuest;
        LocalizedLabel = label + extraLabel;
    }

    /// <summary>The slime's file name without folder and ending.</summary>
    public string Name { get; }

    /// <summary>Made or received by the player.</summary>
    public bool IsUser { get; }
    /// <summary>
    /// Null when the name has no version. Record equality compares this array by reference, so two
    /// elements of one name may differ.
    /// </summary>
    public byte[]? Version { get; }
    public string Uuid { get; }

    /// <summary>Made on this device.</summary>
    public bool IsLocal { get; }

    /// <summary>Made for a recipe quest.</summary>
    public bool IsQuest { get; }
    public string Label { get; }
    public string LocalizedLabel { get; }
    public string CanisterID { get; }
    public bool IsDeletionAllowed { get; }

    /// <summary>
    /// While purchases are off this is 0, which makes IsPurchased true and IsNew false whatever
    /// price was given.
    /// </summary>
    public int Cost => Economics.Instance is { IsGallerySlimePurchasable: true } ? cost : 0;

    /// <summary>-1 never bought nor used, 0 bought; each use adds 1.</summary>
    public int UsageValue => Stage.Current.Preferences.GetInt(PurchaseKey, Unused);
    public bool IsPurchased => Cost == 0 || UsageValue > Unused;
    public bool IsNew => Cost > 0 && UsageValue == 0;
    public bool IsDeleteable => IsUser && !(IsQuest && IsLocal);

    public bool IsLiked
    {
        get => Stage.Current.Preferences.GetInt(LikeKey) == 1;
        set => Stage.Current.Preferences.SetInt(LikeKey, value ? 1 : 0);
    }

    public SKImage? Texture => SlimeGalleryBasic.Instance.GetSlimeImage(Name);

    private string PurchaseKey => "SlimePurchase-" + Name;
    private string LikeKey => "SlimeLike-" + Name;

    public bool IsAvailable(int credits) => !IsPurchased && credits >= Cost;

    public bool IsBuyAvailableVisible() => IsAvailable(Economics.Instance.Credits);
    public bool IsBuyLockedVisible() => !IsPurchased && !IsBuyAvailableVisible();

    public void Purchase(bool force)
    {
        // Without force a bought slime keeps its count; force puts it back to 0, so one with a
        // price is new again.
        if (force || !IsPurchased) Stage.Current.Preferences.SetInt(PurchaseKey, 0);
    }

    public void Use()
    {
        // After buying, the first use turns 0 into 1 and ends IsNew. A free slime begins at -1, so
        // its first use stores 0.
        if (IsPurchased) Stage.Current.Preferences.SetInt(PurchaseKey, UsageValue + 1);
    }

    /// <summary>Takes the name of a player's slime apart; any other name is a local slime without details.</summary>
    public static bool ParseName(
        string slimename, out byte[]? version, out string uuid, out bool isLocal, out bool isQuest, out string label, out string canisterID)
    {
        (version, uuid, isLocal, isQuest, label, canisterID) = (null, "", true, false, "", "");
        try
        {
            string[] halves = slimename.Split('@');
            if (halves.Length > 1) label = SlimeStorage.DecodeSlimeLabel(halves[1]);
            // A name without "$" ends here as a success. "x$2-0-0$u7$0$1" goes on and gives uuid
            // u7, not local, a quest, and the default canister.
            if (halves[0].Split('$') is not [_, var versionText, .. var details]) return true;
            version = SlimeStorage.StrToVer(versionText, '-');
            int number = SlimeStorage.VerToNum(version);
            // Both ends are allowed: 2.0.0 and the current version pass.
            if (number < SlimeStorage.VerToNum(2, 0, 0) || number > SlimeStorage.VerToNum(SlimeStorage.CurrentVersion))
                throw new FormatException("Invalid version:" + SlimeStorage.VerToStr(version, '.'));
            if (details.Length < 2) throw new FormatException("Too few details");
            uuid = details[0];
            isLocal = IsSet(details[1]);
            isQuest = details.Length > 2 && IsSet(details[2]);
            canisterID = details.Length > 3 ? details[3] : CreateElementCanister.DEFAULT_CANISTER;
            return true;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            Log.Error($"Metadata error: {slimename}, error: {e.Message}");
            AppManager.LogException("Caught Exception in SlimeObject.ParseName", e);
            return false;
        }
    }

    /// <summary>
    /// "1" is true, "0" and "2" are false; text that is no number throws, which ParseName turns
    /// into false.
    /// </summary>
    private static bool IsSet(string flag) => int.Parse(flag, CultureInfo.InvariantCulture) == 1;
}
