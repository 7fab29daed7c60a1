namespace Wubbix.Progress;

/// <summary>The catalogue of everything that the player can own, put on the pet or use in the slime creator.</summary>
public sealed partial class CreateData
{
    public const string LOCKED_ELEMENTS_KEY = "LOCKED_ELEMENTS_KEY";
    private const string ITEMS_PER_LEVEL_KEY = "ItemsPerLevel";

    private readonly Catalogue catalogue;
    private readonly Dictionary<(CreateElement.ElemType, string), CreateElement> elementsByTypeName = [];

    public CreateData() : this(Catalogue.Read()) { }

    public CreateData(Catalogue catalogue)
    {
        this.catalogue = catalogue;
        InitAllDics();
    }

    public static CreateData Instance => Stage.Current.One<CreateData>();

    /// <inheritdoc cref="Catalogue.IsMissing"/>
    public bool IsMissing => catalogue.IsMissing;

    public List<CreateElementProto> Protos => catalogue.Protos;
    public List<CreateElementColor> ProtoColors => catalogue.ProtoColors;
    public List<CreateElementDeco> Decos => catalogue.Decos;
    public List<CreateElementFood> FoodItems => catalogue.FoodItems;
    public List<CreateElementIrisColor> IrisColors => catalogue.IrisColors;
    public List<CreateElementAccessory> PetAccessories => catalogue.PetAccessories;

    // What the slime creator works with; it is nobody's prize.
    public List<CreateElementDecoColor> DecoColors => catalogue.DecoColors;
    public List<CreateElementCanister> Canisters => catalogue.Canisters;
    public List<CreateIngredient> Ingredients => catalogue.Ingredients;

    /// <summary>The levels of a game without milestones.</summary>
    public List<PetLevel> PetLevels => catalogue.PetLevels;

    public Dictionary<string, CreateElementProto> AllProtos { get; } = [];
    public Dictionary<string, CreateElementColor> AllProtoColors { get; } = [];
    public Dictionary<string, CreateElementDeco> AllDecos { get; } = [];
    public Dictionary<string, CreateElementFood> AllFood { get; } = [];
    public Dictionary<string, CreateElementIrisColor> AllIrisColors { get; } = [];
    public Dictionary<string, CreateElementAccessory> AllPetAccessories { get; } = [];
    public Dictionary<string, CreateElementDecoColor> AllDecoColors { get; } = [];
    public Dictionary<string, CreateElementCanister> AllCanisters { get; } = [];
    public Dictionary<string, CreateIngredient> AllIngredients { get; } = [];

    /// <summary>Everything that can be won or bought, in the order of the catalogue.</summary>
    public List<CreateElement> Elements { get; } = [];

    /// <summary>The lists are sorted.</summary>
    public bool DataReady { get; private set; }

    /// <summary>A player keeps the number of the first run.</summary>
    public static int ItemsPerLevel
    {
        get
        {
            var stored = Stage.Current.Preferences;
            if (!stored.Has(ITEMS_PER_LEVEL_KEY)) ItemsPerLevel = FirebaseHelper.GetInt(ITEMS_PER_LEVEL_KEY, 9);
            return stored.GetInt(ITEMS_PER_LEVEL_KEY);
        }
        set => Stage.Current.Preferences.SetInt(ITEMS_PER_LEVEL_KEY, value);
    }

    /// <summary>Fills the look-ups from the lists.</summary>
    public void InitAllDics()
    {
        Elements.Clear();
        Elements.AddRange(
        [
            .. Index(Protos, AllProtos), .. Index(ProtoColors, AllProtoColors), .. Index(Decos, AllDecos),
            .. Index(FoodItems, AllFood), .. Index(IrisColors, AllIrisColors), .. Index(PetAccessories, AllPetAccessories),
        ]);
        Index(DecoColors, AllDecoColors);
        Index(Canisters, AllCanisters);
        foreach (var ingredient in Ingredients) AllIngredients[ingredient.Name] = ingredient;
    }

    /// <summary>Sorts the lists, once milestones have given the elements their places and prices.</summary>
    public void LateInit()
    {
        if (!MPService.MilestoneProgressionEnabled)
            for (int i = 0; i < PetLevels.Count; i++) PetLevels[i].Init(i);
        Protos.Sort(CreateElement.CreateElementCompareByCost);
        ProtoColors.Sort(CreateElement.CreateElementCompareByCost);
        Decos.Sort(CreateElement.CreateElementCompareByCost);
        FoodItems.Sort(CreateElement.CreateElementCompareByCost);
        IrisColors.Sort(CreateElement.CreateElementCompareByCost);
        PetAccessories.Sort(CreateElement.CreateElementCompareByCost);
        foreach (var element in Elements) element.GiveOwned();
        Log.Message($"Initialized {PetLevels.Count} levels");
        DataReady = true;
    }

    /// <summary>How many elements of a kind, or of all kinds, wear the "new" badge. Food never does.</summary>
    public int GetNewCount(bool all, CreateElement.ElemType type = default) =>
        Elements.Count(element => !element.IsConsumable && (all || element.Type == type) && element.IsNewBadge());

    /// <summary>A card of the album is missing.</summary>
    public bool AnythingLeftInAlbum() => Elements.Exists(static element => element.IsAlbumElement && element.IsLockedInAlbum);

    /// <summary>Gives the player something of these kinds that isn't owned yet; none when there is nothing left.</summary>
    public CreateElement? RandomAlbumUnlock(params CreateElement.ElemType[] types)
    {
        var candidates = Elements.FindAll(element => types.Contains(element.Type) && element.IsLockedInAlbum && !element.IsNone);
        // Where nothing is for sale no weight decides.
        var chosen = candidates.Exists(element => element.Weight > 0) ? WeightedRandomization.Choose(candidates) : GameUtils.RandomItem(candidates);
        chosen?.AlbumUnlock();
        return chosen;
    }

    /// <summary>Timed locks exist only where there are no capsules.</summary>
    public void SaveLongLocks()
    {
        if (Economics.EconomicsMode != Economics.Mode.Gacha) LongLockStore.Save(Elements);
    }

    /// <summary>Something whose long lock ran out while the player was away.</summary>
    public static CreateElement? GetRecentUnlocked() => Economics.EconomicsMode == Economics.Mode.Gacha ? null : LongLockStore.GetRecentUnlocked();

    public int GetTotalCost() => Elements.Sum(element => element.Cost);

    public void ZeroAllCosts()
    {
        foreach (var element in Elements) element.Cost = 0;
    }

    public void UnlockAll()
    {
        foreach (var element in Elements)
            if (!element.IsConsumable) element.AlbumUnlock();
        Stage.Current.Preferences.Flush();
    }

    /// <summary>Logs how many elements of each kind there are at each price.</summary>
    public void ShowStats()
    {
        var kinds = Elements.GroupBy(element => element.Type).Select(kind =>
            $"{kind.Key}:\n{string.Concat(kind.GroupBy(element => element.Cost).Select(price => $"  {price.Key}: {price.Count()}\n"))}");
        Log.Message(string.Concat(kinds));
    }

    private List<T> Index<T>(List<T> list, Dictionary<string, T> byName) where T : CreateElement
    {
        byName.Clear();
        foreach (var element in list)
        {
            if (byName.ContainsKey(element.Name)) Log.Error($"Duplicate {typeof(T).Name} : {element.Name}");
            byName[element.Name] = element;
            elementsByTypeName[(element.Type, element.Name)] = element;
        }
        return list;
    }
}
