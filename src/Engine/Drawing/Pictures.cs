using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>All pictures of the art folder, by path without ending: "food/apple".</summary>
public sealed class Pictures(AssetFolder assets)
{
    private readonly ConcurrentDictionary<string, Picture> pictures = [];

    public Pictures() : this(Stage.Current.Assets) => Stage.Current.Screen.Resized += () => Release(static print => print.IsPart);

    /// <summary>Every picture is drawn sharp at once, however long the frame takes. A window can't wait so long.</summary>
    public bool IsPatient { get; set; } = true;

    public Picture this[string name] =>
        pictures.TryGetValue(name, out var picture) ? picture : pictures.GetOrAdd(name, new Picture(name, () => ArtReader.Read(assets, name)));

    public bool Has(string name) => assets.Has($"art/{name}.svg") || assets.Has($"art/{name}.png") || assets.Has($"art/{name}.jpg");

    /// <summary>A square picture file, for whoever can't use the engine's own pictures. For any thread.</summary>
    public byte[] ToPng(string name, int size)
    {
        using var bitmap = ArtReader.Read(assets, name).ToBitmap(size);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>Draws pictures ahead on worker threads, as large as they will stand on the screen.</summary>
    /// <param name="pixels">Length of the longer side.</param>
    public Task Prepare(IEnumerable<string> names, float pixels, PictureStyle style) =>
        Task.Run(() => Parallel.ForEach(names, name => this[name].Prepare(pixels, style)));

    /// <summary>Gives back the pixels of all that has been seen and isn't any more.</summary>
    public void Release() => Release(static print => print.WasShown && print.IsIdle);

    private void Release(Predicate<Print> which)
    {
        foreach (var picture in pictures.Values)
            picture.Release(which);
    }
}
