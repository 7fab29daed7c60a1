/*
 * Walks the shipped catalogue as raw JSON and demands an SVG under art for each name found in a
 * picture field. The test parses the file, PictureNames flattens the tree and the asset folder
 * answers for each name.
 */
using System.Text.Json.Nodes;
using Engine;

namespace Wubbix.Tests.Progress;

public class CatalogueFileTests
{
    private static readonly string[] PictureFields = ["buttonImage", "bittenImage", "icon", "image", "pieces"];

    private readonly AssetFolder assets = AssetFolder.Beside(AppContext.BaseDirectory);

    [Fact]
    public void EveryPictureOfTheCatalogueIsDrawn()
    {
        // Parsing the bare file keeps the check independent of the classes that load it.
        var catalogue = JsonNode.Parse(assets.ReadText("data/catalogue.json"))!;

        var named = PictureNames(catalogue).ToList();

        // Assert.All passes on an empty list, so a renamed field or an empty file would otherwise
        // go unnoticed.
        Assert.NotEmpty(named);
        Assert.All(named, name => Assert.True(assets.Has($"art/{name}.svg"), name));
    }

    /// <summary>
    /// The field name travels down through arrays, so the strings in a "pieces" list are still
    /// judged as "pieces". Nulls and values of other fields yield nothing; a number in a picture
    /// field makes GetValue throw.
    /// </summary>
    private static IEnumerable<string> PictureNames(JsonNode? node, string field = "") => node switch
    {
        JsonObject element => element.SelectMany(member => PictureNames(member.Value, member.Key)),
        JsonArray list => list.SelectMany(item => PictureNames(item, field)),
        JsonValue text when PictureFields.Contains(field) => [text.GetValue<string>()],
        _ => [],
    };
}
