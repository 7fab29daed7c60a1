/*
 * Opens the pet's card from the play room and, for Naming, taps the name and types into it.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The pet's identity card.</summary>
[Exhibits]
static class PetCard
{
    public static void Opened(Stand stand)
    {
        Rooms.Play(stand);
        stand.Wait(1);
        PetIDHandler.Instance!.TogglePanel();
    }

    public static void Naming(Stand stand)
    {
        Opened(stand);
        stand.Wait(1);
        stand.Tap(400, 709);
        // Typed .2 seconds after the tap, when the field has had time to take the keys.
        stand.Later(.2f, () => stand.Stage.Keys.Type(" the Great"));
    }
}
