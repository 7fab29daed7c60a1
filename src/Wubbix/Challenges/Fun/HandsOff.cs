using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Buttons make room while a finger is on the slime.</summary>
/// <param name="fall">What goes in a frame, of the full opacity.</param>
internal sealed class HandsOff(Group buttons, float fall) : Component, IUpdated
{
    private const float Rise = .1f;

    public void Update()
    {
        bool isTouched = Slimer.Instance!.IsFingerTouching;
        buttons.Interactable = !isTouched;
        buttons.Opacity = Math.Clamp(buttons.Opacity + (isTouched ? -fall : Rise), 0, 1);
    }

    protected override void OnEnable() => (buttons.Interactable, buttons.Opacity) = (true, 1);
}
