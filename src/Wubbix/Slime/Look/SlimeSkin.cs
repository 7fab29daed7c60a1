using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// Draws the sheet: as lit material, then what lies over it and floats in it, then what its wet surface reflects.
/// </summary>
public sealed class SlimeSkin : IDisposable
{
    // The surface leans this much for a highlight to move halfway to where it can get.
    private const float GleamEase = .5f, GleamReach = .3f;

    // In pixels of the glass ball, from one point of the mesh to the next but one: where a highlight begins to fade, and where it has gone.
    private const float GentleTurn = 90, SharpTurn = 170;

    private const float MetalTint = .4f;

    // Light would wash out the colors of a picture.
    private const float HighlightsOnPicture = .4f;
    private const string DentReflection = "dent";

    // A slow wave runs through a calm slime, so that it still gleams and breathes.
    private const float WavesPerSecond = .11f, WaveTilt = .09f;

    // The mirror image leans the other way. At the border that would be a step in the light, so it turns over this distance.
    private const float LeanTurns = 2;

    private readonly SlimeMaterial material;
    private readonly SlimeRelief relief;
    private readonly SlimePieces pieces;
    private readonly GlassBall ball;
    private readonly DentGleam dentGleam;
    private readonly float reflectionIntensity;
    private readonly List<SlimeOverlay> overlays = [];
    private readonly SKPaint materialPaint = new();
    private readonly SKPaint reflectionPaint = new() { BlendMode = SKBlendMode.Screen };
    private readonly SlimeMesh mesh = new();
    private readonly ShownMesh shown = new();
    private readonly ShownGleam shownGleam = new();
    private SlimeShades shades = null!;
    private SKColorF ownColour;
    private SKColorF dye;
    private SKImage? texture;
    private SKSizeI textureSize;

    // One for each point of the mesh.
    private SKPoint[] places = [];
    private SKPoint[] texturePlaces = [];
    private SKPoint[] ballPlaces = [];
    private float[] lights = [];
    private SKColor[] tones = [];
    private byte[] gleams = [];
    private SKColor[] glosses = [];
    private ushort[] gleamingTriangles = [];

    public SlimeSkin(SlimeMaterial material, GlassLight[] reflection, float reflectionIntensity)
    {
        this.material = material;
        this.reflectionIntensity = Math.Clamp(reflectionIntensity, 0, 1);
        var looks = Engine.Stage.Current.One<SlimeLooks>();
        relief = looks.Relief(material.NormalTx, material.NormalScale);
        pieces = new SlimePieces(looks.Details(material.DetailAlbedoTx));
        ball = looks.Ball(reflection, material);
        dentGleam = new DentGleam(looks.Reflection(DentReflection)!, material);
        reflectionPaint.Shader = ball.Shader;
        reflectionPaint.ColorF = new SKColorF(0, 0, 0, this.reflectionIntensity);
        Retexture();
    }

    /// <summary>To be called when the pixels of the material's texture have changed.</summary>
    public void Retexture()
    {
        texture?.Dispose();
        using var blank = new SKBitmap(1, 1);
        blank.Erase(SKColors.White);
        var bitmap = material.MainTexture ?? blank;
        ownColour = AverageColour(bitmap);
        shown.Forget();
        shades = Shade();
        if (material.Metallic > 0) ColourReflection();
        texture = SKImage.FromBitmap(bitmap);
        textureSize = texture.Info.Size;
        using var shader = texture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
        materialPaint.Shader = shader;
    }

    public void Dispose()
    {
        Cover([]);
        texture?.Dispose();
        dentGleam.Dispose();
        materialPaint.Dispose();
        reflectionPaint.Dispose();
        pieces.Dispose();
    }

    /// <summary>Lays other materials over the body's own.</summary>
    public void Cover(IEnumerable<SlimeMaterial> materials)
    {
        foreach (var overlay in overlays) overlay.Dispose();
        overlays.Clear();
        shown.Forget();
        overlays.AddRange(materials.Select(static cover => new SlimeOverlay(cover)));
    }

    /// <summary>To be called before anything is drawn.</summary>
    /// <param name="view">The part of the slime that is seen.</param>
    /// <param name="side">-1 or 1 for the sheet's mirror image to the left or right of it.</param>
    public void Lay(SKRect view, in SheetShape sheet, in Lighting light, double seconds, int side)
    {
        DyeWith(Times(material.Color, light.Tint));
        if (mesh.FitTo(view, sheet.Positions)) Grow();
        TieKnots(sheet, light with { Ambient = light.Ambient + Glow }, seconds, side);
        mesh.Smooth();
        LayPoints(sheet.Dents, relief.On(side), side);
        mesh.FoldAlong(lights);
    }

