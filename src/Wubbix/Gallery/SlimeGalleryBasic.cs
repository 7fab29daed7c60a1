using System.Diagnostics;
using System.Globalization;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>All slimes that the player can switch to: own ones, gifts, those of quests, and the built-in ones.</summary>
public sealed class SlimeGalleryBasic
{
    private const string BuiltIn = "SlimeList.txt";

    // What lines begin with, and the end of those that no shelf shows.
    private const char Header = '!', Comment = '#', Hidden = '&';

    private readonly Dictionary<string, SlimeUIElement> nameToSlimeDict = [];
    private readonly Dictionary<string, SlimeUIElement> uuidToSlimeDict = [];
    private readonly Dictionary<string, SKImage?> slimeImages = [];

    public SlimeGalleryBasic()
    {
        long start = Stopwatch.GetTimestamp();
        CreateSlimeList();
        Log.Message(string.Create(CultureInfo.InvariantCulture, $"........ SlimeGallery.Start(CreateSlimeList): {Stopwatch.GetElapsedTime(start).TotalSeconds:0.000}"));
    }

    public static SlimeGalleryBasic Instance => Stage.Current.One<SlimeGalleryBasic>();

    /// <summary>Another list whenever the slimes may be others than before.</summary>
    public List<SlimeShelf> Shelves { get; private set; } = [];

    /// <summary>Those of all shelves.</summary>
    public List<SlimeUIElement> SlimeListElems { get; } = [];

    /// <summary>The player can give hearts.</summary>
    public static bool IsLikeEnabled => FirebaseHelper.GetBool("GalleryLikeEnabled", false);

    /// <summary>Reads the folders anew.</summary>
    public void CreateSlimeList()
    {
        Shelves = [];
        SlimeListElems.Clear();
        nameToSlimeDict.Clear();
        uuidToSlimeDict.Clear();
        ListPlayersSlimes();
        foreach (string line in BuiltInLines())
        {
            if (line.TrimStart() is [Header, ..]) Shelves.Add(ReadHeader(line));
            else if (line.TrimStart() is not [Comment, ..]) Add(ReadLine(line));
        }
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
        Shelves[^1].Slimes.Add(element);
        SlimeListElems.Add(element);
        nameToSlimeDict[element.Name] = element;
        if (element.Uuid.Length > 0) uuidToSlimeDict[element.Uuid] = element;
    }

    /// <summary>Each is a file, which may have any name.</summary>
    private void ListPlayersSlimes()
    {
        List<SlimeUIElement> own = [], gifts = [], quests = [];
        foreach (string name in GameUtils.GetFileList(SlimeStorage.GetPersistentFilePath(), ["slm"], sortMode: -1).Select(file => Path.GetFileNameWithoutExtension(file)!).Order(StringComparer.Ordinal))
            if (SlimeUIElement.ParseName(name, out _, out _, out bool isLocal, out bool isQuest, out _, out _))
                (isLocal ? isQuest ? quests : own : gifts).Add(new(name, isDeletionAllowed: true));
        quests.Reverse();
        List("My Slimes", "icons/slime-jar", own);
        if (gifts.Count > 0) List("Gifts from Friends", "prizes/gift", gifts);
        List("Zo-Zo's Slimes", "icons/mixing-bowl", quests);
    }

    private void List(string title, string icon, List<SlimeUIElement> slimes)
    {
        Shelves.Add(new(title, icon, IsHidden: false));
        slimes.ForEach(Add);
    }

    /// <summary>Headers ("!title;icon") and slimes ("name;cost;canister") in the order of the shelves. Those for special modes come last and are never shown.</summary>
    private static IEnumerable<string> BuiltInLines()
    {
        var file = GameUtils.ReadFromFile(Stage.Current.Assets.PathTo(BuiltIn));
        if (!file.IsSuccess) Log.Error($"The built-in slimes can't be listed: {file.Error}");
        string[] lines = file.Text.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries);
        string[] hidden = [.. lines.Where(SlimeStorage.IsSlimeInternal).Order(StringComparer.Ordinal)];
        return [.. lines.Where(static line => !SlimeStorage.IsSlimeInternal(line)), "!Hidden - Development;icons/slime-jar&", .. hidden.Select(static line => line + Hidden)];
    }

    private static SlimeShelf ReadHeader(string line)
    {
        string[] fields = line.Replace(Header.ToString(), "").Replace(Hidden.ToString(), "").Split(';', StringSplitOptions.TrimEntries);
        return new(fields[0], fields.ElementAtOrDefault(1) ?? "", line.EndsWith(Hidden));
    }

    private static SlimeUIElement ReadLine(string line)
    {
        string[] fields = line.Replace(Hidden.ToString(), "").Split(';');
        string name = fields[0].Trim();
        int cost = fields.Length > 1 && fields[1].Trim().Length > 0 ? int.Parse(fields[1], CultureInfo.InvariantCulture) : 0;
        // Only developers see those that no shelf shows; few of them have a picture.
        string extraLabel = line.EndsWith(Hidden) ? $"[ {name} ]" : "";
        return new SlimeUIElement(name, cost, extraLabel, fields.ElementAtOrDefault(2) ?? "");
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
