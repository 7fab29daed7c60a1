using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>One thing that the player can own, put on the pet or use in the slime creator. Its name is part of stored keys.</summary>
public abstract partial class CreateElement(CreateElement.ElemType type) : IWeighted
{
    /// <summary>The member names are part of stored keys.</summary>
    public enum ElemType
    {
        proto = 0,
        deco = 1,
        color = 2,
        decocolor = 3,
        canister = 4,
        food = 5,
        iriscolor = 6,
        eyelidcolor = 7,
        accessory = 8,
    }

    /// <summary>What a shop shows of the element.</summary>
    public enum ElemState
    {
        Open = 0,
        Pay = 1,
        LevelLock = 2,
    }

    /// <summary>The empty choice of a slot.</summary>
    public const string NONE = "None";

    public static readonly int MAX_COST = 1;

    public required string Name { get; init; }

    [JsonIgnore]
    public ElemType Type => type;

    /// <summary>May hold line breaks.</summary>
    public string ButtonLabel { get; init; } = "";

    /// <summary>A picture of the art folder; colours have none.</summary>
    public string? ButtonImage { get; init; }

    /// <summary>In coins; 0 is free, less is not for sale. It comes with the element's place on the road.</summary>
    [JsonIgnore]
    public int Cost { get; set; }

    /// <summary>Belongs to every player from the start.</summary>
    public bool Owned { get; init; }

    /// <summary>The quest level that unlocks the element; -1 for none.</summary>
    public int QuestLevelUnlocking { get; init; } = -1;

    /// <summary>Minutes after the first run during which a timed lock holds.</summary>
    public int LockMinutes { get; set; }

    /// <summary>The timed lock outlasts a session.</summary>
    public bool IsLongLock { get; set; }

    /// <summary>The milestone at which the player meets the element; -1 for none.</summary>
    [JsonIgnore]
    public int Level { get; set; } = -1;

    /// <summary>Running number among the elements that stand on milestones.</summary>
    [JsonIgnore]
    public int Order { get; set; } = -1;

    public bool IsVIP { get; set; }

    public bool IsTimeLocked => Stage.Current.Clock.UtcNow < AppManager.FirstRunTime.AddMinutes(LockMinutes);
    public bool IsNone => Name == NONE;
    public bool IsConsumable => IsTypeConsumable(type);
    public bool IsAlbumElement => type is ElemType.proto or ElemType.deco or ElemType.color && !IsNone;

    /// <summary>Everything free or for sale comes up equally often in a draw.</summary>
    public int Weight => Cost == 0 ? MAX_COST : (int)MathF.Ceiling((float)MAX_COST / Cost);

    public static bool IsTypeConsumable(ElemType type) => type == ElemType.food;

    /// <summary>How the game calls a kind of element.</summary>
    public static string GetElementName(ElemType type) => type switch
    {
        ElemType.proto => "Slime",
        ElemType.deco => "Decorations",
        ElemType.color => "Color",
        ElemType.food => "Food",
        ElemType.iriscolor => "Eyes Color",
        ElemType.accessory => "Accessory",
        _ => "Surprise",
    };

    public ElemState GetState()
    {
        if (!IsLockedInAlbum) return ElemState.Open;
        if (IsLockedInMP) return ElemState.LevelLock;
        return Cost == 0 ? ElemState.Open : ElemState.Pay;
    }

    /// <summary>Something of the current milestone, or owned ahead of its time, that the pet hasn't tried yet.</summary>
    public bool IsNewBadge()
    {
        int currentLevel = UserData.CurrentLevel;
        if (Level <= 0 || Level < currentLevel || WasTried) return false;
        return Level == currentLevel || !IsLockedInAlbum;
    }

    /// <summary>By milestone, then price; what isn't for sale comes last.</summary>
    public static int CreateElementCompareByCost(CreateElement a, CreateElement b)
    {
        if (a.Level != b.Level) return a.Level.CompareTo(b.Level);
        if (a.Cost == b.Cost) return a.Order.CompareTo(b.Order);
        if (a.Cost < 0 != b.Cost < 0) return b.Cost.CompareTo(a.Cost);
        return Math.Abs(a.Cost).CompareTo(Math.Abs(b.Cost));
    }
}
