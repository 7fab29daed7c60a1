using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// Draws the sheet. A finer mesh is laid smoothly through the part of it that is seen, so that highlights stay round;
/// it is drawn twice: as lit material, then as what its wet surface reflects.
/// </summary>
public sealed class SlimeSkin : IDisposable
{
    private const int Fineness = SlimeRelief.Fineness;

    // Cells beyond the edge of the view that are drawn too.
    private const int Margin = 2;

    // How much a tilt turns the reflection. Small tilts count for more: a nearly flat slime still gleams.
    private const float ReflectionReach = 1.5f;
    private const float ReflectionEase = .5f;

    // In pixels of the glass ball, from one point of the mesh to the next but one: where a highlight begins to fade, and where it has gone.
    private const float GentleTurn = 55, SharpTurn = 105;

    // How much of its colour a surface shows under a light of strength 1 that it faces.
    private const float LightShare = .72f;

    // How far a fold shifts the texture under it, as a share of the texture.
    private const float FoldRefraction = .012f;

    private static readonly Vector4[] Splines = [.. Enumerable.Range(0, Fineness).Select(i => Spline((float)i / Fineness))];

    private readonly SlimeMaterial material;
    private readonly SlimeRelief relief;
    private readonly SlimePieces pieces;
    private readonly GlassLight[] reflection;
    private readonly List<SlimeOverlay> overlays = [];
    private readonly SKPaint materialPaint = new();
    private readonly SKPaint reflectionPaint = new() { BlendMode = SKBlendMode.Screen };
    private SlimeShades shades = null!;
    private SKColorF ownColour;
    private SKColorF dye;
    private SKImage? texture;
    private GlassBall? ball;
    private SKSizeI textureSize;

    private readonly Knot[] knots = new Knot[Slimer.XMax * Slimer.YMax];
    private Knot[] stretched = [];

    // The part of the sheet that the arrays below cover, in its cells.
    private int left, bottom, width, height;
    private SKPoint[] places = [];
    private SKPoint[] texturePlaces = [];
    private SKPoint[] ballPlaces = [];
    private float[] lights = [];
    private SKColor[] tones = [];
    private SKColor[] glosses = [];
    private bool[] gleams = [];
    private ushort[] triangles = [];
    private ushort[] gleamingTriangles = [];

    public SlimeSkin(SlimeMaterial material, GlassLight[] reflection, float reflectionIntensity)
    {
        this.material = material;
        this.reflection = reflection;
        var looks = Engine.Stage.Current.One<SlimeLooks>();
        relief = looks.Relief(material.NormalTx, material.NormalScale);
        pieces = new SlimePieces(looks.Details(material.DetailAlbedoTx));
        reflectionPaint.ColorF = new SKColorF(0, 0, 0, Math.Clamp(reflectionIntensity, 0, 1));
        Retexture();
    }

    /// <summary>To be called when the pixels of the material's texture have changed.</summary>
    public void Retexture()
    {
        DropImages();
        using var blank = new SKBitmap(1, 1);
        blank.Erase(SKColors.White);
        var bitmap = material.MainTexture ?? blank;
        ownColour = AverageColour(bitmap);
        shades = new SlimeShades(ownColour, dye);
        texture = SKImage.FromBitmap(bitmap);
        ball = new GlassBall(reflection, Times(ownColour, material.Color), material);
        textureSize = texture.Info.Size;
        Fill(materialPaint, texture, SKShaderTileMode.Repeat);
        Fill(reflectionPaint, ball.Image, SKShaderTileMode.Clamp);
    }

    public void Dispose()
    {
        Cover([]);
        DropImages();
        materialPaint.Dispose();
        reflectionPaint.Dispose();
        pieces.Dispose();
    }

