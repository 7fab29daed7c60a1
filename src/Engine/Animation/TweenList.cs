/*
 * Step drives the tweens and also drops the finished ones, but only at its end: until then
 * cancelled tweens keep their place, so callbacks may add or cancel tweens without shifting the
 * indexes.
 */
namespace Engine;

/// <summary>The tweens of the running stage.</summary>
internal sealed class TweenList
{
    private readonly List<Tween> running = [];

    public void Add(Tween tween) => running.Add(tween);

    public void CancelAll(Node owner)
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Cancel();
    }

    public void Step(float seconds)
    {
        // What a tween's callback starts begins in the next frame.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (tween.Owner.IsGone) tween.Cancel();
            if (!tween.IsRunning || tween.Owner.Scene is { IsHeld: true }) continue;
            try { tween.Step(seconds); }
            catch (Exception e)
            {
                Log.Exception(e, $"A tween of {tween.Owner} ended early.");
                // Frees whoever awaits the tween; if Completed threw, they are already released
                // and this does nothing.
                tween.Cancel();
            }
        }
        running.RemoveAll(static t => !t.IsRunning);
    }
}
