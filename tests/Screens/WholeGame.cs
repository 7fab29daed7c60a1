using Wubbix.App;

namespace Screens;

/// <summary>The game itself, from its start.</summary>
[Exhibits]
static class WholeGame
{
    public static void FirstStart(Stand stand) => Game.Open(stand.Stage);

    public static void MeetingThePet(Stand stand)
    {
        Game.Open(stand.Stage);
        stand.Later(3, () => stand.Tap(420, 740));
        stand.Later(4.5f, () => stand.Tap(300, 980));
    }
}
