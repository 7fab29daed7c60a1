/*
 * Turns each choice into an animation on the live slime. The steps are coroutines: the body is
 * poured, then a drop of colour spreads, then the decoration is scattered. Those three share the
 * spoon, the stir bar and the slime, so each puts back what it changed in a finally block and
 * leaves through EndStep, which clears the table and calls the method that offers the next choice.
 * Keeping the slime's own colour is a mere pause without any of this. IsActive ends the loops
 * early and keeps a quest that was left from going on.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>What was chosen happens to the live slime: it is poured, coloured and decorated while the player stirs, or by itself.</summary>
public sealed partial class QuestManager
{
    private const float ColorNoneSeconds = .5f;

    // The bowl fills from so deep below.
    private const float DepthAtFirst = 4.75f;
    private const float RefractionWhilePouring = 1.2f, PitchWhileStirring = .8f, PitchByItself = .9f;

    // The vessel is empty, and all of it molten, when the body is done.
    private const float Poured = .6f, Haste = 2;

    private const float LoosestWhileScattering = .01f;

    // Until the drop has landed.
    private const float DropSeconds = 1, QuickDropSeconds = .4f;
    private const string ColorPour = "colour", ShimmerPour = "eye-shadow";

    private Stirring stirring = null!;

    /// <summary>Share of the full time that steps take.</summary>
    public float StirDurationFactor { get; private set; } = .1f;

    /// <summary>The bar and its title are only for those who stir.</summary>
    public void InitStirPanel(string title)
    {
        if (stirring.IsAutomatic) return;
        panel.Stir.Open(title);
        panel.Stir.Slider.Reset(0);
        FingerPanel.Instance?.StirSample(1.5f);
    }

    private void OnFingerUp(Finger finger)
    {
        // The alternatives all belong to the pattern, so the check for automatic stirring applies
        // to each of the three states.
        if (state is State.ProtoStir or State.ColorStir or State.ChildrenStir && !stirring.IsAutomatic) FingerPanel.Instance?.StirSample(4);
    }

    /// <summary>The body is poured and rises in the bowl.</summary>
    private IEnumerator<Wait> CreateProtoWithAnimation(CreateElementProto proto, float duration, bool skipStir)
    {
        yield return Wait.Frame;
        Slimer.EnableSlimeGraphics();
        // Without colour options no colour step will follow, so the body has to be poured in the
        // answer's colour from the start.
        Slimer.ChangeSlime(proto.Name, SlimeInitOverrides.Fresh(currentLevelData.HasProtoColorOptions ? proto.Color : AnswerColor(proto)));
        // Feel and roughness are read after ChangeSlime, from the new body, and before Rise(0)
        // flattens the relief.
        var feel = new SlimeFeel(Slimer);
        var relief = Slimer.Material!;
        float roughness = relief.NormalScale, pitch = feel.MovePitch * (stirring.IsAutomatic ? PitchByItself : PitchWhileStirring);
        var pour = Get<SlimeCreator>()!.Pours[CreateData.Instance.AllIngredients[proto.IngredientActions[0].Ingredient].Particles];
        // Can be null. Then the opacity counts as 0 and Rise has no molten layer to fade.
        var beginning = SlimeCreator.BeginningOf(proto).SlimeMat1?.GetMaterial();
        float opacity = beginning?.Color.Alpha ?? 0;
        bool wasAutomatic = stirring.IsAutomatic;
        try
        {
            if (!skipStir) InitStirPanel("TextProto");
            // A given body is poured without the player. The flag is shared with the later steps,
            // so its old value is put back before EndStep starts the next one.
            stirring.IsAutomatic |= skipStir;
            feel.Loosen(SlimeFeel.LoosestWhileMixing);
            Slimer.PhysicsSpeed = Slimer.TightnessFactor = 1;
            Slimer.BubbleFrequency = 0;
            Slimer.Materials = [relief, beginning];
            Rise(0);
            yield return Wait.Frames(2);
            (pour.IsShown, pour.Haste) = (true, Haste);
            for (float done = 0; done < duration && IsActive;)
            {
                stirring.MoveSpoon();
                // With a duration of 1.5 seconds the vessel pours for .9 and the body goes on
                // rising for the other .6.
                if (done < Poured * duration) stirring.Lead(pour);
                else pour.IsShown = false;
                done += stirring.Seconds + Stirring.Skipped;
                Rise(Math.Clamp(done / duration, 0, 1));
                panel.Stir.Slider.Set(done / duration, ease: true);
                yield return Wait.Frame;
            }
            yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            (pour.IsShown, pour.Haste) = (false, 1);
            stirring.IsAutomatic = wasAutomatic;
            feel.RestoreAll();
            // The loop can stop with the body half risen; relief, material and position are
            // therefore set to their final values here and not left to the last Rise.
            relief.NormalScale = roughness;
            Slimer.Material = relief;
            Slimer.Node.LocalPosition = Vector3.Zero;
            EndStep(ShowProtoColorsSelection);
        }

        void Rise(float share)
        {
            Slimer.RefractionLevel = float.Lerp(RefractionWhilePouring, feel.RefractionLevel, share);
            // The cubic curve keeps the body low at first: at half the time it is still 4.75 *
            // .875, about 4.16 deep, while relief and pitch are halfway.
            Slimer.Node.LocalPosition = new(0, 0, DepthAtFirst * (1 - Easings.Interpolate(share, EaseFunc.CubicEaseIn)));
            GameUtils.SetAudioPitch(Slimer.AudioSlimeMove, float.Lerp(pitch, feel.MovePitch, share));
            relief.NormalScale = roughness * share;
            if (beginning is not null) beginning.Color = beginning.Color.WithAlpha(opacity * (1 - share));
        }
    }

    /// <summary>The slime keeps its colour.</summary>
    private IEnumerator<Wait> CreateColorNoneCR()
    {
        for (float time = 0; time < ColorNoneSeconds && !GameUtils.IsEditorLeftShift; time += Clock.Delta) yield return Wait.Frame;
        // Nothing was opened or loosened here, so there is no EndStep, and the check that it would
        // make is made directly.
        if (IsActive) ShowDecoSelection();
    }

    /// <summary>A drop of colour falls in and spreads.</summary>
    private IEnumerator<Wait> CreateColorWithAnimation(CreateElementColor color, float duration)
    {
        var feel = new SlimeFeel(Slimer);
        var pour = Get<SlimeCreator>()!.Pours[color.ColorType == ProtoColorType.EyeShadow ? ShimmerPour : ColorPour];
        try
        {
            InitStirPanel("TextColor");
            yield return Wait.Frame;
            var spot = new ColourSpot(Slimer, feel, color.ButtonColor);
            (pour.Colour, pour.IsShown) = (color.ButtonColor, true);
            // The fall comes on top of the duration, which is split in halves between spreading
            // and clearing.
            float falling = stirring.IsAutomatic ? QuickDropSeconds : DropSeconds;
            for (float time = 0; time < falling && IsActive; time += Clock.Delta + Stirring.Skipped)
            {
                stirring.MoveSpoon();
                stirring.Lead(pour);
                spot.Fall(time / falling);
                yield return Wait.Frame;
            }
            yield return Wait.For(stirring.Spread(spot, duration / 2, _ => stirring.Lead(pour)));
            // The real colour changes between the two halves, when the spot has spread over the
            // slime; Clear then takes the spot away from a slime that already has the new colour.
            Slimer.ChangeSlimeColor(color.Color);
            pour.IsShown = false;
            yield return Wait.For(stirring.Clear(spot, duration / 2));
            if (!stirring.IsAutomatic)
                yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            pour.IsShown = false;
            // Takes off a spot that is left when the step ends before Clear is through.
            Slimer.Uncover();
            feel.RestoreTouch();
            EndStep(ShowDecoSelection);
        }
    }

    /// <summary>The pieces drop in, one after the other.</summary>
    private IEnumerator<Wait> CreateChildObjectsWithAnimation(string name, int frames)
    {
        if (name != ChallengeData.NONE)
        {
            InitStirPanel("TextChildren");
            yield return Wait.Frame;
            var data = SlimeStorage.GetDecoration(name);
            if (CreateData.Instance.AllDecos[name].ChildOverrideSound) data.ApplyFingerAudio(Slimer);
            SlimeCreator.ChangePhysicsSpeedByChild(Slimer, data);
        }
        // Taken after the decoration has set its sound and speed, since a feel describes the slime
        // as it is when it is made.
        var feel = new SlimeFeel(Slimer);
        try
        {
            feel.Loosen(LoosestWhileScattering);
            Slimer.FingerPressStrength = 0;
            yield return Wait.For(stirring.Scatter(frames));
            // Without any pieces, as when no decoration was chosen, there is nothing to look at
            // and the step ends at once.
            if (Slimer.ChildObjectCount > 0)
                yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            feel.RestoreTouch();
            EndStep(GoOnFromDecoration);
        }
    }

    private void GoOnFromDecoration()
    {
        // Raising the index makes IsSecondDeco true, so the same selection now offers the second
        // set. After that, or when the first round brought no decoration, the summary follows.
        if (Slimer.CurDeco is not null && !IsSecondDeco)
        {
            Slimer.CurrentDecoIndex++;
            ShowDecoSelection();
        }
        else ShowSummary();
    }

    /// <summary>However a step has ended; the next one comes only while the quest goes on.</summary>
    private void EndStep(Action next)
    {
        // Clearing comes before next, because next may already open another drawer or start
        // another step.
        stirring.RestSpoon();
        panel.Stir.Close();
        FingerPanel.Instance?.Hide();
        Slimer.DisableFingers();
        if (IsActive) next();
    }
}
