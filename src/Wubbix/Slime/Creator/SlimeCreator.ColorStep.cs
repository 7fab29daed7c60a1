using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A drop of colour falls into the slime and is stirred in.</summary>
public sealed partial class SlimeCreator
{
    private const float ColorSeconds = 10, ShimmerFactor = 1.5f;
    private const float SpotOpacity = .6f, FullSpotOpacity = .95f;

    // The colour creeps on by itself, so slowly.
    private const float Creeping = .05f;
    private const float LeastSpeedWhileStirring = .38f;
    private const string ColorPour = "colour", ShimmerPour = "eye-shadow", ShimmerSound = "PowderMove";

    private IEnumerator<Wait> CreateColorWithAnimation(CreateElementColor colour, float duration)
    {
        bool isShimmer = colour.ColorType == ProtoColorType.EyeShadow;
        var feel = new SlimeFeel(Slimer);
        var pour = pours[isShimmer ? ShimmerPour : ColorPour];
        var lightAtEnd = isShimmer ? Shimmer(colour.Color) : origLightColor;
        if (isShimmer)
        {
            SetMoveSound(Stage.Sounds.Clip(ShimmerSound));
            duration *= ShimmerFactor;
        }
        try
        {
            panel.Colors.Close();
            if (IsActive) yield return Wait.Frame;
            var spot = DropSpot(colour, feel);
            (pour.Colour, pour.IsShown) = (colour.ButtonColor, true);
            for (float time = 0; time < 1 && IsActive; time += Clock.Delta + Skipped)
            {
                PlaceSpot(spot, 20 - 16 * Math.Clamp(MathF.Pow(time, .04f), 0, 1));
                UpdateParticles(pour);
                yield return Wait.Frame;
            }
            panel.Stir.Open("TextColor");
            panel.Stir.Slider.Reset(0);
            ShowHowToStir(isOnboarding ? .2f : 1.5f);
            for (var steps = Spread(spot, duration / 2, pour, lightAtEnd); steps.MoveNext();) yield return steps.Current;
            Slimer.ChangeSlimeColor(colour.Color);
            pour.IsShown = false;
            SetMoveSound(feel.MoveClip);
            for (var steps = Vanish(spot, duration / 2); steps.MoveNext();) yield return steps.Current;
            FingerPanel.Instance?.Hide();
            for (var steps = HoldAtEnd(); steps.MoveNext();) yield return steps.Current;
        }
        finally
        {
            pour.IsShown = false;
            Slimer.Material = Slimer.Material;
            feel.RestoreTouch();
            SetMoveSound(feel.MoveClip);
            Slimer.DirectionalLight.Color = lightAtEnd;
            panel.Stir.Close();
            if (IsUndo) Undo();
            else if (IsActive) SetState(State.ChildrenSelect);
            Slimer.DisableFingers();
        }
    }

    /// <summary>Powder colours the light, too.</summary>
    private static SKColorF Shimmer(SKColorF colour) => SKColorF.FromHsv(GameUtils.GetColorHue(colour) * 360, 75, 100);

    private SlimeMaterial DropSpot(CreateElementColor colour, SlimeFeel feel)
    {
        var spot = Stage.Current.One<SlimeLooks>().Material("Spot")!;
        (spot.Color, spot.AlphaFactor) = (colour.ButtonColor, SpotOpacity);
        PlaceSpot(spot, 20);
        Slimer.Materials = [Slimer.Material, spot];
        Slimer.IsFixedDuringSwipe = false;
        Slimer.RelativeMovementConstraint = LoosestWhileMixing;
        Slimer.PhysicsSpeed = MathF.Max(feel.PhysicsSpeed, LeastSpeedWhileStirring);
        Slimer.VecData[Slimer.Vi(Slimer.XMid, Slimer.YMid)].Velocity.Z += .2f;
        Slimer.AudioDrip.Play();
        return spot;
    }

    /// <param name="repeats">How often the spot would fit across the slime.</param>
    private static void PlaceSpot(SlimeMaterial spot, float repeats) =>
        (spot.TxScale, spot.TxOffset) = (new(repeats), new((1 - repeats) / 2));

    private IEnumerator<Wait> Spread(SlimeMaterial spot, float duration, Pour pour, SKColorF lightAtEnd)
    {
        for (float done = 0; done < duration && IsActive;)
        {
            done += (Stirred > 0 ? Stirred : Creeping * Clock.Delta) + Skipped;
            float share = Math.Clamp(done / duration, 0, 1);
            PlaceSpot(spot, 4 - 3.4f * Math.Clamp(GameUtils.EaseSigmoid(share, 3, -1), 0, 1));
            spot.AlphaFactor = float.Lerp(SpotOpacity, FullSpotOpacity, Math.Clamp((share - .75f) / .25f, 0, 1));
            Slimer.DirectionalLight.Color = Easings.Blend(origLightColor, lightAtEnd, share);
            UpdateParticles(pour);
            panel.Stir.Slider.Set(share / 2, ease: true);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Vanish(SlimeMaterial spot, float duration)
    {
        for (float done = 0; done < duration && IsActive;)
        {
            done += Stirred + Skipped;
            float share = Math.Clamp(done / duration, 0, 1);
            spot.AlphaFactor = FullSpotOpacity * (1 - Math.Clamp(GameUtils.EaseSigmoid(share, 8, .3f), 0, 1));
            panel.Stir.Slider.Set((1 + share) / 2, ease: true);
            yield return Wait.Frame;
        }
    }
}
