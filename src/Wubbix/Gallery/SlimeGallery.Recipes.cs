/*
 * Leads to the recipe quest from an introduction, from a button on the recipe shelf and from a
 * tile among the games. NameNextRecipe writes the same level to shelf and tile. ShowQuestLevel
 * runs whenever the pages are filled, after the shelves, and shows either the introduction or the
 * list.
 */
using Wubbix.Challenges;

namespace Wubbix.Gallery;

/// <summary>The ways to the recipe quest, here and among the games.</summary>
public sealed partial class SlimeGallery
{
    private static readonly TextStyle Number = new(18) { Weight = 155 };

    private readonly Label questLevelNumber = new(Number with { Size = 20 });
    /// <summary>
    /// Replaced with each new shelf button, whereas the tile's label above lives as long as the
    /// gallery. These first ones let NameNextRecipe run before there is a button.
    /// </summary>
    private Label questLevelNumberTab = new(Number), questButtonName = new(ShelfButtonName);
    private readonly Node questIntro;

    private static void PlayQuest() => QuestManager.Instance?.OnPlayFromGallery();

    /// <summary>New players see what it is about instead of an empty shelf.</summary>
    private void ShowQuestLevel()
    {
        NameNextRecipe();
        // Only at level 1, and unless the setting says otherwise. The list is switched to the
        // opposite, so the two never show together.
        questIntro.Active = QuestManager.GetCurrentDisplayLevel() == 1 && FirebaseHelper.GetInt("GalleryQuestIntro", 1) == 1;
        pages[Group.Quest].Scroll.Node.Active = !questIntro.Active;
    }

    /// <summary>Whoever has cooked all keeps the star.</summary>
    private void NameNextRecipe()
    {
        bool isAnyLeft = !QuestManager.IsAllCooked;
        // With all cooked the text is empty, which leaves the star without a number.
        questLevelNumber.Text = questLevelNumberTab.Text = isAnyLeft ? QuestManager.GetCurrentDisplayLevel().ToString() : "";
        questButtonName.Text = isAnyLeft ? "Next recipe" : "All cooked!";
    }

    /// <summary>
    /// Starts hidden; ShowQuestLevel decides when it is seen.
    /// </summary>
    private static Node BuildQuestIntro() => new Node("QuestIntro", Rect.Fill())
    {
        GallerySign.Build("Slime recipes", "icons/mixing-bowl"),
        new Node("Question", Rect.Top(400, 40).PivotAt(.5f, .5f).Shift(0, -98)) { new Label("Can you copy a slime?", new TextStyle(19) { Weight = 140 }) },
        new Node("Jar", Rect.Top(295, 212).PivotAt(.5f, .5f).Shift(0, -248)) { new JarView { Slime = "lemonade" } },
        new Node("Arrow", Rect.Top(60, 70).PivotAt(.5f, .5f).Shift(0, -402)) { new Paper(new PaperStyle(static sheet => sheet.Line("M0 -28V28M-22 6L0 28L22 6", Palette.DeepApricot, 13))) },
        new Node("Bowl", Rect.Top(214, 214).PivotAt(.5f, .5f).Shift(0, -546)) { new Image("icons/mixing-bowl") },
        PaperButton.Primary("TryButton", Rect.Top(330, 92).PivotAt(.5f, .5f).Shift(0, -750), "Try it!", PlayQuest),
    }.Hidden();

    /// <summary>Stands in the first place of the shelf below it, so it takes no room.</summary>
    private Node BuildQuestButton()
    {
        (questLevelNumberTab, questButtonName) = (new(Number), new(ShelfButtonName));
        // The new labels are still blank, so they are named here, after the fields point to them;
        // the shelves may be rebuilt without a call to ShowQuestLevel.
        NameNextRecipe();
        // ChangeGroup looks for "ListQuestButton" and the "Bowl" in it by name to make the bowl
        // hop.
        return BuildShelfButton("ListQuestButton", questButtonName, PlayQuest,
            new Node("Bowl", Rect.Bottom(150, 150).PivotAt(.5f, .5f).Shift(0, 66)) { new Image("icons/mixing-bowl") },
            LevelStar.Build(Rect.Bottom(70, 70).PivotAt(.5f, .5f).Shift(72, 116), questLevelNumberTab));
    }

    /// <summary>
    /// Enters by OnPlayFromFunArea, while the shelf and the introduction use OnPlayFromGallery.
    /// </summary>
    private Node BuildQuestTile() => FunTile.Build("FunRecipes", "Slime recipes", FunTile.WideWidth, new(0xFFFFE7A6), new(0xFFFFEFC4), new("Art", Rect.Centre(0, 0).Shift(0, 26))
    {
        new Node("Bowl", Rect.Centre(148, 148)) { new Image("icons/mixing-bowl") }, LevelStar.Build(Rect.Centre(84, 84).Shift(104, 32), questLevelNumber),
    }, static () => QuestManager.Instance?.OnPlayFromFunArea());
}
