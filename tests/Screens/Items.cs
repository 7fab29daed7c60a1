/*
 * Turns the art folder into contact sheets. Sheets groups the pictures by folder and yields one
 * exhibit for each page of up to 15. Show lays a page out in cells, and calls Put once for the
 * large picture and three times for the small ones.
 */
using SkiaSharp;

namespace Screens;

/// <summary>Every picture of the art folder at 200 pixels and at 40, on three jellies.</summary>
[Exhibits]
static class Items
{
    /// <summary>
    /// Three columns of 200 and five rows of 260 fill the board of 600 by 1300. A row holds the
    /// large picture (200), the strip of small ones (44) and the name (16).
    /// </summary>
    private const int Columns = 3, Rows = 5, Large = 200, Small = 40, RowHeight = 260;

    private static readonly SKColor[] Jellies = [new(0xFF30D3BF), new(0xFFF56BAE), new(0xFFFDBB33)];

    /// <summary>Folders whose pictures bring their own edge, or have none.</summary>
    private static readonly string[] Uncut =
        ["blender", "eyes", "face", "games", "intro", "jars", "kitchen", "loader", "milestones", "minigames", "particles", "photo-booth", "rooms", "signs", "stickers"];

    private sealed class Jelly(SKColor colour) : Component, IDrawn
    {
        public void Draw(Painter painter) => painter.Canvas.DrawRect(painter.Area, painter.Fill(colour));
    }

    /// <summary>
    /// A file art/food/apple.png becomes food/apple, the form of name that Image takes. Each
    /// picture must lie in a folder, since the grouping cuts its name at the last slash. Files
    /// ending in -dye get no cell; Put looks for them beside their picture.
    /// </summary>
    public static IEnumerable<Exhibit> Sheets()
    {
        var assets = AssetFolder.Beside(AppContext.BaseDirectory);
        // Films are scenery, with a file beside it that tells what moves.
        var folders = assets.List("art").Where(static file => !file.EndsWith(".json", StringComparison.Ordinal) && !file.Contains("/videos/")).Select(file => Path.ChangeExtension(file["art/".Length..], null))
            .Where(static name => !name.EndsWith("-dye", StringComparison.Ordinal))
            .GroupBy(name => name[..name.LastIndexOf('/')]);
        // A folder of 32 pictures gives pages of 15, 15 and 2, numbered from 1.
        return
            from folder in folders
            from page in folder.Chunk(Columns * Rows).Index()
            select new Exhibit($"Items.{folder.Key.Replace('/', '.')}.{page.Index + 1}", stand => Show(stand, page.Item));
    }

    private static void Show(Stand stand, string[] names)
    {
        stand.Background = Palette.Cream;
        foreach (var (place, name) in names.Index())
        {
            // Whole division gives the row: place 4 is column 1 of row 1, so x is 200 and y is
            // 260.
            float x = place % Columns * Large, y = place / Columns * RowHeight;
            Put(stand, name, x, y, Large, Large, Large, Jellies[place % 3]);
            for (int i = 0; i < 3; i++)
                Put(stand, name, x + i * Large / 3f, y + Large, Large / 3f, Small + 4, Small, Jellies[i]);
            stand.Canvas.Add(new Node("Name", Rect.OnBoard(x + 100, y + 251, Large, 14)) { new Label(Path.GetFileName(name), TextStyle.Small with { Size = 10 }) });
        }
    }

    /// <summary>
    /// Takes the upper left corner and works out the centre. The size is separate from width and
    /// height because a small plate is about 67 by 44, while its picture stays square.
    /// </summary>
    private static void Put(Stand stand, string picture, float x, float y, float width, float height, float size, SKColor jelly)
    {
        stand.Canvas.Add(new Node("Jelly", Rect.OnBoard(x + width / 2, y + height / 2, width - 2, height - 2)) { new Jelly(jelly) });
        stand.Canvas.Add(new Node("Picture", Rect.OnBoard(x + width / 2, y + height / 2, size * .84f, size * .84f))
        {
            new Image(picture)
            {
                // The first folder of the name decides, so pictures in deeper folders follow the
                // top one.
                Style = Uncut.Contains(picture[..picture.IndexOf('/')]) ? PictureStyle.Plain : PictureStyle.Sticker,
                Dye = stand.Stage.Pictures.Has(picture + "-dye") ? Palette.Plum : null,
            },
        });
    }
}
