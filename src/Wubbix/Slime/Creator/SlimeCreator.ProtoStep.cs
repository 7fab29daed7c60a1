/*
 * Mixes the chosen body in a coroutine: the finished slime is loaded first, its feel is saved in a
 * SlimeFeel, and the live slime is then bent back to look like its first ingredient. MixIn runs
 * once per ingredient and, frame by frame, lets Blend lead the slime towards the saved feel while
 * Smear and Cover show what is being stirred in. However the mixing ends, FinishMix restores the
 * saved feel before the next state is entered.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The body is mixed from its ingredients, one after the other.</summary>
public sealed partial class SlimeCreator
{
    private const string FirstIngredient = "__ing_glue_clear", NoSound = "silence";

    // The bowl fills while the slime is mixed: so deep it lies at first.
    private const float DepthAtFirst = 4.75f;
    private const float PitchWhileMixing = .8f;

    // What is smeared in makes the slime tough and streaky.
    private const float SmearRefraction = .45f, SmearSpeed = .05f;

    /// <summary>
    /// The light is kept for Undo, which puts it back together with the body's colour.
    /// </summary>
    private SKColorF protoColor, origLightColor;

    /// <summary>What is known of the mixing while it goes on.</summary>
    private sealed class Mix(SlimeFeel end, SlimeData start, SlimeMaterial? body, SlimeMaterial? startLook)
    {
        /// <summary>The finished slime.</summary>
        public SlimeFeel End => end;
        public SlimeData Start => start;
        public SlimeMaterial? Body => body;

        /// <summary>What the first ingredient looks like; it lies over the body and fades.</summary>
        public SlimeMaterial? StartLook => startLook;

        /// <summary>
        /// Read once at the start, because Blend overwrites the alpha of the same colour each
        /// frame; fading from the current value would compound.
        /// </summary>
        public float FullOpacity { get; } = startLook?.Color.Alpha ?? 0;

        /// <summary>Seconds of stirring: all, until now, and until the mix began to turn into slime.</summary>
        public float Duration, Total;
        /// <summary>
        /// Null until an ingredient with Trigger comes, and until then the start look keeps its
        /// full opacity. A later trigger replaces an earlier one.
        /// </summary>
        public float? TriggerTime;
    }

    private IEnumerator<Wait> CreateProtoWithAnimation(CreateElementProto proto)
    {
        panel.Protos.Close();
        yield return Wait.Frame;
        LoadBody(proto);
        if (Slimer.Materials.Length > 1)
        {
            Log.Warning("Expected material count is 1");
            // Choosing again does not clear the flag, so an undo pressed during the wait would
            // keep IsActive false in the next attempt. Nothing has been bent yet, so there is
            // nothing to restore.
            isUndo = false;
            SetState(State.ProtoSelect);
            yield break;
        }
        // Must be taken after the body is loaded and before BeginMix bends it; otherwise FinishMix
        // would restore the wrong slime.
        var end = new SlimeFeel(Slimer);
        try
        {
            var mix = BeginMix(proto, end);
            for (int i = 0; i < 2 && IsActive; i++) yield return Wait.Frame;
            panel.Stir.Open("TextProto");
            panel.Stir.Slider.Reset(proto.IngredientActions.Count - 1);
            for (int i = 0; i < proto.IngredientActions.Count; i++)
                yield return Wait.For(MixIn(mix, proto, i));
            FingerPanel.Instance?.Hide();
            yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            // Runs after the last ingredient as well as after an undo or a leave, which merely end
            // the loops early. Restoring comes first, so that the colour step starts from the true
            // body. If the creator was left, neither branch below applies.
            FinishMix(end);
            if (IsUndo) Undo();
            else if (IsActive) SetState(State.ColorSelect);
        }
    }

    private void LoadBody(CreateElementProto proto)
    {
        Slimer.EnableSlimeGraphics();
        Slimer.ChangeSlime(proto.Name, SlimeInitOverrides.Fresh(protoColor));
        // Read after the body is loaded and before any colour is stirred in.
        origLightColor = Slimer.DirectionalLight.Color;
    }

    /// <summary>What lies in the bowl before it turns into a slime.</summary>
    internal static SlimeData BeginningOf(CreateElementProto proto)
    {
        // Needs at least one ingredient action, since the first decides how the bowl begins.
        string start = CreateData.Instance.AllIngredients[proto.IngredientActions[0].Ingredient].StartSlimeName;
        return SlimeStorage.GetSlimeData(start.Length > 0 ? start : FirstIngredient);
    }

    private Mix BeginMix(CreateElementProto proto, SlimeFeel end)
    {
        var start = BeginningOf(proto);
        // The sum uses the same factor as each duration in MixIn, so the shares fit together:
        // actions of 3, 5 and 2 seconds at .6 give 6 seconds in all.
        var mix = new Mix(end, start, Slimer.Material, start.SlimeMat1?.GetMaterial())
        {
            Duration = proto.IngredientActions.Sum(static action => action.Time) * IngredientFactor,
        };
        Slimer.Materials = [mix.Body, mix.StartLook];
        Slimer.AudioSlimeMove.Pitch = PitchWhileMixing * end.MovePitch;
        Slimer.AudioSlimeStart.Clip = Slimer.AudioSlimeStop.Clip = Stage.Current.Sounds.Clip(NoSound);
        Slimer.IsFixedDuringSwipe = false;
        Slimer.PhysicsSpeed = Slimer.TightnessFactor = 1;
        // Set outright, because Smear only eases towards its target and would start from the
        // finished slime's value.
        Slimer.RefractionLevel = start.RefractionLevel;
        // With nothing stirred yet, this puts the slime at its beginning before the first frame is
        // waited for.
        Blend(mix);
        return mix;
    }

    private static float IngredientFactor => FirebaseHelper.GetFloat("StirDurationFactorIngredient", .6f);

    /// <summary>One ingredient is poured and stirred until nothing of it is seen any more.</summary>
    private IEnumerator<Wait> MixIn(Mix mix, CreateElementProto proto, int index)
    {
        var action = proto.IngredientActions[index];
        var ingredient = CreateData.Instance.AllIngredients[action.Ingredient];
        float duration = action.Time * IngredientFactor;
        // Taken before this ingredient is stirred, so the start look begins to fade along with it.
        if (action.Trigger) mix.TriggerTime = mix.Total;

        panel.Actions.EnterAction(ingredient.ActionText, ingredient.Icon);
        SetSounds(mix.End, ingredient);
        // An ingredient without a known pour gives null and is stirred without particles.
        var pour = pours.GetValueOrDefault(ingredient.Particles);
        if (pour is not null) pour.IsShown = true;
        var cover = new Cover(ingredient.OverlayMaterial);
        Slimer.Materials = cover.Over(mix.Body, mix.StartLook);
        if (!Slimer.IsFingerTouching) ShowHowToStir(isOnboarding ? .2f : 1.5f, stirPos);

        // Counts all time, while done grows with stirring: the cover appears even if nobody stirs,
        // but vanishes only by stirring.
        float idle = 0;
        for (float done = 0; done < duration && IsActive;)
        {
            idle += Clock.Delta;
            done += stirring.Seconds + Stirring.Skipped;
            mix.Total += stirring.Seconds;
            stirring.Lead(pour);
            Blend(mix);
            Smear(mix, ingredient, done / duration);
            cover.Fade(idle, done / duration);
            // For the third of four ingredients, half stirred, this is (.5 + 2) / 4 = .625. The
            // cap keeps an overshooting last frame from reaching into the next ingredient's part.
            panel.Stir.Slider.Set((Math.Min(done / duration, 1) + index) / proto.IngredientActions.Count, ease: true);
            yield return Wait.Frame;
        }
        // Takes the cover off again; this and the lines below also run when the loop was broken
        // off.
        Slimer.Materials = [mix.Body, mix.StartLook];
        if (FirebaseHelper.GetBool("TapPerIngredient", true)) Slimer.DisableFingers();
        if (pour is not null) pour.IsShown = false;
        panel.Actions.ExitAction();
        if (IsActive) panel.Stir.Slider.Pop();
    }

    private void SetSounds(SlimeFeel end, CreateIngredient ingredient)
    {
        bool hasOwn = ingredient.Audio.Length > 0;
        var silence = Stage.Current.Sounds.Clip(NoSound);
        // An ingredient's own sound replaces the moving sound and mutes start and stop; without
        // one the finished slime's three sounds are used.
        SetMoveSound(hasOwn ? Stage.Current.Sounds.Clip(ingredient.Audio) : end.MoveClip);
        (Slimer.AudioSlimeStart.Clip, Slimer.AudioSlimeStop.Clip) = hasOwn ? (silence, silence) : (end.StartClip, end.StopClip);
    }

    /// <summary>The more has been stirred, the more it looks and feels like the finished slime.</summary>
    private void Blend(Mix mix)
    {
        var (start, end) = (mix.Start, mix.End);
        float share = Math.Clamp(mix.Total / mix.Duration, 0, 1);
        Slimer.VelocityDecay = float.Lerp(start.VelocityDecay, end.VelocityDecay, share);
        Slimer.AmbientLightColor = Easings.Blend(start.AmbientLightColor, end.AmbientLightColor, share);
        // The end value is capped while mixing: .1 is approached as .06 and comes back in full
        // with FinishMix, while .03 is kept.
        Slimer.RelativeMovementConstraint = float.Lerp(start.RelativeMovementConstraint, MathF.Min(end.RelativeMovementConstraint, SlimeFeel.LoosestWhileMixing), share);
        Slimer.FingerPressStrength = share * end.FingerPressStrength;
        // The power brings bubbles early: at a tenth of the mixing they already have about 40
        // percent of their frequency.
        Slimer.BubbleFrequency = MathF.Pow(share, .4f) * end.BubbleFrequency;
        Slimer.Node.LocalPosition = new(0, 0, DepthAtFirst * (1 - share));
        var light = Slimer.DirectionalLight;
        if (start.LightData is { } first)
        {
            light.Node.LocalRotation = Quaternion.Slerp(first.LightLocalRotation, end.LightRotation, share);
            light.Intensity = float.Lerp(first.LightIntensity, end.LightIntensity, share);
        }
        if (mix.StartLook is null) return;
        // With 6 seconds in all and a trigger at 3, the start look has half its opacity at 4.5 and
        // is gone at 6.
        float turned = mix.TriggerTime is { } since ? (mix.Total - since) / (mix.Duration - since) : 0;
        mix.StartLook.Color = mix.StartLook.Color.WithAlpha(mix.FullOpacity * (1 - Math.Clamp(turned, 0, 1)));
    }

    private void Smear(Mix mix, CreateIngredient ingredient, float share)
    {
        // A smeared ingredient reaches its full refraction after a fifth of its own stirring;
        // others follow the progress of the whole mix.
        float refraction = ingredient.OverlaySmearEffect
            ? Math.Clamp(share / .2f, 0, 1) * SmearRefraction
            : float.Lerp(mix.Start.RefractionLevel, mix.End.RefractionLevel, Math.Clamp(mix.Total / mix.Duration, 0, 1));
        // Each frame closes a tenth of the gap, and for the speed 3 percent, so a change of
        // ingredient causes no jump.
        Slimer.RefractionLevel += .1f * (refraction - Slimer.RefractionLevel);
        Slimer.PhysicsSpeed += .03f * ((ingredient.OverlaySmearEffect ? SmearSpeed : 1) - Slimer.PhysicsSpeed);
    }

    private void FinishMix(SlimeFeel end)
    {
        panel.Actions.Close();
        foreach (var pour in pours.Values) pour.IsShown = false;
        Slimer.Uncover();
        end.RestoreAll();
        // The depth is set by Blend but is no part of SlimeFeel, so it is put back here.
        Slimer.Node.LocalPosition = Vector3.Zero;
        panel.Stir.Close();
        Slimer.DisableFingers();
    }

    /// <summary>What is stirred in lies over the slime, tears open and vanishes.</summary>
    private sealed class Cover
    {
        private readonly SlimeMaterial? material;
        /// <summary>
        /// The scale as it was at first; Fade overwrites the material's own and must not shrink it
        /// anew each frame.
        /// </summary>
        private readonly float scale;

        public Cover(string name)
        {
            if (name.Length == 0) return;
            material = Stage.Current.One<SlimeLooks>().Material(name);
            scale = material?.TxScale.X ?? 1;
        }

        public SlimeMaterial?[] Over(SlimeMaterial? body, SlimeMaterial? startLook) =>
            material is null ? [body, startLook] : [body, startLook, material];

        /// <param name="idle">Seconds since it came.</param>
        /// <param name="share">How much of it is stirred in.</param>
        public void Fade(float idle, float share)
        {
            if (material is null) return;
            // Two factors: it appears within .2 seconds of coming and fades as it is stirred in.
            material.AlphaFactor = Math.Clamp(idle / .2f, 0, 1) * (1 - Easings.QuadraticEaseIn(Math.Clamp(share, 0, 1)));
            // A scale of 1 ends at .9 with an offset of .05, which keeps the middle of the texture
            // at .5 while the pattern spreads outwards.
            float size = scale * (1 - .1f * Math.Clamp(share, 0, 1));
            material.TxScale = new(size);
            material.TxOffset = new((1 - size) / 2);
        }
    }
}
