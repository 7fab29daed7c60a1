using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>All pictures of the art folder, by path without ending: "food/apple".</summary>
public sealed class Pictures
{
    private readonly AssetFolder assets = Stage.Current.Assets;
    private readonly PrintStock stock = Stage.Current.Prints;
    private readonly ConcurrentDictionary<string, Picture> pictures = [];

    /// <summary>Every picture is drawn sharp at once, however long the frame takes. A window can't wait so long.</summary>
    public bool IsPatient { get; set; } = true;

    public Picture this[string name] =>
        pictures.TryGetValue(name, out var picture) ? picture : pictures.GetOrAdd(name, new Picture(name, stock, () => ArtReader.Read(assets, name)));

    public bool Has(string name) => assets.Has($"art/{name}.svg") || assets.Has($"art/{name}.png") || assets.Has($"art/{name}.jpg");

    /// <summary>A square picture file, for whoever can't use the engine's own pictures. For any thread.</summary>
    public byte[] ToPng(string name, int size)
    {
        using var bitmap = ArtReader.Read(assets, name).ToBitmap(size);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>Reads pictures ahead on worker threads, whatever size they will have.</summary>
    public void Read(params string[] names)
    {
        foreach (string name in names) Task.Run(this[name].Read);
    }

    /// <summary>Draws pictures ahead on worker threads, as large as they will stand on the screen.</summary>
    /// <param name="pixels">Length of the longer side.</param>
    public Task Prepare(IEnumerable<string> names, float pixels, PictureStyle style) =>
        Task.Run(() => Parallel.ForEach(names, name => this[name].Prepare(pixels, style)));
}
