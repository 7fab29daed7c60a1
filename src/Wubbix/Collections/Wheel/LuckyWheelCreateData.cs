/*
 * Builds the eight prizes of a wheel and stores them as text, so that a wheel opened again shows
 * the same set. GetOrGenerateLuckyWheelRewards is the wheel's way in: it restores the stored set,
 * or generates one when asked to, when NeedRefresh is set or when the text can't be read. Both
 * paths take their coin amounts from the manager and save what they made or changed, in slot
 * order.
 */
namespace Wubbix.Collections;

/// <summary>Makes the wheel's prizes and keeps them until one is won or there are new spins.</summary>
public static class LuckyWheelCreateData
{
    public const int SlotCount = 8;

    private const string SAVED_BONUSES = "luckywheel.bonuses";

    private static LuckyWheelManager Manager => LuckyWheelManager.Instance;

    /// <summary>The prizes in the order of their places, and the place that wins.</summary>
    public static (LuckyWheelBonus[] Bonuses, int Target) GetOrGenerateLuckyWheelRewards(bool needRegenerate)
    {
        var coinOptions = Manager.CoinsBundlesSize;
        var bonuses = needRegenerate || Manager.NeedRefresh ? null : RestoreBonuses(coinOptions);
        // The winning place is drawn on each call, from 0 to 7, and isn't stored: reopening the
        // wheel keeps the prizes but may change the winner.
        return (bonuses ?? GenerateBonuses(coinOptions), GameUtils.Dice.Next(SlotCount));
    }

    /// <summary>Coins and other things take turns; what is left are coins.</summary>
    public static LuckyWheelBonus[] GenerateBonuses(IReadOnlyList<int> coinOptions)
    {
        // Cleared so that the next call restores this set instead of making another.
        Manager.NeedRefresh = false;
        var bonuses = SpecialBonuses().ToList();
        int specials = bonuses.Count;
        // With four specials, coins go in at 0, 2, 4 and 6 and push the specials to 1, 3, 5 and 7.
        // With only the chest, one coin goes before it and six are appended. The count is taken
        // beforehand because the list grows in the loop.
        for (int i = 0; i < SlotCount - specials; i++)
            bonuses.Insert(i < specials ? 2 * i : bonuses.Count, Coins(GameUtils.GetClamped(coinOptions, i), coinOptions));
        SaveBonuses(bonuses);
        return [.. bonuses];
    }

    /// <summary>The stored prizes, with others for what the player has got since. None when they can't be read.</summary>
    public static LuckyWheelBonus[]? RestoreBonuses(IReadOnlyList<int> coinOptions)
    {
        string stored = Stage.Current.Preferences.GetText(SAVED_BONUSES);
        LuckyWheelBonus?[] read = [.. stored.Split('|').Select(id => Read(id, coinOptions))];
        if (read.Length != SlotCount || read.Contains(null)) return null;
        // A prize that is no longer worth winning is replaced in its own place, so the others
        // don't move; coins of the first amount step in when nothing wearable is within reach.
        LuckyWheelBonus[] bonuses = [.. read.Select(bonus => IsWorthIt(bonus!) ? bonus! : (LuckyWheelBonus?)ThingToWear(IsWithinReach) ?? Coins(coinOptions[0], coinOptions))];
        if (!bonuses.SequenceEqual(read)) SaveBonuses(bonuses);
        return bonuses;
    }

    public static void SaveBonuses(IEnumerable<LuckyWheelBonus> bonuses) =>
        Stage.Current.Preferences.SetText(SAVED_BONUSES, string.Join('|', bonuses.Select(bonus => bonus.ID)));

    /// <summary>How large the heap is among those of the wheel.</summary>
    public static CoinsTier GetTier(int amount, IEnumerable<int> coinOptions)
    {
        // Amounts 500, 200, 500, 1000 become the scale 200, 500, 1000, so 500 gets tier 1. An
        // amount above the whole scale gets CoinsMedium, which is also the cap.
        int[] scale = [.. coinOptions.Distinct().Order()];
        if (scale.Length < 2) return CoinsTier.CoinsTiny;
        int tier = Array.FindIndex(scale, value => value >= amount);
        return tier < 0 ? CoinsTier.CoinsMedium : (CoinsTier)Math.Min(tier, (int)CoinsTier.CoinsMedium);
    }

    private static IEnumerable<LuckyWheelBonus> SpecialBonuses()
    {
        if (HasStickers) yield return new LuckyWheelStickerBonus();
        yield return new LuckyWheelChestBonus();
        var food = LuckyWheelUtils.GetRandomCreateElement(CreateData.Instance.FoodItems, static food => !food.IsNone && food.GetState() != CreateElement.ElemState.LevelLock);
        if (food is not null) yield return new LuckyWheelFoodBonus(food);
        if (ThingToWear(static _ => true) is { } thing) yield return thing;
    }

    private static bool HasStickers => StickersBook.IsAvailable() && StickersCreateData.Instance.HasStickersToComplete();

    private static LuckyWheelCoinsBonus Coins(int amount, IReadOnlyList<int> coinOptions) => new(amount, GetTier(amount, coinOptions));

    private static LuckyWheelCustomizationAssetBonus? ThingToWear(Func<CreateElement, bool> isSuitable) =>
        LuckyWheelUtils.GetRandomCreateElement(CreateData.Instance.Elements, element => CanBeWon(element) && isSuitable(element)) is { } thing ? new(thing) : null;

    /// <summary>What the player has already, or what is only an empty choice, is no prize.</summary>
    private static bool CanBeWon(CreateElement element) => !element.IsNone && element.GetState() != CreateElement.ElemState.Open && element.Type switch
    {
        CreateElement.ElemType.proto or CreateElement.ElemType.color or CreateElement.ElemType.accessory => true,
        CreateElement.ElemType.deco => element.Level >= 0,
        _ => false,
    };

    private static bool IsWithinReach(CreateElement element) => element.Type != CreateElement.ElemType.deco || element.Level <= UserData.CurrentLevel;

    private static bool IsWorthIt(LuckyWheelBonus bonus) => bonus switch
    {
        LuckyWheelStickerBonus => HasStickers,
        LuckyWheelCustomizationAssetBonus thing => thing.Element.GetState() != CreateElement.ElemState.Open,
        _ => true,
    };

    /// <summary>
    /// IDs are the class name, for some followed by a dot and an amount or name, so renaming a
    /// prize class makes stored sets unreadable. A coin's tier isn't stored but worked out again
    /// from the current amounts.
    /// </summary>
    private static LuckyWheelBonus? Read(string id, IReadOnlyList<int> coinOptions) => id.Split('.') switch
    {
        [nameof(LuckyWheelChestBonus)] => new LuckyWheelChestBonus(),
        [nameof(LuckyWheelStickerBonus)] => new LuckyWheelStickerBonus(),
        [nameof(LuckyWheelCoinsBonus), var text] when int.TryParse(text, out int amount) && amount > 0 => Coins(amount, coinOptions),
        [nameof(LuckyWheelFoodBonus), var name] when CreateData.Instance.AllFood.TryGetValue(name, out var food) => new LuckyWheelFoodBonus(food),
        [nameof(LuckyWheelCustomizationAssetBonus), var name] when CreateData.Instance.Elements.Find(e => e.Name == name && !e.IsNone) is { } thing => new LuckyWheelCustomizationAssetBonus(thing),
        _ => null,
    };
}
