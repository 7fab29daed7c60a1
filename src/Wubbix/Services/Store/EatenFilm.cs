/*
 * Draws a strip of film and moves it into the pet's mouth for as long as the popup shows it. Build
 * lays the strip under a mask that begins at the lips, so that moving it left makes it vanish bite
 * by bite. Enabling the component starts Eat, an endless loop that sets the pet's mood, throws
 * crumbs and pulls the strip one frame further in step with the jaw.
 */
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>A strip of film that the pet pulls into its mouth, frame by frame.</summary>
internal sealed class EatenFilm : Component
{
    private const float Frame = 72, Length = 760, Width = 84;

    /// <summary>Seconds from bite to bite.</summary>
    private const float Bite = .4f;

    private static readonly SKColor[] Colours = [Palette.Rose, Palette.Marigold, Palette.Apricot];

    private static readonly PaperStyle Film = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 2), new Cut(Palette.Plum) { Edge = 6 }.Floating(8), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        using var arrow = SKPath.ParseSvgPathData("M-7 -10L8 0L-7 10Z");
        // 760 / 72 is about 10.6, so eleven frames are drawn, centred from -344 to 376; the last
        // one reaches over the strip's end at 380.
        for (int i = 0; i < Length / Frame; i++)
        {
            float x = -Length / 2 + (i + .5f) * Frame;
            paint.Color = Colours[i % Colours.Length];
            canvas.DrawRoundRect(x - 28, -24, 56, 48, 7, 7, paint);
            paint.Color = SKColors.White;
            canvas.Translate(x, 0);
            canvas.DrawPath(arrow, paint);
            canvas.Translate(-x, 0);
            // Five holes at 14.4 make exactly one frame of 72, so the rows run on evenly from
            // frame to frame.
            for (int hole = 0; hole < 5; hole++)
                for (int side = -1; side <= 1; side += 2) canvas.DrawRect(x - 32 + hole * 14.4f, side * 33 - 3, 8, 6, paint);
        }
    }));

    private readonly PeekingPet pet;
    /// <summary>
    /// Shifted by half its length, so that its left end, not its middle, begins at the lips.
    /// </summary>
    private readonly Node film = new("Film", Rect.Centre(Length, Width).Shift(Length / 2, 0)) { new Paper(Film) };
    private readonly Particles crumbs = new("food-crumbs");

    private EatenFilm(PeekingPet pet) => this.pet = pet;

    /// <param name="mouth">Where the strip ends.</param>
    public static Node Build(Rect mouth, PeekingPet pet)
    {
        var eaten = new EatenFilm(pet);
        var node = new Node("EatenFilm", mouth)
        {
            eaten,
            // Whatever is beyond the lips has been eaten.
            new Node("Outside", Rect.Centre(Length, 3 * Width).Shift(Length / 2 + 6, 0)) { new Mask(), new Node("Strip", Rect.Centre(0, 0).Shift(-Length / 2, 0)) { eaten.film } },
            new Node("Crumbs", Rect.Centre(0, 0)) { eaten.crumbs },
        };
        node.Angle = 7;
        return node;
    }

    protected override void OnEnable() => Run(Eat());

    private IEnumerator<Wait> Eat()
    {
        for (int bite = 0; ; bite++)
        {
            pet.Mood = "ah";
            yield return Wait.Seconds(Bite / 2);
            pet.Mood = "chew";
            crumbs.Play();
            // After three frames the strip looks as before.
            float from = Length / 2 - bite % Colours.Length * Frame;
            // Bites 0, 1 and 2 start at 380, 308 and 236; bite 3 jumps back to 380. That jump of
            // 216 is three frames, one round of the colours, so it can't be seen as long as
            // Colours sets the period. The pull takes a third of a bite and is over before the
            // half-bite wait ends.
            Tween.Value(film, from, from - Frame, Bite / 3, x => film.Rect!.Position = new(x, 0));
            yield return Wait.Seconds(Bite / 2);
        }
    }
}
