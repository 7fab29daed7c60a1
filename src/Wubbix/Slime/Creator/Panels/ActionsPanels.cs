/*
 * Announces ingredients on two panels that take turns, so that one can leave while the next
 * arrives. Two layouts are built hidden and kept by the number in their names; Choose shows one of
 * them. It has to run before the first EnterAction, which shows only the node around the layouts.
 * For each change, ExitAction comes before the next EnterAction, since both act on the current
 * panel.
 */
using System.Text.RegularExpressions;

namespace Wubbix.Slime;

/// <summary>Shows the ingredients one after the other, in the layout that remote configuration chooses by its number.</summary>
internal sealed partial class ActionsPanels
{
    private const string Fallback = "0";

    private readonly Dictionary<string, Layout> layouts;
    private Layout layout;
    private ActionPanel? current;

    /// <param name="Node">Its name tells the number; with "Top" at the end it lies over the bowl.</param>
    private sealed record Layout(Node Node, ActionPanel First, ActionPanel Second);

    public ActionsPanels()
    {
        Layout[] all = [Build("ActionsPanelV0Top", Rect.OnBoard(300, 150, 0, 0)), Build("ActionsPanelV3", Rect.OnBoard(300, 1030, 0, 0).FromBelow())];
        // "ActionsPanelV0Top" gets the key "0" and "ActionsPanelV3" the key "3". Two layouts with
        // the same number would throw here.
        layouts = all.ToDictionary(layout => Number().Match(layout.Node.Name).Groups[1].Value);
        layout = layouts[Fallback];
        Node = new Node("ActionsPanels", Rect.Fill()) { all[0].Node, all[1].Node }.Hidden();
    }

    public Node Node { get; }

    /// <summary>The bowl must make room above.</summary>
    public bool IsOnTop => layout.Node.Name.EndsWith("Top", StringComparison.Ordinal);

    public void Choose()
    {
        string mode = FirebaseHelper.GetString("CreateActionPanelMode", "3");
        // A number without a layout is logged and replaced by 0, the layout over the bowl.
        if (!layouts.ContainsKey(mode))
        {
            Log.Error("Illegal CreateActionPanelMode: " + mode);
            mode = Fallback;
        }
        foreach (var other in layouts.Values) other.Node.Active = false;
        layout = layouts[mode];
        layout.Node.Active = true;
    }

    public void EnterAction(string text, string? icon)
    {
        Node.Active = true;
        // With no current panel, or one of the other layout, this takes the first.
        current = current == layout.First ? layout.Second : layout.First;
        current.Write(text, icon);
        current.Animator.Fire("Enter");
    }

    /// <summary>
    /// Does nothing before the first ingredient.
    /// </summary>
    public void ExitAction() => current?.Animator.Fire("Exit");

    public void Close() => Node.Active = false;

    private static Layout Build(string name, Rect place)
    {
        ActionPanel first = new("ActionPanel1"), second = new("ActionPanel2");
        return new(new Node(name, place) { first.Node, second.Node }.Hidden(), first, second);
    }

    [GeneratedRegex(@"^ActionsPanelV(\d+)")]
    private static partial Regex Number();
}
