/*
 * Shows a receipt with a product's price and hands the tester's choice to one of three callbacks.
 * Show keeps the callbacks and opens the panel. Buy, Defer and Refuse, to which the buttons are
 * bound, end in Answer, which empties the fields, hides the panel and only then calls back. While
 * no callbacks are kept, the buttons change nothing.
 */
using static System.FormattableString;

namespace Wubbix.Services;

/// <summary>A toy till: whoever tests the game decides here what the store does. No money is taken.</summary>
public sealed class TestPurchasePanel : Panel
{
    private const float Top = 440, Height = 576, Teeth = 18;

    private static readonly TextStyle Text = new(20) { Weight = 138 };

    private static readonly PaperStyle Receipt = new(static sheet =>
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, tooth = sheet.Width / Teeth;
        string path = Invariant($"M{-x} {-y}");
        // A tooth goes half its width along and 14 up, then as far along and 14 down, so the row
        // ends at the right edge at its starting height. On a sheet 540 wide a tooth is 30: "l15
        // -14l15 14". The lower row runs back with the signs turned, so its teeth point down.
        for (int i = 0; i < Teeth; i++) path += Invariant($"l{tooth / 2} -14l{tooth / 2} 14");
        path += Invariant($"V{y}");
        for (int i = 0; i < Teeth; i++) path += Invariant($"l{-tooth / 2} 14l{-tooth / 2} -14");
        sheet.Cut(path + "Z", new Cut(Palette.Paper) { Edge = 4, Thickness = 0 }.Floating(12));
        // Measured from the middle: on a sheet 576 high the lines lie 246 and 348 below the top,
        // between title, product and sum.
        foreach (float line in (float[])[-42, 60]) sheet.Dots(Invariant($"M{-x + 50} {line}H{x - 50}"), Palette.DeepSand, 4, 20);
    });

    private readonly Label price = new("", Text with { Align = TextAlign.Right });
    /// <summary>
    /// Set and emptied together, so onBuy alone tells whether a question is open.
    /// </summary>
    private Action? onBuy, onDefer;
    private Action<string>? onRefuse;

    public static TestPurchasePanel? Instance => Stage.Current.Scenes.Get<TestPurchasePanel>();

    public static Node Build()
    {
        var panel = new TestPurchasePanel();
        var look = new PopupLook("", Top, Height) { PetMood = "eager" };
        Node Line(string name, float down, string text, Label value, string? picture = null)
        {
            var line = new Node(name, look.At(300, down, 400, 44)) { new Node("Text", Rect.Fill(picture is null ? 0 : 84, 0, 0, 0)) { new Label(text, Text with { Align = TextAlign.Left }) }, new Node("Value", Rect.Fill()) { value } };
            if (picture is not null) line.Add(new Node("Picture", Rect.Left(70, 70)) { new Image(picture) });
            return line;
        }
        var node = PopupFrame.Build("TestPurchasePanel", look, panel,
            new Node("Till", look.At(300, 58, 226, 200)) { new Image("services/till") },
            Ads.Cinema.BuildTape("Test shop", look.At(300, 158, 560, 46)),
            new Node("Title", look.At(300, 214, 440, 36)) { new Label("No money is taken", Text with { Size = 23 }) },
            Line("Product", 306, "No ads", panel.price, "icons/no-ads"), Line("Sum", 396, "You pay", new("$0.00", Text with { Size = 30, Color = Palette.DeepTomato, Align = TextAlign.Right })),
            PaperButton.Primary("BuyButton", look.At(300, 478, 360, 80), "Buy for testing", panel.Buy),
            PaperButton.Secondary("CancelButton", look.At(300, Height + 8, 200, 66), "Cancel", () => panel.Refuse("UserCancelled")),
            PaperButton.Quiet("FailButton", look.At(214, Height + 98, 152, 54), "Let it fail", () => panel.Refuse("PaymentDeclined")),
            PaperButton.Quiet("LaterButton", look.At(386, Height + 98, 152, 54), "Later", panel.Defer));
        node.Find("CancelButton")!.Add(new AndroidBackHandler());
        var paper = node.Find("Panel")!;
        paper.Get<Paper>()!.Style = Receipt;
        return node;
    }

    /// <summary>Exactly one of the three is called.</summary>
    public void Show(StoreProduct product, Action onBuy, Action onDefer, Action<string> onRefuse)
    {
        (this.onBuy, this.onDefer, this.onRefuse) = (onBuy, onDefer, onRefuse);
        price.Text = product.Price;
        Show();
    }

    public void Buy() => Answer(onBuy);

    public void Defer() => Answer(onDefer);

    /// <summary>
    /// Takes the callback out of the field now: Answer empties the field before the lambda runs.
    /// </summary>
    public void Refuse(string reason) => Answer(onRefuse is { } refuse ? () => refuse(reason) : null);

    private void Answer(Action? answer)
    {
        // A second tap ends here, so no question is answered twice.
        if (onBuy is null) return;
        (onBuy, onDefer, onRefuse) = (null, null, null);
        // Emptied and hidden before the call, so an answer that opens the panel again keeps its
        // new callbacks and stays visible.
        Hide();
        answer?.Invoke();
    }
}
