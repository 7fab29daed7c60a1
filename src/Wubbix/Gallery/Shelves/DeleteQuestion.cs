/*
 * Shows one slime's jar in a popup and runs a callback only if the player confirms. Build makes
 * the panel and wires its buttons; each Ask then swaps in another slime and callback before it
 * shows the popup. Keeping the slime just hides it.
 */
namespace Wubbix.Gallery;

/// <summary>Asks before a slime is thrown away: there is no way back.</summary>
public sealed class DeleteQuestion : Panel
{
    private readonly JarView jar = new();
    private Action confirmed = static () => { };

    /// <summary>None before the main scene is there.</summary>
    public static DeleteQuestion? Instance => Stage.Current.Scenes.Get<DeleteQuestion>();

    public static Node Build()
    {
        var question = new DeleteQuestion();
        var look = new PopupLook("Throw away?", 560, 330) { RibbonWidth = 380, PetMood = "begging" };
        var keep = PaperButton.Primary("KeepButton", look.At(300, 330, 290, 86), "Keep it", question.Hide);
        keep.Add(new AndroidBackHandler());
        return PopupFrame.Build("DeleteQuestion", look, question,
            new("Jar", look.At(300, 172, 286, 205)) { question.jar },
            keep,
            PaperButton.Secondary("DeleteButton", look.At(300, 438, 220, 68), "Throw away", question.OnConfirm));
    }

    public void Ask(SlimeUIElement slime, Action onConfirmed)
    {
        jar.Slime = slime.Name;
        confirmed = onConfirmed;
        Show();
    }

    private void OnConfirm()
    {
        // Hides first, so that a callback which opens this popup again isn't undone by a late
        // Hide.
        Hide();
        confirmed();
    }
}
