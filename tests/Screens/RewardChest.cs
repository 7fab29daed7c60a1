/*
 * Builds the chest panel hidden, hangs it on the canvas and shows it as a daily reward; Opening
 * queues a tap for 1.2 seconds later, within the pictures.
 */
using Wubbix.Collections;

namespace Screens;

/// <summary>The chest on the pet's head.</summary>
[Exhibits]
static class RewardChest
{
    public static void Waiting(Stand stand) => Open(stand);

    public static void Opening(Stand stand)
    {
        Open(stand);
        stand.Later(1.2f, () => stand.Tap(300, 1212));
    }

    private static void Open(Stand stand)
    {
        CreateData.Instance.LateInit();
        var chest = ChestPanel.Build().Hidden();
        stand.Canvas.Add(chest);
        chest.Get<ChestPanel>()!.Show(ChestPanel.Source.DailyReward, 0);
    }
}
