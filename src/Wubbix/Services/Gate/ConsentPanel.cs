/*
 * Builds the panel with the question about ads, for the gate as well as for the consent form.
 * BuildChoice makes the two cards, and the button on a card passes true or false to answer. The
 * panel neither stores the choice nor closes itself; that is left to the caller.
 */
namespace Wubbix.Services;

/// <summary>Asks whether ads may be picked for the player. Both answers look the same and cost the same.</summary>
internal static class ConsentPanel
{
    private const float Top = 496;

    private static readonly TextStyle Small = new(14) { Weight = 128, Color = Palette.Plum, Wrap = true, LineHeight = 1.5f };

    public static Node Build(string name, Action<bool> answer) => PinnedPanel.Build(name, "About ads", Top, 570, new(270, .86f),
        new("Question", Rect.OnBoard(300, Top + 80, 460, 36)) { new Label("May ads be picked for you?", PinnedPanel.Question) },
        BuildChoice("Yes", 188, "services/ads-for-me", "Ads I may like", () => answer(true)), BuildChoice("No", 412, "services/ads-mixed", "Any ads", () => answer(false)),
        new("Explanation", Rect.OnBoard(300, Top + 432, 460, 60)) { new Label("Yes lets our ad partners use data\nabout this device. The game stays the same.", Small) },
        PinnedPanel.BuildLink("Privacy policy", 300, Top + 510, 1));

    /// <summary>
    /// The middles of the cards, 188 and 412, lie 112 to either side of the panel's middle at 300.
    /// With a width of 208, a gap of 16 stays between them.
    /// </summary>
    private static Node BuildChoice(string answer, float x, string picture, string text, Action choose) => new("Choice" + answer, Rect.OnBoard(x, Top + 262, 208, 272))
    {
        new Paper(PaperStyle.Tile(new(0xFFFFD9CC), new(0xFFFFE6DC), 26, middle: -58)),
        new Node("Picture", Rect.Centre(132, 132).Shift(0, 58)) { new Image(picture) },
        new Node("Text", Rect.Centre(200, 30).Shift(0, -30)) { new Label(text, new TextStyle(17) { Weight = 140 }) },
        PaperButton.Secondary(answer + "Button", Rect.Centre(160, 62).Shift(0, -88), answer, choose),
    };
}
