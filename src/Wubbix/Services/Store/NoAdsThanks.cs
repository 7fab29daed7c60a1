/*
 * Builds one festive popup: a scalloped paper seal with a picture on it, three tilted hearts, a
 * line of text and a button. Build makes the panel before the frame, because the button is bound
 * to that very panel's Hide.
 */
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Services;

/// <summary>The pet thanks whoever has bought the game without ads.</summary>
public sealed class NoAdsThanks : Panel
{
    private const float Top = 560, Height = 340;

    /// <summary>A seal with a wavy edge.</summary>
    private static readonly PaperStyle Seal = new(static sheet =>
    {
        const int Bumps = 16;
        // Neighbouring points of the edge lie 2 * radius * sin(π / 16) apart. An arc needs at
        // least half of that as its radius; .53 is just above, so each bump is almost a half
        // circle. On a sheet 196 wide the radius is 86, the gap 33.6 and the bump 17.8, and the
        // tips reach about 96 from the middle, within the sheet's 98.
        float radius = sheet.Width / 2 - 12, bump = 2 * radius * MathF.Sin(MathF.PI / Bumps) * .53f;
        string edge = Invariant($"M{radius} 0");
        for (int i = 1; i <= Bumps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Bumps);
            edge += Invariant($"A{bump} {bump} 0 0 1 {radius * cos} {radius * sin}");
        }
        sheet.Cut(edge + "Z", new Cut(new SKColor(0xFFFFE7A6)) { Edge = 6 }.Floating(6));
    });

    public static Node Build()
    {
        var thanks = new NoAdsThanks();
        var look = new PopupLook("Thank you!", Top, Height) { RibbonWidth = 360, PetMood = "joy", IsFestive = true, BehindPet = new("PaperBits", Rect.Centre(0, 0)) { new Particles("celebration") { StartsWhenShown = true } } };
        return PopupFrame.Build("NoAdsPurchasedPopup", look, thanks,
            new("Seal", look.At(300, 146, 196, 196)) { new Paper(Seal), new Node("Picture", Rect.Centre(122, 122)) { new Image("icons/no-ads") } },
            Heart(look, 172, 124, 56, 12), Heart(look, 430, 112, 46, -10), Heart(look, 446, 178, 34, 6),
            new("Text", look.At(300, 264, 420, 40)) { new Label("All ads are gone", new TextStyle(20) { Weight = 138 }) },
            PaperButton.Primary("OkButton", look.At(300, Height, 270, 86), "Hooray!", thanks.Hide));
    }

    private static Node Heart(PopupLook look, float x, float down, float size, float angle)
    {
        var heart = new Node("Heart", look.At(x, down, size, size)) { new Image("marks/heart") };
        heart.Angle = angle;
        return heart;
    }
}
