using Engine;
using SkiaSharp;

namespace Screens;

/// <summary>The game's small pictures, large and at 40 pixels, on three jellies.</summary>
[Exhibits]
static class Items
{
    private const int Columns = 4, CellWidth = 148, CellHeight = 128, Small = 40, PerSheet = 40;

    private static readonly SKColor[] Jellies = [new(0xFF30D3BF), new(0xFFF56BAE), new(0xFFFDBB33)];

    private sealed class Jelly(SKColor colour) : Component, IDrawn
    {
        public void Draw(Painter painter) => painter.Canvas.DrawRect(painter.Area, painter.Fill(colour));
    }

    public static void Accessories(Stand stand) => Show(stand, "accessories");
    public static void Bodies(Stand stand) => Show(stand, "bodies");
    public static void Decorations(Stand stand) => Show(stand, "decorations", "/pieces/");
    public static void Food(Stand stand) => Show(stand, "food", "-bitten");
    public static void FoodBitten(Stand stand) => Show(stand, "food", keep: "-bitten");
    public static void Icons(Stand stand) => Show(stand, "icons");
    public static void Ingredients(Stand stand) => Show(stand, "ingredients", "-pouring");
    public static void IngredientsPouring(Stand stand) => Show(stand, "ingredients", keep: "-pouring");
    public static void IconsToo(Stand stand) => Show(stand, "icons", first: PerSheet);
    public static void Marks(Stand stand) => Show(stand, "marks");
    public static void Tools(Stand stand) => Show(stand, "tools");

    private static void Show(Stand stand, string folder, string without = "*", string keep = "", int first = 0)
    {
        stand.Background = Palette.Cream;
        var names = stand.Stage.Assets.List("art/" + folder).Where(name => name.Contains(keep) && !name.Contains(without))
            .Skip(first).Take(PerSheet).Select(Path.GetFileNameWithoutExtension);
        int place = 0;
        foreach (string? name in names)
        {
            float x = 4 + place % Columns * CellWidth, y = 4 + place / Columns * CellHeight;
            Put(stand, $"{folder}/{name}", x, y, 100, 120, 92, Jellies[place % 3]);
            for (int i = 0; i < 3; i++)
                Put(stand, $"{folder}/{name}", x + 102, y + i * 40, 42, 40, Small, Jellies[i]);
            place++;
        }
    }

    private static void Put(Stand stand, string picture, float x, float y, float width, float height, float size, SKColor jelly)
    {
        stand.Canvas.Add(new Node("Jelly", Rect.OnBoard(x + width / 2, y + height / 2, width, height)) { new Jelly(jelly) });
        stand.Canvas.Add(new Node("Picture", Rect.OnBoard(x + width / 2, y + height / 2, size * .84f, size * .84f)) { new Image(picture) });
    }
}
