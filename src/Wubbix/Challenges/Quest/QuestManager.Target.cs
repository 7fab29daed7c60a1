/*
 * Puts the slime of the current level's answer together in the live Slimer and writes down its
 * recipe as it goes. PreviewAnswer starts a fresh recipe, swaps in the coloured body, adds up to
 * two decorations and creates the child objects once at the end. Each decoration is applied, then
 * coloured, then noted down, because the note reads the colours back from the materials of the
 * current decoration.
 */
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The slime that is to be made.</summary>
public sealed partial class QuestManager
{
    private SlimeRecipeData recipeData = new();

    /// <summary>Puts a level's slime onto the whole screen.</summary>
    public void PreviewAnswer()
    {
        previewPlayed = false;
        LeaveBowl();
        recipeData = new() { Proto = currentLevelData.ProtoAnswer, Color = currentLevelData.ProtoColorAnswer };
        var proto = CreateData.Instance.AllProtos[currentLevelData.ProtoAnswer];
        Slimer.ChangeSlime(proto.Name, SlimeInitOverrides.Fresh(AnswerColor(proto)));
        if (currentLevelData.HasDecoOptions) AddDeco(currentLevelData.DecoAnswer, currentLevelData.DecoColorAnswer);
        if (currentLevelData.HasDecoOptions2) AddDeco(currentLevelData.DecoAnswer2, currentLevelData.DecoColorAnswer2);
        Slimer.CreateAllChildObjects();
    }

    /// <summary>The body's own colour, unless the level asks for another.</summary>
    private SKColorF AnswerColor(CreateElementProto proto) =>
        currentLevelData.ProtoColorAnswer is "" or ChallengeData.NONE ? proto.Color : CreateData.Instance.AllProtoColors[currentLevelData.ProtoColorAnswer].Color;

    private void AddDeco(string name, string colorName)
    {
        // A decoration named NONE leaves no entry in the recipe, so its lists hold only what was
        // really added.
        if (name == ChallengeData.NONE) return;
        var data = SlimeStorage.GetDecoration(name);
        // Taken before the decoration is applied, the count is the index for the one about to
        // come: 0 if there is none yet, 1 after the first. Without a reset, the second decoration
        // joins the first.
        Slimer.CurrentDecoIndex = Slimer.DecoData.Count;
        data.ApplyChildren(Slimer, reset: false);
        SlimeCreator.ChangePhysicsSpeedByChild(Slimer, data);
        if (CreateData.Instance.AllDecos[name].ChildOverrideSound) data.ApplyFingerAudio(Slimer);
        Colour(name, CreateData.Instance.AllDecoColors[colorName]);
        NoteDown(name, colorName);
    }

    private void NoteDown(string deco, string color)
    {
        // The four lists grow together, so one index describes the same decoration in each of
        // them.
        recipeData.Decos.Add(deco);
        recipeData.DecoColors.Add(color);
        recipeData.DecoLetters.Add("");
        // Needs a current decoration with materials, and runs after the dyeing, so that the real
        // colours are recorded and not just the name of the choice.
        recipeData.DecoColorsReal.Add(string.Join(',', Slimer.CurDeco!.ChildMaterials!.Select(static material => ((SKColor)material!.Color).ToHexString())));
    }

    /// <summary>Dyes the current decoration, or lets it match the slime.</summary>
    private void Colour(string deco, CreateElementDecoColor color)
    {
        if (!color.DefaultColor) Slimer.CurDeco?.Dye(color.Colors);
        else if (CreateData.Instance.AllDecos[deco].ChildAutoColor) Slimer.CurDeco?.Match(Slimer.TextureOverrideColor);
    }
}
