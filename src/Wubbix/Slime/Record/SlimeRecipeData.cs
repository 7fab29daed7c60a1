using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a slime was made of, by the names of the catalogue. The four lists run side by side.</summary>
public sealed class SlimeRecipeData
{
    public string Proto = "";
    public string Color = "";
    public List<string> Decos = [];
    public List<string> DecoColors = [];
    public List<string> DecoLetters = [];

    /// <summary>For each decoration its colours, such as "FF96ACFF,FFC83FFF".</summary>
    public List<string> DecoColorsReal = [];

    public bool IsValid()
    {
        var catalogue = CreateData.Instance;
        return catalogue.AllProtos.ContainsKey(Proto)
            && catalogue.AllProtoColors.ContainsKey(Color)
            && DecoColors.Count == Decos.Count && DecoLetters.Count == Decos.Count && DecoColorsReal.Count == Decos.Count
            && Decos.TrueForAll(catalogue.AllDecos.ContainsKey);
    }

    public List<SKColorF> DecoColorsList(int index) => [.. DecoColorsReal[index].Split(',').Select(GameUtils.HexToColor)];
}
