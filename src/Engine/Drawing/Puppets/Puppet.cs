using SkiaSharp;

namespace Engine;

/// <summary>
/// A drawing that moves while it is shown: its parts are taken by the ids they have in the SVG file, then placed, bent, hidden and dyed.
/// Unlike a <see cref="Picture"/> it is drawn anew whenever it looks different, sharp at any size.
/// </summary>
public sealed class Puppet
{
    private readonly Dictionary<string, PuppetPart> parts = [];
    private readonly List<PuppetInk> inks = [];

    internal Puppet() { }

    /// <param name="path">below the assets, with its ending: "art/face/rig.svg"</param>
    public static Puppet Load(string path) => new PuppetReader().Read(Stage.Current.Assets.ReadText(path));

    public PuppetPart this[string id] =>
        parts.TryGetValue(id, out var part) ? part : throw new KeyNotFoundException($"The drawing has no part \"{id}\".");

    /// <summary>Swaps colours of the file for others; those that aren't named stay.</summary>
    public void Dye(IReadOnlyDictionary<SKColor, SKColor> dyes)
    {
        foreach (var ink in inks) ink.Dye(dyes);
    }

    internal void Name(string id, PuppetPart part) => parts.Add(id, part);

    internal PuppetInk Keep(PuppetInk ink)
    {
        inks.Add(ink);
        return ink;
    }
}
