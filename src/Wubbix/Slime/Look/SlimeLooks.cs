using System.Collections.Concurrent;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The built-in textures, reflections, reliefs and materials, painted when a slime asks for them.</summary>
public sealed class SlimeLooks
{
    private const int LowShare = 4;

    private static readonly TextureRecipe PlainTexture = new("#4FD9C4", []);
    private static readonly MaterialRecipe Plain = new();

    private readonly Book book = DataFile.Read<Book>("data/slime-looks.json", static book => book.Light.Length >= 2);

    // Painting and modelling take a while, and slimes are switched often.
    private readonly ConcurrentDictionary<string, Lazy<SKBitmap?>> textures = [];
    private readonly ConcurrentDictionary<(string Name, float Strength), Lazy<SlimeRelief>> reliefs = [];

    // That of the pet and those that it wears for a while.
    private readonly Recent<(string Texture, int Pixels), TextureTones> tones = new(3);
    private readonly Recent<(GlassLight[], float Gloss, bool HasHighlights, bool HasReflections), GlassBall> balls = new(6);

    private sealed record Book(
        LightStop[] Light,
        Dictionary<string, TextureRecipe> Textures,
        Dictionary<string, GlassLight[]> Reflections,
        Dictionary<string, float[][]> Reliefs,
        Dictionary<string, PieceRecipe[]> Details,
        Dictionary<string, MaterialRecipe> Materials)
    {
        /// <summary>Makes all slimes plain jelly.</summary>
        public Book() : this([new(0, 0, 0, .7f), new(1, 0, 0, 1.1f)], [], [], [], [], []) { }
    }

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

    /// <summary>Does all that a slime's body needs on a worker thread, so that it can be put on within a frame.</summary>
    public void MakeReady(string slime) => Task.Run(() =>
    {
        if (SlimeStorage.GetSlimeData(slime).SlimeMat1 is not { } material) return;
        string texture = material.MainTx ?? "";
        if (Painted(texture) is { } painted) Tones(texture, painted.Pixels).MakeReady();
        Relief(material.NormalTx ?? "", material.NormalScale).On(side: 0);
    });

    /// <param name="untinted">The pixels of the material's texture.</param>
    internal TextureTones Tones(SlimeMaterial material, SKColor[] untinted) =>
        material.HasOwnTexture ? new(untinted) : Tones(material.MainTx, untinted);

    private TextureTones Tones(string texture, SKColor[] untinted) => tones.Get((texture, untinted.Length), () => new(untinted));

    /// <summary>What a material reflects of some lights.</summary>
    public GlassBall Ball(GlassLight[] lights, SlimeMaterial material) =>
        balls.Get((lights, material.Gloss, material.IsSpecularHighlight, material.IsReflection), () => new(lights, material));

    public GlassLight[]? Reflection(string name) => Find(book.Reflections, name, []);

    /// <summary>Flat for an unknown name.</summary>
    public SlimeRelief Relief(string name, float strength) =>
        reliefs.GetOrAdd((name, strength), _ => new(() => new SlimeRelief(book.Reliefs.GetValueOrDefault(name) ?? [], strength))).Value;

    /// <summary>What floats in a slime.</summary>
    public PieceRecipe[] Details(string name) => book.Details.GetValueOrDefault(name) ?? [];

    /// <summary>A copy of its own for each caller.</summary>
    public SlimeMaterial? Material(string name) => Find(book.Materials, name, Plain) is { } recipe
        ? new SlimeMaterial
        {
            Name = name,
            MainTx = recipe.Texture,
            TxScale = new(recipe.Tiles),
            NormalTx = recipe.Relief,
            DetailAlbedoTx = recipe.Details,
        }
        : null;

    /// <summary>Without the file, every name means the plain thing.</summary>
    private static T? Find<T>(Dictionary<string, T> all, string name, T plain) where T : class => all.Count == 0 ? plain : all.GetValueOrDefault(name);

    private SKBitmap? Painted(string name) => textures.GetOrAdd(name, _ => new(() => Find(book.Textures, name, PlainTexture)?.Paint())).Value;
}
