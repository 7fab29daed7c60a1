/*
 * Stores the current UTC time as lastSessionTime on pause; resuming writes nothing.
 */
using Engine;
using Wubbix.Util;

namespace Wubbix.App;

public sealed partial class AppManager : Component, IPaused
{
    public void OnPause(bool isPaused)
    {
        if (isPaused)
            GameUtils.SetPrefsDate("lastSessionTime", Stage.Clock.UtcNow);
    }
}
