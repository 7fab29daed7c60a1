/*
 * Shows the stored UserLevel in a heart and the collected share of the album's cards in a bar.
 * Show refreshes everything: it hides the panel when the level mode is 0, otherwise it counts the
 * cards and passes the result to SetFraction. PromoteLevel stores a new level and redraws the
 * heart, but leaves the bar as it is. Pressing the panel opens the locked stage message.
 */
using Wubbix.Gallery;

namespace Wubbix.Progress;

/// <summary>The level of the player's album, as a heart with a number, and how much of it is collected.</summary>
public sealed partial class LevelPanel : Component
{
    private const float EaseSeconds = .5f, PulseScale = 1.5f;

    private readonly Node heartIcon, fraction;
    private readonly Bar fill = new() { Color = Palette.Rose };
    private readonly Label fractionText = new(new TextStyle(13) { Weight = 145 }), levelText = new(new TextStyle(17) { Weight = 160, Color = Palette.Paper });

    private LevelPanel()
    {
        // The central pivot makes Pulse swell the heart around its middle.
        heartIcon = new Node("HeartIcon", Rect.Left(58, 58).PivotAt(.5f, .5f).Shift(4, 0))
        {
            new Image("marks/heart"), new Node("LevelText", Rect.Fill(0, 0, 0, 4)) { levelText },
        };
        fraction = new Node("FractionText", Rect.Fill()) { fractionText };
    }

    /// <summary>None until the top bar is there.</summary>
    public static LevelPanel? Instance => Stage.Current.Scenes.Get<LevelPanel>();

    public static LevelPanel Build()
    {
        var panel = new LevelPanel();
        _ = new Node("LevelPanel", Rect.Centre(150, 44))
        {
            panel, new Paper(PaperStyle.Pill), new Button(panel.ShowLevelLockedPanel), new ButtonSound(),
            new Node("Fill", Rect.Right(104, 24).Shift(-10, 0)) { panel.fill, panel.fraction },
            panel.heartIcon,
        };
        return panel;
    }

    public void Show()
    {
        Node.Active = GetLevelMode() > 0;
        UpdateUI();
        if (!Node.Active) return;
        var (collected, all) = CountCards();
        SetFraction(collected, all);
    }

    /// <summary>Those of the stages that the player has reached.</summary>
    public static (int Collected, int All) CountCards()
    {
        // Levels add up: at UserLevel 2, album cards assigned to levels 0, 1 and 2 all count, and
        // the unlocked ones among them are the collected part.
        var cards = CreateData.Instance.Elements.FindAll(static element => element.IsAlbumElement && element.LevelAssigned <= UserLevel);
        return (cards.Count(static card => !card.IsLockedInAlbum), cards.Count);
    }

    /// <summary>Players count from 1 in the first mode.</summary>
    public void UpdateUI() => levelText.Text = (UserLevel + (GetLevelMode() == 1 ? 1 : 0)).ToString();

    public void PromoteLevel(int newLevel)
    {
        AppManager.CrashlyticsLog($"Promoting to level: {newLevel}");
        // Stored before UpdateUI, which reads the level back for the text.
        UserLevel = newLevel;
        Pulse(heartIcon);
        UpdateUI();
    }

    public void SetFraction(int numerator, int denominator)
    {
        fractionText.Text = $"{numerator}/{denominator}";
        if (numerator == 0)
        {
            // A fill still running would write over the 0 set next. Returning here also keeps 0/0
            // away from the division below.
            Tween.CancelAll(Node);
            fill.Value = 0;
            return;
        }
        Pulse(fraction);
        // Starts from the bar's present value, so the fill goes on from where it stands. The cast
        // keeps the fraction: 3 of 4 gives .75, where whole numbers would give 0.
        Tween.Value(Node, fill.Value, (float)numerator / denominator, EaseSeconds, value => fill.Value = value, EaseFunc.SineEaseIn);
    }

    public void ShowLevelLockedPanel() => StageLockedPanel.Instance?.Show(showTitle: false);

    protected override void OnCreate()
    {
        // A second panel is logged but not stopped, unlike a second Economics, which throws.
        if (Instance != this) Log.Error("Muliple LevelPanel instances detected");
        UpdateUI();
    }

    /// <summary>
    /// Jumps to 1.5 times the size and eases back to 1, so the node ends at its normal scale.
    /// </summary>
    private static void Pulse(Node node) => Tween.Value(node, PulseScale, 1, EaseSeconds, scale => node.Scale = scale, EaseFunc.SineEaseIn);
}
