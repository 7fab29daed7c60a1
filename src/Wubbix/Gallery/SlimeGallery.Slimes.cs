using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>The shelves with slimes.</summary>
public sealed partial class SlimeGallery
{
    private const string Mine = "My Slimes", Gifts = "Gifts from Friends", Recipes = "Zo-Zo's Slimes";

    /// <summary>The bows on gifts reach up to the heading.</summary>
    private const float RoomForBows = 18;

    private readonly Dictionary<string, Node> premadeHeaders = [];

    /// <summary>Fills the pages with the slimes that there are now.</summary>
    public void CreateSlimeList()
    {
        isListKnown = true;
        foreach (var group in (Group[])[Group.User, Group.Quest, Group.Premade]) pages[group].List.Clear();
        GalleryPage? page = null;
        GallerySlimeRowData? row = null;
        foreach (string line in SlimeGalleryBasic.Instance.Lines)
        {
            if (line.StartsWith('#')) continue;
            if (line.EndsWith(SlimeGalleryBasic.Hidden)) continue;
            if (line.StartsWith('!'))
            {
                string[] header = line[1..].Split(';');
                page = pages[GroupOf(header[0])];
                row = AddHeader(page, header[0], header[1]);
                continue;
            }
            if (row is null or { Elements.Count: GallerySlimeRow.Places }) page!.List.AddDynamicItem(row = new());
            row.Elements.Add(SlimeGalleryBasic.ReadLine(line));
        }
    }

    private static Group GroupOf(string title) => title switch
    {
        Mine or Gifts => Group.User,
        Recipes => Group.Quest,
        _ => Group.Premade,
    };

    /// <returns>The row that the next slime goes to, if it has begun already.</returns>
    private GallerySlimeRowData? AddHeader(GalleryPage page, string title, string icon)
    {
        var sign = GallerySign.Build(title, icon, title == Gifts ? RoomForBows : 0);
        page.List.AddStaticItem(sign);
        if (GroupOf(title) == Group.Premade) premadeHeaders[title] = sign;
        if (title is not (Mine or Recipes)) return null;
        page.List.AddStaticItem(title == Mine ? BuildCreateButton() : BuildQuestButton());
        var row = new GallerySlimeRowData { Elements = { null } };
        page.List.AddDynamicItem(row);
        return row;
    }

    private static Node BuildCreateButton() => BuildShelfButton("CreateButton", "New slime", static () => WubbixManager.Instance?.OpenCreator(),
        new Node("Jar", Rect.Bottom(JarView.Width, JarView.Height)) { new Image("gallery/jar-cream") { Style = PictureStyle.WithEdge(6, 220) } },
        new Node("Plus", Rect.Bottom(84, 84).PivotAt(.5f, .5f).Shift(0, 52)) { new Image("marks/plus") });

    /// <summary>Stands in the first place of the shelf below it, so it takes no room.</summary>
    private static Node BuildShelfButton(string name, string text, Action press, params Node[] look)
    {
        const float Height = JarView.Height + 20;
        var button = new Node(name, Rect.Top(JarView.Width, Height).PivotAt(.5f, .5f).Shift(-GallerySlimeRow.JarDistance, Height / 2 - GallerySlimeRow.Height + GallerySlimeRow.BoardHeight)) { new Button(press), new ButtonSound() };
        foreach (var piece in look) button.Add(piece);
        button.Add(new Node("Name", Rect.Bottom(134, 34).PivotAt(.5f, .5f).Shift(0, -11))
        {
            new Paper(PaperStyle.Round(Palette.Tomato, Palette.DeepTomato)),
            new Node("Text", Rect.Fill(0, 0, 0, 4)) { new Label(text, new TextStyle(14) { Weight = 142, Color = Palette.Paper }) },
        });
        return new(name + "Holder", Rect.Top(0)) { button };
    }

    /// <summary>Throws a slime away, after a question.</summary>
    public void AskToDelete(SlimeUIElement element) => DeleteQuestion.Instance!.Ask(element, () =>
    {
        Slimer.Instance!.DeleteSlime(element);
        if (element.Name == WubbixManager.CurrentSlime) Become(element);
    });

    /// <summary>The player's slimes are others than before.</summary>
    private void OnSlimesChanged()
    {
        isListKnown = false;
        if (Node.ActiveInScene) CreateSlimeList();
    }
}
