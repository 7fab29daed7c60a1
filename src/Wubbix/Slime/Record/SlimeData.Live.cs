/*
 * Copies a slime's settings between the live Slimer and the record. The constructor captures them
 * and Apply writes them back, then lets the slime rebuild itself through Init. Look, feel and
 * touch feedback each have a Capture and an Apply method that mirror each other, so a new setting
 * needs a line in both. Materials and decorations are objects that have to be built from stored
 * data, which can fail, so Apply builds them before it changes anything.
 */
namespace Wubbix.Slime;

/// <summary>From the live slime into the record, and back.</summary>
public sealed partial class SlimeData
{
    /// <summary>
    /// Takes the place of a stored duration of 0 in ApplyTouchFeedback.
    /// </summary>
    private const float UsualMovementSoundDecay = .8f;

    public SlimeData() { }

    /// <summary>
    /// Leaves RecipeData null and the fields of older versions at their defaults, as a live slime
    /// is stored in the current layout only.
    /// </summary>
    public SlimeData(Slimer slimer)
    {
        // Newer than the threshold of every migration step, so none of them runs when this record
        // is read back.
        Version = SlimeStorage.CurrentVersion;
        SlimeUUID = slimer.SlimeUUID;
        CanisterID = slimer.CanisterID;
        CaptureLook(slimer);
        CaptureFeel(slimer);
        CaptureTouchFeedback(slimer);
        // Decorations without materials are logged and left out, so the record may hold fewer than
        // the live slime shows.
        DecoData = [.. slimer.DecoData.Where(HasMaterials).Select(deco => new DecoElementData(deco))];
    }

    /// <summary>Puts the record onto the live slime, which then builds itself anew.</summary>
    public void Apply(Slimer slimer, SlimeInitOverrides overrides, bool keepDecos)
    {
        // Whatever may be refused is loaded before the live slime is touched.
        var materials = LoadMaterials();
        // Null means that the live decorations stay; an empty list means that they are replaced by
        // none.
        var decorations = keepDecos ? null : LoadDecorations();
        slimer.SlimeUUID = SlimeUUID ?? "";
        slimer.CanisterID = CanisterID ?? "";
        ApplyFeel(slimer);
        ApplyTouchFeedback(slimer);
        ApplyLook(slimer);
        slimer.Materials = materials;
        if (decorations is not null) ApplyChildren(slimer, decorations, reset: true);
        // Has to come last, because the slime rebuilds itself from the values set above.
        slimer.Init(overrides, keepDecos);
    }

    /// <summary>
    /// Puts on just the three finger sounds, without the bubble's. A sound that the record lacks
    /// leaves the live source as it is.
    /// </summary>
    public void ApplyFingerAudio(Slimer slimer)
    {
        AudioMove?.Apply(slimer.AudioSlimeMove);
        AudioStart?.Apply(slimer.AudioSlimeStart);
        AudioStop?.Apply(slimer.AudioSlimeStop);
    }

    /// <summary>
    /// The decorations are loaded before the other overload runs, so a failure leaves the live list
    /// as it was.
    /// </summary>
    public void ApplyChildren(Slimer slimer, bool reset) => ApplyChildren(slimer, LoadDecorations(), reset);

    private static void ApplyChildren(Slimer slimer, List<DecoElement> decorations, bool reset)
    {
        // Without a reset the new decorations go behind those already there, and CurrentDecoIndex
        // stays.
        if (reset)
        {
            slimer.DecoData = [];
            slimer.CurrentDecoIndex = 0;
        }
        slimer.DecoData.AddRange(decorations);
    }

    /// <summary>Shows the record's first decoration as the one that is being chosen.</summary>
    public void ApplyChildrenTemp(Slimer slimer)
    {
        // CurrentDecoIndex is the place of the decoration being chosen. With an index of 2 and
        // three decorations, the last is an earlier choice and is removed before the new one is
        // added. With only two there is none yet, and both stay. A record without decorations just
        // takes the earlier choice away.
        if (slimer.DecoData.Count > slimer.CurrentDecoIndex) slimer.DecoData.RemoveAt(slimer.DecoData.Count - 1);
        if (DecoData is [var first, ..]) slimer.DecoData.Add(new DecoElement(first));
    }

    /// <summary>
    /// Holds for an array with at least one entry, even if that entry is null.
    /// </summary>
    private static bool HasMaterials(DecoElement deco)
    {
        if (deco.ChildMaterials is { Length: > 0 }) return true;
        Engine.Log.Error("DecoElement must contain at least one Material object");
        return false;
    }

    private void CaptureLook(Slimer slimer)
    {
        AmbientLightColor = slimer.AmbientLightColor;
        SpecialEffect = slimer.SpecialEffect;
        OverrideTextureHue = slimer.OverrideTextureHue;
        TextureOverrideColor = slimer.TextureOverrideColor;
        RefractionLevel = slimer.RefractionLevel;
        // A missing map is stored as an empty text, which ApplyLook turns back into null.
        ReflectionMap = slimer.ReflectionMap ?? "";
        ReflectionIntensity = slimer.ReflectionIntensity;
        ShadowEnhancementFactor = slimer.ShadowEnhancementFactor;
        ShadowEnhancementThreshold = slimer.ShadowEnhancementThreshold;
        LightData = new LightData(slimer.DirectionalLight);
        ChildLightData = new LightData(slimer.ChildLight);
        SlimeMat1 = new MaterialData(slimer.Material);
        // SlimeMat2 stays null for a slime with one material, which tells LoadMaterials how long
        // an array to build. Materials beyond the second aren't stored.
        if (slimer.Materials.Length > 1) SlimeMat2 = new MaterialData(slimer.Materials[1]);
    }

