/*
 * Shows a small paper toast for a finished mission: it drops in, stays a while and peels off.
 * Build returns the node hidden; ShowNotification fills in the texts and switches the node off and
 * on, which makes OnEnable start the choreography and schedule its end. So being enabled, not
 * being called, is what plays the toast, and its content must be set before that.
 */
using System.Globalization;

namespace Wubbix.Collections;

/// <summary>Drops from under the top bar when a mission is done.</summary>
public sealed class DailyMissionNotification : Component
{
    /// <summary>
    /// ShownSeconds runs from the start of the drop, so it includes the .52 s of the entry.
    /// </summary>
    private const float Width = 300, Height = 82, ShownSeconds = 3;

    private static readonly PaperStyle Spot = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Height), new(0xFFA96B9C)));

    /// <summary>
    /// The toast falls from 130 above its place, overshoots by 10 at .18 s and settles at .26 s.
    /// The check mark is held at scale 0 until .3 s, so it pops up only after the toast has come to
    /// rest. Hide also switches the node off at its end.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .On("Show", new Clip()
            .Opacity(0, 0).Opacity(.05f, 1, EaseFunc.Linear)
            .Y(0, 130).Y(.18f, -10, EaseFunc.CubicEaseOut).Y(.26f, 0)
            .Of("Check").Scale(0, 0).Scale(.3f, 0).Scale(.42f, 1.3f, EaseFunc.CubicEaseOut).Scale(.52f, 1))
        .On("Hide", Motions.PeelOff(new(Width, Height)).ThenHide());

    private readonly Label titleText = new(new TextStyle(16) { Weight = 140, Color = Palette.Paper, Align = TextAlign.Left, SmallestSize = 11 });
    private readonly Label progressText = new(new TextStyle(15) { Weight = 150, Color = Palette.CoinTint, Align = TextAlign.Left });
    private readonly Image icon = new();
    private readonly Animator animator = new(Moves);

    public static DailyMissionNotification? Instance => Stage.Current.Scenes.Get<DailyMissionNotification>();

    public static Node Build()
    {
        var toast = new DailyMissionNotification();
        var node = new Node("DailyMissionNotification", Rect.Top(Width, Height).PivotAt(.5f, .5f).Shift(0, -212))
        {
            toast, toast.animator, new Paper(PaperStyle.Toast),
            new Node("Spot", Rect.Left(62, 62).Shift(12, 3)) { new Paper(Spot) },
            new Node("MissionIcon", Rect.Left(58, 58).Shift(14, 4)) { toast.icon },
            new Node("Message", Rect.Fill(88, 8, 34, 42)) { toast.titleText },
            new Node("ProgressText", Rect.Fill(88, 38, 30, 14)) { toast.progressText },
            new Node("Check", Rect.At(System.Numerics.Vector2.One, 44, 44).PivotAt(.5f, .5f).Shift(-2, -7)) { new Image("marks/check") },
        };
        node.Angle = 1.5f;
        return node.Hidden();
    }

    public void ShowNotification(MissionData data)
    {
        titleText.Text = data.Text;
        icon.Name = data.Icon;
        // The mission is done, so the full count stands on both sides, such as 5/5.
        progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{data.TimesToComplete}/{data.TimesToComplete}");
        // A second one begins anew.
        Node.Active = false;
        // Setting Active to true on a toast still showing would change nothing; only the step
        // through false makes OnEnable run again.
        Node.Active = true;
    }

    /// <summary>Also when a screen that had covered it is gone: the player sees it from the start.</summary>
    protected override void OnEnable()
    {
        animator.Fire("Show");
        GameUtils.DelayedActionInvoke(this, () => animator.Fire("Hide"), ShownSeconds);
    }
}
