/*
 * Lets the player pick a year, or a month, from a ring of entries that slides past a fixed middle.
 * Build makes five items, and Refresh hands the entries round among them, drawing everything from
 * pos, the place on the ring that is now in the middle. Arrows, wheel and finger change selectedIx
 * through Select; Update then lets pos follow, unless a finger holds the ring. Build, and that of
 * the agree button, must run before OnCreate or InitMonthData, since both end in Refresh, which
 * writes to their nodes.
 */
using System.Globalization;

namespace Wubbix.Services;

/// <summary>Years of birth that slide through the layers of a birthday cake. The player has to choose one: it begins between two.</summary>
internal sealed partial class AgeSelector(AgreeButton agree) : Component, IUpdated
{
    public enum ScrollDir
    {
        Horizontal = 0,
        Vertical = 1,
    }

    private const string Placeholder = "---";
    /// <summary>
    /// One item more than can be seen waits at each end. Ages 2 to 100 give 99 years, so with the
    /// placeholder the ring has 100 entries.
    /// </summary>
    private const int VisibleCount = 3, ItemCount = VisibleCount + 2, OldestPlayer = 100, YoungestPlayer = 2;

    /// <summary>Board units to the next year above and below: the icing leaves less room. Then the letters in the middle and beside it.</summary>
    private const float Above = 84, Below = 108, Large = 50, Small = 27;

    /// <summary>Share of the remaining way in each thirtieth of a second.</summary>
    private const float Speed = .25f;

    private static readonly TextStyle Letters = new(Large) { Weight = 155 };
    private static readonly SkiaSharp.SKColor OnCake = new(0xFFA96A3C), Unchosen = new(0xFFA98C79);

    /// <summary>
    /// Highlight ends dark and falls back to Normal by itself; Reset goes there directly, so that a
    /// new choice puts the glow out.
    /// </summary>
    private static readonly Choreography Glows = new Choreography().Start("Normal", new Clip().Opacity(0, 0))
        .On("Highlight", new Clip().Opacity(0, 0).Opacity(.15f, 1).Opacity(.4f, .3f).Opacity(.6f, 1).Opacity(1, 0)).Then("Normal")
        .On("Reset", name: "Normal");

    private static readonly Clip Nudge = new Clip().Scale(.12f, 1.1f).Scale(.25f, 1).Scale(.4f, 1.1f).Scale(.55f, 1);

    private readonly List<(string Label, int Value)> entries = [];
    private readonly (Node Node, Label Label, Group Group)[] items = new (Node, Label, Group)[ItemCount];
    private readonly Animator animator = new(Glows);
    private Node later = null!, earlier = null!;
    private int selectedIx, defIx;
    /// <summary>
    /// Fractional index of what is in the middle: 17.5 is halfway between entries 17 and 18. It is
    /// kept from 0 to below the count.
    /// </summary>
    private float pos;

    public AgreeButton Agree => agree;
    public PinnedFace? Pet { get; set; }

    /// <summary>Which way the entries slide.</summary>
    public ScrollDir Direction { get; init; } = ScrollDir.Vertical;

    /// <summary>A second choice that the player has to make before going on.</summary>
    public AgeSelector? ExtraSelector { get; set; }

    public Node Build(Rect place, Rect later, Rect earlier)
    {
        var years = new Node("Scroller", Rect.Fill());
        for (int i = 0; i < ItemCount; i++)
        {
            var (label, group) = (new Label("", Letters), new Group());
            items[i] = (new("Item", Rect.Centre(280, 70)) { group, label }, label, group);
            years.Add(items[i].Node);
        }
        // The ring runs from late to early, so the upper arrow goes back an index and the lower
        // one forward.
        this.later = AgeSelectorButton.Build("LaterButton", later, 0, Prev);
        this.earlier = AgeSelectorButton.Build("EarlierButton", earlier, 180, Next);
        agree.TooEarly = OnAgreeOverlay;
        return new("YearSelector", Rect.Fill())
        {
            new Node("Cake", place) { this, new TouchArea(), new Paper(BirthdayCake.Cake), new Node("Candle", Rect.Centre(40, 92).Shift(0, 206)) { new Image("minigames/cake/candle") }, new Node("Glow", Rect.Centre(344, 132)) { animator, new Paper(BirthdayCake.Glow) }, new Node("Chosen", Rect.Centre(312, 108)) { new Paper(BirthdayCake.Chosen) }, years },
            this.later, this.earlier,
        };
    }

    public bool IsValidResult() => selectedIx != defIx;

    /// <summary>-1 while nothing is chosen.</summary>
    public int GetSelectedValue()
    {
        // This is only logged: the placeholder's -1 is still returned, so ask IsValidResult first.
        if (!IsValidResult()) Log.Error("Invalid value selected: " + entries[selectedIx].Label);
        return entries[selectedIx].Value;
    }