    /// <summary>The material, which has no sharp edges.</summary>
    public void DrawMaterial(SKCanvas canvas)
    {
        DrawMesh(canvas, materialPaint, SKBlendMode.Overlay);
        foreach (var overlay in overlays) DrawOver(canvas, overlay);
    }

    /// <summary>Nobody could tell the material from what was kept last.</summary>
    public bool LooksAsKept => overlays.Count == 0 && shown.LooksLike(places, texturePlaces, tones);

    /// <summary>To be called once the material is drawn where it stays.</summary>
    public void KeepLook() => shown.Keep(places, texturePlaces, tones);

    /// <summary>The same for what it reflects.</summary>
    public bool GleamsAsKept => shownGleam.LooksLike(ballPlaces, gleams);

    public void KeepGleam() => shownGleam.Keep(ballPlaces, gleams);

    /// <summary>What floats in it and what it reflects.</summary>
    public void DrawGloss(SKCanvas canvas, IReadOnlyList<SlimeDent> dents, double seconds, int side)
    {
        pieces.Draw(canvas, this, seconds);
        DrawReflection(canvas);
        for (int i = 0; i < dents.Count; i++)
            if (dents[i].Side == side) dentGleam.Draw(canvas, mesh, dents[i], reflectionIntensity);
    }

    /// <summary>Where a point of the relief is seen now, how it leans (-1..1) and how it is lit; false outside the view.</summary>
    internal bool TryFind(int column, int row, out SKPoint place, out Vector2 lean, out float light)
    {
        if (mesh.Find(column, row) is not { } spot)
        {
            (place, lean, light) = (default, default, 0);
            return false;
        }
        place = places[spot];
        lean = GlassBall.PlaceOf(ballPlaces[spot]);
        light = Math.Clamp(lights[spot], 0, 1);
        return true;
    }

    internal static SKColorF AverageColour(SKBitmap bitmap)
    {
        using var one = bitmap.Resize(new SKImageInfo(1, 1), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return one.GetPixel(0, 0);
    }

    /// <summary>Metal colours what it reflects.</summary>
    private void ColourReflection()
    {
        var colour = (SKColor)Easings.Blend(SKColors.White, ownColour, MetalTint * material.Metallic);
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        reflectionPaint.ColorFilter = filter;
        dentGleam.Colour(filter);
    }

    /// <summary>What the material shines by itself.</summary>
    private float Glow => material.IsEmission ? Lighting.Brightness(material.EmissionColor) : 0;

    private void DyeWith(SKColorF colour)
    {
        if (colour == dye) return;
        dye = colour;
        shades = Shade();
    }

    private SlimeShades Shade() => new(Engine.Stage.Current.One<SlimeLooks>().Light, ownColour, dye, highlights: material.IsPicture ? HighlightsOnPicture : 1);

    private void Grow()
    {
        int count = mesh.Points.Length;
        places = new SKPoint[count];
        texturePlaces = new SKPoint[count];
        ballPlaces = new SKPoint[count];
        lights = new float[count];
        tones = new SKColor[count];
        gleams = new byte[count];
        glosses = new SKColor[count];
        gleamingTriangles = new ushort[mesh.Triangles.Length];
    }

    private void TieKnots(in SheetShape sheet, in Lighting light, double seconds, int side)
    {
        float phase = (float)(seconds * WavesPerSecond % 1 * Math.Tau);
        for (int v = 0; v < mesh.Knots.Length; v++)
        {
            var (position, normal) = (sheet.Positions[v], sheet.Normals[v]);
            var place = sheet.TexturePlaces[v];
            float x = position.X;
            if (side != 0)
            {
                x = side * Slimer.Side - x;
                normal.X *= 1 - 2 * Math.Clamp((MathF.Abs(x) - Slimer.Side / 2) / LeanTurns, 0, 1);
                // A picture has no repeat that fits.
                if (!material.IsPicture) place.X = 1 + side * Slimer.Side / Slimer.XSize - place.X;
            }
            float wave = WaveTilt * MathF.Cos(1.3f * position.Y + .8f * x + phase);
            normal.X += .5f * wave;
            normal.Y += wave;
            var uv = place * material.TxScale + material.TxOffset;
            ref var knot = ref mesh.Knots[v];
            knot.Place = new Vector4(position.X, -position.Y, uv.X * textureSize.Width, (1 - uv.Y) * textureSize.Height);
            // Pressing smooths the relief away.
            knot.Surface = new Vector4(light.On(normal, position, BulgeAt(sheet.Positions, v)), normal.X, normal.Y, Math.Clamp(1 - .8f * position.Z, .1f, 1));
        }
    }

    /// <summary>How far a vertex stands out from what is round it, -1..1.</summary>
    private static float BulgeAt(Vector3[] positions, int v) => MathF.Tanh(4 * BulgeAt(positions, v, 2) + 1.2f * BulgeAt(positions, v, 4));

    private static float BulgeAt(Vector3[] positions, int v, int reach)
    {
        int x = v % Slimer.XMax, y = v / Slimer.XMax;
        if (x < reach || y < reach || x >= Slimer.XMax - reach || y >= Slimer.YMax - reach) return 0;
        float around = positions[v - reach].Z + positions[v + reach].Z
            + positions[v - reach * Slimer.XMax].Z + positions[v + reach * Slimer.XMax].Z;
        return around / 4 - positions[v].Z;
    }

    private void LayPoints(IReadOnlyList<SlimeDent> dents, SlimeRelief.Point[] forms, int side)
    {
        for (int row = 0, spot = 0; row < mesh.Rows; row++)
        {
            int reliefRow = mesh.ReliefRow(row);
            for (int column = 0; column < mesh.Columns; column++, spot++)
            {
                LayPoint(spot, mesh.Points[spot], forms[reliefRow + column]);
                for (int i = 0; i < dents.Count; i++)
                    if (dents[i].Side == side) lights[spot] += DentGleam.LightAt(dents[i], mesh.AtRest(column, row));
                tones[spot] = shades[lights[spot]];
            }
        }
    }

    private void LayPoint(int spot, in SlimeMesh.Knot point, in SlimeRelief.Point form)
    {
        places[spot] = new SKPoint(point.Place.X, point.Place.Y);
        texturePlaces[spot] = new SKPoint(point.Place.Z, point.Place.W);
        lights[spot] = point.Surface.X + point.Surface.W * form.Light;
        var lean = new Vector2(point.Surface.Y, point.Surface.Z);
        var gleam = form.Gleam + GleamReach / (GleamEase + lean.Length()) * lean;
        ballPlaces[spot] = GlassBall.At(gleam);
        gleams[spot] = form.Gloss > 0 && ball.IsLit(ballPlaces[spot]) ? (byte)(255 * form.Gloss) : (byte)0;
    }

    private void DrawMesh(SKCanvas canvas, SKPaint paint, SKBlendMode blend)
    {
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texturePlaces, tones, mesh.Triangles);
        canvas.DrawVertices(vertices, blend, paint);
    }