    private void ApplyLook(Slimer slimer)
    {
        slimer.AmbientLightColor = AmbientLightColor;
        slimer.SpecialEffect = SpecialEffect;
        slimer.OverrideTextureHue = OverrideTextureHue;
        slimer.TextureOverrideColor = TextureOverrideColor;
        slimer.RefractionLevel = RefractionLevel;
        slimer.ReflectionMap = string.IsNullOrEmpty(ReflectionMap) ? null : ReflectionMap;
        slimer.ReflectionIntensity = ReflectionIntensity;
        slimer.ShadowEnhancementFactor = ShadowEnhancementFactor;
        slimer.ShadowEnhancementThreshold = ShadowEnhancementThreshold;
        // The one stored light goes to both the point light and the directional light, though it
        // is captured from the directional one. ChildLight gets it too when the record has no
        // ChildLightData, as after GatherLight on an old record.
        LightData?.Apply(slimer.PointLight);
        LightData?.Apply(slimer.DirectionalLight);
        (ChildLightData ?? LightData)?.Apply(slimer.ChildLight);
    }

    /// <summary>
    /// Gives one or two entries; the first is null when the record has no SlimeMat1.
    /// </summary>
    private SlimeMaterial?[] LoadMaterials() =>
        SlimeMat2 is null ? [SlimeMat1?.GetMaterial()] : [SlimeMat1?.GetMaterial(), SlimeMat2.GetMaterial()];

    private List<DecoElement> LoadDecorations() => [.. (DecoData ?? []).Select(static deco => new DecoElement(deco))];

    /// <summary>
    /// Takes the values as they are. Their limits are enforced by CalmBody when the record is read
    /// again, so a value outside them comes back changed.
    /// </summary>
    private void CaptureFeel(Slimer slimer)
    {
        ApplyInitialForces = slimer.ApplyInitialForces;
        VelocityDecay = slimer.VelocityDecay;
        StretchFactor = slimer.StretchFactor;
        TightnessFactor = slimer.TightnessFactor;
        PhysicsSpeed = slimer.PhysicsSpeed;
        MaterialStickiness = slimer.MaterialStickiness;
        PokeEffect = slimer.PokeEffect;
        RelativeMovementConstraint = slimer.RelativeMovementConstraint;
        FingerPressStrength = slimer.FingerPressStrength;
        IsFixedDuringSwipe = slimer.IsFixedDuringSwipe;
        FlipProtectionLevel = slimer.FlipProtectionLevel;
        FingerRadius = slimer.FingerRadius;
        FingerStrength = slimer.FingerStrength;
        IsStickyBubble = slimer.IsStickyBubble;
        BubbleFrequency = slimer.BubbleFrequency;
    }

    /// <summary>
    /// Clamps nothing itself: it relies on Check having run for a record that came from bytes.
    /// </summary>
    private void ApplyFeel(Slimer slimer)
    {
        slimer.ApplyInitialForces = ApplyInitialForces;
        slimer.VelocityDecay = VelocityDecay;
        slimer.StretchFactor = StretchFactor;
        slimer.TightnessFactor = TightnessFactor;
        slimer.PhysicsSpeed = PhysicsSpeed;
        slimer.MaterialStickiness = MaterialStickiness;
        slimer.PokeEffect = PokeEffect;
        slimer.RelativeMovementConstraint = RelativeMovementConstraint;
        slimer.FingerPressStrength = FingerPressStrength;
        slimer.IsFixedDuringSwipe = IsFixedDuringSwipe;
        slimer.FlipProtectionLevel = FlipProtectionLevel;
        slimer.FingerRadius = FingerRadius;
        slimer.FingerStrength = FingerStrength;
        slimer.IsStickyBubble = IsStickyBubble;
        slimer.BubbleFrequency = BubbleFrequency;
    }

    private void CaptureTouchFeedback(Slimer slimer)
    {
        AudioMove = new AudioSourceData(slimer.AudioSlimeMove);
        AudioStart = new AudioSourceData(slimer.AudioSlimeStart);
        AudioStop = new AudioSourceData(slimer.AudioSlimeStop);
        AudioBubble = new AudioSourceData(slimer.AudioBubble);
        VibrationStart = slimer.VibrationStart;
        VibrationMove = slimer.VibrationMove;
        VibrationEnd = slimer.VibrationEnd;
        VibrationMoveDistance = slimer.VibrationMoveDistance;
        MovementSoundDecayDuration = slimer.MovementSoundDecayDuration;
        IsStartAudioPlaying = slimer.IsStartAudioPlaying;
    }

    /// <summary>
    /// Sounds that are null in the record are skipped, while the vibration settings overwrite the
    /// live ones in any case.
    /// </summary>
    private void ApplyTouchFeedback(Slimer slimer)
    {
        ApplyFingerAudio(slimer);
        AudioBubble?.Apply(slimer.AudioBubble);
        slimer.VibrationStart = VibrationStart;
        slimer.VibrationMove = VibrationMove;
        slimer.VibrationEnd = VibrationEnd;
        slimer.VibrationMoveDistance = VibrationMoveDistance;
        // A duration of 0 can't be brought back: it becomes .8, while .3 stays .3.
        slimer.MovementSoundDecayDuration = MovementSoundDecayDuration == 0 ? UsualMovementSoundDecay : MovementSoundDecayDuration;
        slimer.IsStartAudioPlaying = IsStartAudioPlaying;
    }
}
