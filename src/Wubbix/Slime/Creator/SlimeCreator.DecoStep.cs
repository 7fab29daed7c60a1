/*
 * Scatters the chosen decoration in a coroutine and then decides where the player goes next. It
 * relies on the choices made in the decoration drawers: createChild names the piece, and an empty
 * name skips the setup but still passes through the stirring and the closing block. Two snapshots
 * of the feel are taken, one before the decoration alters the slime and one after, and they serve
 * different ends.
 */
namespace Wubbix.Slime;

/// <summary>The decoration is scattered over the slime while the player stirs.</summary>
public sealed partial class SlimeCreator
{
    private const float LoosestWhileScattering = .03f, SoftestPress = .3f;

    // Under a light that isn't as steep as this, in degrees, deep dents look like holes.
    private const float SteepLight = 80;

    /// <param name="frames">How long the scattering takes.</param>
    /// <param name="autoColor">The pieces take the slime's colour.</param>
    private IEnumerator<Wait> CreateChildObjectsWithAnimation(int frames, bool autoColor, bool overrideSound)
    {
        panel.DecoColors.Close();
        panel.Decos.Close();
        if (createChild.Length > 0)
        {
            yield return Wait.Frame;
            // Must come before BeginDecoration, which may change sound and physics speed; this
            // snapshot holds the feel without the new decoration.
            undecorated.Push(new SlimeFeel(Slimer));
            BeginDecoration(autoColor, overrideSound);
        }
        VaryPitch();
        // Taken after the decoration's changes and before Soften, so that RestoreTouch ends only
        // the softening and doesn't go back to the undecorated feel.
        var feel = new SlimeFeel(Slimer);
        try
        {
            if (autoColor) Slimer.CurDeco?.Match(Slimer.TextureOverrideColor);
            Soften(feel);
            yield return Wait.For(stirring.Scatter(frames));
            FingerPanel.Instance?.Hide();
            if (Slimer.ChildObjectCount > 0)
                yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            feel.RestoreTouch();
            panel.Stir.Close();
            if (IsUndo) Undo();
            else if (IsActive) GoOnFromDecoration();
            Slimer.DisableFingers();
        }
    }

    private void BeginDecoration(bool autoColor, bool overrideSound)
    {
        // The four lists grow together, so one index means the same decoration in each of them.
        recipeData.Decos.Add(recipeDecoName);
        recipeData.DecoColors.Add(recipeDecoColor);
        recipeData.DecoColorsReal.Add(recipeDecoColorReal);
        recipeData.DecoLetters.Add(recipeDecoLetters);
        var deco = SlimeStorage.GetDecoration(createChild);
        if (autoColor) deco.ApplyChildrenTemp(Slimer);
        if (deco.ChildCount >= 1)
        {
            if (overrideSound) deco.ApplyFingerAudio(Slimer);
            ChangePhysicsSpeedByChild(Slimer, deco);
        }
        panel.Stir.Open("TextChildren");
        panel.Stir.Slider.Reset(0);
        ShowHowToStir(1.5f);
    }

    /// <summary>No two slimes sound quite alike.</summary>
    private void VaryPitch()
    {
        // One factor from .8 to just under 1.2 for all three sources, so their pitches keep their
        // relation to each other.
        float factor = .8f + .4f * Stage.Random.NextSingle();
        foreach (var source in (AudioSource[])[Slimer.AudioSlimeMove, Slimer.AudioSlimeStart, Slimer.AudioSlimeStop])
            GameUtils.SetAudioPitch(source, source.Pitch * factor);
    }

    /// <summary>
    /// Call it only once feel has been taken, since it reads the usual values from there. A light
    /// direction with Y at -.5 stands at 30 degrees, so a press of .5 becomes .3 and one of -.5
    /// becomes -.3; at Y -1 it is 90 degrees and the press stays. The constraint is only ever
    /// lowered to .03, not raised to it.
    /// </summary>
    private void Soften(SlimeFeel feel)
    {
        float lightAngle = MathF.Asin(-Slimer.DirectionalLight.Direction.Y) * 180 / MathF.PI;
        if (lightAngle is >= 0 and < SteepLight) Slimer.FingerPressStrength = Math.Clamp(feel.FingerPressStrength, -SoftestPress, SoftestPress);
        feel.Loosen(MathF.Min(feel.RelativeMovementConstraint, LoosestWhileScattering));
    }

    /// <summary>
    /// Another round needs a current decoration and a free place, so choosing none ends the
    /// decorating. In the first slime the second round is also dropped when the remote setting
    /// lists deco-extra, as its default does.
    /// </summary>
    private void GoOnFromDecoration()
    {
        bool isSecondLeftOut = isOnboarding && IsHiddenAtFirst("deco-extra");
        if (!isSecondLeftOut && Slimer.CurDeco is not null && Slimer.CurrentDecoIndex < MAX_DECOS - 1)
        {
            Slimer.CurrentDecoIndex++;
            SetState(State.ChildrenSelect);
        }
        else if (DEBUG_CANISTER_SELECT) ShowCanisterSelect();
        else ShowLabelSelection();
    }
}
