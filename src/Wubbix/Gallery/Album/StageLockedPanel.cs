/*
 * Shows the player's album stage and how many cards are collected, as a popup with a bar. Show
 * fills in the texts and the bar from LevelPanel before it opens the popup, so they are up to date
 * each time. Both buttons go through ClosePanel, which also scrolls the album to the player's
 * stage.
 */
namespace Wubbix.Gallery;

/// <summary>Says that a card belongs to a stage of the album that isn't open yet, and how far the player is.</summary>
public sealed class StageLockedPanel : Panel
{
    private readonly Label levelText = new(new TextStyle(22) { Weight = 155, Color = Palette.Paper, Outline = Palette.DeepTomato, OutlineWidth = 60 });
    private readonly Label fractionText = new(new TextStyle(14) { Weight = 140 }), ppText = new(new TextStyle(17) { Weight = 135, Wrap = true, LineHeight = 1.65f });
    private readonly Bar fillImage = new() { Color = Palette.Marigold };
    /// <summary>
    /// Holds the sentence about the next stage; Show turns it on or off.
    /// </summary>
    private readonly Node title;

    private StageLockedPanel() => title = new("PPText", Look.At(300, 96, 400, 70)) { ppText };

    private static PopupLook Look { get; } = new("Not yet!", 540, 320) { Width = 468, RibbonWidth = 320, PetMood = "sad" };

    /// <summary>None before the main scene is there.</summary>
    public static StageLockedPanel? Instance => Stage.Current.Scenes.Get<StageLockedPanel>();

    public static Node Build()
    {
        var panel = new StageLockedPanel();
        return PopupFrame.Build("StageLockedPanel", Look, panel,
            panel.title,
            new("HeartIcon", Look.At(150, 182, 92, 92)) { new Image("marks/heart"), new Node("LevelText", Rect.Fill(0, 0, 0, 6)) { panel.levelText } },
            new("FillMask", Look.At(346, 172, 276, 34)) { panel.fillImage },
            new("FractionText", Look.At(346, 206, 200, 24)) { panel.fractionText },
            PaperButton.Primary("OkButton", Look.At(300, 320, 230, 80), "Okay", panel.ClosePanel),
            PaperButton.Close(Look.At(528, 10, 66, 66), panel.ClosePanel));
    }

    /// <param name="showTitle">Says what to do; else only the player's stage is shown.</param>
    public void Show(bool showTitle)
    {
        // Set on each call, as the same panel serves both uses.
        title.Active = showTitle;
        Get<PopupFrame>()!.Title = showTitle ? Look.Title : "Your album";
        // Mode 1 shows one stage more than UserLevel: with UserLevel 3 it shows 4, while mode 2
        // shows 3.
        int stage = LevelPanel.UserLevel + (LevelPanel.GetLevelMode() == 1 ? 1 : 0);
        levelText.Text = stage.ToString();
        RefreshLevelToken();
        var (collected, all) = LevelPanel.CountCards();
        fractionText.Text = $"{collected}/{all}";
        // The cast keeps the fraction, as 12 of 48 would be 0 in whole numbers and not .25.
        // Without cards the bar is empty, since 0 / 0 would give NaN.
        fillImage.Value = all == 0 ? 0 : (float)collected / all;
        Show();
    }

    /// <summary>Names the stage that comes next.</summary>
    public void RefreshLevelToken() => ppText.Text = $"Collect more cards to unlock Stage {LevelPanel.UserLevel + (LevelPanel.GetLevelMode() < 2 ? 2 : 1)}";

    /// <summary>
    /// Used by the buttons in place of Hide, which alone wouldn't scroll the album.
    /// </summary>
    public void ClosePanel()
    {
        Hide();
        SlimeGallery.Instance?.ScrollToAlbumHeader(LevelPanel.UserLevel, immediate: false);
    }
}
