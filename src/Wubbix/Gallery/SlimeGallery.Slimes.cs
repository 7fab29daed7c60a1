/*
 * Turns the shelves of SlimeGalleryBasic into signs, buttons and rows on the pages for own slimes,
 * recipes and built-in ones. KeepUpWithSlimes looks each frame, and whenever the pages are filled,
 * whether there is a new list of shelves, and if so CreateSlimeList builds the three pages afresh.
 * The title of a shelf decides its page and its button. AddHeader begins a shelf, and the loop in
 * CreateSlimeList then packs the slimes into rows.
 */
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>The shelves with slimes.</summary>
public sealed partial class SlimeGallery
{
    /// <summary>
    /// Compared letter by letter with the titles of the shelves; a title that matches none of these
    /// lands among the built-in slimes.
    /// </summary>
    private const string Mine = "My Slimes", Gifts = "Gifts from Friends", Recipes = "Zo-Zo's Slimes";

    /// <summary>Empty ones show how much room there is.</summary>
    private const int ShelvesInView = 4;

    /// <summary>The bows on gifts reach up to the heading.</summary>
    private const float RoomForBows = 18;

    private static readonly TextStyle ShelfButtonName = new(14) { Weight = 142, Color = Palette.Paper };

    private List<SlimeShelf>? shown;

    /// <summary>Slimes come and go, also while the gallery is open.</summary>
    private void KeepUpWithSlimes()
    {
        // Compares the list objects and not what is in them: a change shows up when Shelves hands
        // out another list. At first shown is null, which leads to the first build.
        if (shown != SlimeGalleryBasic.Instance.Shelves) CreateSlimeList();
    }

    /// <summary>Fills the pages with the slimes that there are now.</summary>
    private void CreateSlimeList()
    {
        shown = SlimeGalleryBasic.Instance.Shelves;
        foreach (var group in (Group[])[Group.User, Group.Quest, Group.Premade]) pages[group].List.Clear();
        // The signs these entries point to went with the cleared list, so entries and buttons must
        // go too.
        premadeHeaders.Clear();
        premadeButtons.DestroyChildren();
        foreach (var shelf in shown)
        {
            if (shelf.IsHidden && !DebugPanel.IsDeveloper) continue;
            var list = pages[GroupOf(shelf.Title)].List;
            var row = AddHeader(list, shelf);
            foreach (var slime in shelf.Slimes)
            {
                // Begins a row when there is none or the last one is full. If Places were 3, five
                // slimes after a button would make one row of the button and two slimes, and one
                // of three. The row joins the list first and is filled afterwards.
                if (row is null or { Elements.Count: GallerySlimeRow.Places }) list.AddDynamicItem(row = new());
                row.Elements.Add(slime);
            }
            // There is a place for gifts before the first one comes.
            if (shelf.Title == Mine && !shown.Exists(static other => other.Title == Gifts)) AddHeader(list, new(Gifts, "prizes/gift", IsHidden: false));
        }
        // Adds empty shelves up to ShelvesInView: a page with three rows gets one more, one with
        // four or more gets none.
        foreach (var group in (Group[])[Group.User, Group.Quest])
            while (pages[group].List.RowCount < ShelvesInView) pages[group].List.AddDynamicItem(new GallerySlimeRowData());
    }

    private static Group GroupOf(string title) => title switch
    {
        Mine or Gifts => Group.User,
        Recipes => Group.Quest,
        _ => Group.Premade,
    };

    /// <returns>The row that the next slime goes to, if it has begun already.</returns>
    private GallerySlimeRowData? AddHeader(FastScroller list, SlimeShelf shelf)
    {
        // The sign is also what a premade button scrolls to, so the same node goes to the list and
        // to AddPremadeButton.
        var sign = GallerySign.Build(shelf.Title, shelf.Icon, shelf.Title == Gifts ? RoomForBows : 0);
        list.AddStaticItem(sign);
        if (GroupOf(shelf.Title) == Group.Premade && !shelf.IsHidden) AddPremadeButton(shelf, sign);
        var button = shelf.Title switch { Mine => BuildCreateButton(), Gifts => BuildGiftButton(), Recipes => BuildQuestButton(), _ => null };
        // No button means no row yet, so the first slime begins one.
        if (button is null) return null;
        list.AddStaticItem(button);
        // The null keeps the first place free, where the button stands.
        var row = new GallerySlimeRowData { Elements = { null } };
        list.AddDynamicItem(row);
        return row;
    }

    private static Node BuildCreateButton() => BuildShelfButton("CreateButton", new("New slime", ShelfButtonName), static () => WubbixManager.Instance?.OpenCreator(),
        new Node("Jar", Rect.Bottom(JarView.Width, JarView.Height)) { new Image("gallery/jar-cream") { Style = PictureStyle.WithEdge(6, 220) } },
        new Node("Plus", Rect.Bottom(84, 84).PivotAt(.5f, .5f).Shift(0, 52)) { new Image("marks/plus") });

    private static Node BuildGiftButton() => BuildShelfButton("OpenGiftButton", new("Open a gift", ShelfButtonName), static () => GiftReceiver.Instance?.OpenCopied(),
        new Node("Gift", Rect.Bottom(148, 148).PivotAt(.5f, .5f).Shift(0, 68)) { new Image("prizes/gift") });

    /// <summary>Stands in the first place of the shelf below it, so it takes no room.</summary>
    private static Node BuildShelfButton(string name, Label text, Action press, params Node[] look)
    {
        const float Height = JarView.Height + 20;
        // With the pivot in the middle, half the height cancels out: the button's lower edge lies
        // at BoardHeight - Height of the row, which is the top of the board if the row begins
        // where the holder does. Sideways it is one JarDistance left of the middle, the first
        // place.
        var button = new Node(name, Rect.Top(JarView.Width, Height).PivotAt(.5f, .5f).Shift(-GallerySlimeRow.JarDistance, Height / 2 - GallerySlimeRow.Height + GallerySlimeRow.BoardHeight)) { new Button(press) { Margin = 30 }, new ButtonSound() };
        foreach (var piece in look) button.Add(piece);
        button.Add(new Node("Name", Rect.Bottom(134, 34).PivotAt(.5f, .5f).Shift(0, -11))
        {
            new Paper(PaperStyle.Round(Palette.Tomato, Palette.DeepTomato)),
            new Node("Text", Rect.Fill(0, 0, 0, 4)) { text },
        });
        // The holder has no height, so the row that follows begins at the same line and the button
        // lies over it.
        return new(name + "Holder", Rect.Top(0)) { button };
    }

    /// <summary>Throws a slime away, after a question.</summary>
    public void AskToDelete(SlimeUIElement element) => DeleteQuestion.Instance!.Ask(element, () =>
    {
        // A refusal is told to the player's side through OnDeleteDisabled. Only after a real
        // deletion, and only if the pet is wearing this very slime, does Become run for it.
        if (!Slimer.Instance!.DeleteSlime(element)) Slimer.Instance.OnDeleteDisabled();
        else if (element.Name == WubbixManager.CurrentSlime) Become(element);
    });
}
