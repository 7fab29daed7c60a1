using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The built-in textures, reflections, reliefs and materials, painted when a slime asks for them.</summary>
public sealed class SlimeLooks
{
    private const string File = "data/slime-looks.json";

    private const int LowShare = 4;

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter() },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt word is an error
    };

    private readonly Book book = JsonSerializer.Deserialize<Book>(Stage.Current.Assets.ReadText(File), Format)!;

    // Painting and modelling take a while, and slimes are switched often.
    private readonly ConcurrentDictionary<string, Lazy<SKBitmap?>> textures = [];
    private readonly Dictionary<(string Name, float Strength), SlimeRelief> reliefs = [];

    private sealed record Book(
        LightStop[] Light,
        Dictionary<string, TextureRecipe> Textures,
        Dictionary<string, GlassLight[]> Reflections,
        Dictionary<string, float[][]> Reliefs,
        Dictionary<string, PieceRecipe[]> Details,
        Dictionary<string, MaterialRecipe> Materials);

    /// <summary>What light makes of a slime's colour, from dark to bright.</summary>
    public IReadOnlyList<LightStop> Light => book.Light;

    public IEnumerable<string> Materials => book.Materials.Keys;

    public bool HasTexture(string name) => book.Textures.ContainsKey(name) || DecoPiece.HasPicture(name);
    public bool HasRelief(string name) => book.Reliefs.ContainsKey(name);
    public bool HasDetails(string name) => book.Details.ContainsKey(name);

    /// <summary>A copy of its own for each caller, small while the quality is low.</summary>
    public SKBitmap? Texture(string name)
    {
        var texture = Painted(name);
        return Slimer.RenderQuality == RenderQuality.High
            ? texture?.Copy()
            : texture?.Resize(new SKSizeI(texture.Width / LowShare, texture.Height / LowShare), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Reads slimes and paints their textures on a worker thread: somebody will want them soon.</summary>
    public void PaintAhead(params string[] slimes) => Task.Run(() =>
    {
        foreach (string slime in slimes) Painted(SlimeStorage.GetSlimeData(slime).SlimeMat1?.MainTx ?? "");
    });

    public GlassLight[]? Reflection(string name) => book.Reflections.GetValueOrDefault(name);

    /// <summary>Flat for an unknown name.</summary>
    public SlimeRelief Relief(string name, float strength)
    {
        if (!reliefs.TryGetValue((name, strength), out var relief))
            reliefs[(name, strength)] = relief = new SlimeRelief(book.Reliefs.GetValueOrDefault(name) ?? [], strength);
        return relief;
    }

    /// <summary>What floats in a slime.</summary>
    public PieceRecipe[] Details(string name) => book.Details.GetValueOrDefault(name) ?? [];

    /// <summary>A copy of its own for each caller.</summary>
    public SlimeMaterial? Material(string name) => book.Materials.GetValueOrDefault(name) is { } recipe
        ? new SlimeMaterial
        {
            Name = name,
            MainTx = recipe.Texture,
            TxScale = new(recipe.Tiles),
            NormalTx = recipe.Relief,
            DetailAlbedoTx = recipe.Details,
        }
        : null;

    private SKBitmap? Painted(string name) => textures.GetOrAdd(name, _ => new(() => book.Textures.GetValueOrDefault(name)?.Paint())).Value;
}
