/*
 * Holds the names of a stage's elements in three lists and resolves them through CreateData when
 * asked. Nothing is cached, so each call looks the elements up anew.
 */
namespace Wubbix.Progress;

/// <summary>One stage of an album that is collected stage by stage.</summary>
public sealed class AlbumStage
{
    public List<string> Protos { get; init; } = [];
    public List<string> Decos { get; init; } = [];
    public List<string> Colors { get; init; } = [];
    public CreateData.ColorSet ColorSet { get; init; }

    public bool ContainsElement(string name) => Protos.Contains(name) || Decos.Contains(name) || Colors.Contains(name);

    /// <summary>The stage's elements by name.</summary>
    public Dictionary<string, CreateElement> GetLevelElements()
    {
        // Keyed by name alone: a name in two lists keeps the later one's element, with colours
        // after decos after protos. Names that CreateData doesn't know are left out.
        var elements = new Dictionary<string, CreateElement>();
        Add(Protos, CreateElement.ElemType.proto);
        Add(Decos, CreateElement.ElemType.deco);
        Add(Colors, CreateElement.ElemType.color);
        return elements;

        void Add(List<string> names, CreateElement.ElemType type)
        {
            foreach (string name in names)
                if (CreateData.Instance.GetElement(type, name) is { } element) elements[name] = element;
        }
    }

    /// <summary>
    /// Counts a name once even if several lists hold it.
    /// </summary>
    public int GetUnlockedCount() => GetLevelElements().Values.Count(element => !element.IsLockedInAlbum);
}
