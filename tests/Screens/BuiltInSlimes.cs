/*
 * Photographs many slimes with a single live one and lays the pictures out on one sheet. The slime
 * is added to the scene and stepped once, then Slimer changes its look by name before each
 * picture. When all pictures are taken, the slime is destroyed and a sheet component on the canvas
 * draws them. Show does this for a filtered list of names, Dyed for each body in each colour,
 * while Covered keeps the live slime and lays further materials over it.
 */
using SkiaSharp;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Screens;

/// <summary>All slimes that come with the game on one sheet: each at rest, and with a finger in it.</summary>
[Exhibits]
static class BuiltInSlimes
{
    private const int Columns = 6;

    public static void Bodies(Stand stand) => Show(stand, name => name.StartsWith("__proto", StringComparison.Ordinal) || name.StartsWith("__ing", StringComparison.Ordinal));
    public static void Shelves(Stand stand) => Show(stand, name => !SlimeStorage.IsSlimeInternal(name));
    public static void Decorations(Stand stand) => Show(stand, name => name.StartsWith("__deco", StringComparison.Ordinal));
    public static void Modes(Stand stand) => Show(stand, name => name is "__guess" or "__colorize" or "__greenscreen" or "__monster");

    /// <summary>Another look over the body's own, half faded, and a spot of colour that spreads.</summary>
    public static void Covered(Stand stand)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime("lagoon"));
        // The step comes before Slimer.Instance is used, so that the newly added slime has had a
        // frame to start in.
        stand.Step();
        var slimer = Slimer.Instance!;
        slimer.ChangeSlime("__proto_watery");
        var glue = SlimeStorage.GetSlimeData("__proto_marbled").SlimeMat1!.GetMaterial()!;
        glue.AlphaFactor = .5f;
        var spot = stand.Stage.One<SlimeLooks>().Material("Spot")!;
        (spot.Color, spot.TxScale, spot.TxOffset) = (new SKColorF(1, .4f, .6f), new(2), new(-.5f));
        // The slimer's own material comes first, then the faded look, then the spot.
        slimer.Materials = [slimer.Material, glue, spot];
        stand.Wait(1);
    }

    /// <summary>Every body (rows) in every colour that can be bought (columns), below its bottle.</summary>
    public static void Dyed(Stand stand)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        var slime = SlimeScene.BuildSlime("lagoon");
        stand.Scene.Add(slime);
        stand.Step();
        var colours = CreateData.Instance.ProtoColors;
        var pictures = new List<SKImage[]>();
        foreach (var proto in CreateData.Instance.Protos)
        {
            Slimer.Instance!.ChangeSlime(proto.Name);
            // The spread runs the Select at once, so each colour is shown and photographed while
            // this body is still the current one. Run later, all pictures would show the last
            // body.
            pictures.Add([.. colours.Select(colour =>
            {
                WubbixManager.ShowColor(colour);
                // Gives the new colour a moment to reach the slime before the picture is taken.
                stand.Wait(.05f);
                return stand.TakePicture();
            })]);
        }
        // Gone before the sheet is drawn, or the live slime would still be in the scene with it.
        slime.Destroy();
        stand.Canvas.Add(new Node("Sheet", Rect.Centre(600, 1300)) { new DyeSheet([.. colours.Select(static colour => colour.ButtonColor)], pictures) });
        stand.Step();
    }

    /// <summary>
    /// Pictures are indexed by body, then by colour, and each row must hold as many pictures as
    /// there are bottles.
    /// </summary>
    private sealed class DyeSheet(SKColor[] bottles, List<SKImage[]> slimes) : Component, IDrawn
    {
        private const float Bottle = 20;

        public void Draw(Painter painter)
        {
            // The sheet fills 600 by 1300. With 10 colours and 5 bodies a cell is 60 wide and
            // (1300 - 20) / 5 = 256 high.
            float width = 600f / bottles.Length, height = (1300f - Bottle) / slimes.Count;
            for (int x = 0; x < bottles.Length; x++)
            {
                // The node's origin is its middle, so -300 and -650 are the left and top edges.
                // The missing 1 in the width leaves a gap between the columns.
                painter.Canvas.DrawRect(x * width - 300, -650, width - 1, Bottle, painter.Fill(bottles[x]));
                for (int y = 0; y < slimes.Count; y++)
                {
                    var place = SKRect.Create(x * width - 300, y * height + Bottle - 650, width - 1, height - 1);
                    var whole = slimes[y][x];
                    // AspectFit gives the largest centred part of the picture with the cell's
                    // proportions, so the picture is cropped and not distorted. For a cell of 59
                    // by 255, a picture of 600 by 1300 gives a part about 301 wide and 1300 high.
                    painter.Canvas.DrawImage(whole, SKRect.Create(whole.Width, whole.Height).AspectFit(place.Size), place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                }
            }
        }
    }

    private static void Show(Stand stand, Func<string, bool> isWanted)
    {
        stand.ViewSize = SlimeScene.CameraSize;
        var slime = SlimeScene.BuildSlime("lagoon");
        stand.Scene.Add(slime);
        stand.Step();
        // Names come in the gallery's order, which is also their order on the sheet.
        string[] names = [.. SlimeGalleryBasic.Instance.SlimeListElems.Select(element => element.Name).Where(isWanted)];
        var sheet = new SlimeSheet([.. names.Select(name => Photograph(stand, name))]);
        slime.Destroy();
        stand.Canvas.Add(new Node("Sheet", Rect.Centre(600, 1300)) { sheet });
        stand.Step();
    }

    private static (string, SKImage, SKImage) Photograph(Stand stand, string name)
    {
        Slimer.Instance!.ChangeSlime(name);
        stand.Wait(1);
        var atRest = stand.TakePicture();
        // The finger stays down after the drag, so that the picture shows the slime pressed in. It
        // has to be lifted below, or it would still be in the next slime.
        stand.Drag(420, 420, 260, 640, .4f, holds: true);
        stand.Wait(.5f);
        var poked = stand.TakePicture();
        stand.Lift(260, 640);
        stand.Step();
        return (name, atRest, poked);
    }

    private sealed class SlimeSheet((string Name, SKImage AtRest, SKImage Poked)[] slimes) : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            // Rounds up, so that a last row that isn't full counts too: 13 slimes give (13 + 5) /
            // 6 = 3 rows.
            int rows = (slimes.Length + Columns - 1) / Columns;
            // Cells are 100 wide and at most 125 high. From 11 rows on they shrink to fit: 13 rows
            // give 100.
            float width = 600f / Columns, height = Math.Min(1300f / rows, 1.25f * width);
            using var font = new SKFont(SKTypeface.Default, 9);
            for (int i = 0; i < slimes.Length; i++)
            {
                // With cells 125 high, slime 8 goes to column 2, row 1: left -100, top -525.
                var cell = SKRect.Create(i % Columns * width - 300, i / Columns * height - 650, width, height);
                // The top 12 units are left for the name; the two pictures share the width below
                // it.
                Draw(painter.Canvas, slimes[i].AtRest, SKRect.Create(cell.Left + 1, cell.Top + 12, width / 2 - 1, height - 14));
                Draw(painter.Canvas, slimes[i].Poked, SKRect.Create(cell.MidX, cell.Top + 12, width / 2 - 1, height - 14));
                painter.Canvas.DrawText(slimes[i].Name.Replace("__proto_", ""), cell.Left + 2, cell.Top + 9, SKTextAlign.Left, font, painter.Fill(SKColors.Black));
            }
        }

        /// <summary>The middle of a picture, as much as fits.</summary>
        private static void Draw(SKCanvas canvas, SKImage image, SKRect place)
        {
            var part = SKRect.Create(image.Width, image.Height).AspectFit(place.Size);
            canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
