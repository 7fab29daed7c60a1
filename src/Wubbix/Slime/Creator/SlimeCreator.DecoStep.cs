using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The decoration is scattered over the slime while the player stirs.</summary>
public sealed partial class SlimeCreator
{
    private const float LoosestWhileScattering = .03f, SoftestPress = .3f;

    // Under a light that isn't as steep as this, in degrees, deep dents look like holes.
    private const float SteepLight = 80;
    private const float SecondsPerDrip = 1.2f;

    // For so many frames of scattering a tap brings one more piece.
    private const int FramesPerTap = 40;

    /// <param name="frames">How long the scattering takes.</param>
    /// <param name="autoColor">The pieces take the slime's colour.</param>
    private IEnumerator<Wait> CreateChildObjectsWithAnimation(int frames, bool autoColor, bool overrideSound)
    {
        panel.DecoColors.Close();
        panel.Decos.Close();
        if (createChild.Length > 0)
        {
            yield return Wait.Frame;
            BeginDecoration(autoColor, overrideSound);
        }
        VaryPitch();
        var feel = new SlimeFeel(Slimer);
        try
        {
            if (autoColor) MatchColours();
            Soften(feel);
            for (var steps = Scatter(frames); steps.MoveNext();) yield return steps.Current;
            FingerPanel.Instance?.Hide();
            if (Slimer.ChildObjectCount > 0)
                for (var steps = HoldAtEnd(); steps.MoveNext();) yield return steps.Current;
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
        recipeData.Decos.Add(recipeDecoName);
        recipeData.DecoColors.Add(recipeDecoColor);
        recipeData.DecoColorsReal.Add(recipeDecoColorReal);
        recipeData.DecoLetters.Add(recipeDecoLetters);
        var deco = SlimeStorage.GetSlimeData(createChild);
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
        float factor = .8f + .4f * Stage.Random.NextSingle();
        foreach (var source in (AudioSource[])[Slimer.AudioSlimeMove, Slimer.AudioSlimeStart, Slimer.AudioSlimeStop])
            GameUtils.SetAudioPitch(source, source.Pitch * factor);
    }

    /// <summary>The first piece gets the slime's hue, the others keep their distance to it.</summary>
    private void MatchColours()
    {
        if (Slimer.CurDeco?.ChildMaterials is not [{ } first, ..] materials) return;
        var slime = GameUtils.GetVector3ColorHSV(Slimer.TextureOverrideColor);
        float firstHue = GameUtils.GetColorHue(first.Color);
        foreach (var material in materials)
        {
            if (material is null) continue;
            var own = GameUtils.GetVector3ColorHSV(material.Color);
            material.Color = SKColorF.FromHsv(
                GameUtils.Mod(own.X - firstHue + slime.X, 1) * 360,
                Math.Clamp(own.Y + 2 * slime.Y - 1, 0, 1) * 100,
                Math.Clamp(own.Z + 2 * slime.Z - 1, 0, 1) * 100).WithAlpha(material.Color.Alpha);
        }
    }

    private void Soften(SlimeFeel feel)
    {
        float lightAngle = MathF.Asin(-Slimer.DirectionalLight.Direction.Y) * 180 / MathF.PI;
        if (lightAngle is >= 0 and < SteepLight) Slimer.FingerPressStrength = Math.Clamp(feel.FingerPressStrength, -SoftestPress, SoftestPress);
        Slimer.RelativeMovementConstraint = MathF.Min(feel.RelativeMovementConstraint, LoosestWhileScattering);
        Slimer.IsFixedDuringSwipe = false;
        Slimer.PhysicsSpeed = MathF.Max(feel.PhysicsSpeed, LeastSpeedWhileStirring);
    }

    /// <summary>Pieces fall only while the finger stirs; a tap brings some, too.</summary>
    private IEnumerator<Wait> Scatter(int frames)
    {
        if (Slimer.ChildObjectCount == 0) yield break;
        using var pieces = Slimer.CreateChildObjects(frames, byTouch: true);
        double lastDrip = double.NegativeInfinity;
        for (int placed = 0; ;)
        {
            while (IsActive && !Slimer.IsFingerActive && !GameUtils.IsEditorLeftShift)
            {
                if (TapOnSlime() is { } finger)
                {
                    Slimer.SetLatestFinger(finger);
                    for (int i = 0; i <= frames / FramesPerTap && IsActive; i++) pieces.MoveNext();
                    break;
                }
                yield return Wait.Frame;
            }
            if (!pieces.MoveNext()) yield break;
            if (Slimer.CurChildren is { } children && children.Count > placed)
            {
                Land(children[^1], ref lastDrip);
                placed = children.Count;
            }
            panel.Stir.Slider.Set((float)placed / Slimer.ChildObjectCount, ease: true);
            if (IsActive && !GameUtils.IsEditorLeftShift) yield return Wait.Frame;
        }
    }

    private Finger? TapOnSlime() => Stage.Fingers.Active.Find(static finger => finger.IsDown && Slimer.IsTouchingSlime(finger));

    private void Land(ChildSlime piece, ref double lastDrip)
    {
        Slimer.VecData[piece.V].Velocity.Z += .2f;
        if (Slimer.AudioDrip.IsPlaying || Clock.Time - lastDrip < SecondsPerDrip) return;
        lastDrip = Clock.Time;
        Slimer.AudioDrip.Pitch = .8f + .4f * Stage.Random.NextSingle();
        Slimer.AudioDrip.Play();
    }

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
