using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What the body looks like: its material, refraction, normals and light.</summary>
public partial class Slimer : ITelling
{
    private const float LeastLevel = .01f;
    private const string SkyReflection = "window";

    // From above left, into the screen.
    private static readonly Vector3 UsualLight = new(.45f, -.65f, .75f);

    /// <summary>How strongly the slope of the surface shifts the texture.</summary>
    public float RefractionLevel;

    /// <summary>Name of what the surface reflects; none gives the sky.</summary>
    public string? ReflectionMap;
    public float ReflectionIntensity = 1;
    public SKColorF AmbientLightColor = new(.3f, .3f, .3f);

    /// <summary>Darkens what is pressed deeper than the threshold.</summary>
    public float ShadowEnhancementFactor;
    public float ShadowEnhancementThreshold;
    public SpecialEffect SpecialEffect;

    private sealed class Quality
    {
        public RenderQuality Render = RenderQuality.High;
    }

    /// <summary>Counts for whatever slimes load from now on.</summary>
    public static RenderQuality RenderQuality
    {
        get => Stage.Current.One<Quality>().Render;
        set => Stage.Current.One<Quality>().Render = value;
    }

    private readonly Vector3[] normals = new Vector3[VertexCount];
    private readonly Vector2[] uvs = new Vector2[VertexCount];
    private SlimeSkin? skin;
    private Action<SKCanvas>? drawBody, drawMaterial, drawGloss;
    private bool isRefractionChanged;
    private int look;

    // What is drawn now lies as the screen shows it.
    private bool isLaid;
    private float lightPulseStrength;

    /// <summary>The body's, which takes effect with the next <see cref="Init"/>, and what lies over it from now on.</summary>
    public SlimeMaterial?[] Materials
    {
        get;
        set
        {
            field = value;
            skin?.Cover(Covers);
        }
    } = [];

    public SlimeMaterial? Material { get => Materials.FirstOrDefault(); set => Materials = [value]; }

    /// <summary>Takes off whatever lies over the body.</summary>
    public void Uncover() => Materials = [Material];

    private IEnumerable<SlimeMaterial> Covers => Materials.Skip(1).OfType<SlimeMaterial>();

    public SlimeLight DirectionalLight { get; } = new();

    /// <summary>Off unless somebody switches it on; it follows the slime's record all the same.</summary>
    public SlimeLight PointLight { get; } = new() { Kind = LightKind.Point };

    /// <summary>Lights whatever rides on the slime.</summary>
    public SlimeLight ChildLight { get; } = new();

    /// <summary>It looks different once anybody could tell it from what was drawn last.</summary>
    public void Tell(Painter painter)
    {
        if (!isShown) return;
        var canvas = painter.Canvas;
        LookInto(canvas);
        bool canRest = dents.Count == 0 && (!isMirrored || sides.IsAlike);
        if (canRest) LaySkin(canvas);
        if (!canRest || skin is not { LooksAsKept: true, GleamsAsKept: true }) look++;
        painter.Tell(canvas.LocalClipBounds, look);
        canvas.Restore();
    }

    public void Draw(Painter painter)
    {
        if (!isShown) return;
        var canvas = painter.Canvas;
        LookInto(canvas);
        isLaid = !isMirrored;
        if (isLaid) LaySkin(canvas);
        if (painter.DrawSoft(drawBody ??= DrawBody, isUnchanged: isLaid && skin is { LooksAsKept: true })) skin?.KeepLook();
        DrawEndless(canvas, drawGloss ??= DrawGloss);
        if (painter.IsHurried) KeepLook(canvas);
        isLaid = false;
        canvas.Restore();
    }

    /// <summary>Until the canvas is restored.</summary>
    private void LookInto(SKCanvas canvas)
    {
        canvas.Save();
        ClipToBowl(canvas);
        isMirrored = ShowsMirrorImages(canvas.LocalClipBounds);
    }

    /// <summary>Mirror images look as their middle does, but were laid after it.</summary>
    private void KeepLook(SKCanvas canvas)
    {
        if (isMirrored)
        {
            LaySkin(canvas);
            skin?.KeepLook();
        }
        skin?.KeepGleam();
    }

    private void DrawBody(SKCanvas canvas) => DrawEndless(canvas, drawMaterial ??= DrawMaterial);

    private void DrawMaterial(SKCanvas canvas)
    {
        if (!isLaid || isMirrored) LaySkin(canvas);
        skin?.DrawMaterial(canvas);
    }

    private void DrawGloss(SKCanvas canvas)
    {
        if (isMirrored) LaySkin(canvas);
        skin?.DrawGloss(canvas, dents, Clock.Time, drawnSide);
    }

    private void LaySkin(SKCanvas canvas) =>
        skin?.Lay(canvas.LocalClipBounds, ShapeOn(drawnSide), LightNow(), Clock.Time, drawnSide);

    private void HangLights()
    {
        Node.Add(new Node("DirectionalLight") { DirectionalLight });
        Node.Add(new Node("PointLight") { PointLight });
        PointLight.Node.Active = false;
        Node.Add(new Node("ChildrenDirectionalLight") { ChildLight });
        DirectionalLight.LookAlong(UsualLight);
        ChildLight.LookAlong(UsualLight);
    }

