/*
 * Holds the stored state of one slime, which SlimeStorage reads and writes as an object graph. A
 * record is filled either from a file, then migrated and checked, or from a live Slimer by the
 * constructor, and Apply puts it onto a live slime. Some fields serve only older files: the
 * migrations move their content into the newer fields. The members at the end answer questions
 * about the record as a whole.
 */
namespace Wubbix.Slime;

/// <summary>
/// Everything that is stored of one slime. The fields with their names and their order are the file format:
/// add none without a new version, and rename none.
/// </summary>
public sealed partial class SlimeData
{
    /// <summary>
    /// Major, minor and patch. It keeps the value from the file even after the migrations, so
    /// IsBeforeVersion goes on telling the record's real age.
    /// </summary>
    public byte[]? Version;
    /// <summary>
    /// Empty in some records before 2.0.0. GiveIdentifier acts on an empty text only, not on null.
    /// </summary>
    public string? SlimeUUID;

    public SerializableColor AmbientLightColor;
    public SpecialEffect SpecialEffect;
    public bool OverrideTextureHue;
    public float TextureHue; // until 1.7.0
    public SerializableColor TextureOverrideColor;
    public bool ApplyInitialForces;
    public float RefractionLevel;
    public string? ReflectionMap;
    public float ReflectionIntensity;

    /// <summary>
    /// CalmBody sets the limits of most numbers from here to BubbleFrequency; a new one that could
    /// upset the body needs its limit there.
    /// </summary>
    public float VelocityDecay;
    public float StretchFactor;
    public float TightnessFactor;
    public float PhysicsSpeed;
    public float MaterialStickiness;
    public float PokeEffect;
    public float RelativeMovementConstraint;
    public float FingerPressStrength;
    public bool IsFixedDuringSwipe;
    public FlipProtectionLevel FlipProtectionLevel;
    public float FingerRadius;
    public float FingerStrength;
    public float ShadowEnhancementFactor;
    public float ShadowEnhancementThreshold;
    public bool IsStickyBubble;
    public float BubbleFrequency;

    public AudioSourceData? AudioMove;
    public AudioSourceData? AudioStart;
    public AudioSourceData? AudioStop;
    public AudioSourceData? AudioBubble;
    public VibrationType VibrationStart;
    public VibrationType VibrationMove;
    public VibrationType VibrationEnd;
    public float VibrationMoveDistance;
    public float MovementSoundDecayDuration;
    public bool IsStartAudioPlaying;

    public LightData? LightData;
    /// <summary>
    /// When null, ChildLight is lit by LightData.
    /// </summary>
    public LightData? ChildLightData;

    // The only light, until 1.6.0.
    public bool HasLightData;
    public LightKind LightType;
    public float LightIntensity;
    public SerializableColor LightColor;
    public SerializableVector3 LightLocalPos;
    public SerializableQuaternion LightLocalRotation;

    // The only decoration, until 2.3.0.
    public string? ChildObject;
    public MaterialData?[]? ChildMaterials;
    /// <summary>
    /// The file's name for this number is kept by the attribute, as ChildCount is now the computed
    /// total below.
    /// </summary>
    [StoredAs("childCount")]
    public int OldChildCount;
    public bool AllowChild3dRotation;
    public bool AllowChildStretch;
    public float ChildScale;
    public float ChildHeight;

    public MaterialData? SlimeMat1;
    public MaterialData? SlimeMat2;
    public List<DecoElementData>? DecoData;
    public string? CanisterID;
    public SlimeRecipeData? RecipeData;

    /// <summary>How many pieces all decorations have together.</summary>
    public int ChildCount => DecoData?.Sum(deco => deco.ChildCount) ?? 0;

    /// <summary>
    /// Compares whole numbers, so 2.10.0 (133632) rightly comes after 2.9.0 (133376). A Version
    /// that is null or hasn't three parts counts as 0, before any real version.
    /// </summary>
    public bool IsBeforeVersion(byte major, byte minor, byte patch) =>
        SlimeStorage.VerToNum(Version) < SlimeStorage.VerToNum(major, minor, patch);

    /// <summary>
    /// Yields the stored objects themselves, so SetUsualShine can change the record through them.
    /// The body's materials come first, then those of each decoration; empty places are skipped.
    /// </summary>
    public IEnumerable<MaterialData> GetAllMaterials()
    {
        if (SlimeMat1 is not null) yield return SlimeMat1;
        if (SlimeMat2 is not null) yield return SlimeMat2;
        foreach (var deco in DecoData ?? [])
        foreach (var material in (deco.ChildMaterials ?? []).Concat(deco.ChildMaterials2 ?? []))
            if (material is not null) yield return material;
    }
}
