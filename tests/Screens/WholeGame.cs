using Wubbix.App;

namespace Screens;

/// <summary>The game itself, from its start.</summary>
[Exhibits]
static class WholeGame
{
    public static void FirstStart(Stand stand) => Game.Open(stand.Stage);
}
