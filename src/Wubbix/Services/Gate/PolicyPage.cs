/*
 * Shows a set of promises on one sheet that is filled anew for each opening. Open gets the page
 * from the stage's scenes, with Build as the way to make it, and then calls Show. That puts the
 * new sections in place of the old, shows the panel and has FitPaper measure the text and size
 * view, button and frame after it. The order counts: the height can be measured only once the text
 * is in its column.
 */
namespace Wubbix.Services;

/// <summary>A sheet to read and scroll: our promises about data, play and rewards.</summary>
public sealed class PolicyPage : Panel
{
    private const float Top = 330, TextWidth = 420, TextTop = 64, LongestText = 670;

    /// <summary>Over the consent form.</summary>
    private const float Depth = 120;

    /// <summary>For the button.</summary>
    private const float Below = 60;

    /// <summary>Where the text fades, to tell that it goes on.</summary>
    private const float FadeHeight = 44;

    private static readonly TextStyle Heading = new(17) { Weight = 148, Align = TextAlign.Left, Place = TextPlace.Top, Wrap = true, Color = Palette.DeepTomato };
    private static readonly TextStyle Body = new(15) { Align = TextAlign.Left, Place = TextPlace.Top, Wrap = true, LineHeight = 1.75f };

    private readonly Node text = new("Promises", Rect.Top(0)) { new Column(14) { FitsHeight = true, Align = new(.5f, 1), Padding = new(0, 8, 0, FadeHeight - 16) } };
    /// <summary>
    /// The pivot on the upper edge makes a change of height move only the lower edge; the text
    /// keeps starting at 330 + 64 = 394.
    /// </summary>
    private readonly Node view = new("Page", Rect.OnBoard(300, Top + TextTop, 470, 0).PivotAt(.5f, 1));
    private readonly Node okButton;
    private readonly ScrollView scroll;

    private PolicyPage()
    {
        view.Add(scroll = new(text));
        view.Add(new Mask { Radius = 20 });
        view.Add(text);
        view.Add(new Node("Fade", Rect.Bottom(FadeHeight)) { new Image("services/page-end") { Style = PictureStyle.Plain, Stretches = true } });
        okButton = PaperButton.Primary("OkButton", Rect.OnBoard(300, Top, 210, 80), "OK", Hide);
    }

    /// <summary>Over whatever has asked for it, even the loader.</summary>
    internal static void Open(Promises promises) => Stage.Current.Scenes.GetOrAdd<PolicyPage>(Build).Show(promises);

    private static Node Build()
    {
        var page = new PolicyPage();
        var canvas = Canvas.BuildApart("PolicyPageCanvas", Depth, hidesOthers: false);
        canvas.Add(PopupFrame.Build("PolicyPage", new("Privacy", Top, LongestText) { Width = 528, RibbonWidth = 360 }, page, page.view, page.okButton));
        return canvas.Parent!;
    }

    private void Show(Promises promises)
    {
        text.DestroyChildren();
        foreach (var section in promises.Sections)
        {
            text.Add(Write(section.Title, Heading));
            text.Add(Write(section.Text, Body));
        }
        Show();
        FitPaper(promises.PageTitle);
        // One is the upper end. Without this the page would open where the last reader left it.
        scroll.Position = System.Numerics.Vector2.One;
    }

    private void FitPaper(string title)
    {
        // Lays the new text out at once, since the next line reads its size.
        text.Get<Column>()!.Rebuild();
        // A text 500 high gives a sheet of 64 + 500 + 60 = 624 and a button at 330 + 624 = 954.
        // One of 900 is held at 670, and the rest is scrolled.
        float height = MathF.Min(text.Rect!.Size.Y, LongestText), whole = TextTop + height + Below;
        view.Rect!.SizeDelta = new(view.Rect.SizeDelta.X, height);
        okButton.Rect!.Position = Rect.OnBoard(300, Top + whole, 0, 0).Position;
        var frame = Get<PopupFrame>()!;
        (frame.Title, frame.Height) = (title, whole);
    }

    private static Node Write(string words, TextStyle style)
    {
        var label = new Label(words, style);
        return new(words, Rect.Centre(TextWidth, 20)) { label, new FitText(label) { Margin = 8 } };
    }
}
