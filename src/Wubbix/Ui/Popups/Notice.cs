/*
 * Builds a popup with a ribbon title, a picture, wrapped text and a single button. Build hands
 * these pieces to PopupFrame with the Notice as the popup, and the button calls Hide, which closes
 * through that frame.
 */
namespace Wubbix.Ui;

/// <summary>A popup that only tells something.</summary>
public sealed class Notice : Panel
{
    private const float Top = 570, Height = 310;

    public static Node Build(string name, string title, string picture, string text, string button)
    {
        var notice = new Notice();
        var look = new PopupLook(title, Top, Height) { RibbonWidth = 360 };
        return PopupFrame.Build(name, look, notice,
            new("Picture", look.At(300, 118, 112, 112)) { new Image(picture) },
            new("Text", look.At(300, 212, 420, 80)) { new Label(text, new TextStyle(18) { Weight = 134, LineHeight = 1.75f, Wrap = true }) },
            PaperButton.Primary("OkButton", look.At(300, Height, 270, 86), button, notice.Hide));
    }
}
