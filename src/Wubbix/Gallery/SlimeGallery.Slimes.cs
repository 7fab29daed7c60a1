using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>The shelves with slimes.</summary>
public sealed partial class SlimeGallery
{
    private const string Mine = "My Slimes", Gifts = "Gifts from Friends", Recipes = "Zo-Zo's Slimes";

    /// <summary>The bows on gifts reach up to the heading.</summary>
    private const float RoomForBows = 18;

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
        page.List.AddStaticItem(GallerySign.Build(title, icon, title == Gifts ? RoomForBows : 0));
        if (title != Mine) return null;
        page.List.AddStaticItem(BuildCreateButton());
        var row = new GallerySlimeRowData { Elements = { null } };
        page.List.AddDynamicItem(row);
        return row;
    }

    /// <summary>Stands in the first place of the shelf below it, so it takes no room.</summary>
    private Node BuildCreateButton() => new("CreateButtonHolder", Rect.Top(0))
    {
        new Node("CreateButton", Rect.Top(JarView.Width, JarView.Height + 20).PivotAt(.5f, .5f).Shift(-GallerySlimeRow.JarDistance, JarView.Height / 2 - 10 - GallerySlimeRow.Height + GallerySlimeRow.BoardHeight))
        {
            new Button(static () => WubbixManager.Instance?.OpenCreator()), new ButtonSound(),
            new Node("Jar", Rect.Top(JarView.Width, JarView.Height)) { new Image("gallery/jar-cream") { Style = PictureStyle.WithEdge(6, 220) } },
            new Node("Plus", Rect.Top(84, 84).PivotAt(.5f, .5f).Shift(0, -82)) { new Image("marks/plus") },
            new Node("Name", Rect.Bottom(134, 34).Shift(0, -8)) { new Paper(PaperStyle.Round(Palette.Tomato, Palette.DeepTomato)), new Node("Text", Rect.Fill(0, 0, 0, 4)) { new Label("New slime", new TextStyle(14) { Weight = 142, Color = Palette.Paper }) } },
        },
    };

    /// <summary>Throws a slime away, after a question.</summary>
    public void AskToDelete(SlimeUIElement element) => deleteQuestion.Ask(element, () =>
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
