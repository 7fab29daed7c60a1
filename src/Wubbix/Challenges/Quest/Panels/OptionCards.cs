namespace Wubbix.Challenges;

/// <summary>What all cards of the recipe quest do.</summary>
internal static class OptionCards
{
    private const float Refused = .3f, FadeSeconds = .5f;
    private const float Apart = .05f; // seconds between two cards that are slapped on

    private static readonly Clip Mistake = new Clip()
        .X(.05f, 8, EaseFunc.Linear).X(.1f, -8).X(.15f, 8).X(.2f, 0);

    /// <summary>Shows exactly the options, fresh again if they have been refused before.</summary>
    public static void InitElements(List<CreateElementButton> buttons, IReadOnlyList<string> options)
    {
        foreach (var button in buttons)
        {
            button.Node.Active = options.Contains(button.Element!.Name);
            var group = button.Node.Get<Group>()!;
            (group.Interactable, group.Opacity) = (true, 1);
        }
    }

    public static void SlapOn(List<CreateElementButton> buttons)
    {
        int shown = 0;
        foreach (var button in buttons)
            if (button.Node.Active) button.Node.Play(Motions.SlapOnAfter(.1f + Apart * shown++));
    }

    /// <summary>Not this one: it shakes its head, and can't be taken again.</summary>
    public static void Refuse(CreateElementButton button)
    {
        var group = button.Node.Get<Group>()!;
        group.Interactable = false;
        Tween.Value(button.Node, 1, Refused, FadeSeconds, opacity => group.Opacity = opacity, EaseFunc.Linear);
        button.Node.Play(Mistake);
    }
}
