/*
 * Shows up to three pieces of a decoration side by side. Show sets their pictures and colours at
 * once and returns the colours, which DecoColorPanel gives to its default set; Blend carries the
 * same pieces to other colours over half a second. Both write to the Colour of Pieces, so a blend
 * sets out from whatever is on show.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A decoration that is being chosen lies here, three pieces of it. They take on whatever colours are tried.</summary>
internal sealed class DecoTray : Component
{
    private const int Parts = 3;
    private const float Apart = 128, BlendSeconds = .5f;

    private static readonly PaperStyle Look = PaperStyle.Tile(new(0xFFFFD0C4), new(0xFFFFDFD6));

    private readonly Node row = new("Pieces", Rect.Centre(0, 0));

    public DecoTray(Rect place)
    {
        _ = new Node("Preview", place) { this, new Paper(Look), row };
        foreach (var piece in Pieces) row.Add(piece.Node);
    }

    public DecoPreview[] Pieces { get; } =
    [
        DecoPreview.Build("D0", Rect.Centre(106, 106).Shift(-Apart, -4), 10),
        DecoPreview.Build("D1", Rect.Centre(124, 124).Shift(0, 2), 0),
        DecoPreview.Build("D2", Rect.Centre(106, 106).Shift(Apart, -4), -10),
    ];

    /// <param name="isAutoColoured">It takes the slime's colour, whatever that is.</param>
    /// <returns>The decoration's own colours.</returns>
    public List<SKColor> Show(DecoElement deco, bool isAutoColoured)
    {
        var colours = new List<SKColor>();
        for (int i = 0; i < Parts; i++)
        {
            // With fewer than three materials this asks for the attributes of a default value
            // instead of throwing, so the returned list still has three entries.
            var (texture, colour) = SlimeCreator.GetMaterialAttributes(deco.ChildMaterials!.ElementAtOrDefault(i));
            if (isAutoColoured) colour = SKColors.White;
            (Pieces[i].Picture, Pieces[i].Colour, Pieces[i].Letter) = (texture, colour, "");
            colours.Add((SKColor)colour);
        }
        // Centres what is left when the last pieces have no picture. With one empty the row moves
        // 64, so D0 and D1 stand at -64 and 64; with two empty it moves 128 and D0 stands at 0.
        int empty = Pieces.Count(static piece => piece.Picture is null);
        row.Rect!.Position = new(Apart / 2 * empty, 0);
        return colours;
    }

    /// <summary>The pieces blend to other colours.</summary>
    public void Blend(IReadOnlyList<SKColor> colours, Action? done = null)
    {
        // A new blend takes the place of one under way, so two never pull at the same colours; the
        // earlier one's done is then not called.
        StopRoutines();
        Run(BlendTo(colours, done));
    }

    private IEnumerator<Wait> BlendTo(IReadOnlyList<SKColor> colours, Action? done)
    {
        double start = Clock.Time;
        for (float share = 0; share < 1;)
        {
            yield return Wait.Frame;
            share = MathF.Min((float)(Clock.Time - start) / BlendSeconds, 1);
            // Blends on from the present colour, not from the first one, so the steps add up.
            // After .25 seconds share is .5, and that frame covers a quarter of what remains. An
            // entry in colours is needed for each of the three pieces.
            for (int i = 0; i < Parts; i++) Pieces[i].Colour = Easings.Blend(Pieces[i].Colour, colours[i], share * share);
        }
        done?.Invoke();
    }
}