    /// <summary>The same mesh in another material, which has its own shadows.</summary>
    private void DrawOver(SKCanvas canvas, SlimeOverlay overlay)
    {
        if (!overlay.Prepare(material, textureSize)) return;
        for (int i = 0; i < tones.Length; i++) tones[i] = overlay.Shades[lights[i]];
        DrawMesh(canvas, overlay.Paint, SKBlendMode.Modulate);
    }

    private void DrawReflection(SKCanvas canvas)
    {
        DullSharpTurns();
        ChooseGleamingTriangles();
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, ballPlaces, glosses, gleamingTriangles);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, reflectionPaint);
    }

    /// <summary>Where the surface turns faster than the mesh can follow, a highlight would have teeth.</summary>
    private void DullSharpTurns()
    {
        int columns = mesh.Columns;
        for (int spot = columns + 1; spot < places.Length - columns - 1; spot++)
        {
            if (gleams[spot] == 0)
            {
                glosses[spot] = SKColors.Black;
                continue;
            }
            float turn = Math.Max(SKPoint.Distance(ballPlaces[spot - 1], ballPlaces[spot + 1]), SKPoint.Distance(ballPlaces[spot - columns], ballPlaces[spot + columns]));
            byte gloss = (byte)(gleams[spot] * Math.Clamp((SharpTurn - turn) / (SharpTurn - GentleTurn), 0, 1));
            glosses[spot] = new SKColor(gloss, gloss, gloss);
        }
    }

    /// <summary>Most of the surface reflects nothing: its triangles are left without a size and cost no time.</summary>
    private void ChooseGleamingTriangles()
    {
        var triangles = mesh.Triangles;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            bool isSeen = (gleams[a] | gleams[b] | gleams[c]) != 0;
            gleamingTriangles[i] = a;
            gleamingTriangles[i + 1] = isSeen ? b : a;
            gleamingTriangles[i + 2] = isSeen ? c : a;
        }
    }

    private static SKColorF Times(SKColorF a, SKColorF b) => new(a.Red * b.Red, a.Green * b.Green, a.Blue * b.Blue);
}
