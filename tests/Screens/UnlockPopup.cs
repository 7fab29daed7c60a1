/*
 * Builds the claim popup hidden, adds it to the stand's canvas and then shows one reward in it,
 * made from the type and name that the exhibit passes to Open.
 */
namespace Screens;

/// <summary>A reward of the road that waits for a video.</summary>
[Exhibits]
static class UnlockPopup
{
    public static void AThing(Stand stand) => Open(stand, MPRewardType.accessory, "crown");
    public static void AColour(Stand stand) => Open(stand, MPRewardType.color, "BerryPink");
    public static void AnEyeColour(Stand stand) => Open(stand, MPRewardType.iriscolor, "irisviolet");

    public static void NoVideo(Stand stand)
    {
        AThing(stand);
        // The delay lets the popup run for .6 seconds before the tap falls on it.
        stand.Later(.6f, () => stand.Tap(300, 914));
    }

    private static void Open(Stand stand, MPRewardType type, string name)
    {
        var popup = MilestoneRVClaimPopup.Build().Hidden();
        stand.Canvas.Add(popup);
        var entry = new MilestoneRewardDto { Type = type, Name = name };
        popup.Get<MilestoneRVClaimPopup>()!.Show(MilestoneRewardData.TryCreate(entry, 1, MPRewardSource.path)!, () => { });
    }
}
