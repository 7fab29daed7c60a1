using System.Globalization;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>All slimes that the player can switch to: own ones, gifts, those of quests, and the built-in ones.</summary>
public sealed class SlimeGalleryBasic
{
    private const string BuiltIn = "SlimeList.txt";
    private const char Header = '!', Comment = '#';

    /// <summary>At the end of a line: a slime that no shelf shows.</summary>
    public const char Hidden = '&';

    private readonly Dictionary<string, SlimeUIElement> nameToSlimeDict = [];
    private readonly Dictionary<string, SlimeUIElement> uuidToSlimeDict = [];
    private readonly Dictionary<string, SKImage?> slimeImages = [];

    public SlimeGalleryBasic() => CreateSlimeList();

    public static SlimeGalleryBasic Instance => Stage.Current.One<SlimeGalleryBasic>();

    /// <summary>Headers ("!title;icon") and slimes ("name;cost;canister") in the order of the shelves.</summary>
    public List<string> Lines { get; } = [];

    public List<SlimeUIElement> SlimeListElems { get; } = [];

    /// <summary>The player can give hearts.</summary>
    public bool IsLikeEnabled { get; private set; }

    /// <summary>Told when the slimes may be others than before.</summary>
    public event Action? Changed;

    /// <summary>Reads the folders anew.</summary>
    public void CreateSlimeList()
    {
        IsLikeEnabled = FirebaseHelper.GetBool("GalleryLikeEnabled", false);
        Lines.Clear();
        SlimeListElems.Clear();
        nameToSlimeDict.Clear();
        uuidToSlimeDict.Clear();
        AddUserLines();
        AddBuiltInLines();
        foreach (string line in Lines)
            if (line.TrimStart() is not [Header or Comment, ..]) Add(ReadLine(line));
        Changed?.Invoke();
    }

    /// <summary>Puts a new built-in slime at the end of the last shelf; one that is listed already keeps its place.</summary>
    public void ListBuiltIn(string name)
    {
        string path = Stage.Current.Assets.PathTo(BuiltIn);
        string[] lines = File.ReadAllText(path).Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        if (!lines.Any(line => line.Split(';')[0] == name)) File.WriteAllLines(path, [.. lines, name]);
        CreateSlimeList();
    }

    /// <summary>The default slime for an unknown name.</summary>
    /// <exception cref="ArgumentException">Not even the default slime is there.</exception>
    public SlimeUIElement SlimeNameToElement(string slimename)
    {
        if (nameToSlimeDict.TryGetValue(slimename, out var element)) return element;
        Log.Error("Unable to change slime: " + slimename);
        return nameToSlimeDict.TryGetValue(Slimer.DEFAULT_SLIME_NAME, out element)
            ? element
            : throw new ArgumentException("Unable to load default slime: " + Slimer.DEFAULT_SLIME_NAME);
    }

    public SlimeUIElement GetSlimeUIElement(string name)
    {
        int at = SlimeListElems.FindIndex(element => element.Name == name);
        return at >= 0 ? SlimeListElems[at] : throw new ArgumentException("Missing Slime");
    }

    public bool Has(string slimename) => nameToSlimeDict.ContainsKey(slimename);
    public SlimeUIElement GetSlimeUIFromUuid(string uuid) => uuidToSlimeDict[uuid];
    public bool SlimeUuidExists(string? uuid) => !string.IsNullOrEmpty(uuid) && uuidToSlimeDict.ContainsKey(uuid);
    public int GetUserSlimeCount() => SlimeListElems.Count(element => element.IsUser);
    public int GetAvailablePremadeSlimeCount() => SlimeListElems.Count(element => element is { IsUser: false, Cost: > 0, IsPurchased: true });

    public void UnlockAllGallerySlimes()
    {
        foreach (var element in SlimeListElems) element.Purchase(force: false);
    }

    /// <summary>The slime's icon; none when it can't be read.</summary>
    public SKImage? GetSlimeImage(string name)
    {
        if (slimeImages.TryGetValue(name, out var image)) return image;
        return slimeImages[name] = LoadImage(name);
    }

    private void Add(SlimeUIElement element)
    {
        SlimeListElems.Add(element);
        nameToSlimeDict[element.Name] = element;
        if (element.Uuid.Length > 0) uuidToSlimeDict[element.Uuid] = element;
    }

    private void AddUserLines()
    {
        List<string> own = [], gifts = [], quests = [];
        foreach (string name in GameUtils.GetFileList(SlimeStorage.GetPersistentFilePath(), ["slm"], sortMode: -1).Select(file => Path.GetFileNameWithoutExtension(file)!).Order(StringComparer.Ordinal))
            if (SlimeUIElement.ParseName(name, out _, out _, out bool isLocal, out bool isQuest, out _, out _))
                (isLocal ? isQuest ? quests : own : gifts).Add(name);
        quests.Reverse();
        Lines.AddRange(["!My Slimes;icons/slime-jar", .. own]);
        if (gifts.Count > 0) Lines.AddRange(["!Gifts from Friends;prizes/gift", .. gifts]);
        Lines.AddRange(["!Zo-Zo's Slimes;icons/mixing-bowl", .. quests]);
    }

    /// <summary>Slimes for special modes come last and are never shown.</summary>
    private void AddBuiltInLines()
    {
        var file = GameUtils.ReadFromFile(Stage.Current.Assets.PathTo(BuiltIn));
        if (!file.IsSuccess) Log.Error($"The built-in slimes can't be listed: {file.Error}");
        string[] lines = file.Text.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries);
        string[] hidden = [.. lines.Where(SlimeStorage.IsSlimeInternal).Order(StringComparer.Ordinal)];
        Lines.AddRange(lines.Except(hidden));
        if (hidden.Length > 0) Lines.AddRange(["!Hidden - Development;icons/slime-jar&", .. hidden.Select(line => line + Hidden)]);
    }

    public static SlimeUIElement ReadLine(string line)
    {
        string[] fields = line.Replace(Hidden.ToString(), "").Split(';');
        string name = Path.GetFileName(fields[0].Trim());
        if (name.EndsWith(".slm", StringComparison.Ordinal)) name = name[..^4];
        int cost = fields.Length > 1 && fields[1].Trim().Length > 0 ? int.Parse(fields[1], CultureInfo.InvariantCulture) : 0;
        return new SlimeUIElement(name, cost, canister: fields.ElementAtOrDefault(2) ?? "", isDeletionAllowed: File.Exists(SlimeStorage.GetPersistentFname(name)));
    }

    private static SKImage? LoadImage(string name)
    {
        string own = SlimeStorage.GetPersistentIconFname(name);
        string path = File.Exists(own) ? own : SlimeStorage.GetAssetIconFname(name);
        var file = GameUtils.ReadFromFile(path);
        if (file.IsSuccess) return SKImage.FromEncodedData(file.Data);
        if (!SlimeStorage.IsSlimeInternal(name)) Log.Warning($"Error loading icon file - {path}: {file.Error}");
        return null;
    }
}
