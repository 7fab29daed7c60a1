/*
 * Runs the colour step as a coroutine: the drop falls, spreads during the first half of the
 * stirring time, and is cleared away during the second half, after the slime itself has taken the
 * new colour. Eye shadow goes the same way with its own pour and sound, a longer time and a tinted
 * light. The closing block puts touch, sound and light in order however the step ends, and then
 * picks the next state.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A drop of colour falls into the slime and is stirred in.</summary>
public sealed partial class SlimeCreator
{
    private const float ColorSeconds = 10, ShimmerFactor = 1.5f;
    private const string ColorPour = "colour", ShimmerPour = "eye-shadow", ShimmerSound = "PowderMove";

    private IEnumerator<Wait> CreateColorWithAnimation(CreateElementColor colour, float duration)
    {
        bool isShimmer = colour.ColorType == ProtoColorType.EyeShadow;
        var feel = new SlimeFeel(Slimer);
        var pour = pours[isShimmer ? ShimmerPour : ColorPour];
        // Other colours lead back to the usual light, which ends the tint of an earlier shimmer.
        // For a shimmer only the hue is taken from the colour; saturation and brightness are
        // fixed.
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
            var spot = new ColourSpot(Slimer, feel, colour.ButtonColor);
            (pour.Colour, pour.IsShown) = (colour.ButtonColor, true);
            // Counts from 0 to 1, and faster when stirring skips time; it stops early once the
            // creator is no longer active.
            for (float time = 0; time < 1 && IsActive; time += Clock.Delta + Stirring.Skipped)
            {
                spot.Fall(time);
                stirring.Lead(pour);
                yield return Wait.Frame;
            }
            panel.Stir.Open("TextColor");
            panel.Stir.Slider.Reset(0);
            ShowHowToStir(isOnboarding ? .2f : 1.5f);
            // Each half gets the same time: a duration of 10 gives 5 and 5, and a shimmer,
            // stretched to 15, gives 7.5 and 7.5.
            yield return Wait.For(stirring.Spread(spot, duration / 2, ShowSpreading));
            Slimer.ChangeSlimeColor(colour.Color);
            pour.IsShown = false;
            SetMoveSound(feel.MoveClip);
            yield return Wait.For(stirring.Clear(spot, duration / 2));
            FingerPanel.Instance?.Hide();
            yield return Wait.For(stirring.HoldAtEnd());
        }
        finally
        {
            // Needed again here, because a step that ends during the fall or the spreading never
            // reaches the line above that hides the pour.
            pour.IsShown = false;
            Slimer.Uncover();
            feel.RestoreTouch();
            SetMoveSound(feel.MoveClip);
            Slimer.DirectionalLight.Color = lightAtEnd;
            panel.Stir.Close();
            // Undo goes first. If the creator has been left meanwhile, the state stays as it is.
            if (IsUndo) Undo();
            else if (IsActive) SetState(State.ChildrenSelect);
            Slimer.DisableFingers();
        }

        void ShowSpreading(float share)
        {
            Slimer.DirectionalLight.Color = Easings.Blend(origLightColor, lightAtEnd, share);
            stirring.Lead(pour);
        }
    }

    /// <summary>Powder colours the light, too.</summary>
    private static SKColorF Shimmer(SKColorF colour) => SKColorF.FromHsv(GameUtils.GetColorHue(colour) * 360, 75, 100);
}