    private void InitLook(SlimeOverride<SKColorF> colour)
    {
        lightPulseStrength = 0;
        isRefractionChanged = false;
        for (int v = 0; v < VertexCount; v++) uvs[v] = PlaceOnTexture(OrigPos[v]);
        RecalcNormals();
        InitTint(colour);
        UpdateReflection();
    }

    /// <summary>Dresses the body in its material and in what that reflects.</summary>
    public void UpdateReflection()
    {
        skin?.Dispose();
        skin = null;
        if (Material == null) return;
        var looks = Stage.One<SlimeLooks>();
        var reflection = looks.Reflection(ReflectionMap ?? SkyReflection) ?? looks.Reflection(SkyReflection)!;
        skin = new SlimeSkin(Material, reflection, ReflectionIntensity);
        skin.Cover(Covers);
    }

    private Lighting LightNow() => new(
        -DirectionalLight.Direction, DirectionalLight.Color, DirectionalLight.Intensity, Lighting.Brightness(AmbientLightColor));

    private void RecalcNormals()
    {
        RecalcNormals(NewPos, normals);
        CalculateRefractions();
    }

    private void RecalcNormals(Vector3[] positions, Vector3[] result)
    {
        for (int y = 0; y < YMax; y++)
        for (int x = 0; x < XMax; x++)
        {
            var along = positions[Vi(Math.Min(x + 1, XMax - 1), y)] - positions[Vi(Math.Max(x - 1, 0), y)];
            var up = positions[Vi(x, Math.Min(y + 1, YMax - 1))] - positions[Vi(x, Math.Max(y - 1, 0))];
            var normal = Vector3.Cross(up, along);
            float length = normal.Length();
            normal = length > 0 ? normal / length : -Vector3.UnitZ;
            // All face the viewer, folded ones too.
            normal.Z = -MathF.Abs(normal.Z) * ShadowFactor(positions[Vi(x, y)].Z);
            result[Vi(x, y)] = normal;
        }
    }

    /// <summary>Pressed areas turn away from the light, so their normals don't stay unit vectors.</summary>
    private float ShadowFactor(float depth)
    {
        if (MathF.Abs(ShadowEnhancementFactor) <= LeastLevel) return 1;
        float shadow = (depth - ShadowEnhancementThreshold) * ShadowEnhancementFactor;
        return 1 - Math.Clamp(shadow, 0, 4);
    }

    private void CalculateRefractions()
    {
        bool isOn = MathF.Abs(RefractionLevel) > LeastLevel;
        // Once switched off, one more pass takes the shift away.
        if (!isOn && !isRefractionChanged) return;
        isRefractionChanged = isOn;
        for (int y = 0; y < YMax; y++)
        for (int x = 0; x < XMax; x++)
        {
            int v = Vi(x, y);
            float slopeX = NewPos[Vi(Math.Min(x + 1, XMax - 1), y)].Z - NewPos[Vi(Math.Max(x - 1, 0), y)].Z;
            float slopeY = NewPos[Vi(x, Math.Min(y + 1, YMax - 1))].Z - NewPos[Vi(x, Math.Max(y - 1, 0))].Z;
            uvs[v] = PlaceOnTexture(NewPos[v]) - .5f * RefractionLevel * new Vector2(slopeX, slopeY);
        }
    }

    private static Vector2 PlaceOnTexture(Vector3 position) =>
        new((position.X + XSize / 2) / XSize, (position.Y + YSize / 2) / YSize);

    private void ApplySpecialEffects()
    {
        if (SpecialEffect == SpecialEffect.LightRotate)
        {
            var (sin, cos) = Circle(seconds: 4);
            DirectionalLight.LookAlong(new Vector3(cos, sin, -.05f));
            ChildLight.LookAlong(new Vector3(cos, sin, .25f));
        }
        else if (SpecialEffect is SpecialEffect.LightPulse or SpecialEffect.LightFastPulse)
            PulseLight();
    }

    private void PulseLight()
    {
        var (sin, cos) = Circle(seconds: 2);
        float beat = (sin + 1) / 2;
        float target = IsFingerTouching ? 1.4f + .7f * beat : .5f + .8f * beat;
        float rate = IsFingerTouching || SpecialEffect == SpecialEffect.LightFastPulse ? .15f : .03f;
        lightPulseStrength += rate * (target - lightPulseStrength);
        DirectionalLight.Intensity = lightPulseStrength;
        DirectionalLight.LookAlong(new Vector3(cos, sin, 14));
        ChildLight.Intensity = lightPulseStrength * .2f + .8f;
        ChildLight.LookAlong(new Vector3(cos, sin, 14));
    }

    private (float Sin, float Cos) Circle(double seconds)
    {
        var (sin, cos) = Math.SinCos(Clock.Time % seconds / seconds * Math.Tau);
        return ((float)sin, (float)cos);
    }
}
