using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Decorations are scattered over the body piece by piece, or all at once.</summary>
public partial class Slimer
{
    internal const string UsualLetters = "ABC";

    // Stands for the scattering that runs; another one, or none, ends those that still believe to be running.
    private object? scattering;

    /// <summary>Whether a place of the body, in the world, should stay free of decorations. None on the whole body.</summary>
    public Func<Vector2, bool>? IsKeptClear { get; set; }

    /// <summary>All pieces of all decorations, at once. A scattering that still runs ends.</summary>
    public void CreateAllChildObjects()
    {
        scattering = null;
        ClearChildren(alsoExternal: false);
        for (CurrentDecoIndex = 0; CurrentDecoIndex < DecoData.Count; CurrentDecoIndex++)
            for (var steps = CreateChildObjects(frameCount: 0, byTouch: false); steps.MoveNext();) { }
        CurrentDecoIndex = 0;
    }

    /// <summary>Scatters the current decoration.</summary>
    /// <param name="frameCount">Over so many frames; 0 for at once.</param>
    /// <param name="byTouch">The pieces appear round the finger.</param>
    public IEnumerator<Wait> CreateChildObjects(int frameCount, bool byTouch)
    {
        if (scattering is not null)
        {
            Log.Warning("Can't run multiple child creations");
            yield break;
        }
        object run = scattering = new object();
        try
        {
            if (!BeginDecoration()) yield break;
            int count = ChildObjectCount;
            float perFrame = frameCount > 0 ? MathF.Max(.01f, (float)count / frameCount) : count, next = perFrame;
            var sprites = SpritesOf(CurDeco!);
            var plan = new ScatterPlan(count, this);
            for (int i = 0; i < count; i++)
            {
                AddPiece(sprites, byTouch ? plan.TakeNear(LatestFingerPos, NewPos) : plan[i]);
                for (; next <= i; next += perFrame)
                {
                    yield return Wait.Frame;
                    if (scattering != run) yield break;
                }
            }
        }
        finally
        {
            if (scattering == run) scattering = null;
        }
    }

    private bool BeginDecoration()
    {
        if (CurrentDecoIndex == 0) ClearChildren(alsoExternal: false);
        children.Add(null);
        if (children.Count - 1 != CurrentDecoIndex) return Refuse($"Invalid children count: {children.Count} / {CurrentDecoIndex}");
        if (CurDeco is not { } deco) return Refuse("curDeco is null");
        if (deco.ChildObject is null) return false;
        if (deco.ChildMaterials is not { Length: > 0 } materials) return Refuse("Missing child material");
        if (deco.ChildMaterials2 is { Length: > 0 } others && others.Length != materials.Length) return Refuse("Child material2 length differ");
        if (materials.Contains(null))
        {
            Log.Warning("null material is not allowed in child object");
            return false;
        }
        CurChildren = [];
        return true;
    }

    private static bool Refuse(string why)
    {
        Log.Error(why);
        return false;
    }

    private void AddPiece(DecoSprite[] sprites, int v)
    {
        var piece = new ChildSlime(GameUtils.RandomItem(sprites)!, v, CurDeco!);
        piece.Follow(NewPos);
        CurChildren!.Add(piece);
        decoLayer.Add(piece);
    }

    /// <summary>One for each material. What lies higher is drawn later, and so are the first materials.</summary>
    private DecoSprite[] SpritesOf(DecoElement deco)
    {
        string[] letters = GameUtils.LettersOf(deco.Letters.Length > 0 ? deco.Letters : UsualLetters);
        int queue = -8 * (int)(20 - 10 * deco.ChildHeight) - CurrentDecoIndex;
        return [.. deco.ChildMaterials!.Select((material, i) => new DecoSprite(
            DecoPiece.PictureOf(material!.MainTx), (SKColor)material.Color,
            deco.ChildObject!.HasLetter ? letters[Math.Min(i, letters.Length - 1)] : "",
            (SKColor)(deco.ChildMaterials2?.ElementAtOrDefault(i)?.Color ?? DecoPiece.LetterColourOn(material.Color)), queue - 2 * i))];
    }
}