    /// <summary>The same mesh in another material, which has its own shadows.</summary>
    private void DrawOver(SKCanvas canvas, SlimeOverlay overlay)
    {
        if (!overlay.Prepare(material, textureSize)) return;
        for (int i = 0; i < tones.Length; i++) tones[i] = overlay.Shades[lights[i]];
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texturePlaces, tones, triangles);
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, overlay.Paint);
    }

    /// <summary>Lays other materials over the body's own.</summary>
    public void Cover(IEnumerable<SlimeMaterial> materials)
    {
        foreach (var overlay in overlays) overlay.Dispose();
        overlays.Clear();
        overlays.AddRange(materials.Select(static cover => new SlimeOverlay(cover)));
    }

    private void DropImages()
    {
        materialPaint.Shader = reflectionPaint.Shader = null;
        texture?.Dispose();
        ball?.Dispose();
    }

    /// <summary>What one vertex of the sheet hands on to the finer mesh.</summary>
    private struct Knot
    {
        /// <summary>x, y and the place on the texture.</summary>
        public Vector4 Place;

        /// <summary>The normal and the depth.</summary>
        public Vector4 Shape;
        public float Bulge;

        public static Knot Mix(in Knot a, in Knot b, in Knot c, in Knot d, Vector4 shares) => new()
        {
            Place = a.Place * shares.X + b.Place * shares.Y + c.Place * shares.Z + d.Place * shares.W,
            Shape = a.Shape * shares.X + b.Shape * shares.Y + c.Shape * shares.Z + d.Shape * shares.W,
            Bulge = a.Bulge * shares.X + b.Bulge * shares.Y + c.Bulge * shares.Z + d.Bulge * shares.W,
        };
    }

    private int Columns => width * Fineness + 1;
    private int Rows => height * Fineness + 1;

    public void Draw(SKCanvas canvas, Vector3[] positions, Vector3[] normals, Vector2[] uvs, in Lighting light, double seconds)
    {
        DyeWith(Times(material.Color, light.Color));
        FitTo(canvas.LocalClipBounds, positions);
        TieKnots(positions, normals, uvs);
        StretchRows();
        LayMesh(relief.At(seconds), light with { Ambient = light.Ambient + Glow });
        using (var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texturePlaces, tones, triangles))
            canvas.DrawVertices(mesh, SKBlendMode.Modulate, materialPaint);
        foreach (var overlay in overlays) DrawOver(canvas, overlay);
        pieces.Draw(canvas, this, seconds);
        DullSharpTurns();
        ChooseGleamingTriangles();
        using (var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, ballPlaces, glosses, gleamingTriangles))
            canvas.DrawVertices(mesh, SKBlendMode.Modulate, reflectionPaint);
    }

    /// <summary>What the material shines by itself.</summary>
    private float Glow => material.IsEmission ? Lighting.Brightness(material.EmissionColor) : 0;

    private void DyeWith(SKColorF colour)
    {
        if (colour == dye) return;
        dye = colour;
        shades = new SlimeShades(ownColour, dye);
    }

    /// <summary>Where a point of the relief is seen now, how it leans (-1..1) and how it is lit; false outside the view.</summary>
    internal bool TryFind(int column, int row, out SKPoint place, out Vector2 lean, out float light)
    {
        int x = column - left * Fineness, y = row - bottom * Fineness;
        if (x < 0 || y < 0 || x >= Columns || y >= Rows)
        {
            (place, lean, light) = (default, default, 0);
            return false;
        }
        int spot = x + y * Columns;
        place = places[spot];
        lean = new Vector2(ballPlaces[spot].X / GlassBall.Side * 2 - 1, ballPlaces[spot].Y / GlassBall.Side * 2 - 1);
        light = shades[lights[spot]].Green / 255f;
        return true;
    }

    /// <summary>Chooses the cells of which something can be seen. The mesh only grows, so that a steady view allocates nothing.</summary>
    private void FitTo(SKRect view, Vector3[] positions)
    {
        int first = Slimer.XMax, last = 0, lowest = Slimer.YMax, highest = 0;
        for (int v = 0; v < positions.Length; v++)
        {
            if (!view.Contains(positions[v].X, -positions[v].Y)) continue;
            int x = v % Slimer.XMax, y = v / Slimer.XMax;
            first = Math.Min(first, x);
            last = Math.Max(last, x);
            lowest = Math.Min(lowest, y);
            highest = Math.Max(highest, y);
        }
        int neededWidth = Math.Min(last - first + 2 * Margin, Slimer.XMax - 1);
        int neededHeight = Math.Min(highest - lowest + 2 * Margin, Slimer.YMax - 1);
        if (neededWidth > width || neededHeight > height)
            Grow(Math.Max(width, neededWidth), Math.Max(height, neededHeight));
        left = Math.Clamp(first - Margin, 0, Slimer.XMax - 1 - width);
        bottom = Math.Clamp(lowest - Margin, 0, Slimer.YMax - 1 - height);
    }

    private void Grow(int newWidth, int newHeight)
    {
        (width, height) = (newWidth, newHeight);
        stretched = new Knot[Columns * Slimer.YMax];
        places = new SKPoint[Columns * Rows];
        texturePlaces = new SKPoint[places.Length];
        ballPlaces = new SKPoint[places.Length];
        lights = new float[places.Length];
        tones = new SKColor[places.Length];
        gleams = new bool[places.Length];
        glosses = new SKColor[places.Length];
        var corners = new List<ushort>(places.Length * 6);
        for (int y = 0; y < Rows - 1; y++)
        for (int x = 0; x < Columns - 1; x++)
        {
            int a = x + y * Columns, above = a + Columns;
            corners.AddRange([(ushort)a, (ushort)above, (ushort)(above + 1), (ushort)(above + 1), (ushort)(a + 1), (ushort)a]);
        }
        triangles = [.. corners];
        gleamingTriangles = new ushort[triangles.Length];
    }

    private void TieKnots(Vector3[] positions, Vector3[] normals, Vector2[] uvs)
    {
        for (int v = 0; v < knots.Length; v++)
        {
            var uv = uvs[v] * material.TxScale + material.TxOffset;
            knots[v].Place = new Vector4(positions[v].X, positions[v].Y, uv.X, uv.Y);
            knots[v].Shape = new Vector4(normals[v], positions[v].Z);
            knots[v].Bulge = MathF.Tanh(4 * BulgeAt(positions, v, 2) + 1.2f * BulgeAt(positions, v, 4));
        }
    }

    /// <summary>How far a vertex stands out from what is round it. The edge of a poke catches light, its ground loses it.</summary>
    private static float BulgeAt(Vector3[] positions, int v, int reach)
    {
        int x = v % Slimer.XMax, y = v / Slimer.XMax;
        if (x < reach || y < reach || x >= Slimer.XMax - reach || y >= Slimer.YMax - reach) return 0;
        float around = positions[v - reach].Z + positions[v + reach].Z
            + positions[v - reach * Slimer.XMax].Z + positions[v + reach * Slimer.XMax].Z;
        return around / 4 - positions[v].Z;
    }

    private void StretchRows()
    {
        int last = Slimer.XMax - 1;
        for (int y = 0; y < Slimer.YMax; y++)
        for (int x = 0; x < Columns; x++)
        {
            int knot = left + x / Fineness, row = y * Slimer.XMax;
            stretched[x + y * Columns] = Knot.Mix(
                knots[row + Math.Max(knot - 1, 0)], knots[row + knot],
                knots[row + Math.Min(knot + 1, last)], knots[row + Math.Min(knot + 2, last)], Splines[x % Fineness]);
        }
    }

    private void LayMesh(SlimeRelief.Moment relief, in Lighting light)
    {
        int last = Slimer.YMax - 1;
        for (int y = 0; y < Rows; y++)
        {
            int knot = bottom + y / Fineness;
            int below = Math.Max(knot - 1, 0) * Columns, here = knot * Columns;
            int above = Math.Min(knot + 1, last) * Columns, higher = Math.Min(knot + 2, last) * Columns;
            int reliefRow = left * Fineness + (bottom * Fineness + y) * SlimeRelief.Columns;
            var shares = Splines[y % Fineness];
            for (int x = 0; x < Columns; x++)
                LayPoint(x + y * Columns,
                    Knot.Mix(stretched[below + x], stretched[here + x], stretched[above + x], stretched[higher + x], shares),
                    relief[reliefRow + x], light);
        }
    }

    /// <summary>Where the surface turns faster than the mesh can follow, a highlight would have teeth.</summary>
    private void DullSharpTurns()
    {
        for (int spot = Columns + 1; spot < places.Length - Columns - 1; spot++)
        {
            if (!gleams[spot]) continue;
            float turn = Math.Max(SKPoint.Distance(ballPlaces[spot - 1], ballPlaces[spot + 1]), SKPoint.Distance(ballPlaces[spot - Columns], ballPlaces[spot + Columns]));
            byte gloss = (byte)(glosses[spot].Red * Math.Clamp((SharpTurn - turn) / (SharpTurn - GentleTurn), 0, 1));
            glosses[spot] = new SKColor(gloss, gloss, gloss);
        }
    }

    /// <summary>Most of the surface reflects nothing: its triangles are left without a size and cost no time.</summary>
    private void ChooseGleamingTriangles()
    {
        for (int i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            bool isSeen = gleams[a] | gleams[b] | gleams[c];
            gleamingTriangles[i] = a;
            gleamingTriangles[i + 1] = isSeen ? b : a;
            gleamingTriangles[i + 2] = isSeen ? c : a;
        }
    }

    private void LayPoint(int spot, in Knot knot, Vector4 fold, in Lighting light)
    {
        float depth = knot.Shape.W;
        // Pressing smooths the folds away.
        float fullness = Math.Clamp(1 - .8f * depth, .1f, 1);
        fold *= fullness;
        var normal = new Vector3(knot.Shape.X + fold.X, knot.Shape.Y + fold.Y, knot.Shape.Z);
        normal /= MathF.Max(normal.Length(), 1);

        places[spot] = new SKPoint(knot.Place.X, -knot.Place.Y);
        texturePlaces[spot] = new SKPoint(
            (knot.Place.Z + FoldRefraction * normal.X) * textureSize.Width,
            (1 - knot.Place.W - FoldRefraction * normal.Y) * textureSize.Height);
        lights[spot] = light.Ambient
            + LightShare * light.Intensity * MathF.Max(0, Vector3.Dot(normal, light.ToLight))
            + .55f * (fold.Z - .25f * fullness) // folds stand in the light
            + .45f * knot.Bulge
            - .07f * depth
            + .018f * knot.Place.Y;
        tones[spot] = shades[lights[spot]]; // it is lighter towards the top
        LayReflection(spot, normal, fold.W);
    }

    private void LayReflection(int spot, Vector3 normal, float bulge)
    {
        float lean = MathF.Sqrt(normal.X * normal.X + normal.Y * normal.Y);
        float turn = .5f * ReflectionReach / (ReflectionEase + lean);
        var place = new SKPoint((.5f + normal.X * turn) * GlassBall.Side, (.5f - normal.Y * turn) * GlassBall.Side);
        ballPlaces[spot] = place;
        gleams[spot] = ball!.IsLit(place);
        // Creases see little of the room.
        byte gloss = (byte)(255 * Math.Clamp(1 + 30 * bulge, 0, 1));
        glosses[spot] = new SKColor(gloss, gloss, gloss);
    }

    /// <summary>The smooth curve through rows of knots: shares of the four nearest at a point between the middle two.</summary>
    private static Vector4 Spline(float t) => new Vector4(
        (1 - t) * (1 - t) * (1 - t),
        3 * t * t * t - 6 * t * t + 4,
        -3 * t * t * t + 3 * t * t + 3 * t + 1,
        t * t * t) / 6;

    private static SKColorF Times(SKColorF a, SKColorF b) => new(a.Red * b.Red, a.Green * b.Green, a.Blue * b.Blue);

    private static void Fill(SKPaint paint, SKImage image, SKShaderTileMode edge)
    {
        using var shader = image.ToShader(edge, edge, new SKSamplingOptions(SKFilterMode.Linear));
        paint.Shader = shader;
    }

    internal static SKColorF AverageColour(SKBitmap bitmap)
    {
        using var one = bitmap.Resize(new SKImageInfo(1, 1), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return one.GetPixel(0, 0);
    }
}