    /// <summary>Offers the months instead of the years.</summary>
    public void InitMonthData()
    {
        // The old entries must go first, as AddPlaceholder takes its index from the count; here it
        // becomes 0.
        entries.Clear();
        AddPlaceholder();
        for (int month = 12; month >= 1; month--) entries.Add((CultureInfo.InvariantCulture.DateTimeFormat.GetAbbreviatedMonthName(month), month));
        Begin();
    }

    public void Next() => Step(1);
    public void Prev() => Step(-1);

    /// <summary>Whoever wants to go on without a year is shown where to choose one.</summary>
    public void OnAgreeOverlay()
    {
        animator.Fire("Highlight");
        later.Play(Nudge);
        earlier.Play(Nudge);
        Pet?.React("surprised", 1);
    }

    public void Update()
    {
        if (isHeld) return;
        float way = selectedIx - pos, count = entries.Count;
        // Takes the shorter way round. With 100 entries, from 99 to 1 is -98; that rounds to -1
        // turn, which leaves 2 forward.
        way -= MathF.Round(way / count) * count;
        if (way == 0) return;
        // Close enough, pos gets the exact index, so that the way becomes 0 and the redrawing
        // stops. Until then it covers a quarter of the way in 1/30 s and about 13% in 1/60 s,
        // which keeps the pace the same at different frame rates.
        if (MathF.Abs(way) < .003f) pos = selectedIx;
        else pos = (pos + way * (1 - MathF.Pow(1 - Speed, Clock.Delta * 30)) + count) % count;
        Refresh();
    }

    protected override void OnCreate()
    {
        FillYears(GateManager.GetCurrentYear(), FirebaseHelper.GetInt("DefaultAgePos", 18));
        Begin();
    }

    private void FillYears(int thisYear, int defaultAge)
    {
        // With a default age of 18 in 2024, start is 2005, and the placeholder goes between 2006
        // and 2005, at index 17. A start outside the range becomes the youngest year, so that the
        // loop still meets it and adds the placeholder.
        int oldest = thisYear - OldestPlayer, youngest = thisYear - YoungestPlayer, start = thisYear - 1 - defaultAge;
        if (start < oldest || start > youngest) start = youngest;
        for (int year = youngest; year >= oldest; year--)
        {
            if (year == start) AddPlaceholder();
            entries.Add((year.ToString(CultureInfo.InvariantCulture), year));
        }
    }

    private void AddPlaceholder()
    {
        defIx = entries.Count;
        entries.Add((Placeholder, -1));
    }

    private void Begin()
    {
        pos = selectedIx = defIx;
        Refresh();
    }

    private void Step(int by)
    {
        Select(selectedIx + by);
        // The ring hasn't moved yet, Update does that; but the agree button has to know of the
        // choice now.
        Refresh();
    }

    private void Select(int entry)
    {
        // The remainder of a negative number is negative or 0, so the count is added and the
        // remainder taken again: -1 of 100 becomes 99.
        entry = (entry % entries.Count + entries.Count) % entries.Count;
        // A drag comes here with every movement, and the sound should be heard only when the entry
        // changes.
        if (entry == selectedIx) return;
        selectedIx = entry;
        animator.Fire("Reset");
        AudioManager.Instance.Play("AgeChange");
    }

    private void Refresh()
    {
        int middle = (int)MathF.Round(pos);
        for (int i = 0; i < ItemCount; i++)
        {
            // This can be -2 at one end of the ring and pass the count at the other; the remainder
            // taken for the label brings both back.
            int entry = middle + i - ItemCount / 2;
            float distance = entry - pos, share = Math.Min(1, MathF.Abs(distance));
            var (node, label, group) = items[i];
            label.Text = entries[(entry + entries.Count) % entries.Count].Label;
            label.Style = Letters with { Color = share > .5f ? OnCake : label.Text == Placeholder ? Unchosen : Palette.Ink };
            float away = distance * (distance > 0 ? Below : Above);
            node.Rect!.Position = Direction == ScrollDir.Vertical ? new(0, -away) : new(away, 0);
            node.Scale = 1 - share * (1 - Small / Large);
            // Full up to a distance of about .92 and gone from about 1.69. When pos passes a half,
            // the entry that comes or goes at the ends is 2.5 away, so nobody sees the items
            // change.
            group.Opacity = Math.Clamp(2.2f - 1.3f * MathF.Abs(distance), 0, 1);
        }
        // Without a second selector only this choice counts, because null isn't false.
        agree.IsReady = IsValidResult() && ExtraSelector?.IsValidResult() != false;
    }
}
