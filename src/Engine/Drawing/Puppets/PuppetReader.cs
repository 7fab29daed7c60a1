/*
 * Turns the text of an SVG drawing into named puppet parts with their outlines and inks. Read
 * first indexes the elements by id, then ReadChildren and ReadPart call each other down the tree,
 * and ReadShape gives each shape its outline and inks. References to clips, gradients, filters and
 * reused shapes are looked up in that index. Outlines are kept by element, so parts that refer to
 * one path share one outline and bend together. The fields fill up while reading, so a reader
 * serves one drawing.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Engine;

/// <summary>Reads the simple kind of SVG that puppets are drawn in: groups, paths, ellipses, clips, blurs and radial gradients.</summary>
internal sealed class PuppetReader
{
    private static readonly char[] Separators = [' ', ',', '\n'];

    private readonly Puppet puppet = new();
    private readonly Dictionary<string, XElement> named = [];
    private readonly Dictionary<XElement, PuppetOutline> outlines = [];

    /// <summary>What groups hand down to the shapes in them.</summary>
    private readonly record struct Style(string? Fill, string? Cap, string? Join);

    public Puppet Read(string svg)
    {
        // The index must be complete before any part is read, as a reference may point further
        // down. An id that occurs twice makes Add throw.
        var root = XDocument.Parse(svg).Root!;
        foreach (var element in root.Descendants())
            if (element.Attribute("id") is { } id) named.Add(id.Value, element);
        var top = new PuppetPart();
        ReadChildren(root, top, default);
        return puppet;
    }

    private void ReadChildren(XElement element, PuppetPart part, Style style)
    {
        // Parts draw their children in this order, so later elements cover earlier ones. Anything
        // else, such as definitions, isn't drawn here.
        foreach (var child in element.Elements())
            if (child.Name.LocalName is "g" or "path" or "ellipse" or "use") part.Add(ReadPart(child, style));
            else NameOutlines(child);
    }

    private PuppetPart ReadPart(XElement element, Style around)
    {
        // Only these three are handed down, and the element's own value wins. Line colour, width,
        // blur and dashes must stand on the shape itself.
        var style = new Style(Text(element, "fill") ?? around.Fill, Text(element, "stroke-linecap") ?? around.Cap, Text(element, "stroke-linejoin") ?? around.Join);
        var part = new PuppetPart
        {
            Place = ReadPlace(Text(element, "transform")),
            IsHidden = Text(element, "display") == "none",
            Opacity = Number(element, "opacity", 1),
            Clip = Referred(Text(element, "clip-path")) is { } clip ? OutlineOf(clip.Elements().First()) : null,
        };
        if (element.Name.LocalName == "g") ReadChildren(element, part, style);
        else ReadShape(element, part, style);
        if (Text(element, "id") is { } id) puppet.Name(id, part);
        return part;
    }

    /// <summary>Outlines that are only drawn through others are bent by name too.</summary>
    private void NameOutlines(XElement definition)
    {
        // The part made here belongs to no group. It shares its outline with the parts that draw
        // the path, so bending it shows in them.
        foreach (var element in definition.DescendantsAndSelf())
            if (element.Name.LocalName == "path" && Text(element, "id") is { } id) puppet.Name(id, new PuppetPart { Outline = OutlineOf(element) });
    }

    private void ReadShape(XElement element, PuppetPart part, Style style)
    {
        // A use takes only the outline from its target; its colours, line and blur are read from
        // the use itself.
        part.Outline = OutlineOf(element);
        string fill = style.Fill ?? "#000000", line = Text(element, "stroke") ?? "none";
        // One colour for both is one ink, or a soft or see-through shape would show where the two overlap.
        bool isOneInk = fill == line;
        // When both are "none" they count as one ink too, but the next line returns before any is
        // made.
        if (fill != "none" && !isOneInk) part.Fill = Ink(element, SKPaintStyle.Fill, fill, part.Outline);
        if (line == "none") return;
        part.Line = Ink(element, isOneInk ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke, line, part.Outline);
        part.Line.Width = Number(element, "stroke-width", 1);
        part.Line.Cap = style.Cap == "round" ? SKStrokeCap.Round : SKStrokeCap.Butt;
        part.Line.Join = style.Join == "round" ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
    }

    private PuppetInk Ink(XElement element, SKPaintStyle style, string color, PuppetOutline outline)
    {
        // A reference is no colour that could be parsed, so an ink with a gradient gets white
        // instead. The bounds are those of the outline as it is now, before anything bends it.
        var gradient = Referred(color) is { } reference ? ReadGradient(reference, outline.Path.Bounds) : null;
        float blur = Referred(Text(element, "filter")) is { } filter ? Number(filter.Elements().First(), "stdDeviation", 0) : 0;
        float[]? dashes = Text(element, "stroke-dasharray") is { } text ? Numbers(text) : null;
        return puppet.Keep(new PuppetInk(style, gradient is null ? SKColor.Parse(color) : SKColors.White, gradient, blur, dashes));
    }

    private static PuppetGradient ReadGradient(XElement element, SKRect area)
    {
        var stops = element.Elements().ToArray();
        return new PuppetGradient(
            new(Number(element, "cx", .5f), Number(element, "cy", .5f)), Number(element, "r", .5f), [.. stops.Select(s => Number(s, "offset", 0))],
            [.. stops.Select(s => SKColor.Parse(Text(s, "stop-color")).WithAlpha((byte)MathF.Round(255 * Number(s, "stop-opacity", 1))))], area);
    }

    private PuppetOutline OutlineOf(XElement element)
    {
        // "#eye" is looked up as "eye". Following the use before the lookup below makes it share
        // the outline of its target.
        if (element.Name.LocalName == "use") return OutlineOf(named[Text(element, "href")![1..]]);
        if (!outlines.TryGetValue(element, out var outline)) outlines.Add(element, outline = new PuppetOutline(ReadPath(element)));
        return outline;
    }

    private static SKPath ReadPath(XElement element)
    {
        if (element.Name.LocalName == "path") return SKPath.ParseSvgPathData(Text(element, "d"));
        float x = Number(element, "cx", 0), y = Number(element, "cy", 0), width = Number(element, "rx", 0), height = Number(element, "ry", 0);
        using var builder = new SKPathBuilder();
        builder.AddOval(new SKRect(x - width, y - height, x + width, y + height));
        return builder.Detach();
    }

    /// <summary>
    /// "url(#glow)" gives the element named "glow"; a plain colour, "none" or null gives null. An
    /// unknown id throws.
    /// </summary>
    private XElement? Referred(string? text) => text is not null && text.StartsWith("url(#", StringComparison.Ordinal) ? named[text[5..^1]] : null;

    /// <summary>Understands a row of translate, rotate and scale.</summary>
    private static SKMatrix ReadPlace(string? text)
    {
        var place = SKMatrix.Identity;
        foreach (string step in (text ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            int bracket = step.IndexOf('(');
            float[] n = Numbers(step[(bracket + 1)..]);
            // Each step goes in front of those before it, so the last one written acts first:
            // "translate(10,0) scale(2)" takes x = 1 to 2 and then to 12. A single number scales
            // both ways, and a rotation has either an angle alone or an angle and its centre.
            place = place.PreConcat(step[..bracket] switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n[^1]),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0], n.Length > 1 ? n[1] : 0, n.Length > 1 ? n[2] : 0),
                var other => throw new FormatException($"A puppet can't be placed by {other}."),
            });
        }
        return place;
    }

    private static string? Text(XElement element, string attribute) => element.Attribute(attribute)?.Value;

    private static float Number(XElement element, string attribute, float otherwise) =>
        Text(element, attribute) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    private static float[] Numbers(string text) =>
        [.. text.Split(Separators, StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
}
